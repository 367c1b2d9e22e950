/*
 * Answers three questions about a farm's money in one period: what stands between the farm and its
 * staff, the same for one employee with documents and payments, and what the owner put in or took
 * out. Staff figures go from the ledger through xodimDaftari into xodimHisobi or xodimPulJami.
 * Single operations come from pulAmallari, where one operation can consist of several pieces and
 * the first piece speaks for its date, its state and its person.
 */
import type { EgaMablagiJavobi, XodimKartaJavobi, XodimlarPuliJavobi } from "@/data/money/xodimJavoblari";
import { davrMatn, davrOraligi } from "@/domain/core/davr";
import type { DavrKalit } from "@/domain/core/turlar";
import { egaGuruhi, egaHisobi } from "@/domain/trade/ega";
import { pulHujjatTuri } from "@/domain/trade/pulHujjat";
import { xodimHisobi, xodimPulJami } from "@/domain/trade/xodimPul";
import type { Holat } from "../holat";
import { oylikDavri, xodimDaftari, xodimOyliklari } from "../ledger";
import type { Foydalanuvchi, Xojalik } from "../turlar";
import { egaHarakatlari, PUL_HUJJATI_NOMI, summalarOchiq } from "./pul";
import { pulAmallari } from "./pulJurnali";

/** Everybody who works on the farm or had money with it. */
const xodimlari = (holat: Holat, x: Xojalik) =>
  holat.foydalanuvchilar.filter((f) => f.xojaliklar.includes(x.id) && f.rol !== "EGASI");

/**
 * Reads each person's ledger for the period once and uses it twice, for the shared totals and for
 * that person's row.
 */
export function xodimlarPuli(
  holat: Holat,
  x: Xojalik,
  kim: Foydalanuvchi,
  davr: DavrKalit,
): XodimlarPuliJavobi {
  const daftarlar = xodimlari(holat, x).map((f) => ({ f, daftar: xodimDaftari(x, f.id, davr) }));
  const jami = xodimPulJami(daftarlar.map((d) => d.daftar));
  // Null stands for a hidden total, so it cannot be mistaken for a real zero.
  const tiyin = (n: number) => (summalarOchiq(kim) ? n : null);
  return {
    davrMatn: davrMatn(davr),
    jami: {
      hisoblanganTiyin: tiyin(jami.hisoblanganTiyin),
      tolanganJamiTiyin: tiyin(jami.tolanganJamiTiyin),
      qoldiqTiyin: tiyin(jami.qoldiqTiyin),
      ochiqAvansTiyin: tiyin(jami.ochiqAvansTiyin),
    },
    qatorlar: daftarlar.map(({ f, daftar }) => {
      const { qoldiqTiyin, ochiqAvansTiyin } = xodimHisobi(daftar);
      return { xodimUserId: f.id, ism: f.ism, qoldiqTiyin, ochiqAvansTiyin };
    }),
  };
}

/**
 * Puts together the summary, the documents and the payments of one employee. Salaries belong to
 * the period that oylikDavri gives, while advances and payments go by the date of the money. That
 * date must begin with the period key: 2025-03-14 belongs to 2025-03. What is open on an advance
 * is its amount less the part covered, so 500 with 200 covered leaves 300.
 */
export function xodimKartasi(x: Xojalik, xodim: Foydalanuvchi, davr: DavrKalit): XodimKartaJavobi {
  const { oyliklar, avanslar } = xodimOyliklari(x, xodim.id);
  return {
    xodim: { ism: xodim.ism },
    xulosa: xodimHisobi(xodimDaftari(x, xodim.id, davr)),
    hujjatlar: [
      ...oyliklar
        .filter((o) => oylikDavri(o.hujjat) === davr)
        .map(({ hujjat: h, hisoblanganTiyin, qolganTiyin }) => ({
          tur: "OYLIK" as const,
          id: h.id,
          raqam: h.raqam,
          sana: h.sana,
          summaTiyin: hisoblanganTiyin,
          qoldiqTiyin: qolganTiyin,
        })),
      ...avanslar
        .filter((a) => a.pul.sana.startsWith(davr))
        .map((a) => ({
          tur: "AVANS" as const,
          id: a.id,
          raqam: a.raqam,
          sana: a.pul.sana,
          summaTiyin: a.summaTiyin,
          qoldiqTiyin: a.summaTiyin - a.qoplanganTiyin,
        })),
    ],
    amallar: pulAmallari(x)
      .filter(({ bolaklar: [p] }) => p!.xodimId === xodim.id && !p!.bekor && p!.sana.startsWith(davr))
      .map(({ asos, bolaklar }) => {
        // An operation is expected to have at least one piece. The amount shown is the sum of them
        // all, so pieces of 300 and 200 make one row of 500.
        const [p] = bolaklar as [(typeof bolaklar)[0]];
        return {
          id: p.id,
          turi: p.turi,
          hujjatTuri: p.pulTuri,
          sana: p.sana,
          raqam: asos?.raqam ?? null,
          nom: p.pulTuri === "XARAJAT" ? "Ish haqi" : (pulHujjatTuri(p.pulTuri)?.nom ?? "Toʻlov"),
          summaTiyin: bolaklar.reduce((s, b) => s + b.summaTiyin, 0),
        };
      }),
  };
}

/**
 * Joins the owner's account for the period with the operations behind it. Both use the same first
 * and last day from davrOraligi.
 */
export function egaMablagi(x: Xojalik, davr: DavrKalit): EgaMablagiJavobi {
  const { dan, gacha } = davrOraligi(davr);
  return {
    ...egaHisobi(egaHarakatlari(x), dan, gacha),
    operatsiyalar: pulAmallari(x).flatMap(({ asos, bolaklar }) => {
      const [p] = bolaklar as [(typeof bolaklar)[0]];
      const egaGuruh = egaGuruhi(asos?.pulTuri);
      // Drops what has no document, is not the owner's money, is cancelled or lies outside the
      // period; both end days count. The document check also matters below, where its id becomes
      // the link to open. An empty array makes flatMap skip the operation.
      if (!asos || !egaGuruh || p.bekor || p.sana < dan || p.sana > gacha) return [];
      return {
        id: p.id,
        turi: p.turi,
        egaGuruh,
        sana: p.sana,
        summaTiyin: p.summaTiyin,
        nom: PUL_HUJJATI_NOMI[asos.pulTuri ?? ""] ?? "Ega mablagʻi",
        ochish: { tur: "CASH_DOC", id: asos.id },
      };
    }),
  };
}
