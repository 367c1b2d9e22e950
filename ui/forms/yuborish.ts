import { useContext, useEffect, useEffectEvent, useRef, useState } from "react";
import type { AsosTekshiruvi } from "@/data/cache/asos";
import { UshlagichKonteksti } from "@/data/cache/ushlagich";
import { javobsizlari } from "@/data/net/javobsizlar";
import { type ApiXato, yozuvRadEtildimi } from "@/data/net/xato";
import { useSessiya } from "@/data/session/turlar";
import { kripto } from "@/platform/kripto";
import { navbatKalit } from "@/queue/ega";
import { useQulfla } from "@/ui/keyboard/qulf";
import { type AmalHolati, useAmal } from "@/ui/kit/useAmal";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useJoyniTozala, useJoyniUshla, useJoySaqlangani, useJoyYuborishi } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { type Kapsula, kapsulaAvlodi, kapsulaNatijada } from "@/ui/toast/dokon";
import { type IdempotentKalit, idempotentKalitYarat, kalitOynasida } from "./kalit";
import { type KetganSozlamasi, useKetgan } from "./ketgan";
import {
  javobsizmi,
  type Yozuv,
  type YozuvBosqichlari,
  YozuvKalitlari,
  type YozuvTuri,
  yozuvniBajar,
} from "./yozuvKalitlari";

/** Lives as long as the form: closed and opened again it is another record. */
export function useIdempotentKalit(): IdempotentKalit {
  const [kalit] = useState(() => idempotentKalitYarat(kripto.uuid));
  return kalit;
}

export interface YuborishSozlamasi<T> {
  /** The toast of a successful submit; null shows none. */
  kapsula?: (natija: T) => Kapsula | null;
}

export interface YuborishHolati extends Omit<AmalHolati, "bajar"> {
  yubor: <T>(ish: () => Promise<T>, sozlama?: YuborishSozlamasi<T>) => Promise<void>;
}

/** The submit of a form. Keys are taken inside the submit function. */
export function useYuborish(sozlama?: KetganSozlamasi): YuborishHolati {
  const { band, xato, setXato, bajar } = useAmal(yuborishXatosi);
  const ketgan = useKetgan(sozlama);
  const yubor: YuborishHolati["yubor"] = (ish, { kapsula } = {}) =>
    bajar(async () => {
      const avlod = kapsulaAvlodi();
      const natija = await kalitOynasida(ish).catch((x) => {
        ketgan.saqlanmadi(x, avlod);
        throw x;
      });
      ketgan.saqlandi();
      kapsulaNatijada(kapsula, natija, (k) => ketgan.korsat(k, avlod));
    });
  return { band, xato, setXato, yubor };
}

export interface YozuvSozlamasi<T> extends YuborishSozlamasi<T>, YozuvBosqichlari<T> {
  /** The form's own words for a failure; null leaves the usual ones. */
  xatoMatni?: (xato: unknown) => string | null;
  /** For a write that replaces what the page shows: sees to it that nobody has changed that since. */
  asos?: AsosTekshiruvi;
}

export interface YozuvYuborish extends Omit<YuborishHolati, "yubor"> {
  /**
   * The last press went unanswered: the write may stand. Where only the same write again can tell (a password, a
   * login), the fields stay closed meanwhile.
   */
  noaniq: boolean;
  yoz: <T>(yozuv: Yozuv, yubor: (kalit: string) => Promise<T>, sozlama?: YozuvSozlamasi<T>) => Promise<void>;
  /** Only for a form that stays mounted between two records, such as a sheet: call it when it opens. */
  boshqaYozuv: () => void;
  /** For a page that finds the record of a lost answer in its list: it is saved, and the same again is another one. */
  unut: (yozuv: Pick<Yozuv, "yol" | "nishon">) => void;
}

