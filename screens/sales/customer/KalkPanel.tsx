import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import { savdoHujjatYoli } from "@/data/sales/yollar";
import { yaxlit } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import {
  kalkMosKelmaslikMatni,
  kalkSatriMatni,
  kalkTorBloklari,
  kalkTorIzohi,
  kalkTorSarlavhaMatni,
} from "@/domain/trade/kalkTor";
import { KalkUrishlar } from "@/ui/calculator/KalkUrishlar";
import { Glif } from "@/ui/kit/Glif";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  hujjatId: string;
  sana: SanaKalit;
  /** The weight of the whole document. */
  jamiKg: number | null;
}

/** How the kilograms of a sale were weighed. */
export function KalkPanel({ hujjatId, sana, jamiKg }: Props) {
  const { r, u } = useTema();
  const { data: hujjat, holat, xato } = useOziniYuklash(savdoHujjatYoli(hujjatId));
  const tarix = hujjat?.kalkTarix ?? null;
  const qatorlar = (hujjat?.qatorlar ?? []).map(({ id, nom, turi, vaznKg, miqdor }) => ({
    id,
    nom,
    turi,
    vaznKg: vaznKg == null ? null : String(yaxlit(vaznKg, 3)),
    miqdor: String(yaxlit(miqdor, 3)),
  }));
  const bloklar = tarix ? kalkTorBloklari(tarix.hodisalar, qatorlar) : [];
  const kgli = bloklar.filter((b) => b.birlik === "kg");
  const jami = kgli.length === 1 ? kgli[0]!.jami : jamiKg == null ? null : aniqMiqdorMatn(jamiKg);
  const farq = kalkMosKelmaslikMatni(bloklar, qatorlar);
  const sarlavha = tarix
    ? `Urilgan kg · ${kalkTorSarlavhaMatni({ ...tarix, hujjatSana: sana })}`
    : kalkSatriMatni(null, jamiKg);
  const yiqildi = holat === "xato" && xato != null;
  return (
    <View style={[uslub.quti, { backgroundColor: r.pulYuza2 }]}>
      <Text numberOfLines={1} style={u.izoh}>
        {sarlavha}
      </Text>
      {yiqildi && <Text style={[u.izoh, { color: r.yomon }]}>{xato}</Text>}
      {!hujjat && !yiqildi && <Text style={u.izoh}>Yuklanmoqda…</Text>}
      {hujjat && !tarix && <Text style={u.izoh}>Kalkulyator tarixi yo'q</Text>}
      {farq != null && (
        <View role="status" style={[uslub.farq, { backgroundColor: r.pulAmberYumshoq }]}>
          <Glif nom="scale" olcham={18} rang={r.pulAmber} />
          <Text style={[u.izoh, uslub.matn, { color: r.pulAmber }]}>{farq}</Text>
        </View>
      )}
      {bloklar.map((b) => (
        <KalkUrishlar key={`${b.birlik}:${b.q}`} b={b} sarlavhali={bloklar.length > 1} />
      ))}
      {bloklar.length > 0 && (
        <View style={[uslub.jami, { borderColor: r.chiziq }]}>
          <Text style={[u.izoh, uslub.matn]}>{kalkTorIzohi(bloklar)}</Text>
          {jami != null && <Text style={u.matnQalin}>{`= ${jami} kg`}</Text>}
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: { gap: oraliq.sm, padding: oraliq.md, borderRadius: radius.md },
  farq: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    padding: oraliq.sm,
    borderRadius: radius.sm,
  },
  matn: { flex: 1 },
  jami: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    gap: oraliq.sm,
    borderTopWidth: 1,
    borderStyle: "dashed",
    paddingTop: oraliq.sm,
  },
});
