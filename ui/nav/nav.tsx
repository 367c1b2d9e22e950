import {
  createContext,
  Fragment,
  type ReactNode,
  type SetStateAction,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from "react";
import type { ScrollViewProps } from "react-native";
import { UshlagichKonteksti } from "@/data/cache/ushlagich";
import { bugungaQayt, davrniKunga } from "@/data/period/davr";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaKaliti } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { ilovaHolati } from "@/platform/ilovaHolati";
import { qurilma } from "@/platform/qurilma";
import { sinov } from "@/platform/sinov";
import { vaqt } from "@/platform/vaqt";
import { QulfDoirasi } from "@/ui/keyboard/qulf";
import type { TabKaliti } from "@/ui/theme/tokenlar";
import type { EkranMarshruti } from "./marshrut";
import type { Qoriqchi } from "./qoriqchi";
import { type SiljishKuzatuvi, siljishKuzatuvi } from "./siljish";
import {
  BARCHA_TABLAR,
  type Doira,
  type Joy,
  KUN_SONI,
  kunniQoy,
  type NavAmallari,
  type NavHolati,
  type NavXotirasi,
  navXotirasi,
  TANLOV,
} from "./xotira";

export { kontekstKaliti, tabSaqlansinmi } from "./xotira";

export type NavQiymati = NavHolati & NavAmallari;

const NavKonteksti = createContext<NavXotirasi | null>(null);

interface EkranDoirasi extends Doira {
  /** Draws the page once more, with nothing typed, or without what stands under these names. */
  yangidan: (nomlar?: readonly string[]) => void;
  siljish: SiljishKuzatuvi;
}
const DoiraKonteksti = createContext<EkranDoirasi | null>(null);

export function NavProvider({
  kalit,
  tablar = BARCHA_TABLAR,
  children,
}: {
  /** User and farm; a new one starts every stack anew. */
  kalit: string;
  tablar?: readonly TabKaliti[];
  children?: ReactNode;
}) {
  const [xotira, setXotira] = useState(() => navXotirasi(kalit, tablar));
  if (xotira.kalit !== kalit) setXotira(xotira.yangiKalit(kalit));
  const { tab } = useSyncExternalStore(xotira.tingla, xotira.ol);

  useLayoutEffect(() => {
    // Another user or farm starts on the whole period.
    if (kalit) bugungaQayt();
  }, [kalit]);
  useLayoutEffect(() => xotira.tablarQoy(tablar), [xotira, tablar]);
  useLayoutEffect(() => xotira.chizildi(tab), [xotira, tab]);
  useEffect(() => qurilma.orqaga(xotira.ortga), [xotira]);
  useEffect(() => {
    if (sinov) sinov.och = (marshrut) => xotira.amallar(null).och(marshrut as EkranMarshruti);
  }, [xotira]);

  return <NavKonteksti value={xotira}>{children}</NavKonteksti>;
}

function useXotira(): NavXotirasi {
  const xotira = useContext(NavKonteksti);
  if (!xotira) throw new Error("NavProvider yo'q");
  return xotira;
}

/** The operations alone: they stay the same while the screen lives, and a move of the user redraws nothing. */
export function useNavAmallar(): NavAmallari {
  const xotira = useXotira();
  const doira = useContext(DoiraKonteksti);
  const [amallar, setAmallar] = useState(() => ({ xotira, ...xotira.amallar(doira) }));
  if (amallar.xotira !== xotira) setAmallar({ xotira, ...xotira.amallar(doira) });
  return amallar;
}

export function useNavHolati(): NavHolati {
  const xotira = useXotira();
  return useSyncExternalStore(xotira.tingla, xotira.ol);
}

export function useNav(): NavQiymati {
  const holat = useNavHolati();
  const amallar = useNavAmallar();
  return { ...holat, ...amallar };
}

/** While the component is on screen, `ish` is asked before a press of the back button closes anything. */
export function useOrqagaQoriqchi(ish: Qoriqchi | null): void {
  const xotira = useXotira();
  const sora = useEffectEvent(() => ish?.() ?? false);
  const bor = ish != null;
  useEffect(() => {
    if (bor) return xotira.amallar(null).orqagaQoriqchiQosh(() => sora());
  }, [xotira, bor]);
}

/** What the forms of the page keep while it isn't drawn; null outside of every page. */
export function useJoySaqlangani(): Map<string, unknown> | null {
  return useContext(DoiraKonteksti)?.joy.saqlangan ?? null;
}

