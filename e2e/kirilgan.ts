import type { BrowserContext } from "@playwright/test";
import { sessiyaDiskYarat } from "@/data/session/disk";
import { juftOqi } from "@/data/session/jeton";
import type { NamunaServer } from "@/server/och";
import { sessiyaOch } from "@/server/token";
import { sahifalarSoati } from "@/testing/sinovKuni";

/** Signs the phone in before its page opens; the farm is the user's first unless it is named. */
export async function kirilgan(
  context: BrowserContext,
  { holat }: NamunaServer,
  login: string,
  xojalik?: string,
) {
  const kim = holat.foydalanuvchilar.find((f) => f.login === login);
  if (!kim) throw new Error(`Nobody on the sample farm is called ${login}`);
  const sirlar = new Map([["vexora.xojalik", xojalik ?? kim.xojaliklar[0] ?? ""]]);
  const disk = sessiyaDiskYarat({
    ol: async (kalit) => sirlar.get(kalit) ?? null,
    qoy: async (kalit, matn) => void sirlar.set(kalit, matn),
    ochir: async (kalit) => void sirlar.delete(kalit),
  });
  await disk.davrIO().yoz(juftOqi(sessiyaOch(holat, kim.id, {}), null)!);
  await sahifalarSoati(context);
  await context.addInitScript(
    (yozuvlar) => {
      // Once a window: after a sign-out a reload must not sign in again
      if (sessionStorage.getItem("sinov-kirilgan")) return;
      sessionStorage.setItem("sinov-kirilgan", "1");
      for (const [kalit, matn] of yozuvlar) sessionStorage.setItem(`sir:${kalit}`, matn);
    },
    [...sirlar],
  );
}
