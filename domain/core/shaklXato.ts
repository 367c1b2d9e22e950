/** An answer of the wrong shape; `yol` names the first field found wrong, as in "pul.tushum.sofTiyin". */
export class ShaklXato extends Error {
  override readonly name = "ShaklXato";

  constructor(yol: string) {
    super(`API javobi kutilgan shaklda emas: ${yol}`);
  }
}
