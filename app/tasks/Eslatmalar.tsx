import { useEffect, useEffectEvent, useReducer, useState } from "react";
import { keshEpoxasi } from "@/data/cache/keshMuhiti";
import { kutgichHolati, qulfKutgichi } from "@/data/lock/kutgich";
import { useQulf } from "@/data/lock/turlar";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { yemBuyurtmaMarshrut } from "@/data/tasks/avto";
import { boshlangichRuxsatSorash, eslatmaJavoblariniTingla, eslatmaKechiktir } from "@/data/tasks/bildirish";
import { type BildirishnomaAmali, begonaEslatmami } from "@/data/tasks/eslatma";
import type { AvtoVazifa, VazifaYozuvi } from "@/data/tasks/javoblar";
import { navbatBilan, vazifaNavbatiniTingla } from "@/data/tasks/kutayotgan";
import { eslatmalarniRejala } from "@/data/tasks/rejala";
import { bajarildiYozuvi, eslatmaVazifaga, vazifaKuni } from "@/data/tasks/vazifa";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useIlovaYoki } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { KELGUSI_VAZIFA_XATOSI, vazifaBajarsaBoladimi } from "@/domain/core/salomatlik";
import { kripto } from "@/platform/kripto";
import { navbatKalit } from "@/queue/ega";
import { kunlikKorinish } from "@/queue/kunlik";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useNav } from "@/ui/nav/nav";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";

const BOSH_ROYXAT: never[] = [];

/** What the phone is reminded of; null while it isn't known yet, so that a plan is never made of half. */
function useRejaManbasi(): { vazifalar: VazifaYozuvi[] | null; avto: AvtoVazifa[] | null } {
  const { royxat, korishMumkin } = useVazifalar();
  const ilova = useIlovaYoki();
  return {
    vazifalar: royxat.holat === "tayyor" ? royxat.data : korishMumkin ? null : BOSH_ROYXAT,
    avto: ilova?.data?.vazifalar ?? (ilova?.holat === "yuklanmoqda" ? null : BOSH_ROYXAT),
  };
}

/** A form that is being filled in stays below the page that a reminder opens. */
function useEslatmadanOch(): (marshrut: EkranMarshruti) => void {
  const { formali, och, tabdaOch } = useNav();
  return (marshrut) => (formali ? och(marshrut) : tabdaOch("bugun", marshrut));
}

/** The phone's reminders, and the answers to taps on them. */
export function Eslatmalar() {
  const { men, xojalikId } = useSessiya();
  const userId = men?.foydalanuvchi.id ?? null;
  const yemOladi = useQator("xarid.yozish:yem-kirim");
  const { ruxsat } = useVazifalar();
  const och = useEslatmadanOch();
  const bajarildi = useBajarildi();
  const [reja, qaytaReja] = useReducer((n: number) => n + 1, 0);

  const ruxsatniYangila = useEffectEvent(() => void ruxsat.yangila());
  useEffect(() => {
    void boshlangichRuxsatSorash().then(ruxsatniYangila, ruxsatniYangila);
  }, []);

  const { vazifalar, avto } = useRejaManbasi();
  const ega = navbatKalit(men, xojalikId);
  useEffect(() => (ega ? vazifaNavbatiniTingla(ega, qaytaReja) : undefined), [ega]);
  const { eslatmaSozlama: sozlama, birliklar = [] } = useIlovaYoki()?.data ?? {};
  const tinchBoshi = sozlama?.tinchBoshi ?? null;
  const tinchOxiri = sozlama?.tinchOxiri ?? null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new permission plans again, and so does `qaytaReja`
  useEffect(() => {
    if (!vazifalar || !avto) return;
    const epoxa = keshEpoxasi();
    const navbat = ega ? yozuvNavbati.royxat(ega).royxat : BOSH_ROYXAT;
    void eslatmalarniRejala({
      vazifalar: navbatBilan(vazifalar.map(eslatmaVazifaga), navbat, birliklar),
      userId,
      xojalikId,
      avto,
      tinch: { tinchBoshi, tinchOxiri },
      // a run that waited over a sign-out must not bring the reminders back
      amalda: () => epoxa === keshEpoxasi(),
    }).catch(() => {});
  }, [vazifalar, avto, ruxsat.berilgan, userId, xojalikId, reja, tinchBoshi, tinchOxiri]);

  const javob = useEffectEvent((amal: BildirishnomaAmali) => {
    if (begonaEslatmami(amal, { userId, xojalikId }) || amal.tur === "och") och({ nom: "eslatmalar" });
    else if (amal.tur === "avto") och(avtoMarshruti(amal, yemOladi));
    else if (amal.tur === "bajarildi") bajarildi.belgila(amal.vazifaId);
    else void eslatmaKechiktir(amal.vazifaId).then(qaytaReja, qaytaReja);
  });
  useEffect(() => eslatmaJavoblariniTingla((amal) => javob(amal)), []);

  return bajarildi.oyna;
}

function avtoMarshruti(
  amal: Extract<BildirishnomaAmali, { tur: "avto" }>,
  yemOladi: boolean,
): EkranMarshruti {
  const { birlikId } = amal;
  if (amal.avto === "YEM_KEYINGI_KAM") return yemBuyurtmaMarshrut(amal, yemOladi);
  if (amal.avto === "VAZN_OLCHASH")
    return birlikId ? { nom: "vaznOlchash", batchId: birlikId } : { nom: "eslatmalar" };
  return { nom: "yemZaxirasi", ...(birlikId && { batchId: birlikId }) };
}

/** Marks tasks done from a notification; behind the PIN lock they wait, and are confirmed after it opens. */
function useBajarildi() {
  const { royxat, yangila } = useVazifalar();
  const yubor = useKunlikYubor();
  const sana = useBugunKun();
  const och = useEslatmadanOch();
  const { holat } = useQulf();
  const [kutadigan, setKutadigan] = useState<string[]>([]);
  const [kutgich] = useState(() => qulfKutgichi(setKutadigan));
  const qulf = kutgichHolati(holat);
  useEffect(() => kutgich.holat(qulf), [kutgich, qulf]);

  const belgila = (vazifaId: string) => {
    const vazifa = royxat.data?.find((v) => v.id === vazifaId);
    const nom = vazifa?.nom;
    const bajar = async () => {
      try {
        // Reminded of a day ahead: the server would refuse it, and the queue keep the refused record
        if (vazifa && !vazifaBajarsaBoladimi(vazifaKuni(vazifa.muddat), sana))
          throw new Error(KELGUSI_VAZIFA_XATOSI);
        await yubor({
          ...bajarildiYozuvi(vazifaId, sana),
          idempotencyKey: kripto.uuid(),
          korinish: kunlikKorinish("Vazifa bajarildi", [["Vazifa", nom]]),
        });
        yangila();
      } catch {
        // there the task still stands open
        och({ nom: "eslatmalar" });
      }
    };
    kutgich.bajar(vazifaId, () => void bajar(), nom ?? "Vazifa");
  };

  const oyna = qulf === "ochiq" && kutadigan.length > 0 && (
    <TasdiqOynasi
      korinadi
      amal={`Bildirishnomadan ${kutadigan.length} ta vazifa bajarildi deb belgilandi — yuborilsinmi?`}
      qatorlar={kutadigan.map((nom) => ({ belgi: "status.done", sarlavha: "Vazifa", qiymat: nom }))}
      tasdiqMatni="Yuborish"
      onTasdiq={kutgich.tasdiqla}
      onBekor={kutgich.bekor}
    />
  );
  return { belgila, oyna };
}
