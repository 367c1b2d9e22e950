/*
 * Shows one queued record in full and lets the user send it, put it back in the queue, or delete
 * it. The record comes in as a ready row, so the page only arranges its texts and keeps the state
 * of the delete sheet and of two error messages. Both queue operations are synchronous calls that
 * may throw, and a failure is turned into text on the page. After a successful deletion the page
 * goes back, and after a successful requeue it starts a new sending round through `qayta`.
 */
import { useState } from "react";
import { xatoMatni } from "@/data/net/xato";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { navbatOchirXatosi } from "@/queue/boshqaEgaXato";
import { NAVBAT_SARLAVHA_TEKSHIRUV, NAVBAT_TUGMA_TUZATDIM, PUL_QORALAMA_AVTO_MATN } from "@/queue/matnlar";
import { navbatXatoMatni, type YuborilmaganQator } from "@/queue/qatorlar";
import type { NavbatKaliti } from "@/queue/turlar";
import { useNavbatHolati } from "@/queue/useNavbat";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { FORMA_DISK_AMAL } from "@/ui/kit/yuborishXatosi";
import { PulQoralamaHolati } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulSummaKarta } from "@/ui/money/PulSummaKarta";
import { PulTasdiqVaraq } from "@/ui/money/PulTasdiqVaraq";
import { PulCta } from "@/ui/money/tugmalar";
import type { PulGlifNomi } from "@/ui/money/turlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { HozirYuborish } from "./HozirYuborish";
import { qoralamaTurKorinishi } from "./qoralamaTuri";

/**
 * The keys are the visible labels of the record's lines. A label that is not listed, or that gets
 * reworded elsewhere, falls back to the ellipse icon without any error.
 */
const QATOR_IKONKASI: Readonly<Record<string, PulGlifNomi>> = {
  Kimdan: "person-outline",
  Kimga: "person-outline",
  Hisob: "wallet-outline",
  Sabab: "document-text-outline",
  Toifa: "pricetag-outline",
};

/** A longer value takes lines of its own. */
const BIR_QATORLI = 20;

interface Props {
  ega: NavbatKaliti;
  q: YuborilmaganQator;
  /** Of the list that it was opened from. */
  guruh: string | null;
  /**
   * Called after a record is back in the queue, and also handed to the send button.
   */
  qayta: () => void;
}

