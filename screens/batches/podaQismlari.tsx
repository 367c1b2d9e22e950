/*
 * Draws the parts of the flock list: the card of totals, the heading of a house, the row of a
 * single unit and the card of empty houses. Broilers are counted as batches and aged in days,
 * while the other directions are counted as flocks and aged in weeks, and the wording follows that
 * split. A head count can be known, unknown or hidden by permission, and the totals and headings
 * tell these apart. All data comes in through props, and presses go back to the caller.
 */
import { StyleSheet, View } from "react-native";
import type { PodalarJamisi, PodalarQatori, XonaGuruhi } from "@/data/batches/javoblar";
import {
  ochiqPartiyaIzohi,
  PODA_YONALISHI_NOMI,
  type PodaYonalishi,
  podaIkonkasi,
} from "@/data/batches/podalar";
import { sonMatn } from "@/domain/core/son";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { Karta } from "@/ui/kit/Karta";
import { Nishon } from "@/ui/kit/Nishon";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface JamiProps {
  /** Undefined until the first answer. */
  jami?: PodalarJamisi;
  yonalish: PodaYonalishi;
  /** Flocks of this direction; batches are counted in `jami`. */
  podaSoni?: number;
  /**
   * The archive changes the wording and drops the note under the batch count; the figures are
   * still read from the same fields.
   */
  arxiv: boolean;
  /** This list's totals are on their way. */
  kutilmoqda: boolean;
}

export function JamiKarta({ jami, yonalish, podaSoni, arxiv, kutilmoqda }: JamiProps) {
  const { r, u } = useTema();
  const broylermi = yonalish === "BROYLER";
  // While totals are on their way each figure is "…", even if `jami` still holds an earlier
  // answer, so old numbers don't pass for those of the new list.
  const son = (x: number | null | undefined) => (kutilmoqda ? "…" : sonMatn(x));
  // Unknown means that the answer has come and has no head count. Before that the figure is merely
  // awaited and keeps its usual colour.
  const noaniq = !kutilmoqda && jami != null && jami.tirikBosh == null;
  // An answer that lacks `ochiqPartiya` has its count labelled as open batches. Where the field is
  // present, even as 0, the label says active ones, and so it does before the first answer.
  const partiyaNomi = arxiv
    ? "partiya"
    : jami && jami.ochiqPartiya === undefined
      ? "ochiq partiya"
      : "faol partiya";
  return (
    <Karta style={uslub.karta}>
      <Text style={u.izoh}>{`${PODA_YONALISHI_NOMI[yonalish]} · ${arxiv ? "yopilganlar" : "hozir"}`}</Text>
      <View style={uslub.ustunlar}>
        <JamiUstun
          flex={1.4}
          son={son(jami?.tirikBosh)}
          yorliq={broylermi ? "tirik bosh" : "tovuq"}
          yashirin={jami?.tirikBoshYashirin}
          rang={noaniq ? r.kiritilmaganMatn : undefined}
        />
        {broylermi ? (
          <JamiUstun
            chiziq
            son={son(jami?.faolPartiya)}
            yorliq={partiyaNomi}
            izoh={
              arxiv || kutilmoqda || !jami
                ? undefined
                : ochiqPartiyaIzohi(jami.faolPartiya, jami.ochiqPartiya)
            }
          />
        ) : (
          <JamiUstun chiziq son={son(podaSoni)} yorliq="poda" />
        )}
        <JamiUstun chiziq son={son(jami?.boshXona)} yorliq="bo'sh xona" />
      </View>
    </Karta>
  );
}

/** The house above its units, with their heads. */
export function XonaSarlavhasi({ xona, broylermi }: { xona: XonaGuruhi; broylermi: boolean }) {
  const { r } = useTema();
  const { tirikBosh, tirikBoshYashirin, qatorIdlar } = xona;
  // A hidden count isn't an unknown one: it reads "ruxsat yo'q" in the usual colour, and only a
  // missing figure gets the colour for values not entered.
  const noaniq = !tirikBoshYashirin && tirikBosh == null;
  return (
    <View style={uslub.xona}>
      <Text accessibilityRole="header" style={[uslub.xonaNomi, { color: r.matn2 }]}>
        {`${xona.nom} · ${sonMatn(qatorIdlar.length)} ${broylermi ? "partiya" : "poda"}`}
      </Text>
      <Text style={[uslub.xonaBoshi, { color: noaniq ? r.kiritilmaganMatn : r.matn2 }]}>
        {tirikBoshYashirin ? "ruxsat yo'q" : `${sonMatn(tirikBosh)} bosh`}
      </Text>
    </View>
  );
}

