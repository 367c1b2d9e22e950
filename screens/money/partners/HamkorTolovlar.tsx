import { StyleSheet, View } from "react-native";
import type { HamkorTolovlarJavobi, HamkorTolovQatori } from "@/data/money/hamkorJavoblari";
import { jadvaldan } from "@/domain/core/jadval";
import { MINUS } from "@/domain/core/matn";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { PulKarta } from "@/ui/batchMoney/PulKarta";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { pulJamiOlchami } from "@/ui/money/hamkorHisobi";
import {
  HamkorRuxsatYoq,
  IkonkaPlitka,
  KichikNishon,
  type KichikNishonToni,
  PulJamiUstun,
  PulRoyxatQatori,
  useHamkorKartaKirish,
} from "@/ui/money/hamkorQismlari";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { Yuklash } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { type HamkorManzili, hujjatManzili } from "./hamkorManzili";

const SARLAVHA = "To'lovlar";
const SAHIFA = { kattaSarlavha: true, orqaMatn: "Hamkor" };
interface TolovNishoni {
  matn: string;
  ton: KichikNishonToni;
}
const TOLOV_TURI_NISHONI: Record<HamkorTolovQatori["tur"], TolovNishoni> = {
  TOLOV: { matn: "To'lov", ton: "yaxshi" },
  AVANS: { matn: "Avans", ton: "axborot" },
  AVANS_QAYTARISH: { matn: "Avans qaytarish", ton: "ogoh" },
  BERILDI: { matn: "Berildi", ton: "ogoh" },
  QAYTIM: { matn: "Qaytim", ton: "neytral" },
};

/** All money that went between the farm and one partner. */
export function HamkorTolovlar(props: HamkorManzili) {
  return useHamkorKartaKirish() ? <Royxat {...props} /> : <HamkorRuxsatYoq sarlavha={SARLAVHA} />;
}

function Royxat({ kind, id }: HamkorManzili) {
  const { och } = useNavAmallar();
  const royxat = useSahifaliRoyxat<HamkorTolovlarJavobi, HamkorTolovQatori>(
    `/hamkor/${kind}/${id}/tolovlar?limit=50`,
    (javob) => javob.qatorlar,
  );
  const { y, qatorlar } = royxat;
  if (!y.data || y.begona)
    return (
      <Yuklash
        sarlavha={SARLAVHA}
        sahifa={SAHIFA}
        xato={y.holat === "xato" ? (y.xato ?? "Yuklab bo'lmadi") : null}
        qayta={y.qayta}
      />
    );
  return (
    <Sahifa ichki {...SAHIFA} sarlavha={SARLAVHA} scroll={false}>
      <UzunRoyxat
        bolimlar={[{ kalit: "", qatorlar }]}
        kalit={(t) => t.id}
        chiz={(t, { birinchi, oxirgi }) => {
          const manzil = hujjatManzili(t.hujjat);
          return (
            <Tolov
              t={t}
              birinchi={birinchi}
              oxirgi={oxirgi}
              onPress={manzil ? () => och(manzil) : undefined}
            />
          );
        }}
        boshi={<Jami jami={y.data.jami} />}
        bosh={
          <BoshHolat
            ikonka="cash-multiple"
            sarlavha="To'lov hali yo'q"
            izoh="Bu hamkor bilan hali pul harakati bo'lmagan."
          />
        }
        oxiri={<YanaYuklash {...royxat} />}
      />
    </Sahifa>
  );
}

function Jami({ jami }: Pick<HamkorTolovlarJavobi, "jami">) {
  const { r } = useTema();
  const olcham = pulJamiOlchami([jami.olinganTiyin, jami.berilganTiyin]);
  return (
    <PulKarta>
      <View style={uslub.ustunlar}>
        <PulJamiUstun yorliq="Olingan" tiyin={jami.olinganTiyin} rang={r.yaxshi} olcham={olcham} />
        <PulJamiUstun yorliq="Berilgan" tiyin={jami.berilganTiyin} rang={r.pulChiqim} olcham={olcham} />
      </View>
      <Text style={[uslub.soni, { color: r.matn2 }]}>{`Jami ${jami.soni} ta to'lov · to'liq tarix`}</Text>
    </PulKarta>
  );
}

interface TolovProps {
  t: HamkorTolovQatori;
  birinchi: boolean;
  oxirgi: boolean;
  onPress?: () => void;
}

function Tolov({ t, birinchi, oxirgi, onPress }: TolovProps) {
  const { r } = useTema();
  const kirim = t.yonalish === "KIRIM";
  // A newer server may know kinds that this version lacks
  const nishon = jadvaldan<TolovNishoni>(TOLOV_TURI_NISHONI, t.tur);
  return (
    <PulRoyxatQatori
      chap={
        kirim ? (
          <IkonkaPlitka id="action.money.in" fon={r.yaxshiYumshoq} />
        ) : (
          <IkonkaPlitka id="action.money.out" fon={r.ogohYumshoq} />
        )
      }
      sarlavha={sanaMatn(t.sana)}
      sanali
      izoh={[t.hujjat?.raqam, t.kassa].filter(Boolean).join(" · ") || "Hujjatsiz"}
      son={(kirim ? "+" : MINUS) + pulMatn(t.summaTiyin)}
      sonRang={kirim ? r.yaxshi : r.pulChiqim}
      ostida={nishon && { korinish: <KichikNishon {...nishon} />, matn: nishon.matn }}
      birinchi={birinchi}
      yuqori={birinchi}
      past={oxirgi}
      onPress={onPress}
    />
  );
}

const uslub = StyleSheet.create({
  ustunlar: { flexDirection: "row", gap: oraliq.md },
  soni: { fontSize: 13, marginTop: oraliq.sm },
});
