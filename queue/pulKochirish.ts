import { vaqt } from "@/platform/vaqt";
import { xabari } from "./boshqaEgaXato";
import { navbatIzi } from "./ega";
import { navbatJoyi, navbatSaqlaOqim } from "./fayl";
import { boshqaEganiki, navbatTikla } from "./hujjat";
import {
  PUL_QORALAMA_FAYL_BOSH,
  type PulQoralamaYozuvi,
  pulQoralamalarTikla,
  pulQoralamaNomi,
  yaratilganTartibda,
} from "./pulQoralama";
import { tanaTeng } from "./tekshir";
import type { NavbatHujjati, NavbatIO, NavbatKaliti, NavbatReyestri, NavbatYozuvi } from "./turlar";

/** Moves the money drafts of older versions into the queue; an old file goes only after a verified copy. */

export const PUL_V1_V = 1;

type Log = (matn: string) => void;
// biome-ignore lint/suspicious/noConsole: which files: the user is told only that something is missing
const ogohLogi: Log = (matn) => console.warn(matn);

/** Copies the text aside and reads it back; null when the copy isn't whole. */
function zaxiraYoz(io: NavbatIO, nom: string, matn: string): string | null {
  io.yoz(nom, matn);
  return io.oqi(nom) === matn ? nom : null;
}

/** An entry made of a draft counts as uncertain: the older version may have sent it. */
export function pulV2Yozuvi(q: PulQoralamaYozuvi, seq: number, reyestr: NavbatReyestri): NavbatYozuvi {
  const marshrut = reyestr.marshrutlar.get(q.marshrut);
  return {
    id: q.id,
    seq,
    marshrut: q.marshrut,
    usul: marshrut?.usul ?? "POST",
    yol: q.yol,
    tana: q.tana,
    idempotencyKey: q.idempotencyKey,
    yaratildi: q.yaratildi,
    kontragent: marshrut?.kontragentKaliti?.(q.tana, q.yol) ?? null,
    urinishlar: 0,
    oxirgiUrinish: null,
    oxirgiStatus: null,
    oxirgiKod: null,
    serverXatosi: 0,
    noaniq: true,
    noaniqVaqt: null,
    tekshiruv: 0,
    holat: q.xato === null ? "KUTMOQDA" : "XATO",
    xato: q.xato,
    blokId: null,
    korinish: {
      sarlavha: q.sarlavha,
      qatorlar: q.qatorlar.map((x) => ({ ...x })),
      summaTiyin: q.summaTiyin,
      tur: q.turi,
    },
  };
}

export type V2Natijasi =
  | { holat: "YOQ" }
  /** `zarar`: the owner's drafts can't be read, and whether that is news. */
  | { holat: "TEGILMADI"; sabab: string; zarar?: "YANGI" | "ESKI" }
  | { holat: "KOCHIRILDI"; qoshildi: number; birlashdi: number; tashlangan: number; zaxiraNomi: string };

export function pulV2KochirOqim(
  io: NavbatIO,
  ega: NavbatKaliti,
  reyestr: NavbatReyestri,
  hozirMs: number,
): V2Natijasi {
  const tegilmadi = (sabab: string, zarar?: "YANGI" | "ESKI"): V2Natijasi => ({
    holat: "TEGILMADI",
    sabab,
    ...(zarar && { zarar }),
  });
  const nom = pulQoralamaNomi(ega);
  const matn = io.oqi(nom);
  if (!matn) return { holat: "YOQ" };
  const eski = pulQoralamalarTikla(matn, ega);
  if (eski.holat !== "OK") {
    const sabab = eski.holat === "BUZUQ" ? eski.xato : "";
    // Cleaned names can meet: then these are another owner's drafts, and nothing of this one's is lost
    if (boshqaEganiki(matn, ega)) return tegilmadi(sabab);
    return tegilmadi(sabab, io.zaxira(nom, matn) ? "YANGI" : "ESKI");
  }
  const navbat = navbatTikla(navbatJoyi(io, ega).matn, ega);
  if (navbat.holat === "BUZUQ") return tegilmadi(`v3: ${navbat.xato}`);

  const qoralamalar = yaratilganTartibda(eski.qiymat.royxat);
  const { h, qoshilgan } = birlashtir(navbat.qiymat, qoralamalar, reyestr);
  if (qoshilgan.size > 0) navbatSaqlaOqim(io, h);

  const saqlangan = navbatTikla(navbatJoyi(io, ega).matn, ega).qiymat.royxat;
  const yetmagan = qoralamalar.find((q) => !saqlanganmi(saqlangan, q, qoshilgan.has(q.idempotencyKey)));
  if (yetmagan) return tegilmadi(`tasdiq: ${yetmagan.id}`);
  const zaxiraNomi = zaxiraYoz(io, `${nom}.v2-kochirildi-${hozirMs}`, matn);
  if (!zaxiraNomi) return tegilmadi("zaxira tasdiqlanmadi");
  io.ochir(nom);
  return {
    holat: "KOCHIRILDI",
    qoshildi: qoshilgan.size,
    birlashdi: qoralamalar.length - qoshilgan.size,
    tashlangan: eski.tashlangan,
    zaxiraNomi,
  };
}

