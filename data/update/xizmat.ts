/*
 * Keeps one current value about updates and tells subscribers when it changes. A check first asks
 * the server about builds, then looks for a bundle and downloads it; the platform's own events,
 * not the check, renew the flag for a waiting bundle. Nothing is asked until `ula` is called, and
 * the function it returns stops further checks.
 */
import { havolalar } from "@/platform/havolalar";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { qurilmaMalumoti } from "@/platform/qurilmaMalumoti";
import { vaqt } from "@/platform/vaqt";
import { yangilanish } from "@/platform/yangilanish";
import { sorov } from "../net/sorov";
import {
  ilovaIziMatni,
  tekshirishVaqtimi,
  versionCodeOqi,
  versiyaJavobiniOqi,
  versiyaQarori,
} from "./qoidalar";
import type { YangilanishQiymati } from "./turlar";

const jim = () => {};

/** Asks for newer builds and bundles: at the start and on the way back to the app, never by a timer. */
export function yangilanishXizmati() {
  // The common development app has a build number of its own, which says nothing of this app
  const kod = qurilmaMalumoti.xostda ? null : versionCodeOqi(qurilmaMalumoti.versiyaKodi);
  const obunachilar = new Set<() => void>();
  let oxirgi: number | null = null;
  let ishlayapti = false;

  const otaTayyormi = () => yangilanish.hozir().yoqilgan && yangilanish.kutilmoqda();
  let qiymat: YangilanishQiymati = {
    otaTayyor: otaTayyormi(),
    versiya: { tur: "yoq" },
    iz: iziniYasa(kod),
    qaytaOch: () => void yangilanish.qaytaOch().catch(jim),
    apkOch: () => {
      // Reads the value at the moment of the call, so it opens the latest address.
      if (qiymat.versiya.tur !== "yoq") void havolalar.och(qiymat.versiya.apkUrl).catch(jim);
    },
  };

  function ornat(yangi: Partial<YangilanishQiymati>): void {
    // Each change makes a new object, and between changes the same one is returned, so readers can
    // compare by identity.
    qiymat = { ...qiymat, ...yangi };
    for (const ish of obunachilar) ish();
  }

  async function versiyaniSora(): Promise<void> {
    if (kod == null) return;
    const javob = versiyaJavobiniOqi(await sorov("GET", "/ilova/versiya"));
    // An unreadable answer leaves the last decision in place.
    if (javob) ornat({ versiya: versiyaQarori(kod, javob) });
  }

  async function paketniOl(): Promise<void> {
    if (yangilanish.hozir().yoqilgan && (await yangilanish.tekshir())) await yangilanish.yukla();
  }

  async function tekshir(): Promise<void> {
    const hozir = vaqt.hozir();
    if (ishlayapti || !tekshirishVaqtimi(oxirgi, hozir)) return;
    ishlayapti = true;
    // Set before the requests, so a failed check also uses up its interval.
    oxirgi = hozir;
    // Each step catches its own failure: a failed version request doesn't hold back the bundle,
    // and the flag below is still cleared.
    await versiyaniSora().catch(jim);
    await paketniOl().catch(jim);
    ishlayapti = false;
  }

  return {
    qiymat: () => qiymat,
    obuna(ish: () => void): () => void {
      obunachilar.add(ish);
      return () => obunachilar.delete(ish);
    },
    /** Begins the checks; the answer ends them. */
    ula(): () => void {
      const uzgichlar = [
        yangilanish.tingla(() => ornat({ otaTayyor: otaTayyormi() })),
        ilovaHolati.tingla((holat) => {
          if (holat === "active") void tekshir();
        }),
      ];
      void tekshir();
      return () => {
        for (const uz of uzgichlar) uz();
      };
    },
  };
}

/**
 * With updates off the id is null, and the trace then reads as the installed package.
 */
function iziniYasa(versionCode: number | null): string {
  const y = yangilanish.hozir();
  return ilovaIziMatni({
    versiya: qurilmaMalumoti.ilovaVersiya,
    versionCode,
    updateId: y.yoqilgan ? y.ishgaTushganId : null,
    embedded: y.ichki,
    createdAt: y.yaratilgan,
  });
}
