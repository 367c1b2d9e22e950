import { sirlar } from "@/platform/sirlar";
import { sorov } from "../net/sorov";
import { ApiXato } from "../net/xato";
import { XOJALIK_KALIT } from "./disk";
import type { Holat } from "./holat";
import { type ParolTanasi, PROFIL_YOLI, type TelefonTasdigiTanasi } from "./javoblar";
import { juftOqi, matnmi, sid } from "./jeton";
import type { SessiyaJetonlari } from "./jetonlar";
import type { SessiyaProfili } from "./profil";
import { qaytaUrinib } from "./qayta";
import { accessJavobOqi } from "./qurilmalar";
import { royxatdanKeyinTanlovKerak } from "./royxat";
import { kirishKerak } from "./sorovlar";
import type { SessiyaYadrosi } from "./yadro";

const JOY_YOQ = "Telefon xotirasiga yozib boʻlmadi — joy boʻshatib, qayta urinib koʻring";

/** An old session is given up only for a token that is really there. */
function tokenTalab(javob: unknown): string {
  const token = (javob as { token?: unknown } | null)?.token;
  if (!matnmi(token)) throw new Error("Sessiya javobi noto‘g‘ri");
  return token;
}

/** What the user does to get a new credential: signs in, registers, changes the password or the phone number. */
export class SessiyaKirishi {
  /** Typed at a sign-in that demands a new password; never stored. */
  private parol: string | null = null;

  constructor(
    private readonly s: SessiyaYadrosi,
    private readonly jetonlar: SessiyaJetonlari,
    private readonly profil: SessiyaProfili,
  ) {}

  parolniUnut(): void {
    this.parol = null;
  }

  readonly kir = async (login: string, parol: string): Promise<void> => {
    const javob = await sorov("POST", "/auth/kirish", { tana: { login: login.trim(), parol } });
    const token = tokenTalab(javob);
    const almashtirsin = (javob as { parolAlmashtirsin?: unknown }).parolAlmashtirsin === true;
    this.parol = almashtirsin ? parol : null;
    this.s.ornat({ joriyParolMalum: almashtirsin });
    await this.jetonlar.bekorlarniYubor();
    await this.tokenniOl(token, this.s.yangiShaxs(), {
      tanlovKerak: true,
      ...(almashtirsin && { parolKerak: true }),
    });
  };

  readonly royxatSessiyasi = async (sessiya: unknown, xojalikBor: boolean): Promise<void> => {
    const juft = juftOqi(sessiya, null);
    if (!juft) throw new Error("Sessiya javobi noto‘g‘ri");
    await this.jetonlar.bekorlarniYubor();
    this.parol = null;
    this.s.ornat({ joriyParolMalum: false, parolKerak: false });
    const tanlovKerak = royxatdanKeyinTanlovKerak(xojalikBor);
    await this.tokenniOl(juft.token, this.s.yangiShaxs(), { tanlovKerak }, sessiya);
  };

  readonly parolOrnat = async (
    yangi: string,
    berilgan: string | null = null,
    kalit: string | null = null,
  ): Promise<void> => {
    const { s } = this;
    const joriy = berilgan ?? this.parol;
    if (joriy == null) throw new ApiXato(422, "PAROL_XATO", "Joriy parolni kiriting");
    const n = this.jetonlar.nazorat();
    const tana: ParolTanasi = { joriy, yangi };
    const yubor = (t: string) => sorov("POST", PROFIL_YOLI.parol, { tana, token: t, idempotentKalit: kalit });
    const javob = await qaytaUrinib(yubor, s.h.token ?? "", n);
    if (!n.shaxsOzgarmadimi()) return;
    const token = tokenTalab(javob);
    const g = ++s.avlod;
    this.parol = null;
    try {
      await this.tokenniOl(token, g);
    } catch (xato) {
      // The password is changed: a profile that can't be read just now must not make the change look refused.
      if (g !== s.avlod || !(xato instanceof ApiXato) || xato.status === 403) throw xato;
      s.ornat({ parolKerak: false });
    } finally {
      // Only now, or the screen would ask for the old password while it waits.
      if (g === s.avlod) s.ornat({ joriyParolMalum: false });
    }
  };

  readonly boshqaQurilmalardanChiq = (): Promise<void> =>
    this.accessAlmashtir(
      PROFIL_YOLI.boshqalarniChiqar,
      undefined,
      "Server javobi noto‘g‘ri — ro‘yxatni yangilang",
    );

  readonly telefonTasdiqla = (kod: string): Promise<void> =>
    this.accessAlmashtir(
      PROFIL_YOLI.telefonTasdigi,
      { kod } satisfies TelefonTasdigiTanasi,
      "Server javobi noto‘g‘ri — raqam almashgan bo‘lishi mumkin, profilni yangilang",
    );

  /** An action after which the server gives this device a new access token. */
  private async accessAlmashtir(yol: string, tana: unknown, xabar: string): Promise<void> {
    const { s, jetonlar } = this;
    const g = s.avlod;
    const { xojalikId } = s.h;
    const javob = accessJavobOqi(await jetonlar.sorov("POST", yol, { tana, xojalikId }));
    if (!javob) throw new Error(xabar);
    if (g !== s.avlod) return;
    const g2 = ++s.avlod;
    if (sid(javob.token) == null) return this.tokenniOl(javob.token, g2);
    const natija = await jetonlar.y.accessQoy(javob.token, javob.tokenMuddat);
    if (natija.tur === "ok" && g2 === s.avlod) s.ornat({ token: natija.token });
  }

  /** A login token takes the place of the session, becomes a device session, and its profile is taken over. */
  private async tokenniOl(
    token: string,
    g: number,
    qoshimcha: Partial<Holat> = {},
    juftJavobi?: unknown,
  ): Promise<void> {
    const { s, jetonlar, profil } = this;
    await jetonlar.disk.kirishTokeniYoz(token).catch((cause) => {
      throw new Error(JOY_YOQ, { cause });
    });
    await jetonlar.y.yukla().catch(() => null);
    const natija = await jetonlar.yuksaltir(token, juftJavobi);
    if (g !== s.avlod) return;
    if (natija.tur === "rad") {
      await s.chiq();
      throw kirishKerak();
    }
    // whoever is signed in goes on with the new token even when the profile can't be read now
    if (s.h.token != null) s.ornat({ token: natija.token });
    const amalda = profil.navbat();
    const javob = await profil.tokenBilanOl(natija.token);
    const xojalik = await sirlar.ol(XOJALIK_KALIT).catch(() => s.h.xojalikId);
    if (g !== s.avlod || !amalda()) return;
    profil.qabulQil(javob, xojalik, { ...qoshimcha, ...(natija.tur === "parol" && { parolKerak: true }) });
  }
}
