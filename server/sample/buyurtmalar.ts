/*
 * Fills a sample farm with customer orders by running them through the real order writers, with
 * dates counted in days from today. Two local helpers do the repeated work: one places an order
 * and returns its document, the other hands over goods against that document.
 */
import { kunQosh } from "@/domain/core/sana";
import type { Hujjat } from "../ledger";
import { boshManbalar } from "../views/savdo";
import { buyurtmaQoldiqBekor, buyurtmaTopshir, buyurtmaYoz } from "../writes/buyurtma";
import type { Hayot } from "./hayot";

const som = (x: number) => x * 100;

/** Orders in every state: one overdue, one of chicks that haven't hatched. */
export function buyurtmaNamunalari(h: Hayot): void {
  const kuni = (n: number) => kunQosh(h.bugun, n);
  const yozuvchi = (kun: number, soat: number) => h.yozuvchi(kuni(kun), soat, "dilnoza");
  const kassa = { kassaId: "h-naqd" };
  // Places an order with a single line on day kun, due on day topshirish. The extras are spread
  // last, so an advance given there replaces the null.
  const olindi = (kun: number, mijozId: string, topshirish: number, qator: object, yana = {}): Hujjat => {
    const d = yozuvchi(kun, 10);
    const t = { mijozId, topshirishSana: kuni(topshirish), qatorlar: [qator], avansTiyin: null, ...yana };
    return buyurtmaYoz(d, t, boshManbalar(h.x));
  };
  // Delivers against the first line only, which is enough because orders here have just one.
  const topshir = (kun: number, b: Hujjat, miqdor: string, tolangan: number) =>
    buyurtmaTopshir(yozuvchi(kun, 12), b, {
      qabulQiluvchi: "Anvar aka",
      tolanganTiyin: som(tolangan),
      ...kassa,
      qatorlar: [{ lineId: b.qatorlar[0]!.id, miqdor }],
    });

  const broyler = { turi: "TIRIK", broilerBatchId: "b-025", narxBirligi: "BOSH", narxTiyin: som(58_000) };
  const tovuq = {
    turi: "TIRIK",
    flockId: "t-07",
    jins: "URGOCHI",
    narxBirligi: "BOSH",
    narxTiyin: som(45_000),
  };
  const tuxum = { turi: "TUXUM", productId: "tx-1", narxTiyin: som(1_100) };
  const avans = (x: number) => ({ avansTiyin: som(x), ...kassa });

  // Due two days ago with nothing delivered, so this is the overdue one.
  olindi(-6, "m-5", -2, { ...tovuq, bosh: "400" }, avans(5_000_000));
  const qisman = olindi(-5, "m-2", 1, { ...tovuq, bosh: "120" }, avans(2_000_000));
  // 50 of the 120 hens are handed over, so the order stays partly open.
  topshir(-1, qisman, "50", 100_000);
  olindi(-4, "m-1", 27, { ...broyler, bosh: "1500" });
  olindi(-3, "m-4", 0, { ...tuxum, miqdor: "600" });
  // Looks for an incubation with no BOSH events yet. If there is none, the chick order is left
  // out.
  const ink = h.x.inkubatsiyalar.find(({ id }) => !h.x.daftar.hodisalar.has(`BOSH:${id}`));
  if (ink)
    olindi(-2, "m-3", 20, {
      turi: "JOJA",
      incubationBatchId: ink.id,
      miqdor: "1500",
      narxTiyin: som(9_500),
    });
  // Delivered in full and paid in full: 300 eggs at 1,100 soʻm make 330,000.
  topshir(-4, olindi(-7, "m-1", -4, { ...tuxum, miqdor: "300" }), "300", 330_000);
  const bekor = olindi(-9, "m-2", -5, { ...tuxum, miqdor: "900" });
  buyurtmaQoldiqBekor(yozuvchi(-6, 9), bekor, { sabab: "Mijoz fikridan qaytdi" });
}
