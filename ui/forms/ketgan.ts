import { useEffect, useEffectEvent } from "react";
import { onlaynYangilaIshga } from "@/data/cache/onlaynYangila";
import { xatoMatni, yopilganmi, yozuvJavobsizmi } from "@/data/net/xato";
import { useJoySarlavhasi, useJoyYuborishi } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { type Kapsula, kapsulaKorsat } from "@/ui/toast/dokon";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { javobmi } from "./yozuvKalitlari";

/** How a record stands while its form is open: on its way, or unanswered, so that it may be saved. */
export type YozuvAhvoli = "yolda" | "noaniq";

const MUAMMO = { turi: "ogoh", muammo: true } as const;
const NOANIQ: Kapsula = { ...MUAMMO, sarlavha: "Yozuv saqlanmagan boʻlishi mumkin" };

/** For whoever closes the form: the page that he goes back to doesn't tell how the record stands. */
const KETAYOTGANGA: Readonly<Record<YozuvAhvoli, Kapsula>> = {
  yolda: { turi: "navbat", sarlavha: "Yuborilmoqda, ilovani yopmang", kontekst: "qayta kiritmang" },
  noaniq: { ...NOANIQ, kontekst: "qayta kiritishdan oldin roʻyxatni tekshiring" },
};

export interface KetganSozlamasi {
  /** Asked as the page goes. */
  ahvol?: () => YozuvAhvoli | null;
  /** Names a record that isn't the page's own. */
  nomi?: string;
  /** The record's key: news of its end takes back what was told before. */
  kalit?: () => string | undefined;
}

/** What a user is told who closes a form before its record has an answer. */
export function useKetgan({ ahvol, nomi, kalit }: KetganSozlamasi = {}) {
  const turganmi = useTurganmi();
  const sarlavha = useJoySarlavhasi();
  /** Tells which record is meant. */
  const nom = () => nomi ?? sarlavha();
  const { yopildimi, qaytgandaAyt } = useJoyYuborishi();
  const korsat = (kapsula: Kapsula, avlod?: number) => kapsulaKorsat({ ...kapsula, yozuv: kalit?.() }, avlod);
  const ayt = (kapsula: Kapsula, avlod?: number) =>
    korsat({ ...kapsula, kontekst: [nom(), kapsula.kontekst].filter(Boolean).join(": ") }, avlod);

  const ketdi = useEffectEvent(() => {
    const holat = yopildimi() ? ahvol?.() : null;
    if (holat) ayt(KETAYOTGANGA[holat]);
  });
  useEffect(() => () => ketdi(), []);

  return {
    korsat,
    /** For a form that is free for the next record: empty behind the PIN lock, it looks as if nothing had been sent. */
    yolda: <T>(ish: () => Promise<T>) => qaytgandaAyt(() => ayt(KETAYOTGANGA.yolda), ish),
    /**
     * The record stands: the page that the user went back to asked before, and lacks it. Answers with the toast for a
     * form that was closed by then.
     */
    saqlandi: (): Kapsula | null => {
      if (!turganmi()) onlaynYangilaIshga(true);
      return yopildimi() ? saqlashKapsulasi({ bolim: nom() ?? "Yozuv" }) : null;
    },
    /** It doesn't, or nobody knows: in place of what the page shows under its button. */
    saqlanmadi: (xato: unknown, avlod: number) => {
      // Another phone was faster, or an earlier press has arrived: the page shows how things stand by now. One that
      // would be closed to the user stays as it is, with all that he typed
      if (javobmi(xato) && !yopilganmi(xato)) onlaynYangilaIshga(true);
      const kapsula: Kapsula = yozuvJavobsizmi(xato) ? NOANIQ : { ...MUAMMO, sarlavha: "Yozuv SAQLANMADI" };
      if (!turganmi()) ayt({ ...kapsula, kontekst: xatoMatni(xato) }, avlod);
    },
  };
}
