import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { Malumotnoma } from "@/data/farms/javoblar";
import type { TuxumPodaKorinishi } from "@/data/layers/javoblar";
import { useSessiya } from "@/data/session/turlar";
import type { BugunJavobi, XojalikBirligi } from "@/data/today/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { navbatKalit } from "@/queue/ega";
import { useNavbatBirinchiUrinish, useNavbatRoyxati } from "@/queue/useNavbat";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { usePodaKuni } from "../flocks/podaKuni";
import { navbatdagiSmenalar, smenaVariantlari, yigimSmenasi, yigimYiguvchisi } from "./yigim";

export interface YigimProps {
  flockId: string;
  /** A past day; absent for today. */
  sana?: SanaKalit | null;
}

/**
 * Whose eggs, of which day and shift, and who collected them: what both kinds of collection ask first. `yozilganmi`:
 * some of their counts are typed.
 */
export function useYigim(
  { flockId: boshlangich, sana: kuni }: YigimProps,
  turi: XojalikBirligi["turi"],
  yozilganmi: boolean,
) {
  const { men, xojalikId } = useSessiya();
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId))?.royxat ?? [];
  const yuborilmoqda = useNavbatBirinchiUrinish();
  const [flockId, setFlockId] = useJoyTanlovi("flockId", boshlangich);
  const [sana, setSana] = useJoyKuni(kuni);
  const [tanlanganSmena, setSmena] = useJoyTanlovi<string | null>("smena", null);
  const korsatilgan = useKorsatilgan<string | null>("smena");
  const [tanlanganYiguvchi, setYiguvchi] = useJoyTanlovi<string | null>("yiguvchi", null);
  const poda = usePodaKuni(flockId, sana);
  const ilova = useYuklash<BugunJavobi>(OFLAYN_YOL.bugun);
  const malumotnoma = useYuklash<Malumotnoma>(OFLAYN_YOL.malumotnoma);

  const { kun, bugun } = poda;
  const smenalari = (data: TuxumPodaKorinishi) => {
    const kiritilganSmenalar = [
      ...data.bugun.kiritilganSmenalar,
      ...navbatdagiSmenalar(navbat, flockId, kun, yuborilmoqda),
    ];
    const hozirgi = yigimSmenasi(kiritilganSmenalar, tanlanganSmena);
    const smena = korsatilgan(yozilganmi, hozirgi, `${flockId} ${kun} ${tanlanganSmena}`);
    return { kiritilganSmenalar, smena, smenalar: smenaVariantlari(kiritilganSmenalar, smena) };
  };
  const k =
    poda.data && ilova.data && malumotnoma.data ? { poda: poda.data.poda, ...smenalari(poda.data) } : null;
  const odamlar = malumotnoma.data?.odamlar ?? [];
  const podalar = (ilova.data?.birliklar ?? []).filter((b) => b.turi === turi);
  return {
    flockId,
    setFlockId,
    kun,
    bugun,
    setSana,
    setSmena: (yangi: string) => {
      // One that is taken is on offer as the typed eggs' own: chosen again it would give way to the next free one
      if (!k?.kiritilganSmenalar.includes(yangi)) setSmena(yangi);
    },
    yiguvchi: yigimYiguvchisi(odamlar, tanlanganYiguvchi, men?.foydalanuvchi.id),
    setYiguvchi,
    podalar: podalar.map(({ id, kod, xona, izoh }) => ({
      id,
      matn: [kod, xona].filter(Boolean).join(" · "),
      izoh,
    })),
    odamlar: odamlar.map(({ id, ism }) => ({ id, matn: ism })),
    /** Null until all that the form needs is there, and is this flock's and this day's. */
    k,
    yuklash: yuklashHolati(poda, ilova, malumotnoma),
  };
}
