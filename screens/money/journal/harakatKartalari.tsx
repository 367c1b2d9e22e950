/*
 * Building blocks for the page of one money movement: a head with status and amount, a card of
 * facts, a balance row and a card-like button. The head and the card read the same loaded movement
 * and adapt to its direction, to transfers between accounts and to a void. Linked documents go
 * through a table that gives their label and, for some kinds, the page to open. The balance row
 * and the button know nothing of the movement and work from their props alone.
 */
import { StyleSheet, View } from "react-native";
import type { PulHarakatTafsiloti, PulReferentTuri } from "@/data/money/javoblar";
import { MINUS } from "@/domain/core/matn";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { PulElement, PulIkonkaChiz, yorliqYasa } from "@/ui/money/oila";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { pulV2O, pulV2Shrift } from "@/ui/money/tokenlar";
import type { PulGlifNomi } from "@/ui/money/turlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { lahzaMatni, sanaVaqtMatn } from "./sanaVaqt";

/** Linked documents: what they are called, and the page that shows one. */
const REFERENT_TUR_NOMI: Record<PulReferentTuri, { nom: string; och?: (id: string) => EkranMarshruti }> = {
  SALE: { nom: "Savdo hujjati", och: (id) => ({ nom: "savdoHujjat", id }) },
  PURCHASE: { nom: "Xarid hujjati", och: (id) => ({ nom: "xaridTafsilot", id }) },
  EXPENSE: { nom: "Xarajat hujjati" },
  OPENING: { nom: "Boshlangʻich qarz" },
  CASH_DOC: { nom: "Pul hujjati", och: (id) => ({ nom: "pulHujjat", id }) },
  CASH_COUNT: { nom: "Sverka akti" },
  XODIM_MABLAG: { nom: "Xodim mablagʻi" },
};

/**
 * `bekor` drives the pill, the grey colour and the strike-through, while the line with the reason,
 * person and time needs the details in `h.bekor`.
 */
export function Boshi({ h, bekor }: { h: PulHarakatTafsiloti; bekor: boolean }) {
  const { r } = useTema();
  // A target account marks a transfer: the money only changes place, so it is treated as neither
  // income nor expense.
  const otkazmami = h.manzilHisob != null;
  const kirimmi = h.turi === "KIRIM";
  // An amount that is null or undefined counts as hidden, and the spoken label then says so
  // instead of reading the drawn text.
  const yashirin = h.summaTiyin == null;
  // Income of 500 gets a plus and an outgoing 500 a minus; a transfer or a hidden amount gets no
  // sign.
  const ishora = otkazmami || yashirin ? "" : kirimmi ? "+" : MINUS;
  // The void is tested first, so a voided income turns grey and not green. Green is left for
  // visible income that is not a transfer.
  const rang = bekor ? r.matn2 : kirimmi && !otkazmami && !yashirin ? r.yaxshi : r.pulMatn;
  const summa = ishora + pulSom(h.summaTiyin);
  return (
    <View style={uslub.boshi}>
      <HolatPill bekor={bekor} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        accessibilityLabel={`Summa ${yashirin ? "yashirin" : summa}`}
        style={[pulV2Shrift.summa, { color: rang }, bekor && uslub.chizilgan]}
      >
        {summa}
      </Text>
      {h.raqam != null && <Text style={[pulV2Shrift.qator, { color: r.matn2 }]}>{h.nom}</Text>}
      {h.bekor && (
        <Text style={[pulV2Shrift.izoh, { color: r.yomon }]}>
          {yorliqYasa(
            " • ",
            h.bekor.sabab && `Sabab: ${h.bekor.sabab}`,
            h.bekor.kim,
            lahzaMatni(h.bekor.qachon),
            h.bekor.tuzatishRaqam,
          )}
        </Text>
      )}
    </View>
  );
}

/**
 * Knows two states only: whatever is not voided reads as confirmed.
 */
function HolatPill({ bekor }: { bekor: boolean }) {
  const { r } = useTema();
  const rang = bekor ? r.yomon : r.yaxshiMatn;
  return (
    <View style={[uslub.pill, { backgroundColor: bekor ? r.yomonYumshoq : r.yaxshiYumshoq }]}>
      <PulIkonkaChiz ikonka={bekor ? "close-circle" : "checkmark-circle"} olcham={16} rang={rang} />
      <Text style={[pulV2Shrift.segmentNofaol, { color: rang }]}>
        {bekor ? "Bekor qilingan" : "Tasdiqlangan"}
      </Text>
    </View>
  );
}

/** A longer name takes lines of its own. */
const BIR_QATORLI_NOM = 20;

interface Qator {
  ikonka: PulGlifNomi;
  yorliq: string;
  qiymat: string;
  qiymatIzoh?: string;
  kopQatorli?: boolean;
  /**
   * Left out for a row that leads nowhere.
   */
  onPress?: () => void;
}

