/*
 * Shows the payments of one partner for a chosen period, as part of the debt card. The period
 * comes from the caller, or is the current month when none is given, and it decides the path that
 * is loaded. Choosing another period goes up through onDavr and comes back as a prop, which leads
 * to a new request. A single page of rows is shown; when the answer has a further cursor, a note
 * says how many are shown and where the rest can be found.
 */
import { View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulJurnaliJavobi, PulJurnalQatori } from "@/data/money/javoblar";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { MINUS } from "@/domain/core/matn";
import type { PulDavri } from "@/domain/trade/pulDavri";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { BoshIzoh } from "../BoshIzoh";
import { kunOyNomi, standartTolovDavri, tolovlarYoli } from "./qarzMatnlari";
import { BirQatorKarta } from "./qatorlar";

const TOLOV_YOQ_MATNI = "Bu davrda toʻlov yoʻq.";

interface Props {
  /** "m:" or "t:" with the partner's id. */
  hamkor: string;
  /**
   * Undefined until a period is chosen; the current month is then used without being written into
   * the route.
   */
  davr?: PulDavri;
  /** The page keeps the period in its route. */
  onDavr: (davr: PulDavri) => void;
}

/** The payments of a partner in a period. */
export function QarzTolovlari({ hamkor, davr, onDavr }: Props) {
  const bugun = useBugunKun();
  const qiymat = davr ?? standartTolovDavri(bugun);
  const y = useYuklash<PulJurnaliJavobi>(tolovlarYoli(hamkor, qiymat, bugun));
  // The hook gets true when the permission for batch reports is missing. It is called either way,
  // to keep the order of hooks.
  const { partiyalar } = usePulPartiyalar(!useQator("pul.korish:partiya-hisobot"));
  // An empty list alone doesn't mean there were no payments: the note for that needs data that
  // belongs to this request, otherwise the loading state is drawn.
  const qatorlar = y.data?.qatorlar ?? [];
  return (
    <>
      <View style={{ flexDirection: "row" }}>
        <PulDavrTanlov qiymat={qiymat} bugun={bugun} partiyalar={partiyalar} onChange={onDavr} />
      </View>
      {qatorlar.map((q) => (
        <Tolov key={q.id} q={q} />
      ))}
      {qatorlar.length === 0 &&
        (y.data && !y.begona ? (
          <BoshIzoh matn={TOLOV_YOQ_MATNI} />
        ) : (
          <YuklashTanasi baland {...yuklashHolati(y)} />
        ))}
      {!!y.data?.keyingiKursor && (
        <BoshIzoh
          matn={`Koʻrsatildi ${qatorlar.length} / ${y.data.jami?.soni ?? "—"} — qolgani «Hujjatlar jurnali» da.`}
        />
      )}
    </>
  );
}

function Tolov({ q }: { q: PulJurnalQatori }) {
  const { och } = useNavAmallar();
  const { r } = useTema();
  // Either the flag or the status marks a payment as cancelled. Such a row is faded and has
  // neither a sign nor the green colour, so it doesn't read as money that moved.
  const bekor = q.bekor || q.holat === "BEKOR";
  const kirim = q.turi === "KIRIM";
  const nom = q.raqam ?? q.nom;
  const kun = kunOyNomi(q.sana);
  // Spoken by the screen reader. A null sum is called hidden, not zero.
  const summa = q.summaTiyin == null ? "yashirin" : pulSom(q.summaTiyin);
  // Cancellation is tested before the direction: a cancelled receipt gets no sign, a valid one "+
  // ", an outgoing payment the minus.
  const ishora = bekor ? "" : kirim ? "+ " : `${MINUS} `;
  return (
    <View style={bekor && { opacity: 0.6 }}>
      <BirQatorKarta
        ikonka={kirim ? "arrow-down-circle-outline" : "arrow-up-circle-outline"}
        yorliq={nom}
        izoh={[kun, q.hisob.nom, bekor && "bekor qilingan"].filter(Boolean).join(" • ")}
        qiymat={ishora + pulSon(q.summaTiyin)}
        qiymatQalin
        qiymatRang={kirim && !bekor ? r.yaxshi : undefined}
        a11y={`${nom}, ${kun}${bekor ? ", bekor qilingan" : ""}, ${kirim ? "kirim" : "chiqim"} ${summa}`}
        onPress={() => och({ nom: "pulHarakat", id: q.id })}
      />
    </View>
  );
}
