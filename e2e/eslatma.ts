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

/** Presses "Bajarildi" on the reminder of a task. */
export const eslatmaniBos = (page: Page, vazifaId: string) =>
  page.evaluate((javob) => Reflect.get(globalThis, "eslatmaJavobi")(javob), {
    amal: AMAL_BAJARILDI,
    id: ESLATMA_PREFIKS + vazifaId,
    yuk: {},
    vaqt: 1,
  } satisfies BildirishnomaJavobi);
