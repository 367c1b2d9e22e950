/*
 * Prepares the packages and the web files, opens the sample server on a local port and prints how
 * to sign in. tsx is itself a package, so it is imported only after the install, inside the
 * function.
 */
import { asosiy, Tugat } from "./jarayon.mjs";
import { paketlarniTayyorla } from "./paketlar.mjs";
import { vebQur } from "./veb.mjs";

const PORT = Number(process.env.PORT) || 4100;
const KORSATILADI = { EGASI: "owner", BOSHQARUVCHI: "manager", KUNLIK_ISHCHI: "worker" };

async function och(serverOch, veb) {
  for (let port = PORT; port < PORT + 50; port++) {
    try {
      return await serverOch({ port, veb });
    } catch (xato) {
      // Only a taken port leads on to the next; any other failure ends the run.
      if (xato.code !== "EADDRINUSE") throw new Tugat(`The server could not start: ${xato.message}`);
    }
  }
  throw new Tugat(
    `The ports from ${PORT} to ${PORT + 49} are all taken; choose another with PORT=5000 npm start.`,
  );
}

asosiy(async () => {
  await paketlarniTayyorla();
  const veb = await vebQur();
  const { tsImport } = await import("tsx/esm/api");
  const { serverOch } = await tsImport("../server/och.ts", import.meta.url);
  const { manzil, holat } = await och(serverOch, veb);

  console.log(`\nThe app is open at ${manzil}\n\nSign in as`);
  for (const f of holat.foydalanuvchilar)
    if (KORSATILADI[f.rol]) console.log(`  ${KORSATILADI[f.rol].padEnd(9)}${f.login.padEnd(9)}${f.parol}`);
  console.log("\nEverything typed is kept until this ends (Ctrl-C).");
});
