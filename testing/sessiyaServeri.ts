import type { JuftJavobi, MenProfili } from "@/data/session/javoblar";
import { type KelganSorov, type SkriptJavob, skriptServer } from "./skriptServer";

/** The session's side of a server, small enough to see through: every token names its user. */
export function sessiyaServeri() {
  const server = skriptServer();
  const amalda = new Set<string>();
  /** A refresh token serves until the pair that it bought is used: the answer with that pair may get lost. */
  const oldingi = new Map<string, string>();
  let n = 0;
  const rad = { status: 401, tana: { xato: { kod: "KIRISH_KERAK", xabar: "Qayta kiring" } } };
  const kimniki = (t: string | undefined) => /^(\w+)[-.]/.exec((t ?? "").replace("Bearer ", ""))?.[1] ?? "";
  const yaroqlimi = (t: string): boolean => {
    amalda.delete(oldingi.get(t) ?? "");
    return amalda.has(t);
  };
  const b64 = (x: object) => Buffer.from(JSON.stringify(x)).toString("base64url");

  /** A login token has no session id, a session's token has its user's. */
  function token(kim: string, sessiyali: boolean): string {
    const t = sessiyali ? `${kim}.${b64({ sid: `s-${kim}`, n: ++n })}.x` : `${kim}-kirish-${++n}`;
    amalda.add(t);
    return t;
  }
  function juft(kim: string, eski?: string): JuftJavobi {
    const refresh = `${kim}-refresh-${++n}`;
    const access = token(kim, true);
    amalda.add(refresh);
    if (eski) for (const yangi of [refresh, access]) oldingi.set(yangi, eski);
    return {
      token: access,
      refresh,
      tokenMuddat: new Date(muhit.tokenMuddat).toISOString(),
      refreshMuddat: "2027-01-01T00:00:00.000Z",
      bekor: `b1.${kim.padEnd(22, "0")}.${"k".repeat(43)}`,
    };
  }
  const profil = (kim: string): MenProfili => ({
    foydalanuvchi: { id: kim, rol: "EGASI", ism: kim, rasm: null, telefon: null },
    ruxsatlar: ["pul.korish"],
    xojaliklar: ["f1", "f2"].map((id) => ({ id, nom: id, hudud: null, yonalishlar: [], rasm: null })),
    xojalikSozlamalari: { yonalishlar: [], hududlar: [], vaqtMintaqalari: [], valyutalar: [] },
    parolAlmashtirsin: false,
    ...muhit.profil,
  });
  const muhit = {
    server,
    /** Answers that come later, by path; the request itself is handled at once. */
    kech: {} as Record<string, number>,
    tokenMuddat: Date.UTC(2026, 0, 15, 8),
    profil: {} as Partial<MenProfili>,
    amalda,
    juft,
    token,
    /** The access tokens of all sessions run out. */
    eskirt(): void {
      for (const t of amalda) if (t.includes(".")) amalda.delete(t);
    },
    soni: (yol: string) => server.sorovlar.filter((s) => s.yol === yol).length,
    /** Who sent what, in order. */
    kimlar: (yol: string) =>
      server.sorovlar.filter((s) => s.yol === yol).map((s) => kimniki(s.headers.authorization)),
    /** Whose valid token the request carries, else null. */
    kim({ headers }: KelganSorov): string | null {
      const t = headers.authorization?.replace("Bearer ", "") ?? "";
      return yaroqlimi(t) ? kimniki(t) : null;
    },
    /** A route that only valid tokens pass. */
    himoyali(usul: string, yol: string, javob: (kim: string, sorov: KelganSorov) => unknown): void {
      server.qoy(usul, yol, (sorov) => {
        const kim = muhit.kim(sorov);
        return { kechikish: muhit.kech[yol], ...(kim === null ? rad : { tana: javob(kim, sorov) }) };
      });
    },
  };

  const qoy = (yol: string, ish: (s: KelganSorov) => SkriptJavob) =>
    server.qoy("POST", yol, (sorov) => ({ kechikish: muhit.kech[yol], ...ish(sorov) }));
  qoy("/auth/kirish", ({ tana }) => ({
    tana: { token: token(tana.login, false), parolAlmashtirsin: muhit.profil.parolAlmashtirsin === true },
  }));
  qoy("/auth/sessiya", ({ headers }) => {
    const t = headers.authorization?.replace("Bearer ", "") ?? "";
    return amalda.delete(t) ? { tana: juft(kimniki(t)) } : rad;
  });
  qoy("/auth/yangila", ({ tana }) =>
    yaroqlimi(tana.refresh) ? { tana: juft(kimniki(tana.refresh), tana.refresh) } : rad,
  );
  server.qoy("POST", "/auth/bekor", {});
  server.qoy("POST", "/chiqish", {});
  muhit.himoyali("GET", "/men", profil);
  return muhit;
}
