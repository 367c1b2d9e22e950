/*
 * Lets a report type, its scope and a file format be chosen, fetches the content from the server
 * and turns it into a file to share. The choices give one request path, yol; a finished file is
 * kept with the path and format it was made for and counts only while both still match. The main
 * button follows from that: it shares a matching file if there is one, and otherwise prepares it.
 * Permissions decide the messages and whether preparing is possible.
 */
import { useState } from "react";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { type EksportFayli, eksportTayyorla, eksportUlash } from "@/data/export/eksport";
import { API_UZOQ_KUTISH_MS } from "@/data/net/sorov";
import {
  EKSPORT_TURLARI,
  type EksportTanlovi,
  eksportOchiqmi,
  eksportRuxsati,
  eksportYoli,
} from "@/data/reports/eksport";
import {
  type EksportJavobi,
  type PartiyaNatijalariJavobi,
  sorovYoli,
  type TuxumchilikHisobotiJavobi,
} from "@/data/reports/javoblar";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { XatoMatni } from "@/ui/forms/qismlar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { useAmal } from "@/ui/kit/useAmal";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { temaRang } from "@/ui/theme/ranglar";
import { EksportKesimi, type EksportShakli, FaylKorinishi, ShaklTanlovi } from "./eksportQismlari";

export interface EksportProps {
  turi?: string;
  /**
   * Read in two ways: with turi PARTIYA it preselects the batch, and together with kind it makes
   * up hamkor.
   */
  id?: string;
  kind?: string;
  dan?: SanaKalit;
  gacha?: SanaKalit;
}

/** Makes a file of a report and hands it to the system's share sheet. */
export function Eksport({ turi, id, kind, dan, gacha }: EksportProps) {
  const { api } = useSessiya();
  const bormi = useQatorliRuxsat();
  const bugun = useBugunKun();
  const { band, xato, bajar } = useAmal(yuborishXatosi);
  // Needs both kind and id; dan and gacha have no effect without them. While it is null, SVERKA is
  // left out of the list of types.
  const hamkor = kind !== undefined && id !== undefined ? { kind, id, dan, gacha } : null;
  // davr is null as long as no period was chosen; the export path and the pickers then get the
  // current month.
  const [tanlov, setTanlov] = useJoyTanlovi<
    Omit<EksportTanlovi, "davr" | "hamkor"> & { davr: string | null }
  >("tanlov", {
    turi: turi ?? null,
    davr: null,
    partiyaId: turi === "PARTIYA" ? (id ?? null) : null,
    podaId: null,
    kesim: "PARTIYA",
    tafsilot: "JAMI",
  });
  const [shakl, setShakl] = useJoyTanlovi<EksportShakli>("shakl", "CSV");
  const [tayyor, setTayyor] = useState<{ yol: string; shakl: EksportShakli; fayl: EksportFayli } | null>(
    null,
  );

  const partiyalar = useOziniYuklash<PartiyaNatijalariJavobi>(
    tanlov.turi === "PARTIYA" ? sorovYoli("/hisobot", { davr: tanlov.davr }) : null,
  );
  const podalar = useYuklash<TuxumchilikHisobotiJavobi>(
    tanlov.turi === "TUXUMCHILIK" ? "/hisobot/tuxumchilik" : null,
  );
  // The flock chosen by hand wins, then the one named in the loaded answer, then null.
  const podaId = tanlov.podaId ?? podalar.data?.poda?.id ?? null;
  // Without a chosen period the first seven characters of today's key are used: YYYY-MM-DD gives
  // YYYY-MM.
  const yol = eksportYoli({ ...tanlov, podaId, davr: tanlov.davr ?? bugun.slice(0, 7), hamkor });
  // What was chosen while a file was being made asks for another one
  const fayl = tayyor?.yol === yol && tayyor.shakl === shakl ? tayyor.fayl : null;

  // Merges the change into the choice of this render. Clearing tayyor means that going back to the
  // earlier values asks for a new file.
  const ozgartir = (yangi: Partial<typeof tanlov>) => {
    setTayyor(null);
    setTanlov({ ...tanlov, ...yangi });
  };
  const tayyorla = () =>
    bajar(async () => {
      if (yol == null) return;
      setTayyor(null);
      const { fayl: nom, mazmun } = await api<EksportJavobi>("GET", yol, undefined, null, API_UZOQ_KUTISH_MS);
      // yol and shakl are those of the moment of the press. If the format is switched away from
      // CSV while the request runs, the file is stored with CSV, fails the comparison above and is
      // not offered.
      setTayyor({ yol, shakl, fayl: await eksportTayyorla(nom, mazmun, shakl, temaRang.yorug) });
    });

  const ochiq = eksportOchiqmi(bormi);
  const turiOchiq = tanlov.turi != null && eksportRuxsati(tanlov.turi, bormi);
  // A missing export right is reported before a missing right to the chosen report; with no type
  // chosen the second cannot arise.
  const ruxsatXatosi = !ochiq
    ? "Hisobotni eksport qilish ruxsatingiz yo'q"
    : tanlov.turi != null && !turiOchiq
      ? "Bu hisobot uchun ko'rish ruxsatingiz yo'q"
      : null;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Hisobotni eksport qilish"
      cta={
        fayl ? (
          <AsosiyTugma matn="Ulashish" onPress={() => void bajar(() => eksportUlash(fayl))} />
        ) : (
          <AsosiyTugma
            matn="Faylni tayyorlash"
            yuklanmoqda={band}
            ochiq={turiOchiq && yol != null}
            onPress={() => void tayyorla()}
          />
        )
      }
    >
      <TanlovMaydon
        sarlavha="Hisobot turi"
        majburiy
        belgi="doc.list"
        variantlar={EKSPORT_TURLARI.filter((t) => t.kalit !== "SVERKA" || hamkor != null).map((t) => ({
          id: t.kalit,
          matn: t.nom,
          izoh: eksportRuxsati(t.kalit, bormi) ? null : "Ruxsat yo'q",
        }))}
        tanlangan={tanlov.turi}
        onTanla={(yangi) => ozgartir({ turi: yangi })}
      />
      <XatoMatni xato={ruxsatXatosi} />
      <EksportKesimi
        tanlov={{ ...tanlov, podaId, davr: tanlov.davr ?? bugun.slice(0, 7), hamkor }}
        partiyalar={partiyalar.data}
        podalar={podalar.data}
        onChange={ozgartir}
      />
      <ShaklTanlovi
        shakl={shakl}
        tafsilot={tanlov.turi === "PARTIYA" || tanlov.turi === "SVERKA" ? tanlov.tafsilot : null}
        onShakl={(yangi) => {
          // The format is state of its own and does not pass through ozgartir, so the finished
          // file has to be dropped here as well.
          setTayyor(null);
          setShakl(yangi);
        }}
        onTafsilot={(tafsilot) => ozgartir({ tafsilot })}
      />
      <OqishMaydon sarlavha="Ruxsat" qiymat="Faqat ko'rish huquqidagi ma'lumot (server tekshiradi)" />
      <XatoMatni xato={xato} />
      {fayl && <FaylKorinishi fayl={fayl} />}
    </Sahifa>
  );
}
