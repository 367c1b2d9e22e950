import { expect, test } from "vitest";
import { chiqimXatosi } from "./podaHarakatlari";

test.each([
  [40, 50, "Podada 40 bosh bor — 50 chiqarib bo'lmaydi"],
  [40, null, null],
  // Heads that aren't known close nothing
  [null, 50, null],
  [null, 0, "Bosh soni 0 dan katta butun son bo'lsin"],
])("of %j birds %j go: %j", (podada, bosh, xato) => expect(chiqimXatosi(podada, bosh)).toBe(xato));
