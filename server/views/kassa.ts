/*
 * Builds the answers for cash counts, opening balances and the history of money events, and
 * decides which sums a user gets to see. A balance that is closed to him goes out as null, never
 * as zero. Counts are read newest first, and the count page relies on that order to find the
 * waiting one and to cut its lists. A version drawn from the number of movements tells whether an
 * account has changed since it was counted. The history gathers events from documents, accounts
 * and user rights, sorts them together and only then cuts a page.
 */
import { auditMatni, pulAmalQismlari } from "@/access/audit";
import { pulQoldiqOchiqmi, qatorMumkin } from "@/access/qator";
import { amaldagiRuxsatlar } from "@/access/ruxsat";
import type {
  BoshlangichJavobi,
  KassaAktiJavobi,
  PulAmallariJavobi,
  PulAmalYozuvi,
  SverkaJavobi,
} from "@/data/money/javoblar";
import { BEKOR_MAYDONI } from "@/domain/core/yozuvHolati";
import {
  farqniDarholQollaydimi,
  type KassaTekshiruvHolati,
  kassaFarqi,
  koribChiqaOladimi,
  type TasdiqHuquqi,
} from "@/domain/trade/kassaTekshiruvi";
import type { Holat } from "../holat";
import { type Hujjat, hisobQoldigi, hujjatJami } from "../ledger";
import type { Foydalanuvchi, HisobHodisasi, Xojalik } from "../turlar";
import { notogri, topilmadi } from "../xato";
import { joyCheklanganmi, qoldiqlarOchiq, summalarOchiq } from "./pul";
import type { DavrSorovi } from "./pulHisobotlari";

/** What a document of the kind SANASH keeps. Times are instants. */
export interface KassaAkti {
  hisobId: string;
  holat: KassaTekshiruvHolati;
  /** When the counter read the balance. */
  tizimTiyin: number;
  /**
   * What was found by counting. It goes out even to those who can't see the balance.
   */
  sanalganTiyin: number;
  /**
   * Compared with hisobVersiyasi while the count waits, to show that money moved in between.
   */
  versiya: string;
  /**
   * While null, the reviewer's fields in the answer are null too, and the history falls back to
   * the time and author of the count itself.
   */
  tasdiq: { izoh: string | null; kimId: string; lahza: number } | null;
}

/** Changes with every movement of the account. */
export const hisobVersiyasi = (x: Xojalik, hisobId: string): string =>
  String(x.daftar.pul.filter((p) => p.hisobId === hisobId && !p.bekor).length);

/**
 * Voided counts are left out, and without hisobId the counts of all accounts come back. filter has
 * made a new array, so the sort doesn't reorder the ledger.
 */
export const aktlar = (x: Xojalik, hisobId?: string): (Hujjat & { tafsilot: KassaAkti })[] =>
  x.daftar.hujjatlar
    .filter((h): h is Hujjat & { tafsilot: KassaAkti } => h.turi === "SANASH" && !h.bekor && !!h.tafsilot)
    .filter((h) => hisobId === undefined || h.tafsilot.hisobId === hisobId)
    .sort((a, b) => b.lahza - a.lahza);

/** "pul.sverka:kor-sanash" is the row of those who count without seeing the balance. */
export const qoldiqKoradi = (kim: Foydalanuvchi): boolean =>
  pulQoldiqOchiqmi(amaldagiRuxsatlar(kim), kim.qatorTaqiqlari) && !joyCheklanganmi(kim);

/**
 * Answers two questions: may this user approve a difference, and is there somebody else on the
 * farm who may. The user himself is left out of the second.
 */
export function tasdiqHuquqi(holat: Holat, x: Xojalik, kim: Foydalanuvchi): TasdiqHuquqi {
  // Who can't see the balance reviews nothing: a count that waited for him would wait for ever
  const tasdiqlaydi = (f: Foydalanuvchi) => qatorMumkin(f, "pul.farq:tasdiq") && qoldiqKoradi(f);
  return {
    farqTasdiqlayOladi: tasdiqlaydi(kim),
    boshqaTasdiqlovchiBor: holat.foydalanuvchilar.some(
      (f) => f.id !== kim.id && f.xojaliklar.includes(x.id) && tasdiqlaydi(f),
    ),
  };
}

/**
 * Upper limit of the history: 31 matching counts give 30 rows and set tarixKesildi.
 */
const TARIXDA = 30;
const OXIRGI = 3;

