import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import type { LaunchOptions } from "@playwright/test";

/** Names the browser to use instead of the one that is found. */
const SOZLAMA = "CHROMIUM_PATH";
const NOMLAR = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

function yoldagi(): string | null {
  for (const papka of (process.env.PATH ?? "").split(delimiter))
    for (const nom of NOMLAR) {
      const yol = join(papka, nom);
      try {
        accessSync(yol, constants.X_OK);
        return yol;
      } catch {
        // Not here
      }
    }
  return null;
}

/**
 * The browser of the setting, else of the machine, else the one that comes with the packages, which is for Linux
 * only. Empty elsewhere: Playwright knows where Chrome lives there.
 */
export async function brauzerYoli(): Promise<string> {
  const bor = process.env[SOZLAMA] || yoldagi();
  if (bor || process.platform !== "linux") return bor ?? "";
  try {
    const { default: chromium } = await import("@sparticuz/chromium");
    return await chromium.executablePath();
  } catch (xato) {
    throw new Error(`No Chromium was found; install one or name it in ${SOZLAMA}.`, { cause: xato });
  }
}

export const brauzerSozlamasi = (executablePath: string): LaunchOptions => ({
  ...(executablePath ? { executablePath } : { channel: "chrome" }),
  args: [
    // Without these it calls its maker's servers at every start
    "--disable-background-networking",
    "--disable-component-update",
    "--disable-sync",
    "--no-first-run",
    // Else letters are whole pixels wide, as on no phone
    "--font-render-hinting=none",
  ],
});
