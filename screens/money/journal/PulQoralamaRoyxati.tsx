/*
 * Draws queued records of two different shapes as one list. Each record is first flattened into
 * plain values, and a memoized row then builds the visible line, the spoken label and the press
 * action from them. The page around it supplies the list properties, the rows, and what goes
 * before and after them, so no state is kept here.
 */
import { memo, type ReactElement, type ReactNode } from "react";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { type PulQoralamaKorinishi, pulQoralamaVaqti } from "@/queue/pulQoralama";
import type { YuborilmaganQator } from "@/queue/qatorlar";
import { navbatRoyxatYorligi } from "@/queue/royxatMatni";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import type { PulRoyxatXususiyatlari } from "@/ui/money/PulSahifa";
import { pulV2O } from "@/ui/money/tokenlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { qoralamaTurKorinishi } from "./qoralamaTuri";

/** A money write of the queue, or a record of any kind. */
export type QoralamaYozuvi = PulQoralamaKorinishi | YuborilmaganQator;

interface Props {
  /** Of the `PulSahifa` around it. */
  xususiyatlar: PulRoyxatXususiyatlari;
  royxat: readonly QoralamaYozuvi[];
  /** Goes along to the record's own page. */
  guruh?: string | null;
  /**
   * `PulQoralamalar` passes its "nothing here" message in this prop.
   */
  bosh: ReactElement;
  oxiri?: ReactNode;
}

/** Records that wait on the phone. */
export function PulQoralamaRoyxati({ xususiyatlar, royxat, guruh = null, bosh, oxiri }: Props) {
  return (
    <UzunRoyxat
      {...xususiyatlar}
      karta
      yon={pulV2O.karta.padH}
      bolimlar={[{ kalit: "", qatorlar: royxat }]}
      kalit={(q) => q.id}
      chiz={(q, { birinchi }) => <QoralamaQatori {...qatorKorinishi(q)} guruh={guruh} birinchi={birinchi} />}
      bosh={bosh}
      oxiri={oxiri}
    />
  );
}

/** Plain values only: while one record counts its seconds down, the others stay as they are drawn. */
function qatorKorinishi(q: QoralamaYozuvi) {
  // Only `YuborilmaganQator` carries `marshrutNom`, so its presence tells the two shapes apart;
  // the kind is `tur` in that one and `turi` in the other.
  const umumiy = "marshrutNom" in q;
  const tur = umumiy ? q.tur : q.turi;
  // The short form is drawn and the full one is spoken. Seconds left exist only in the general
  // shape, so a money record passes null.
  const holat = (shakl: "qisqa" | "toliq") =>
    navbatRoyxatYorligi(q.holat, q.tekshiruv, umumiy ? q.tekshiruvQolganS : null, shakl);
  // A record without detail lines gets a null `nom`, and the row then shows the name of its kind
  // instead.
  return {
    id: q.id,
    tur,
    turNomi: qoralamaTurKorinishi(tur, umumiy ? q.marshrutNom : null).nom,
    nom: q.qatorlar[0]?.qiymat ?? null,
    xato: q.holat === "XATO",
    holat: holat("qisqa"),
    toliqHolat: holat("toliq"),
    summaTiyin: q.summaTiyin,
    vaqt: pulQoralamaVaqti(q.yaratildi),
  };
}

type QatorProps = ReturnType<typeof qatorKorinishi> & { guruh: string | null; birinchi: boolean };

/**
 * `memo` compares props shallowly, so they must stay primitives: an object, array or callback
 * built in `qatorKorinishi` would redraw every row at each tick.
 */
const QoralamaQatori = memo((q: QatorProps) => {
  const { och } = useNavAmallar();
  // Icon and tone depend on the kind alone here; the name that needs `marshrutNom` already came in
  // as `turNomi`.
  const { ikonka, ton } = qoralamaTurKorinishi(q.tur);
  const nom = q.nom ?? q.turNomi;
  return (
    <PulHujjatQatori
      birinchi={q.birinchi}
      ikonka={ikonka}
      ton={q.xato ? "yomon" : ton}
      nom={nom}
      izoh={[{ matn: q.holat, urgu: true }, ` • ${q.turNomi}`]}
      summa={pulSon(q.summaTiyin)}
      summaTur={q.tur === "KIRIM" ? "kirim" : "oddiy"}
      ostOng={q.vaqt}
      a11y={[nom, `${q.turNomi}, ${q.toliqHolat}`, pulSom(q.summaTiyin), q.vaqt].join(", ")}
      onPress={() => och({ nom: "pulQoralamalar", id: q.id, ...(q.guruh != null && { guruh: q.guruh }) })}
    />
  );
});
