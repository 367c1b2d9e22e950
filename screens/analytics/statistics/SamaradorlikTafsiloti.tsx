import { StyleSheet, View } from "react-native";
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import { joriyPartiyalarMatni } from "@/data/reports/matnlar";
import { davrMatn } from "@/domain/core/davr";
import { sanaMatn } from "@/domain/core/sana";
import type { DavrKalit } from "@/domain/core/turlar";
import { massaMatn, samaradorlikFoizMatn } from "@/domain/trade/goshtSamaradorligi";
import { rejimKorinish, samaradorlikKorinish } from "@/domain/trade/samaradorlikKorinishi";
import { Tablar } from "@/ui/forms/Tablar";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { QatorElementi } from "@/ui/kit/QatorElementi";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { HisobotSahifa } from "../reports/HisobotSahifa";
import { Izoh, NatijaKarta } from "./qismlar";
import { SAMARADORLIK_REJIMLARI, useKolam } from "./useKolam";

/** The month's yield by meat produced or by meat sold. */
export function SamaradorlikTafsiloti() {
  const { och } = useNavAmallar();
  const { y, davr, rejim, setRejim } = useKolam();
  return (
    <HisobotSahifa
      y={y}
      sarlavha="Samaradorlik tafsiloti"
      boshqaruv={(javob) => (
        <>
          <Kesim javob={javob} davr={davr} />
          <Tablar variantlar={SAMARADORLIK_REJIMLARI} tanlangan={rejim} onTanla={setRejim} />
        </>
      )}
      cta={() => (
        <AsosiyTugma matn="Partiyalarni solishtirish" onPress={() => och({ nom: "partiyalarKesimi" })} />
      )}
    >
      {(javob) => <Tafsilot javob={javob} sotilganmi={rejim === "SOTILGAN"} />}
    </HisobotSahifa>
  );
}

function Kesim({ javob, davr }: { javob: SamaradorlikJavobi | null; davr: DavrKalit }) {
  const { u } = useTema();
  const kodlar = javob ? javob.qatorlar.map((q) => q.kod).join(" · ") || "Partiya tanlanmagan" : "…";
  return (
    <Text style={u.izoh}>
      {kodlar} · {javob?.davrMatn ?? davrMatn(davr)}
    </Text>
  );
}

function Tafsilot({ javob, sotilganmi }: { javob: SamaradorlikJavobi; sotilganmi: boolean }) {
  const { jami, gacha } = javob;
  const k = rejimKorinish(jami, sotilganmi);
  const chegirma = sotilganmi ? null : samaradorlikKorinish(jami).tafsilot;
  const joriy = joriyPartiyalarMatni(javob.joriyPartiyalar);
  return (
    <>
      <NatijaKarta
        sarlavha={sotilganmi ? "Sotilgan bo'yicha" : "Olingan bo'yicha"}
        n={sotilganmi ? jami.sotilgan : jami.olingan}
        goshtMing={sotilganmi ? jami.sotilganMing : jami.olinganMing}
        yemMing={jami.yemMing}
        formulaMatn={k.formula}
      />
      <Karta>
        <QatorElementi
          belgi={sotilganmi ? "meat.sold.accent" : "meat.produced.accent"}
          nom={sotilganmi ? "Sotilgan go'sht" : "Olingan go'sht"}
          izoh={chegirma ?? undefined}
          qiymat={k.goshtYoq ? null : k.gosht}
        />
        <QatorElementi
          oxirgi
          belgi="feed.consumed.accent"
          nom="Sarflangan yem"
          qiymat={jami.yemMing == null ? null : massaMatn(jami.yemMing)}
        />
      </Karta>
      <BoshqaAsos javob={javob} sotilganmi={sotilganmi} />
      <Karta>
        <QatorElementi
          oxirgi
          belgi="warehouse.accent"
          nom="Omborda qolgan"
          izoh={`${sanaMatn(gacha)} holatiga, lot registridan`}
          qiymat={jami.omborMing == null ? null : massaMatn(jami.omborMing)}
        />
      </Karta>
      <Izoh
        ikonka="information-outline"
        matn="Naqd, qarz va qisman savdo birga — to'lov turi sotilgan vaznni o'zgartirmaydi. Jigar, oshqozon va tirik vazn go'shtga qo'shilmaydi."
      />
      {joriy != null && <Izoh ikonka="progress-clock" matn={joriy} />}
    </>
  );
}

/** The same month by the basis that isn't chosen. */
function BoshqaAsos({ javob: { jami }, sotilganmi }: { javob: SamaradorlikJavobi; sotilganmi: boolean }) {
  const { u } = useTema();
  const { boshqa, boshqaYoq } = rejimKorinish(jami, sotilganmi);
  const { foiz } = sotilganmi ? jami.olingan : jami.sotilgan;
  return (
    <Karta>
      <Text style={u.izoh}>{sotilganmi ? "Olingan bo'yicha" : "Sotilgan bo'yicha"}</Text>
      <View style={uslub.qator}>
        <Text style={u.bolimSarlavha}>{samaradorlikFoizMatn(foiz)}</Text>
        {!boshqaYoq && (
          <Text style={u.izoh}>
            {boshqa} go'sht {sotilganmi ? "olingan" : "sotilgan"}
          </Text>
        )}
      </View>
    </Karta>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", gap: oraliq.sm },
});
