import type { Page } from "@playwright/test";

/** What a screen reader can't name or a wet thumb can't hit on the page; sheets over it are left out. */
export const boshqaruvXatolari = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const ENG_KICHIK = 48;
    const RAMKA = 2;
    const HOLAT = new Map([
      ["tab", "aria-selected"],
      ["radio", "aria-checked"],
      ["checkbox", "aria-checked"],
    ]);
    type Tugun = { return: Tugun; alternate?: Tugun; tag: number; memoizedProps: Record<string, unknown> };
    const HOST = 5;

    // No browser knows `hitSlop`: it stands in the component's properties, of which React keeps two versions
    const kengaytma = (x: Element, tomonlar: string[]): number => {
      const kalit = Object.keys(x).find((k) => k.startsWith("__reactFiber$"));
      let eng = 0;
      for (let f = (x as never)[kalit as never] as Tugun; f.return.tag !== HOST; f = f.return)
        for (const { memoizedProps: p } of [f.return, f.return.alternate ?? f.return]) {
          const h = p?.hitSlop as number | Record<string, number> | undefined;
          const jami = tomonlar.reduce((s, t) => s + ((typeof h === "number" ? h : h?.[t]) ?? 0), 0);
          eng = Math.max(eng, jami);
        }
      return eng;
    };

    const xatolar: string[] = [];
    for (const x of document.querySelectorAll<HTMLElement>(
      "[role=button],[role=link],[role=tab],[role=radio],[role=checkbox],[role=switch],input,textarea,[tabindex='0']",
    )) {
      if (!x.checkVisibility({ visibilityProperty: true })) continue;
      if (x.closest("[aria-hidden=true],[aria-modal=true],[role=presentation]")) continue;
      const kiritish = x.matches("input,textarea");
      const rol = x.getAttribute("role");
      const nom = (x.ariaLabel ?? x.textContent).replace(/\p{Co}/gu, "").trim();
      const holat = HOLAT.get(rol ?? "");
      // A field is entered through its whole box
      const joy = (kiritish && x.parentElement?.closest<HTMLElement>("[tabindex='-1']")) || x;
      // A page is drawn smaller as a whole to fit its room, a switch larger than the toolkit's
      const { width, height } = joy.getBoundingClientRect();
      const eni = Math.max(joy.offsetWidth, width) + kengaytma(joy, ["left", "right"]);
      const boyi = Math.max(joy.offsetHeight, height) + kengaytma(joy, ["top", "bottom"]);
      if (!nom) xatolar.push(`${x.outerHTML.slice(0, 200)} has no name`);
      else if (!rol && !kiritish) xatolar.push(`${nom} has no role`);
      else if (holat && !x.hasAttribute(holat)) xatolar.push(`${nom} has no state`);
      if (Math.min(eni, boyi + (kiritish ? RAMKA : 0)) < ENG_KICHIK - RAMKA)
        xatolar.push(`${nom}: ${eni}×${boyi}`);
    }
    return xatolar;
  });
