import { sinov } from "./sinov";
import type { Klaviatura } from "./turlar";

const tinglovchilar = new Set<(tepa: number | null) => void>();

/** A browser makes room for its keyboard by itself, so only tests ever show one here. */
export const klaviatura: Klaviatura = {
  tingla(ish) {
    tinglovchilar.add(ish);
    return () => tinglovchilar.delete(ish);
  },
  yashir() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
};

if (sinov) {
  sinov.klaviatura = (boyi) => {
    for (const ish of tinglovchilar) ish(boyi > 0 ? innerHeight - boyi : null);
  };
}
