import { kassaMinusOgohi } from "@/domain/trade/tolov";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { BoshlangichQoldiqTugmasi } from "./BoshlangichQoldiqTugmasi";
import type { KassaMinusOgohiProps } from "./turlar";

/** Warns that an amount would leave the chosen cash desk below zero. */
export function KassaMinusOgohi({ kassalar, kassaId, summaTiyin, sana }: KassaMinusOgohiProps) {
  const kassa = kassalar.find(({ id }) => id === kassaId);
  const matn = kassaMinusOgohi(summaTiyin, kassa?.qoldiqTiyin);
  if (matn == null) return null;
  return (
    <>
      <XabarQatori turi="ogoh" matn={matn} />
      <BoshlangichQoldiqTugmasi hisoblar={kassalar} sana={sana} />
    </>
  );
}
