import { useEffect, useRef } from "react";
import { joriyBirlik } from "@/data/bugun/birlik";
import { useIlova } from "@/data/bugun/ilova";
import { useKontekst } from "@/data/bugun/kontekst";
import { kapsulaYop } from "./dokon";
import { kapsulaPartiyaAlmashdimi, type PartiyaJufti } from "./partiya";

/** Takes the toast away when the user goes to another unit, and drops those of writes still under way. */
export function KapsulaPartiyaKuzatuv(): null {
  const { tanlanganId } = useKontekst();
  const joriyId = joriyBirlik(useIlova().data?.birliklar ?? [], tanlanganId)?.id ?? null;
  const oldingi = useRef<PartiyaJufti>({ tanlanganId, joriyId });
  useEffect(() => {
    const keyingi = { tanlanganId, joriyId };
    if (kapsulaPartiyaAlmashdimi(oldingi.current, keyingi)) kapsulaYop({ darhol: true });
    oldingi.current = keyingi;
  }, [tanlanganId, joriyId]);
  return null;
}
