import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SuvKursi } from "@/data/water/javoblar";
import { kursOraligi } from "@/data/water/kurslar";
import { type KursHolati, kursHolati, kursNuqtalari } from "@/domain/core/kursVaqti";
import type { TemaRanglari } from "@/ui/theme/ranglar";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { KursNuqtalari } from "./KursNuqtalari";
import { OTGAN_KUN_KURS_MATNI } from "./matnlar";
import { kursRangi } from "./ranglar";
import { Tomchi } from "./Tomchi";
import { oraliqBolakMatni } from "./vaqtMatnlari";

interface Props {
  k: SuvKursi;
  hozir: number;
  ixcham?: boolean;
  /** In place of the time left. */
  ong?: ReactNode;
  nuqtasiz?: boolean;
  /** Of a past day's window, where no time runs. */
  otganKun?: boolean;
}

const TOMCHI = 21;

/** A course in a few words: name, dose, time left and its days. */
export function KursIchi({ k, hozir, ixcham = false, ong, nuqtasiz = false, otganKun = false }: Props) {
  const { r, rejim } = useTema();
  const tus = kursRangi(rejim, k.rang);
  const nuqtalar = nuqtasiz || otganKun ? null : kursNuqtalari(kursOraligi(k), hozir);
  return (
    <View>
      <View style={uslub.qator}>
        <Tomchi rang={tus.c} olcham={TOMCHI} harf={k.harf} />
        <View style={uslub.nomlar}>
          <Text style={[suvQator("inter", 16), uslub.nom, { color: r.matn }]}>{k.nom}</Text>
          <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>{k.dozaMatn}</Text>
        </View>
        {ong ?? <Vaqti k={k} hozir={hozir} otganKun={otganKun} />}
      </View>
      {nuqtalar && (
        <View style={uslub.nuqtalar}>
          <KursNuqtalari {...nuqtalar} rang={tus.c} fon={tus.y} ixcham={ixcham} />
        </View>
      )}
    </View>
  );
}

/** The end draws near. */
export function kursVaqtRangi(r: TemaRanglari, holat: KursHolati | null): string {
  if (holat?.sinf === "oxir") return r.urguMatn;
  return holat?.sinf === "yaqin" ? r.ogohMatn : r.matn;
}

/** What the row of a course shows beside its name, to be read out. */
export function kursQiymati(k: SuvKursi, hozir: number, otganKun: boolean): string {
  const holat = kursHolati(kursOraligi(k), hozir);
  const qolgani = holat && holat.tur !== "TUGADI" ? `${vaqtMatni(holat)} ${holat.izoh}` : vaqtMatni(holat);
  return `${k.dozaMatn}, ${otganKun ? OTGAN_KUN_KURS_MATNI : qolgani}`;
}

function Vaqti({ k, hozir, otganKun }: { k: SuvKursi; hozir: number; otganKun: boolean }) {
  const { r } = useTema();
  if (otganKun)
    return <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>{OTGAN_KUN_KURS_MATNI}</Text>;
  const holat = kursHolati(kursOraligi(k), hozir);
  const tugadi = holat?.tur === "TUGADI";
  return (
    <View style={uslub.vaqti}>
      <Text style={[suvQator("inter", 15), uslub.vaqt, { color: kursVaqtRangi(r, holat) }]}>
        {vaqtMatni(holat)}
      </Text>
      {holat && !tugadi && <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>{holat.izoh}</Text>}
    </View>
  );
}

function vaqtMatni(holat: KursHolati | null): string {
  if (!holat) return "—";
  if (holat.tur === "TUGADI") return holat.izoh;
  return oraliqBolakMatni(holat.ms)
    .map(({ son, birlik }) => `${son} ${birlik}`)
    .join(" ");
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nomlar: { flex: 1 },
  nom: { fontWeight: "700" },
  // The row of a course without an end is a hair wider than a small phone's card
  nuqtalar: { marginLeft: TOMCHI + oraliq.sm, marginRight: -oraliq.md },
  vaqti: { alignItems: "flex-end" },
  vaqt: { fontWeight: "700", fontVariant: ["tabular-nums"] },
});
