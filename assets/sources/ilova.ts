import { BOYOQ, joy, varaq } from "./qalam";
import { tuxum, tuxumShakli } from "./tuxumlar";

/** Launchers cut the outer third of the 108-unit board away. */
const ortada = (ichi: string, k = 0.95) => joy(54 - 24 * k, 54 - 30 * k, k, ichi);

const fon =
  '<defs><linearGradient id="fon" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FF8A3D"/><stop offset="1" stop-color="#F04E00"/></linearGradient></defs><rect width="108" height="108" fill="url(#fon)"/>';

const oqTuxum = tuxum({ asos: "#FFF4E6", soya: "#F0C9A0", nur: "#FFFFFF" }, "", 1.8);

/** What the system shows of the app before it runs: launcher, splash screen, notifications, browser tab. */
export const ILOVA: Record<string, { svg: string; boyi: number }> = {
  belgi: { svg: varaq(joy(-18.9, -18.9, 1.35, fon + ortada(oqTuxum)), 108, 108), boyi: 1024 },
  "belgi-old": { svg: varaq(ortada(oqTuxum), 108, 108), boyi: 1024 },
  "belgi-fon": { svg: varaq(fon, 108, 108), boyi: 1024 },
  "belgi-bir-rang": { svg: varaq(ortada(tuxumShakli()), 108, 108), boyi: 1024 },
  ochilish: { svg: varaq(joy(6, 0, 1, tuxum()), 60, 60), boyi: 768 },
  bildirishnoma: { svg: varaq(joy(14.4, 6, 1.4, tuxumShakli()), 96, 96), boyi: 96 },
  yorliq: { svg: varaq(joy(7.2, 1.5, 0.95, tuxum(BOYOQ.tuxum, "", 3)), 60, 60), boyi: 64 },
};
