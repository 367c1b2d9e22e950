import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { keshVaqtMatni } from "@/data/cache/engEski";
import { oqimSarlavhasi, qoldiqIzohi } from "@/data/money/hisobot";
import type { PulPaneliJavobi } from "@/data/money/javoblar";
import { pulSon } from "@/domain/trade/summa";
import { PulIkonkaTugma } from "@/ui/money/belgilar";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSummaKarta } from "@/ui/money/PulSummaKarta";
import { pulV2O } from "@/ui/money/tokenlar";
import { useNav, useNavAmallar } from "@/ui/nav/nav";
import { useTema } from "@/ui/theme/tema";
import { AmalQatori, QoralamaQatori } from "./amallar";
import { KartaSarlavha, OyOqimi, QarzQatori, QoldiqPlitka } from "./qismlar";
import { summaKorinishi } from "./summaKorinishi";
import type { usePulMarkazi } from "./usePulMarkazi";

interface Props {
  m: ReturnType<typeof usePulMarkazi>;
  panel: PulPaneliJavobi;
}

/** The money centre of whoever may see the farm's money. */
export function ToliqMarkaz({ m, panel }: Props) {
  const { och } = useNavAmallar();
  // Covered only until the page is left: nobody has to remember that it is
  const [yashirin, setYashirin] = useState(false);
  const qoldiq = summaKorinishi("Mavjud pul", panel.jamiTiyin, {
    yashirin,
    yoz: pulSon,
    parda: "••• ••• •••",
  });
  const hisoblar = () => och({ nom: "pulHisoblari" });
  return (
    <>
      <PulSummaKarta
        korinish="markaz"
        yorliq="Mavjud pul"
        yorliqOng={
          <PulIkonkaTugma
            ikonka={yashirin ? "eye-off-outline" : "eye-outline"}
            a11y={yashirin ? "Summalarni koʻrsatish" : "Summalarni yashirish"}
            onPress={() => setYashirin(!yashirin)}
          />
        }
        summa={qoldiq.qiymat}
        a11y={qoldiq.a11y}
        izoh={usePanelYoshi(m.panel)}
      />
      <View style={uslub.qator}>
        <QoldiqPlitka
          belgi={hisobIkonka("NAQD")}
          yorliq="Naqd"
          {...summaKorinishi("Naqd", panel.naqdTiyin, { yashirin })}
          onPress={hisoblar}
        />
        <QoldiqPlitka
          belgi={hisobIkonka("BANK")}
          yorliq="Bank"
          {...summaKorinishi("Bank", panel.bankTiyin, { yashirin })}
          onPress={hisoblar}
        />
      </View>
      <AmalQatori />
      {m.kechikkanSoni > 0 && (
        <PulOgohQator
          matn={`${m.kechikkanSoni} ta qarz muddati oʻtgan`}
          onPress={() => och({ nom: "pulQarzlar", tur: "OLINADIGAN" })}
        />
      )}
      <QoralamaQatori />
      <Qarzlar m={m} panel={panel} yashirin={yashirin} />
      <Oqim m={m} yashirin={yashirin} />
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka="grid-outline"
          yorliq="Barcha boʻlimlar"
          onPress={() => och({ nom: "pulBolimlari" })}
        />
      </PulGuruhKarta>
    </>
  );
}

function usePanelYoshi(panel: Props["m"]["panel"]): string {
  const { yangi, olingan } = useKeshHolati(panel);
  return qoldiqIzohi(!yangi, olingan == null ? null : keshVaqtMatni(olingan));
}

function Qarzlar({ m, panel, yashirin }: Props & { yashirin: boolean }) {
  const { och } = useNavAmallar();
  const { javob, kutilmoqda } = m.kreditorlar;
  const bizga = m.cheklangan ? null : panel.jamiQarzTiyin;
  const biz = m.cheklangan ? null : (javob?.hamkorJamiTiyin ?? null);
  return (
    <PulGuruhKarta>
      <KartaSarlavha matn="Qarzlar" onPress={() => och({ nom: "pulQarzlar" })} />
      <QarzQatori
        yorliq="Bizga qarzdor"
        {...summaKorinishi("Bizga qarzdor", bizga, { yashirin })}
        onPress={() => och({ nom: "pulQarzlar", tur: "OLINADIGAN" })}
      />
      <QarzQatori
        ajrat
        yorliq="Biz qarzdormiz"
        {...summaKorinishi("Biz qarzdormiz", biz, { yashirin, kutilmoqda })}
        onPress={() => och({ nom: "pulQarzlar", tur: "BERILADIGAN" })}
      />
    </PulGuruhKarta>
  );
}

/** What came in and went out in the chosen period. */
function Oqim({ m, yashirin }: { m: Props["m"]; yashirin: boolean }) {
  const { r } = useTema();
  const { joriy, och, almashtir } = useNav();
  const { davr, bugun } = m;
  const { javob, kutilmoqda } = m.oqim;
  const sarlavha = oqimSarlavhasi(davr, bugun);
  const yarmi = (tur: "kirim" | "chiqim", tiyin: number | null | undefined) => {
    const yorliq = `${sarlavha} ${tur}`;
    if (!kutilmoqda && !javob) return { tur, qiymat: "—", a11y: `${yorliq}, ${m.yopiq ? "yashirin" : "—"}` };
    return { tur, ...summaKorinishi(yorliq, tiyin ?? null, { yashirin, kutilmoqda }) };
  };
  return (
    <PulGuruhKarta>
      <KartaSarlavha
        matn={sarlavha}
        onPress={() =>
          och(m.cheklangan && !m.yopiq ? { nom: "pulOqim", davr, orqaMatn: "Pul" } : { nom: "pulHisobot" })
        }
        ong={
          <PulDavrTanlov
            kulrang
            qiymat={davr}
            partiyalar={m.partiyalar}
            bugun={bugun}
            onChange={(yangi) => joriy.nom === "ildiz" && almashtir({ ...joriy, davr: yangi })}
          />
        }
      />
      <View style={uslub.qator}>
        <OyOqimi {...yarmi("kirim", javob?.kirimTiyin)} />
        <View style={[uslub.chiziq, { backgroundColor: r.pulChiziq }]} />
        <OyOqimi {...yarmi("chiqim", javob?.chiqimTiyin)} />
      </View>
    </PulGuruhKarta>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", gap: pulV2O.kartaOraliq },
  chiziq: { width: 1, marginVertical: 10 },
});
