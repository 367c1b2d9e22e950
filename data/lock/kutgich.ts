import type { QulfQiymati } from "./turlar";

export type KutgichHolati = "tekshirilmoqda" | "qulf" | "ochiq";

export function kutgichHolati(holat: QulfQiymati["holat"]): KutgichHolati {
  return holat === "ochiq" || holat === "tekshirilmoqda" ? holat : "qulf";
}

/** Holds actions asked for outside the app (a notification's button) until the lock is open. */
export interface KutilganAmallar {
  holat(yangi: KutgichHolati): void;
  bajar(kalit: string, ish: () => void, nom?: string): void;
  tasdiqla(): void;
  bekor(): void;
}

/** After a lock the user is asked first: whoever pressed the button need not be the one who knows the PIN. */
export function qulfKutgichi(sorash: (nomlar: string[]) => void = () => {}): KutilganAmallar {
  const kutadi = new Map<string, { ish: () => void; nom: string }>();
  let holat: KutgichHolati = "tekshirilmoqda";
  let qulflandi = false;
  let soraldi = false;

  const nomlar = () => [...kutadi.values()].map((a) => a.nom);
  const tozala = () => {
    kutadi.clear();
    qulflandi = false;
    if (!soraldi) return;
    soraldi = false;
    sorash([]);
  };
  const hammasi = () => {
    const amallar = [...kutadi.values()];
    tozala();
    for (const { ish } of amallar) ish();
  };

  return {
    holat(yangi) {
      holat = yangi;
      if (yangi === "qulf") qulflandi = true;
      if (yangi !== "ochiq") return;
      if (kutadi.size === 0) tozala();
      else if (qulflandi) {
        soraldi = true;
        sorash(nomlar());
      } else hammasi();
    },
    bajar(kalit, ish, nom = kalit) {
      if (holat !== "ochiq") {
        kutadi.set(kalit, { ish, nom });
        if (soraldi) sorash(nomlar());
        return;
      }
      if (kutadi.delete(kalit)) {
        if (kutadi.size === 0) tozala();
        else if (soraldi) sorash(nomlar());
      }
      ish();
    },
    tasdiqla: hammasi,
    bekor: tozala,
  };
}
