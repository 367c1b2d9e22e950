/*
 * Shows one opened course in full: a countdown, a month calendar, a table of details and, where
 * allowed, a button to stop it. The span from kursOraligi and the passed-in time give the state
 * from which the countdown, its caption and the stop button follow. Since hozir comes from the
 * parent, the countdown moves whenever the parent renders with a later time; there is no timer
 * here. Closing and stopping are only reported upwards. The one thing kept locally is the month in
 * view.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SuvKursi } from "@/data/water/javoblar";
import { kursOraligi } from "@/data/water/kurslar";
import { type KursHolati, kursHolati, kursJamiKun, kursKuni } from "@/domain/core/kursVaqti";
import type { SanaKalit } from "@/domain/core/turlar";
import { suvMatn, suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { KursIchi, kursVaqtRangi } from "./KursIchi";
import { KursKalendar } from "./KursKalendar";
import { OTGAN_KUN_KURS_MATNI, solindiKorinishi } from "./matnlar";
import { kursRangi } from "./ranglar";
import { lahzaMatni, lahzaQismlari, oraliqBolakMatni, sanaKalitQisqa } from "./vaqtMatnlari";

interface Props {
  k: SuvKursi;
  hozir: number;
  bugun: SanaKalit;
  onYop: () => void;
  onToxtat: () => void;
  toxtatishMumkin: boolean;
  band?: boolean;
  /**
   * Replaces the countdown and the day count with a fixed text; the calendar and the details stay.
   */
  otganKun?: boolean;
}

