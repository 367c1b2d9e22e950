import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { keshMuhiti, keshShredla } from "../cache/keshMuhiti";
import { xotiraKeshiniTozala } from "../cache/xotira";
import { sorov } from "../net/sorov";
import { tarmoqHozirOflaynmi } from "../net/tarmoq";
import { ApiXato } from "../net/xato";
import { SessiyaAsosi } from "./asos";
import type { BoshlashNatijasi } from "./boshla";
import { oxirgiYozuvchi, TOKEN_KALIT } from "./disk";
import { type Holat, xojalikQarori } from "./holat";
import type { MenProfili } from "./javoblar";
import { juftOqi, matnmi, sid } from "./jeton";
import { ochilishOldi } from "./ochilishOldi";
import { type BoshlashQarori, boshlash } from "./qaror";
import { qaytaUrinib } from "./qayta";
import { accessJavobOqi } from "./qurilmalar";
import { royxatdanKeyinTanlovKerak } from "./royxat";
import type { TokenliMen } from "./sessiyaKeshi";
import { kirishKerak } from "./sorovlar";

/** Time-out of the sign-out request, and the longest that a sign-out waits for the clean-up of others. */
export const CHIQISH_KUTISH_MS = 5000;
const XOJALIK_KALIT = "vexora.xojalik";
const OMBOR_XATOSI = "Telefondagi kirish maʼlumotini oʻqib boʻlmadi — qayta urinib koʻring";

/** An old session is given up only for a token that is really there. */
function tokenTalab(javob: unknown): string {
  const token = (javob as { token?: unknown } | null)?.token;
  if (!matnmi(token)) throw new Error("Sessiya javobi noto‘g‘ri");
  return token;
}

/** Signing in and out, the start, and every change of the credential. */
export class SessiyaXizmati extends SessiyaAsosi {
  /** Typed at a sign-in that demands a new password; never stored. */
  private parol: string | null = null;
  private readonly xojalikYoz = oxirgiYozuvchi((id: string) => sirlar.qoy(XOJALIK_KALIT, id, "odatiy"));

  protected readonly amallar = {
    qaytaUlan: (): void => {
      this.ornat({ holat: "yuklanmoqda" });
      void this.boshla();
    },
    tanlovTasdiqla: (): void => this.ornat({ tanlovKerak: false }),
    menniYangila: () => this.menniYangila(),
    kir: (login: string, parol: string) => this.kir(login, parol),
    royxatSessiyasi: (sessiya: unknown, xojalikBor: boolean) => this.royxatSessiyasi(sessiya, xojalikBor),
    parolOrnat: (yangi: string, joriy?: string | null, kalit?: string | null) =>
      this.parolOrnat(yangi, joriy ?? null, kalit ?? null),
    boshqaQurilmalardanChiq: () =>
      this.accessAlmashtir(
        "/profil/qurilmalar/boshqalar",
        undefined,
        "Server javobi noto‘g‘ri — ro‘yxatni yangilang",
      ),
    telefonTasdiqla: (kod: string) =>
      this.accessAlmashtir(
        "/profil/telefon/tasdiq",
        { kod },
        "Server javobi noto‘g‘ri — raqam almashgan bo‘lishi mumkin, profilni yangilang",
      ),
    chiq: () => this.chiq(),
    xojalikTanla: async (id: string): Promise<void> => {
      if (!this.h.men?.xojaliklar.some((x) => x.id === id)) return;
      this.ornat({ xojalikId: id });
      await this.xojalikYoz(id);
    },
  };

  // ---- start

  protected async boshla(): Promise<void> {
    try {
      await this.boshlashQadamlari();
    } catch {
      // the secure store refused; it may answer at the next try, so nothing is deleted
      if (this.h.holat === "yuklanmoqda") this.ornat({ holat: "ulanmadi", boshlashXatosi: OMBOR_XATOSI });
    }
  }

  private async boshlashQadamlari(): Promise<void> {
    const g = ++this.avlod;
    void this.bekorlarniYubor();
    const [saqlangan, xojalik, juft] = await Promise.all([
      sirlar.ol(TOKEN_KALIT),
      sirlar.ol(XOJALIK_KALIT),
      this.y.yukla(),
    ]);
    const token = saqlangan || null;
    const sessiyali = token !== null && juft !== null;
    if (g !== this.avlod) return;
    const qadam = token === null ? Promise.resolve(null) : this.fonQadami(token, sessiyali);
    const menAmalda = this.menNavbati();
    const eskisi = juft?.token;
    const qaror = await boshlash({
      token,
      keshOqi: async () => (token === null ? null : this.kesh.menOqi(token)),
      menOl: this.menOl,
      // The renewal behind the start may have come first
      yangila: async () => {
        const yangi = this.y.holat()?.token;
        return yangi && yangi !== eskisi ? { tur: "ok", token: yangi } : this.yangila();
      },
      hozir: vaqt.hozir,
    });
    if (g !== this.avlod) return;
    switch (qaror.tur) {
      case "chiqilgan":
        this.ornat({ holat: "chiqilgan" });
        // the app may have been killed while it signed somebody out
        return this.izlarniTozala();
      case "chiq":
        return this.chiq();
      case "ulanmadi":
        return this.ornat({ holat: "ulanmadi", boshlashXatosi: qaror.xabar });
      case "server":
        menAmalda();
        this.qabulQil(qaror, xojalik);
        return this.fonNatijasi(qadam, qaror.token, g);
      case "kesh":
        return this.keshdanOch(qaror, token!, xojalik, { qadam, g });
    }
  }

