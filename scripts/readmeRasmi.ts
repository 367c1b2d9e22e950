// Takes the picture of the README anew: npx tsx scripts/readmeRasmi.ts
import { chromium } from "@playwright/test";
import { tinchlik } from "@/e2e/asos";
import { brauzerSozlamasi } from "@/e2e/brauzer";
import { kirilgan } from "@/e2e/kirilgan";
import tayyorla from "@/e2e/tayyorla";
import sozlama from "@/playwright.config";
import { serverOch } from "@/server/och";

const TABLAR = ["Bugun", "Savdo", "Pul"];

async function yurgiz() {
  await tayyorla();
  const server = await serverOch({ veb: process.env.VEXORA_VEB });
  const brauzer = await chromium.launch(brauzerSozlamasi(process.env.CHROMIUM_PATH ?? ""));
  const context = await brauzer.newContext({ ...sozlama.use, reducedMotion: "reduce", deviceScaleFactor: 2 });
  await kirilgan(context, server, "botir");
  const page = await context.newPage();
  const tinch = tinchlik(page);
  await page.goto(server.manzil);

  const rasmlar: string[] = [];
  for (const name of TABLAR) {
    await page.getByRole("tab", { name }).click();
    await tinch();
    // Text drawn before its font has loaded would show in a fallback font, so each picture waits
    // for the fonts.
    await page.evaluate(() => document.fonts.ready);
    const rasm = await page.screenshot({ animations: "disabled" });
    // The picture goes into the markup as a data URL, so the sheet below needs no files of its
    // own.
    rasmlar.push(`<img src="data:image/png;base64,${rasm.toString("base64")}">`);
  }

  // The width is exact: three pictures of 360 with a 1-pixel border on both sides make 1086, two
  // gaps of 28 make 56 and the margins 40, together 1182. At a scale of 2 the file is 2364 pixels
  // wide.
  const varaq = await brauzer.newPage({ viewport: { width: 1182, height: 782 }, deviceScaleFactor: 2 });
  await varaq.setContent(
    `<style>body{margin:20px;display:flex;gap:28px}img{width:360px;border:1px solid #d5d5d5;border-radius:20px}</style>
    ${rasmlar.join("")}`,
  );
  await varaq.screenshot({ path: "assets/readme.png" });
  await brauzer.close();
  await server.yop();
}

void yurgiz();
