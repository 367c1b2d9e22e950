import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { tarmoqXatosiXabarmi } from "@/data/net/xato";
import { XatoKarta } from "@/ui/kit/XatoKarta";

/**
 * Why a button stays closed over a stored copy that the server hasn't confirmed. Without a network the button says so
 * itself.
 */
export function KeshXatosi({ y }: { y: Omit<YuklashNatijasi<unknown>, "ornat"> }) {
  const xabar = y.xato ?? "Xato";
  if (!y.keshdan || y.holat !== "xato" || tarmoqXatosiXabarmi(xabar)) return null;
  return <XatoKarta xabar={xabar} onQayta={y.qayta} />;
}
