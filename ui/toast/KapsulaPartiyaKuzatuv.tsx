import { useEffect, useRef } from "react";
import { joriyBirlik } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { kapsulaYop } from "./dokon";
import { kapsulaPartiyaAlmashdimi, type PartiyaJufti } from "./partiya";

/** Takes the toast away when the user goes to another unit. Of writes still under way it drops the good news only. */
export function KapsulaPartiyaKuzatuv(): null {
  const { tanlanganId } = useKontekst();
  const birliklar = useIlova().data?.birliklar ?? [];
  const joriyId = joriyBirlik(birliklar, tanlanganId)?.id ?? null;
  const idlar = birliklar.map((b) => b.id).join("\n");
  const oldingi = useRef<PartiyaJufti & { idlar: string }>({ tanlanganId, joriyId, idlar });
  useEffect(() => {
    const keyingi = { tanlanganId, joriyId, idlar };
    // A batch made just now becomes the current unit when the list brings it: the toast is about that batch
    const yangiPartiya = joriyId != null && !oldingi.current.idlar.split("\n").includes(joriyId);
    if (!yangiPartiya && kapsulaPartiyaAlmashdimi(oldingi.current, keyingi))
      kapsulaYop({ darhol: true, muammoQolsin: true });
    oldingi.current = keyingi;
  }, [tanlanganId, joriyId, idlar]);
  return null;
}
