// The head ledger writes its findings for itself: a unit's code, a colon and figures in brackets. Users get a
// sentence that names the unit.

const KOD = String.raw`([^\s:—]+)`;

const QOIDALAR: [RegExp, (kod: string) => string][] = [
  [
    new RegExp(
      `${KOD}${String.raw`: bosh hodisalari jami \(-?\d+\) podadagi son \(-?\d+\) bilan teng emas`}`,
    ),
    (kod) => `${kod} podasida bosh soni mos emas`,
  ],
  [
    new RegExp(`${KOD}${String.raw`: hodisa \([^)]*\) poda joylashishidan`}`),
    (kod) => `${kod} podasida hodisa sanasi joylashishdan oldin`,
  ],
  [
    new RegExp(`${KOD}${String.raw`: hodisa \([^)]*\) partiya boshlanishidan`}`),
    (kod) => `${kod} partiyasida hodisa sanasi boshlanishdan oldin`,
  ],
  [new RegExp(`${KOD}: noma'lum bosh hodisasi`), (kod) => `${kod}: noma'lum bosh hodisasi`],
];

export const UMUMXOJALIK_XATO_QISQA = "umumxo'jalik hisobida xato";
const FOYDA_NOMALUM = "Foyda noma'lum: ";
const AJRATGICH = " · ";

/** `tekshirish`: the user can go and check the unit. */
export function umumiyOgohKorinishi({ matn }: { matn: string }): { matn: string; tekshirish: boolean } {
  for (const [naqsh, yoz] of QOIDALAR) {
    const kod = naqsh.exec(matn)?.[1];
    if (kod !== undefined) return { matn: yoz(kod), tekshirish: true };
  }
  return { matn, tekshirish: false };
}

/** Why a profit is unknown, with the ledger's findings cut to one phrase. */
export function foydaSababiKorinishi(sabab: string): string {
  const bosh = sabab.startsWith(FOYDA_NOMALUM) ? FOYDA_NOMALUM : "";
  const bolaklar = sabab
    .slice(bosh.length)
    .split(AJRATGICH)
    .map((matn) => (umumiyOgohKorinishi({ matn }).tekshirish ? UMUMXOJALIK_XATO_QISQA : matn));
  return bosh + [...new Set(bolaklar)].join(AJRATGICH);
}