  /** Renews or trades the stored token while the profile is being read; null: nothing to do or no answer. */
  private async fonQadami(token: string, sessiyali: boolean): Promise<BoshlashNatijasi | null> {
    if (tarmoqHozirOflaynmi()) return null;
    if (!sessiyali) return this.yuksaltir(token);
    if (!this.y.kerakmi()) return null;
    const natija = await this.y.yangila();
    if (natija.tur === "tarmoq") return null;
    return natija.tur === "ok" ? { tur: "token", token: natija.token } : { tur: "rad" };
  }

  /** Opens from the copy at once; the server's word on the profile follows. */
  private async keshdanOch(
    { men, fon }: Extract<BoshlashQarori, { tur: "kesh" }>,
    token: string,
    xojalik: string | null,
    k: { qadam: Promise<BoshlashNatijasi | null>; g: number },
  ): Promise<void> {
    const xojalikId = xojalikQarori(men, xojalik);
    await Promise.all([
      xojalikId !== null && this.kesh.oldindanOch(men, xojalikId, () => k.g === this.avlod),
      ochilishOldi(men.foydalanuvchi.id),
    ]);
    if (k.g !== this.avlod) return;
    this.ornat({ token, men, xojalikId, parolKerak: false, holat: "kirilgan" });
    void this.fonNatijasi(k.qadam, token, k.g).catch(() => {});

    // The first page doesn't wait for the request to be made
    await new Promise<void>((chizildi) => vaqt.kadrdanKeyin(chizildi));
    if (k.g !== this.avlod) return;
    const menAmalda = this.menNavbati();
    const javob = await fon();
    if (k.g !== this.avlod) return;
    if (javob.tur === "chiq") return this.chiq();
    if (javob.tur === "parol") return this.ornat({ parolKerak: true });
    if (javob.tur === "qol" || !menAmalda()) return;
    this.ornat({
      men: javob.men,
      xojalikId: xojalikQarori(javob.men, this.h.xojalikId),
      parolKerak: javob.men.parolAlmashtirsin,
      ...(javob.token !== token && { token: javob.token }),
    });
    this.kesh.menniEslabQol(javob);
  }

  private qabulQil(javob: TokenliMen, xojalik: string | null, qoshimcha: Partial<Holat> = {}): void {
    const { men, token } = javob;
    this.ornat({
      token,
      men,
      xojalikId: xojalikQarori(men, xojalik),
      parolKerak: men.parolAlmashtirsin,
      holat: "kirilgan",
      ...qoshimcha,
    });
    this.kesh.menniEslabQol(javob);
  }

  private async menniYangila(): Promise<MenProfili | null> {
    const { token } = this.h;
    if (token === null) return null;
    const g = this.avlod;
    const amalda = this.menNavbati();
    const javob = await this.menniOl(token);
    if (g !== this.avlod || !amalda()) return null;
    const { men } = javob;
    this.ornat({
      men,
      xojalikId: xojalikQarori(men, this.h.xojalikId),
      ...(men.parolAlmashtirsin && { parolKerak: true }),
    });
    this.kesh.menniEslabQol(javob);
    return men;
  }

  // ---- new credentials

  /** From here on nothing that was begun before may act. */
  private yangiShaxs(): number {
    this.shaxs++;
    return ++this.avlod;
  }

  /** A login token takes the place of the session, becomes a device session, and its profile is taken over. */
  private async tokenniOl(
    token: string,
    g: number,
    qoshimcha: Partial<Holat> = {},
    juftJavobi?: unknown,
  ): Promise<void> {
    await this.disk.kirishTokeniYoz(token);
    await this.y.yukla().catch(() => null);
    const natija = await this.yuksaltir(token, juftJavobi);
    if (g !== this.avlod) return;
    if (natija.tur === "rad") {
      await this.chiq();
      throw kirishKerak();
    }
    // whoever is signed in goes on with the new token even when the profile can't be read now
    if (this.h.token !== null) this.ornat({ token: natija.token });
    const amalda = this.menNavbati();
    const javob = await this.menniOl(natija.token);
    const xojalik = await sirlar.ol(XOJALIK_KALIT).catch(() => this.h.xojalikId);
    if (g !== this.avlod || !amalda()) return;
    this.qabulQil(javob, xojalik, { ...qoshimcha, ...(natija.tur === "parol" && { parolKerak: true }) });
  }