/** One record that waits: what it holds, why it waits, and the ways on. */
export function YuborilmaganYozuv({ ega, q, guruh, qayta }: Props) {
  const { oflayn, band } = useNavbatHolati();
  const { orqaga, almashtir } = useNavAmallar();
  // The two messages are kept apart because each is drawn next to its own button: the requeue
  // error below the requeue button, the deletion error above the delete button.
  const [ochirish, setOchirish] = useState(false);
  const [qaytaXato, setQaytaXato] = useState<string | null>(null);
  const [ochirXato, setOchirXato] = useState<string | null>(null);
  const tur = qoralamaTurKorinishi(q.tur, q.marshrutNom);
  // A record in "BLOK" is neither refused nor waiting, so both flags are false for it.
  const radEtilgan = q.holat === "XATO";
  const kutmoqda = q.holat === "KUTMOQDA";

  // Puts the record back in the queue. Failure comes in two ways, as a result with `ok` false or
  // as an exception, and both end in `qaytaXato`.
  const tuzatdim = () => {
    try {
      const natija = yozuvNavbati.qaytaNavbatga(ega, q.id);
      // Success writes null, which removes the message of an earlier failed try. `qayta` runs only
      // after that, when the record is queued again.
      setQaytaXato(natija.ok ? null : natija.xato);
      if (natija.ok) qayta();
    } catch (x) {
      setQaytaXato(navbatXatoMatni(xatoMatni(x), FORMA_DISK_AMAL));
    }
  };
  const ochir = () => {
    // The sheet closes first, whatever the outcome, so that an error is not hidden behind it.
    setOchirish(false);
    try {
      // If this throws, `orqaga` is skipped and the user stays on the record with the reason
      // shown.
      yozuvNavbati.ochir(ega, q.id);
      orqaga();
    } catch (x) {
      setOchirXato(navbatOchirXatosi(x).xato);
    }
  };
  // What holds it back may be of another group
  const guruhi = q.holat === "BLOK" ? null : (guruh ?? q.guruh);

  // Labels and status texts serve as React keys, so `q.qatorlar` must not bring its own "Sana" or
  // "Kiritildi", nor `q.holatMatnlari` the same text twice. In the status block the second spread
  // has to stay last, since its `matn` replaces the record's own while the phone is online.
  return (
    <PulSahifa
      sarlavha={<PulFormaSarlavha sarlavha={q.sarlavha} yopish={orqaga} />}
      cta={
        <>
          <HozirYuborish qatorlar={[q]} qayta={qayta} />
          <PulCta
            ikkilamchi
            matn="Qoralamalarni koʻrish"
            onPress={() => almashtir({ nom: "pulQoralamalar", ...(guruhi != null && { guruh: guruhi }) })}
          />
        </>
      }
    >
      {/* With a network it waits for its turn, or for a server in trouble */}
      <PulQoralamaHolati
        {...q.holatSarlavha}
        {...(kutmoqda && !oflayn && { matn: NAVBAT_SARLAVHA_TEKSHIRUV.matn })}
      />
      {q.summaTiyin != null && (
        <PulSummaKarta
          korinish="markaz"
          summa={pulSon(q.summaTiyin)}
          a11y={`${tur.nom}: ${pulSom(q.summaTiyin)}`}
        />
      )}
      <PulGuruhKarta>
        {[
          ...q.qatorlar.map((qator) => ({
            ...qator,
            ikonka: QATOR_IKONKASI[qator.yorliq] ?? ("ellipse-outline" as const),
          })),
          { ikonka: "calendar-outline" as const, yorliq: "Sana", qiymat: q.sana },
          { ikonka: "time-outline" as const, yorliq: "Kiritildi", qiymat: q.vaqt },
        ].map((qator, i) => (
          <Qator key={qator.yorliq} {...qator} birinchi={i === 0} />
        ))}
      </PulGuruhKarta>
      <PulGuruhKarta>
        <Qator birinchi ikonka="pie-chart-outline" yorliq="Balansga taʻsir" qiymat={q.balansTasir} />
      </PulGuruhKarta>
      {q.holatMatnlari.map((matn) => (
        <PulOgohQator key={matn} ton={radEtilgan ? "yomon" : "ogoh"} matn={matn} />
      ))}
      {q.qaytaYuborish && <PulCta ikkilamchi matn={NAVBAT_TUGMA_TUZATDIM} band={band} onPress={tuzatdim} />}
      {qaytaXato && <PulOgohQator ton="yomon" matn={qaytaXato} />}
      {q.tahrir && "matn" in q.tahrir && <PulOgohQator fonsiz ton="info" matn={q.tahrir.matn} />}
      {kutmoqda && oflayn && <PulOgohQator fonsiz ton="info" matn={PUL_QORALAMA_AVTO_MATN} />}
      {ochirXato && <PulOgohQator ton="yomon" matn={ochirXato} />}
      <PulCta ikkilamchi matn="Qoralamani oʻchirish" onPress={() => setOchirish(true)} />
      <PulTasdiqVaraq
        korinadi={ochirish}
        sarlavha="Qoralamani oʻchirish"
        izoh={q.ochirishOgohi}
        qatorlar={[{ ikonka: tur.ikonka, yorliq: q.sarlavha, qiymat: pulSom(q.summaTiyin) }]}
        asosiy={{ matn: "Bekor", onPress: () => setOchirish(false) }}
        ikkilamchi={{ matn: "Oʻchirish", xavfli: true, onPress: ochir }}
        xavfsiz="asosiy"
        onYop={() => setOchirish(false)}
      />
    </PulSahifa>
  );
}

/**
 * Adds the colon for display and marks long values: 20 characters stay on one line, 21 take
 * several.
 */
function Qator(q: { ikonka: PulGlifNomi; yorliq: string; qiymat: string; birinchi?: boolean }) {
  // The spread has to come first, or the bare label would overwrite the one with the colon.
  return (
    <PulQatorForma
      {...q}
      yorliqKul
      yorliq={`${q.yorliq}:`}
      kopQatorli={q.qiymat.length > BIR_QATORLI}
      a11y={`${q.yorliq}: ${q.qiymat}`}
    />
  );
}
