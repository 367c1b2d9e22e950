/*
 * Form that records a batch's eggs being moved to a receiving machine. It needs two loads, the
 * batch and the reference list of machines, and shows the loading page until both have data. Raw
 * field text is kept in the useJoy hooks, and each render derives the parsed count and its error
 * from that text. The error, the tray text and the hour together decide whether the save button
 * opens, and saqla then sends the derived values.
 */
import { useYuklash } from "@/data/cache/useYuklash";
import { QOYISH_MALUMOTNOMASI_YOLI } from "@/data/hatchery/yollar";
import { useBugunKun } from "@/data/today/useBugun";
import { inkubatorKochirishXatosi } from "@/domain/core/inkubatsiya";
import { soatMinutMi } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { donaOqi } from "../donaOqi";
import { SanaVaqtMaydon } from "./SanaVaqtMaydon";
import { useInkubatsiya } from "./useInkubatsiya";
import { useInkYozuvi } from "./useInkYozuvi";

const SARLAVHA = "Chiqarishga ko'chirish";

/** The eggs go on to the hatcher. */
export function InkKochirish({ batchId }: { batchId: string }) {
  const bugun = useBugunKun();
  const yuklash = useInkubatsiya(batchId);
  const malumotnoma = useYuklash(QOYISH_MALUMOTNOMASI_YOLI);
  const { band, xato, saqla } = useInkYozuvi(batchId, "kochirish");
  const [tanlanganKun, setKun] = useJoyKuni();
  const [soat, setSoat] = useJoyHolati("soat", "08:00");
  const [qabulApparatId, setQabul] = useJoyTanlovi<string | null>("qabulApparatId", null);
  const [soniMatni, setSoni] = useJoyHolati("soni", "");
  const [lotokMatni, setLotok] = useJoyHolati("lotok", "");

  // This return has to stay below every hook: React expects the same hooks in the same order on
  // each render, and one placed after it would be skipped while loading.
  const k = yuklash.data;
  const apparatlar = malumotnoma.data?.apparatlar;
  if (!k || !apparatlar) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash, malumotnoma)} />;

  const { apparatNomi, ajratilgan } = k.jarayon;
  // Shown in the batch line and again in the closing note. It is display only: the set count is
  // not part of what saqla receives.
  const qoyilgan = sonMatn(k.sonlar.qoyilgan);
  // Only a day the user picked is held in state. Until then the date is bugun, in the field as
  // well as in the saved record.
  const sana = tanlanganKun ?? bugun;
  // Trimmed before the check, so a field holding only spaces counts as empty and keeps the button
  // closed.
  const lotoklar = lotokMatni.trim();
  const kochirilgan = donaOqi(soniMatni);
  // The batch gives its source machine by name, so the id is found by matching nom in the
  // reference list; no match passes null. The number field hides the resulting message while its
  // text is blank, but the button obeys it from the start.
  const soniXatosi = inkubatorKochirishXatosi({
    manbaApparatId: apparatlar.find((a) => a.nom === apparatNomi)?.id ?? null,
    qabulApparatId,
    kochirilgan,
    apparatdagi: yuklash.engKop,
  });
  // The receiving list drops machines whose vazifa is QOYISH and keeps the others. Free space is
  // floored at zero: sigim 1000 with band 1040 reads as 0, not -40.
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Ko'chirishni tasdiqlash"
          ikonka="check"
          ochiq={soniXatosi == null && lotoklar !== "" && soatMinutMi(soat)}
          yuklanmoqda={band}
          onPress={() => saqla("Ko'chirish", { sana, soat, qabulApparatId, kochirilgan, lotoklar })}
        />
      }
    >
      <OqishMaydon sarlavha="Partiya" qiymat={`${k.partiya.kod} · qo'yilgan ${qoyilgan}`} />
      <SanaVaqtMaydon sana={sana} setSana={setKun} soat={soat} setSoat={setSoat} bugun={bugun} />
      <OqishMaydon sarlavha="Manba apparat" qiymat={apparatNomi ?? "—"} />
      <TanlovMaydon
        sarlavha="Qabul apparati"
        majburiy
        belgi="chick"
        variantlar={apparatlar
          .filter((a) => a.vazifa !== "QOYISH")
          .map((a) => ({
            id: a.id,
            matn: a.nom,
            izoh: `bo'sh ${sonMatn(Math.max(0, a.sigim - a.band))}`,
          }))}
        tanlangan={qabulApparatId}
        onTanla={setQabul}
      />
      <SonMaydon
        sarlavha="Ko'chirilgan tuxum"
        majburiy
        kasr={0}
        birlik="dona"
        qiymat={soniMatni}
        onChange={setSoni}
        xato={soniMatni.trim() === "" ? null : soniXatosi}
      />
      <MatnMaydon
        sarlavha="Lotoklar"
        majburiy
        placeholder="A guruh → H guruh"
        maxUzunlik={60}
        qiymat={lotokMatni}
        onChange={setLotok}
      />
      <OqishMaydon sarlavha="Oldin ajratilgan" qiymat={`${sonMatn(ajratilgan)} dona`} />
      <HolatChizigi
        turi="axborot"
        matn={`Qo'yilgan son saqlanadi: ${qoyilgan}; ko'chirilgan son yangi umumiy maxrajga aylanmaydi.`}
      />
    </Sahifa>
  );
}