/** All of a course: the time left, its month, its details and the way to stop it. */
export function OchiqKursKarta(p: Props) {
  const { k, hozir, bugun, onYop, onToxtat, toxtatishMumkin, band = false, otganKun = false } = p;
  const { r, u, rejim } = useTema();
  const tus = kursRangi(rejim, k.rang);
  // Starts on the month of bugun, not on that of the course, so a course begun in an earlier month
  // may need paging back to see its first day.
  const [oy, setOy] = useState(bugun.slice(0, 7));
  // The start and end used for the state, the day count and the calendar alike, so these three
  // agree.
  const vaqti = kursOraligi(k);
  // May be null. The countdown then draws nothing and the caption drops its first part, but the
  // stop button can still appear, since a missing state does not count as TUGADI. The button also
  // needs toxtatishMumkin and a course not stopped yet. While band is set it stays visible but
  // disabled, so a second press can't send another stop.
  const holat = kursHolati(vaqti, hozir);
  return (
    <View style={[u.karta, uslub.karta, { borderColor: tus.c, boxShadow: `0px 0px 0px 1px ${tus.c}` }]}>
      <KursIchi
        k={k}
        hozir={hozir}
        nuqtasiz
        ong={
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Yopish"
            hitSlop={10}
            onPress={onYop}
            style={({ pressed }) => [uslub.yop, pressed && u.bosilgan]}
          >
            <Text style={[suvQator("inter", 22), { color: r.matn2 }]}>⌃</Text>
          </Pressable>
        }
      />
      {otganKun ? (
        <Text style={[suvQator("inter", 16), uslub.markaz, { color: r.matn2 }]}>{OTGAN_KUN_KURS_MATNI}</Text>
      ) : (
        <View>
          <Sanoq holat={holat} />
          <Text style={[suvQator("inter", 14), uslub.markaz, { color: r.matn2 }]}>
            {kunMatni(holat, kursKuni(vaqti.bosh, hozir), kursJamiKun(vaqti))}
          </Text>
        </View>
      )}
      <KursKalendar
        oy={oy}
        onOy={setOy}
        bosh={lahzaQismlari(vaqti.bosh)?.sana ?? null}
        oxir={lahzaQismlari(vaqti.oxir)?.sana ?? null}
        bugun={bugun}
        tus={tus}
      />
      <Tafsilotlar k={k} />
      {toxtatishMumkin && !k.toxtatildi && holat?.tur !== "TUGADI" && (
        <Pressable
          accessibilityRole="button"
          aria-busy={band}
          disabled={band}
          onPress={onToxtat}
          style={({ pressed }) => [uslub.toxtat, (pressed || band) && u.bosilgan]}
        >
          <Text style={[suvQator("inter", 16), uslub.qalin, { color: r.yomonMatn }]}>Hozir to'xtatish</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Draws the large figures: the closing words for a finished course, otherwise the time as number
 * and unit pairs.
 */
function Sanoq({ holat }: { holat: KursHolati | null }) {
  const { r } = useTema();
  if (!holat) return null;
  const rang = { color: kursVaqtRangi(r, holat) };
  // Returning here also narrows the type, so that ms can be read below.
  if (holat.tur === "TUGADI")
    return <Text style={[suvMatn("manrope", 34), uslub.markaz, rang]}>{holat.izoh}</Text>;
  // Each piece is keyed by its unit, so a unit may occur only once in what oraliqBolakMatni
  // returns.
  return (
    <View style={uslub.sanoq}>
      {oraliqBolakMatni(holat.ms).map(({ son, birlik }) => (
        <View key={birlik} style={uslub.bolak}>
          <Text style={[suvMatn("manrope", 34), rang]}>{son}</Text>
          <Text style={[suvMatn("manrope", 16), { color: r.matn2 }]}>{birlik}</Text>
        </View>
      ))}
    </View>
  );
}

/** qoldi · 3-kun, jami 5 kun */
function kunMatni(holat: KursHolati | null, kun: number | null, jami: number | null): string {
  // With the state's word qoldi, day 3 and a total of 5 this gives the line shown above. A course
  // without an end has no total and stops after the day: qoldi · 3-kun. Without a state the text
  // begins at the day.
  const boshi = holat ? `${holat.izoh} · ` : "";
  return `${boshi}${kun == null ? "" : `${kun}-kun`}${jami == null ? "" : `, jami ${jami} kun`}`;
}

function Tafsilotlar({ k }: { k: SuvKursi }) {
  const { r } = useTema();
  // Read from the same kursOraligi as the card above. The row for the end changes its label once
  // the course is stopped, but takes its time from here either way; null is shown as muddatsiz.
  const { oxir } = kursOraligi(k);
  // The labels double as React keys, so no two rows may share one. In the last row the amounts are
  // joined with a dot; an empty list joins to an empty string, which the || turns into a dash.
  const qatorlar = [
    ["Boshlandi", `${lahzaMatni(k.boshlandi)} ›`],
    [k.toxtatildi ? "To'xtatildi" : "Tugaydi", `${oxir == null ? "muddatsiz" : lahzaMatni(oxir)} ›`],
    ["Doza", `${k.dozaMatn} ›`],
    ["Sotuv cheklovi", `${k.sotuvCheklovi ? `${sanaKalitQisqa(k.sotuvCheklovi)} gacha` : "yo'q"} ›`],
    [
      "Shu vaqtgacha solindi",
      k.solindi.map(({ miqdor, birlik }) => solindiKorinishi(miqdor, birlik)).join(" · ") || "—",
    ],
  ] as const;
  return (
    <View>
      {qatorlar.map(([nom, qiymat]) => (
        <View key={nom} style={[uslub.qator, { borderTopColor: r.chiziq }]}>
          <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>{nom}</Text>
          <Text style={[suvQator("inter", 14), uslub.qalin, uslub.qiymat, { color: r.matn }]}>{qiymat}</Text>
        </View>
      ))}
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  yop: { minWidth: 32, alignItems: "center" },
  markaz: { textAlign: "center" },
  sanoq: { flexDirection: "row", justifyContent: "center", gap: oraliq.md },
  bolak: { flexDirection: "row", alignItems: "baseline", gap: 4 },
  qator: {
    flexDirection: "row",
    justifyContent: "space-between",
    gap: oraliq.md,
    paddingVertical: oraliq.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  qiymat: { flexShrink: 1, textAlign: "right" },
  qalin: { fontWeight: "700" },
  toxtat: { minHeight: ENG_KICHIK_BOSISH, alignItems: "center", justifyContent: "center" },
});
