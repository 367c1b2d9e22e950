import { ilovaHolati } from "@/platform/ilovaHolati";
import { qurilma } from "@/platform/qurilma";
import type { Vaqt } from "@/platform/turlar";
import { vaqt } from "@/platform/vaqt";
import { kamHarakatmi } from "@/ui/theme/kamHarakat";
import type { JoriyKapsula, Kapsula, KapsulaTuri, KapsulaVarianti } from "./turlar";
import {
  kapsulaChiqishMs,
  kapsulaKorinishMs,
  kapsulaShakli,
  kapsulaTitrashi,
  kapsulaVarianti,
} from "./vaqtlar";

export type { JoriyKapsula, Kapsula } from "./turlar";

export const KAPSULA_SARLAVHA: Record<KapsulaTuri, string> = {
  saqlandi: "Saqlandi",
  navbat: "Navbatga qo'yildi",
  yuborildi: "Yuborildi",
  ogoh: "Saqlandi",
};

export const KAPSULA_STANDART_KONTEKST: Record<KapsulaTuri, string | null> = {
  saqlandi: null,
  navbat: "Internet kelganda yuboriladi",
  yuborildi: "Navbatdagi yozuv saqlandi",
  ogoh: null,
};

/** A new object after each change and the same one between two. */
export interface KapsulaDokonHolati {
  joriy: JoriyKapsula | null;
  /** The layer that draws: the one that came last. */
  faolQatlam: number | null;
}

export interface KapsulaDokonMuhiti {
  variant: KapsulaVarianti;
  platforma: "android";
  hozir: () => number;
  /** The user has asked the system for less motion. */
  kamHarakat: () => boolean;
  titra: (naqsh: number[]) => void;
  /** False while nobody sees the app: the request is dropped, trouble waits. */
  ruxsat?: (kapsula: Kapsula) => boolean;
  taymerQoy?: Vaqt["taymer"];
}

export interface KapsulaDokoni {
  /**
   * With a generation, shows nothing when toasts were closed at once since it was read. Trouble that nobody can
   * read now waits until the page is in sight.
   */
  korsat(kapsula: Kapsula, avlod?: number): void;
  /**
   * Lets the toast leave; `darhol` takes it away and drops those that wait and those of writes still under way. With
   * `muammoQolsin` trouble that nobody has read yet is told all the same.
   */
  yop(sozlama?: { darhol?: boolean; muammoQolsin?: boolean }): void;
  avlod(): number;
  holat(): KapsulaDokonHolati;
  obuna(ish: () => void): () => void;
  qatlamQosh(): { id: number; ol: () => void };
  /** The lock or its cover hides the pages; the answer lifts it. */
  yashir(): () => void;
  /** The app came to the front or left it. */
  qara(): void;
}

