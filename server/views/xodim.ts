/*
 * Builds what the staff screens show: the list of people, one person's record with rights and
 * places, and the history of their account. Visibility starts from shared farms: jamoa picks the
 * people and fermalari the farms that the asking user may see. tahrirSababi decides whether that
 * user may change a person, and xodimYozuvi passes its answer on as a text and as a flag. Nothing
 * here changes the state.
 */
import { auditMatni, tarixGuruhlari } from "@/access/audit";
import { loginNomzodlari } from "@/access/login";
import { matritsadagiKalitlar, rolAndozasi } from "@/access/matritsa";
import { amaldagiTaqiq, qatorMumkin, toggleQatorlar } from "@/access/qator";
import { amaldagiRuxsatlar, joyCheklanadimi, ROL_NOMLARI } from "@/access/ruxsat";
import type { XodimlarJavobi, XodimTarixJavobi, XodimYozuvi } from "@/data/staff/javoblar";
import type { PartiyaVarianti } from "@/data/staff/partiyaCheklovi";
import { partiyaFaolmi } from "@/domain/core/partiya";
import { sanaKaliti, yoshKun } from "@/domain/core/sana";
import { bugun, type Holat } from "../holat";
import type { Foydalanuvchi } from "../turlar";

/**
 * Used both to cut a page and to decide whether another one follows, so the two stay in step.
 */
const TARIX_SAHIFASI = 20;

/** The people of the user's farms. */
export const jamoa = ({ foydalanuvchilar }: Holat, kim: Foydalanuvchi): Foydalanuvchi[] =>
  foydalanuvchilar.filter((f) => f.xojaliklar.some((id) => kim.xojaliklar.includes(id)));

/** Whom the list of staff counts: it has no row for the one who asks. */
export const xodimlari = (holat: Holat, kim: Foydalanuvchi): Foydalanuvchi[] =>
  jamoa(holat, kim).filter((f) => f.id !== kim.id);

/**
 * Archived farms are left out here, though jamoa does not look at that mark. A person shared
 * through an archived farm alone is still listed, with an empty farm text.
 */
const fermalari = ({ xojaliklar }: Holat, kim: Foydalanuvchi) =>
  xojaliklar.filter((x) => kim.xojaliklar.includes(x.id) && !x.arxiv);

/**
 * Given both for wider rights and for a farm the user does not have.
 */
export const KENG_HUQUQ = "Bu xodimning huquqlari siznikidan keng.";

/** Why `kim` may not change this person; null when he may. */
export function tahrirSababi(kim: Foydalanuvchi, x: Foydalanuvchi): string | null {
  // The order decides which reason is given: an owner looking at his own account gets this text,
  // not the one about owners.
  if (kim.id === x.id) return "O'z hisobingizni profilingizda o'zgartirasiz.";
  if (x.rol === "EGASI") return "Ferma egasining hisobi o'zgartirilmaydi.";
  // Rights are compared as they are in effect, by amaldagiRuxsatlar, not by role name. One right
  // that the user lacks is enough to refuse.
  const meniki = amaldagiRuxsatlar(kim);
  // On a farm that isn't his, too, the change would hold
  const ortiq =
    amaldagiRuxsatlar(x).some((k) => !meniki.includes(k)) ||
    x.xojaliklar.some((id) => !kim.xojaliklar.includes(id));
  return ortiq ? KENG_HUQUQ : null;
}

/**
 * Rows come from jamoa, so the asker can be among them and is marked by ozi, while both counts
 * leave him out. With three rows, his included, jami is 2. Anyone with rights of their own is
 * shown as "Maxsus" in place of the role name.
 */
export function xodimlarJavobi(holat: Holat, kim: Foydalanuvchi): XodimlarJavobi {
  const xodimlar = xodimlari(holat, kim);
  return {
    xodimlar: jamoa(holat, kim).map((f) => ({
      id: f.id,
      ism: f.ism,
      login: f.login,
      identifikator: f.login,
      rolNomi: f.ruxsatlar.length > 0 ? "Maxsus" : ROL_NOMLARI[f.rol],
      xojaliklar: fermalari(holat, kim)
        .filter((x) => f.xojaliklar.includes(x.id))
        .map((x) => x.nom)
        .join(", "),
      rasm: f.rasm,
      active: f.active,
      holat: f.active ? "Faol" : "To'xtatilgan",
      ozi: f.id === kim.id,
    })),
    jami: xodimlar.length,
    faol: xodimlar.filter((f) => f.active).length,
  };
}

