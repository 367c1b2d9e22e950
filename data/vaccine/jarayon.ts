import { VAKSINA_OCHIQ_HOLATLARI } from "@/domain/core/vaksina";
import { kripto } from "@/platform/kripto";
import { vaqt } from "@/platform/vaqt";
import { ApiXato } from "../net/xato";
import type { SuvOynaJavobi, VaksinaJarayoni } from "../water/javoblar";
import { vaksinaEslatmasiniYangila } from "./eslatma";
import { ichildiOchir, ichildiOqi, ichildiSaqla } from "./ichildi";
import type { VaksinaAmalJavobi } from "./javoblar";
import { eskirganOrami, tarmoqXatosimi, type VaksinaManbasi } from "./manba";
import { soatFarqi } from "./sanoq";

export interface VaksinaKorinishi {
  /** Somebody else has moved the vaccination on; stands until the next write succeeds. */
  eskirgan: string | null;
  /** When the water was drunk, by the server's clock, as the phone has kept it. */
  ichildi: number | null;
}

/** The page's loader of the water window. */
interface Oynachi {
  ornat: (oyna: SuvOynaJavobi) => void;
  qayta: () => void;
}

export const ICHILDI_SAQLANMADI_MATNI = "Internet yo‘q va vaqt telefonga saqlanmadi. Qayta bosing.";

/** Neither the server nor the phone has taken the moment. */
export class IchildiSaqlanmadi extends Error {
  override readonly message = ICHILDI_SAQLANMADI_MATNI;
}

/**
 * The vaccination of one unit beside its page. The server decides every step; this takes its answers, and keeps the
 * one moment that can't wait for a network: when the birds had drunk it all.
 */
export class VaksinaOqimi {
  private korinish: VaksinaKorinishi = { eskirgan: null, ichildi: null };
  private readonly tinglovchilar = new Set<() => void>();
  private manba: VaksinaManbasi | null = null;
  private oynachi: Oynachi | null = null;
  private birlikId = "";
  private oyna: SuvOynaJavobi | null = null;
  /** From the phone's clock to the server's. */
  private farq = 0;
  /** Raised whenever another record, or another version of it, comes on screen. */
  private yozuv = 0;
  /** The version that refused the kept moment: sent again, it would be refused and loaded for ever. */
  private radVersiya: string | null = null;
  /** The repeat of a lost resend goes out under its own key. */
  private qaytaKaliti: { imzo: string; kalit: string } | null = null;

  holati = (): VaksinaKorinishi => this.korinish;
  obuna = (ish: () => void) => {
    this.tinglovchilar.add(ish);
    return () => void this.tinglovchilar.delete(ish);
  };

  /** While the page of a batch or flock stands; the answer lets go. */
  ulan(birlikId: string, manba: VaksinaManbasi, oynachi: Oynachi): () => void {
    this.birlikId = birlikId;
    this.oynachi = oynachi;
    this.manba = eskirganOrami(manba, (eskirgan) => {
      this.qoy({ eskirgan });
      this.oynachi?.qayta();
    });
    return () => {
      this.manba = null;
      this.oynachi = null;
      this.yozuv++;
    };
  }

  /** For the writes of the forms. No getter: a compiled component reads those while it draws, before `ulan`. */
  amallar(): VaksinaManbasi {
    if (!this.manba) throw new Error("Vaksina manbasi ulanmagan");
    return this.manba;
  }

  /** The window that came on screen, loaded or changed by a write. */
  async qabul(oyna: SuvOynaJavobi, farq: number): Promise<void> {
    this.oyna = oyna;
    this.farq = farq;
    const shu = ++this.yozuv;
    const v = oyna.vaksina;
    // The step may have been taken on another phone, or its answer got lost: whoever sees the countdown counts on the
    // phone to ring
    void vaksinaEslatmasiniYangila(this.birlikId, v, farq);
    if (v?.holat !== "ICHILMOQDA" || v.ichildi) {
      this.qoy({ ichildi: null });
      if (v?.holat === "ICHILMOQDA") await ichildiOchir(v.id);
      return;
    }
    const lahza = await ichildiOqi(v.id);
    if (shu !== this.yozuv || lahza == null) return;
    this.qoy({ ichildi: lahza });
    const javob = await this.saqlanganniYubor(v, lahza);
    if (javob && shu === this.yozuv) this.ornat(javob);
  }

  /** Takes the answer of a write. */
  ornat = ({ serverVaqt, vaksina = null }: Partial<VaksinaAmalJavobi>): void => {
    const { oyna } = this;
    const ochiq = vaksina && VAKSINA_OCHIQ_HOLATLARI.includes(vaksina.holat) ? vaksina : null;
    this.qoy({ eskirgan: null });
    if (serverVaqt == null) {
      this.oynachi?.qayta();
      return;
    }
    if (oyna) this.oynachi?.ornat({ ...oyna, serverVaqt, vaksina: ochiq });
    // The page may be gone by now
    void vaksinaEslatmasiniYangila(this.birlikId, vaksina, soatFarqi(serverVaqt, vaqt.hozir()));
  };

  /**
   * All of the water is drunk. The moment is on the phone before it is sent, since the app may not live to see the
   * answer; null when there was no network, and the phone keeps it.
   */
  async ichildi(v: VaksinaJarayoni, kalit: string): Promise<Partial<VaksinaAmalJavobi> | null> {
    const lahza = vaqt.hozir() + this.farq;
    const saqlandi = await ichildiSaqla(v.id, lahza);
    try {
      return await this.amallar().ichildi(v.id, {}, kalit);
    } catch (xato) {
      if (!tarmoqXatosimi(xato)) {
        await ichildiOchir(v.id);
        throw xato;
      }
      if (!saqlandi && !(await ichildiSaqla(v.id, lahza))) throw new IchildiSaqlanmadi();
      if (this.oyna?.vaksina?.id === v.id) this.qoy({ ichildi: lahza });
      return null;
    }
  }

  private async saqlanganniYubor(
    v: VaksinaJarayoni,
    lahza: number,
  ): Promise<Partial<VaksinaAmalJavobi> | null> {
    const versiya = `${v.id}:${v.versiya}`;
    if (this.radVersiya === versiya) return null;
    const yubor = (tana: { ichildi?: string }) =>
      this.amallar().ichildi(v.id, tana, this.kalit(`${v.id}:${tana.ichildi}`));
    try {
      try {
        return await yubor({ ichildi: new Date(lahza).toISOString() });
      } catch (xato) {
        // The server doesn't believe the phone's time: it takes its own
        if (xato instanceof ApiXato && xato.status === 422) return await yubor({});
        if (xato instanceof ApiXato && xato.status === 409) this.radVersiya = versiya;
        throw xato;
      }
    } catch {
      return null;
    }
  }

  private kalit(imzo: string): string {
    if (this.qaytaKaliti?.imzo !== imzo) this.qaytaKaliti = { imzo, kalit: kripto.uuid() };
    return this.qaytaKaliti.kalit;
  }

  private qoy(yangi: Partial<VaksinaKorinishi>): void {
    this.korinish = { ...this.korinish, ...yangi };
    for (const ish of this.tinglovchilar) ish();
  }
}
