/*
 * Lists one day's sections as rows, each with a value, a small track, the norm and a chip.
 * `kunKartaQatorlari` prepares the rows, and the card only lays them out. The track reads shares
 * of its width: a fill for amounts, or a zone and a dot for temperature. The chip's state also
 * colours the track, so the two agree.
 */
import { Pressable, StyleSheet, View } from "react-native";
import type { KunJadvalQatori } from "@/data/analytics/kunJadvali";
import type { AnalitikaBolimi } from "@/domain/core/analitika";
import { Glif } from "@/ui/kit/Glif";
import { ENG_KICHIK_BOSISH, maketOlcham, oraliq, radius } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { HolatChipi } from "./HolatChipi";
import { type KunKartaQatori, kunKartaQatorlari, kunKartaSarlavhasi, MEYOR_X } from "./kunKartasi";
import { ustunPalitrasi } from "./ranglar";

const o = maketOlcham.kunKarta;
/**
 * Width of the norm mark. Half of it is taken off the mark's left edge to centre it.
 */
const MEYOR_CHIZIGI = 2;

interface Props {
  qator: KunJadvalQatori;
  /** Opens a section; the rows can't be pressed without it. */
  onBolim?: (bolim: AnalitikaBolimi) => void;
}

/** One day: what each section says of it, against its norm. */
export function KunKarta({ qator, onBolim }: Props) {
  // Rows are keyed by `guruh`, so it must not repeat within a day. The spoken label joins name,
  // value, norm and chip text and skips those that are missing. Without `onBolim` the rows are
  // disabled but look the same.
  const { r, u } = useTema();
  return (
    <View style={u.karta}>
      <Text accessibilityRole="header" style={[maketMatn("label"), { color: r.matn2 }]}>
        {kunKartaSarlavhasi(qator)}
      </Text>
      {kunKartaQatorlari(qator).map((q, i) => (
        <Pressable
          key={q.guruh}
          disabled={!onBolim}
          accessibilityRole="button"
          accessibilityLabel={[q.nom, q.qiymat, q.meyor, q.chip?.matn].filter(Boolean).join(", ")}
          onPress={() => onBolim?.(q.bolim)}
          style={({ pressed }) => [
            uslub.qator,
            i > 0 && { borderTopWidth: 1, borderTopColor: r.chiziq },
            pressed && u.bosilgan,
          ]}
        >
          <View style={uslub.qiymatlar}>
            <View style={uslub.bosh}>
              <Text numberOfLines={1} style={[maketMatn("kvNom"), { color: r.matn2 }]}>
                {q.nom}
              </Text>
              <Text
                {...BITTA_QATOR}
                style={[maketMatn("ustunQiymat"), uslub.son, { color: q.qiymat === "—" ? r.matn2 : r.matn }]}
              >
                {q.qiymat}
              </Text>
            </View>
            <Yolak q={q} />
            {q.meyor != null && (
              <Text {...BITTA_QATOR} style={[maketMatn("izohMatn"), { color: r.matn2 }]}>
                {q.meyor}
              </Text>
            )}
          </View>
          <View style={uslub.chip}>
            {q.chip && (
              <View>
                <HolatChipi {...q.chip} />
              </View>
            )}
            {q.hozircha && <Text style={[maketMatn("izohMatn"), { color: r.matn2 }]}>hozircha</Text>}
          </View>
          <Glif nom="chevron-right" olcham={20} rang={r.matn2} />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Turns a share into a percentage for styles: 0.25 becomes "25%". The `as const` keeps the type a
 * percentage pattern, which a plain string would lose and style types would reject. It must stand
 * above `uslub`, which calls it while the module loads.
 */
const foizda = (ulush: number) => `${ulush * 100}%` as const;

/**
 * The zone and the fill lie inside the track, whose hidden overflow trims them to its round ends.
 * The norm mark and the dot are its siblings, because they are meant to stick out above and below
 * it. A zone from 0.25 to 0.75 starts at 25% and is 50% wide. The norm mark is left out where
 * there is a temperature, which shows its norm as the zone.
 */
function Yolak({ q: { bolim, toldirish, harorat, meyor, chip } }: { q: KunKartaQatori }) {
  const { r } = useTema();
  const rang = ustunPalitrasi(r, bolim);
  const holat = chip?.holat;
  // Only yellow and red override the section's colour. Green, no state and no chip all keep it.
  // The fill takes the soft shade and the dot the strong one.
  const toldirishRangi = holat === "sariq" ? r.ogohYumshoq : holat === "qizil" ? r.yomonYumshoq : rang.pastel;
  const nuqtaRangi = holat === "sariq" ? r.ogoh : holat === "qizil" ? r.yomon : rang.to;
  return (
    <View style={uslub.yolakQutisi}>
      <View style={[uslub.yolak, { backgroundColor: rang.trek }]}>
        {harorat?.zona && (
          <View
            style={[
              uslub.ichida,
              {
                left: foizda(harorat.zona[0]),
                width: foizda(harorat.zona[1] - harorat.zona[0]),
                backgroundColor: r.yaxshiYumshoq,
              },
            ]}
          />
        )}
        {toldirish != null && (
          <View
            style={[
              uslub.ichida,
              uslub.toldirish,
              { width: foizda(toldirish), backgroundColor: toldirishRangi },
            ]}
          />
        )}
      </View>
      {meyor != null && !harorat && <View style={[uslub.meyor, { backgroundColor: r.grafikMeyor }]} />}
      {harorat && (
        <View
          style={[
            uslub.nuqta,
            { left: foizda(harorat.nuqta), backgroundColor: nuqtaRangi, borderColor: r.karta },
          ]}
        />
      )}
    </View>
  );
}

/**
 * Height of the box around the track, fixed so that the mark and the dot, which are positioned
 * absolutely, have a known box to stand in.
 */
const QUTI = 10;

/**
 * The norm mark stands 2 above and 2 below the track, which is centred in its box. With a box of
 * 10 and a track of 6, its top is (10 - 6) / 2 - 2 = 0 and its height 10. The mark and the dot are
 * both pulled left by half their width, so that their centres, not their edges, stand at the given
 * share. At a share of 0 or 1, half of the dot therefore lies outside the track.
 */
const uslub = StyleSheet.create({
  qator: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingVertical: oraliq.sm,
  },
  qiymatlar: { flex: 1, gap: oraliq.xs },
  bosh: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: oraliq.sm },
  son: { flexShrink: 1 },
  chip: { width: o.chipEni, alignItems: "flex-end" },
  yolakQutisi: { height: QUTI, justifyContent: "center" },
  yolak: { height: o.barH, borderRadius: radius.toliq, overflow: "hidden" },
  ichida: { position: "absolute", top: 0, bottom: 0 },
  toldirish: { left: 0, borderRadius: radius.toliq },
  meyor: {
    position: "absolute",
    left: foizda(MEYOR_X),
    marginLeft: -MEYOR_CHIZIGI / 2,
    top: (QUTI - o.barH) / 2 - 2,
    width: MEYOR_CHIZIGI,
    height: o.barH + 4,
  },
  nuqta: {
    position: "absolute",
    marginLeft: -o.nuqta / 2,
    width: o.nuqta,
    height: o.nuqta,
    borderRadius: o.nuqta / 2,
    borderWidth: 2,
  },
});
