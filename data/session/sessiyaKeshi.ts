import { birinchiSahifaniTayyorla } from "../cache/birinchiSahifa";
import { keshOchildi } from "../cache/kechikkanYozuvlar";
import { KeshEga } from "../cache/keshEga";
import { keshEpoxasi, keshMuhiti } from "../cache/keshMuhiti";
import { apiKeshgaYaroqlimi, type KeshKimligi } from "../cache/keshNomlari";
import { menKeshOchir, menKeshOqi, menKeshQaytaBogla } from "../cache/menKeshi";
import { xotiraEgalariniQoldir } from "../cache/xotira";
import { API_MANZIL } from "../net/manzil";
import type { MenProfili } from "./javoblar";
import type { MenJavobi, MenNusxasi } from "./qaror";

/** The server whose answers may be kept on the disk; null: no cache at all. */
const KESH_API = API_MANZIL != null && apiKeshgaYaroqlimi(API_MANZIL) ? API_MANZIL : null;

export type TokenliMen = MenJavobi & { token: string };

const kimlik = (api: string, men: MenProfili, xojalikId: string): KeshKimligi => ({
  api,
  userId: men.foydalanuvchi.id,
  xojalikId,
  rol: men.foydalanuvchi.rol,
  ruxsatlar: men.ruxsatlar,
  qatorTaqiqlari: men.qatorTaqiqlari ?? [],
  joylar: men.joylar ?? [],
  xojaliklar: men.xojaliklar.map((x) => x.id),
});

/** The same text for the same identity; lists count in the server's order. */
export function keshIziHisob(men: MenProfili, xojalikId: string): string {
  const k = kimlik("", men, xojalikId);
  return JSON.stringify([k.userId, xojalikId, k.rol, k.ruxsatlar, k.qatorTaqiqlari, k.joylar, k.xojaliklar]);
}

/** The cache that belongs to whoever is signed in, and the profile's copy in it. All its failures are silent. */
export class SessiyaKeshi {
  /** Names the present identity; null while there is none. */
  iz: string | null = null;
  private joy: { iz: string; ega: KeshEga } | null = null;
  private ochilish = 0;
  private oxirgiMen: TokenliMen | null = null;
  private bogliqlik: { eski: string; yangi: string } | null = null;

  /** `ochildi` is called when a cache has opened behind the caller's back. */
  constructor(private readonly ochildi: () => void) {}

  get ega(): KeshEga | null {
    return this.joy != null && this.joy.iz === this.iz ? this.joy.ega : null;
  }

  /** Follows the identity: opens its cache, and drops from memory what another one saw. */
  kuzat(men: MenProfili | null, xojalikId: string | null, token: string | null): void {
    const iz = men && xojalikId != null && token != null ? keshIziHisob(men, xojalikId) : null;
    if (iz === this.iz) return;
    this.iz = iz;
    if (men) xotiraEgalariniQoldir(token == null ? [] : men.xojaliklar.map((x) => keshIziHisob(men, x.id)));
    const ochilish = ++this.ochilish;
    if (this.joy?.iz === iz) return;
    // a late answer must not write the old rights' index over the new one
    this.joy?.ega.bekor();
    this.joy = null;
    if (iz == null || !men || xojalikId == null) return;
    void this.och(men, xojalikId).then((ega) => {
      if (ega == null || ochilish !== this.ochilish) return;
      this.joy = { iz, ega };
      keshOchildi(iz, ega);
      this.nusxaniYoz();
      this.ochildi();
    });
  }

  /** Opens the cache before the identity is shown, so that the first page has its copies. */
  async oldindanOch(men: MenProfili, xojalikId: string, amaldami: () => boolean): Promise<void> {
    const ega = await this.och(men, xojalikId);
    if (ega == null || !amaldami()) return;
    const iz = keshIziHisob(men, xojalikId);
    await birinchiSahifaniTayyorla(ega, iz);
    if (!amaldami()) return;
    this.joy = { iz, ega };
    keshOchildi(iz, ega);
  }

  private async och(men: MenProfili, xojalikId: string): Promise<KeshEga | null> {
    if (KESH_API == null) return null;
    return KeshEga.och(keshMuhiti, kimlik(KESH_API, men, xojalikId)).catch(() => null);
  }

  yop(): void {
    this.joy = null;
    this.ochilish++;
    this.oxirgiMen = null;
    this.bogliqlik = null;
  }

  async menOqi(token: string): Promise<MenNusxasi | null> {
    const nusxa = KESH_API == null ? null : await menKeshOqi(keshMuhiti, KESH_API, token);
    // The copy's age by the phone's own clock: one that is days off must open offline too, and one that was set back
    // since is still seen
    return nusxa && { ...nusxa, sana: nusxa.qurilma };
  }

  menOchir(): void {
    void menKeshOchir(keshMuhiti).catch(() => {});
  }

  /** Keeps the newest profile for a start without a network, now or as soon as the cache opens. */
  menniEslabQol({ men, sana, token }: TokenliMen): void {
    const amaldagi = this.bogliqlik?.eski === token ? this.bogliqlik.yangi : token;
    this.oxirgiMen = { men, sana, token: amaldagi };
    if (men.parolAlmashtirsin) this.menOchir();
    this.nusxaniYoz();
  }

  private nusxaniYoz(): void {
    const m = this.oxirgiMen;
    if (m) void this.ega?.menYoz(m.token, m.men, m.sana, keshEpoxasi()).catch(() => {});
  }

  /** A login token became a device session: the copy made under it goes on serving. */
  async qaytaBogla(eski: string, yangi: string): Promise<void> {
    this.bogliqlik = { eski, yangi };
    if (this.oxirgiMen?.token === eski) this.oxirgiMen = { ...this.oxirgiMen, token: yangi };
    if (KESH_API != null)
      await menKeshQaytaBogla(keshMuhiti, KESH_API, eski, yangi, keshEpoxasi()).catch(() => false);
  }
}
