/**
 * What the app asks of the device. Each service stands in three files of one shape: `x.ts` for the phone,
 * `x.web.ts` for the browser and `x.memory.ts` for tests, which Vitest picks by its extension order.
 */

/** Time, timers and chance. Nothing above this folder calls Date.now, setTimeout or Math.random itself. */
export interface Vaqt {
  /** Wall clock, milliseconds since 1970. */
  hozir(): number;
  /** Never goes back, but may stand still while the phone sleeps; its zero means nothing. */
  monoton(): number;
  /** Runs `ish` once after `ms`; the answer cancels it. */
  taymer(ish: () => void, ms: number): () => void;
  /** Runs `ish` once the frame that is being made is on screen; the answer cancels it. */
  kadrdanKeyin(ish: () => void): () => void;
  /** Uniform in [0, 1). For spreading waits, never for secrets. */
  tasodif(): number;
}

/**
 * Text files of the documents folder, synchronous so that two queue operations never interleave.
 * `kochir` replaces its target by deleting it first: only butunFayl.ts may rely on it.
 */
export interface Hujjatlar {
  /** Null when the file isn't there; throws when it can't be read. */
  oqi(nom: string): string | null;
  bormi(nom: string): boolean;
  yoz(nom: string, matn: string): void;
  kochir(dan: string, ga: string): void;
  /** A missing file is no error. */
  ochir(nom: string): void;
  /**
   * What was just written or moved survives a kill at once, a power cut only after a moment. This waits for that
   * moment, some milliseconds on a phone.
   */
  diskka(nom: string): void;
  royxat(): string[];
  /**
   * Calls `ish` when another window of the browser already works on these files: this one must then show that
   * and nothing else. Never happens on the phone. The answer ends the watch.
   */
  boshqaOynada(ish: () => void): () => void;
}

/**
 * Text files by path; writing makes the folders in between. What lies under "kesh/" stays until the app deletes it, all
 * else belongs to the system's cache folder.
 */
export interface KeshFayl {
  oqi(yol: string): Promise<string | null>;
  bormi(yol: string): Promise<boolean>;
  yoz(yol: string, matn: string): Promise<void>;
  kochir(dan: string, ga: string): Promise<void>;
  ochir(yol: string): Promise<void>;
  katalogOchir(yol: string): Promise<void>;
  /** Names in a folder, files and folders alike; empty when it isn't there. */
  royxat(yol: string): Promise<string[]>;
}

/** Who may read a secret: the store's default; only unlocked and only here; once unlocked after start, only here. */
export type SirHimoyasi = "odatiy" | "shuQurilma" | "birinchiOchilgach";

export interface Sirlar {
  ol(kalit: string): Promise<string | null>;
  qoy(kalit: string, matn: string, himoya: SirHimoyasi): Promise<void>;
  ochir(kalit: string): Promise<void>;
}

export interface Kripto {
  tasodifiy(soni: number): Uint8Array;
  uuid(): string;
  sha256Hex(matn: string): Promise<string>;
  /** AES-256-GCM; the answer is the ciphertext followed by its 16-byte tag. */
  gcmYop(kalit: Uint8Array, nonce: Uint8Array, ochiq: Uint8Array, qoshimcha: Uint8Array): Promise<Uint8Array>;
  /** Throws when the tag doesn't match. */
  gcmOch(kalit: Uint8Array, nonce: Uint8Array, yopiq: Uint8Array, qoshimcha: Uint8Array): Promise<Uint8Array>;
}

export interface HttpSorov {
  method: string;
  headers: Record<string, string>;
  body?: string;
  signal?: AbortSignal;
}
export interface HttpJavob {
  status: number;
  /** Null when the header is absent; the name in any case. */
  header(nom: string): string | null;
  /** Rejects when the connection is cut while the body is read. */
  matn(): Promise<string>;
  baytlar(): Promise<Uint8Array>;
}
export interface Http {
  /** Rejects when no answer came. */
  sorov(manzil: string, sorov: HttpSorov): Promise<HttpJavob>;
}