export function sverkaJavobi(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  s: DavrSorovi & { hisobId?: string; aktId?: string },
): SverkaJavobi {
  const hisoblar = x.hisoblar.filter((h) => h.active && h.turi === "NAQD");
  // An id that was given must be an active cash account; there is no fallback to another one.
  // Without an id the first is taken, and a farm that has none also ends in "not found".
  const hisob = s.hisobId ? hisoblar.find((h) => h.id === s.hisobId) : hisoblar[0];
  if (!hisob) throw topilmadi("Hisob topilmadi");
  const koradi = qoldiqKoradi(kim);
  const huquq = tasdiqHuquqi(holat, x, kim);
  const ism = (id: string) => holat.foydalanuvchilar.find((f) => f.id === id)?.ism ?? null;
  const iso = (lahza: number) => new Date(lahza).toISOString();
  // The difference is hidden together with the balance, because next to the counted sum it would
  // give the balance away.
  const korinishi = (h: Hujjat & { tafsilot: KassaAkti }): KassaAktiJavobi => {
    const { tizimTiyin, sanalganTiyin, tasdiq, versiya } = h.tafsilot;
    return {
      id: h.id,
      raqam: h.raqam,
      holat: h.tafsilot.holat,
      sana: h.sana,
      vaqt: iso(h.lahza),
      xodim: ism(h.kimId),
      tizimTiyin: koradi ? tizimTiyin : null,
      sanalganTiyin,
      farqTiyin: koradi ? kassaFarqi(sanalganTiyin, tizimTiyin) : null,
      izoh: h.izoh,
      tasdiqIzoh: tasdiq?.izoh ?? null,
      tasdiqXodim: tasdiq && ism(tasdiq.kimId),
      tasdiqVaqt: tasdiq && iso(tasdiq.lahza),
      oraliqHarakat: h.tafsilot.holat === "KUTILMOQDA" && versiya !== hisobVersiyasi(x, h.tafsilot.hisobId),
    };
  };
  const hammasi = aktlar(x, hisob.id);
  // With the newest first, this is the latest count that waits.
  const kutilmoqda = hammasi.find((h) => h.tafsilot.holat === "KUTILMOQDA");
  // Both ends are included, and a missing end leaves that side open.
  const davrda = hammasi.filter((h) => (!s.dan || h.sana >= s.dan) && (!s.gacha || h.sana <= s.gacha));
  // Searched among all counts of the account, not only those of the period, so an older one can
  // still be opened. The id of another account's count gives null.
  const akt = hammasi.find((h) => h.id === s.aktId);
  const qisqa = ({ id, nom, turi }: (typeof hisoblar)[0]) => ({ id, nom, turi });
  return {
    hisob: qisqa(hisob),
    hisoblar: hisoblar.map(qisqa),
    kutilganTiyin: koradi ? hisobQoldigi(x, hisob.id) : null,
    versiya: hisobVersiyasi(x, hisob.id),
    kutilmoqda: kutilmoqda ? korinishi(kutilmoqda) : null,
    oxirgi: hammasi.slice(0, OXIRGI).map(korinishi),
    tarix: davrda.slice(0, TARIXDA).map(korinishi),
    tarixKesildi: davrda.length > TARIXDA,
    koribChiqaOladi:
      !!kutilmoqda &&
      koribChiqaOladimi({
        ...huquq,
        qoldiqKoradi: koradi,
        holat: kutilmoqda.tafsilot.holat,
        sanaganId: kutilmoqda.kimId,
        userId: kim.id,
      }),
    darholTasdiq: farqniDarholQollaydimi(huquq),
    akt: akt ? korinishi(akt) : null,
  };
}

export function boshlangichJavobi(x: Xojalik, kim: Foydalanuvchi): BoshlangichJavobi {
  const ochiq = qoldiqlarOchiq(kim);
  const hujjatlar = x.daftar.hujjatlar.filter((h) => !h.bekor);
  // The first opening document that isn't voided sets the date for the whole farm. Without one it
  // is null, and no account is marked as having earlier movements.
  const sana = hujjatlar.find((h) => h.pulTuri === "BOSHLANGICH")?.sana ?? null;
  const hisoblar = x.hisoblar
    .filter((h) => h.active)
    .map((h) => {
      // An account without an opening entry shows 0 to those who may see balances, and null to the
      // others.
      const p = x.daftar.pul.find((y) => !y.bekor && y.hisobId === h.id && y.pulTuri === "BOSHLANGICH");
      return {
        hisobId: h.id,
        docId: p?.asosId ?? null,
        nom: h.nom,
        turi: h.turi,
        summaTiyin: ochiq ? (p?.summaTiyin ?? 0) : null,
        oldingiHarakat: x.daftar.pul.some((y) => !y.bekor && y.hisobId === h.id && !!sana && y.sana < sana),
      };
    });
  const qarz = (turi: string) =>
    ochiq ? hujjatlar.filter((h) => h.turi === turi).reduce((s, h) => s + hujjatJami(h), 0) : null;
  return {
    sana,
    hisoblar,
    jamiTiyin: ochiq ? hisoblar.reduce((s, h) => s + (h.summaTiyin ?? 0), 0) : null,
    bizgaQarz: qarz("OLINADIGAN_QARZ"),
    bizQarz: qarz("BERILADIGAN_QARZ"),
  };
}

/**
 * Both the default page size and its upper limit.
 */
const SAHIFADA = 50;

/**
 * The numeric instant serves the sorting and is dropped before the answer goes out.
 */
type Voqea = PulAmalYozuvi & { lahza: number };