  private async kir(login: string, parol: string): Promise<void> {
    const javob = await sorov("POST", "/auth/kirish", { tana: { login: login.trim(), parol } });
    const token = tokenTalab(javob);
    const almashtirsin = (javob as { parolAlmashtirsin?: unknown }).parolAlmashtirsin === true;
    this.parol = almashtirsin ? parol : null;
    this.ornat({ joriyParolMalum: almashtirsin });
    await this.bekorlarniYubor();
    await this.tokenniOl(token, this.yangiShaxs(), {
      tanlovKerak: true,
      ...(almashtirsin && { parolKerak: true }),
    });
  }

  private async royxatSessiyasi(sessiya: unknown, xojalikBor: boolean): Promise<void> {
    const juft = juftOqi(sessiya, null);
    if (!juft) throw new Error("Sessiya javobi noto‘g‘ri");
    await this.bekorlarniYubor();
    this.parol = null;
    this.ornat({ joriyParolMalum: false, parolKerak: false });
    const tanlovKerak = royxatdanKeyinTanlovKerak(xojalikBor);
    await this.tokenniOl(juft.token, this.yangiShaxs(), { tanlovKerak }, sessiya);
  }

  private async parolOrnat(yangi: string, berilgan: string | null, kalit: string | null): Promise<void> {
    const joriy = berilgan ?? this.parol;
    if (joriy === null) throw new ApiXato(422, "PAROL_XATO", "Joriy parolni kiriting");
    const n = this.nazorat();
    const yubor = (t: string) =>
      sorov("POST", "/profil/parol", { tana: { joriy, yangi }, token: t, idempotentKalit: kalit });
    const javob = await qaytaUrinib(yubor, this.h.token ?? "", n);
    if (!n.shaxsOzgarmadimi()) return;
    const token = tokenTalab(javob);
    const g = ++this.avlod;
    this.parol = null;
    try {
      await this.tokenniOl(token, g);
    } catch (xato) {
      // The password is changed: a profile that can't be read just now must not make the change look refused.
      if (g !== this.avlod || !(xato instanceof ApiXato) || xato.status === 403) throw xato;
      this.ornat({ parolKerak: false });
    } finally {
      // Only now, or the screen would ask for the old password while it waits.
      if (g === this.avlod) this.ornat({ joriyParolMalum: false });
    }
  }

  /** An action after which the server gives this device a new access token. */
  private async accessAlmashtir(yol: string, tana: unknown, xabar: string): Promise<void> {
    const g = this.avlod;
    const { xojalikId } = this.h;
    const javob = accessJavobOqi(await this.ichkiSorov("POST", yol, { tana, xojalikId }));
    if (!javob) throw new Error(xabar);
    if (g !== this.avlod) return;
    const g2 = ++this.avlod;
    if (sid(javob.token) === null) return this.tokenniOl(javob.token, g2);
    const natija = await this.y.accessQoy(javob.token, javob.tokenMuddat);
    if (natija.tur === "ok" && g2 === this.avlod) this.ornat({ token: natija.token });
  }

  // ---- sign-out

  chiq(): Promise<void> {
    this.chiqish ??= this.chiqar().finally(() => {
      this.chiqish = null;
    });
    return this.chiqish;
  }

  private async chiqar(): Promise<void> {
    this.yangiShaxs();
    this.kesh.yop();
    const token = await sirlar.ol(TOKEN_KALIT).catch(() => null);
    if (token && !tarmoqHozirOflaynmi())
      void sorov("POST", "/chiqish", { token, kutishMs: CHIQISH_KUTISH_MS }).catch(() => {});
    await this.izlarniTozala();
    try {
      await this.disk.hammasiniOchir();
    } catch (xato) {
      // still signed in: the screens need request functions that this identity may use
      this.xabarBer();
      throw xato;
    }
    // what a screen still asked for meanwhile must not end in another sign-out
    this.yangiShaxs();
    await this.y.yukla().catch(() => null);
    void this.bekorlarniYubor();
    this.parol = null;
    this.ornat({ joriyParolMalum: false, parolKerak: false, token: null, men: null, holat: "chiqilgan" });
    // the screens have gone only now: what they opened, loaded or planned meanwhile goes after them
    void this.izlarniTozala();
  }

  private izlarniTozala(): Promise<void> {
    xotiraKeshiniTozala();
    return tozalanguncha([() => keshShredla(keshMuhiti), ...this.q.chiqishdaTozala]);
  }
}

/** Failures are left aside, and what hangs must not keep the token on the phone. */
function tozalanguncha(ishlar: readonly (() => unknown)[]): Promise<void> {
  return new Promise((hal) => {
    const taymerniOchir = vaqt.taymer(hal, CHIQISH_KUTISH_MS);
    void Promise.allSettled(ishlar.map(async (ish) => ish())).then(() => {
      taymerniOchir();
      hal();
    });
  });
}
