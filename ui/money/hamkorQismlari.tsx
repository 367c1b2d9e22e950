import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { KalitYokiQator } from "@/data/cache/qatorliRuxsat";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { somMatn } from "@/domain/core/pul";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { Glif } from "@/ui/kit/Glif";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, type RangNomi, radius } from "@/ui/theme/tokenlar";
import { useYonmaYon } from "./yonmaYon";

/** Whether this user may open partners' cards and payments. */
export function useHamkorKartaKirish(ikkinchi: KalitYokiQator = "taminotchi.tolov:kreditorlar"): boolean {
  const ruxsat = useQatorliRuxsat();
  return ruxsat("pul.korish:hamkor-karta") || ruxsat(ikkinchi);
}

/** In place of a partner's page, for a user without the right to it. */
export function HamkorRuxsatYoq({ sarlavha }: { sarlavha: string }) {
  return (
    <Sahifa ichki sarlavha={sarlavha}>
      <BoshHolat
        ikonka="lock-outline"
        sarlavha="Ruxsat yo'q"
        izoh="Hamkor qarzlarini ko'rish uchun «Pulni ko'rish» yoki «Ta'minotchiga to'lov» ruxsati kerak."
      />
    </Sahifa>
  );
}

interface JamiProps {
  yorliq: string;
  tiyin: number | null;
  rang?: string;
  /** Kept from this user. */
  yashirin?: boolean;
  /** From `pulJamiOlchami` of all columns in the row. */
  olcham: number;
}

export function PulJamiUstun({ yorliq, tiyin, ...ustun }: JamiProps) {
  return <JamiUstun {...ustun} tepa={yorliq} son={somMatn(tiyin)} yorliq="so'm" />;
}

export function IkonkaPlitka({ id, fon }: { id: IkonkaId; fon?: string }) {
  const { r } = useTema();
  return <Plitka ikonka={id} fon={fon ?? r.oraliqFon} />;
}

const NISHON_RANGLARI = {
  yaxshi: ["yaxshiYumshoq", "yaxshiMatn"],
  ogoh: ["ogohYumshoq", "ogohMatn"],
  axborot: ["axborotYumshoq", "axborot"],
  neytral: ["oraliqFon", "matn2"],
  yomon: ["yomonYumshoq", "yomonMatn"],
} as const satisfies Record<string, readonly [RangNomi, RangNomi]>;
export type KichikNishonToni = keyof typeof NISHON_RANGLARI;

export function KichikNishon({ matn, ton }: { matn: string; ton: KichikNishonToni }) {
  const { r } = useTema();
  const [fon, rang] = NISHON_RANGLARI[ton];
  return (
    <View style={[uslub.nishon, { backgroundColor: r[fon] }]}>
      <Text numberOfLines={1} style={[uslub.nishonMatni, { color: r[rang] }]}>
        {matn}
      </Text>
    </View>
  );
}

interface QatorProps {
  /** A tile or an avatar. */
  chap: ReactNode;
  sarlavha: string;
  /** The title begins with a date, which stands smaller, so that it stays whole beside a long amount. */
  sanali?: boolean;
  /** The title has its line to itself, as in all rows of a list of long names. */
  nomAlohida?: boolean;
  izoh?: string | null;
  izohXavf?: boolean;
  son: string;
  sonRang?: string;
  /** Under the amount, and the same in words. */
  ostida?: { korinish: ReactNode; matn: string } | null;
  /** Marks an overdue debt along the edge. */
  xavf?: boolean;
  /** First and last row of a card, where the rows of a long list make up the card. */
  birinchi?: boolean;
  yuqori?: boolean;
  past?: boolean;
  onPress?: () => void;
}

/** From here on an amount leaves too little of a small screen to its neighbour. */
const UZUN_SON = 12;

/** The row of every list of partners, their documents and payments. */
export function PulRoyxatQatori({ chap, sarlavha, izoh, son, onPress, ...q }: QatorProps) {
  const { r, u } = useTema();
  const yonmaYon = useYonmaYon(sarlavha, son) && !q.nomAlohida;
  const nomi = (
    <Text numberOfLines={3} style={[u.matnQalin, q.sanali ? uslub.sana : uslub.sarlavha]}>
      {sarlavha}
    </Text>
  );
  const izohi = !!izoh && (
    <Text numberOfLines={3} style={[uslub.izoh, { color: q.izohXavf ? r.yomon : r.matn2 }]}>
      {izoh}
    </Text>
  );
  const summasi = <OngUstun son={son} olcham={son.length > UZUN_SON ? 14 : 16} rang={q.sonRang} />;
  return (
    <YaxlitQator
      yorliq={[sarlavha, izoh, son, q.ostida?.matn].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[uslub.qator, { backgroundColor: r.karta }, q.yuqori && uslub.yuqori, q.past && uslub.past]}
      bosilgan={{ backgroundColor: r.oraliqFon }}
    >
      {!q.birinchi && <View style={[uslub.ajratgich, { backgroundColor: r.chiziq }]} />}
      {q.xavf && <View style={[uslub.xavf, { backgroundColor: r.yomon }]} />}
      {chap}
      <View style={uslub.matnlar}>
        {yonmaYon ? (
          <>
            <View style={uslub.juft}>
              {nomi}
              <View style={uslub.ong}>{summasi}</View>
            </View>
            <View style={[uslub.juft, uslub.ochilgan]}>
              {izohi}
              <View style={uslub.ong}>{q.ostida?.korinish}</View>
            </View>
          </>
        ) : (
          <>
            {nomi}
            <View style={[uslub.juft, uslub.ochilgan]}>
              {izohi}
              <View style={uslub.oxiri}>
                {q.ostida?.korinish}
                <View style={uslub.ong}>{summasi}</View>
              </View>
            </View>
          </>
        )}
      </View>
      {onPress && <Glif nom="chevron-right" olcham={22} rang={r.matn2} />}
    </YaxlitQator>
  );
}

/** Between the parts of a card. */
export function Chiziq() {
  const { r } = useTema();
  return <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />;
}

const uslub = StyleSheet.create({
  nishon: { borderRadius: radius.sm, paddingHorizontal: 6, paddingVertical: 2 },
  nishonMatni: { fontSize: 12, fontWeight: "700" },
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    minHeight: 64,
    paddingHorizontal: oraliq.lg,
    paddingVertical: oraliq.sm,
    overflow: "hidden",
  },
  yuqori: { borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg },
  past: { borderBottomLeftRadius: radius.lg, borderBottomRightRadius: radius.lg },
  ajratgich: {
    position: "absolute",
    top: 0,
    right: 0,
    left: AJRATGICH_CHAP,
    height: StyleSheet.hairlineWidth,
  },
  xavf: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3 },
  matnlar: { flex: 1, minWidth: 0, gap: 2 },
  juft: { flexDirection: "row", alignItems: "center" },
  // What doesn't fit beside the note goes below it
  ochilgan: { flexWrap: "wrap", rowGap: oraliq.xs, columnGap: oraliq.sm },
  oxiri: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
  },
  sarlavha: { fontSize: 17 },
  sana: { fontSize: 15 },
  ong: { flexShrink: 1, minWidth: 0, marginLeft: "auto" },
  izoh: { fontSize: 14 },
  chiziq: { height: StyleSheet.hairlineWidth, marginVertical: oraliq.md },
});
