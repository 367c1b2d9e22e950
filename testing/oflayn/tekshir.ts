import { NAVBAT_KOD_OGOHLANTIRISH } from "@/queue/kodlar";
import type { NavbatKaliti } from "@/queue/turlar";
import type { Yozuv } from "@/server/holat";
import type { Bosish, Hayot } from "./hayot";

/** Bodies that are the same record: money above the debt became an advance, or the user said yes to a question. */
const birxil = (tasdiqlangan: string, tana: string): boolean =>
  [{}, { avansga: true }, { ziddiyatTasdiq: true }].some(
    (qoshildi) => tana === JSON.stringify({ ...JSON.parse(tasdiqlangan), ...qoshildi }),
  );

const buniki = (b: Bosish, z: Yozuv): boolean =>
  z.kimId === b.ega.userId && z.xojalikId === b.ega.xojalikId && z.yol === b.yol && birxil(b.tana, z.tana);

/** Holds what the user confirmed, and was told, against what the server has and what waits on the phone. */
export function yozuvlarniTekshir(
  h: Hayot,
  kalitlar: readonly NavbatKaliti[],
  yozuvlar: readonly Yozuv[],
): void {
  const turganlar = kalitlar.flatMap((ega) => h.navbat(ega));
  for (const y of turganlar)
    if (
      !y.xato ||
      y.holat === "KUTMOQDA" ||
      (y.holat === "BLOK" && !turganlar.some((t) => t.id === y.blokId))
    )
      throw h.buzildi(`on the phone without a reason: ${JSON.stringify(y)}`);

  // A daily record asks first whether the day has its deaths, so that its feed and water aren't refused with them:
  // only another user's, a phone that died at the wrong moment, or a first figure given up while others waited to be
  // added to it may keep it from knowing
  const nobud = /^\/broyler\/(.+)\/(?:kunlik-qayd|nobud)$/;
  for (const y of h.urug % 2 === 0 ? [] : turganlar) {
    if (y.marshrut !== "/broyler/:id/kunlik-qayd" || y.oxirgiKod !== NAVBAT_KOD_OGOHLANTIRISH) continue;
    const batchId = nobud.exec(y.yol)![1];
    const yozganlar = [...h.bosishlar].filter(([, [b]]) => nobud.exec(b!.yol)?.[1] === batchId);
    const kimlar = new Set(yozganlar.flatMap(([, bosishlar]) => bosishlar.map((b) => b.ega.userId)));
    if (kimlar.size === 1 && !yozganlar.some(([kalit]) => h.ochirilgan.has(kalit)))
      throw h.buzildi(`refused for its deaths: ${JSON.stringify(y)}`);
  }

  const formalar = new Set<string>();
  for (const [kalit, bosishlar] of h.bosishlar) {
    const { forma, yol } = bosishlar[0]!;
    const nomi = `${kalit.slice(0, 8)} ${yol}`;
    const [bor, ...ortiqcha] = yozuvlar.filter((z) => z.kalit === kalit);
    if (ortiqcha.length > 0) throw h.buzildi(`${nomi} is there ${ortiqcha.length + 1} times`);
    const turibdimi = (b: Bosish) =>
      turganlar.some((y) => y.id === kalit && birxil(b.tana, JSON.stringify(y.tana)));
    for (const b of bosishlar)
      if (b.aytildi === "saqlandi" && !(bor && buniki(b, bor)) && !turibdimi(b) && !h.ochirilgan.has(kalit))
        throw h.buzildi(`${nomi} is lost: ${b.tana}`);
    if (!bor) continue;
    const meniki = bosishlar.filter((b) => buniki(b, bor));
    if (meniki.length === 0)
      throw h.buzildi(`${nomi} became ${bor.kimId} ${bor.xojalikId} ${bor.yol} ${bor.tana}`);
    if (meniki.every((b) => b.aytildi === "rad")) throw h.buzildi(`${nomi} was refused and is there`);
    if (formalar.has(forma)) throw h.buzildi(`${nomi} doubles another record of its form`);
    formalar.add(forma);
  }

  for (const { userId, xojalikId } of kalitlar) {
    const tartib = yozuvlar
      .filter((z) => z.kimId === userId && z.xojalikId === xojalikId && !h.navbatsiz.has(z.kalit!))
      .map((z) => h.bosishlar.get(z.kalit!)!.at(-1)!.tartib);
    if (tartib.some((n, i) => n < (tartib[i - 1] ?? -1))) throw h.buzildi(`in the order ${tartib}`);
  }
}
