/*
 * Collects the reminders that a farm raises by itself for one day: missing daily entries,
 * weighings due, feed running out, incubator work and customer payments. The list is worked out
 * anew on each call from the ledger and the farm's settings. `yemVazifalari` supplies the feed
 * part, first by batch from the stock forecast and then by room from the stores.
 */
import type { AvtoVazifa } from "@/data/tasks/javoblar";
import { mingdanBirdanMiqdor, miqdorMatn, yemKamMi } from "@/domain/core/miqdor";
import { vaznOlchashVazifasimi, vaznRejimiOqi } from "@/domain/core/olchash";
import { kunlikQaydKutiladimi } from "@/domain/core/partiya";
import { yoshKun } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { keyingiYemMatni, keyingiYemOgohi, yemZaxiraXulosasi } from "@/domain/core/yemXulosasi";
import { boshHodisalari, hamkorHisoblari, hodisalar, qoldiqMing, tirikBosh } from "../ledger";
import { yemHolati } from "../ledger/yem";
import type { Xojalik } from "../turlar";
import { inkubatorVazifalari } from "./inkubatorlar";

/** What the farm itself reminds of. The text is "place: what", with an optional tail after a dash. */
export function avtoVazifalar(x: Xojalik, sana: SanaKalit): AvtoVazifa[] {
  const kun = { dan: sana, gacha: sana };
  // A batch without birds is left out, whether its head count is 0 or null.
  const boqilayotgan = x.partiyalar.filter((p) => kunlikQaydKutiladimi(p.bosqich) && tirikBosh(x, p.id));
  const vazifa = (turi: string, matn: string, yana: Partial<AvtoVazifa> = {}) => ({ turi, matn, ...yana });
  // Only head events marked `kunlik` settle the daily entry; another head event of the same day
  // leaves the reminder standing. For payments, "9999" sorts after the date keys, so a customer
  // without a due date gets no reminder, while one whose date is `sana` itself does.
  return [
    ...boqilayotgan
      .filter((p) => !boshHodisalari(x, p.id, kun).some((h) => h.kunlik))
      .map((p) => vazifa("QAYD_YOZILMAGAN", `${p.kod}: kunlik qayd yozilmagan`, { birlikId: p.id })),
    ...boqilayotgan
      .filter((p) => {
        const yosh = yoshKun(p.kelganSana, sana, p.jojaYoshiKun);
        const olchandi = hodisalar(x, p.id, "VAZN", kun).length > 0;
        return vaznOlchashVazifasimi(yosh, olchandi, vaznRejimiOqi(p.vaznRejimi));
      })
      .map((p) => vazifa("VAZN_OLCHASH", `${p.kod}: vazn o'lchash kuni`, { birlikId: p.id })),
    ...yemVazifalari(x, sana),
    ...(x.eslatma.inkubatorEslatma ? inkubatorVazifalari(x, sana) : []).map((v) =>
      vazifa("INKUBATOR_VAZIFA", `${v.kod}: ${v.matn}`, { birlikId: v.batchId }),
    ),
    ...x.mijozlar
      .filter((m) => (hamkorHisoblari(x, "MIJOZ").get(m.id)?.muddat ?? "9999") <= sana)
      .map((m) => vazifa("TOLOV_MUDDATI", `${m.nom}: to'lov muddati o'tgan`)),
  ];
}

function yemVazifalari(x: Xojalik, sana: SanaKalit): AvtoVazifa[] {
  const holat = yemHolati(x, sana);
  // Null becomes undefined because only undefined lets a default parameter step in.
  const chegara = x.eslatma.yemChegaraKun ?? undefined;
  const vazifalar: AvtoVazifa[] = [];
  // The checks below don't exclude one another, so one batch may get several reminders at once.
  for (const zaxira of yemZaxiraXulosasi(holat).partiyalar.values()) {
    const kod = x.partiyalar.find((p) => p.id === zaxira.partiyaId)?.kod ?? "";
    const birlik = { birlikId: zaxira.partiyaId };
    const { kun, yem, hisob, tugashSana } = zaxira;
    // Days are rounded down and never shown below zero: 2.7 reads as 2, and -1 as 0. Without a
    // forecast there is no reminder.
    if (kun !== null && yemKamMi(kun, chegara))
      vazifalar.push({
        turi: "YEM_KAM",
        matn: `${kod}: yem tugayapti — ${Math.max(0, Math.floor(kun))} kunga yetadi`,
        ...birlik,
        ...(tugashSana && { tugashSana }),
        ...(yem?.templateKey && { templateKey: yem.templateKey }),
        ...(yem && { yemNom: yem.nom }),
        ...(hisob && { kamKg: hisob.kamKg }),
      });
    const keyingi = keyingiYemOgohi(holat, zaxira.partiyaId, chegara);
    if (keyingi) {
      const { templateKey, otishSana, kamKg, yemNom } = keyingi;
      const matn = keyingiYemMatni(kod, keyingi);
      vazifalar.push({
        turi: "YEM_KEYINGI_KAM",
        matn,
        ...birlik,
        templateKey,
        otishSana,
        kamKg,
        ...(yemNom && { yemNom }),
      });
    }
    // The fall in consumption stands in `holat` and not in the summary, hence the second lookup by
    // batch.
    const pasayish = holat.partiyalar.find((p) => p.id === zaxira.partiyaId)?.pasayish;
    if (pasayish?.pasaydi)
      vazifalar.push({
        turi: "ISTEMOL_PASAYDI",
        matn: `${kod}: yem iste'moli pasaydi — ${Math.round(pasayish.foiz)}%`,
        ...birlik,
      });
  }
  for (const { id: omborId, xonaId } of x.omborlar) {
    const xona = x.xonalar.find((y) => y.id === xonaId);
    if (!xona) continue;
    for (const m of x.mahsulotlar) {
      const ming = qoldiqMing(x, m.id, { omborId });
      // An empty store is no shortage; only a balance below zero is reported.
      if (ming >= 0) continue;
      const matn = `${xona.nom}: yem minusda — ${miqdorMatn(mingdanBirdanMiqdor(ming))} kg`;
      vazifalar.push({ turi: "XONA_YEM_MINUS", matn, roomId: xona.id, productId: m.id });
    }
  }
  return vazifalar;
}