export interface YozuvHookSozlamasi {
  /** For a write that, once refused, has to take a new key even unchanged. */
  radYangilar?: boolean;
  /** Equal ones follow each other, as crates on the scale: a form opened anew takes none for a lost one. */
  takrorlanadi?: boolean;
  /**
   * The write that the page is there for; as a rule it closes with it. Its keys then live as long as what
   * `useJoyHolati` keeps: a form drawn anew waits for the press that is on its way, repeats a lost one under its key,
   * and is empty once the record is saved. A name where the page has two such writes.
   */
  forma?: boolean | string;
  /**
   * Where the page stays open, and more than this record is typed on it: the names under which `useJoyHolati` keeps the
   * record. Saved behind the PIN lock, it takes only these along.
   */
  maydonlar?: readonly string[];
  /** For a form whose draft outlives the page: in place of the page's, the keys that `useQoralama` keeps with it. */
  qoralama?: Map<string, unknown>;
  /** Names the record in the toasts, where it isn't the one that the page's title tells of. */
  nomi?: string;
  /** The page closes with the write: nothing can be typed meanwhile. As a rule so for `forma` and `qoralama`. */
  yopadi?: boolean;
}

/** The keys of a form's writes, and the place where they outlive its drawing. */
function useKalitlar(tur: YozuvTuri, yopadi: boolean, sozlama: YozuvHookSozlamasi) {
  const { radYangilar = false, takrorlanadi = false, forma = false, maydonlar, qoralama } = sozlama;
  const { men, xojalikId } = useSessiya();
  const joy = useJoySaqlangani();
  const turganmi = useTurganmi();
  const sahifa = useContext(UshlagichKonteksti);
  const saqlangan = qoralama ?? (forma ? joy : null);
  // What is there for more than this record goes on with it
  const ushlagich = saqlangan && !maydonlar ? sahifa : null;
  const nom = `yozuv kalitlari ${forma}`;
  const [kalitlar] = useState(() => {
    const bor = saqlangan?.get(nom) as YozuvKalitlari | undefined;
    const javobsizlar = takrorlanadi ? undefined : javobsizlari(navbatKalit(men, xojalikId));
    return bor ?? new YozuvKalitlari(tur, kripto.uuid, radYangilar, javobsizlar);
  });
  return {
    kalitlar,
    saqlanadimi: saqlangan != null,
    saqla: () => {
      saqlangan?.set(nom, kalitlar);
      ushlagich?.ushla();
    },
    boshat: () => ushlagich?.boshat(),
    /** The record is saved: a page that stays open keeps what else was typed into it. */
    tugat: () => {
      if (turganmi() || !yopadi || maydonlar) saqlangan?.delete(nom);
      else saqlangan?.clear();
    },
  };
}

/** The request of a press. `yoldami` tells until its answer; `band` lasts until the page has shown that. */
function useSorov(sahifaniki: boolean) {
  const sahifa = useJoyYuborishi();
  const yolda = useRef(false);
  return {
    yoldami: () => yolda.current || sahifa.yuborilmoqdami(),
    yubor: <T>(ish: () => Promise<T>): Promise<T> => {
      yolda.current = true;
      return (sahifaniki ? sahifa.yubor(ish) : ish()).finally(() => {
        yolda.current = false;
      });
    },
  };
}

/**
 * The way to save a record. One hook for each kind of write of a page; it sees to the key, the busy button, the
 * error text and the toast:
 *
 *     const { band, xato, yoz } = useYozuvYuborish("qoshadi");
 *     const saqla = () => {
 *       const tana: YangiOmborTanasi = { nom, turi };
 *       const yozuv = { yol: "/ombor/omborlar", tana };
 *       return yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), {
 *         keyin: orqaga,
 *         kapsula: () => saqlashKapsulasi({ bolim: "Ombor" }),
 *       });
 *     };
 *
 * The body has a type in data/, by which the sample server reads it, too: a misspelt field is no lost note.
 *
 * "qoyadi" for a write that sets values, "qoshadi" for one that adds or moves something. A write that may wait in
 * the queue goes through its sender, and the toast tells the sender's whole answer:
 *
 *     yoz(yozuv, (kalit) => post({ ...yozuv, marshrut: "/savdo", kalit, korinish }), {
 *       kapsula: (natija) => saqlashKapsulasi({ bolim: "Savdo", ...natija }),
 *     });
 *
 * A refusal that the user can confirm goes to `rad`.
 */
