import { Ushlagich } from "@/data/cache/ushlagich";
import type { SanaKalit } from "@/domain/core/turlar";
import { pastkiNavigatsiya, type TabKaliti } from "@/ui/theme/tokenlar";
import type { EkranMarshruti, EkranNomi } from "./marshrut";
import { type Qoriqchi, type QoriqchiRoyxati, qoriqchiRoyxati } from "./qoriqchi";
import type { Siljish } from "./siljish";
import { ildizYasa, oqimYakuniStegi, type Stek, saqlashdanKeyingiStek } from "./stek";
import { formami } from "./toplamlar";

export const BARCHA_TABLAR: readonly TabKaliti[] = pastkiNavigatsiya.map((t) => t.kalit);

/** What changes as the user moves about. */
export interface NavHolati {
  tab: TabKaliti;
  /** The page on top of the current tab. */
  joriy: EkranMarshruti;
  /** The page below it; null on the tab's root. */
  oldingi: EkranMarshruti | null;
  chuqurlik: number;
  /** The current tab holds a form, on top or below what was opened from it. */
  formali: boolean;
  /** The tabs that the user may see. */
  tablar: readonly TabKaliti[];
}

/**
 * What a screen can do. The operations act on the tab that the screen stands in, and do nothing once the screen is
 * gone: a late answer must not close the page that the user has opened since.
 */
export interface NavAmallari {
  och: (marshrut: EkranMarshruti) => void;
  orqaga: () => void;
  almashtir: (marshrut: EkranMarshruti) => void;
  /** `boshiga` takes that tab back to its root. */
  tabga: (tab: TabKaliti, boshiga?: boolean) => void;
  /** Opens a page right above the root of a tab, and closes the form that it was opened from. */
  tabdaOch: (tab: TabKaliti, marshrut: EkranMarshruti, asos?: EkranMarshruti) => void;
  oqimniYakunla: (nom: EkranNomi, marshrut: EkranMarshruti) => void;
  oynagaYakunla: (marshrut: EkranMarshruti, ildiz: EkranMarshruti | null) => void;
  /**
   * Pages for the tab once the user has gone to another farm, whose stacks begin anew. Call it before the switch: the
   * old farm's screens reach nothing afterwards. False when the user has left the page meanwhile: don't switch then.
   */
  keyingigaTopshir: (kontekst: string, marshrutlar: readonly EkranMarshruti[]) => boolean;
  orqagaQoriqchiQosh: (ish: Qoriqchi) => () => void;
}

/** The place of a page on its stack; it stays the same while the page only gets new parameters. */
export interface Joy {
  raqam: number;
  /** Its drawings on screen: the PIN lock, say, takes a page off and draws it anew. */
  chizilgan: Set<Doira>;
  /** What was typed into its forms, by name, for as long as they aren't drawn. */
  saqlangan: Map<string, unknown>;
  /** Null at its top. */
  siljish: Siljish | null;
  /** The day on which it was drawn last. */
  kun: SanaKalit | null;
  /** The day that its form begins with: null for today, undefined where it names none. */
  formaKuni: SanaKalit | null | undefined;
  /** The title that it was drawn with last. */
  sarlavha: string | null;
  /** How many presses of its forms wait for their answer, or have got none. */
  javobsiz: number;
  /** Of records on their way whose forms are free for the next one: tells the user who comes back to the page. */
  aytuvchilar: Set<() => void>;
  /** Keeps what it shows while a press of its form has no answer. */
  ushlagich: Ushlagich;
}

/** So begin the names of what `useJoyTanlovi` and `useJoyKunSoni` keep. */
export const TANLOV = "tanlov ";
export const KUN_SONI = "kun soni ";

/** One drawn screen. */
export interface Doira {
  tab: TabKaliti;
  joy: Joy;
}

export interface NavXotirasi {
  kalit: string;
  ol: () => NavHolati;
  tingla: (ish: () => void) => () => void;
  joy: (marshrut: EkranMarshruti) => Joy;
  /** A screen has been drawn; the answer takes it off again. */
  kirdi: (doira: Doira) => () => void;
  amallar: (doira: Doira | null) => NavAmallari;
  /** The page is open, drawn or not. */
  ochiqmi: (doira: Doira) => boolean;
  /** Sends what the page is there for: closed meanwhile and opened anew, the page is the same and waits for it. */
  yubor: <T>(doira: Doira, ish: () => Promise<T>) => Promise<T>;
  yuborilmoqdami: (doira: Doira) => boolean;
  /** The hardware back button; false leaves the press to the system. */
  ortga: () => boolean;
  tablarQoy: (tablar: readonly TabKaliti[]) => void;
  /** The tab that is on screen now, for callers outside every page. */
  chizildi: (tab: TabKaliti) => void;
  /** The navigator of another user or farm. What the old one's screens still do touches only the old one. */
  yangiKalit: (kalit: string) => NavXotirasi;
}

