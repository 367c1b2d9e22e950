import { oraliqQoy, pinOrnat, pinTekshir, qulfMuhiti, qulfniOchir, sozlamaYukla } from "@/data/lock/pin";
import { type FonVaqti, qulfKerakmi, type SozlamaNatijasi, startQarori } from "@/data/lock/qoidalar";
import { tashqiFonIzi } from "@/data/lock/tashqiAmal";
import type { PinNatijasi, QulfQiymati } from "@/data/lock/turlar";
import { ochilishOldiQosh } from "@/data/session/ochilishOldi";
import type { SessiyaHolati } from "@/data/session/turlar";
import { ilovaHolati } from "@/platform/ilovaHolati";
import type { IlovaKorinishi } from "@/platform/turlar";
import { vaqt } from "@/platform/vaqt";

const jim = () => {};

/** The PIN lock of whoever is signed in. It follows the session, and the app on its way out and back. */
export class QulfXizmati {
  private kim: string | null = null;
  /** Whose record goes at the sign-out. */
  private oxirgiKim: string | null = null;
  private sessiya: SessiyaHolati | null = null;
  private parolBilanKirdi = false;
  private fon: FonVaqti | null = null;
  private orqada = false;
  private readonly obunachilar = new Set<() => void>();
  private q: QulfQiymati;

  constructor(private readonly chiq: () => Promise<void>) {
    this.q = {
      holat: "tekshirilmoqda",
      yopqich: false,
      sozlama: null,
      mavjud: true,
      tekshir: (pin) => this.tekshir(pin),
      ornat: async (pin, oraliqMs) => {
        const kim = this.kim;
        if (kim == null) throw new Error("Sessiya yo'q");
        const sozlama = await pinOrnat(qulfMuhiti, kim, pin, oraliqMs);
        if (kim === this.kim) this.qoy({ sozlama });
      },
      oraliqQoy: async (oraliqMs) => {
        const kim = this.kim;
        if (kim == null || !this.q.sozlama) return;
        const sozlama = await oraliqQoy(qulfMuhiti, kim, oraliqMs);
        if (kim === this.kim) this.qoy({ sozlama });
      },
      ochir: async () => {
        const kim = this.kim;
        if (kim == null) return;
        await qulfniOchir(qulfMuhiti, kim);
        if (kim === this.kim) this.qoy({ sozlama: null });
      },
      parolBilanKir: chiq,
    };
  }

  readonly qiymat = (): QulfQiymati => this.q;

  readonly obuna = (ish: () => void): (() => void) => {
    this.obunachilar.add(ish);
    return () => {
      this.obunachilar.delete(ish);
    };
  };

  /** Begins to watch the app's way out and back; the answer ends it. */
  readonly ula = (): (() => void) => {
    const uzgichlar = [ilovaHolati.tingla(this.korinish), ochilishOldiQosh(this.oldindan)];
    return () => {
      for (const uz of uzgichlar) uz();
    };
  };

  /** The cover and the lock change in one step: on the way back no page may show between them. */
  private qoy(yangi: Partial<Pick<QulfQiymati, "holat" | "sozlama">>): void {
    const { holat, sozlama } = { ...this.q, ...yangi };
    const yopqich = this.orqada && sozlama != null;
    if (holat === this.q.holat && sozlama === this.q.sozlama && yopqich === this.q.yopqich) return;
    this.q = { ...this.q, holat, sozlama, yopqich };
    for (const ish of this.obunachilar) ish();
  }

  /** Told of every change of the session; `kim` is null while nobody is signed in. */
  sessiyaOzgardi(holat: SessiyaHolati, kim: string | null): void {
    if (holat === "kirilgan" && this.sessiya === "chiqilgan") this.parolBilanKirdi = true;
    if (holat === "chiqilgan" && this.oxirgiKim != null) {
      void qulfniOchir(qulfMuhiti, this.oxirgiKim).catch(jim);
      this.oxirgiKim = null;
    }
    this.sessiya = holat;
    if (kim === this.kim) return;
    this.kim = kim;
    this.qoy({ holat: "tekshirilmoqda", sozlama: null });
    if (kim != null) void this.boshla(kim);
  }

  /** Whoever is about to be signed in finds the lock's state there: the first page is drawn in one go. */
  private readonly oldindan = async (kim: string): Promise<void> => {
    const n = await sozlamaYukla(qulfMuhiti, kim);
    // Who has used up the tries is signed out only once the session stands
    if (this.kim != null || this.sessiya !== "yuklanmoqda" || n.tur === "chekka") return;
    this.kim = kim;
    await this.qabulQil(kim, n);
  };

  private async boshla(kim: string): Promise<void> {
    this.oxirgiKim = kim;
    const n = await sozlamaYukla(qulfMuhiti, kim);
    if (kim === this.kim) await this.qabulQil(kim, n);
  }

  private async qabulQil(kim: string, n: SozlamaNatijasi): Promise<void> {
    this.oxirgiKim = kim;
    const { holat, ochirilsin } = startQarori(n, this.parolBilanKirdi);
    this.parolBilanKirdi = false;
    if (ochirilsin) void qulfniOchir(qulfMuhiti, kim).catch(jim);
    this.qoy({ holat, sozlama: n.tur === "bor" && !ochirilsin ? n.s : null });
    if (holat === "chiqish") await this.qulfChiqishi();
  }

  /** When the sign-out fails the warning stays, and its button can try again. */
  private async qulfChiqishi(): Promise<void> {
    this.qoy({ holat: "chiqish" });
    await this.chiq().catch(jim);
  }

  private readonly korinish = (korinish: IlovaKorinishi): void => {
    this.orqada = korinish !== "active";
    this.qoy(this.orqada || !this.qaytishdaQulfla() ? {} : { holat: "qulfli" });
    if (korinish !== "background") return;
    const devor = vaqt.hozir();
    this.fon ??= { devor, monoton: vaqt.monoton(), tashqi: tashqiFonIzi(devor) };
  };

  private qaytishdaQulfla(): boolean {
    const { fon } = this;
    this.fon = null;
    const { holat, sozlama } = this.q;
    if (holat !== "ochiq" || sozlama == null) return false;
    const { oraliqMs } = sozlama;
    return qulfKerakmi({ fon, hozirDevor: vaqt.hozir(), hozirMonoton: vaqt.monoton(), oraliqMs });
  }

  private async tekshir(pin: string): Promise<PinNatijasi> {
    const kim = this.kim;
    if (kim == null) return { tur: "buzuq" };
    const n = await pinTekshir(qulfMuhiti, kim, pin);
    // A right PIN opens nothing for whoever has signed in meanwhile
    if (kim !== this.kim) return n;
    if (n.tur === "togri") this.qoy({ holat: "ochiq", sozlama: n.s });
    if (n.tur === "buzuq") this.qoy({ holat: "buzuq", sozlama: null });
    if (n.tur === "chiqish") await this.qulfChiqishi();
    return n;
  }
}