export function useYozuvYuborish(tur: YozuvTuri, sozlama: YozuvHookSozlamasi = {}): YozuvYuborish {
  const { forma = false, maydonlar, nomi, qoralama } = sozlama;
  const yopadi = sozlama.yopadi ?? (forma !== false || qoralama != null);
  const { kalitlar, ...joyi } = useKalitlar(tur, yopadi, sozlama);
  const sorov = useSorov(forma !== false && yopadi);
  const tozala = useJoyniTozala();
  const turganmi = useTurganmi();
  const { band, xato, setXato, bajar } = useAmal(yuborishXatosi);
  const [noaniq, setNoaniq] = useState(false);
  // Drawn anew, a page that stays open is emptied by the answer of the press before, too
  const [davomi] = useState(() => !maydonlar && kalitlar.kutilayotgan != null);
  useQulfla(band && (yopadi || davomi));
  // A form whose keys are kept finds its press again
  useJoyniUshla((band || noaniq) && !joyi.saqlanadimi);
  const ketgan = useKetgan({
    ahvol: () => {
      if (tur === "qoyadi") return null;
      if (band) return sorov.yoldami() ? "yolda" : null;
      return noaniq ? "noaniq" : null;
    },
    nomi,
    kalit: () => kalitlar.oxirgi,
  });

  const kut = (urinish: () => Promise<void>, xatoMatni?: (xato: unknown) => string | null) =>
    bajar(async () => {
      try {
        await urinish();
        setNoaniq(false);
      } catch (x) {
        setNoaniq(javobsizmi(x, noaniq));
        throw x;
      }
    }, xatoMatni);
  const davomEt = useEffectEvent(() => {
    const urinish = kalitlar.kutilayotgan;
    // What is to follow was handed in by the drawing that is gone: this one would offer the record once more
    if (urinish) void kut(() => urinish.then(() => tozala(maydonlar)));
  });
  useEffect(() => davomEt(), []);

  const yoz: YozuvYuborish["yoz"] = (yozuv, yubor, { kapsula, xatoMatni, asos, rad, ...bosqichlar } = {}) =>
    kut(() => {
      const avlod = kapsulaAvlodi();
      let ketganga: Kapsula | null = null;
      const jonat = async (kalit: string, javobsiz: boolean) => {
        const sora = async () => {
          const asosEskirdi = await asos?.(noaniq && javobsiz).catch((x) => {
            // Over the record as it is by now, the very same is another write
            if (yozuvRadEtildimi(x)) kalitlar.unut(yozuv);
            throw x;
          });
          const javob = await yubor(kalit);
          asosEskirdi?.();
          return javob;
        };
        const boshQaytadi = tur === "qoshadi" && !joyi.saqlanadimi;
        const natija = await sorov.yubor(boshQaytadi ? () => ketgan.yolda(sora) : sora);
        ketganga = ketgan.saqlandi();
        joyi.tugat();
        return natija;
      };
      // A page that has been left shows no dialog, and no text under its button
      const radi = (x: ApiXato) => turganmi() && (rad?.(x) ?? false);
      // Where the page shows by closing that it is saved, whoever has closed it meanwhile is told, too
      const saqlandi = kapsula ?? (() => (yopadi ? ketganga : null));
      joyi.saqla();
      const urinish = yozuvniBajar(kalitlar, yozuv, jonat, { ...bosqichlar, rad: radi }, (natija) =>
        kapsulaNatijada(saqlandi, natija, (k) => ketgan.korsat(k, avlod)),
      );
      return kalitlar.kuzat(
        urinish.then(joyi.boshat, (x) => {
          if (!javobsizmi(x, noaniq)) joyi.boshat();
          ketgan.saqlanmadi(x, avlod);
          throw x;
        }),
      );
    }, xatoMatni);
  const yangidan = () => {
    joyi.boshat();
    setNoaniq(false);
    setXato(null);
  };
  const boshqaYozuv = () => {
    kalitlar.boshqaYozuv();
    yangidan();
  };
  const unut: YozuvYuborish["unut"] = (yozuv) => {
    kalitlar.unut(yozuv);
    yangidan();
  };
  return { band, xato, setXato, noaniq, yoz, boshqaYozuv, unut };
}
