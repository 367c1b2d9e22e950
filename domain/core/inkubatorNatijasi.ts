/*
 * Works out what an incubation batch yielded and how its healthy chicks may be handed out.
 * inkubatorNatijasi gathers the percentages, the differences and a list of warnings; the warnings
 * never hold back a figure, so contradictory input still gives a result with notes. The functions
 * on distribution take the number of chicks left and check the amounts for a new batch and for
 * sale against it.
 */
import { ayir, donaMi, foiz, jamla, kiritilganmi, sonMatn } from "./son";

/** What one incubation batch yielded. */
export interface InkubatsiyaChiqishi {
  qoyilgan: number | null;
  /** Null when fertility was not checked. */
  uruglangan: number | null;
  /** Fertility was estimated from a sample, not counted. */
  uruglanganBahoMi?: boolean;
  /**
   * Healthy and sorted-out chicks together should make up this total; inkubatorNatijasi warns when
   * they don't.
   */
  chiqqanJami: number | null;
  soglom: number | null;
  saralangan: number | null;
  /** Eggs in the machine before the hatch. */
  apparatdagi?: number | null;
}

export interface InkubatorNatijasi {
  jamiChiqish: number | null;
  uruglanish: number | null;
  uruglangandanChiqish: number | null;
  soglomChiqish: number | null;
  /**
   * Covers every egg set that gave no chick. When all counts are known it is the sum of the next
   * two: 1000 set, 900 fertile and 810 hatched give 190 = 100 + 90.
   */
  chiqmagan: number | null;
  uruglanmagan: number | null;
  uruglanganLekinChiqmagan: number | null;
  ogohlantirishlar: string[];
}

export function jamiChiqish(i: InkubatsiyaChiqishi): number | null {
  return foiz(i.chiqqanJami, i.qoyilgan);
}

export function uruglanish(i: InkubatsiyaChiqishi): number | null {
  return foiz(i.uruglangan, i.qoyilgan);
}

export function uruglangandanChiqish(i: InkubatsiyaChiqishi): number | null {
  return foiz(i.chiqqanJami, i.uruglangan);
}

export function soglomChiqish(i: InkubatsiyaChiqishi): number | null {
  return foiz(i.soglom, i.qoyilgan);
}

export function inkubatorNatijasi(i: InkubatsiyaChiqishi): InkubatorNatijasi {
  const { qoyilgan, uruglangan, chiqqanJami, soglom, saralangan } = i;
  // Kept in a variable because it is both a result and a test: a negative value means more chicks
  // than fertile eggs.
  const chiqmagani = ayir(uruglangan, chiqqanJami);
  const ogohlantirishlar: string[] = [];
  const ajratilgan = jamla(soglom, saralangan);
  // The comparison waits until both sides are known. 795 + 10 = 805 against 810 gives a warning.
  if (ajratilgan != null && kiritilganmi(chiqqanJami) && ajratilgan !== chiqqanJami) {
    ogohlantirishlar.push(
      `Sog'lom (${soglom}) + saralangan (${saralangan}) = ${ajratilgan}, chiqqan jami esa ${chiqqanJami}. Qaydni tekshiring.`,
    );
  }
  if (kiritilganmi(uruglangan) && kiritilganmi(qoyilgan) && uruglangan > qoyilgan) {
    ogohlantirishlar.push("Urug'langan tuxum qo'yilgandan ko'p bo'lishi mumkin emas.");
  }
  // 700 fertile eggs and 810 chicks give −110. The negative number is still returned as
  // uruglanganLekinChiqmagan.
  if (chiqmagani != null && chiqmagani < 0) {
    ogohlantirishlar.push(
      "Chiqqan jo'ja urug'langan tuxumdan ko'p. Urug'lanish bahosi past baholangan bo'lishi mumkin.",
    );
  }
  // The note about an estimate comes only when there is a fertile count; otherwise the message
  // that it wasn't checked takes its place.
  if (!kiritilganmi(uruglangan)) {
    ogohlantirishlar.push("Urug'lanish tekshirilmagan — urug'langandan chiqish hisoblanmaydi.");
  } else if (i.uruglanganBahoMi) {
    ogohlantirishlar.push("Urug'lanish namuna tekshiruvidan olingan BAHO — aniq sanoq emas.");
  }
  return {
    jamiChiqish: jamiChiqish(i),
    uruglanish: uruglanish(i),
    uruglangandanChiqish: uruglangandanChiqish(i),
    soglomChiqish: soglomChiqish(i),
    chiqmagan: ayir(qoyilgan, chiqqanJami),
    uruglanmagan: ayir(qoyilgan, uruglangan),
    uruglanganLekinChiqmagan: chiqmagani,
    ogohlantirishlar,
  };
}

/** A state that the app doesn't know is shown as it came. */
export function inkubatorHolatMatni(holat: string): string {
  switch (holat) {
    case "QOYILDI":
      return "Qo'yildi";
    case "TEKSHIRILDI":
      return "Tekshirildi";
    case "KOCHIRILDI":
      return "Ko'chirildi";
    case "CHIQDI":
      return "Natija";
    case "TAQSIMLANDI":
      return "Taqsimlandi";
    case "YOPILDI":
      return "Yopildi";
    default:
      // Falling back to the raw state keeps a new one visible instead of leaving an empty label.
      return holat;
  }
}

export function taqsimlanmaganJoja(soglom: number | null, berilganlar: readonly number[]): number | null {
  return ayir(soglom, ...berilganlar);
}

export function taqsimlashMumkinmi(qoldiq: number | null, soni: number | null): boolean {
  // All the chicks left may go at once, so 50 of 50 is allowed; 2.5, 0 or an unknown remainder is
  // not.
  return kiritilganmi(qoldiq) && donaMi(soni) && soni > 0 && soni <= qoldiq;
}

export function taqsimotQoldigi(
  qoldiq: number | null,
  partiyaga: number | null,
  sotishga: number | null,
): number | null {
  return ayir(qoldiq, partiyaga, sotishga);
}

/**
 * Returns the first problem only, so the order matters: the amounts must be entered and be whole
 * numbers before their sum is compared with what is left.
 */
export function taqsimotXatosi(
  qoldiq: number | null,
  partiyaga: number | null,
  sotishga: number | null,
): string | null {
  if (!kiritilganmi(qoldiq)) return "Sog'lom jo'ja soni kiritilmagan";
  // An empty field isn't taken as 0; the user has to type the 0 for a side that gets nothing.
  if (!kiritilganmi(partiyaga) || !kiritilganmi(sotishga)) {
    return "Partiyaga va sotishga sonini kiriting (yo'q bo'lsa 0)";
  }
  if (!donaMi(partiyaga) || !donaMi(sotishga)) return "Bosh soni butun va manfiy bo'lmasin";
  // One side may be 0, but not both, since nothing would be handed out.
  if (partiyaga + sotishga === 0) return "Kamida bittasi 0 dan katta bo'lsin";
  // The limit is for both amounts together: 10,000 and 2,500 use up 12,500 exactly and pass,
  // 10,000 and 3,000 don't.
  return partiyaga + sotishga > qoldiq ? `Qoldiqdan oshdi: ${sonMatn(qoldiq)} bosh qolgan` : null;
}
