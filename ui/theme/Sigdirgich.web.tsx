import { type ReactNode, useLayoutEffect, useRef } from "react";

/** The width alone decides here. */
export const engKichikShrift = () => null;

interface Props {
  /** What the text around it says: a new text is fitted anew. */
  matn: ReactNode;
  engKichik: number;
  /** The text may take several lines, and has to fit into their height. */
  kopSatrli?: boolean;
}

/** An element's own widths come rounded, yet the browser also cuts a text that is a hair too wide. */
function sigmaydi(qator: HTMLElement): boolean {
  if (qator.scrollWidth > qator.clientWidth) return true;
  const matn = document.createRange();
  matn.selectNodeContents(qator);
  return matn.getBoundingClientRect().width > qator.getBoundingClientRect().width + 0.01;
}

/** Stands inside a text and shrinks it to its line, which the browser's toolkit leaves out. */
export function Sigdirgich({ matn, engKichik, kopSatrli = false }: Props) {
  const ichi = useRef<HTMLSpanElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text is measured, not read
  useLayoutEffect(() => {
    const qator = ichi.current?.parentElement;
    if (!qator) return;
    const sigdir = () => {
      let zoom = 1;
      // Untouched while it fits: after each write the browser would lay the whole page out again
      if (qator.style.zoom) qator.style.zoom = "";
      // Widths don't shrink quite evenly, so it takes a second step or a third.
      while ((kopSatrli ? qator.scrollHeight > qator.clientHeight : sigmaydi(qator)) && zoom > engKichik) {
        const ulush = kopSatrli ? 0.95 : (0.99 * qator.clientWidth) / qator.scrollWidth;
        zoom = Math.max(zoom * ulush, engKichik);
        qator.style.zoom = String(zoom);
      }
    };
    sigdir();
    // In the next frame: a size changed while sizes are being reported counts as an error.
    const kuzatuvchi = new ResizeObserver(() => requestAnimationFrame(sigdir));
    kuzatuvchi.observe(qator.parentElement ?? qator);
    // A font that comes late is wider than the one that stood in for it
    document.fonts.addEventListener("loadingdone", sigdir);
    return () => {
      kuzatuvchi.disconnect();
      document.fonts.removeEventListener("loadingdone", sigdir);
    };
  }, [matn, engKichik, kopSatrli]);
  return <span ref={ichi} hidden />;
}
