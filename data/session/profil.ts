import { sorov } from "../net/sorov";
import { type Holat, menTekshir, xojalikQarori } from "./holat";
import type { MenProfili } from "./javoblar";
import type { SessiyaJetonlari } from "./jetonlar";
import type { MenJavobi } from "./qaror";
import { qaytaUrinib } from "./qayta";
import type { SessiyaKeshi, TokenliMen } from "./sessiyaKeshi";
import type { SessiyaYadrosi } from "./yadro";

/** The profile of whoever is signed in: reads it, and takes over the newest answer only. */
export class SessiyaProfili {
  private sorovi = 0;
  private qabuli = 0;

  constructor(
    private readonly s: SessiyaYadrosi,
    private readonly jetonlar: SessiyaJetonlari,
    private readonly kesh: SessiyaKeshi,
  ) {}

  readonly ol = async (token: string): Promise<MenJavobi> => {
    let sana: number | null = null;
    const javob = await sorov("GET", "/men", {
      token,
      javobKuzat: (bosh) => {
        sana = bosh.sana;
      },
    });
    return { men: menTekshir(javob), sana };
  };

  /** Repairs a refused token; `token` of the answer is the one that worked. */
  async tokenBilanOl(token: string): Promise<TokenliMen> {
    let oxirgi = token;
    const javob = await qaytaUrinib(
      (t) => {
        oxirgi = t;
        return this.ol(t);
      },
      token,
      this.jetonlar.nazorat(),
    );
    return { ...javob, token: oxirgi };
  }

  /** Numbers a read; the answer is false once a later one has been taken over. */
  navbat(): () => boolean {
    const tartib = ++this.sorovi;
    return () => {
      if (tartib < this.qabuli) return false;
      this.qabuli = tartib;
      return true;
    };
  }

  /** Signs in under this profile. */
  qabulQil(javob: TokenliMen, xojalik: string | null, qoshimcha: Partial<Holat> = {}): void {
    const { men, token } = javob;
    this.s.ornat({
      token,
      men,
      xojalikId: xojalikQarori(men, xojalik),
      parolKerak: men.parolAlmashtirsin,
      holat: "kirilgan",
      ...qoshimcha,
    });
    this.kesh.menniEslabQol(javob);
  }

  /** Whoever is signed in already goes on under the profile that was read anew. */
  almashtir(javob: TokenliMen, qoshimcha: Partial<Holat> = {}): MenProfili {
    const { men: eski, xojalikId } = this.s.h;
    // The same profile draws no screen anew
    const men = eski && JSON.stringify(eski) === JSON.stringify(javob.men) ? eski : javob.men;
    this.s.ornat({
      men,
      // The first farm is for the user to choose: he may still be at its form, and would send it again as another's
      xojalikId: xojalikId && xojalikQarori(men, xojalikId),
      ...(men.parolAlmashtirsin && { parolKerak: true }),
      ...qoshimcha,
    });
    this.kesh.menniEslabQol(javob);
    return men;
  }

  readonly yangila = async (): Promise<MenProfili | null> => {
    const { token, holat } = this.s.h;
    // A sign-in under way reads it itself, and would give way to this answer
    if (token == null || holat !== "kirilgan" || this.s.chiqilyaptimi()) return null;
    const g = this.s.avlod;
    const amalda = this.navbat();
    const javob = await this.tokenBilanOl(token);
    return g === this.s.avlod && amalda() ? this.almashtir(javob) : null;
  };
}
