/*
 * Draws the parts of a partner's card: the debt at the top of a side, its open documents, its
 * latest payments and the row for giving an advance back. Texts and flags come from
 * `ochiqHujjatKorinishi` and `tolovKorinishi`, and the components here turn the flags into colours
 * and icons. Most rows end in `PulRoyxatQatori`, while navigation stays with the caller, who
 * passes `onPress`. The advance row also asks the queue's gate whether it may be pressed at all.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { HamkorKartasi, HamkorTolovi, OchiqHujjatJavobi } from "@/data/money/hamkorJavoblari";
import { pulMatn } from "@/domain/core/pul";
import { BIR_QATOR } from "@/ui/batchMoney/PulKarta";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Glif } from "@/ui/kit/Glif";
import { IkonkaPlitka, PulRoyxatQatori } from "@/ui/money/hamkorQismlari";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { ochiqHujjatKorinishi, tolovKorinishi } from "./kartaMatnlari";

interface HeroProps {
  yorliq: string;
  /**
   * The figure shown large; the overdue sum comes from `tomon` instead.
   */
  tiyin: number;
  rang: string;
  izoh: string;
  tomon: NonNullable<HamkorKartasi["mijoz"] | HamkorKartasi["taminotchi"]>;
}

/** What is owed on one side of a partner. */
export function QarzHero({ yorliq, tiyin, rang, izoh, tomon }: HeroProps) {
  const { r } = useTema();
  // The warning needs a count above zero and a known overdue sum. `!!soni` matters: a bare 0 would
  // otherwise be rendered as a child of the View, and React Native allows text only inside Text.
  const { muddatiOtganSoni: soni, muddatiOtganTiyin: otgan } = tomon;
  return (
    <View>
      <Text style={[uslub.kichik, { color: r.matn2 }]}>{yorliq}</Text>
      <Text {...BIR_QATOR} style={[uslub.qarz, { color: rang }]}>
        {pulMatn(tiyin)}
      </Text>
      <Text style={[uslub.kichik, { color: r.matn2 }]}>{izoh}</Text>
      {!!soni && otgan !== undefined && (
        <View style={uslub.otgan}>
          <Ikonka id="status.warning" olcham={18} rang={r.yomon} />
          <Text style={[uslub.otganMatni, { color: r.yomon }]}>
            {`${soni} tasi muddati o'tgan · ${pulMatn(otgan)}`}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The small caption on the right tells how to read the two figures of the rows below: what
 * remains, then the document's total. The heading may shrink, so a long one leaves room for the
 * caption.
 */
export function HujjatGuruhSarlavha({ matn }: { matn: string }) {
  const { r } = useTema();
  return (
    <View style={uslub.guruh}>
      <Text accessibilityRole="header" style={[uslub.kichik, uslub.bosh, { color: r.matn2 }]}>
        {matn}
      </Text>
      <Text style={[uslub.mayda, { color: r.matn2 }]}>qoldiq / hujjat summasi</Text>
    </View>
  );
}

interface HujjatProps {
  /** Null stands for a side without open documents. */
  d: OchiqHujjatJavobi | null;
  /** The line of the document's total; none without it. */
  jami: string | null;
  /**
   * Not used for the placeholder row, which is marked as first by itself.
   */
  birinchi: boolean;
  /**
   * Without it the row gets no press handler.
   */
  onPress?: () => void;
}

/**
 * Draws one document, or a single placeholder with a zero sum when `d` is null. The placeholder
 * leaves out `jami` and `onPress`, so it can't be opened whatever the caller passes.
 */
export function HujjatQatori({ d, jami, birinchi, onPress }: HujjatProps) {
  const { r } = useTema();
  if (!d)
    return (
      <PulRoyxatQatori
        birinchi
        chap={<IkonkaPlitka id="doc.closed" />}
        sarlavha="Ochiq hujjat yo'q"
        son={pulMatn(0)}
        sonRang={r.matn3}
      />
    );
  // The one flag `otgan` reddens the sum and marks both the note and the row, so they can't
  // disagree. The lines under the sum are handed over twice, as a plain text and as drawn nodes.
  // Dropping the empty parts before joining keeps a stray comma out: with 3 days and no total the
  // text is just "3 kun o'tdi".
  const { otgan, izoh, qoldiq, kunOtdi } = ochiqHujjatKorinishi(d);
  return (
    <PulRoyxatQatori
      chap={<IkonkaPlitka id="doc.list" />}
      sarlavha={d.raqam}
      izoh={izoh}
      izohXavf={otgan}
      son={qoldiq}
      sonRang={otgan ? r.yomon : r.matn}
      ostida={{
        matn: [kunOtdi, jami].filter(Boolean).join(", "),
        korinish: (
          <View style={uslub.ostida}>
            {kunOtdi && <Text style={[uslub.mayda, uslub.qalin, { color: r.yomon }]}>{kunOtdi}</Text>}
            {jami && <Text style={[uslub.mayda, { color: r.matn2 }]}>{jami}</Text>}
          </View>
        ),
      }}
      xavf={otgan}
      birinchi={birinchi}
      onPress={onPress}
    />
  );
}

interface TolovProps {
  t: HamkorTolovi;
  /**
   * Decides what the sign of the sum means, so it has to be the side the payment was made on.
   */
  tomon: "m" | "t";
  birinchi: boolean;
  onPress: () => void;
}

export function OxirgiTolovQatori({ t, tomon, birinchi, onPress }: TolovProps) {
  const { r } = useTema();
  // `kirim` is taken out because the rest is spread onto the row as its props; here it chooses the
  // icon and the colour of the sum.
  const { kirim, ...matnlar } = tolovKorinishi(t, tomon);
  return (
    <PulRoyxatQatori
      {...matnlar}
      sanali
      chap={
        kirim ? (
          <IkonkaPlitka id="action.money.in" fon={r.yaxshiYumshoq} />
        ) : (
          <IkonkaPlitka id="action.money.out" fon={r.ogohYumshoq} />
        )
      }
      sonRang={kirim ? r.yaxshi : r.pulChiqim}
      birinchi={birinchi}
      onPress={onPress}
    />
  );
}

/**
 * Unlike the other rows this one is built on its own Pressable, so it draws its dividing line
 * itself, and leaves it out when it is the first in its card.
 */
export function TolovlarTarixiQatori({ birinchi, onPress }: { birinchi: boolean; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Barcha to'lovlar"
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tarix,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={[uslub.tarixMatni, { color: r.urguMatn }]}>Barcha to'lovlar</Text>
      <Glif nom="chevron-right" olcham={22} rang={r.urguMatn} />
    </Pressable>
  );
}

/** Giving an advance back can't wait in the queue. */
export function AvansQaytarishQatori({ izoh, onPress }: { izoh: string; onPress: () => void }) {
  const { r } = useTema();
  // While the gate is closed, its reason replaces the usual note and the handler is dropped. The
  // row stays in sight and says why it can't be pressed, rather than failing after the press.
  const { nofaol, sabab } = useNavbatsizAmalDarvozasi("bekor");
  return (
    <PulRoyxatQatori
      chap={<IkonkaPlitka id="action.money.out" fon={r.ogohYumshoq} />}
      sarlavha="Avansni qaytarish"
      izoh={nofaol ? sabab : izoh}
      son=""
      onPress={nofaol ? undefined : onPress}
    />
  );
}

/**
 * `flexShrink` on `bosh` and `ostida` lets long texts give way inside their rows, and `minHeight`
 * on `tarix` keeps the row tall enough to press although it has no vertical padding.
 */
const uslub = StyleSheet.create({
  kichik: { fontSize: 13 },
  mayda: { fontSize: 12.5 },
  qalin: { fontWeight: "600" },
  qarz: { fontSize: 34, fontWeight: "800" },
  otgan: { flexDirection: "row", alignItems: "center", gap: oraliq.sm, marginTop: oraliq.xs },
  otganMatni: { flex: 1, fontSize: 14 },
  guruh: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: oraliq.sm,
    paddingHorizontal: oraliq.lg,
    paddingTop: oraliq.md,
    paddingBottom: oraliq.sm,
  },
  bosh: { flexShrink: 1, textTransform: "uppercase" },
  ostida: { flexShrink: 1, alignItems: "flex-end" },
  tarix: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.lg,
  },
  tarixMatni: { fontSize: 16, fontWeight: "600" },
});
