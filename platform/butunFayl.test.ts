/*
 * Checks the whole-file replacement against a simulated disk that can die, refuse a step or lose
 * power. `harOlimda` repeats an operation with the death one step later each time, and the tests
 * compare what a reader finds afterwards. The step counts they expect follow from the order of
 * disk calls in the code under test.
 */
import { beforeEach, expect, test } from "vitest";
import { fayllar } from "@/testing/fayllar";
import {
  butunDiskkaYoz,
  butunKeshOchir,
  butunKeshOqi,
  butunKeshYoz,
  butunOchir,
  butunOqi,
  butunYoz,
} from "./butunFayl";

/**
 * These calls are synchronous and the cache ones return promises; awaiting both lets one test body
 * serve the two.
 */
const hujjat = { oqi: butunOqi, yoz: butunYoz, ochir: butunOchir };
const kesh = { oqi: butunKeshOqi, yoz: butunKeshYoz, ochir: butunKeshOchir };
const ESKI = '{"v":1}';
const YANGI = '{"v":2}';

beforeEach(() => fayllar.nolla());

/** Runs `ish` with a death after 0, 1, 2… steps, each on a fresh disk, until it lives through. */
async function harOlimda(tayyorla: () => unknown, ish: () => unknown, keyin: (n: number) => Promise<void>) {
  for (let n = 0; ; n++) {
    fayllar.nolla();
    await tayyorla();
    fayllar.olimQoy(n);
    try {
      await ish();
    } catch {}
    // The simulated death surfaces as an exception, swallowed above, so survival is asked of the
    // disk, before it is reopened.
    const tirik = fayllar.tirikmi();
    await fayllar.qaytaOch();
    // Runs for the surviving round too: a result of 3 means four rounds, 0 to 3.
    await keyin(n);
    if (tirik) return n;
  }
}

test.each([
  ["hujjat", hujjat],
  ["kesh", kesh],
])("%s: a kill leaves the old text or the new one, and the next save works", async (_, f) => {
  const korilgan = new Set<string | null>();
  const son = await harOlimda(
    () => f.yoz("a", ESKI),
    () => f.yoz("a", YANGI),
    async () => {
      const matn = await f.oqi("a");
      expect([ESKI, YANGI]).toContain(matn);
      korilgan.add(matn);
      await f.yoz("a", '{"v":3}');
      expect(await f.oqi("a")).toBe('{"v":3}');
    },
  );
  // Two steps write the ".tmp" and two move it: deleting the old file, then renaming. Dying after
  // 3 leaves only the ".tmp", which the reader adopts.
  expect(son).toBe(4);
  // Both texts must have turned up, or the deaths missed one side of the switch.
  expect(korilgan.size).toBe(2);
});

test("what was saved for good outlives the battery, whenever it dies", async () => {
  const son = await harOlimda(
    () => butunDiskkaYoz("a", ESKI),
    () => butunDiskkaYoz("a", YANGI),
    async (n) => {
      fayllar.tokUz();
      expect(butunOqi("a")).toBe(n < 3 ? ESKI : YANGI);
    },
  );
  expect(son).toBe(4);
});

test("a second kill, in a save that reads nothing first, doesn't take the only copy", async () => {
  const harBiri = () => {
    // The state a first kill leaves in mid-move: the old text exists only as ".tmp", and the save
    // must move it into place before writing.
    fayllar.hujjatlar.set("a.tmp", ESKI);
  };
  await harOlimda(
    harBiri,
    () => butunYoz("a", YANGI),
    async () => expect([ESKI, YANGI]).toContain(butunOqi("a")),
  );
});

test("a disk that refuses the move hides no text, and no save takes it", () => {
  fayllar.hujjatlar.set("a.tmp", ESKI);
  fayllar.xatoQoy(0);
  expect(butunOqi("a")).toBe(ESKI);
  // The read tolerated the failed move; the save must throw on it before it overwrites the ".tmp".
  fayllar.xatoQoy(0);
  expect(() => butunYoz("a", YANGI)).toThrow();
  expect(butunOqi("a")).toBe(ESKI);
});

test("a first save that was cut short is no file; one that was whole is", async () => {
  const natija: (string | null)[] = [];
  await harOlimda(
    () => {},
    () => butunYoz("a", YANGI),
    async () => {
      natija.push(butunOqi("a"));
    },
  );
  // With no old file to delete, the save takes three steps. After one the ".tmp" is incomplete and
  // ignored; after two it is whole and adopted.
  expect(natija).toEqual([null, null, YANGI, YANGI]);
});

test("a file once deleted never comes back", async () => {
  const natija: (string | null)[] = [];
  await harOlimda(
    () => {
      fayllar.hujjatlar.set("a", ESKI).set("a.tmp", YANGI);
    },
    () => butunOchir("a"),
    async () => {
      natija.push(butunOqi("a"));
    },
  );
  // The ".tmp" goes first: after one step "a" still holds the old text, and after two nothing is
  // left to adopt.
  expect(natija).toEqual([ESKI, ESKI, null]);
});
