/*
 * Presents one day of a batch or flock as a single record of feed, water and average weight, and
 * lets those figures be corrected. The record is not read as a whole: the path's id names a unit
 * and a day, and the figures and their history are worked out from the ledger entries of that day.
 * A correction goes the other way, turning a new day figure into a change of one entry through
 * sarfTuzat or vaznTuzat. The handlers all start from qaydTop, so they work on the same entries.
 */
import type { QatorIdi } from "@/access/qatorKatalogi";
import type { QaydTuzatishJavobi, QaydTuzatishTanasi, TuzatiladiganQayd } from "@/data/daily/javoblar";
import type { HujjatTarixiJavobi } from "@/data/settings/javoblar";
import { mingdanBirdanMiqdor } from "@/domain/core/miqdor";
import { kunVazniG } from "@/domain/core/olchash";
import { TUZATILADIGAN_MAYDONLAR, type TuzatishMaydoni } from "@/domain/core/qaydTuzatishi";
import { kunOy, mahalliySoat, sanaKaliti } from "@/domain/core/sana";
import type { ZaxiraOgohi } from "@/domain/core/sarf";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import { birliklari } from "../joy";
import { type Hodisa, hodisalar } from "../ledger";
import { marshrutlar, type Sorov, talab, tana, xojalik, yozuvchi } from "../muhit";
import { mingOqi, sanaOqi } from "../oqish";
import type { Xojalik } from "../turlar";
import { partiyaBirligi, podaBirligi } from "../writes/birlik";
import { sarfTuzat, vaznTuzat } from "../writes/tuzatish";
import { notogri, topilmadi } from "../xato";

/** The record of one day of a batch or a flock, which is all that was entered on it. */
export const kunQaydiMarshrutlari = marshrutlar();

/**
 * Maps each field to its kind of ledger entry. The literal types let yozuvlar give back the right
 * shape: feed and water entries carry ming, weighings carry jamiMing and olchanganBosh.
 */
const TURLAR = { yemKg: "YEM", suvLitr: "SUV", ortachaVaznKg: "VAZN" } as const;
const QATORLAR: Record<TuzatishMaydoni, QatorIdi> = {
  yemKg: "yem.tahrir:yozuv",
  suvLitr: "suv.tahrir:yozuv",
  ortachaVaznKg: "hujjat.tuzatish:kunlik-qayd",
};

function qaydTop(c: Sorov, x: Xojalik) {
  // The id has two parts joined by a colon, the unit first and the day second. If the day is
  // missing or unreadable, or no unit matches, the answer is the same "not found".
  const [id, kun] = (c.req.param("id") ?? "").split(":");
  const sana = sanaOqi(kun);
  // The user is passed in, so the search covers only the units that birliklari returns for them,
  // and an id outside that list is treated like one that does not exist.
  const { partiyalar, podalar } = birliklari(c.var.kim, x);
  const partiya = partiyalar.find((p) => p.id === id);
  const poda = podalar.find((p) => p.id === id);
  const birlik = partiya ? partiyaBirligi(partiya) : poda && podaBirligi(poda);
  if (!sana || !birlik) throw topilmadi("Qayd topilmadi");
  // A function and not a ready list, because each caller picks its own field. Using one day as
  // both start and end narrows the query to that day.
  const yozuvlar = <M extends TuzatishMaydoni>(maydon: M) =>
    hodisalar(x, birlik.id, TURLAR[maydon], { dan: sana, gacha: sana });
  // The `!` holds because birlik is set only when a batch or a flock was found, and the check
  // above has already thrown otherwise.
  return { sana, birlik, kod: (partiya ?? poda)!.kod, yozuvlar };
}

/**
 * Gives a day's figure in thousandths: grams for the average weight, the plain sum of ming for
 * feed and water. Entries of 1500 and 2500 give 4000, which matni turns into "4". A feed or water
 * day without entries is null, not 0, so "nothing entered" stays distinct from a zero.
 */
function qiymati(maydon: TuzatishMaydoni, { yozuvlar }: ReturnType<typeof qaydTop>): number | null {
  if (maydon === "ortachaVaznKg") {
    return kunVazniG(
      yozuvlar(maydon).map((v) => ({
        jamiVaznKg: mingdanBirdanMiqdor(v.jamiMing),
        olchanganBosh: v.olchanganBosh,
      })),
    );
  }
  const hammasi = yozuvlar(maydon);
  return hammasi.length === 0 ? null : hammasi.reduce((s, y) => s + y.ming, 0);
}

const matni = (ming: number | null) => (ming === null ? null : String(mingdanBirdanMiqdor(ming)));

const raqami = (qayd: ReturnType<typeof qaydTop>) => `KQ-${kunOy(qayd.sana)}`;

/** Corrections of the day's figures, field by field, each the oldest first. */
function tuzatishlari(qayd: ReturnType<typeof qaydTop>) {
  // Each entry carries its own trail of changes in izlar, and only changes of the amount are kept
  // here. The numbering is done after the filter, so skipped changes leave no gaps, and it starts
  // again for each field. The raw iz travels beside the row because the history page needs its
  // author and time, while the correction page sends only the row.
  return TUZATILADIGAN_MAYDONLAR.flatMap(({ kalit, nom }) =>
    (qayd.yozuvlar(kalit) as Hodisa[])
      .flatMap((y) => y.izlar)
      .filter((iz) => iz.maydon === "ming" || iz.maydon === "jamiMing")
      .map((iz, i) => ({
        iz,
        qator: {
          id: iz.id,
          raqam: `${raqami(qayd)}/${i + 1}`,
          maydon: nom,
          oldingi: aniqMiqdorMatn(mingdanBirdanMiqdor(iz.eski as number)),
          yangi: aniqMiqdorMatn(mingdanBirdanMiqdor(iz.yangi as number)),
          sabab: iz.sabab ?? "",
        },
      })),
  );
}

