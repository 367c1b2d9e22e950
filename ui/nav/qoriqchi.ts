/** Asked at a press of the back button; true means that the press is used up. */
export type Qoriqchi = () => boolean;

export interface QoriqchiRoyxati {
  qosh: (ish: Qoriqchi) => () => void;
  /** Newest first, until one uses the press up. */
  sora: () => boolean;
  soni: () => number;
}

export function qoriqchiRoyxati(): QoriqchiRoyxati {
  let royxat: { ish: Qoriqchi }[] = [];
  return {
    qosh(ish) {
      const yozuv = { ish };
      royxat = [...royxat, yozuv];
      return () => {
        royxat = royxat.filter((y) => y !== yozuv);
      };
    },
    sora: () => [...royxat].reverse().some((y) => y.ish()),
    soni: () => royxat.length,
  };
}
