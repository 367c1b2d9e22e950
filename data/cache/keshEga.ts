import { butunKeshOchir, butunKeshOqi, butunKeshYoz } from "@/platform/butunFayl";
import { hexKodla, utf8Kodla } from "../bytes/kodlash";
import type { MenProfili } from "../session/javoblar";
import { zanjirYarat } from "../zanjir";
import {
  foydalanuvchilar,
  foydalanuvchiniShredla,
  foydalanuvchiYoz,
  HIMOYA,
  ILDIZ,
  jsonOqi,
  KALIT_BAYT,
  type KeshMuhiti,
  kalitOl,
  keshEpoxasi,
  keshNavbati,
  tasodifiyBaytlar,
  yopiqOqi,
  yopiqYoz,
  yozuvOch,
  yozuvShifrla,
} from "./keshMuhiti";
import {
  egaKaliti,
  foyKaliti,
  KESH_V,
  type KeshKimligi,
  kalitNomi,
  katalogNomimi,
  keshlanadimi,
  ruxsatHash,
  sessiyaIzi,
} from "./keshNomlari";
import { menKonvertiYoz, menYoli } from "./menKeshi";

export const YOZUV_MAX_BAYT = 262_144;
export const EGA_MAX_YOZUV = 300;
export const EGA_MAX_BAYT = 5_242_880;
/** Older records are never shown. */
export const KORSATISH_MAX_MS = 604_800_000;
/** Older records are shown marked stale. */
export const ESKI_MS = 86_400_000;

interface IndeksYozuvi {
  /** Bytes of the plain text. */
  hajm: number;
  olingan: number;
  ishlatilgan: number;
  /** A page has shown it for want of a network since it was fetched. */
  oflaynKorilgan?: true;
}

interface KeshIndeksi {
  v: 1;
  ruxsatHash: string;
  yozuvlar: Record<string, IndeksYozuvi>;
}

interface KeshKonverti {
  v: 1;
  userId: string;
  xojalikId: string;
  ruxsatHash: string;
  /** The request path with its query. */
  kalit: string;
  olingan: number;
  data: unknown;
}

export interface KeshNusxasi {
  data: unknown;
  olingan: number;
  eski: boolean;
}

function indeksmi(x: unknown, rh: string): x is KeshIndeksi {
  const i = x as Partial<KeshIndeksi> | null;
  return (
    typeof i === "object" &&
    i != null &&
    i.v === KESH_V &&
    i.ruxsatHash === rh &&
    typeof i.yozuvlar === "object" &&
    i.yozuvlar != null &&
    Object.entries(i.yozuvlar).every(
      ([nom, y]) =>
        katalogNomimi(nom) && [y?.hajm, y?.olingan, y?.ishlatilgan].every((son) => typeof son === "number"),
    )
  );
}

/** The folder's key, made anew when it is missing or bad: the files under the old one can't be read any more. */
async function kalitTayyorla(m: KeshMuhiti, foyKalit: string): Promise<Uint8Array | null> {
  const katalog = `${ILDIZ}/${foyKalit}`;
  // a store that only fails to answer says nothing of the key: no cache this time, the files stay
  const bor = await kalitOl(m, foyKalit).catch(() => undefined);
  // biome-ignore lint/plugin: undefined is a store that didn't answer
  if (bor !== null) return bor ?? null;
  try {
    await m.fayl.katalogOchir(katalog);
    const yangi = tasodifiyBaytlar(m, KALIT_BAYT, "kalit");
    await m.sirlar.qoy(kalitNomi(foyKalit), hexKodla(yangi), HIMOYA);
    return yangi;
  } catch {
    await m.fayl.katalogOchir(katalog);
    return null;
  }
}

/** The encrypted answers of one user's farm. Dead, and silent, as soon as anybody signs out. */
export class KeshEga {
  private tirik = true;
  /** Writes and drops run one after another: two moves onto one file, or an old index last, would lose records. */
  private readonly ketma = zanjirYarat();

  private constructor(
    private readonly m: KeshMuhiti,
    readonly foyKalit: string,
    readonly egaKalit: string,
    private readonly kalit: Uint8Array,
    private readonly k: KeshKimligi,
    private readonly rh: string,
    private readonly indeks: KeshIndeksi,
    private readonly epoxaBosh: number,
  ) {}

  static och(m: KeshMuhiti, k: KeshKimligi): Promise<KeshEga | null> {
    const epoxa = keshEpoxasi();
    return keshNavbati(async () => (epoxa === keshEpoxasi() ? KeshEga.navbatdaOch(m, k, epoxa) : null));
  }

