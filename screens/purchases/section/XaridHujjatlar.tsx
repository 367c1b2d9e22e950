/*
 * Lists the documents of one side, grouped under headings. The caller owns the first page and the
 * way to build further paths; a hook joins these into one list, which is grouped again on each
 * render. What the hook returns besides the list goes straight to the control that loads more.
 * Each row gets its tap handler from the caller and derives its texts and its chip from the
 * document itself.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { type HujjatElementi, type HujjatSahifasi, hujjatKaliti } from "@/data/purchases/xaridXarajat";
import { useBugunKun } from "@/data/today/useBugun";
import { bolinmasPul, bolinmasSumma } from "@/domain/trade/bolinmasPul";
import type { XaridXarajatTomoni } from "@/domain/trade/xaridXarajat";
import type { GlifNomi } from "@/ui/icons/glif";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { type HujjatChipi, hujjatChipi, hujjatGuruhlari, hujjatOstki, hujjatSarlavhasi } from "./hujjatlar";
import { useHujjatlar } from "./useHujjatlar";

interface Props {
  /** The first page. */
  y: YuklashNatijasi<HujjatSahifasi>;
  /** The path of the page after a cursor. */
  keyingiYoli: (kursor: string) => string;
  /**
   * Used for the wording of the empty card; the documents themselves are already chosen by the
   * paths.
   */
  tomon: XaridXarajatTomoni;
  /** What a tap on a document does, if anything. */
  onElement: (e: HujjatElementi) => (() => void) | undefined;
  /** Scrolls along above the documents. */
  boshi: ReactNode;
}

/** The documents of one side of a batch, newest first. */
export function XaridHujjatlar({ y, keyingiYoli, tomon, onElement, boshi }: Props) {
  const { u } = useTema();
  const bugun = useBugunKun();
  // `royxat` is empty-valued until there is a list to show, and the rest is passed on whole to the
  // load-more control, so its props must keep matching what the hook returns.
  const { royxat, ...sahifa } = useHujjatlar(y, keyingiYoli);
  // The index is part of the key, so two groups with the same `sana` would still get different
  // keys, such as "0 …" and "1 …".
  const bolimlar = hujjatGuruhlari(royxat?.elementlar ?? [], bugun).map((g, i) => ({
    kalit: `${i} ${g.sana}`,
    sarlavha: g.sarlavha,
    qatorlar: g.elementlar,
  }));
  // Two different cases lead to the empty body: a list that came without documents gets the card,
  // while no list at all gets the loading state of the first page. The load-more control is left
  // out in the second case, as there is no cursor yet.
  return (
    <UzunRoyxat
      karta
      bolimlar={bolimlar}
      kalit={hujjatKaliti}
      chiz={(e, { birinchi }) => <HujjatQator e={e} birinchi={birinchi} onPress={onElement(e)} />}
      boshi={boshi}
      bosh={
        royxat ? (
          <Karta>
            <Text style={u.matn}>
              {tomon === "XARID"
                ? "Bu davrda shu partiya uchun xarid hujjati yo'q"
                : "Bu davrda shu partiya uchun xarajat hujjati yo'q"}
            </Text>
          </Karta>
        ) : (
          <YuklashTanasi skelet {...yuklashHolati(y)} />
        )
      }
      oxiri={royxat && <YanaYuklash {...sahifa} kursor={royxat.keyingi} />}
    />
  );
}

/**
 * The Record type demands a glyph for every `manba`, so a new source does not compile until it has
 * one here.
 */
const BELGILAR: Record<HujjatElementi["manba"], GlifNomi> = {
  XARAJAT: "receipt-text-outline",
  TASHISH: "truck-outline",
  XARID: "shopping-outline",
};

interface QatorProps {
  e: HujjatElementi;
  birinchi: boolean;
  /**
   * Undefined when the document leads nowhere.
   */
  onPress: (() => void) | undefined;
}

function HujjatQator({ e, birinchi, onPress }: QatorProps) {
  const { r, u } = useTema();
  const sarlavha = hujjatSarlavhasi(e);
  const chip = hujjatChipi(e);
  // A missing debt counts as zero, and zero gives null, which the label drops along with a missing
  // chip. So a paid document reads "title, sum" and an owed one ends with its debt. The row draws
  // no separate text for this amount, which makes the label the place that names it.
  const qarz = (e.qarzTiyin ?? 0) > 0 ? `qarz ${bolinmasPul(e.qarzTiyin)}` : null;
  return (
    <YaxlitQator
      yorliq={[sarlavha, bolinmasPul(e.tiyin), chip?.matn, qarz].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[uslub.qator, !birinchi && [uslub.chiziqli, { borderTopColor: r.chiziq }]]}
    >
      <View style={[uslub.doira, { backgroundColor: r.xarajatBelgiFon }]}>
        <Glif nom={BELGILAR[e.manba]} olcham={19} rang={r.xarajatBelgi} />
      </View>
      <View style={uslub.nomlar}>
        <Text numberOfLines={2} style={u.matnQalin}>
          {sarlavha}
        </Text>
        <Text numberOfLines={2} style={u.izoh}>
          {hujjatOstki(e)}
        </Text>
      </View>
      <View style={uslub.ong}>
        <Text style={u.matnQalin}>{bolinmasSumma(e.tiyin)}</Text>
        {chip && <Chip chip={chip} />}
      </View>
    </YaxlitQator>
  );
}

/**
 * Picks one of three looks. "MUDDATI_OTGAN" has a red text on its own background, "QARZ" has the
 * card colour with a visible outline, and anything else has a neutral fill. Where no outline is
 * wanted the border takes the colour of the fill instead of being removed, so that all chips keep
 * the same size.
 */
function Chip({ chip: { tur, matn } }: { chip: HujjatChipi }) {
  const { r } = useTema();
  const qizil = tur === "MUDDATI_OTGAN";
  const fon = qizil ? r.xaridQarzFon : tur === "QARZ" ? r.karta : r.oraliqFon;
  return (
    <View style={[uslub.chip, { backgroundColor: fon, borderColor: tur === "QARZ" ? r.chiziq : fon }]}>
      <Text style={[uslub.chipMatni, { color: qizil ? r.xaridQarz : r.matn2 }]}>{matn}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    padding: oraliq.md,
  },
  chiziqli: { borderTopWidth: StyleSheet.hairlineWidth },
  doira: { width: 36, height: 36, borderRadius: 18, alignItems: "center", justifyContent: "center" },
  nomlar: { flex: 1, gap: 2 },
  ong: { alignItems: "flex-end", gap: oraliq.xs, maxWidth: "55%" },
  chip: { borderWidth: 1, borderRadius: radius.toliq, paddingHorizontal: oraliq.sm, paddingVertical: 2 },
  chipMatni: { fontSize: 12, fontWeight: "600" },
});
