import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from "react";
import { bugungaQayt } from "@/data/period/davr";
import { qurilma } from "@/platform/qurilma";
import { sinov } from "@/platform/sinov";
import type { TabKaliti } from "@/ui/theme/tokenlar";
import type { EkranMarshruti } from "./marshrut";
import type { Qoriqchi } from "./qoriqchi";
import {
  BARCHA_TABLAR,
  type Doira,
  type Joy,
  type NavAmallari,
  type NavHolati,
  type NavXotirasi,
  navXotirasi,
} from "./xotira";

export { kontekstKaliti, tabSaqlansinmi } from "./xotira";

export type NavQiymati = NavHolati & NavAmallari;

const NavKonteksti = createContext<NavXotirasi | null>(null);
const DoiraKonteksti = createContext<Doira | null>(null);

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
  const bor = ish !== null;
  useEffect(() => {
    if (bor) return xotira.amallar(null).orqagaQoriqchiQosh(() => sora());
  }, [xotira, bor]);
}

/**
 * State of a form that outlives its drawing: it is there again after a page opened on top, another tab or the PIN
 * lock, and gone once the user has left the form. Nothing is kept while `yuborilgan`: a form drawn anew must not
 * offer once more what is on its way, saved or perhaps saved.
 */
export function useJoyHolati<T>(nom: string, boshlangich: T, yuborilgan = false) {
  const joy = useContext(DoiraKonteksti)?.joy;
  const [holat, setHolat] = useState(() => {
    const saqlangan = joy?.saqlangan;
    return saqlangan?.has(nom) ? (saqlangan.get(nom) as T) : boshlangich;
  });
  useLayoutEffect(() => {
    if (yuborilgan) joy?.saqlangan.delete(nom);
    else joy?.saqlangan.set(nom, holat);
  }, [joy, nom, holat, yuborilgan]);
  return [holat, setHolat] as const;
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

function Ekran({ joy, tab, children }: { joy: Joy; tab: TabKaliti; children: ReactNode }) {
  const xotira = useXotira();
  const [doira] = useState<Doira>(() => ({ tab, joy }));
  useLayoutEffect(() => xotira.kirdi(doira), [xotira, doira]);
  return <DoiraKonteksti value={doira}>{children}</DoiraKonteksti>;
}