  private static async navbatdaOch(m: KeshMuhiti, k: KeshKimligi, epoxa: number): Promise<KeshEga | null> {
    const xesh = m.kripto.sha256Hex;
    const [foyKalit, egaKalit, rh, bor] = await Promise.all([
      foyKaliti(xesh, k.api, k.userId),
      egaKaliti(xesh, k),
      ruxsatHash(xesh, k),
      foydalanuvchilar(m),
    ]);
    for (const boshqa of bor) if (boshqa !== foyKalit) await foydalanuvchiniShredla(m, boshqa);
    // the name stands in the list before there is a key: a shredding finds keys by it
    if (bor.length !== 1 || bor[0] !== foyKalit) await foydalanuvchiYoz(m, foyKalit);
    const kalit = await kalitTayyorla(m, foyKalit);
    if (kalit == null || epoxa !== keshEpoxasi()) return null;

    const katalog = `${ILDIZ}/${foyKalit}/${egaKalit}`;
    const oqilgan = jsonOqi(
      await butunKeshOqi(`${katalog}/indeks.json`, undefined, m.fayl).catch(() => null),
    );
    const yaroqli = indeksmi(oqilgan, rh);
    const indeks: KeshIndeksi = yaroqli ? oqilgan : { v: KESH_V, ruxsatHash: rh, yozuvlar: {} };
    if (yaroqli) {
      const fayllari = await m.fayl.royxat(katalog);
      for (const nom of fayllari) {
        // A kill during the move leaves the new text alone, under its passing name
        const asl = nom.endsWith(".k.tmp") && !fayllari.includes(nom.slice(0, -4)) ? nom.slice(0, -4) : nom;
        const begona = !asl.endsWith(".k") || !Object.hasOwn(indeks.yozuvlar, asl.slice(0, -2));
        if (nom !== "indeks.json" && begona) await m.fayl.ochir(`${katalog}/${nom}`);
      }
    } else await m.fayl.katalogOchir(katalog);
    return new KeshEga(m, foyKalit, egaKalit, kalit, k, rh, indeks, epoxa);
  }

  get faol(): boolean {
    return this.tirik && this.epoxaBosh === keshEpoxasi();
  }
  get userId(): string {
    return this.k.userId;
  }
  get xojalikId(): string {
    return this.k.xojalikId;
  }

  async oqi(yol: string): Promise<KeshNusxasi | null> {
    if (!this.faol || !keshlanadimi(yol)) return null;
    const nom = await this.nom(yol);
    const band = this.indeks.yozuvlar[nom];
    if (!band) return null;
    const hozir = this.m.hozir();
    const yangimi = (olingan: number) => hozir - olingan <= KORSATISH_MAX_MS;
    const konvert = yangimi(band.olingan) ? await this.konvertOqi(nom) : null;
    if (!this.faol) return null;
    // Newer than the index says: the app was killed between the two files, and the record is whole
    if (!this.meniki(konvert, yol) || konvert.olingan < band.olingan || !yangimi(konvert.olingan)) {
      // a write that passed us meanwhile put a newer record there: that one stays
      await this.ketma(async () => {
        if (this.indeks.yozuvlar[nom] === band) await this.tashla(nom);
      });
      return null;
    }
    band.ishlatilgan = hozir;
    return { data: konvert.data, olingan: konvert.olingan, eski: hozir - konvert.olingan > ESKI_MS };
  }

  /** `epoxa` is that of the load's start: nothing fetched before a sign-out is stored after it. */
  async yoz(yol: string, data: unknown, olingan: number, epoxa: number): Promise<boolean> {
    const amalda = () => this.faol && epoxa === keshEpoxasi();
    if (!amalda() || !keshlanadimi(yol)) return false;
    const nom = await this.nom(yol);
    const konvert: KeshKonverti = {
      v: KESH_V,
      userId: this.k.userId,
      xojalikId: this.k.xojalikId,
      ruxsatHash: this.rh,
      kalit: yol,
      olingan,
      data,
    };
    let matn: string;
    try {
      matn = JSON.stringify(konvert);
    } catch {
      return false;
    }
    const hajm = utf8Kodla(matn).length;
    return this.ketma(async () => {
      const eskisi = this.indeks.yozuvlar[nom];
      // one from the future was kept under a clock that has been set right since: it isn't the newer
      const yangirogiBor = eskisi && eskisi.olingan > olingan && eskisi.olingan <= this.m.hozir();
      if (!amalda() || yangirogiBor) return false;
      if (hajm > YOZUV_MAX_BAYT) {
        if (eskisi) await this.tashla(nom);
        return false;
      }
      const yopiq = await yozuvShifrla(this.m, this.kalit, [this.egaKalit, nom], matn);
      if (!amalda()) return false;
      await yopiqYoz(this.m, this.fayli(nom), yopiq);
      if (!amalda()) {
        // a sign-out passed while we wrote: leave nothing behind it
        if (epoxa !== keshEpoxasi()) await this.m.fayl.katalogOchir(`${ILDIZ}/${this.foyKalit}`);
        return false;
      }
      this.indeks.yozuvlar[nom] = { hajm, olingan, ishlatilgan: this.m.hozir() };
      await this.siqish();
      await this.indeksYoz();
      return true;
    });
  }