/**
 * Lists the facts of a movement in the order of the array. For a transfer the account row is
 * labelled as the source and a second row names the target.
 */
export function Malumot({ h }: { h: PulHarakatTafsiloti }) {
  const { och } = useNavAmallar();
  // A fact that is missing becomes null and keeps its place here; the nulls are dropped before
  // drawing.
  const qatorlar: (Qator | null)[] = [
    h.kontragent && {
      ikonka: "person-outline",
      yorliq: h.turi === "KIRIM" ? "Kimdan" : "Kimga",
      qiymat: h.kontragent.nom,
      kopQatorli: h.kontragent.nom.length > BIR_QATORLI_NOM,
    },
    { ikonka: "wallet-outline", yorliq: h.manzilHisob ? "Qayerdan" : "Hisob", qiymat: h.hisob.nom },
    h.manzilHisob && { ikonka: "wallet-outline", yorliq: "Qayerga", qiymat: h.manzilHisob.nom },
    ...h.referentlar.map(({ tur, id, raqam, summaTiyin }): Qator => {
      // The cast adds undefined to the type, because a kind outside the table can still arrive at
      // run time. Such a document gets an empty label and no link instead of a crash.
      const referent = REFERENT_TUR_NOMI[tur] as (typeof REFERENT_TUR_NOMI)[PulReferentTuri] | undefined;
      // The sum is added only when several documents are linked, to show how the amount is split.
      // Kinds without `och`, such as "EXPENSE", get no press action.
      return {
        ikonka: "document-text-outline",
        yorliq: referent?.nom ?? "",
        qiymat: raqam ?? "—",
        qiymatIzoh: h.referentlar.length > 1 ? pulSom(summaTiyin) : undefined,
        onPress: referent?.och && (() => och(referent.och!(id))),
      };
    }),
    h.ferma === "" ? null : { ikonka: "business-outline", yorliq: "Ferma", qiymat: h.ferma },
    { ikonka: "calendar-outline", yorliq: "Sana", qiymat: sanaVaqtMatn(h.sana, h.vaqt) },
    h.kiritdi ? { ikonka: "person-outline", yorliq: "Kiritdi", qiymat: h.kiritdi } : null,
    h.izoh ? { ikonka: "chatbubble-outline", yorliq: "Izoh", qiymat: h.izoh, kopQatorli: true } : null,
  ];
  // Filtering has to come before the mapping: `birinchi` goes to index 0, which must be a row that
  // is really drawn.
  return (
    <PulGuruhKarta>
      {qatorlar
        .filter((q) => q != null)
        .map((q, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two documents of one kind have one label
          <PulQatorForma key={i} {...q} birinchi={i === 0} yorliqKul />
        ))}
    </PulGuruhKarta>
  );
}

interface QoldiqQatorProps {
  yorliq: string;
  tiyin: number;
  birinchi?: boolean;
  qalin?: boolean;
}

/**
 * The drawn amount uses `pulSon` and the spoken one `pulSom`, with the label before it so that the
 * row makes sense when heard alone.
 */
export function QoldiqQator({ yorliq, tiyin, birinchi, qalin }: QoldiqQatorProps) {
  return (
    <PulQatorForma
      yorliqKul
      birinchi={birinchi}
      yorliq={yorliq}
      qiymat={pulSon(tiyin)}
      qiymatQalin={qalin}
      a11y={`${yorliq}: ${pulSom(tiyin)}`}
    />
  );
}

interface KartaTugmaProps {
  ikonka: PulGlifNomi;
  matn: string;
  ochiq?: boolean;
  /** Why it is closed; spoken only. */
  sabab?: string;
  /**
   * May be left out, in which case pressing does nothing.
   */
  onPress?: () => void;
}

/**
 * A closed button still shows the same text; the reason joins the spoken label only, so a screen
 * reader user learns why it does not respond.
 */
export function KartaTugma({ ikonka, matn, ochiq = true, sabab, onPress }: KartaTugmaProps) {
  const { r } = useTema();
  return (
    <PulElement
      a11y={ochiq ? matn : yorliqYasa(", ", matn, sabab)}
      ochiq={ochiq}
      onPress={onPress ?? (() => {})}
      style={[uslub.kartaTugma, { backgroundColor: r.karta }]}
    >
      <PulIkonkaChiz ikonka={ikonka} olcham={20} rang={r.pulMatn} />
      <Text style={[pulV2Shrift.qator, { color: r.pulMatn }]}>{matn}</Text>
    </PulElement>
  );
}

const uslub = StyleSheet.create({
  boshi: { gap: 6, alignItems: "flex-start" },
  chizilgan: { textDecorationLine: "line-through" },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    borderRadius: 999,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  kartaTugma: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    minHeight: 52,
    borderRadius: pulV2O.karta.radius,
  },
});
