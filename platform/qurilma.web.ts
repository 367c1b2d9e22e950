import { qurilma as asl } from "./qurilma.ts";
import { sinov, sinovda } from "./sinov";
import type { Qurilma } from "./turlar";

const orqagaIshlar: (() => boolean)[] = [];

export const qurilma: Qurilma = sinovda("qurilma", {
  ...asl,
  titra: () => {},
  orqaga(ish) {
    orqagaIshlar.push(ish);
    return () => {
      const i = orqagaIshlar.lastIndexOf(ish);
      if (i >= 0) orqagaIshlar.splice(i, 1);
    };
  },
});

/** A closed window still stands while it fades, but takes no press: on the phone it is gone at once. */
const ochiqOynaBormi = () =>
  [...document.querySelectorAll('[aria-modal="true"]')].some(
    (oyna) => getComputedStyle(oyna).pointerEvents !== "none",
  );

if (sinov) {
  sinov.orqagaBos = () => {
    // As on the phone, an open dialog window takes the press before anything else does.
    if (ochiqOynaBormi()) {
      document.dispatchEvent(new KeyboardEvent("keyup", { key: "Escape" }));
      return true;
    }
    return [...orqagaIshlar].reverse().some((ish) => ish());
  };
}