/**
 * From a form to the document that it made; back, when the answer names none:
 *
 *     hujjatga(id && { nom: "buyurtma", id });
 */
export function useHujjatga(): (marshrut: EkranMarshruti | "" | null | undefined) => void {
  const { almashtir, orqaga } = useNavAmallar();
  return (marshrut) => (marshrut ? almashtir(marshrut) : orqaga());
}

/** The title of the page, for what must be told once it has been left. */
export function useJoySarlavhasi(): () => string | null {
  const joy = useContext(DoiraKonteksti)?.joy;
  return () => joy?.sarlavha ?? null;
}

/** For the frames of pages. */
export function useSarlavhaQoy(sarlavha: string | null = null): void {
  const joy = useContext(DoiraKonteksti)?.joy;
  useLayoutEffect(() => {
    if (joy) joy.sarlavha = sarlavha;
  }, [joy, sarlavha]);
}

/** Until a press is answered its page stays as it is, overnight, too: only the same write once more can tell. */
export function useJoyniUshla(javobsiz: boolean): void {
  const joy = useContext(DoiraKonteksti)?.joy;
  useLayoutEffect(() => {
    if (!joy || !javobsiz) return;
    joy.javobsiz++;
    return () => {
      joy.javobsiz--;
    };
  }, [joy, javobsiz]);
}

/** The write that the page is there for. */
export function useJoyYuborishi() {
  const xotira = useContext(NavKonteksti);
  const doira = useContext(DoiraKonteksti);
  return {
    yubor: <T,>(ish: () => Promise<T>): Promise<T> => (xotira && doira ? xotira.yubor(doira, ish) : ish()),
    yuborilmoqdami: () => doira != null && xotira?.yuborilmoqdami(doira) === true,
    /** While `ish` lasts, `ayt` is called whenever the page is drawn anew. */
    qaytgandaAyt: async <T,>(ayt: () => void, ish: () => Promise<T>): Promise<T> => {
      doira?.joy.aytuvchilar.add(ayt);
      try {
        return await ish();
      } finally {
        doira?.joy.aytuvchilar.delete(ayt);
      }
    },
    /** The user has closed the page; one that is only covered comes back. */
    yopildimi: () => doira != null && xotira?.ochiqmi(doira) === false,
  };
}

/** Empties the forms of the page: what they hold was sent by an earlier drawing of it, and is saved. */
export function useJoyniTozala(): EkranDoirasi["yangidan"] {
  const doira = useContext(DoiraKonteksti);
  return (nomlar) => doira?.yangidan(nomlar);
}

function qoldir(joy: Joy | undefined, nom: string, holat: unknown, kerakmas: boolean): void {
  if (kerakmas) joy?.saqlangan.delete(nom);
  else joy?.saqlangan.set(nom, holat);
}

/**
 * State of a form that outlives its drawing: it is there again after a page opened on top, another tab or the PIN
 * lock, and gone once the user has left the form. Nothing is kept while `yuborilgan`: a form drawn anew must not
 * offer once more what is on its way, saved or perhaps saved.
 *
 * A value is kept as soon as it is set, drawn or not: a sheet closes as its button opens a page, a field is emptied as
 * its page loads anew, and an answer may come behind the PIN lock. One that comes later still leaves alone what was
 * typed into the new drawing.
 */
export function useJoyHolati<T>(nom: string, boshlangich: T | (() => T), yuborilgan = false) {
  const doira = useContext(DoiraKonteksti);
  const joy = doira?.joy;
  const [bosh] = useState<T>(boshlangich);
  const [holat, setHolat] = useState<T>(() =>
    joy?.saqlangan.has(nom) ? (joy.saqlangan.get(nom) as T) : bosh,
  );
  useLayoutEffect(
    () => qoldir(joy, nom, holat, yuborilgan || holat === bosh),
    [joy, nom, holat, bosh, yuborilgan],
  );
  const qoy = (yangi: SetStateAction<T>) => {
    const oxirgisi = !doira || doira.joy.chizilgan.size === 0 || doira.joy.chizilgan.has(doira);
    if (oxirgisi) {
      const oldingi = joy?.saqlangan.has(nom) ? (joy.saqlangan.get(nom) as T) : bosh;
      const keyingi = typeof yangi === "function" ? (yangi as (oldingi: T) => T)(oldingi) : yangi;
      qoldir(joy, nom, keyingi, yuborilgan || keyingi === bosh);
    }
    setHolat(yangi);
  };
  return [holat, qoy] as const;
}

