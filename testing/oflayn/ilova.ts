import { xotiraKeshiniTozala } from "@/data/cache/xotira";
import { nobudKunlariniYoz } from "@/data/daily/nobudKunlari";
import { eksportlarniTozala } from "@/data/export/tozala";
import { tarmoqniTiklaTest } from "@/data/net/tarmoq";
import { savdoRoyxatiniTozala } from "@/data/period/savdoRoyxati";
import { VaraqDokoni } from "@/data/sales/sheets/varaqDokoni";
import { SessiyaXizmati } from "@/data/session/xizmat";
import { eslatmalarniTozala } from "@/data/tasks/bildirish";
import { avtoYuborish } from "@/queue/avtoYuborish";
import { ozYozuvlariSoni } from "@/queue/boshqaEga";
import type { NavbatKaliti } from "@/queue/turlar";
import { navbatXizmati } from "@/queue/xizmat";
import { sessiyaEkrani } from "../sessiyaEkrani";
import { PAROL } from "./ferma";

/** One process of the app, its services joined as the root joins them. */
export function ilovaOch() {
  tarmoqniTiklaTest();
  xotiraKeshiniTozala();
  const xizmat = navbatXizmati();
  xizmat.yuborildiQoy(nobudKunlariniYoz);
  const sessiya = new SessiyaXizmati({
    meta: async () => null,
    navbatSoni: ozYozuvlariSoni,
    chiqishdaTozala: [eslatmalarniTozala, eksportlarniTozala, savdoRoyxatiniTozala],
  });
  const varaqDokonlari = new Map<string, VaraqDokoni>();
  /** The open sales of a farm, which all pages share for as long as the process lives. */
  const varaqlar = (xojalikId: string): VaraqDokoni => {
    const dokon = varaqDokonlari.get(xojalikId) ?? new VaraqDokoni(xojalikId);
    varaqDokonlari.set(xojalikId, dokon);
    return dokon;
  };
  const avto = avtoYuborish(xizmat);
  const ekran = sessiyaEkrani(sessiya, {
    ...avto,
    egaUchun(api, ega) {
      try {
        varaqlar(ega.xojalikId).oqi();
      } catch {
        // read again by the page of the sales
      }
      return avto.egaUchun(api, ega);
    },
  });
  const yop = sessiya.ula();
  const q = sessiya.qiymat;
  let kirishda = false;
  let tugat!: (xato: Error) => void;
  const oxiri = new Promise<never>((_, rad) => {
    tugat = rad;
  });
  oxiri.catch(() => {});

  const ilova = {
    xizmat,
    ega: ekran.ega,
    /** The request function as the pages have it at this moment. */
    api: () => q().api,
    tugadi: false,
    /** What waits in a process when it dies never hears an answer; here it is told, so that nothing is left behind. */
    oxiri,
    yop() {
      ilova.tugadi = true;
      yop();
      tugat(new Error("olim"));
    },

    /** Somebody signs in, or goes to another farm. Without a network nobody new gets in. */
    async egaQoy(ega: NavbatKaliti): Promise<void> {
      if (kirishda || q().holat === "yuklanmoqda") return;
      if (q().holat === "ulanmadi") return q().qaytaUlan();
      kirishda = true;
      try {
        if (q().holat !== "chiqilgan" && q().men?.foydalanuvchi.id !== ega.userId) await q().chiq();
        if (q().holat === "chiqilgan") await q().kir(ega.userId, PAROL);
        await q().xojalikTanla(ega.xojalikId);
        q().tanlovTasdiqla();
      } finally {
        kirishda = false;
      }
    },
    varaqlar,
  };
  return ilova;
}