/** What an employee can be held to, on the farms of the user. */
export function partiyaVariantlari(holat: Holat, kim: Foydalanuvchi): PartiyaVarianti[] {
  // Read once, so that ages on all the farms are reckoned to the same day.
  const sana = bugun(holat);
  return fermalari(holat, kim).flatMap((x) => {
    // The part that batches and flocks share. A room id that the farm does not know gives a null
    // name but keeps the id.
    const joyi = ({ id, kod, xonaId }: { id: string; kod: string; xonaId: string }) => ({
      id,
      kod,
      farmId: x.id,
      roomId: xonaId,
      xona: x.xonalar.find((y) => y.id === xonaId)?.nom ?? null,
    });
    // The two kinds differ in what makes them active: partiyaFaolmi decides for a batch, while a
    // flock is active until it has a closing date. An age is given for batches alone.
    return [
      ...x.partiyalar.map((p) => ({
        ...joyi(p),
        tur: "partiya" as const,
        faol: partiyaFaolmi(p),
        yosh: yoshKun(p.kelganSana, sana, p.jojaYoshiKun),
      })),
      ...x.podalar.map((p) => ({ ...joyi(p), tur: "poda" as const, faol: p.yopilganSana === null })),
    ];
  });
}

/**
 * Here kim is the one looking and x the person looked at. The rights listed are those of x, but
 * berishMumkin tells what kim may grant, so swapping the two would offer rights he cannot give.
 */
export function xodimYozuvi(holat: Holat, kim: Foydalanuvchi, x: Foydalanuvchi): XodimYozuvi {
  // Everything about farms below is cut down to this list, so farmIds can be shorter than the
  // person's own list of farms.
  const fermalar = fermalari(holat, kim);
  const sabab = tahrirSababi(kim, x);
  // An empty login or phone becomes null. The last entry is tested for null first, because a Date
  // made from null would show 1970. Managing rights takes both an editable person and the user's
  // own right to set them by hand.
  return {
    xodim: {
      id: x.id,
      ism: x.ism,
      login: x.login || null,
      identifikator: x.telefon || null,
      rol: x.rol,
      rolNomi: ROL_NOMLARI[x.rol],
      andoza: rolAndozasi(x.rol, x.ruxsatlar),
      qolda: x.ruxsatlar.length > 0,
      active: x.active,
      rasm: x.rasm,
      oxirgiKirish: x.oxirgiKirish === null ? null : new Date(x.oxirgiKirish).toISOString(),
    },
    ruxsatlar: matritsadagiKalitlar(amaldagiRuxsatlar(x)),
    qatorTaqiqlari: amaldagiTaqiq(x),
    qatorlar: toggleQatorlar().map(({ id }) => ({ id, berishMumkin: qatorMumkin(kim, id) })),
    ruxsatBoshqaradi: sabab === null && qatorMumkin(kim, "ruxsat.boshqarish:qolda"),
    tahrirSababi: sabab,
    farmIds: fermalar.map((f) => f.id).filter((id) => x.xojaliklar.includes(id)),
    hammasi: x.rol === "EGASI",
    xojaliklar: fermalar.map(({ id, nom }) => ({ id, nom })),
    joylar: x.joylar.xonalar,
    partiyalar: x.joylar.partiyalar,
    podalar: x.joylar.podalar,
    joyCheklanadi: joyCheklanadimi(x),
    xonalar: fermalar.flatMap((f) => f.xonalar.map(({ id, nom }) => ({ id, nom, farmId: f.id }))),
    partiyaVariantlari: partiyaVariantlari(holat, kim),
  };
}

/** A login for this name that nobody has. */
export const boshLogin = ({ foydalanuvchilar }: Holat, ism: string): string | null =>
  loginNomzodlari(ism).find((login) => !foydalanuvchilar.some((f) => f.login === login)) ?? null;

/**
 * Gives one page of a person's history, the last recorded event first. The cursor is the id of the
 * last event already shown and is looked up in the filtered list, so the same tur must be sent for
 * the following pages.
 */
export function xodimTarixi(
  holat: Holat,
  x: Foydalanuvchi,
  tur: string | undefined,
  kursor: string | undefined,
): XodimTarixJavobi {
  // With tur "kirish" the events whose type starts with KIRISH stay; another value, apart from
  // "hammasi" or an empty one, keeps the rest. The reversal works on the new array, so the stored
  // history keeps its order.
  const hodisalar = x.tarix
    .filter((h) => !tur || tur === "hammasi" || h.turi.startsWith("KIRISH") === (tur === "kirish"))
    .map((h) => ({
      id: h.id,
      turi: h.turi,
      matn: auditMatni(h.turi, h.oldingi, h.keyingi, x.ism),
      vaqt: new Date(h.vaqt).toISOString(),
      kim: h.kim,
      sana: sanaKaliti(h.vaqt),
    }))
    .reverse();
  // An unknown cursor gives -1, and adding 1 leads back to the first page.
  const boshi = kursor ? hodisalar.findIndex((h) => h.id === kursor) + 1 : 0;
  const sahifa = hodisalar.slice(boshi, boshi + TARIX_SAHIFASI);
  // With 45 events the second page covers indexes 20 to 39 and returns the id at 39, as 40 is
  // below 45; the third starts at 40 and returns null. The day is needed for grouping and is
  // removed from the rows afterwards.
  return {
    guruhlar: tarixGuruhlari(sahifa, bugun(holat)).map((g) => ({
      ...g,
      qatorlar: g.qatorlar.map(({ sana: _, ...hodisa }) => hodisa),
    })),
    keyingiKursor: boshi + TARIX_SAHIFASI < hodisalar.length ? (sahifa.at(-1)?.id ?? null) : null,
  };
}
