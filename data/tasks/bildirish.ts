import { bildirishnoma } from "@/platform/bildirishnoma";
import { sirlar } from "@/platform/sirlar";
import { vaqt } from "@/platform/vaqt";
import { tashqiAmal } from "../lock/tashqiAmal";
import { zanjirYarat } from "../zanjir";
import {
  AMAL_BAJARILDI,
  AMAL_KECHIKTIR,
  type BildirishnomaAmali,
  type BildirishnomaRuxsati,
  boshlangichSorashKerakmi,
  ESLATMA_AMALLARI,
  ESLATMA_KANAL,
  ESLATMA_KATEGORIYA,
  eslatmaAmali,
  kechiktirishOqi,
  kechiktirishQosh,
  revavezEslatmasimi,
} from "./eslatma";

const SORALGAN_KALIT = "bildirishnoma_soraldi";
const KECHIKTIRISH_KALIT = "eslatma_kechiktirish";
export const KORSATILGAN_KALIT = "istemol_korsatilgan";

/** Planning, snoozing and clearing wait for one another: each reads and replaces the whole set. */
export const eslatmaNavbati = zanjirYarat();

export const sirOqi = (kalit: string): Promise<string | null> => sirlar.ol(kalit).catch(() => null);
export const kechiktirishlar = async () => kechiktirishOqi(await sirOqi(KECHIKTIRISH_KALIT));

let tayyorlanish: Promise<void> | null = null;
/** Channel, category and how a notification shows while the app is open; once a process. */
export function kanalTayyorla(): Promise<void> {
  tayyorlanish ??= bildirishnoma
    .tayyorla({
      kanal: { id: ESLATMA_KANAL, nom: "Vazifalar" },
      toifa: { id: ESLATMA_KATEGORIYA, amallar: ESLATMA_AMALLARI },
    })
    .catch(() => {
      tayyorlanish = null;
    });
  return tayyorlanish;
}

export const ruxsatHolati = (): Promise<BildirishnomaRuxsati> => bildirishnoma.ruxsat();

export async function ruxsatSorash(): Promise<BildirishnomaRuxsati> {
  await kanalTayyorla();
  // the system's question takes the app to the background: the PIN lock must not take that for a leave
  const holat = await tashqiAmal(bildirishnoma.sora);
  await sirlar.qoy(SORALGAN_KALIT, "1", "odatiy").catch(() => {});
  return holat;
}

/** The app asks by itself at most once an installation. */
export async function boshlangichRuxsatSorash(): Promise<BildirishnomaRuxsati> {
  await kanalTayyorla();
  const [holat, soralgan] = await Promise.all([ruxsatHolati(), sirOqi(SORALGAN_KALIT)]);
  return boshlangichSorashKerakmi(holat, soralgan === "1") ? ruxsatSorash() : holat;
}

export const sozlamagaOch = (): Promise<void> => bildirishnoma.sozlama();

/** A notice for this moment; never fails. */
export async function darholBildir(sarlavha: string, matn: string): Promise<void> {
  try {
    if (!(await ruxsatHolati()).berilgan) return;
    await kanalTayyorla();
    await bildirishnoma.darhol({ sarlavha, matn, yuk: {}, kanal: ESLATMA_KANAL, toifa: null });
  } catch {
    // the notice is a courtesy: what it tells stands in the app as well
  }
}

/** The reminder itself moves at the next planning. */
export function eslatmaKechiktir(vazifaId: string, hozir = vaqt.hozir()): Promise<void> {
  return eslatmaNavbati(async () => {
    const yangi = kechiktirishQosh(await kechiktirishlar(), vazifaId, hozir);
    await sirlar.qoy(KECHIKTIRISH_KALIT, JSON.stringify(yangi), "odatiy");
  });
}

let oxirgiJavob: string | null = null;

/** Passes on each tap once, also the one that opened the app. */
export function eslatmaJavoblariniTingla(ish: (amal: BildirishnomaAmali) => void): () => void {
  let tinglaydi = true;
  const qabul = (javob: Awaited<ReturnType<typeof bildirishnoma.oxirgi>>) => {
    if (!tinglaydi || !javob) return;
    const kalit = `${javob.id}|${javob.amal}|${javob.vaqt}`;
    const amal = kalit === oxirgiJavob ? null : eslatmaAmali(javob.id, javob.amal, javob.yuk);
    if (!amal) return;
    oxirgiJavob = kalit;
    void bildirishnoma.oxirginiTozala().catch(() => {});
    if (javob.amal === AMAL_BAJARILDI || javob.amal === AMAL_KECHIKTIR)
      void bildirishnoma.yop(javob.id).catch(() => {});
    ish(amal);
  };
  const bekor = bildirishnoma.tingla(qabul);
  void bildirishnoma.oxirgi().then(qabul, () => {});
  return () => {
    tinglaydi = false;
    bekor();
  };
}

export async function rejalanganlarniBekorQil(): Promise<void> {
  const idlar = (await bildirishnoma.idlar()).filter(revavezEslatmasimi);
  await Promise.all(idlar.map((id) => bildirishnoma.bekor(id)));
}

/** Signing out: the next user of this phone isn't reminded of another's tasks. */
export function eslatmalarniTozala(): Promise<void> {
  return eslatmaNavbati(async () => {
    await rejalanganlarniBekorQil();
    await Promise.all([sirlar.ochir(KECHIKTIRISH_KALIT), sirlar.ochir(KORSATILGAN_KALIT)]);
  });
}
