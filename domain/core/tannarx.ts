/**
 * Adds up a batch's cost from five parts, takes it from net sales to get the profit, and freezes
 * the result in a seal that can later be checked against itself and against live figures. Null
 * means unknown and spreads: one unknown part leaves the cost and profit unknown, and no seal is
 * made. The key list drives the summing, the seal's fields and the comparison. The later functions
 * turn gaps in the cost into a message that stops the closing, or into a mere warning.
 */
export const JOJA_NARXI_KIRITILMAGAN_MATNI =
  "Jo'ja narxi kiritilmagan — tannarx va foyda noma'lum. Narxni «Jo'ja xaridini tuzatish»da kiriting";
export const JOJA_NARXI_KIRITILMAGAN_BELGI = "Jo'ja narxi kiritilmagan";

/**
 * `as const` keeps the literal names, from which PartiyaMuhri takes its fields. A new key also has
 * to enter the sum in partiyaMuhriYasa, which is written out by hand.
 */
export const TANNARX_MANBA_KALITLARI = [
  "jojaTiyin",
  "yemTiyin",
  "xizmatTiyin",
  "xaridTiyin",
  "umumiyUlushTiyin",
] as const;

/** The five parts of a batch's cost price; null while a part can't be known. */
export interface TannarxManbasi {
  jojaTiyin: number;
  yemTiyin: number | null;
  xizmatTiyin: number;
  xaridTiyin: number | null;
  umumiyUlushTiyin: number | null;
}

/** The batch's money as it stood when the batch was closed. */
export interface PartiyaMuhri extends Record<(typeof TANNARX_MANBA_KALITLARI)[number], number> {
  sofSavdoTiyin: number;
  tannarxTiyin: number;
  foydaTiyin: number;
}

export function partiyaTannarxi(manba: TannarxManbasi): number | null {
  let jami = 0;
  for (const kalit of TANNARX_MANBA_KALITLARI) {
    const tiyin = manba[kalit];
    // Zero is a known cost and is added. A null ends the sum at once, because a total of the other
    // parts would pass for the full cost.
    if (tiyin == null) return null;
    jami += tiyin;
  }
  return jami;
}

export function partiyaNatijasi(
  sofSavdoTiyin: number,
  tannarxTiyin: number | null,
  yopilgan: boolean,
): { foydaTiyin: number | null; dastlabki: boolean } {
  // A loss is a negative profit: sales of 500 against a cost of 620 give -120.
  return { foydaTiyin: tannarxTiyin == null ? null : sofSavdoTiyin - tannarxTiyin, dastlabki: !yopilgan };
}

/** No seal without a known cost: a null in it would later look like a change. */
export function partiyaMuhriYasa(sofSavdoTiyin: number, manba: TannarxManbasi): PartiyaMuhri | null {
  const { jojaTiyin, yemTiyin, xizmatTiyin, xaridTiyin, umumiyUlushTiyin } = manba;
  if (yemTiyin == null || xaridTiyin == null || umumiyUlushTiyin == null) return null;
  const tannarxTiyin = jojaTiyin + yemTiyin + xizmatTiyin + xaridTiyin + umumiyUlushTiyin;
  return {
    sofSavdoTiyin,
    jojaTiyin,
    yemTiyin,
    xizmatTiyin,
    xaridTiyin,
    umumiyUlushTiyin,
    tannarxTiyin,
    foydaTiyin: sofSavdoTiyin - tannarxTiyin,
  };
}

export function partiyaMuhriXatosi(muhr: PartiyaMuhri): string | null {
  // The parts are added in the same order as in partiyaMuhriYasa, so a seal made there passes the
  // strict comparison.
  if (partiyaTannarxi(muhr) !== muhr.tannarxTiyin) return "Muhr: tannarx qismlar yig'indisiga teng emas";
  if (muhr.foydaTiyin !== muhr.sofSavdoTiyin - muhr.tannarxTiyin) {
    return "Muhr: foyda savdo − tannarx ga teng emas";
  }
  return null;
}

