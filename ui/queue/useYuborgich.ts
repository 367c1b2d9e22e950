import { useSessiya } from "@/data/session/turlar";
import { navbatKalit } from "@/queue/ega";
import { useNavAmallar } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import {
  type KunlikYuborishSorovi,
  kunlikYubor,
  type NavbatliYuborishSorovi,
  navbatgaYubor,
  type YuborishNatijasi,
} from "./yuborgich";

export { kunlikYubor } from "./yuborgich";

export function useKunlikYubor(): (sorov: KunlikYuborishSorovi) => Promise<YuborishNatijasi> {
  const { api, men, xojalikId } = useSessiya();
  const oqiladimi = useTurganmi();
  return (sorov) => kunlikYubor(api, navbatKalit(men, xojalikId), { oqiladimi, ...sorov });
}

/** `qoralamali`: the form's own draft outlives the page and keeps a refused record. */
export function useNavbatliYuborish({ qoralamali = false } = {}): {
  post: (sorov: NavbatliYuborishSorovi) => Promise<YuborishNatijasi>;
  /** Shows a queued record on the page of unsent ones, in place of the form. */
  navbatniOch: (id: string) => void;
} {
  const { api, men, xojalikId } = useSessiya();
  const { almashtir } = useNavAmallar();
  const ega = navbatKalit(men, xojalikId);
  const turganmi = useTurganmi();
  const oqiladimi = () => qoralamali || turganmi();
  return {
    post: async (sorov) =>
      ega
        ? navbatgaYubor(api, ega, { oqiladimi, ...sorov })
        : { navbatda: false, javob: await api("POST", sorov.yol, sorov.tana, sorov.kalit) },
    navbatniOch: (id) => almashtir({ nom: "pulQoralamalar", id }),
  };
}
