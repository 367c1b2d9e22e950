/*
 * Plays a person who fills in the daily forms of batches and flocks. Each action picks a unit,
 * takes the stored copy of its page, draws values and passes them through the app's own form code,
 * so the bodies are those the screens would build. The result goes to the `Hayot` object, which
 * supplies the choices, the day and the sending. Bodies are mostly given as functions of a key and
 * a confirmation, and whatever is drawn stays outside them, so that a repeated call describes the
 * same entry. Weighings differ: they live in a store of their own and are sent from there.
 */
import type { PartiyaKorinishi } from "@/data/batches/javoblar";
import { asosYoli, type BirlikManbasi, KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import type { PodaSarfOynasi, VaznOlchovlariJavobi } from "@/data/daily/javoblar";
import { nobudYozilganmi } from "@/data/daily/nobudKunlari";
import type { PodaKunlikQaydKorinishi } from "@/data/layers/javoblar";
import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { KalitliQism } from "@/data/water/kalitliQism";
import { formaSuvTanasi, type SuvKursQismi, suvSiljish } from "@/data/water/kurslar";
import { SUV_YOLI } from "@/data/water/sorovlar";
import { VAZN_JOYLARI } from "@/domain/core/olchash";
import { oldindanYemTuri } from "@/domain/core/sarf";
import { vaznJoyYangila } from "@/domain/core/vaznQoralama";
import { vaqt } from "@/platform/vaqt";
import { hodisaTanasi } from "@/screens/daily/day/boshHodisa";
import {
  BOSH_KUNLIK_MATNLAR,
  kunlikHukm,
  kunlikNusxa,
  kunlikTana,
  nobudNavbatdami,
} from "@/screens/daily/day/kunlikQayd";
import { saqlanganKun } from "@/screens/daily/day/partiyaKuni";
import { yemHukmi, yemOynasi, yemTana } from "@/screens/daily/day/yemOynasi";
import { nobudTanasi, soyildiTanasi } from "@/screens/daily/heads/chiqimTanasi";
import { haroratTanasi } from "@/screens/daily/temperature/haroratTanasi";
import { KiritishDokoni } from "@/screens/daily/weighing/kiritishDokoni";
import { type SuvYozuviQismi, suvTanasi, suvYozuviQismi } from "@/screens/health/water/suvYozuvi";
import { podaHodisasiTanasi } from "@/screens/layers/flocks/podaHarakatlari";
import {
  BOSH_PODA_QAYDI,
  podaQaydHukmi,
  podaQaydKuni,
  podaQaydTanasi,
} from "@/screens/layers/flocks/podaQayd";
import { KELDI } from "./ferma";
import type { Amal, Hayot } from "./hayot";

/**
 * Each call chooses again, so an action must call this once and keep the result.
 */
const partiyasi = (h: Hayot): BirlikManbasi => ({ tur: "partiya", id: h.tanla(h.ferma().partiyalar) });
const podasi = (h: Hayot): BirlikManbasi => ({
  tur: "poda",
  id: h.tanla([h.ferma().tuxumchi, h.ferma().onaPoda]),
});
/**
 * A field that is filled with the given chance and otherwise left blank. The value is drawn in
 * both cases, as arguments are evaluated before the call.
 */
const goho = (h: Hayot, ehtimol: number, qiymat: string) => (h.ehtimol(ehtimol) ? qiymat : "");

/** The courses' part of a form with water, one for each key. */
function suvQismi(h: Hayot, manba: BirlikManbasi) {
  const yol = KUNLIK_YOL.suvOyna(manba, null);
  // In about a fifth of the cases the form has no copy of the water page, and the part must be
  // built from null.
  const oyna = h.ehtimol(0.8) ? h.nusxa<SuvOynaJavobi>(yol) : null;
  const kun = h.bugun();
  // Made once for each form, so the parts kept by key are not shared between two entries.
  const qismlar = new KalitliQism<SuvKursQismi>();
  return (kalit: string) =>
    qismlar.ol(kalit, () =>
      formaSuvTanasi(oyna, { kun, bugun: kun, olingan: h.olingan(yol), qurilmaHozir: vaqt.hozir() }),
    );
}

const qayd: Amal = (h) => {
  const manba = partiyasi(h);
  const { id } = manba;
  const yol = KUNLIK_YOL.sarfOyna(manba, null);
  const sana = h.bugun();
  const [k] = saqlanganKun(h.nusxa<PartiyaKorinishi>(yol), sana);
  // Deaths count as already written if they wait in the queue or were noted in relation to the
  // time this copy was received; the copy alone may not know of them.
  const hukm = kunlikHukm(
    {
      ...BOSH_KUNLIK_MATNLAR,
      yem: goho(h, 0.7, `${h.son(1, 900)},${h.son(1, 9)}`),
      suv: goho(h, 0.4, `${h.son(1, 900)}`),
      nobud: goho(h, 0.8, `${h.son(0, 9)}`),
      harorat: goho(h, 0.2, "28,5"),
    },
    {
      ...k,
      kunlikQaydKutiladi: k.partiya.kunlikQaydKutiladi,
      qayd: k.bugungiQayd,
      nobudYozilgan: nobudNavbatdami(h.navbat(), id, sana, null) || nobudYozilganmi(id, sana, h.olingan(yol)),
      yemTuriId: `${h.ferma().x.id}-${h.tanla(["start", "finish"])}`,
    },
  );
  // Random fields may leave the form with nothing it accepts. A closed button then ends the action
  // without an entry.
  if (!hukm.tugma.ochiq) return;
  // The courses belong to water, so an entry without water carries no such part.
  const suvli = hukm.maydonlar.suvLitr !== undefined;
  const qism = suvQismi(h, manba);
  h.kunlik({
    yol: `/broyler/${id}/kunlik-qayd`,
    // Without a key there is no water part. The day and the fields stay fixed, and only the
    // confirmation and that part depend on the call.
    tana: (kalit, tasdiq) =>
      kunlikTana(hukm.maydonlar, { sana, tasdiq, suvQismi: suvli && kalit ? qism(kalit) : null }),
    korinish: kunlikNusxa("B", hukm.maydonlar, []),
  });
};

const podaQayd: Amal = (h) => {
  const manba = podasi(h);
  const sana = h.bugun();
  const [k] = podaQaydKuni(h.nusxa<PodaKunlikQaydKorinishi>(KUNLIK_YOL.podaQayd(manba.id, null)), sana);
  // The feed isn't drawn here but preselected from the flock's feeds and the last one used.
  const hukm = podaQaydHukmi(
    {
      ...BOSH_PODA_QAYDI,
      yemKg: goho(h, 0.7, `${h.son(1, 500)},125`),
      suvLitr: goho(h, 0.5, `${h.son(1, 900)}`),
      ortachaVaznKg: goho(h, 0.2, "1,9"),
      haroratC: goho(h, 0.2, "21,5"),
    },
    k,
    oldindanYemTuri(k.yemlar, k.oxirgiYemMahsulotId),
  );
  if (!hukm.tugma.ochiq) return;
  const tana = podaQaydTanasi(hukm, { sana, izoh: goho(h, 0.2, " izoh ") });
  const qism = suvQismi(h, manba);
  const suvli = hukm.qiymatlar.suvLitr !== undefined;
  h.kunlik({
    yol: `/podalar/${manba.id}/kunlik-qayd`,
    // Spreading a false or missing value adds nothing, so the plain body remains when there is no
    // water or no key.
    tana: (kalit) => ({ ...tana, ...(suvli && kalit && qism(kalit)) }),
  });
};

/**
 * The same steps for batches and flocks; the argument chooses the unit.
 */
const yem =
  (manbasi: (h: Hayot) => BirlikManbasi): Amal =>
  (h) => {
    const manba = manbasi(h);
    const nusxa = h.nusxa<PartiyaKorinishi | PodaSarfOynasi>(KUNLIK_YOL.sarfOyna(manba, null));
    const sana = h.bugun();
    // The copy may have been stored on an earlier day, which the form has to be told.
    const oyna = yemOynasi(nusxa, { sana: null, bugun: sana, kechagi: nusxa.bugungiQayd.sana !== sana });
    const turId = h.tanla(oyna.turlar)?.id ?? null;
    const { kg, tugma } = yemHukmi(oyna, { matn: `${h.son(1, 400)},25`, turId, ruxsat: true });
    // The amount is always filled in, so a closed button counts as a failure here, unlike in the
    // daily record, where it just ends the action.
    if (!tugma.ochiq || kg === null) throw h.buzildi(`feed can't be given: ${tugma.matn}`);
    const tana = yemTana({ kg, turId, izoh: "", fotolar: [], sana });
    h.kunlik({ yol: `${asosYoli(manba)}/yem`, tana: () => tana });
  };

const suv =
  (manbasi: (h: Hayot) => BirlikManbasi): Amal =>
  (h) => {
    const manba = manbasi(h);
    const yol = KUNLIK_YOL.suvOyna(manba, null);
    const oyna = h.nusxa<SuvOynaJavobi>(yol);
    const kun = h.bugun();
    // Gives amounts in quarters: a draw of 7 becomes 1.75.
    const tana = suvTanasi(h.son(1, 2000) / 4, kun);
    const qismlar = new KalitliQism<SuvYozuviQismi>();
    // The device's clock moved by the shift worked out from the copy's server time and the moment
    // it was received. It is a function so that the time is read when a part is built, not when
    // the form is opened.
    const hozir = () => vaqt.hozir() + suvSiljish(oyna.serverVaqt, h.olingan(yol), vaqt.hozir());
    h.kunlik({
      yol: SUV_YOLI.yozuv(manba),
      tana(kalit) {
        if (!kalit) return tana;
        // `bak` is for the form only and is kept out of the body.
        const { bak: _, ...qism } = qismlar.ol(kalit, () =>
          suvYozuviQismi(oyna, { kun, bugun: kun, hozir: hozir() }),
        );
        return { ...tana, ...qism };
      },
    });
  };

const vazn: Amal = (h) => {
  const { id } = partiyasi(h);
  const dokon = KiritishDokoni.och(id, h.bugun());
  // The store must learn the weighings of the copy before its state is read below.
  dokon.serverdagi(h.nusxa<VaznOlchovlariJavobi>(`/broyler/${id}/vazn`).olchovlar);
  if (dokon.holat().band) return;
  for (const { kalit: joy } of VAZN_JOYLARI) {
    const bosmi = dokon.holat().q.joylar.find((j) => j.joy === joy)!.bosh === "";
    // Only blank places are filled, and not while a sending is under way. The state is read afresh
    // each time, since every change replaces what the previous place saw.
    if (bosmi && !dokon.holat().q.yuborilmoqda && h.ehtimol(0.6))
      dokon.ozgartir((q) => vaznJoyYangila(q, joy, { bosh: "10", jamiMatn: `${h.son(8, 20)},${h.yangi()}` }));
  }
  // In the other cases the entry stays in the store unsent.
  if (h.ehtimol(0.7)) vaznYubor(h, id, dokon);
};

export function vaznYubor(h: Hayot, id: string, dokon: KiritishDokoni): void {
  // Owner and request function are taken once, together, so all places of one sending go out for
  // the same user.
  const { ega, post } = h.yuboruvchi();
  const yol = `/broyler/${id}/vazn`;
  // Not awaited: the action ends while the places are still on their way. The store calls back
  // with a body and its key, and the label joins place and weight to tell the entries apart.
  void dokon.yubor(KELDI, (tana, kalit) =>
    h.kuzat(
      ...([ega, kalit, yol, tana] as const),
      () => post("/broyler/:batchId/vazn", yol, tana, kalit),
      // No two places weigh the same
      `${yol} ${tana.joy} ${tana.jamiVaznKg}`,
    ),
  );
}

export const kunlikAmallari = {
  "/broyler/:id/kunlik-qayd": qayd,
  "/broyler/:id/yem": yem(partiyasi),
  "/broyler/:id/suv": suv(partiyasi),
  "/broyler/:id/harorat": (h) => {
    const tana = haroratTanasi({ haroratC: h.son(20, 36), izoh: "", fotolar: [], sana: h.bugun() });
    h.kunlik({ yol: `/broyler/${partiyasi(h).id}/harorat`, tana: () => tana });
  },
  "/broyler/:id/nobud": (h) => {
    // Drawn once outside the body, so that confirming a conflict repeats the same number of
    // deaths.
    const asos = { nobud: h.son(1, 20), izoh: "", fotolar: [], sana: h.bugun() };
    h.kunlik({
      yol: `/broyler/${partiyasi(h).id}/nobud`,
      tana: (_, ziddiyatTasdiq) => nobudTanasi({ ...asos, ziddiyatTasdiq }),
    });
  },
  "/broyler/:id/hodisa": (h) => {
    const asos = { turi: h.tanla(["NOBUD", "SARALANDI"] as const), sabab: "ZAIF", izoh: "" } as const;
    const [sana, bosh] = [h.bugun(), h.son(1, 9)];
    h.kunlik({
      yol: `/broyler/${partiyasi(h).id}/hodisa`,
      tana: (_, ziddiyatTasdiq) => hodisaTanasi({ ...asos, sana, bosh, ziddiyatTasdiq }),
    });
  },
  "/podalar/:id/kunlik-qayd": podaQayd,
  "/podalar/:id/yem": yem(podasi),
  "/podalar/:id/suv": suv(podasi),
  "/podalar/:id/hodisa": (h) => {
    const { id } = podasi(h);
    // Roosters are possible only in the parent flock; the laying flock has hens alone.
    const jins = id === h.ferma().onaPoda ? h.tanla(["URGOCHI", "XOROZ"] as const) : "URGOCHI";
    const turi = h.tanla(["NOBUD", "SARALANDI"] as const);
    const tana = podaHodisasiTanasi({
      sana: h.bugun(),
      turi,
      bosh: h.son(1, 9),
      sabab: "ZAIF",
      jins,
      izoh: "",
    });
    h.kunlik({ yol: `/podalar/${id}/hodisa`, tana: () => tana });
  },
  "/broyler/:batchId/soyildi": (h) => {
    const tana = soyildiTanasi({ sana: h.bugun(), bosh: h.son(1, 50), izoh: "" });
    const yol = `/broyler/${partiyasi(h).id}/soyildi`;
    h.navbatli({ marshrut: "/broyler/:batchId/soyildi", yol, tana: () => tana });
  },
  "/broyler/:batchId/vazn": vazn,
} satisfies Record<string, Amal>;
