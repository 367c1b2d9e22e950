/*
 * Checks the icon lookup, the SVG text of the drawings and the two ways of colouring a picture.
 */
import { Resvg } from "@resvg/resvg-js";
import { expect, test } from "vitest";
import { temaRang } from "@/ui/theme/ranglar";
import { ikonkaYozuvi } from "./ikonkalar";
import { pngTint, vektorTemada } from "./rang";
import { VEKTOR } from "./vector";

test("an id is found only in its exact spelling", () => {
  expect(ikonkaYozuvi("meat.part.jigar")).toMatchObject({ turi: "PNG", olcham: 72, kichik: true });
  expect(ikonkaYozuvi("Egg.single")).toBeUndefined();
  // Plain objects inherit toString, so a bare property lookup would return a function here.
  expect(ikonkaYozuvi("toString")).toBeUndefined();
});

test("every drawing is a whole document, and its gradients are its own", () => {
  const gradientlar = new Set<string>();
  for (const [id, svg] of Object.entries(VEKTOR)) {
    expect(() => new Resvg(svg, { font: { loadSystemFonts: false } }), id).not.toThrow();
    // The first two words appear when a template is fed a missing or miscalculated number.
    expect(svg, id).not.toMatch(/undefined|NaN|<svg[^>]* (width|height)=/);
    const bor = [...svg.matchAll(/ id="(\w+)"/g)].map((m) => m[1]!);
    // The order counts as well: gradients must be used in the order they are defined, once each.
    expect(
      [...svg.matchAll(/url\(#(\w+)\)/g)].map((m) => m[1]),
      id,
    ).toEqual(bor);
    // Compared with the earlier drawings first and added afterwards, or a drawing would clash with
    // itself.
    for (const g of bor) expect(gradientlar.has(g), g).toBe(false);
    for (const g of bor) gradientlar.add(g);
  }
});

// Letter case is ignored and unknown colours stay. Seven digits match as one unknown colour, while
// ten do not match at all, so an ink is not replaced inside a longer run.
test.each([
  ["#08203F", "#14213D", "#EEF1F5"],
  ["#08203f", "#14213D", "#EEF1F5"],
  ["#64748B", "#6B7280", "#9AA3AF"],
  ["#FFFFFE", "#FFFFFF", "#22262D"],
  ["#FF5900", "#FF5900", "#FF5900"],
  ["#08203F0", "#08203F0", "#08203F0"],
  ["#08203F0000", "#08203F0000", "#08203F0000"],
])("ink %s is %s by day and %s by night", (siyoh, yorug, qorongi) => {
  expect(vektorTemada(`<path fill="${siyoh}"/>`, "yorug")).toBe(`<path fill="${yorug}"/>`);
  expect(vektorTemada(`<path fill="${siyoh}"/>`, "qorongi")).toBe(`<path fill="${qorongi}"/>`);
});

test("only a one-colour picture takes a tint", () => {
  const r = temaRang.qorongi;
  expect(pngTint("egg.single", r, "#123456")).toBeUndefined();
  expect(pngTint("egg.single", r, "#123456", new Set(["egg.single"]))).toBe("#123456");
  expect(pngTint("egg.single", r, undefined, new Set(["egg.single"]))).toBe(r.matn);
});
