import type { PulDavri, PulPartiyasi } from "@/domain/trade/pulDavri";
import { useOziniYuklash, useYuklash } from "../cache/useYuklash";
import type { YuklashNatijasi } from "../cache/yuklashTuri";
import type { ChiqimTarkibiJavobi, PulPartiyalariJavobi, TolovRejasiJavobi } from "./javoblar";
import { chiqimTarkibiYoli, PUL_PARTIYALAR_YOLI, tolovRejasiYoli } from "./yollar";

// Each takes `ochirilgan` for a user who may not see it: nothing is asked then, and it stays "yuklanmoqda".

const BOSH: PulPartiyasi[] = [];

/** The batches of the period picker; none until they are there. */
export function usePulPartiyalar(
  ochirilgan = false,
): Pick<YuklashNatijasi<unknown>, "holat" | "xato" | "qayta"> & { partiyalar: PulPartiyasi[] } {
  const { data, holat, xato, qayta } = useYuklash<PulPartiyalariJavobi>(
    ochirilgan ? null : PUL_PARTIYALAR_YOLI,
  );
  return { partiyalar: (!ochirilgan && data?.partiyalar) || BOSH, holat, xato, qayta };
}

export function useChiqimTarkibi(
  davr: PulDavri | null,
  filtr: { toifaId?: string | null } = {},
  ochirilgan = false,
): YuklashNatijasi<ChiqimTarkibiJavobi> {
  return useOziniYuklash(ochirilgan || !davr ? null : chiqimTarkibiYoli(davr, filtr));
}

export function useTolovRejasi(
  kun: number,
  partiyaId: string | null = null,
  ochirilgan = false,
): YuklashNatijasi<TolovRejasiJavobi> {
  return useOziniYuklash(ochirilgan ? null : tolovRejasiYoli(kun, partiyaId));
}
