import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { Malumotnoma } from "@/data/farms/javoblar";
import { useSessiya } from "@/data/session/turlar";
import type { BugunJavobi, XojalikBirligi } from "@/data/today/javoblar";
import { navbatKalit } from "@/queue/ega";
import { useNavbatBirinchiUrinish, useNavbatRoyxati } from "@/queue/useNavbat";
import { useJoyHolati, useJoyKuni } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { usePodaKuni } from "../flocks/podaKuni";
import { navbatdagiSmenalar, yigimSmenasi, yigimYiguvchisi } from "./yigim";

/** Whose eggs, of which day and shift, and who collected them: what both kinds of collection ask first. */
export function useYigim(boshlangich: string, turi: XojalikBirligi["turi"]) {
  const { men, xojalikId } = useSessiya();
  const navbat = useNavbatRoyxati(navbatKalit(men, xojalikId))?.royxat ?? [];
  const yuborilmoqda = useNavbatBirinchiUrinish();
  const [flockId, setFlockId] = useJoyHolati("flockId", boshlangich);
  const [sana, setSana] = useJoyKuni();
  const [tanlanganSmena, setSmena] = useJoyHolati<string | null>("smena", null);
  const [tanlanganYiguvchi, setYiguvchi] = useJoyHolati<string | null>("yiguvchi", null);
  const poda = usePodaKuni(flockId, sana);
  const ilova = useYuklash<BugunJavobi>(OFLAYN_YOL.bugun);
  const malumotnoma = useYuklash<Malumotnoma>(OFLAYN_YOL.malumotnoma);

  const { kun, bugun } = poda;
  const kunQaydi = poda.data && {
    ...poda.data.bugun,
    kiritilganSmenalar: [
      ...poda.data.bugun.kiritilganSmenalar,
      ...navbatdagiSmenalar(navbat, flockId, kun, yuborilmoqda),
    ],
  };
  const odamlar = malumotnoma.data?.odamlar ?? [];
  const podalar = (ilova.data?.birliklar ?? []).filter((b) => b.turi === turi);
  return {
    flockId,
    setFlockId,
    kun,
    bugun,
    setSana,
    setSmena,
    yiguvchi: yigimYiguvchisi(odamlar, tanlanganYiguvchi, men?.foydalanuvchi.id),
    setYiguvchi,
    podalar: podalar.map(({ id, kod, xona, izoh }) => ({
      id,
      matn: [kod, xona].filter(Boolean).join(" · "),
      izoh,
    })),
    odamlar: odamlar.map(({ id, ism }) => ({ id, matn: ism })),
    /** Null until all that the form needs is there, and is this flock's and this day's. */
    k:
      poda.data && kunQaydi && ilova.data && malumotnoma.data
        ? { ...poda.data, bugun: kunQaydi, ...yigimSmenasi(kunQaydi, tanlanganSmena) }
        : null,
    yuklash: yuklashHolati(poda, ilova, malumotnoma),
  };
}
