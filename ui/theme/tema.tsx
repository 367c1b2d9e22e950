import { createContext, type ReactNode, useContext, useEffect, useSyncExternalStore } from "react";
import type { TextStyle } from "react-native";
import { ekran } from "@/platform/ekran";
import { sinov } from "@/platform/sinov";
import { navPanelKuzatuv, navPanelUslubi } from "./navPanel";
import { type TemaRanglari, type TemaRejimi, temaRang } from "./ranglar";
import { rejimXotirasi } from "./rejimXotirasi";
import { type TemaUslublari, temaUslublari } from "./uslublar";
import { type MaketShriftNomi, maketShrift, maketShriftOilasi, tizimShriftOilasi } from "./yozuvlar";

export interface TemaQiymati {
  rejim: TemaRejimi;
  /** Colours of the mode. */
  r: TemaRanglari;
  /** Shared styles of the mode. */
  u: TemaUslublari;
  setRejim: (rejim: TemaRejimi) => void;
  /** Symbols of the system bars. */
  statusBar: "light" | "dark";
}

function qiymat(rejim: TemaRejimi, setRejim: TemaQiymati["setRejim"]): TemaQiymati {
  return {
    rejim,
    r: temaRang[rejim],
    u: temaUslublari(rejim),
    setRejim,
    statusBar: rejim === "yorug" ? "dark" : "light",
  };
}

const TemaKonteksti = createContext(qiymat("yorug", () => {}));

export function useTema(): TemaQiymati {
  return useContext(TemaKonteksti);
}

const xotira = rejimXotirasi();
/** Reads the stored mode; called once, as the app loads. */
export const temaniOqi = xotira.boshla;

/** Draws nothing until the mode is known, so that nobody sees a flash of the wrong one. */
export function TemaProvider({ children }: { children: ReactNode }) {
  const rejim = useSyncExternalStore(xotira.tingla, xotira.ol);
  useEffect(() => {
    if (sinov) sinov.tema = xotira.qoy;
  }, []);
  useEffect(() => {
    if (rejim) ekran.sxema(rejim === "yorug" ? "light" : "dark");
  }, [rejim]);
  if (!rejim) return null;
  return <TemaKonteksti value={qiymat(rejim, xotira.qoy)}>{children}</TemaKonteksti>;
}

/** Keeps the system bars and the system's own background in the colours of the mode. */
export function TemaStatusBar() {
  const { r, statusBar } = useTema();
  useEffect(() => navPanelUslubi(statusBar, r.sahifa), [statusBar, r.sahifa]);
  useEffect(() => navPanelKuzatuv(), []);
  return null;
}

/** A text style of `maketShrift`; the caller adds the colour. */
export function maketMatn(nom: MaketShriftNomi): TextStyle {
  const y = maketShrift[nom];
  const uslub: TextStyle = { fontSize: y.olcham, fontVariant: ["tabular-nums"] };
  if (y.display) {
    uslub.fontFamily = y.ogirlik === "800" ? maketShriftOilasi.displayKuchli : maketShriftOilasi.displayQalin;
  } else {
    uslub.fontFamily = tizimShriftOilasi;
    uslub.fontWeight = y.ogirlik;
  }
  if (y.katta) uslub.textTransform = "uppercase";
  if (y.harfOraliq !== undefined) uslub.letterSpacing = y.harfOraliq;
  return uslub;
}