/** What the platform reports of the network: connected, not connected, or not known yet. */
export type UlanishHolati = boolean | null;
export interface TarmoqHodisa {
  hozir(): Promise<UlanishHolati>;
  /** Hears the present state too, soon after the call. */
  tingla(ish: (ulangan: UlanishHolati) => void): () => void;
}

export type IlovaKorinishi = "active" | "inactive" | "background";
export interface IlovaHolati {
  hozir(): IlovaKorinishi;
  tingla(ish: (holat: IlovaKorinishi) => void): () => void;
  /** Leaves the app, as the system's own back button does on the first page. */
  tark(): void;
}

export interface BildirishnomaSozlama {
  kanal: { id: string; nom: string };
  toifa: { id: string; amallar: { id: string; nom: string }[] } | null;
}
export interface Bildirishnoma {
  id: string;
  sarlavha: string;
  matn: string;
  yuk: Record<string, unknown>;
  kanal: string;
  toifa: string | null;
}
export interface BildirishnomaJavobi {
  /** The pressed action's id; the platform's default id for a tap on the notification itself. */
  amal: string;
  id: string;
  yuk: Record<string, unknown>;
  /** When it was shown; tells two notifications with one id apart. */
  vaqt: number;
}
/** `berilgan` granted; `qaytaSorashMumkin` the app may still ask; `soralmagan` the user has never decided. */
export interface BildirishnomaRuxsati {
  berilgan: boolean;
  qaytaSorashMumkin: boolean;
  soralmagan: boolean;
}
export interface Bildirishnomalar {
  /** The action id of a tap on the notification itself. */
  odatiyAmal: string;
  /** Makes the channel and the category, and lets notifications show while the app is open. */
  tayyorla(sozlama: BildirishnomaSozlama): Promise<void>;
  ruxsat(): Promise<BildirishnomaRuxsati>;
  sora(): Promise<BildirishnomaRuxsati>;
  rejala(b: Bildirishnoma, vaqtMs: number): Promise<void>;
  /** Shows it at once, under an id of the platform's choice. */
  darhol(b: Omit<Bildirishnoma, "id">): Promise<void>;
  /** Ids of the notifications still to come. */
  idlar(): Promise<string[]>;
  bekor(id: string): Promise<void>;
  /** Takes a shown notification off the system's list. */
  yop(id: string): Promise<void>;
  tingla(ish: (javob: BildirishnomaJavobi) => void): () => void;
  /** The response that opened the app, once. */
  oxirgi(): Promise<BildirishnomaJavobi | null>;
  oxirginiTozala(): Promise<void>;
  /** The system's page with this app's notification settings; doesn't wait for the way back. */
  sozlama(): Promise<void>;
}

export interface Fayllar {
  /** Prints a page to a PDF in the cache folder and gives its address. Sizes in points. */
  pdf(html: string, eni: number, boyi: number): Promise<string>;
  /** Writes bytes to a new file of the cache folder and gives its address. */
  keshgaYoz(yol: string, baytlar: Uint8Array): Promise<string>;
  baytlar(manzil: string): Promise<Uint8Array>;
  ulasha(): Promise<boolean>;
  ulash(manzil: string, mime: string, sarlavha: string): Promise<void>;
  /** Opens a file in the viewer that the user has for it; throws when there is none. */
  och(manzil: string, mime: string): Promise<void>;
  /** The folder that the user picked, or null when the picker was left. `boshi` is where the picker starts. */
  papkaTanla(boshi?: string): Promise<string | null>;
  papkaRoyxati(papka: string): Promise<string[]>;
  /** Leaves no half-written file behind; gives the name under which the system made the file. */
  papkagaYoz(papka: string, nom: string, mime: string, baytlar: Uint8Array): Promise<string>;
}

export interface QurilmaMalumoti {
  os: "android" | "web" | "ios";
  /** What the system says of its build. */
  konstantalar: { Brand: string | null; Manufacturer: string | null; Model: string | null };
  osVersiya: string | null;
  /** The browser's own name; null on the phone. */
  userAgent: string | null;
  ilovaVersiya: string | null;
  /** The installed package's build number as text. */
  versiyaKodi: string | null;
  paket: string | null;
  /** Runs inside the toolkit's common development app, not as a package of its own. */
  xostda: boolean;
}

