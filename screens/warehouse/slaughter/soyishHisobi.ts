import type { SoyishMalumotnomasi, SoyishTanasi } from "@/data/slaughter/javoblar";
import { mingdanBir } from "@/domain/core/miqdor";
import { somniOqi } from "@/domain/core/pul";
import { mingdanKgMatn } from "@/domain/core/soyish";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  OZ_SEXIMIZ,
  type SoyishIjrochisi,
  soyishBoshXatosi,
  soyishXarajatiTayyormi,
  yagonasi,
} from "@/domain/trade/soyishFormasi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

/** Step 1 of a slaughter as it is typed; null where the default still holds. */
export const BOSH_SOYISH = {
  partiya: null as string | null,
  sana: null as SanaKalit | null,
  bosh: "",
  vazn: "",
  ijrochi: "OZ" as SoyishIjrochisi,
  xizmatchi: "",
  ombor: null as string | null,
  xarajat: "",
  kassa: null as string | null,
};

const soni = (matn: string, kasr: number): number | null => {
  const oqilgan = maydonniOqi(matn, kasr);
  return oqilgan.ok ? oqilgan.qiymat : null;
};

/** What the form makes of its fields; `tana` is null while it can't be saved. */
export function soyishHisobi(
  q: typeof BOSH_SOYISH,
  { omborlar, kassalar }: SoyishMalumotnomasi,
  { partiya, bugun }: { partiya: SoyishMalumotnomasi["partiyalar"][number] | null; bugun: SanaKalit },
) {
  const ombor = omborlar.find((o) => o.id === q.ombor) ?? yagonasi(omborlar);
  const kassaId = kassalar?.some((k) => k.id === q.kassa) ? q.kassa : null;
  const sana = q.sana ?? bugun;
  const bosh = soni(q.bosh, 0);
  const vazn = soni(q.vazn, 3);
  const boshXatosi = soyishBoshXatosi(bosh, partiya?.tirikBosh);
  const ijrochi = q.ijrochi === "OZ" ? OZ_SEXIMIZ : q.xizmatchi.trim();
  const xarajat = somniOqi(q.xarajat);
  const tiyin = kassalar && xarajat.summaTiyin ? xarajat.summaTiyin : null;
  const xarajatTayyor = soyishXarajatiTayyormi({
    matn: kassalar && q.xarajat,
    tiyin,
    ijrochi: q.ijrochi,
    kassaId,
  });
  const tana: SoyishTanasi | null =
    partiya && ombor && bosh && !boshXatosi && vazn && ijrochi && xarajatTayyor
      ? {
          sana,
          broilerBatchId: partiya.id,
          bosh,
          tirikVaznKg: mingdanKgMatn(mingdanBir(vazn)),
          ijrochi,
          omborId: ombor.id,
          xarajatTiyin: tiyin,
          kassaId: tiyin ? kassaId : null,
        }
      : null;
  return { ombor, kassaId, sana, boshXatosi, xarajatXatosi: xarajat.xato, tiyin, tana };
}