  async ochir(yol: string): Promise<void> {
    const nom = await this.nom(yol);
    await this.ketma(async () => {
      if (this.faol && this.indeks.yozuvlar[nom]) await this.tashla(nom);
    });
  }

  /** A page shows this record, since no answer came. */
  async oflaynKorildi(yol: string): Promise<void> {
    const nom = await this.nom(yol);
    await this.ketma(async () => {
      const band = this.indeks.yozuvlar[nom];
      if (!band || band.oflaynKorilgan) return;
      band.oflaynKorilgan = true;
      // On the disk, too: by the time there is a network, the phone has long killed the app
      await this.indeksYoz();
    });
  }

  /** Paths of all that pages have shown without a network since it was fetched. What they wouldn't show again is left out. */
  async oflaynKorilganlar(): Promise<string[]> {
    const yollar: string[] = [];
    for (const [nom, { olingan, oflaynKorilgan }] of Object.entries(this.indeks.yozuvlar)) {
      if (!oflaynKorilgan || this.m.hozir() - olingan > KORSATISH_MAX_MS) continue;
      const konvert = (await this.konvertOqi(nom)) as Partial<KeshKonverti> | null;
      if (konvert?.kalit) yollar.push(konvert.kalit);
    }
    return yollar;
  }

  /** Keeps the profile for a start without a network; a profile that can't serve there takes the old copy along. */
  async menYoz(token: string, men: MenProfili, sana: number | null, epoxa: number): Promise<boolean> {
    return this.ketma(async () => {
      if (!this.faol || epoxa !== keshEpoxasi()) return false;
      if (men.parolAlmashtirsin || !Number.isFinite(sana) || men.foydalanuvchi.id !== this.userId) {
        await butunKeshOchir(menYoli(this.foyKalit), this.m.fayl);
        return false;
      }
      const tokenXesh = await this.m.kripto.sha256Hex(sessiyaIzi(token));
      return menKonvertiYoz(
        this.m,
        this.foyKalit,
        this.kalit,
        {
          v: KESH_V,
          tur: "men",
          userId: this.userId,
          tokenXesh,
          sana: sana as number,
          qurilma: this.m.hozir(),
          men,
        },
        () => epoxa === keshEpoxasi(),
      );
    });
  }

  hajmi(): { son: number; bayt: number } {
    const bandlar = Object.values(this.indeks.yozuvlar);
    return { son: bandlar.length, bayt: bandlar.reduce((jami, b) => jami + b.hajm, 0) };
  }

  bekor(): void {
    this.tirik = false;
  }

  private nom(yol: string): Promise<string> {
    return this.m.kripto.sha256Hex(`${this.egaKalit}|${yol}`);
  }

  private fayli(nom: string): string {
    return `${ILDIZ}/${this.foyKalit}/${this.egaKalit}/${nom}.k`;
  }

  private async konvertOqi(nom: string): Promise<unknown> {
    const matn = await yopiqOqi(this.m, this.fayli(nom));
    return matn && jsonOqi(await yozuvOch(this.m, this.kalit, [this.egaKalit, nom], matn));
  }

  private meniki(x: unknown, yol: string): x is KeshKonverti {
    const k = x as Partial<KeshKonverti> | null;
    return (
      typeof k === "object" &&
      k != null &&
      k.v === KESH_V &&
      k.userId === this.k.userId &&
      k.xojalikId === this.k.xojalikId &&
      k.ruxsatHash === this.rh &&
      k.kalit === yol
    );
  }

  private async tashla(nom: string): Promise<void> {
    delete this.indeks.yozuvlar[nom];
    await this.m.fayl.ochir(this.fayli(nom));
    await this.indeksYoz();
  }

  private async indeksYoz(): Promise<void> {
    if (this.faol) {
      const yol = `${ILDIZ}/${this.foyKalit}/${this.egaKalit}/indeks.json`;
      await butunKeshYoz(yol, JSON.stringify(this.indeks), undefined, this.m.fayl);
    }
  }

  /** Drops what was used longest ago until both limits hold. */
  private async siqish(): Promise<void> {
    let { son, bayt } = this.hajmi();
    if (son <= EGA_MAX_YOZUV && bayt <= EGA_MAX_BAYT) return;
    const bandlar = Object.entries(this.indeks.yozuvlar).sort((a, b) => a[1].ishlatilgan - b[1].ishlatilgan);
    for (const [nom, band] of bandlar) {
      if (son <= EGA_MAX_YOZUV && bayt <= EGA_MAX_BAYT) return;
      delete this.indeks.yozuvlar[nom];
      son--;
      bayt -= band.hajm;
      await this.m.fayl.ochir(this.fayli(nom));
    }
  }
}