export type JoylashuvRuxsati = { berilgan: boolean; qaytaSorasa: boolean };
export interface Nuqta {
  lat: number;
  lng: number;
  aniqlik: number | null;
}
export interface Joylashuv {
  ruxsat(): Promise<JoylashuvRuxsati>;
  sora(): Promise<JoylashuvRuxsati>;
  yoqilganmi(): Promise<boolean>;
  hozirgi(): Promise<Nuqta>;
  oxirgi(engEskiMs: number): Promise<Nuqta | null>;
  /** Region names of a point, best first; may never answer, so callers set a limit. */
  hududlar(nuqta: Nuqta): Promise<{ viloyat: string | null; tuman: string | null; shahar: string | null }[]>;
}

export type RasmNatijasi =
  { tur: "bekor" } | { tur: "ok"; uri: string; base64: string | null; mime: string | null };
export interface RasmSozlamasi {
  /** 0 to 1. */
  sifat: number;
  /** Lets the user cut a square out. */
  kvadrat: boolean;
}
export interface RasmTanlash {
  kameraSora(): Promise<boolean>;
  galereyaSora(): Promise<boolean>;
  kamera(sozlama: RasmSozlamasi): Promise<RasmNatijasi>;
  galereya(sozlama: RasmSozlamasi): Promise<RasmNatijasi>;
}

export interface YangilanishKorinishi {
  yoqilgan: boolean;
  ishgaTushganId: string | null;
  ichki: boolean;
  yaratilgan: number | null;
}
export interface Yangilanish {
  hozir(): YangilanishKorinishi;
  /** Whether a newer bundle is to be had. */
  tekshir(): Promise<boolean>;
  yukla(): Promise<void>;
  /** A fetched bundle, its signature checked, waits for the next start; `tingla` hears the change. */
  kutilmoqda(): boolean;
  tingla(ish: () => void): () => void;
  qaytaOch(): Promise<void>;
}

export interface Havolalar {
  /** Only https addresses; throws on any other. */
  och(manzil: string): Promise<void>;
  /** Opens the dialer; whatever isn't a digit or a plus is left out of the number. */
  qongiroq(telefon: string): Promise<void>;
  ilovaSozlamasi(): Promise<void>;
}

export interface Nusxa {
  /** To the clipboard. The system neither shows nor remembers a text that is `maxfiy`. */
  nusxala(matn: string, sozlama?: { maxfiy?: boolean }): Promise<void>;
}

export interface Ekran {
  /** Icons of the system bars, and the colour behind them where the system still paints one. */
  tizimPanellari(belgilar: "light" | "dark", fon: string): void;
  /** The platform's own scheme (dialogs, pickers). */
  sxema(rejim: "light" | "dark"): void;
  /**
   * Keeps the app's last picture out of the system's list of recent apps, until the answer is called; screenshots
   * stay possible.
   */
  yashir(): () => void;
}

export interface Klaviatura {
  /** `tepa` is the keyboard's top edge on the screen, null while hidden. */
  tingla(ish: (tepa: number | null) => void): () => void;
  yashir(): void;
}

export interface Qurilma {
  titra(naqsh: number[]): void;
  /** The hardware back button; `true` from the handler means the press is used up. Newest handler first. */
  orqaga(ish: () => boolean): () => void;
  harakatKam(): Promise<boolean>;
  harakatKamTingla(ish: (kam: boolean) => void): () => void;
  elonQil(matn: string): void;
}

export type ShriftFayli = number | string;

export interface Shriftlar {
  /**
   * Registers font files under family names; a family of several weights names a file for each. Until a file is there
   * texts are drawn in another font, icons not at all.
   */
  yukla(
    shriftlar: Record<string, ShriftFayli | Record<number, ShriftFayli>>,
    nima: "matn" | "ikonka",
  ): Promise<void>;
  bormi(oila: string): boolean;
}
