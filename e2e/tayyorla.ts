import { execFileSync } from "node:child_process";
import { brauzerYoli } from "./brauzer";

/** Once for all workers: the browser unpacked, the app built. */
export default async function tayyorla() {
  process.env.CHROMIUM_PATH = await brauzerYoli();
  process.env.VEXORA_VEB ??= execFileSync(process.execPath, ["scripts/veb.mjs"], { encoding: "utf8" }).trim();
}
