import { expect, test } from "vitest";
import { surishJavobgarSozlamasi, surishMaksimum } from "./surish";

const hodisa = {} as never;
const surildi = (dx: number) => ({ dx, dy: 0 }) as never;

test("a swipe counts from 85 % of the way on, while the control is open and has been laid out", () => {
  let ochiq = true;
  let max = surishMaksimum(268, 56, 6);
  const natijalar: string[] = [];
  const s = surishJavobgarSozlamasi({
    ochiq: () => ochiq,
    max: () => max,
    onSiljish: (x) => natijalar.push(`${x}`),
    onBajarildi: () => natijalar.push("bajarildi"),
    onQaytar: () => natijalar.push("qaytdi"),
  });
  const qoyib = (dx: number) => {
    natijalar.length = 0;
    s.onPanResponderMove?.(hodisa, surildi(dx));
    s.onPanResponderRelease?.(hodisa, surildi(dx));
    return natijalar;
  };
  expect(qoyib(169)).toEqual(["169", "qaytdi"]);
  expect(qoyib(170)).toEqual(["170", "bajarildi"]);
  expect(qoyib(900)).toEqual(["200", "bajarildi"]);
  expect(qoyib(-40)).toEqual(["0", "qaytdi"]);
  ochiq = false;
  expect(qoyib(200)).toEqual(["200", "qaytdi"]);
  expect(s.onStartShouldSetPanResponder?.(hodisa, surildi(0))).toBe(false);
  ochiq = true;
  max = surishMaksimum(0, 56, 6);
  expect(qoyib(200)).toEqual(["0", "qaytdi"]);
});