export interface JonliPartiyaPuli {
  sofSavdoTiyin: number;
  manba: TannarxManbasi;
  tannarxTiyin: number | null;
  foydaTiyin: number | null;
}

/** "MUHRSIZ_ESKI": closed before seals existed. `farq`: today's figures are no longer the sealed ones. */
export function partiyaMuhrHolati(
  yopilgan: boolean,
  muhr: PartiyaMuhri | null,
  jonli: JonliPartiyaPuli,
): { holat: "OCHIQ" | "MUHRSIZ_ESKI" | "MUHR"; farq: boolean } {
  // While the batch is open, even an existing seal is ignored.
  if (!yopilgan) return { holat: "OCHIQ", farq: false };
  if (muhr == null) return { holat: "MUHRSIZ_ESKI", farq: false };
  // Parts are compared as well as totals: feed up by 100 and purchases down by 100 leave the cost
  // equal, yet `farq` is true. A live null differs from any sealed number, so a cost that has
  // become unknown counts too.
  const farq =
    muhr.sofSavdoTiyin !== jonli.sofSavdoTiyin ||
    muhr.tannarxTiyin !== jonli.tannarxTiyin ||
    muhr.foydaTiyin !== jonli.foydaTiyin ||
    TANNARX_MANBA_KALITLARI.some((kalit) => muhr[kalit] !== jonli.manba[kalit]);
  return { holat: "MUHR", farq };
}

export interface YakunlashTannarxi {
  umumiyUlushTiyin: number | null;
  xaridTiyin: number | null;
  /** A ready message about the purchase part. */
  xaridXato?: string | null;
  yemTiyin: number | null;
  jamiTiyin: number | null;
  jojaNarxKiritilmagan?: boolean;
}

export function xaridTannarxXatoMatni(xaridRaqami?: string | null): string {
  const raqam = xaridRaqami?.trim();
  const qaysi = raqam ? `${raqam} xaridida qaytarish` : "Xariddagi qaytarish";
  return `Xaridlar tannarxi hisoblanmadi: ${qaysi} o'z qatoriga bog'lanmagan — xaridni tekshiring`;
}

/** What about the cost stops a batch from being closed. A missing chick price alone only warns. */
export function yakunlashTannarxXatosi(
  t: YakunlashTannarxi,
  taqsimotXatosi: string | null | undefined,
  narxsizYemlar: readonly string[],
): string | null {
  // One obstacle is reported at a time, the shared expenses first, then purchases, then feed.
  if (t.umumiyUlushTiyin == null) {
    return `Umumiy xarajat taqsimoti xatosi — ${taqsimotXatosi ?? "sabab noma'lum"}. Avval tovuq hodisalarini tuzating`;
  }
  if (t.xaridTiyin == null) return t.xaridXato ?? xaridTannarxXatoMatni();
  // With the chick flag set, an unknown total passes as long as the other parts are known. Without
  // the flag it is put down to feed.
  if (t.yemTiyin == null || (t.jamiTiyin == null && !t.jojaNarxKiritilmagan)) {
    return `Yem narxi noma'lum — ${narxsizYemlar.join(", ") || "sarflangan yem"}. Avval shu yem kirimining narxini kiriting`;
  }
  return null;
}

export function yakunlashOgohlantirishi(t: Pick<YakunlashTannarxi, "jojaNarxKiritilmagan">): string | null {
  return t.jojaNarxKiritilmagan ? JOJA_NARXI_KIRITILMAGAN_MATNI : null;
}

/** Bought chicks arrived and nobody entered what they cost. */
export function jojaNarxiKiritilmaganmi(kelish: {
  manbaTuri: string;
  keldi: number;
  kirimBahoTiyin: number;
  jojaXaridSoni: number;
}): boolean {
  // A zero price counts as missing only when no chick purchase is recorded: 500 arrived at price 0
  // gives true with no purchases and false with one.
  return (
    kelish.manbaTuri === "TAMINOTCHI" &&
    kelish.keldi > 0 &&
    kelish.kirimBahoTiyin === 0 &&
    kelish.jojaXaridSoni === 0
  );
}
