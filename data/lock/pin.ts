/*
 * Keeps one record per user, with a salted hash of the PIN and the count of wrong tries, and
 * checks typed PINs against it. Whatever changes a record goes through one queue, so a check
 * reads, counts and writes before the next one reads. `sozlamaYukla` stays outside the queue,
 * which lets the queued steps call it without waiting for themselves.
 */
import { kripto } from "@/platform/kripto";
import { sirlar } from "@/platform/sirlar";
import { hexKodla } from "../bytes/kodlash";
import { zanjirYarat } from "../zanjir";
import {
  oraliqTozala,
  pinXatosi,
  qulfKalit,
  type SozlamaNatijasi,
  sozlamaOqi,
  xatoQayd,
  xeshTeng,
} from "./qoidalar";
import type { PinNatijasi, QulfSozlamasi } from "./turlar";

export const TUZ_BAYT = 16;

/** The PIN record's store and secrets; tests hand in one that fails. */
export interface QulfMuhiti {
  oqi(kalit: string): Promise<string | null>;
  yoz(kalit: string, matn: string): Promise<void>;
  ochir(kalit: string): Promise<void>;
  xesh(matn: string): Promise<string>;
  tasodif(soni: number): Uint8Array;
}

export const qulfMuhiti: QulfMuhiti = {
  oqi: sirlar.ol,
  yoz: (kalit, matn) => sirlar.qoy(kalit, matn, "shuQurilma"),
  ochir: sirlar.ochir,
  xesh: kripto.sha256Hex,
  tasodif: kripto.tasodifiy,
};

// a check that counts a failure never meets a new PIN half-way
const navbat = zanjirYarat();

/** To hex, not from it, whatever its name says. */
export const hexdan = hexKodla;

/**
 * A store that fails to read gives "buzuq", not "yoq": `startQarori` opens the app on "yoq".
 */
export async function sozlamaYukla(m: QulfMuhiti, userId: string): Promise<SozlamaNatijasi> {
  try {
    return sozlamaOqi(await m.oqi(qulfKalit(userId)));
  } catch {
    return { tur: "buzuq" };
  }
}

const saqla = (m: QulfMuhiti, userId: string, s: QulfSozlamasi) =>
  m.yoz(qulfKalit(userId), JSON.stringify(s));

/**
 * Lower case matters, as `sozlamaOqi` takes a hash with capital letters for a damaged record.
 */
export async function pinXeshla(xesh: QulfMuhiti["xesh"], tuz: string, pin: string): Promise<string> {
  return (await xesh(tuz + pin)).toLowerCase();
}

export function pinOrnat(
  m: QulfMuhiti,
  userId: string,
  pin: string,
  oraliqMs: number,
): Promise<QulfSozlamasi> {
  return navbat(async () => {
    const xato = pinXatosi(pin);
    if (xato) throw new Error(xato);
    const tuz = hexKodla(m.tasodif(TUZ_BAYT));
    // 16 bytes give 32 hex digits, the only length that `sozlamaOqi` accepts; a shorter salt would
    // store a record that can't be read back.
    if (tuz.length !== TUZ_BAYT * 2) throw new Error("Tasodifiy tuz olinmadi");
    const xesh = await pinXeshla(m.xesh, tuz, pin);
    const s: QulfSozlamasi = { yoqilgan: true, tuz, xesh, oraliqMs: oraliqTozala(oraliqMs), xato: 0 };
    await saqla(m, userId, s);
    return s;
  });
}

export function oraliqQoy(m: QulfMuhiti, userId: string, oraliqMs: number): Promise<QulfSozlamasi> {
  return navbat(async () => {
    const n = await sozlamaYukla(m, userId);
    if (n.tur !== "bor") throw new Error("Qurilma qulfi sozlamasi topilmadi");
    // The count of wrong tries is carried over, so a new interval gives no tries back.
    const s = { ...n.s, oraliqMs: oraliqTozala(oraliqMs) };
    await saqla(m, userId, s);
    return s;
  });
}

export function qulfniOchir(m: QulfMuhiti, userId: string): Promise<void> {
  return navbat(() => m.ochir(qulfKalit(userId)));
}

export function pinTekshir(m: QulfMuhiti, userId: string, pin: string): Promise<PinNatijasi> {
  return navbat(async () => {
    const n = await sozlamaYukla(m, userId);
    // Once the limit is stored, even the right PIN is not compared any more.
    if (n.tur !== "bor") return { tur: n.tur === "chekka" ? "chiqish" : "buzuq" };
    // A malformed PIN such as "12a4" is not hashed, but it still costs a try.
    const togri = pinXatosi(pin) == null && xeshTeng(await pinXeshla(m.xesh, n.s.tuz, pin), n.s.xesh);
    if (togri) {
      const s = { ...n.s, xato: 0 };
      // Writes only if there is a count to clear. If that fails, the PIN was right all the same,
      // and the old count stays stored.
      if (n.s.xato > 0) await saqla(m, userId, s).catch(() => {});
      return { tur: "togri", s };
    }
    const { xato, chiqish, qoldi } = xatoQayd(n.s.xato);
    try {
      // The count is stored before the answer is given. With 4 stored, one more wrong PIN writes 5
      // and signs out, and later checks read "chekka".
      await saqla(m, userId, { ...n.s, xato });
    } catch {
      // a failure that can't be counted could be tried for ever
      return { tur: "chiqish" };
    }
    return chiqish ? { tur: "chiqish" } : { tur: "xato", qoldi };
  });
}