/** User and farm as one text. */
export function kontekstKaliti(userId: string, xojalikId: string): string {
  return `${userId}:${xojalikId}`;
}

/** The tab stays when the same user goes to another farm. */
export function tabSaqlansinmi(eski: string | null, yangi: string | null): boolean {
  if (!eski?.includes(":") || !yangi?.includes(":")) return false;
  return eski.split(":")[0] === yangi.split(":")[0];
}

const kunliYozuvmi = (holat: unknown): holat is { kun: SanaKalit | null } =>
  typeof holat === "object" && holat != null && "kun" in holat;

/**
 * A page is about to be drawn. What was typed into it on another day stays that day's: it comes back with the day,
 * which the form keeps by `useJoyKuni` or as `kun` among its fields. The single number of a day names none, and goes.
 * False where that changes nothing: a page on the screen can stay as it is.
 */
export function kunniQoy(joy: Joy, bugun: SanaKalit): boolean {
  const { saqlangan, kun, formaKuni } = joy;
  joy.kun = bugun;
  if (kun == null || kun === bugun) return false;
  let ozgardi = false;
  for (const [nom, holat] of [...saqlangan]) {
    if (nom.startsWith(KUN_SONI)) saqlangan.delete(nom);
    else if (kunliYozuvmi(holat) && holat.kun == null) saqlangan.set(nom, { ...holat, kun });
    else continue;
    ozgardi = true;
  }
  const yozilgan = [...saqlangan.keys()].some((nom) => !nom.startsWith(TANLOV));
  // biome-ignore lint/plugin: undefined is a form that names no day
  if (formaKuni !== null || !yozilgan || saqlangan.has("kun")) return ozgardi;
  saqlangan.set("kun", kun);
  return true;
}

let oxirgiRaqam = 0;

