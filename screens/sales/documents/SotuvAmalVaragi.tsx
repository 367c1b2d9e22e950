import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { SotuvBekorHolati } from "@/data/sales/javoblar";
import {
  BEKOR_SABAB_BOSHQA,
  BEKOR_SABAB_CHIPLARI,
  bekorSababi,
  bekorTasirQatorlari,
} from "@/data/sales/sotuvBekori";
import { pulMatn } from "@/domain/core/pul";
import { BEKOR_SABAB_MAX } from "@/domain/trade/bekor";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { SababChipi } from "./SababChipi";
import { SurishTasdiq } from "./SurishTasdiq";

export type SotuvAmali = "tahrir" | "bekor";

const MATNLAR: Record<SotuvAmali, { savol: string; surish: string }> = {
  tahrir: { savol: "Sotuvni tahrirlaysizmi?", surish: "Surib tahrirga o'ting" },
  bekor: { savol: "Sotuvni bekor qilasizmi?", surish: "Surib bekor qiling" },
};

const CHIPLAR = [
  ...BEKOR_SABAB_CHIPLARI.map((matn) => ({ kalit: matn as string, matn: matn as string })),
  { kalit: BEKOR_SABAB_BOSHQA, matn: "Boshqa…" },
];

interface Props {
  amal: SotuvAmali;
  hujjat: { raqam: string; jamiTiyin: number | null };
  korinadi: boolean;
  onYop: () => void;
  /** What the server says of undoing the sale; asked anew each time the sheet opens. */
  holat: YuklashNatijasi<SotuvBekorHolati>;
  /** The action could be sent now. */
  ochiq: boolean;
  darvozaSababi: string | null;
  xato: string | null;
  onTasdiq: (sabab: string) => unknown;
}

/** Asks why a sent sale is to be undone, and shows what that does. */
export function SotuvAmalVaragi(props: Props) {
  const { r } = useTema();
  return (
    <Varaq katta fon={r.karta} korinadi={props.korinadi} onYop={props.onYop}>
      <Ichi {...props} />
    </Varaq>
  );
}

/** Gone with the closed sheet, and the reason with it. */
function Ichi({ amal, hujjat, onYop, holat, ochiq, darvozaSababi, xato, onTasdiq }: Props) {
  const { r, u } = useTema();
  const [chip, setChip] = useState<string | null>(null);
  const [yozilgan, setYozilgan] = useState("");
  const sabab = bekorSababi(chip, yozilgan);
  // What an earlier answer allowed may be out of date: a return or a payment may have come since
  const yangi = holat.holat === "tayyor" && !holat.keshdan && !holat.begona ? holat.data : null;
  const { savol, surish } = MATNLAR[amal];
  const tasirlar = amal === "bekor" && yangi ? bekorTasirQatorlari(yangi) : [];
  return (
    <>
      <KlaviaturaScroll contentContainerStyle={uslub.ichi}>
        <View>
          <Text accessibilityRole="header" style={[uslub.savol, { color: r.matn }]}>
            {savol}
          </Text>
          <Text style={[uslub.hujjat, { color: r.matn2 }]}>
            {[hujjat.raqam, hujjat.jamiTiyin == null ? null : pulMatn(hujjat.jamiTiyin)]
              .filter(Boolean)
              .join(" · ")}
          </Text>
        </View>
        {amal === "tahrir" && (
          <XabarQatori
            turi="ogoh"
            matn="Hujjat raqami saqlanadi, o'zgarishlar tarixga yoziladi. Saqlamasangiz sotuv o'zgarmaydi."
          />
        )}
        <View>
          <Yorliq matn="Sabab" />
          <View style={uslub.chiplar}>
            {CHIPLAR.map(({ kalit, matn }) => (
              <SababChipi key={kalit} matn={matn} shu={kalit === chip} onPress={() => setChip(kalit)} />
            ))}
          </View>
        </View>
        {chip === BEKOR_SABAB_BOSHQA && (
          <MatnMaydon
            sarlavha="Sabab matni"
            majburiy
            maxUzunlik={BEKOR_SABAB_MAX}
            qiymat={yozilgan}
            onChange={setYozilgan}
          />
        )}
        {tasirlar.length > 0 && (
          <View style={[uslub.tasir, { backgroundColor: r.pulYuza2 }]}>
            {tasirlar.map(({ nom, qiymat, ayirma }) => (
              <View
                key={nom}
                accessible
                role="group"
                aria-label={`${nom}: ${qiymat}`}
                style={uslub.tasirQatori}
              >
                <Text style={[u.matn, uslub.tasirNomi]}>{nom}</Text>
                <Text style={[u.matnQalin, ayirma && { color: r.yomon }]}>{qiymat}</Text>
              </View>
            ))}
          </View>
        )}
        {yangi && !yangi.mumkin && yangi.sabab ? <XabarQatori turi="xato" matn={yangi.sabab} /> : null}
        {holat.holat === "xato" && holat.xato ? <XabarQatori turi="xato" matn={holat.xato} /> : null}
      </KlaviaturaScroll>
      <View style={uslub.past}>
        {xato != null && <XabarQatori turi="xato" matn={xato} />}
        <SurishTasdiq
          matn={surish}
          ochiq={ochiq && sabab !== "" && yangi?.mumkin === true}
          onTasdiq={() => onTasdiq(sabab)}
        />
        <ElonMatni matn={darvozaSababi} style={uslub.darvoza} />
        <ChetTugma matn="Ortga" onPress={onYop} />
      </View>
    </>
  );
}

const uslub = StyleSheet.create({
  ichi: { gap: oraliq.lg },
  savol: { fontSize: 22, fontWeight: "700", textAlign: "center" },
  hujjat: { fontSize: 16, textAlign: "center", marginTop: oraliq.xs },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  tasir: { gap: oraliq.sm, padding: oraliq.md, borderRadius: radius.lg },
  tasirQatori: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  tasirNomi: { flex: 1 },
  past: { gap: oraliq.md, marginTop: oraliq.lg },
  darvoza: { textAlign: "center" },
});
