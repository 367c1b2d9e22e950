import type { YangiXojalikTanasi } from "@/data/farms/javoblar";
import { XOJALIK_YARATISH_YOLI, xojalikYarat } from "@/data/farms/yaratish";
import type { ApiSorov } from "@/data/net/sorov";
import { yozuvRadEtildimi } from "@/data/net/xato";
import type { TanlanganRasm } from "@/data/photos/rasmOlish";
import { RASM_YOLI, rasmYubor } from "@/data/photos/yuborish";
import { YozuvKalitlari } from "@/ui/forms/yozuvKalitlari";
import { xojalikYoli } from "./xojalikYoli";

/** What the form can still change on the farm. */
interface Ozgaruvchi {
  nom: string;
  rang: string;
  rasm: TanlanganRasm | null;
}

/** The farm as the server holds it; after a lost answer nobody knows what a change has done. */
type Serverdagi = { readonly id: string } & Partial<Ozgaruvchi>;

/**
 * Writes one new farm, however many presses that takes: each goes on where the last one stopped. Once the farm may
 * stand, it is never made again; what has changed in the form since then is mended on it.
 */
export class XojalikYozuvchisi {
  /** Sent, and not refused: until the id is known a repeat must send just this. */
  private yuborilgan: YangiXojalikTanasi | null = null;
  private serverda: Serverdagi | null = null;
  private readonly kalitlar: YozuvKalitlari;

  constructor(yasa: () => string) {
    // What adds, the farm itself, is only ever repeated as it was sent
    this.kalitlar = new YozuvKalitlari("qoyadi", yasa, true);
  }

  /** `qotgan`: what can't be mended later must stay as it was sent. */
  get holat(): { id: string | null; qotgan: boolean } {
    return { id: this.serverda?.id ?? null, qotgan: this.yuborilgan != null };
  }

  async yarat(api: ApiSorov, tana: YangiXojalikTanasi): Promise<string> {
    if (this.serverda) return this.serverda.id;
    this.yuborilgan ??= tana;
    const yozuv = { yol: XOJALIK_YARATISH_YOLI, tana: this.yuborilgan };
    const { nom, rang } = yozuv.tana;
    try {
      const id = await this.kalitlar.yubor(yozuv, (kalit) => xojalikYarat(api, yozuv.tana, kalit));
      this.serverda = { id, nom, rang, rasm: null };
      return id;
    } catch (xato) {
      if (yozuvRadEtildimi(xato)) this.yuborilgan = null;
      throw xato;
    }
  }

  /** Brings name, colour and photo of the farm up to the form. */
  async tenglashtir(
    api: ApiSorov,
    { nom, rang }: Pick<YangiXojalikTanasi, "nom" | "rang">,
    rasm: TanlanganRasm | null,
  ): Promise<void> {
    const x = this.serverda;
    if (!x) return;
    await this.qoy(x, "nom", nom, (kalit) => api("PATCH", xojalikYoli(x.id), { nom }, kalit));
    await this.qoy(x, "rang", rang, (kalit) => api("PATCH", xojalikYoli(x.id), { rang }, kalit));
    await this.qoy(x, "rasm", rasm, (kalit) => rasmYubor(api, RASM_YOLI.xojalik(x.id), rasm, kalit));
  }

  private async qoy<M extends keyof Ozgaruvchi>(
    x: Serverdagi,
    maydon: M,
    qiymat: Ozgaruvchi[M],
    ish: (kalit: string) => Promise<unknown>,
  ): Promise<void> {
    if (x[maydon] === qiymat) return;
    x[maydon] = undefined;
    await this.kalitlar.yubor({ yol: maydon, tana: qiymat }, ish);
    (x as Ozgaruvchi)[maydon] = qiymat;
  }
}
