export type Egri = (x: number) => number;

const ANIQLIK = 1e-7;

/** The easing curve of two control points, as in CSS. */
export function kubikBezier(x1: number, y1: number, x2: number, y2: number): Egri {
  const kophad = (a: number, b: number) => {
    const c1 = 3 * a;
    const c2 = 3 * (b - a) - c1;
    const c3 = 1 - c1 - c2;
    return {
      qiymat: (t: number) => ((c3 * t + c2) * t + c1) * t,
      qiyalik: (t: number) => (3 * c3 * t + 2 * c2) * t + c1,
    };
  };
  const x = kophad(x1, x2);
  const y = kophad(y1, y2);

  const nyuton = (kirish: number): number | null => {
    let t = kirish;
    for (let i = 0; i < 8; i++) {
      const farq = x.qiymat(t) - kirish;
      if (Math.abs(farq) < ANIQLIK) return t;
      const qiyalik = x.qiyalik(t);
      if (Math.abs(qiyalik) < 1e-6) return null;
      t -= farq / qiyalik;
    }
    return null;
  };
  const yarimlab = (kirish: number): number => {
    let [past, yuqori, t] = [0, 1, kirish];
    for (let i = 0; i < 40; i++) {
      const farq = x.qiymat(t) - kirish;
      if (Math.abs(farq) < ANIQLIK) break;
      if (farq < 0) past = t;
      else yuqori = t;
      t = (past + yuqori) / 2;
    }
    return t;
  };
  return (kirish) => {
    if (kirish <= 0) return 0;
    if (kirish >= 1) return 1;
    return y.qiymat(nyuton(kirish) ?? yarimlab(kirish));
  };
}

export const easeInOut = kubikBezier(0.42, 0, 0.58, 1);
export const easeOut = kubikBezier(0, 0, 0.58, 1);
/** Overshoots before it settles. */
export const chiqishEgri = kubikBezier(0.3, 1.6, 0.5, 1);
/** The snaps of the pull-to-refresh. */
export const qaytishEgri = kubikBezier(0.2, 0.8, 0.2, 1);
