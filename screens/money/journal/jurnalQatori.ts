import type { PulJurnalQatori } from "@/data/money/javoblar";
import { MINUS } from "@/domain/core/matn";
import { HOLAT_NOMI } from "@/domain/trade/jurnalFiltri";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { pulQoralamaVaqti } from "@/queue/pulQoralama";

function belgisi({ holat, neytral, turi }: PulJurnalQatori) {
  if (holat === "BEKOR") return { ikonka: "close", ton: "yomon", summaTur: "bekor", ishora: "" } as const;
  if (neytral) return { ikonka: "swap-horizontal", ton: "kul", summaTur: "oddiy", ishora: "" } as const;
  return turi === "KIRIM"
    ? ({ ikonka: "arrow-down", ton: "yaxshi", summaTur: "kirim", ishora: "+" } as const)
    : ({ ikonka: "arrow-up", ton: "urgu", summaTur: "chiqim", ishora: MINUS } as const);
}

const ula = (...qismlar: (string | null | undefined | false)[]) => qismlar.filter(Boolean).join(" • ");

/** A row of the journal as the list draws it; a withheld amount has no sign either. */
export function jurnalQatoriKorinishi(q: PulJurnalQatori) {
  const { ishora, ...belgi } = belgisi(q);
  const yashirin = q.summaTiyin == null;
  const yana = q.harakatIdlar.length - 1;
  const raqam = q.raqam && yana > 0 ? `${q.raqam} +${yana}` : q.raqam;
  const tasniflanmagan = q.chip == null && q.holat !== "BEKOR";
  const nom = ula(
    raqam,
    q.neytral && q.manzilHisob ? `${q.hisob.nom} → ${q.manzilHisob.nom}` : (q.kontragent?.nom ?? q.nom),
  );
  const izoh = ula(
    q.neytral ? "Ichki oʻtkazma" : q.kontragent ? q.nom : q.hisob.nom,
    q.qisman && "qisman",
    tasniflanmagan ? "Tasniflanmagan" : HOLAT_NOMI[q.holat === "BEKOR" ? "BEKOR" : "TASDIQLANGAN"],
  );
  const soat = pulQoralamaVaqti(q.vaqt);
  return {
    ...belgi,
    nom,
    izoh,
    soat,
    tasniflanmagan,
    ...(yashirin && { summaTur: "oddiy" as const }),
    summa: yashirin ? "—" : ishora + pulSon(q.summaTiyin),
    a11y: [nom, izoh, yashirin ? "yashirin" : ishora + pulSom(q.summaTiyin), soat].join(", "),
  };
}
