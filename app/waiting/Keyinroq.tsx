import { type ReactNode, useEffect, useState } from "react";
import { useSessiya } from "@/data/session/turlar";
import { vaqt } from "@/platform/vaqt";

/** An outdated build, say, must be told of even while a server keeps the first page waiting. */
const SAHIFASIZ_MS = 1000;

let sahifaChizildi = false;

/**
 * As the app starts, mounts what stands beside the first page only once that page has been drawn; from then on at
 * once. Takes a function, since even to name a component loads its file.
 */
export function Keyinroq({ children }: { children: () => ReactNode }) {
  const ochildi = useSessiya().holat !== "yuklanmoqda";
  const [vaqti, setVaqti] = useState(() => sahifaChizildi);
  useEffect(() => {
    if (vaqti) return;
    const och = () => {
      sahifaChizildi = true;
      setVaqti(true);
    };
    return ochildi ? vaqt.kadrdanKeyin(och) : vaqt.taymer(och, SAHIFASIZ_MS);
  }, [ochildi, vaqti]);
  return vaqti && children();
}
