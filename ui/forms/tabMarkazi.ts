interface Joy {
  x: number;
  width: number;
}

/**
 * Brings the chosen tab of a strip into its middle, as far as the strip allows: once for each choice, as soon as
 * everything is measured. What the user scrolls by hand afterwards stays.
 */
export function tabMarkazi(sur: (x: number) => void) {
  const tablar = new Map<string, Joy>();
  let [oyna, mazmun] = [0, 0];
  let tanlangan: string | null = null;
  let kerak = true;

  function urin(): void {
    const tab = tanlangan == null ? undefined : tablar.get(tanlangan);
    if (!kerak || !tab || oyna <= 0) return;
    kerak = false;
    requestAnimationFrame(() => {
      const chegara = mazmun > 0 ? Math.max(0, mazmun - oyna) : Number.POSITIVE_INFINITY;
      sur(Math.max(0, Math.min(tab.x + tab.width / 2 - oyna / 2, chegara)));
    });
  }

  return {
    tanlandi(kalit: string | null) {
      tanlangan = kalit;
      kerak = true;
      urin();
    },
    olchandi(yangi: { oyna?: number; mazmun?: number }) {
      oyna = yangi.oyna ?? oyna;
      mazmun = yangi.mazmun ?? mazmun;
      urin();
    },
    tabOlchandi(kalit: string, joy: Joy) {
      tablar.set(kalit, joy);
      urin();
    },
  };
}
