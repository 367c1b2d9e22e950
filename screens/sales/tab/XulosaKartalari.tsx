import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SavdoJami } from "@/data/sales/javoblar";
import {
  hajmMatni,
  halqaQiymatRangi,
  ulushFoizMatni,
  yopiqMiqdorQatorlari,
} from "@/data/sales/savdoMatnlari";
import { somMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import { HALQA, PulHalqa } from "@/ui/batchMoney/PulHalqa";
import { BIR_QATOR, PulKarta, PulNuqtasi } from "@/ui/batchMoney/PulKarta";
import { Text, useKattaShrift } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface Props {
  jami: SavdoJami;
  /** The totals of one chosen day. */
  kunMi: boolean;
}

/** The money of a period or a day, and how much of it has come in. */
export function SavdoXulosaKartasi({ jami, kunMi }: Props) {
  const { r, u } = useTema();
  const { ulush, sofTiyin, olindiTiyin, qarzTiyin } = jami;
  return (
    <PulKarta style={uslub.karta}>
      <Asosiy
        halqa={
          <Halqa
            ulush={ulush}
            tor={ulush == null ? undefined : r.pulQizil}
            son={ulushFoizMatni(ulush)}
            nom="olindi"
            yorliq={`Olindi ${ulushFoizMatni(ulush)}`}
          />
        }
      >
        <Qator nom={kunMi ? "Kun savdosi" : "Jami savdo"} qiymat={somMatn(sofTiyin)} rang={r.matn} />
        <Qator
          nuqta={r.pulYashil}
          nom="Olindi"
          qiymat={somMatn(olindiTiyin)}
          rang={r[halqaQiymatRangi(olindiTiyin, "pulYashil")]}
        />
        <Qator
          nuqta={r.pulQizil}
          nom="Qarz"
          qiymat={somMatn(qarzTiyin)}
          rang={r[halqaQiymatRangi(qarzTiyin, "pulQizil")]}
        />
      </Asosiy>
      <View style={[uslub.pastki, { borderTopColor: r.chiziq }]}>
        <Text {...BIR_QATOR} style={[u.izoh, uslub.hajm]}>
          {hajmMatni(jami)}
        </Text>
        <Text style={u.izoh}>so'm</Text>
      </View>
    </PulKarta>
  );
}

/** For those who don't see money: what was sold, and on how many documents. */
export function SavdoXulosaYopiqKartasi({ jami, kunMi }: Props) {
  const { r, u } = useTema();
  const soni = sonMatn(jami.hujjat);
  return (
    <PulKarta style={uslub.karta}>
      <Asosiy halqa={<Halqa ulush={null} son={soni} nom="hujjat" yorliq={`${soni} hujjat`} />}>
        <Text style={u.matnQalin}>{kunMi ? "Shu kuni sotildi" : "Jami sotildi"}</Text>
        {yopiqMiqdorQatorlari(jami).map(({ nom, qiymat }) => (
          <Qator key={nom} nom={nom} qiymat={qiymat} rang={r.matn} />
        ))}
      </Asosiy>
    </PulKarta>
  );
}

/** The ring with the sums beside it; below it when letters are large, or the sums would be cut off. */
function Asosiy({ halqa, children }: { halqa: ReactNode; children: ReactNode }) {
  const katta = useKattaShrift();
  return (
    <View style={[uslub.asosiy, katta && uslub.ostmaOst]}>
      {halqa}
      <View style={[uslub.ustun, katta && uslub.butunQator]}>{children}</View>
    </View>
  );
}

interface HalqaProps {
  ulush: number | null;
  tor?: string;
  son: ReactNode;
  nom: string;
  yorliq: string;
}

function Halqa({ ulush, tor, son, nom, yorliq }: HalqaProps) {
  const { r } = useTema();
  return (
    <View accessible role="img" aria-label={yorliq} style={uslub.halqa}>
      <PulHalqa ulush={ulush} rang={r.pulYashil} tor={tor}>
        <Text {...BIR_QATOR} style={[uslub.halqaSoni, { color: r.matn }]}>
          {son}
        </Text>
        <Text style={[uslub.halqaNomi, { color: r.matn2 }]}>{nom}</Text>
      </PulHalqa>
    </View>
  );
}

interface QatorProps {
  nuqta?: string;
  nom: string;
  qiymat: string;
  rang: string;
}

function Qator({ nuqta, nom, qiymat, rang }: QatorProps) {
  const { r } = useTema();
  return (
    <View style={uslub.qator}>
      {nuqta && <PulNuqtasi rang={nuqta} />}
      <Text numberOfLines={1} style={[uslub.nom, { color: r.matn2 }]}>
        {nom}
      </Text>
      <Text {...BIR_QATOR} aria-label={`${nom} ${qiymat}`} style={[uslub.qiymat, { color: rang }]}>
        {qiymat}
      </Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md, paddingHorizontal: oraliq.md },
  asosiy: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  ostmaOst: { flexWrap: "wrap", justifyContent: "center" },
  halqa: { width: HALQA },
  halqaSoni: { fontSize: 21, fontWeight: "800", fontVariant: ["tabular-nums"] },
  halqaNomi: { fontSize: 12 },
  ustun: { flex: 1, gap: oraliq.sm },
  butunQator: { flexBasis: "100%" },
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nom: { fontSize: 13 },
  qiymat: {
    flex: 1,
    fontSize: 16,
    fontWeight: "700",
    fontVariant: ["tabular-nums"],
    textAlign: "right",
  },
  pastki: {
    flexDirection: "row",
    justifyContent: "space-between",
    gap: oraliq.md,
    paddingTop: oraliq.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  hajm: { flexShrink: 1 },
});
