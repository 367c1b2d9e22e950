import { useJoyTanlovi } from "@/ui/nav/nav";

/**
 * What a page has chosen by itself (the feed given last, the next free shift) is the user's once he has typed beside
 * it: a page loads again after each refusal and whenever the network returns, and must not exchange it under his
 * figures. The answer is called while drawing, with what the page would choose by now:
 *
 *     const korsatilgan = useKorsatilgan<string | null>("partiya");
 *     const partiyaId = korsatilgan(matn !== "", yagonaPartiya);
 *
 * Emptied, the form chooses anew, and so it does for another `kimniki`: whose the figures are, or what the user has
 * chosen himself. Where the choice has left its list, look it up there and ask.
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