/** Holds at most one toast and decides when it opens, is replaced, leaves and is gone. */
export function kapsulaDokonYarat(muhit: KapsulaDokonMuhiti): KapsulaDokoni {
  const taymerQoy = muhit.taymerQoy ?? vaqt.taymer;
  const tinglovchilar = new Set<() => void>();
  const qatlamlar: number[] = [];
  let holat: KapsulaDokonHolati = { joriy: null, faolQatlam: null };
  let oxirgiKalit = 0;
  let oxirgiQatlam = 0;
  let avlod = 0;
  /** The oldest generation whose trouble is still told. */
  let muammoAvlodi = 0;
  let taymerniOl = () => {};
  let yashirinlar = 0;
  let kutayotganlar: Kapsula[] = [];

  const ruxsatmi = (kapsula: Kapsula) => muhit.ruxsat?.(kapsula) ?? true;
  const kutadimi = (kapsula: Kapsula) => kapsula.muammo && (yashirinlar > 0 || !ruxsatmi(kapsula));

  const ozgart = (yangi: Partial<KapsulaDokonHolati>) => {
    holat = { ...holat, ...yangi };
    for (const ish of [...tinglovchilar]) ish();
  };
  // One slot: the automatic close and the end of the exit never wait together
  const taymer = (ish: () => void, ms: number) => {
    taymerniOl();
    taymerniOl = taymerQoy(ish, ms);
  };

  const chiqar = () => {
    const { joriy } = holat;
    if (joriy?.bosqich !== "ochiq") return;
    taymerniOl();
    const ms = kapsulaChiqishMs(muhit.variant, muhit.kamHarakat());
    if (ms === 0) return ketdi();
    ozgart({ joriy: { ...joriy, bosqich: "chiqmoqda" } });
    taymer(ketdi, ms);
  };
  const ketdi = () => {
    ozgart({ joriy: null });
    qara();
  };
  /** Trouble waits while nobody can read it, and then comes one after the other. */
  const qara = () => {
    const { joriy } = holat;
    if (joriy?.bosqich === "ochiq" && kutadimi(joriy)) {
      kutayotganlar.unshift(joriy);
      taymerniOl();
      ozgart({ joriy: null });
    }
    const [keyingi] = kutayotganlar;
    if (!keyingi || holat.joriy || kutadimi(keyingi)) return;
    kutayotganlar.shift();
    och(keyingi);
  };

  const och = (kapsula: Kapsula) => {
    const { turi, qiymat = null } = kapsula;
    const eski = holat.joriy?.bosqich === "ochiq" ? holat.joriy : null;
    const joriy: JoriyKapsula = {
      kalit: eski?.kalit ?? ++oxirgiKalit,
      turi,
      sarlavha: kapsula.sarlavha ?? KAPSULA_SARLAVHA[turi],
      kontekst: kapsula.kontekst === undefined ? KAPSULA_STANDART_KONTEKST[turi] : kapsula.kontekst,
      qiymat,
      muammo: kapsula.muammo ?? false,
      yozuv: kapsula.yozuv,
      shakl: kapsulaShakli(qiymat),
      boshlandi: eski?.boshlandi ?? muhit.hozir(),
      bosqich: "ochiq",
    };
    taymer(chiqar, kapsulaKorinishMs(joriy));
    ozgart({ joriy });
    muhit.titra(
      kapsulaTitrashi({
        platforma: muhit.platforma,
        almashtirish: eski != null,
        kamHarakat: muhit.kamHarakat(),
        turi,
      }),
    );
  };

  return {
    korsat(kapsula, soralgan) {
      if (soralgan !== undefined && soralgan < (kapsula.muammo ? muammoAvlodi : avlod)) return;
      const { joriy } = holat;
      const tugadi = (k: Kapsula) => !kapsula.muammo && k.yozuv != null && k.yozuv === kapsula.yozuv;
      kutayotganlar = kutayotganlar.filter((k) => !tugadi(k));
      const oqilyapti = joriy?.muammo && joriy.bosqich === "ochiq" && !tugadi(joriy);
      // One trouble never pushes another out of sight, and comes back after good news
      if (kutadimi(kapsula) || (kapsula.muammo && oqilyapti)) kutayotganlar.push(kapsula);
      else if (ruxsatmi(kapsula)) {
        if (oqilyapti) kutayotganlar.unshift(joriy);
        och(kapsula);
      }
    },
    yop(sozlama) {
      if (!sozlama?.darhol) return chiqar();
      avlod++;
      if (!sozlama.muammoQolsin) {
        muammoAvlodi = avlod;
        kutayotganlar = [];
      } else if (holat.joriy?.muammo) return;
      taymerniOl();
      if (holat.joriy) ozgart({ joriy: null });
      qara();
    },
    avlod: () => avlod,
    holat: () => holat,
    obuna(ish) {
      tinglovchilar.add(ish);
      return () => tinglovchilar.delete(ish);
    },
    qatlamQosh() {
      const id = ++oxirgiQatlam;
      qatlamlar.push(id);
      ozgart({ faolQatlam: id });
      return {
        id,
        ol() {
          const i = qatlamlar.indexOf(id);
          if (i < 0) return;
          qatlamlar.splice(i, 1);
          ozgart({ faolQatlam: qatlamlar.at(-1) ?? null });
        },
      };
    },
    yashir() {
      yashirinlar++;
      qara();
      return () => {
        yashirinlar--;
        qara();
      };
    },
    qara,
  };
}

/** Whether the user has asked the system for less motion. */
export const kapsulaKamHarakat = kamHarakatmi;

export const kapsulaVariantiJoriy = kapsulaVarianti("android");

/** The one store of the app. */
export const kapsulaDokon = kapsulaDokonYarat({
  variant: kapsulaVariantiJoriy,
  platforma: "android",
  hozir: vaqt.hozir,
  kamHarakat: kapsulaKamHarakat,
  titra: qurilma.titra,
  ruxsat: () => ilovaHolati.hozir() === "active",
});
ilovaHolati.tingla(kapsulaDokon.qara);

export const kapsulaKorsat: KapsulaDokoni["korsat"] = (kapsula, avlod) => kapsulaDokon.korsat(kapsula, avlod);
export const kapsulaYop: KapsulaDokoni["yop"] = (sozlama) => kapsulaDokon.yop(sozlama);
/** Read before a write begins and handed back with its toast. */
export const kapsulaAvlodi = (): number => kapsulaDokon.avlod();

/** Shows the toast of a finished write. Nothing that goes wrong here may turn the write into a failed one. */
export function kapsulaNatijada<T>(
  kapsula: ((natija: T) => Kapsula | null | undefined) | undefined,
  natija: T,
  korsat: (kapsula: Kapsula) => void,
): void {
  try {
    const k = kapsula?.(natija);
    if (k) korsat(k);
  } catch {
    // the write itself stands
  }
}