/** The same for what is chosen, not typed: alone it doesn't hold a form on the day on which it was opened. */
export const useJoyTanlovi = <T,>(nom: string, boshlangich: T | (() => T)) =>
  useJoyHolati(TANLOV + nom, boshlangich);

/** The same for the number that is typed for today, and its note: the next morning they begin anew. */
export const useJoyKunSoni = <T,>(nom: string, boshlangich: T | (() => T), yuborilgan = false) =>
  useJoyHolati(KUN_SONI + nom, boshlangich, yuborilgan);

/**
 * For the body of a page: it is there again where it was scrolled to, after a page opened on top, another tab or the
 * PIN lock. `sur` scrolls there without animation.
 */
export function useJoySiljishi(
  sur: (y: number) => void,
): Required<Pick<ScrollViewProps, "onScroll" | "onContentSizeChange">> & { kutilganBoyi: () => number } {
  const siljish = useContext(DoiraKonteksti)?.siljish;
  useLayoutEffect(() => siljish?.tanaChizildi(), [siljish]);
  return {
    kutilganBoyi: () => siljish?.kutilganBoyi() ?? 0,
    onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
      siljish?.surildi(contentOffset.y, layoutMeasurement.height),
    onContentSizeChange(_eni, boyi) {
      const y = siljish?.osdi(boyi) ?? null;
      if (y == null) return;
      sur(y);
      // On the phone the first scroll may come before the content that it was meant for
      vaqt.kadrdanKeyin(() => sur(y));
    },
  };
}

/**
 * The day that a form writes for, null for today. With it a form keeps what was typed past midnight, too: as the
 * record of the day before.
 */
export function useJoyKuni(boshlangich: SanaKalit | null = null) {
  const joy = useContext(DoiraKonteksti)?.joy;
  useLayoutEffect(() => {
    if (joy) joy.formaKuni = boshlangich;
  }, [joy, boshlangich]);
  return useJoyHolati("kun", boshlangich);
}

/** Draws the page on top of the current tab. */
export function JoriyEkran({ chiz }: { chiz: (marshrut: EkranMarshruti, tab: TabKaliti) => ReactNode }) {
  const xotira = useXotira();
  const { joriy, tab } = useNavHolati();
  const joy = xotira.joy(joriy);
  return (
    <Ekran key={joy.raqam} joy={joy} tab={tab}>
      {chiz(joriy, tab)}
    </Ekran>
  );
}

interface EkranProps {
  joy: Joy;
  tab: TabKaliti;
  children: ReactNode;
}

function Ekran({ joy, tab, children }: EkranProps) {
  const xotira = useXotira();
  const bugun = useBugunKun();
  const [chizim, setChizim] = useState(0);
  const [doira] = useState<EkranDoirasi>(() => {
    kunniQoy(joy, bugun);
    const yangidan: EkranDoirasi["yangidan"] = (nomlar) => {
      for (const nom of nomlar ?? [...joy.saqlangan.keys()]) joy.saqlangan.delete(nom);
      if (!nomlar) joy.siljish = null;
      setChizim((oldin) => oldin + 1);
    };
    return { tab, joy, yangidan, siljish: siljishKuzatuvi(joy) };
  });
  useLayoutEffect(() => xotira.kirdi(doira), [xotira, doira]);
  useEffect(() => {
    for (const ayt of joy.aytuvchilar) ayt();
  }, [joy]);
  useLayoutEffect(() => davrniKunga(bugun), [bugun]);
  // What was typed before the phone was put away overnight stays with its day, PIN lock or not
  const qaytdi = useEffectEvent(() => {
    const kun = sanaKaliti(vaqt.hozir());
    if (joy.kun == null || kun <= joy.kun || joy.javobsiz > 0) return;
    if (!kunniQoy(joy, kun)) return;
    doira.siljish.qaytdi();
    setChizim((oldin) => oldin + 1);
  });
  useEffect(
    () =>
      ilovaHolati.tingla((holat) => {
        if (holat === "active") qaytdi();
        else doira.siljish.ketdi();
      }),
    [doira],
  );
  // A page looked at over midnight goes on with the new day; one in the background may come back by the PIN lock
  useLayoutEffect(() => {
    if (ilovaHolati.hozir() === "active") joy.kun = bugun;
  }, [joy, bugun]);
  return (
    <DoiraKonteksti value={doira}>
      <UshlagichKonteksti value={joy.ushlagich}>
        <QulfDoirasi>
          <Fragment key={chizim}>{children}</Fragment>
        </QulfDoirasi>
      </UshlagichKonteksti>
    </DoiraKonteksti>
  );
}
