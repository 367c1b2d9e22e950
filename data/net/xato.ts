import { NavbatBoshqaEgaXato } from "@/queue/boshqaEgaXato";
import { NAVBAT_KOD_TANA_FARQ } from "@/queue/kodlar";
import { NavbatDiskXato, NavbatRadXato } from "@/queue/radXato";
import { navbatNatija, navbatNoaniqmi } from "@/queue/urinish";

export { ShaklXato } from "@/domain/core/shaklXato";

/**
 * A request that failed. Without a `status` no answer came: the network, a time-out or a missing server address;
 * 401 means signed out, any other status is the server's refusal with its own `kod` and message.
 */
export class ApiXato extends Error {
  override readonly name = "ApiXato";

  constructor(
    readonly status: number | null,
    readonly kod: string,
    message: string,
    /** The server's whole `xato` object. */
    readonly tafsilot: Record<string, unknown> | null = null,
    /** How long to wait before trying again; only an answer 429 fills it. */
    readonly retryAfterMs: number | null = null,
  ) {
    super(message);
  }

  get tarmoqmi(): boolean {
    return this.status == null;
  }
}

/** A read that its caller cancelled; dropped without showing anything. */
export class SorovBekor extends Error {
  override readonly name = "SorovBekor";

  constructor() {
    super("So'rov bekor qilindi");
  }
}

/** The server's error body. */
export interface XatoJavobi {
  xato: { kod: string; xabar: string; [tafsilot: string]: unknown };
}

export const TARMOQ_XATO_XABARI = "Serverga ulanib bo'lmadi — internetni tekshiring";

export const tarmoqXatosiXabarmi = (matn: string): boolean => matn === TARMOQ_XATO_XABARI;

export const tarmoqXatosi = (): ApiXato => new ApiXato(null, "TARMOQ", TARMOQ_XATO_XABARI);

/** What a caught value says of itself, or null when it isn't an error. */
export const xatoMatni = (xato: unknown): string | null => (xato instanceof Error ? xato.message : null);

/**
 * The server refused this very write, so it doesn't stand. A gateway's bare refusal, without the server's own code,
 * is none; nor is a key used twice: that one says that a write stands.
 */
export const yozuvRadEtildimi = (xato: unknown): boolean =>
  xato instanceof ApiXato &&
  xato.kod !== NAVBAT_KOD_TANA_FARQ &&
  navbatNatija(xato.status, xato.kod) === "XATO";

/** What was asked for is gone, or no longer for this user. By the server's own word only, as above. */
export const yopilganmi = (xato: unknown): boolean =>
  yozuvRadEtildimi(xato) && [403, 404].includes((xato as ApiXato).status ?? 0);

/** The write may stand although it failed: its key must stay, or it may be done twice. */
export const yozuvNoaniqmi = (xato: unknown): boolean =>
  xato instanceof ApiXato
    ? navbatNoaniqmi(xato.status, xato.kod)
    : !(xato instanceof NavbatRadXato || xato instanceof NavbatBoshqaEgaXato);

/** It went out, and no answer came. What the phone had no room for never left it: the form keeps it, to be pressed again. */
export const yozuvJavobsizmi = (xato: unknown): boolean =>
  yozuvNoaniqmi(xato) && !(xato instanceof NavbatDiskXato);
