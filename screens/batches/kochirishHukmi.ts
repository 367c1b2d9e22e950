import { sonMatn } from "@/domain/core/son";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** What the typed figures of a move amount to, held against the live heads where these are known. */
export function kochirishHukmi({ bosh, vazn, tirik }: { bosh: string; vazn: string; tirik: number | null }) {
  const [boshi, vazni] = [maydonniOqi(bosh, 0), maydonniOqi(vazn, 3)];
  const soni = boshi.ok ? (boshi.qiymat ?? null) : null;
  const ortiqcha = soni == null || tirik == null ? 0 : soni - tirik;
  return {
    bosh: soni,
    vaznKg: vazni.ok ? (vazni.qiymat ?? null) : null,
    boshXatosi: ortiqcha > 0 ? `Qoldiqdan ${sonMatn(ortiqcha)} bosh ko'p` : null,
    tayyor: soni != null && soni > 0 && ortiqcha <= 0 && vazni.ok,
  };
}