export function navXotirasi(
  kalit: string,
  boshTablar: readonly TabKaliti[] = BARCHA_TABLAR,
  boshTab: TabKaliti = "bugun",
  qoriqchilar: QoriqchiRoyxati = qoriqchiRoyxati(),
  topshirilgan: readonly EkranMarshruti[] = [],
): NavXotirasi {
  const tinglovchilar = new Set<() => void>();
  const joylar = new WeakMap<EkranMarshruti, Joy>();
  /** Pages whose own write is on its way, with the route that opens them again. */
  const yoldagilar = new Map<Joy, string>();
  let tablar = boshTablar;
  let tab = boshTab;
  let chizilganTab = boshTab;
  let steklar = Object.fromEntries(
    BARCHA_TABLAR.map((t) => [t, [ildizYasa(), ...(t === boshTab ? topshirilgan : [])]]),
  ) as unknown as Record<TabKaliti, Stek>;
  /** Meant for one context alone. */
  let topshiriq: { kontekst: string; marshrutlar: readonly EkranMarshruti[] } | null = null;
  let holat = korinish();

  function korinish(): NavHolati {
    const stek = steklar[tab];
    return {
      tab,
      joriy: stek.at(-1)!,
      oldingi: stek.at(-2) ?? null,
      chuqurlik: stek.length,
      formali: stek.some(formami),
      tablar,
    };
  }

  function ozgartir(yangiTab: TabKaliti, yangiSteklar: Partial<Record<TabKaliti, Stek>> = {}) {
    tab = yangiTab;
    steklar = { ...steklar, ...yangiSteklar };
    holat = korinish();
    for (const ish of [...tinglovchilar]) ish();
  }

  const yolKaliti = (t: TabKaliti, marshrut: EkranMarshruti) => JSON.stringify([t, marshrut]);
  const marshruti = ({ tab: t, joy: j }: Doira) => steklar[t].find((m) => joylar.get(m) === j);
  /** A page that was closed while its write is on its way: opened anew it is that page. */
  const yoldagisi = (yol: string) =>
    [...yoldagilar.keys()].find((j) => yoldagilar.get(j) === yol && !marshruti({ tab, joy: j }));

  function joy(marshrut: EkranMarshruti): Joy {
    let j = joylar.get(marshrut);
    if (!j) {
      j = yoldagisi(yolKaliti(tab, marshrut)) ?? {
        raqam: ++oxirgiRaqam,
        chizilgan: new Set(),
        saqlangan: new Map(),
        siljish: null,
        kun: null,
        formaKuni: undefined,
        sarlavha: null,
        javobsiz: 0,
        aytuvchilar: new Set(),
        ushlagich: new Ushlagich(),
      };
      joylar.set(marshrut, j);
    }
    return j;
  }

  const ustki = (t: TabKaliti) => steklar[t].at(-1)!;
  // Callers may open one and the same record twice: a copy gives each page a place of its own.
  const nusxa = (marshrut: EkranMarshruti): EkranMarshruti => ({ ...marshrut });
  const boshi = (stek: Stek): Stek => {
    const ildiz = stek[0]!;
    return ildiz.nom === "ildiz" && Object.keys(ildiz).length === 1 ? [ildiz] : [ildizYasa()];
  };

  function amallar(doira: Doira | null): NavAmallari {
    const korinadimi = () => !doira || doira.joy.chizilgan.size > 0;
    // What counts is the page's place, not its drawing: behind another tab or the PIN lock it may still close itself
    const ustidami = () => !doira || joylar.get(ustki(doira.tab)) === doira.joy;
    const tirikmi = () => korinadimi() || ustidami();
    /** Drawn anew while a day's number was on its way, the page holds the next one. */
    const keyingisiTerilgan = () =>
      doira != null &&
      !doira.joy.chizilgan.has(doira) &&
      [...doira.joy.saqlangan.keys()].some((nom) => nom.startsWith(KUN_SONI));
    const joriyTab = () => doira?.tab ?? chizilganTab;
    const stekda = (ish: (stek: Stek) => Stek) => {
      if (!tirikmi()) return;
      const t = joriyTab();
      ozgartir(tab, { [t]: ish(steklar[t]) });
    };
    const otsaBoladi = (t: TabKaliti) =>
      (korinadimi() || (ustidami() && doira?.tab === tab)) && tablar.includes(t);

    return {
      och: (m) => stekda((stek) => [...stek, nusxa(m)]),
      orqaga: () => stekda((stek) => (stek.length > 1 ? stek.slice(0, -1) : stek)),
      almashtir: (m) =>
        stekda((stek) => {
          const yangi = nusxa(m);
          const eski = stek.at(-1)!;
          if (eski.nom === yangi.nom) joylar.set(yangi, joy(eski));
          return [...stek.slice(0, -1), yangi];
        }),
      tabga(t, boshiga = false) {
        if (otsaBoladi(t)) ozgartir(t, boshiga ? { [t]: boshi(steklar[t]) } : {});
      },
      tabdaOch(t, m, asos) {
        if (!otsaBoladi(t)) return;
        const dan = joriyTab();
        const qolgani = formami(ustki(dan)) ? steklar[dan].slice(0, -1) : steklar[dan];
        const ildiz = asos ? nusxa(asos) : boshi(steklar[t])[0]!;
        ozgartir(t, {
          [dan]: qolgani.length > 0 ? qolgani : [ildizYasa()],
          [t]: m.nom === "ildiz" ? [ildiz] : [ildiz, nusxa(m)],
        });
      },
      oqimniYakunla(nom, m) {
        if (!keyingisiTerilgan()) stekda((stek) => oqimYakuniStegi(stek, nom, nusxa(m)));
      },
      oynagaYakunla: (m, ildiz) =>
        stekda((stek) => saqlashdanKeyingiStek(stek, nusxa(m), ildiz && nusxa(ildiz))),
      keyingigaTopshir(kontekst, marshrutlar) {
        if (!korinadimi()) return false;
        topshiriq = { kontekst, marshrutlar: marshrutlar.map(nusxa) };
        return true;
      },
      orqagaQoriqchiQosh: qoriqchilar.qosh,
    };
  }

  return {
    kalit,
    ol: () => holat,
    tingla(ish) {
      tinglovchilar.add(ish);
      return () => tinglovchilar.delete(ish);
    },
    joy,
    kirdi(doira) {
      doira.joy.chizilgan.add(doira);
      return () => {
        doira.joy.chizilgan.delete(doira);
      };
    },
    amallar,
    ochiqmi: (doira) => marshruti(doira) != null,
    async yubor(doira, ish) {
      const marshrut = marshruti(doira);
      if (marshrut) yoldagilar.set(doira.joy, yolKaliti(doira.tab, marshrut));
      try {
        return await ish();
      } finally {
        yoldagilar.delete(doira.joy);
      }
    },
    yuborilmoqdami: ({ joy: j }) => yoldagilar.has(j),
    ortga() {
      if (qoriqchilar.sora()) return true;
      if (steklar[tab].length > 1) ozgartir(tab, { [tab]: steklar[tab].slice(0, -1) });
      else if (tab === "bugun") return false;
      else ozgartir("bugun");
      return true;
    },
    tablarQoy(yangi) {
      if (yangi.join("|") === tablar.join("|")) return;
      tablar = yangi;
      ozgartir(yangi.includes(tab) ? tab : "bugun");
    },
    chizildi(t) {
      chizilganTab = t;
    },
    yangiKalit(yangi) {
      const shuKishi = tabSaqlansinmi(kalit, yangi);
      const keyingilar = shuKishi && topshiriq?.kontekst === yangi ? topshiriq.marshrutlar : [];
      return navXotirasi(yangi, tablar, shuKishi ? tab : "bugun", qoriqchilar, keyingilar);
    },
  };
}
