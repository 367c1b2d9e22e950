import type { BoshlangichHisobi, BoshlangichJavobi } from "@/data/money/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import { pulSom, pulSon, summaKorinish } from "@/domain/trade/summa";
import { boshlangichKiritilganmi } from "@/ui/money/boshlangich";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { sanaUzun } from "@/ui/money/hisobMatnlari";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PUL_SOM } from "@/ui/money/tokenlar";

interface HisobQatoriProps {
  q: BoshlangichHisobiQatori;
  sana: SanaKalit;
  birinchi: boolean;
  rang: string;
  onOch?: () => void;
}

type BoshlangichHisobiQatori = Pick<BoshlangichHisobi, "docId" | "nom" | "turi"> & {
  xom: string;
  kiritilgan: number | null;
};

export function HisobQatori({ q, sana, birinchi, rang, onOch }: HisobQatoriProps) {
  const umumiy = {
    birinchi,
    yorliq: q.nom,
    ikonka: hisobIkonka(q.turi),
    chevron: false,
    qiymatQalin: true,
    qiymatRang: rang,
  };
  const nomi = `${q.nom} boshlangʻich qoldigʻi`;
  if (boshlangichKiritilganmi(q)) {
    const summa = pulSon(q.kiritilgan);
    const aytilishi = q.kiritilgan == null ? "yashirin" : `${summa} soʻm`;
    return (
      <PulQatorForma
        {...umumiy}
        qiymat={summa}
        izoh={`Kiritilgan · ${sanaUzun(sana)}`}
        a11y={`${nomi} ${aytilishi}, ${sanaUzun(sana)} da kiritilgan, oʻzgartirib boʻlmaydi`}
      />
    );
  }
  const summa = q.xom === "" ? "0" : summaKorinish(q.xom);
  return <PulQatorForma {...umumiy} qiymat={summa} a11y={`${nomi}: ${summa}`} onPress={onOch} />;
}

interface JamiKartaProps {
  summa: number | null;
  birlik: string | null;
  rang?: string;
  izoh: string;
  a11y?: string;
}

export function JamiKarta({ summa, birlik, rang, izoh, a11y }: JamiKartaProps) {
  return (
    <PulGuruhKarta>
      <PulQatorForma
        birinchi
        yorliqQalin
        qiymatQalin
        yorliq="Jami"
        qiymat={pulSon(summa)}
        qiymatIzoh={birlik}
        qiymatRang={rang}
        a11y={a11y}
      />
      <PulQatorForma yorliqKul yorliq={izoh} />
    </PulGuruhKarta>
  );
}

const QARZLAR = {
  BIZGA: {
    maydon: "bizgaQarz",
    izoh: "Mijozlarning boshlangʻich qarzi",
    malumot: "Mijozlarning boshlangʻich qarzi har hamkor boʻyicha alohida kiritiladi.",
  },
  BIZ: {
    maydon: "bizQarz",
    izoh: "Taʻminotchilarga boshlangʻich qarz",
    malumot: "Taʻminotchilarga boshlangʻich qarz har hamkor boʻyicha alohida kiritiladi.",
  },
} as const;

/** Debts of before are entered partner by partner; here stands what they come to. */
export function QarzJami({ javob, tomon }: { javob: BoshlangichJavobi; tomon: keyof typeof QARZLAR }) {
  const { maydon, izoh, malumot } = QARZLAR[tomon];
  const summa = javob[maydon];
  return (
    <>
      <JamiKarta
        summa={summa}
        birlik={summa == null ? null : PUL_SOM}
        izoh={izoh}
        a11y={`Jami, ${summa == null ? "yashirin" : pulSom(summa)}`}
      />
      <PulOgohQator ton="axborot" fonsiz matn={malumot} />
    </>
  );
}
