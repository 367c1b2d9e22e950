import type { Page } from "@playwright/test";
import { AMAL_BAJARILDI, ESLATMA_PREFIKS } from "@/data/tasks/eslatma";
import type { BildirishnomaJavobi, Bildirishnomalar } from "@/platform/turlar";

/** Lets a test press the buttons of the phone's reminders, which a browser doesn't show. */
export const eslatmalarniUla = (page: Page) =>
  page.addInitScript(() => {
    const tingla: Bildirishnomalar["tingla"] = (ish) => {
      Object.assign(globalThis, { eslatmaJavobi: ish });
      return () => {};
    };
    globalThis.__sinov = { ...globalThis.__sinov, bildirishnoma: { tingla } };
  });

/** Lets the phone remind; `rejalar` then gives the times of the reminders to come, by their tasks' names. */
export const eslatmagaRuxsat = (page: Page) =>
  page.addInitScript(() => {
    const reja = new Map<string, [string, number]>();
    const ilgak: Partial<Bildirishnomalar> = {
      ruxsat: async () => ({ berilgan: true, qaytaSorashMumkin: false, soralmagan: false }),
      idlar: async () => [...reja.keys()],
      bekor: async (id) => void reja.delete(id),
      rejala: async (b, vaqtMs) => void reja.set(b.id, [b.sarlavha, vaqtMs]),
    };
    const { bildirishnoma } = globalThis.__sinov ?? {};
    globalThis.__sinov = { ...globalThis.__sinov, bildirishnoma: { ...bildirishnoma, ...ilgak } };
    Object.assign(globalThis, { rejalar: () => Object.fromEntries(reja.values()) });
  });
export const rejalar = (page: Page): Promise<Record<string, number>> =>
  page.evaluate(() => Reflect.get(globalThis, "rejalar")());

/** Presses a button, "Bajarildi" unless it is named, on the reminder of a task. */
export const eslatmaniBos = (page: Page, vazifaId: string, amal = AMAL_BAJARILDI) =>
  page.evaluate((javob) => Reflect.get(globalThis, "eslatmaJavobi")(javob), {
    amal,
    id: ESLATMA_PREFIKS + vazifaId,
    yuk: {},
    vaqt: 1,
  } satisfies BildirishnomaJavobi);
