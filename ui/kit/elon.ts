import { useEffect } from "react";
import { qurilma } from "@/platform/qurilma";

/**
 * Has a screen reader say a message when it appears or changes. The phone takes no notice of a live region that comes
 * up together with its text; in a browser the message's own `role="status"` speaks.
 */
export function useElon(matn: string | null | undefined): void {
  useEffect(() => {
    if (matn) qurilma.elonQil(matn);
  }, [matn]);
}
