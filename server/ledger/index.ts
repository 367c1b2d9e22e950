/**
 * The farm's ledger: everything that happened, and every figure as a sum over it. No total is stored.
 *
 *     kunlikMarshrutlari.post("/broyler/:id/yem", async (c) => {
 *       talab(c, "broyler.qayd:yem");
 *       const d = yozuvchi(c); // the writer of this user on this farm; d.x is the farm
 *       const yem = d.hodisa({ tur: "YEM", birlikId, sana, mahsulotId, ming: 12_500 });
 *       d.ombor({ mahsulotId, omborId, sana, turi: "CHIQIM", ming: 12_500, birlikId, asosId: yem.id });
 *       return c.json({ qoldiqKg: qoldiqMing(d.x, mahsulotId, { omborId }) / 1000 });
 *     });
 *
 * Write by `d.hodisa`, `.ombor`, `.pul`, `.hujjat`; then `d.tuzat(yozuv, { ming: 12_000 }, sabab)` corrects, and
 * `d.bekor(yozuv, sabab)` voids a record with all that names it as `asosId`. Other facts of the farm change by
 * `d.ozgartir` and `d.qosh`. A request that ends in a refusal leaves nothing behind, so a route may `throw` late.
 * Read by the functions of `hisob.ts`: `tirikBosh`, `qoldiqMing`, `hisobQoldigi`, `hujjatPuli`, `hamkorHisobi`…
 * A new kind of record is one more line in `HodisaTurlari`.
 *
 * Beside it: `writes/` holds the rules of writes, which routes share with the sample farms of `sample/`; `views/`
 * makes the answers; `oqish.ts` reads the fields of a request.
 */
export * from "./hisob";
export * from "./oylik";
export * from "./turlar";
export * from "./yozuvchi";