function birlashtir(h: NavbatHujjati, qoralamalar: PulQoralamaYozuvi[], reyestr: NavbatReyestri) {
  const royxat = [...h.royxat];
  const qoshilgan = new Set<string>();
  let { keyingiSeq } = h;
  for (const q of qoralamalar) {
    if (royxat.some((y) => y.idempotencyKey === q.idempotencyKey || y.id === q.id)) continue;
    royxat.push(pulV2Yozuvi(q, keyingiSeq++, reyestr));
    qoshilgan.add(q.idempotencyKey);
  }
  return { h: { ...h, keyingiSeq, royxat }, qoshilgan };
}

function saqlanganmi(royxat: readonly NavbatYozuvi[], q: PulQoralamaYozuvi, yangi: boolean): boolean {
  const y = royxat.find((x) => x.idempotencyKey === q.idempotencyKey);
  return (
    y !== undefined &&
    y.id === q.id &&
    y.yol === q.yol &&
    y.marshrut === q.marshrut &&
    y.yaratildi === q.yaratildi &&
    tanaTeng(y.tana, q.tana) &&
    (!yangi || y.xato === q.xato)
  );
}

/** A file of the first version, which didn't say whose it was. */
export function pulV1Egasizmi(nom: string, matn: string | null): boolean {
  try {
    const x = JSON.parse(matn ?? "");
    return (
      typeof x === "object" &&
      x !== null &&
      !Array.isArray(x) &&
      x.v === PUL_V1_V &&
      !("userId" in x) &&
      !("tenantId" in x) &&
      typeof x.xojalikId === "string" &&
      nom === `${PUL_QORALAMA_FAYL_BOSH}${x.xojalikId}.json`
    );
  } catch {
    return false;
  }
}

/** Sets ownerless files aside: nobody can tell in whose queue they belong. */
export function pulV1ZaxiragaOl(
  io: NavbatIO,
  nomlar: readonly string[],
  hozirMs: number,
  log: Log = ogohLogi,
): string[] {
  const zaxiralar: string[] = [];
  for (const nom of nomlar) {
    if (!nom.startsWith(PUL_QORALAMA_FAYL_BOSH)) continue;
    const matn = io.oqi(nom);
    if (matn === null || !pulV1Egasizmi(nom, matn)) continue;
    const zaxira = zaxiraYoz(io, `${nom}.v1-egasiz-${hozirMs}`, matn);
    if (zaxira) {
      io.ochir(nom);
      zaxiralar.push(zaxira);
      log(`[navbat] V1 egasiz pul qoralamasi zaxiraga ko'chirildi: ${nom} → ${zaxira}`);
    } else {
      log(`[navbat] V1 egasiz pul qoralamasi ${nom}: zaxira tasdiqlanmadi — asl joyida qoldi`);
    }
  }
  return zaxiralar;
}

/**
 * What the queue runs before it loads an owner's file; true when it wrote into that file. A move that didn't
 * succeed is tried again at the owner's next queue operation, unless his drafts can't be read at all.
 */
export function pulKochirishTayyorlagich(
  io: NavbatIO,
  reyestr: () => NavbatReyestri,
  hozirMs: () => number = vaqt.hozir,
  faylNomlari?: () => string[],
  oqilmadi?: () => void,
): (ega: NavbatKaliti) => boolean {
  const tayyor = new Set<string>();
  return (ega) => {
    const iz = navbatIzi(ega);
    if (tayyor.has(iz)) return false;
    if (faylNomlari) {
      try {
        // As good as unreadable: they won't be sent, and on a phone of one person they are his
        if (pulV1ZaxiragaOl(io, faylNomlari(), hozirMs()).length > 0) oqilmadi?.();
      } catch (e) {
        ogohLogi(`[navbat] V1 egasiz pul qoralamasi zaxiraga olinmadi — ${xabari(e)}`);
      }
    }
    try {
      const r = pulV2KochirOqim(io, ega, reyestr(), hozirMs());
      const zarar = r.holat === "TEGILMADI" ? r.zarar : undefined;
      if (r.holat !== "TEGILMADI" || zarar) tayyor.add(iz);
      if (zarar === "YANGI" || (r.holat === "KOCHIRILDI" && r.tashlangan > 0)) oqilmadi?.();
      return r.holat !== "YOQ";
    } catch {
      return true;
    }
  };
}