/** What happened to money beside everyday payments: accounts, rights, opening balances, differences, voids. */
export function amallarTarixi(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  s: { kursor?: string; limit?: string },
): PulAmallariJavobi {
  const boshi = Number(s.kursor ?? 0);
  // The cursor is an offset into the sorted list. "abc", "1.5" and "-1" are refused; a missing
  // cursor starts at 0.
  if (!Number.isInteger(boshi) || boshi < 0) throw notogri("Kursor noto'g'ri");
  const ism = (id: string) => holat.foydalanuvchilar.find((f) => f.id === id)?.ism ?? "—";
  // Everything is collected before the cut, as the newest event can come from any of the three
  // sources.
  const hammasi = [
    ...hujjatVoqealari(x, summalarOchiq(kim), ism),
    ...x.hisoblar.flatMap(({ id, nom, ochildi }) =>
      ochildi
        ? auditVoqeasi({ id, turi: "HISOB_YARATILDI", vaqt: ochildi.lahza, kim: ism(ochildi.kimId), nom })
        : [],
    ),
    ...holat.foydalanuvchilar
      .filter((f) => f.xojaliklar.includes(x.id))
      .flatMap((f) =>
        f.tarix.filter((h) => h.turi === "PUL_RUXSAT").map((h) => auditVoqeasi({ ...h, nom: f.ism })),
      ),
  ].sort((a, b) => b.lahza - a.lahza);
  // A missing, unreadable or zero limit gives 50, 200 is cut to 50 and -5 becomes 1. From cursor
  // 40 with limit 20 the page ends at 60, and "60" is the next cursor if more remain.
  const oxiri = boshi + Math.min(Math.max(Math.trunc(Number(s.limit)) || SAHIFADA, 1), SAHIFADA);
  return {
    qatorlar: hammasi.slice(boshi, oxiri).map(({ lahza: _, ...y }) => y),
    kursor: oxiri < hammasi.length ? String(oxiri) : null,
  };
}

/**
 * Brings account and rights events into the form of document events, so that they can be sorted in
 * one list.
 */
function auditVoqeasi(
  h: Pick<HisobHodisasi, "id" | "turi" | "vaqt" | "kim"> & Partial<HisobHodisasi> & { nom: string },
): Voqea {
  const { id, turi, vaqt, oldingi, keyingi, nom } = h;
  return {
    id: `${turi}-${id}`,
    turi,
    lahza: vaqt,
    vaqt: new Date(vaqt).toISOString(),
    kim: { ism: h.kim },
    matn: auditMatni(turi, oldingi, keyingi, nom),
    ...pulAmalQismlari(turi, oldingi, keyingi, nom),
  };
}

/**
 * One document can give several events: an opening balance that was later voided gives its entry
 * and its voiding. Voided documents are therefore not filtered out, and the kind is part of the id
 * to keep such events apart.
 */
function hujjatVoqealari(x: Xojalik, ochiq: boolean, ism: (id: string) => string): Voqea[] {
  return x.daftar.hujjatlar.flatMap((h) => {
    const yozuvlar: Voqea[] = [];
    // Sums are hidden here in one place, so the calls below can pass the real figure.
    const yoz = (turi: string, lahza: number, kimId: string, matn: string, tiyin: number | null) =>
      yozuvlar.push({
        id: `${turi}-${h.id}`,
        turi,
        lahza,
        vaqt: new Date(lahza).toISOString(),
        matn,
        kim: { ism: ism(kimId) },
        sarlavha: h.raqam,
        tafsil: h.izoh,
        summaTiyin: ochiq ? tiyin : null,
      });
    // Looked up without regard to voiding, so a voided document still finds its movement and sum.
    const harakat = x.daftar.pul.find((p) => p.asosId === h.id);
    if (h.pulTuri === "BOSHLANGICH")
      yoz(
        "BOSHLANGICH_KIRITILDI",
        h.lahza,
        h.kimId,
        "Boshlangʻich qoldiq kiritildi",
        harakat?.summaTiyin ?? null,
      );
    const akt = h.turi === "SANASH" ? (h.tafsilot as KassaAkti | undefined) : undefined;
    // An approved count that matched the balance is no event. The time and person are those of the
    // approval where it is recorded.
    if (akt?.holat === "TASDIQLANDI" && akt.sanalganTiyin !== akt.tizimTiyin)
      yoz(
        ...(["FARQ_TASDIQ", akt.tasdiq?.lahza ?? h.lahza, akt.tasdiq?.kimId ?? h.kimId] as const),
        ...(["Kassa farqi tasdiqlandi", kassaFarqi(akt.sanalganTiyin, akt.tizimTiyin)] as const),
      );
    const bekor = h.izlar.find((iz) => iz.maydon === BEKOR_MAYDONI);
    // A voiding is listed if the document moved money or was a sale. A sale without a movement is
    // therefore still shown, with a null sum.
    if (bekor && (harakat || h.turi === "SAVDO"))
      yoz(
        ...([h.turi === "SAVDO" ? "SOTUV_BEKOR" : "PUL_BEKOR", bekor.lahza, bekor.kimId] as const),
        ...([bekor.sabab ?? "Bekor qilindi", harakat?.summaTiyin ?? null] as const),
      );
    return yozuvlar;
  });
}
