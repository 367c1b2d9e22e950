import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { tarmoqHozirOflaynmi } from "../net/tarmoq";
import type { BoshlashNatijasi } from "./boshla";
import { TOKEN_KALIT, XOJALIK_KALIT } from "./disk";
import { xojalikQarori } from "./holat";
import type { SessiyaJetonlari } from "./jetonlar";
import { ochilishOldi } from "./ochilishOldi";
import type { SessiyaProfili } from "./profil";
import { type BoshlashQarori, boshlash } from "./qaror";
import type { SessiyaKeshi } from "./sessiyaKeshi";
import type { SessiyaYadrosi } from "./yadro";

const OMBOR_XATOSI = "Telefondagi kirish maʼlumotini oʻqib boʻlmadi — qayta urinib koʻring";

interface Qismlar {
  s: SessiyaYadrosi;
  jetonlar: SessiyaJetonlari;
  profil: SessiyaProfili;
  kesh: SessiyaKeshi;
  izlarniTozala: () => Promise<void>;
}

/** The start: signs in whoever was signed in last, from the copy on the phone when there is one. */
export async function sessiyaniOch(q: Qismlar): Promise<void> {
  try {
    await qadamlar(q);
  } catch {
    // the secure store refused; it may answer at the next try, so nothing is deleted
    if (q.s.h.holat === "yuklanmoqda") q.s.ornat({ holat: "ulanmadi", boshlashXatosi: OMBOR_XATOSI });
  }
}

async function qadamlar(q: Qismlar): Promise<void> {
  const { s, jetonlar, profil } = q;
  const g = ++s.avlod;
  void jetonlar.bekorlarniYubor();
  const [saqlangan, xojalik, juft] = await Promise.all([
    sirlar.ol(TOKEN_KALIT),
    sirlar.ol(XOJALIK_KALIT),
    jetonlar.y.yukla(),
  ]);
  const token = saqlangan || null;
  const sessiyali = token != null && juft != null;
  if (g !== s.avlod) return;
  const qadam = token == null ? Promise.resolve(null) : fonQadami(jetonlar, token, sessiyali);
  const menAmalda = profil.navbat();
  const eskisi = juft?.token;
  const qaror = await boshlash({
    token,
    keshOqi: async () => (token == null ? null : q.kesh.menOqi(token)),
    menOl: profil.ol,
    // The renewal behind the start may have come first
    yangila: async () => {
      const yangi = jetonlar.y.holat()?.token;
      return yangi && yangi !== eskisi ? { tur: "ok", token: yangi } : jetonlar.yangila();
    },
    hozir: vaqt.hozir,
  });
  if (g !== s.avlod) return;
  switch (qaror.tur) {
    case "chiqilgan":
      s.ornat({ holat: "chiqilgan" });
      // the app may have been killed while it signed somebody out
      return q.izlarniTozala();
    case "chiq":
      return s.chiq();
    case "ulanmadi":
      return s.ornat({ holat: "ulanmadi", boshlashXatosi: qaror.xabar });
    case "server":
      menAmalda();
      profil.qabulQil(qaror, xojalik);
      return jetonlar.fonNatijasi(qadam, qaror.token, g);
    case "kesh":
      return keshdanOch(q, qaror, token!, xojalik, { qadam, g });
  }
}

/** Renews or trades the stored token while the profile is being read; null: nothing to do or no answer. */
async function fonQadami(
  jetonlar: SessiyaJetonlari,
  token: string,
  sessiyali: boolean,
): Promise<BoshlashNatijasi | null> {
  if (tarmoqHozirOflaynmi()) return null;
  if (!sessiyali) return jetonlar.yuksaltir(token);
  if (!jetonlar.y.kerakmi()) return null;
  const natija = await jetonlar.y.yangila();
  if (natija.tur === "tarmoq") return null;
  return natija.tur === "ok" ? { tur: "token", token: natija.token } : { tur: "rad" };
}

/** Opens from the copy at once; the server's word on the profile follows. */
async function keshdanOch(
  { s, jetonlar, profil, kesh }: Qismlar,
  { men, fon }: Extract<BoshlashQarori, { tur: "kesh" }>,
  token: string,
  xojalik: string | null,
  k: { qadam: Promise<BoshlashNatijasi | null>; g: number },
): Promise<void> {
  const xojalikId = xojalikQarori(men, xojalik);
  await Promise.all([
    xojalikId != null && kesh.oldindanOch(men, xojalikId, () => k.g === s.avlod),
    ochilishOldi(men.foydalanuvchi.id),
  ]);
  if (k.g !== s.avlod) return;
  s.ornat({ token, men, xojalikId, parolKerak: false, holat: "kirilgan" });
  void jetonlar.fonNatijasi(k.qadam, token, k.g).catch(() => {});

  // The first page doesn't wait for the request to be made
  await new Promise<void>((chizildi) => vaqt.kadrdanKeyin(chizildi));
  if (k.g !== s.avlod) return;
  const menAmalda = profil.navbat();
  const javob = await fon();
  if (k.g !== s.avlod) return;
  if (javob.tur === "chiq") return s.chiq();
  if (javob.tur === "parol") return s.ornat({ parolKerak: true });
  if (javob.tur === "qol" || !menAmalda()) return;
  profil.almashtir(javob, javob.token === token ? {} : { token: javob.token });
}
