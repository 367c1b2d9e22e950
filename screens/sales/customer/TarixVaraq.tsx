import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { SavdoTarixi } from "@/data/sales/javoblar";
import {
  type TarixYozuvi,
  tarixOzgarishSoni,
  tarixVaqtMatni,
  tarixYozuvlari,
} from "@/data/sales/tarixMatnlari";
import { savdoHujjatYoli, savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Yuklanmoqda } from "@/ui/kit/Yuklanmoqda";
import { PulCta } from "@/ui/money/tugmalar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  hujjatId: string;
  /** Until the history has come. */
  raqam: string;
  korinadi: boolean;
  onYop: () => void;
}

/** Everything that was changed on a sent sale, the latest first. */
export function TarixVaraq({ hujjatId, raqam, korinadi, onYop }: Props) {
  const { r, u } = useTema();
  const tarix = useYuklash<SavdoTarixi>(korinadi ? `${savdoHujjatYoli(hujjatId)}/tarix` : null);
  const t = tarix.begona && korinadi ? null : tarix.data;
  const kassali = t?.versiyalar.some((v) => !!v.ortiqcha?.kassaId) ?? false;
  const { data: d } = useYuklash(korinadi && kassali ? savdoMalumotnomaYoli() : null);
  const yozuvlar = t ? tarixYozuvlari(t, (id) => d?.kassalar.find((k) => k.id === id)?.nom ?? null) : [];
  const soni = tarixOzgarishSoni(yozuvlar);
  return (
    <Varaq
      katta
      fon={r.karta}
      korinadi={korinadi}
      onYop={onYop}
      cta={<PulCta ikkilamchi boshlangichFokus matn="Yopish" onPress={onYop} />}
    >
      <View style={uslub.boshi}>
        <Text accessibilityRole="header" style={[uslub.sarlavha, { color: r.matn }]}>
          {`${t?.raqam ?? raqam} tarixi`}
        </Text>
        {soni > 0 && <Text style={u.izoh}>{`${soni} ta o'zgarish`}</Text>}
      </View>
      <KlaviaturaScroll>
        {!t && tarix.holat !== "xato" && <Yuklanmoqda />}
        {tarix.holat === "xato" && tarix.xato ? <XabarQatori turi="xato" matn={tarix.xato} /> : null}
        {yozuvlar.map((y, i) => (
          <Yozuv
            // biome-ignore lint/suspicious/noArrayIndexKey: a history only grows at its head, and two entries may share an instant
            key={yozuvlar.length - i}
            y={y}
            birinchi={i === 0}
            oxirgi={i === yozuvlar.length - 1}
          />
        ))}
      </KlaviaturaScroll>
    </Varaq>
  );
}

function Yozuv({ y, birinchi, oxirgi }: { y: TarixYozuvi; birinchi: boolean; oxirgi: boolean }) {
  const { r, u } = useTema();
  const rang = y.turi === "bekor" ? r.yomon : birinchi && y.turi === "tahrir" ? r.urgu : r.ustun;
  return (
    <View style={uslub.yozuv}>
      <View style={uslub.yol}>
        <View style={[uslub.nuqta, { backgroundColor: rang }]} />
        {!oxirgi && <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />}
      </View>
      <View style={[uslub.ichi, !oxirgi && uslub.oraliqli]}>
        <Text style={u.matnQalin}>{[y.sarlavha, y.kim].filter(Boolean).join(" · ")}</Text>
        <Text style={u.izoh}>{tarixVaqtMatni(y)}</Text>
        {y.sabab ? <Text style={u.matn}>{`Sabab: ${y.sabab}`}</Text> : null}
        {y.izoh ? <Text style={u.matn}>{y.izoh}</Text> : null}
        {y.ortiqcha ? <Text style={u.matnQalin}>{y.ortiqcha}</Text> : null}
        {y.farqlar.length > 0 && (
          <View style={[uslub.farqlar, { backgroundColor: r.pulYuza2 }]}>
            {y.farqlar.map(({ yorliq, oldingi, yangi }, i) => (
              <View
                // biome-ignore lint/suspicious/noArrayIndexKey: two lines of a sale may share a label
                key={i}
                accessible
                role="group"
                aria-label={`${yorliq}: ${oldingi} → ${yangi}`}
                style={uslub.farq}
              >
                <Text numberOfLines={1} style={[u.izoh, uslub.yorliq]}>
                  {yorliq}
                </Text>
                <Text style={[u.izoh, uslub.qiymatlar]}>
                  <Text style={[uslub.eski, { color: r.matn2 }]}>{oldingi}</Text>
                  {" → "}
                  <Text style={[uslub.yangi, { color: r.matn }]}>{yangi}</Text>
                </Text>
              </View>
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

const NUQTA = 12;

const uslub = StyleSheet.create({
  boshi: { marginBottom: oraliq.lg, gap: oraliq.xs },
  sarlavha: { fontSize: 22, fontWeight: "700" },
  yozuv: { flexDirection: "row", gap: oraliq.md },
  yol: { width: NUQTA, alignItems: "center" },
  nuqta: { width: NUQTA, height: NUQTA, borderRadius: NUQTA / 2, marginTop: 5 },
  chiziq: { flex: 1, width: 2 },
  ichi: { flex: 1, gap: 2 },
  oraliqli: { paddingBottom: oraliq.lg },
  farqlar: { gap: oraliq.xs, marginTop: oraliq.sm, padding: oraliq.md, borderRadius: radius.md },
  farq: { flexDirection: "row", gap: oraliq.sm },
  yorliq: { width: 92 },
  qiymatlar: { flex: 1 },
  eski: { textDecorationLine: "line-through" },
  yangi: { fontWeight: "700" },
});