interface QatorProps {
  q: PodalarQatori;
  birinchi: boolean;
  /** The list isn't grouped by house, so the row names it. */
  xonali: boolean;
  onPress: () => void;
}

export function PodaQatori({ q, birinchi, xonali, onPress }: QatorProps) {
  const { r } = useTema();
  // Number and unit are kept as a pair so that one `join` below serves both: 35 and "kun" give
  // "35-kun", 20 and "hafta" give "20-hafta".
  const yosh = q.turi === "BROYLER" ? [q.yoshKun, "kun"] : [q.yoshHafta, "hafta"];
  // The name is left out when it equals the code, which is already the row's title. Null and empty
  // parts are filtered away before joining, so no stray " · " is left behind.
  const qismlar = [
    xonali ? q.xona : null,
    yosh[0] == null ? null : yosh.join("-"),
    q.nom === q.kod ? null : q.nom,
  ];
  const birlik = q.turi === "BROYLER" ? "bosh" : "tovuq";
  // The spoken label names the unit, which the number on screen doesn't, and says outright that a
  // count is unknown.
  const ongYorliq = q.tirikBosh == null ? `${birlik}: noma'lum` : `${sonMatn(q.tirikBosh)} ${birlik}`;
  // Only inactive units carry a state badge. For active ones this is null, which also keeps it out
  // of the joined label.
  const holat = q.faol ? null : q.holatMatni;
  return (
    <GuruhQatori
      birinchi={birinchi}
      ajratgichChap={AJRATGICH_CHAP}
      chap={<Plitka ikonka={podaIkonkasi(q)} fon={q.faol ? r.yaxshiYumshoq : r.chiziq} />}
      sarlavha={q.kod}
      sarlavhaQalin="orta"
      izoh={qismlar.filter(Boolean).join(" · ")}
      ong={
        <OngUstun
          son={sonMatn(q.tirikBosh)}
          sonYorliq={ongYorliq}
          rang={q.tirikBosh == null ? r.matn3 : undefined}
          nishon={holat && <Nishon turi="neytral" matn={holat} />}
        />
      }
      ongYorliq={[ongYorliq, holat].filter(Boolean).join(", ")}
      onPress={onPress}
    />
  );
}

export function BoshXonalarKartasi({
  soni,
  ochiq,
  onPress,
}: {
  soni: number;
  /**
   * Whether this user may start a batch. The card is shown either way, with a hint that fits.
   */
  ochiq: boolean;
  onPress: () => void;
}) {
  return (
    <GuruhKarta sarlavha="Bo'sh xonalar">
      <GuruhQatori
        birinchi
        ajratgichChap={AJRATGICH_CHAP}
        chap={<Plitka ikonka="expense.rent" />}
        sarlavha={`${sonMatn(soni)} ta bo'sh xona`}
        izoh={ochiq ? "Tanlang — shu xonada partiya boshlanadi" : "Partiya boshlashga ruxsat yo'q"}
        izohSatr={2}
        ochiq={ochiq}
        onPress={onPress}
      />
    </GuruhKarta>
  );
}

/**
 * The house heading aligns its two texts at the bottom, and `flex: 1` on the name pushes the head
 * count to the right edge.
 */
const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  ustunlar: { flexDirection: "row", gap: oraliq.md },
  xona: {
    flexDirection: "row",
    alignItems: "flex-end",
    gap: oraliq.md,
    paddingTop: oraliq.lg,
    paddingBottom: oraliq.sm,
    paddingHorizontal: oraliq.lg,
  },
  xonaNomi: { flex: 1, fontSize: 13, letterSpacing: 0.3, textTransform: "uppercase" },
  xonaBoshi: { fontSize: 13, fontWeight: "600" },
});
