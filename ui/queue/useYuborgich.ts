import { useSessiya } from "@/data/session/turlar";
import { navbatKalit } from "@/queue/ega";
import { useNavAmallar } from "@/ui/nav/nav";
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
  return (sorov) => kunlikYubor(api, navbatKalit(men, xojalikId), sorov);
}

export function useNavbatliYuborish(): {
  post: (sorov: NavbatliYuborishSorovi) => Promise<YuborishNatijasi>;
  /** Shows a queued record on the page of unsent ones, in place of the form. */
  navbatniOch: (id: string) => void;
} {
  const { api, men, xojalikId } = useSessiya();
  const { almashtir } = useNavAmallar();
  const ega = navbatKalit(men, xojalikId);
  return {
    post: async (sorov) =>
      ega
        ? navbatgaYubor(api, ega, sorov)
        : { navbatda: false, javob: await api("POST", sorov.yol, sorov.tana, sorov.kalit) },
    navbatniOch: (id) => almashtir({ nom: "pulQoralamalar", id }),
  };
}
