import { useEffect, useState } from "react";
import { vaqt } from "@/platform/vaqt";
import { useSessiya } from "../session/turlar";
import { OFLAYN_ISIT_MAX, oflaynIsitilsinmi } from "./oflaynYollar";
import { onlaynYangilaRoyxat } from "./onlaynYangila";
import { useYuklash } from "./useYuklash";
import { oxirgiYozuv } from "./xotira";

/** Paths that one call keeps warm. */
export const OFLAYN_ISIT_UYALARI = OFLAYN_ISIT_MAX;

/** Cache trace → path → when it was last warm. For the run of the app. */
const isitilgan = new Map<string, Map<string, number>>();
let korilganYozuv = oxirgiYozuv();

function izXotirasi(iz: string): Map<string, number> {
  // A record saved since changes the figures of other pages, too
  if (korilganYozuv !== oxirgiYozuv()) isitilgan.clear();
  korilganYozuv = oxirgiYozuv();
  const bor = isitilgan.get(iz) ?? new Map<string, number>();
  isitilgan.set(iz, bor);
  return bor;
}

/** One path kept warm; a hook of its own, since their number is fixed. */
function useUya(yol: string | null, iz: string): void {
  const { holat, olingan } = useYuklash(yol, { fon: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new answer counts
  useEffect(() => {
    if (yol != null && holat === "tayyor") izXotirasi(iz).set(yol, vaqt.hozir());
  }, [yol, iz, holat, olingan]);
}

/** Loads ahead what a screen needs without a network, after everything that the user looks at. */
export function useOflaynIsit(yollar: readonly string[]): void {
  const iz = useSessiya().keshIzi ?? "";
  const kalit = [iz, ...yollar].join("\n");
  const kerakli = () => ({ kalit, yollar: oflaynIsitilsinmi(yollar, izXotirasi(iz), vaqt.hozir()) });
  // fixed while the set stays the same: a path that has become warm keeps its place
  const [tanlov, setTanlov] = useState(kerakli);
  if (tanlov.kalit !== kalit) setTanlov(kerakli());
  // The network is back, or the queue has sent records: all are looked at again, and what is fresh isn't asked for
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the paths
  useEffect(
    () =>
      onlaynYangilaRoyxat(
        {},
        { kerak: () => true, ish: async () => setTanlov({ kalit, yollar: [...yollar] }) },
      ),
    [kalit],
  );
  const uya = (n: number) => tanlov.yollar[n] ?? null;
  useUya(uya(0), iz);
  useUya(uya(1), iz);
  useUya(uya(2), iz);
  useUya(uya(3), iz);
  useUya(uya(4), iz);
  useUya(uya(5), iz);
  useUya(uya(6), iz);
  useUya(uya(OFLAYN_ISIT_UYALARI - 1), iz);
}
