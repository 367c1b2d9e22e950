/** POST "/xojaliklar" of a user's first farm. */
export interface XojalikYaratishTanasi {
  /** Direction keys, in the order in which they were chosen. */
  yonalishlar: string[];
  nom: string;
  masul: string;
  hudud: string;
  manzil: string;
  vaqtMintaqasi: string;
  valyuta: string;
}

/** The answer of POST "/xojaliklar". */
export interface XojalikYaratildi {
  id: string;
}
