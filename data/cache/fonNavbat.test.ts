import { expect, test } from "vitest";
import { soat } from "@/testing/soat";
import { SorovBekor } from "../net/xato";
import { almashishdaTozala, fonNavbat, korinadigan } from "./fonNavbat";

test("the background waits for what the user looks at, and for a new farm's first screen", async () => {
  const boshlandi: string[] = [];
  const tugatgich = new Map<string, () => void>();
  const ish = (nom: string) => () =>
    new Promise<void>((hal) => {
      boshlandi.push(nom);
      tugatgich.set(nom, hal);
    });
  const tugat = async (nom: string) => {
    tugatgich.get(nom)?.();
    await soat.sur(1);
  };
  void korinadigan(ish("ekran"));
  for (const nom of ["1", "2", "3"]) void fonNavbat(2, ish(nom));
  expect(boshlandi).toEqual(["ekran"]);
  await tugat("ekran");
  expect(boshlandi).toEqual(["ekran", "1", "2"]);
  await tugat("1");
  await tugat("2");
  await tugat("3");

  const kutgan = fonNavbat(2, ish("a"), () => false);
  await tugat("a");
  await kutgan.natija;
  void korinadigan(ish("ekran"));
  const eski = fonNavbat(2, ish("eski"));
  almashishdaTozala();
  await expect(eski.natija).rejects.toBeInstanceOf(SorovBekor);
  await tugat("ekran");
  boshlandi.length = 0;
  for (let i = 0; i < 12; i++) void fonNavbat(2, async () => void boshlandi.push(String(i)));
  await soat.sur(790);
  expect(boshlandi).toHaveLength(0);
  await soat.sur(20);
  expect(boshlandi).toHaveLength(8);
  await soat.sur(10_000);
  expect(boshlandi).toHaveLength(12);
});
