import { useRef, useState } from "react";
import { ApiXato } from "@/data/net/xato";
import { kripto } from "@/platform/kripto";
import { NAVBAT_KOD_BOSHQA_EGA } from "@/queue/boshqaEgaXato";
import { NavbatRadXato } from "@/queue/radXato";
import { type Kapsula, kapsulaAvlodi, kapsulaKorsat, kapsulaNatijada } from "@/ui/toast/dokon";
import {
  type IdempotentKalit,
  idempotentKalitYarat,
  idemTanaFarqmi,
  kalitOynasida,
  yozuvniYubor,
} from "./kalit";

export const FORMA_BOSHQA_EGA_MATN =
  "Yozuv SAQLANMADI — ilovaga boshqa foydalanuvchi kirgan. Kiritilgan maʼlumot ekranda qoldi; oʻz hisobingiz bilan qayta kiring.";
export const FORMA_TANA_FARQ_MATN =
  "Bu yozuv daftarda BOR (oldingi maʻlumot bilan). Yangi yozuv KIRITMANG — roʻyxatdan tekshiring, farq boʻlsa tuzatish kiriting. Bu boshqa, alohida yozuv boʻlsa — formani yopib qayta oching.";
export const FORMA_TARMOQ_AMAL = "Ulanish tiklangach tugmani yana bosing — takror yozilmaydi.";
export const FORMA_KUTILMAGAN_MATN =
  "Kutilmagan xato — yozuv saqlanmagan bo'lishi mumkin. Roʻyxatni tekshirib, tugmani yana bosing.";

/** The write stands and only what was to follow it failed: the message alone says so. */
export class YozuvdanKeyinXato extends Error {}

/** What a form shows under its button after a failed submit. */
export function yuborishXatosi(xato: unknown): string {
  if (xato instanceof YozuvdanKeyinXato) return xato.message;
  if ((xato as { kod?: unknown } | null)?.kod === NAVBAT_KOD_BOSHQA_EGA) return FORMA_BOSHQA_EGA_MATN;
  if (idemTanaFarqmi(xato)) return FORMA_TANA_FARQ_MATN;
  const saqlanmadi = () => `Yozuv SAQLANMADI — ${(xato as Error).message}`;
  if (xato instanceof NavbatRadXato) return saqlanmadi();
  if (!(xato instanceof ApiXato)) return FORMA_KUTILMAGAN_MATN;
  return xato.tarmoqmi ? `${saqlanmadi()}. ${FORMA_TARMOQ_AMAL}` : xato.message;
}

/** Lives as long as the form: closed and opened again it is another record. */
export function useIdempotentKalit(): IdempotentKalit {
  const [kalit] = useState(() => idempotentKalitYarat(kripto.uuid));
  return kalit;
}

export interface AmalHolati {
  band: boolean;
  xato: string | null;
  setXato: (xato: string | null) => void;
  /** Runs one action at a time; a press meanwhile does nothing. Never fails. */
  bajar: (ish: () => Promise<unknown>) => Promise<void>;
}

/** An action with its spinner and its error text; for loads too, since it opens no key window. */
export function useAmal(matni: (xato: unknown) => string): AmalHolati {
  const [band, setBand] = useState(false);
  const [xato, setXato] = useState<string | null>(null);
  // two taps in one frame both see the old state
  const ishlayapti = useRef(false);
  const bajar = async (ish: () => Promise<unknown>) => {
    if (ishlayapti.current) return;
    ishlayapti.current = true;
    setBand(true);
    setXato(null);
    try {
      await ish();
    } catch (e) {
      setXato(matni(e));
    }
    ishlayapti.current = false;
    setBand(false);
  };
  return { band, xato, setXato, bajar };
}

export interface YuborishSozlamasi<T> {
  /** The toast of a successful submit; null shows none. */
  kapsula?: (natija: T) => Kapsula | null;
}

export interface YuborishHolati extends Omit<AmalHolati, "bajar"> {
  yubor: <T>(ish: () => Promise<T>, sozlama?: YuborishSozlamasi<T>) => Promise<void>;
}

/** The submit of a form. Keys are taken inside the submit function. */
export function useYuborish(): YuborishHolati {
  const { band, xato, setXato, bajar } = useAmal(yuborishXatosi);
  const yubor: YuborishHolati["yubor"] = (ish, sozlama) =>
    bajar(async () => {
      const avlod = kapsulaAvlodi();
      const natija = await kalitOynasida(ish);
      kapsulaNatijada(sozlama?.kapsula, natija, (kapsula) => kapsulaKorsat(kapsula, avlod));
    });
  return { band, xato, setXato, yubor };
}

export interface YozuvSozlamasi<T> extends YuborishSozlamasi<T> {
  /** After the write is accepted or queued: reload, close the page. It can't fail the submit. */
  keyin?: (natija: T) => unknown;
}

export interface YozuvYuborish extends Omit<YuborishHolati, "yubor"> {
  /** Call it when what the form would send has changed, and after a refusal that asks for a changed write. */
  kalitYangila: () => void;
  yoz: <T>(yoz: (kalit: string) => Promise<T>, sozlama?: YozuvSozlamasi<T>) => Promise<void>;
}

/** The submit of a form with one write: the way to save a record. */
export function useYozuvYuborish(): YozuvYuborish {
  const kalit = useIdempotentKalit();
  const { band, xato, setXato, yubor } = useYuborish();
  return {
    band,
    xato,
    setXato,
    kalitYangila: kalit.yangila,
    yoz: (yoz, sozlama) => yubor(() => yozuvniYubor(kalit, yoz, sozlama?.keyin), sozlama),
  };
}
