/*
 * Works out the table's columns and draws the cells of one row. `ustunlari` goes over the whole
 * model once to fix the widths; `Kataklar` then picks the figures of each column out of the row's
 * `katak` by group. The day's cell and the figures are drawn by separate components but share
 * `chegarasi`, so the rule under a row runs on across both.
 */
import { StyleSheet, View } from "react-native";
import {
  JADVAL_GURUHLARI,
  type JadvalGuruhi,
  type JadvalKatagi,
  type KunJadvalModeli,
  type KunJadvalQatori,
} from "@/data/analytics/kunJadvali";
import { matnEniTaxmin } from "@/ui/charts/matnEni";
import { maketOlcham } from "@/ui/theme/olchamlar";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { type MaketShriftNomi, maketShrift } from "@/ui/theme/yozuvlar";

const o = maketOlcham.jadval;

export interface Ustun {
  kalit: string;
  guruh: JadvalGuruhi;
  normami: boolean;
  /** The first one of its group. */
  birinchi: boolean;
  eni: number;
}

/** As wide as their longest figure: the totals of two years are longer than any day's, and none may be cut off. */
export function ustunlari({ meyorli, qatorlar, jami }: KunJadvalModeli, shkala: number): Ustun[] {
  // The totals take part in the measuring, and since they are there even without days, the list is
  // never empty.
  const kataklar = [jami, ...qatorlar.map((q) => q.katak)];
  return JADVAL_GURUHLARI.flatMap(({ kalit: guruh }) =>
    (meyorli ? [false, true] : [false]).map((normami) => {
      // The least width; a column grows beyond it when its figures need more.
      const engTor = guruh === "vazn" ? o.vaznEni : normami ? o.normaEni : o.fermaEni;
      const matnlar = kataklar.map((k) => (normami ? k[guruh].n : k[guruh].f));
      // Longest by count of characters; of two equally long ones the first stays.
      const engUzun = matnlar.reduce((uzun, matn) => (matn.length > uzun.length ? matn : uzun), "");
      // Measured at the size of the totals' font for every row, so one width serves the whole
      // column.
      const matnEni = matnEniTaxmin(engUzun, maketShrift.jadvalJami.olcham);
      // Padding counts on both sides, and the text scale is applied last. With a least width of
      // 56, a text of 50 and a padding of 6, the larger is 62; at a scale of 1.25 that makes 77.5.
      const eni = Math.max(engTor, matnEni + 2 * o.padH) * shkala;
      // The group alone would repeat where a norm column stands beside the actual one, so the flag
      // is part of the key.
      return { kalit: `${guruh}${normami}`, guruh, normami, birinchi: !normami, eni };
    }),
  );
}

export interface Qator {
  kalit: string;
  /**
   * Full height with the border, which is thicker for the totals.
   */
  boy: number;
  /** Null in the row of totals. */
  kun: KunJadvalQatori | null;
  katak: KunJadvalModeli["jami"];
}

export function KunKatagi({ q: { kun } }: { q: Qator }) {
  const { r } = useTema();
  return (
    <View style={[uslub.kun, chegarasi(r, kun)]}>
      <Text {...BITTA_QATOR} style={[maketMatn(kun ? "jadvalFerma" : "jadvalJami"), { color: r.matn }]}>
        {kun ? kun.kun : "Jami"}
      </Text>
      {kun?.sana && (
        <Text {...BITTA_QATOR} style={[maketMatn("jadvalSana"), { color: r.matn2 }]}>
          {kun.sana}
        </Text>
      )}
    </View>
  );
}

/** A rule under each day; the totals stand under a thicker one. */
const chegarasi = (r: TemaRanglari, kun: KunJadvalQatori | null) =>
  kun
    ? { borderBottomWidth: o.chegara, borderBottomColor: r.chiziq }
    : { borderTopWidth: o.jamiChegara, borderTopColor: r.chiziq };

export function Kataklar({ q: { kun, katak }, ustunlar }: { q: Qator; ustunlar: readonly Ustun[] }) {
  const { r } = useTema();
  return (
    <View style={[uslub.kataklar, chegarasi(r, kun)]}>
      {ustunlar.map((ustun) => (
        <Katak key={ustun.kalit} ustun={ustun} k={katak[ustun.guruh]} jamimi={kun == null} />
      ))}
    </View>
  );
}

/**
 * The order of the checks matters: a dash stays muted whatever the state, and a norm is never
 * coloured by the state, which concerns the actual figure. Where `fon` is left out, the cell has
 * no background of its own.
 */
function katakRangi(r: TemaRanglari, normami: boolean, { f, n, holat }: JadvalKatagi) {
  if ((normami ? n : f) === "—") return { matn: r.matn2 };
  if (normami) return { matn: r.yaxshi };
  if (holat === "sariq") return { matn: r.ogohMatn, fon: r.ogohYumshoq };
  if (holat === "qizil") return { matn: r.yomon, fon: r.yomonYumshoq };
  return { matn: r.matn };
}

function Katak({ ustun, k, jamimi }: { ustun: Ustun; k: JadvalKatagi; jamimi: boolean }) {
  const { r } = useTema();
  const { normami, birinchi, eni } = ustun;
  const rang = katakRangi(r, normami, k);
  const izoh = normami ? k.nIzoh : k.fIzoh;
  // The row of totals is decided first, so its norms take the totals' font too.
  const shrift: MaketShriftNomi = jamimi ? "jadvalJami" : normami ? "jadvalNorma" : "jadvalFerma";
  return (
    <View
      style={[
        uslub.katak,
        { width: eni, backgroundColor: rang.fon },
        birinchi && [uslub.chap, { borderLeftColor: r.chiziq }],
      ]}
    >
      <Text {...BITTA_QATOR} style={[maketMatn(shrift), { color: rang.matn }]}>
        {normami ? k.n : k.f}
      </Text>
      {izoh != null && (
        <Text {...BITTA_QATOR} style={[maketMatn("jadvalIzoh"), { color: r.matn2 }]}>
          {izoh}
        </Text>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  chap: { borderLeftWidth: o.chegara },
  kun: { flex: 1, justifyContent: "center", paddingLeft: o.kunPadChap, paddingRight: 4 },
  kataklar: { flex: 1, flexDirection: "row" },
  katak: { alignItems: "flex-end", justifyContent: "center", paddingHorizontal: o.padH },
});
