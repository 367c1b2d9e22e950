import { useIlova } from "@/data/today/ilova";
import { useJoriyPartiyaId } from "@/data/today/kontekst";
import { formaBogKaliti } from "@/domain/trade/xaridQoldigi";
import { useJoyHolati } from "@/ui/nav/nav";

/**
 * What an expense belongs to when its form opens. It is taken once and held: a batch that closes meanwhile is told to
 * the user, never swapped for the next one. Null while today's data, which names the batch, is still on its way.
 */
export function useFormaBogi(
  bog: string | null | undefined,
  yonalish: string | null | undefined,
): string | null {
  const { data, holat } = useIlova();
  const joriyId = useJoriyPartiyaId();
  const [boshi, setBoshi] = useJoyHolati("bosh bog", bog || null);
  if (boshi != null) return boshi;
  if (data == null && holat !== "xato") return null;
  const topilgan = formaBogKaliti(null, joriyId, yonalish) ?? "UMUMIY";
  if (data != null) setBoshi(topilgan);
  return topilgan;
}
