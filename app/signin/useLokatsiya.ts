import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type LokatsiyaNatijasi, lokatsiyaOl, lokatsiyaRuxsatiBormi } from "@/data/location/lokatsiya";
import { ilovaHolati } from "@/platform/ilovaHolati";

export type LokatsiyaHolati = { tur: "aniqlanmoqda" } | LokatsiyaNatijasi;

interface Lokatsiya {
  holat: LokatsiyaHolati;
  /** The last answer; it stands while the next one is awaited. */
  natija: LokatsiyaNatijasi | null;
  aniqla: () => void;
}

/** Asks for the phone's place as the screen opens; of several requests only the last one counts. */
export function useLokatsiya(): Lokatsiya {
  const [natija, setNatija] = useState<LokatsiyaNatijasi | null>(null);
  const [kutilmoqda, setKutilmoqda] = useState(true);
  const soni = useRef(0);
  const holat: LokatsiyaHolati = kutilmoqda || !natija ? { tur: "aniqlanmoqda" } : natija;

  const sora = async () => {
    const raqam = ++soni.current;
    const yangi = await lokatsiyaOl();
    if (raqam !== soni.current) return;
    setNatija(yangi);
    setKutilmoqda(false);
  };
  const aniqla = () => {
    setKutilmoqda(true);
    void sora();
  };

  const boshida = useEffectEvent(sora);
  useEffect(() => {
    void boshida();
  }, []);

  // The user may come back from the settings with the permission given. It is only read here: the system's own
  // question also takes the app off the screen and back, so asking again would never end.
  const rad = holat.tur === "rad";
  const qaytdi = useEffectEvent(async () => {
    if (await lokatsiyaRuxsatiBormi()) aniqla();
  });
  useEffect(() => {
    if (rad) return ilovaHolati.tingla((korinish) => void (korinish === "active" && qaytdi()));
  }, [rad]);

  return { holat, natija, aniqla };
}
