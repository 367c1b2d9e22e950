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

  readonly yangila = async (): Promise<MenProfili | null> => {
    const { token } = this.s.h;
    if (token == null) return null;
    const g = this.s.avlod;
    const amalda = this.navbat();
    const javob = await this.tokenBilanOl(token);
    if (g !== this.s.avlod || !amalda()) return null;
    const { men: eski, xojalikId } = this.s.h;
    // The same profile draws no screen anew
    const men = JSON.stringify(eski) === JSON.stringify(javob.men) ? eski! : javob.men;
    this.s.ornat({
      men,
      xojalikId: xojalikQarori(men, xojalikId),
      ...(men.parolAlmashtirsin && { parolKerak: true }),
    });
    this.kesh.menniEslabQol(javob);
    return men;
  };
}
