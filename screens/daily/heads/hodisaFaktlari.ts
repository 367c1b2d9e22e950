import type { BoshHodisaTafsiloti } from "@/data/daily/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { YozuvFakti } from "@/ui/records/YozuvFaktlari";
import { hodisaBelgisi } from "./hodisaBelgisi";

/** The heads of an event; a voided one shows those that it had. */
export function hodisaSoni({ holat, qator }: Pick<BoshHodisaTafsiloti, "holat" | "qator">): number {
  return (holat === "BEKOR" ? qator.bekorOldingi : null) ?? qator.bosh;
}

export const hodisaVaqti = ({ yozilganSana, yozilganSoat }: BoshHodisaTafsiloti["qator"]): string =>
  `${sanaMatn(yozilganSana)} ${yozilganSoat}`;

export function hodisaFaktlari(d: BoshHodisaTafsiloti, r: { matn2: string; yomon: string }): YozuvFakti[] {
  const { qator, sabab } = d;
  const bekor = d.holat === "BEKOR";
  const tirik = bekor
    ? `${sonMatn(qator.keyin)} (o'zgarmadi)`
    : `${qator.oldin == null ? "—" : sonMatn(qator.oldin)} → ${sonMatn(qator.keyin)}`;
  const faktlar: YozuvFakti[] = [
    {
      belgi: hodisaBelgisi(qator.turi),
      nom: "Sabab",
      qiymat: [qator.nom, sabab].filter(Boolean).join(" · "),
    },
    { nom: "Soni", qiymat: `${sonMatn(hodisaSoni(d))} bosh`, katta: true, ...(bekor && { rang: r.matn2 }) },
    {
      belgi: "calendar.accent",
      nom: "Partiya kuni",
      qiymat: qator.partiyaKuni == null ? "—" : `${qator.partiyaKuni}-kun`,
    },
    { belgi: "time.clock", nom: "Qachon", qiymat: hodisaVaqti(qator) },
    { belgi: "people.accent", nom: "Kim yozdi", qiymat: qator.kim || "noma'lum" },
    { belgi: "revavez.hen.flat", nom: "Tirik bosh", qiymat: tirik },
  ];
  // What happened to the record stands third, with or without a document
  if (qator.hujjat) faktlar.splice(1, 0, { belgi: "doc.outline", nom: "Hujjat", qiymat: qator.hujjat });
  if (bekor)
    faktlar.splice(2, 0, {
      belgi: "doc.closed",
      nom: "Holat",
      qiymat: "O'chirilgan — tirik boshga ta'sir qilmaydi",
      rang: r.yomon,
    });
  if (qator.asliBosh != null)
    faktlar.splice(2, 0, {
      belgi: "action.edit",
      nom: "Asl soni",
      qiymat: `${sonMatn(qator.asliBosh)} bosh`,
    });
  return faktlar;
}
