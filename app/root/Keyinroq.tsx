import { type ReactNode, useEffect, useState } from "react";
import { vaqt } from "@/platform/vaqt";

let sahifaChizildi = false;

/**
 * As the app starts, mounts what stands beside the first page only once that page has been drawn; from then on at
 * once. Takes a function, since even to name a component loads its file.
 */
export function Keyinroq({ children }: { children: () => ReactNode }) {
  const [vaqti, setVaqti] = useState(() => sahifaChizildi);
  useEffect(
    () =>
      vaqt.kadrdanKeyin(() => {
        sahifaChizildi = true;
        setVaqti(true);
      }),
    [],
  );
  return vaqti && children();
}
