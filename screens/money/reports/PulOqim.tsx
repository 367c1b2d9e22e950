/*
 * Shows a period's cash flow, for all accounts or for one, and exports it as PDF or Excel. The
 * period and the account live in the route, so a choice replaces the route and the request follows
 * from its path. `OqimTanasi` draws the loaded figures, and the export works from the same
 * response. Local state holds just which window is open.
 */
import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { davrHujjatMatni } from "@/data/money/hisobot";
import type { PulHisoblariJavobi, PulOqimiJavobi } from "@/data/money/javoblar";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { oqimYoli } from "@/data/money/yollar";
import { useBugunKun } from "@/data/today/useBugun";
import { oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { PulIkonkaTugma } from "@/ui/money/belgilar";
import { PulTanlovChip } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulCta } from "@/ui/money/tugmalar";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { OqimTanasi } from "./OqimTanasi";
import { ChipQatori, HisobotYopiq, useHisobotRuxsati } from "./qismlar";
import { useOqimEksporti } from "./useOqimEksporti";

export interface PulOqimProps {
  davr?: PulDavri;
  /** One account in place of all. */
  hisobId?: string;
  /**
   * The text of the back link, for a caller other than the list of reports.
   */
  orqaMatn?: string;
}

const ORQA_MATN = "Hisobotlar";
/**
 * The picker's choice for no single account; its id is left out when the route is built.
 */
const BARCHA = { id: "__barcha__", matn: "Barcha hisoblar" };

/** What came in and went out in a period, to look at and to hand on as a file. */
export function PulOqim(p: PulOqimProps) {
  const { orqaMatn = ORQA_MATN, hisobId } = p;
  const { orqaga, almashtir } = useNavAmallar();
  const bugun = useBugunKun();
  // Goes into each loading hook as a flag or a null path, since the hooks themselves can't be
  // skipped.
  const ochiq = useHisobotRuxsati();
  const { partiyalar } = usePulPartiyalar(!ochiq);
  const davr = p.davr ?? oyDavri(bugun.slice(0, 7));
  // Both the period and the account are part of the path, so changing either asks for different
  // figures.
  const y = useOziniYuklash<PulOqimiJavobi>(ochiq ? oqimYoli(davr, hisobId) : null);
  const hisoblarYuki = useYuklash<PulHisoblariJavobi>(ochiq ? OFLAYN_YOL.hisoblar : null);
  // One value for both windows, so opening one closes the other.
  const [oyna, setOyna] = useState<"hisob" | "eksport" | null>(null);
  // Gives the state of the export too: `band` while the file is made, `xato` for the message under
  // the table when it failed.
  const eksport = useOqimEksporti();

  // Below the hooks, because a return between them would change their number from one render to
  // the next.
  if (!ochiq) return <HisobotYopiq sarlavha="Pul oqimi" />;

  // The last period's figures neither show nor go into a file that is named after this one
  const oqim = y.data;
  // Closed accounts aren't offered. With one active account or none, the picker's chip isn't shown
  // either.
  const hisoblar = (hisoblarYuki.data?.hisoblar ?? []).filter((h) => h.active);
  // No id reads as all accounts. An id that isn't in the list, because the accounts are still
  // loading or the account is no longer active, reads as "Hisob".
  const hisobMatn = hisobId ? (hisoblar.find(({ id }) => id === hisobId)?.nom ?? "Hisob") : BARCHA.matn;

  // Fields that aren't passed are dropped, so callers repeat what they want to keep. The back text
  // is the exception: it is carried over here, but just when it differs from the default, which
  // the screen fills in by itself.
  const boshqasi = (yangi: Pick<PulOqimProps, "davr" | "hisobId">) =>
    almashtir({
      nom: "pulOqim",
      ...yangi,
      ...(orqaMatn !== ORQA_MATN && { orqaMatn }),
    });
  // Runs when a format is picked. The window closes first, so the progress on the button and a
  // possible error can be seen.
  const tayyorla = (format: string) => {
    setOyna(null);
    // The figures may have gone while the window was open.
    if (!oqim) return;
    // The same period and account name that the screen shows are written into the file.
    const matnlar = { davrMatn: davrHujjatMatni(davr, partiyalar), hisobMatn };
    void eksport.ulash(format === "XLSX" ? "XLSX" : "PDF", { oqim, davr, partiyalar, matnlar });
  };

  // The share icon and the lower button open the same format window and exist just while there are
  // figures. That window marks nothing as chosen, since picking a format is an action and not a
  // setting to keep.
  return (
    <>
      <PulSahifa
        sarlavha={
          <PulFormaSarlavha
            katta
            sarlavha="Pul oqimi"
            orqa={{ matn: orqaMatn, onPress: orqaga }}
            ong={
              oqim && (
                <PulIkonkaTugma
                  ikonka="share-outline"
                  a11y="Ulashish: PDF yoki Excel"
                  onPress={() => setOyna("eksport")}
                />
              )
            }
          />
        }
      >
        <ChipQatori
          chap={
            <PulDavrTanlov
              qiymat={davr}
              partiyalar={partiyalar}
              bugun={bugun}
              onChange={(yangi) => boshqasi({ davr: yangi, ...(hisobId && { hisobId }) })}
            />
          }
          ong={hisoblar.length > 1 && <PulTanlovChip matn={hisobMatn} onPress={() => setOyna("hisob")} />}
        />
        <KeshHolatIzohi y={[y, hisoblarYuki]} />
        {oqim ? (
          <>
            <OqimTanasi oqim={oqim} />
            {eksport.xato != null && <PulOgohQator ton="yomon" matn={eksport.xato} />}
            <PulCta
              ikkilamchi
              ikonkalar={["document-text-outline", "document-outline"]}
              matn={eksport.band ? "Tayyorlanmoqda" : "PDF yoki Excel"}
              band={eksport.band}
              onPress={() => setOyna("eksport")}
            />
          </>
        ) : (
          <YuklashTanasi xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
        )}
      </PulSahifa>
      <TanlovOynasi
        korinadi={oyna === "hisob"}
        sarlavha="Hisob"
        variantlar={[BARCHA, ...hisoblar.map(({ id, nom }) => ({ id, matn: nom }))]}
        tanlangan={hisobId ?? BARCHA.id}
        onTanla={(id) => {
          // For `BARCHA` the route holds the period alone, which means all accounts again.
          setOyna(null);
          boshqasi({ davr, ...(id !== BARCHA.id && { hisobId: id }) });
        }}
        onYop={() => setOyna(null)}
      />
      <TanlovOynasi
        korinadi={oyna === "eksport"}
        sarlavha="Yuklab olish"
        variantlar={[
          { id: "PDF", matn: "PDF", izoh: "A4 · chop etish, Telegram" },
          { id: "XLSX", matn: "Excel", izoh: "hisob-kitob uchun" },
        ]}
        tanlangan={null}
        onTanla={tayyorla}
        onYop={() => setOyna(null)}
      />
    </>
  );
}
