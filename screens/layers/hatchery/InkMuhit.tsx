/*
 * Form for a temperature and humidity reading taken by hand for one batch. The typed text stays in
 * navigation-held state; olchov turns both measurements into a sendable string or null on each
 * render, and a null keeps the save button closed. Turning must also be chosen and the hour must
 * be valid, while the emergency state and the note never block saving. saqla receives the derived
 * values, not the raw measurement text.
 */
import { useBugunKun } from "@/data/today/useBugun";
import { soatMinutMi } from "@/domain/core/sana";
import { kiritishXomi } from "@/domain/core/son";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { SanaVaqtMaydon } from "./SanaVaqtMaydon";
import { useInkubatsiya } from "./useInkubatsiya";
import { useInkYozuvi } from "./useInkYozuvi";
import { variantlar } from "./variantlar";

const SARLAVHA = "Muhit qaydi";

/** A measurement goes out as the text that was typed. */
function olchov(matn: string): string | null {
  // The parse serves only as a check, with two decimals allowed; the number it yields is thrown
  // away. Returning the cleaned text keeps the digits as entered, with no round trip through a
  // floating-point number.
  const o = maydonniOqi(matn, 2);
  // Blank or unreadable text gives null. Text that kiritishXomi leaves as "37,65" goes out as
  // "37.65". A string pattern in replace changes only the first comma, which is enough for a
  // single decimal separator.
  return o.ok && o.qiymat != null ? kiritishXomi(matn).replace(",", ".") : null;
}

/** What was read off a machine by hand. */
export function InkMuhit({ batchId }: { batchId: string }) {
  const bugun = useBugunKun();
  const yuklash = useInkubatsiya(batchId);
  const { band, xato, saqla } = useInkYozuvi(batchId, "muhit");
  const [tanlanganKun, setKun] = useJoyKuni();
  const [soat, setSoat] = useJoyHolati("soat", "12:00");
  const [haroratMatni, setHarorat] = useJoyHolati("harorat", "");
  const [namlikMatni, setNamlik] = useJoyHolati("namlik", "");
  // Starts as null so that the user has to make a choice: the save button checks for it.
  // favqulodda below starts at "YOQ" and is therefore left out of that check.
  const [aylantirish, setAylantirish] = useJoyTanlovi<string | null>("aylantirish", null);
  const [favqulodda, setFavqulodda] = useJoyTanlovi("favqulodda", "YOQ");
  const [izoh, setIzoh] = useJoyHolati("izoh", "");

  const k = yuklash.data;
  // Keep new hooks above this line, as it returns early while the batch is loading and hooks may
  // not be skipped between renders.
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  // The receiving machine's name takes precedence over the source machine's when both are present,
  // and a dash stands in when neither is.
  const { apparatNomi, qabulApparatNomi, kataloglar } = k.jarayon;
  const sana = tanlanganKun ?? bugun;
  // Both measurements are converted here once, so the value that opens the button is the same one
  // that is saved.
  const haroratC = olchov(haroratMatni);
  const namlik = olchov(namlikMatni);
  // A note that is empty after trimming is sent as null rather than as an empty string.
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Qaydni saqlash"
          ikonka="check"
          ochiq={haroratC != null && namlik != null && aylantirish != null && soatMinutMi(soat)}
          yuklanmoqda={band}
          onPress={() =>
            saqla("Muhit", {
              sana,
              soat,
              haroratC,
              namlik,
              aylantirish,
              favqulodda,
              izoh: izoh.trim() || null,
            })
          }
        />
      }
    >
      <SanaVaqtMaydon sana={sana} setSana={setKun} soat={soat} setSoat={setSoat} bugun={bugun} />
      <OqishMaydon
        sarlavha="Apparat / partiya"
        qiymat={`${qabulApparatNomi ?? apparatNomi ?? "—"} · ${k.partiya.kod}`}
      />
      <SonMaydon
        sarlavha="O'lchangan harorat (°C)"
        majburiy
        kasr={2}
        birlik="°C"
        tushuntirish="Bu o'lchov namunasi, tavsiya etilgan rejim emas. Sensor yo'q — qayd «qo'lda» deb saqlanadi."
        qiymat={haroratMatni}
        onChange={setHarorat}
      />
      <SonMaydon
        sarlavha="O'lchangan namlik (%)"
        majburiy
        kasr={2}
        birlik="%"
        qiymat={namlikMatni}
        onChange={setNamlik}
      />
      <TanlovMaydon
        sarlavha="Aylantirish holati"
        majburiy
        belgi="incubation.turning"
        variantlar={variantlar(kataloglar.aylantirish)}
        tanlangan={aylantirish}
        onTanla={setAylantirish}
      />
      <TanlovMaydon
        sarlavha="Favqulodda holat"
        belgi="status.warning"
        variantlar={variantlar(kataloglar.favqulodda)}
        tanlangan={favqulodda}
        onTanla={setFavqulodda}
      />
      <MatnMaydon
        sarlavha="Izoh"
        placeholder="Qo'lda o'lchandi"
        maxUzunlik={500}
        qiymat={izoh}
        onChange={setIzoh}
      />
    </Sahifa>
  );
}
