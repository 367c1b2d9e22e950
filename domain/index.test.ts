import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
import * as hammasi from "./index";

const fayllar = readdirSync(import.meta.dirname, { recursive: true, encoding: "utf8" })
  .map((yol) => yol.replaceAll("\\", "/"))
  .filter((yol) => yol.includes("/") && yol.endsWith(".ts") && !yol.endsWith(".test.ts"));

// `export *` silently drops a name that two files share, so each file is asked itself
test("the index shows every exported name, and no two files share one", async () => {
  const egasi = new Map<string, string>();
  for (const fayl of fayllar) {
    for (const nom of Object.keys(await import(/* @vite-ignore */ `./${fayl}`))) {
      expect(egasi.get(nom), `${nom} of ${fayl}`).toBeUndefined();
      egasi.set(nom, fayl);
    }
  }
  expect(Object.keys(hammasi).sort()).toEqual([...egasi.keys()].sort());
});