kunQaydiMarshrutlari.get("/kunlik-qayd/:id", (c) => {
  const qayd = qaydTop(c, xojalik(c));
  return c.json<TuzatiladiganQayd>({
    raqam: raqami(qayd),
    partiya: qayd.kod,
    maydonlar: TUZATILADIGAN_MAYDONLAR.map((m) => ({ ...m, qiymat: matni(qiymati(m.kalit, qayd)) })),
    tuzatishlar: tuzatishlari(qayd).map((t) => t.qator),
  });
});

/** As the history shows a moment: the farm's clock, without a zone. */
const vaqtMatni = (lahza: number) => `${sanaKaliti(lahza)}T${mahalliySoat(lahza)}`;

kunQaydiMarshrutlari.get("/hujjat-tarixi/:turi/:id", (c) => {
  talab(c, "broyler.korish:hujjat-tarixi");
  const x = xojalik(c);
  if (c.req.param("turi") !== "DAILY_LOG") throw topilmadi("Hujjat topilmadi");
  const qayd = qaydTop(c, x);
  // The earliest entry among all the fields stands for the creation of the record. flatMap builds
  // a new array, so sorting it does not disturb the ledger's order.
  const [birinchi] = TUZATILADIGAN_MAYDONLAR.flatMap(({ kalit }) => qayd.yozuvlar(kalit) as Hodisa[]).sort(
    (a, b) => a.lahza - b.lahza,
  );
  if (!birinchi) throw topilmadi("Hujjat topilmadi");
  // An author who is no longer in the user list is shown as a dash, so the history can still be
  // opened.
  const ismi = (id: string) => c.var.holat.foydalanuvchilar.find((f) => f.id === id)?.ism ?? "—";
  const tuzatishlar = tuzatishlari(qayd);
  const asl = new Map<string, string | null>();
  // Within a field the first correction in the list carries the oldest earlier value, and has
  // keeps later ones from replacing it. With 10 changed to 12 and then to 11, asl keeps 10. A
  // field that was never corrected gets no line.
  for (const { qator } of tuzatishlar) if (!asl.has(qator.maydon)) asl.set(qator.maydon, qator.oldingi);
  return c.json<HujjatTarixiJavobi>({
    hujjat: { id: c.req.param("id"), raqam: raqami(qayd), partiya: qayd.kod },
    yaratildi: { kim: ismi(birinchi.kimId), vaqt: vaqtMatni(birinchi.lahza) },
    asl: [...asl].map(([maydon, qiymat]) => ({ maydon, qiymat })),
    tuzatishlar: tuzatishlar.map(({ iz, qator }) => ({
      ...qator,
      kim: ismi(iz.kimId),
      vaqt: vaqtMatni(iz.lahza),
    })),
  });
});

kunQaydiMarshrutlari.post("/kunlik-qayd/:id/tuzatish", async (c) => {
  const d = yozuvchi(c);
  const qayd = qaydTop(c, d.x);
  const t = await tana<QaydTuzatishTanasi>(c);
  // Matching against the known list turns free input into a TuzatishMaydoni, which QATORLAR needs
  // to name a right. That is why the right is checked only after the body has been read.
  const maydon = TUZATILADIGAN_MAYDONLAR.find((m) => m.kalit === t.maydon)?.kalit;
  if (!maydon) throw notogri("Tuzatiladigan qiymatni tanlang");
  talab(c, QATORLAR[maydon]);
  const joriy = qiymati(maydon, qayd);
  const yangi = mingOqi(t.yangi, "Qiymat");
  // A null joriy means nothing was entered for that field on the day, so there is no entry to
  // correct.
  if (joriy === null || yangi === null) throw notogri("To'g'ri qiymatni kiriting");
  let ogohlantirish: ZaxiraOgohi | null = null;
  if (maydon === "ortachaVaznKg") {
    const [olchov, yana] = qayd.yozuvlar(maydon);
    // A day's average leads back to one total only if there was a single weighing and it holds no
    // separate tortishlar. With two weighings it would be unclear which one should change.
    if (!olchov || yana || olchov.tortishlar) throw notogri("Tortishlar vazn sahifasida tuzatiladi");
    const { olchanganBosh } = olchov;
    // The ledger keeps the total and not the average, so the new average is multiplied by the
    // heads weighed: 1200 g over 50 heads gives 60000, passed on as 60 kg.
    vaznTuzat(d, qayd.birlik, olchov, {
      oldingi: { olchanganBosh, jamiVaznKg: mingdanBirdanMiqdor(olchov.jamiMing) },
      jamiVaznKg: mingdanBirdanMiqdor(yangi * olchanganBosh),
      sabab: t.sabab,
    });
  } else {
    // The day's sum is corrected where it was last added to
    const farq = yangi - joriy;
    // The whole difference goes to the last entry that stays above zero with it. If entries of
    // 5000 and 2000 are corrected from 7000 to 4000, farq is -3000: the 2000 cannot bear it, so
    // the 5000 becomes 2000. If two entries of 2000 are corrected to 1000 in all, neither stays
    // positive and the request is refused.
    const yozuv = qayd.yozuvlar(maydon).findLast((y) => y.ming + farq > 0);
    if (!yozuv) throw notogri("Bu kun bir necha marta berilgan — yozuvlarni alohida tuzating");
    ogohlantirish = sarfTuzat(d, qayd.birlik, yozuv, {
      oldingi: mingdanBirdanMiqdor(yozuv.ming),
      qiymat: mingdanBirdanMiqdor(yozuv.ming + farq),
      sabab: t.sabab,
    });
  }
  return c.json<QaydTuzatishJavobi>({ ogohlantirish });
});
