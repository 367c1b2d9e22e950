import { keshEpoxasi } from "@/data/cache/keshMuhiti";
import { yuklashXotirasi } from "@/data/cache/xotira";
import { boshKorinish, Yuklovchi } from "@/data/cache/yuklovchi";
import type { SessiyaXizmati } from "@/data/session/xizmat";
import type { EslatmaVazifa } from "@/data/tasks/eslatma";
import { eslatmalarniRejala } from "@/data/tasks/rejala";
import type { avtoYuborish } from "@/queue/avtoYuborish";
import { navbatIzi, navbatKalit } from "@/queue/ega";
import type { NavbatKaliti } from "@/queue/turlar";
import { fayllar } from "./fayllar";

export const VAZIFALAR_YOLI = "/vazifalar";

/**
 * What the app's main tree does with the session, without React: it sends the owner's queue, shows his tasks and
 * plans their reminders. As there, it follows each change a moment later.
 */
export function sessiyaEkrani(sessiya: SessiyaXizmati, avto: ReturnType<typeof avtoYuborish>) {
  const q = sessiya.qiymat;
  let navbat: { kalit: unknown[]; uz: () => void } | null = null;
  let royxat: { y: Yuklovchi; uz: () => void; kalit: unknown[]; rejalangan: unknown } | null = null;

  /** For whom the tree stands. */
  const ega = (): NavbatKaliti | null =>
    q().holat === "kirilgan" && !q().parolKerak && !q().tanlovKerak
      ? navbatKalit(q().men, q().xojalikId)
      : null;
  const ozgardimi = (eski: unknown[] | undefined, yangi: unknown[]) => !eski?.every((x, i) => x === yangi[i]);

  function navbatniUla(): void {
    const e = ega();
    const kalit = [q().api, e && navbatIzi(e)];
    if (!ozgardimi(navbat?.kalit, kalit)) return;
    navbat?.uz();
    navbat = e && { kalit, uz: avto.egaUchun(q().api, e) };
  }

  function royxatniYukla(): void {
    if (!ega()) {
      royxat?.uz();
      royxat = null;
      return;
    }
    if (!royxat) {
      const y = new Yuklovchi(q(), VAZIFALAR_YOLI);
      y.obuna(keyin(eslatmalarniQoy));
      royxat = { y, uz: y.ulan(), kalit: [], rejalangan: null };
    }
    royxat.y.sessiyaQoy(q());
    const kalit = [q().api, q().keshIzi];
    if (!ozgardimi(royxat.kalit, kalit)) return;
    royxat.kalit = kalit;
    royxat.y.boshla(VAZIFALAR_YOLI);
  }

  /** The tasks on screen. */
  function vazifalar(): EslatmaVazifa[] | null {
    if (!royxat) return null;
    const { keshIzi, api } = q();
    const k = royxat.y.holati();
    const xotira = yuklashXotirasi(keshIzi, api);
    const { data } = k.iz === keshIzi ? k : boshKorinish(k, VAZIFALAR_YOLI, keshIzi, xotira);
    return data as EslatmaVazifa[] | null;
  }

  function eslatmalarniQoy(): void {
    const data = vazifalar();
    const e = ega();
    if (!royxat || !data || !e || royxat.rejalangan === data) return;
    royxat.rejalangan = data;
    const epoxa = keshEpoxasi();
    const amalda = () => epoxa === keshEpoxasi();
    void eslatmalarniRejala({ ...e, vazifalar: data, amalda }).catch(() => {});
  }

  const keyin = (ish: () => void) => () =>
    queueMicrotask(() => {
      try {
        if (fayllar.tirikmi()) ish();
      } catch (xato) {
        if (fayllar.tirikmi()) throw xato;
      }
    });
  sessiya.obuna(
    keyin(() => {
      navbatniUla();
      royxatniYukla();
      eslatmalarniQoy();
    }),
  );
  return { ega, vazifalar, qayta: () => royxat?.y.qayta() };
}
