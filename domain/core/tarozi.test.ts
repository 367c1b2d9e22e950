/*
 * Types whole key sequences into the scale's state and checks the weight, the messages and the
 * expression that come out. Each expression is also evaluated by ifodaHisobla, so the text meant
 * for the server has to give the same net weight as the keypad.
 */
import { expect, test } from "vitest";
import { ifodaHisobla } from "./soyish";
import {
  shundayTortishlar,
  TAROZI_BOSH,
  type TaroziTugmasi,
  taroziBos,
  taroziKeyingisi,
  taroziNatijasi,
  taroziUsulQoy,
} from "./tarozi";

/**
 * Each key acts on the state left by the one before. The minus must be the keypad's "−": a plain
 * hyphen would be appended like a digit.
 */
const bos = (tugmalar: string, h = TAROZI_BOSH) =>
  Array.from(tugmalar).reduce((s, t) => taroziBos(s, t as TaroziTugmasi), h);

test.each([
  ["12,5+13−1,2=", 24_300, "12,5+13-1,2"],
  // A tare of two crates: the expression gives the net weight too
  ["10−1+2=", 7_000, "10-1-2"],
])("keys %s weigh %i", (tugmalar, sofMing, ifoda) => {
  expect(taroziNatijasi(bos(tugmalar))).toMatchObject({ sofMing, tana: { ifoda } });
  expect(ifodaHisobla(ifoda)).toMatchObject({ ming: sofMing });
});

// In the first row the second plus and the second comma of a number are ignored, so "5++,5,5" is
// held as "5+,55".
test.each([
  ["5++,5,5−0=", "Son noto'g'ri yoki 3 kasrdan ko'p: ,55", null],
  ["10−=", null, "Tarani kiriting (tara yo'q bo'lsa 0)"],
  ["10−10=", null, "Sof vazn 0 dan katta bo'lsin"],
  ["99999999999999999999−0=", "Vazn juda katta", "Bruttoni kiriting"],
])("keys %s weigh nothing", (tugmalar, ifodaXatosi, vaznXatosi) => {
  const natija = taroziNatijasi(bos(tugmalar));
  expect(natija).toMatchObject({ ifodaXatosi, tana: null });
  if (vaznXatosi) expect(natija.vaznXatosi).toBe(vaznXatosi);
});

test("a comma begins a replaced text with 0, the tare stays for the next crate, and only the method's texts count", () => {
  expect(bos("12−,5").matn).toMatchObject({ brutto: "12", tara: "0,5" });
  const keyingi = taroziKeyingisi(bos("12−1,5="));
  expect(bos("20=", keyingi)).toMatchObject({ matn: { brutto: "20", tara: "1,5" }, hisoblandi: true });
  // The lone comma stays in the gross text, but SOF doesn't read it, and "−" does nothing there.
  const sof = bos("−7=", taroziUsulQoy(bos(","), "SOF"));
  expect(taroziNatijasi(sof)).toMatchObject({ ifodaXatosi: null, sofMing: 7_000 });
});

test("weighings of the list are alike by method and net weight, whatever became of them", () => {
  const tortish = { usul: "SOF", sofKg: 15, versiya: 1 };
  const boshqalar = [{ sofKg: 15.001 }, { usul: "BRUTTO_TARA" }, { versiya: 2 }].map((x) => ({
    ...tortish,
    ...x,
  }));
  const h = bos("12,5+2,5=", taroziUsulQoy(TAROZI_BOSH, "SOF"));
  expect(shundayTortishlar(h, boshqalar)).toBe(0);
  expect(shundayTortishlar(h, [tortish, ...boshqalar, tortish])).toBe(2);
});
