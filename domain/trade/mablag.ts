import { mablagYetarliXatosi, type PUL_HISOB_TURLARI } from "./tolov";

export type PulHisobTuri = (typeof PUL_HISOB_TURLARI)[number]["kalit"];

/** An account that holds the farm's money, as the server lists it. */
export type PulHisobi = {
  id: string;
  nom: string;
  turi: PulHisobTuri;
  /** Null when this user may not see the balance. */
  qoldiqTiyin: number | null;
  /** Archived accounts are false. */
  active: boolean;
  /** Whether the balance may go below zero; missing where the answer doesn't tell. */
  manfiyRuxsat?: boolean;
  /** Number of the bank account or card. */
  rekvizit?: string | null;
  valyuta: string;
};

/** Why an account can't give an amount, found on the phone or told by the server. */
export type MablagYetishmovchiligi = {
  hisobId: string | null;
  mavjudTiyin: number | null;
  yetishmaydiTiyin: number | null;
  /** Shown to the user. */
  matn: string;
};

export type MablagHisobi = Pick<PulHisobi, "id" | "qoldiqTiyin" | "manfiyRuxsat">;

/** Some answers list accounts without telling which may go below zero: that comes from the list of all accounts. */
export function manfiyQosh(
  hisoblar: readonly Pick<PulHisobi, "id" | "qoldiqTiyin">[],
  javob: { hisoblar: readonly Pick<PulHisobi, "id" | "manfiyRuxsat">[] } | null,
): MablagHisobi[] {
  return hisoblar.map(({ id, qoldiqTiyin }) => ({
    id,
    qoldiqTiyin,
    manfiyRuxsat: javob?.hisoblar.find((h) => h.id === id)?.manfiyRuxsat,
  }));
}

export function mablagPrevyu(
  summaTiyin: number | null,
  mavjudTiyin: number | null,
  minusMumkin: boolean,
  hisobId: string | null = null,
): MablagYetishmovchiligi | null {
  const matn = mablagYetarliXatosi(summaTiyin, mavjudTiyin, minusMumkin);
  if (matn == null || summaTiyin == null || mavjudTiyin == null) return null;
  return { hisobId, mavjudTiyin, yetishmaydiTiyin: summaTiyin - mavjudTiyin, matn };
}

function hisobKamomadi(
  hisoblar: readonly MablagHisobi[],
  hisobId: string | null,
  summaTiyin: number | null,
): MablagYetishmovchiligi | null {
  const hisob = hisoblar.find(({ id }) => id === hisobId);
  // only an account known to stay above zero can lack money
  return hisob?.manfiyRuxsat === false ? mablagPrevyu(summaTiyin, hisob.qoldiqTiyin, false, hisob.id) : null;
}

/** The shortage that blocks a write: balances fresh from the server decide. */
export function hisobMablagPrevyu(
  hisoblar: readonly MablagHisobi[],
  hisobId: string | null,
  summaTiyin: number | null,
  holat: { yangi: boolean },
): MablagYetishmovchiligi | null {
  return holat.yangi ? hisobKamomadi(hisoblar, hisobId, summaTiyin) : null;
}

/** The shortage that only warns: cached balances may be out of date, and the server has the last word. */
export function hisobMablagYumshoq(
  hisoblar: readonly MablagHisobi[],
  hisobId: string | null,
  summaTiyin: number | null,
  holat: { yangi: boolean },
): MablagYetishmovchiligi | null {
  return holat.yangi ? null : hisobKamomadi(hisoblar, hisobId, summaTiyin);
}
