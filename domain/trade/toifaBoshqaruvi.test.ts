/*
 * One shared list of categories serves all the tests here, which check the hiding rules, the
 * choice of frequent categories and the management view. None of the tests changes the list, so
 * they don't depend on their order.
 */
import { expect, test } from "vitest";
import {
  type BoshqariladiganToifa,
  kopIshlatiladigan,
  tanlagichdaKorinadimi,
  toifaBoshqaruvi,
  toifaYashirishXatosi,
} from "./toifaBoshqaruvi";

/**
 * The name doubles as the id, so the expected lists below read as names.
 */
const toifa = (
  id: string,
  parentId: string | null,
  tartib: number,
  templateKey: string | null = null,
  yashirin = false,
): BoshqariladiganToifa => ({ id, parentId, templateKey, nom: id, ikonka: null, yashirin, tartib });

const hammasi = [
  toifa("Transport", null, 2, "expense.transport"),
  toifa("Jo'ja tashishi", "Transport", 1, "expense.transport.joja"),
  toifa("Yoqilg'i", "Transport", 3, "expense.transport.fuel"),
  toifa("Tashish", "Transport", 2, "expense.transport.haulage"),
  toifa("Oylik", null, 1, "expense.salary"),
  toifa("Mukofot", "Oylik", 1, "expense.salary.bonus"),
  toifa("Boshqa", null, 9, "expense.other"),
  toifa("O'zimniki", null, 3),
  toifa("Yopiq", null, 0, null, true),
  toifa("Yopiqdagi", "Yopiq", 0),
];

// Transport has no system key of its own and is refused because of its child "Jo'ja tashishi".
// Mukofot is refused for its wage prefix.
test.each([
  ["Boshqa", "Boshqa toifasini yashirib bo'lmaydi"],
  ["Mukofot", "«Mukofot» — oylik toifasi, yashirib bo'lmaydi"],
  ["Oylik", "«Oylik» — tizim toifasi, yashirib bo'lmaydi"],
  ["Transport", "«Transport» — tizim toifasi, yashirib bo'lmaydi"],
  ["Yoqilg'i", null],
  ["O'zimniki", null],
])("hiding %s", (id, xato) => {
  const t = hammasi.find((x) => x.id === id)!;
  expect(toifaYashirishXatosi(t, hammasi, true)).toBe(xato);
  expect(toifaYashirishXatosi(t, hammasi, false)).toBeNull();
});

test("frequent ones leave out what is hidden or booked by the system", () => {
  // With no uses at all the parent's order decides: Oylik is 1 and Transport 2, so Mukofot comes
  // first.
  expect(kopIshlatiladigan(hammasi, [])).toEqual(["Mukofot", "Tashish", "Yoqilg'i"]);
  expect(kopIshlatiladigan(hammasi, ["Yoqilg'i", null, "Jo'ja tashishi", "Yopiqdagi"], 2)).toEqual([
    "Yoqilg'i",
    "Mukofot",
  ]);
  // Yopiqdagi isn't hidden itself, but its parent is, and that is enough to keep it out.
  expect(tanlagichdaKorinadimi(hammasi[9]!, hammasi)).toBe(false);
});

test("the management view follows the farm's order", () => {
  const { toifalar, yashirinSoni } = toifaBoshqaruvi(hammasi, ["Tashish", "Tashish"]);
  // Only a category's own flag counts, so the child of the hidden one adds nothing.
  expect(yashirinSoni).toBe(1);
  expect(toifalar.map((t) => t.id)).toEqual(["Yopiq", "Oylik", "Transport", "O'zimniki", "Boshqa"]);
  expect(toifalar[2]).toMatchObject({ tizim: true, oziniki: false, yashirishMumkin: false });
  expect(toifalar[2]?.quyi.map((q) => [q.id, q.soni30, q.tizim])).toEqual([
    ["Jo'ja tashishi", 0, true],
    ["Tashish", 2, false],
    ["Yoqilg'i", 0, false],
  ]);
});
