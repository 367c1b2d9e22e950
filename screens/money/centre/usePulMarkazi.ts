import { kassirKirishi } from "@/access/tablar";
import { menXonaCheklanganmi, OFLAYN_YOL, oflaynToplam01, oflaynToplam07 } from "@/data/cache/oflaynYollar";
import type { KalitYokiQator, RuxsatTekshiruvi } from "@/data/cache/qatorliRuxsat";
import { useOflaynIsit } from "@/data/cache/useOflaynIsit";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { joriyOymi } from "@/data/money/hisobot";
import type {
  KreditorlarRoyxati,
  PulHisoblariJavobi,
  PulOqimiJavobi,
  PulPaneliJavobi,
  QarzdorlarRoyxati,
} from "@/data/money/javoblar";
import { sanoqchiKirishi, summalarYopiqmi, xonaCheklanganmi } from "@/data/money/kirish";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { oqimYoli } from "@/data/money/yollar";
import { useQator, useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useBugunKun } from "@/data/today/useBugun";
import { oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { useKunlikYuborildiQayta } from "@/queue/useNavbat";

/** Who the money centre serves. */
export type MarkazTuri = "sanoqchi" | "kassir" | "yopiq" | "egasi";

/**
 * What the money centre shows, and to whom. It loads for a cashier too, who sees none of it: his forms work offline
 * from these copies.
 */
export function usePulMarkazi(tanlanganDavr: PulDavri | undefined) {
  const { men } = useSessiya();
  const bugun = useBugunKun();
  const umumiy = useQatorliRuxsat();
  const korinadi = useQator("pul.korish:panel");
  const jurnalli = useQator("pul.korish:jurnal");
  // A key is held here by whoever may use its main row
  const qatorlar: Readonly<Partial<Record<KalitYokiQator, boolean>>> = {
    "pul.korish": korinadi,
    "pul.yozish": useQator("pul.yozish:tolov"),
    "pul.otkazma": useQator("pul.otkazma:otkazma"),
  };
  const ruxsat: RuxsatTekshiruvi = (kalit) => qatorlar[kalit] ?? umumiy(kalit);
  const kassir = kassirKirishi(ruxsat);
  const sanoqchi = sanoqchiKirishi(ruxsat, men?.joylar);
  const tur: MarkazTuri = korinadi ? "egasi" : sanoqchi ? "sanoqchi" : kassir ? "kassir" : "yopiq";

  const panel = useYuklash<PulPaneliJavobi>(korinadi ? OFLAYN_YOL.panel : null);
  const cheklangan = xonaCheklanganmi(panel.data);
  const yopiq = summalarYopiqmi(panel.data);
  const yollar = oflaynToplam01({
    ruxsat,
    menCheklangan: menXonaCheklanganmi(men),
    panelCheklangan: panel.data && cheklangan,
  });
  useYuklash<PulHisoblariJavobi>(yollar.hisoblar);
  const kreditorlar = useYuklash<KreditorlarRoyxati>(yollar.kreditorlar);
  const qarzdorlar = useYuklash<QarzdorlarRoyxati>(yollar.qarzdorlar);
  useOflaynIsit(oflaynToplam07(umumiy).filter((yol) => yol !== OFLAYN_YOL.hisoblar));

  const davr = tanlanganDavr ?? oyDavri(bugun.slice(0, 7));
  // A stored panel may be last month's
  const boshqaDavr = panel.data != null && !joriyOymi(davr, panel.data.sana);
  const oqimSoraladi = korinadi && jurnalli && boshqaDavr && !yopiq;
  const oqim = useOziniYuklash<PulOqimiJavobi>(oqimSoraladi ? oqimYoli(davr) : null);
  const oqimJavobi = oqim.data;
  const { partiyalar } = usePulPartiyalar(!korinadi);

  useKunlikYuborildiQayta(() => {
    for (const y of [panel, kreditorlar, qarzdorlar, oqim]) y.qayta();
  });

  return {
    tur,
    kassir,
    bugun,
    davr,
    partiyalar,
    panel,
    cheklangan,
    yopiq,
    /** Null while they are awaited, and after a failure. */
    kreditorlar: { javob: kreditorlar.data, kutilmoqda: kutadimi(yollar.kreditorlar, kreditorlar) },
    kechikkanSoni: qarzdorlar.data?.jami?.kechikkanSoni ?? 0,
    oqim: {
      javob: yopiq ? null : boshqaDavr ? oqimJavobi : (panel.data?.oqim ?? null),
      kutilmoqda: oqimSoraladi && oqimJavobi == null && oqim.holat !== "xato",
    },
  };
}

const kutadimi = (yol: string | null, y: { holat: string; data: unknown }): boolean =>
  yol != null && y.data == null && y.holat !== "xato";
