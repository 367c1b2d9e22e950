import { useJoyTanlovi } from "@/ui/nav/nav";

/**
 * What a page has chosen by itself (the feed given last, the next free shift) is the user's once he has typed beside
 * it: a page loads again after each refusal and whenever the network returns, and must not exchange it under his
 * figures.
 *
 *     const yemi = useKorsatilgan<string | null>("yem");
 *     const yemTuriId = tanlangan ?? yemi(matn !== "", oxirgiYem);
 *
 * `kimniki` names what the figures are for: with another batch or day it is chosen anew.
 */
export function useKorsatilgan<T>(nom: string): (yozilganmi: boolean, hozirgi: T, kimniki?: string) => T {
  const [turgan, setTurgan] = useJoyTanlovi<{ qiymat: T; kimniki: string } | null>(
    `ko'rsatilgan ${nom}`,
    null,
  );
  return (yozilganmi, hozirgi, kimniki = "") => {
    if (yozilganmi && turgan?.kimniki === kimniki) return turgan.qiymat;
    if (yozilganmi) setTurgan({ qiymat: hozirgi, kimniki });
    else if (turgan) setTurgan(null);
    return hozirgi;
  };
}
