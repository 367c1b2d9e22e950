/*
 * Acts out paying a supplier from an account, with the balance treated as coming from the server
 * or from the cache. The typed text is turned into tiyin on each render, then a hard and a soft
 * funds check run on it with the same cache state. A hard result blocks saving and marks the
 * amount field, while a soft one only shows a notice. Saving sends nothing and just changes the
 * button label.
 */
import { useEffect, useRef, useState } from "react";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { hisobMablagPrevyu, hisobMablagYumshoq, type PulHisobi } from "@/domain/trade/mablag";
import { pulSon, summaTiyin } from "@/domain/trade/summa";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { PulHisobKarta } from "@/ui/money/hisobKartalari";
import { hisobIkonkaNomi } from "@/ui/money/hisobMatnlari";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { KeshHolatIzohi, KeshQoldiqOgohi } from "@/ui/money/KeshHolatIzohi";
import {
  keshMinusYorligi,
  keshSummaKorinishi,
  keshSummaQatori,
  qoldiqIzohi,
  useKeshHolati,
} from "@/ui/money/keshHolati";
import { PulKassaMinusOgohi, PulYetarliEmas } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulSummaKiritish } from "@/ui/money/PulSummaKiritish";
import { PulTanlovVaragi } from "@/ui/money/PulTanlovVaragi";
import { PulCta } from "@/ui/money/tugmalar";
import type { Kiritish } from "@/ui/theme/TextInput";
import { hisobNamunasi } from "../hisobNamunasi";

const hech = () => {};
/**
 * Balances are in tiyin: 20 000 000 is 200 000 soʻm. The last account has null, a balance that is
 * not known, which must not be shown as zero.
 */
const HISOBLAR: PulHisobi[] = [
  hisobNamunasi("kassa", "Asosiy kassa", "NAQD", 20_000_000),
  hisobNamunasi("minus", "Ferma kassasi", "NAQD", 20_000_000),
  hisobNamunasi("bank", "Qoʻqon parrandachilik xoʻjaligining joriy hisobi", "BANK", 1_234_567_890_150),
  hisobNamunasi("yashirin", "Korporativ karta", "KARTA", null),
];
const MANBALAR = [
  { kalit: "server", nom: "Serverdan" },
  { kalit: "kesh", nom: "Keshdan" },
];
/** 9 March 2024, 14:05 in Tashkent. */
const OLINGAN = Date.UTC(2024, 2, 9, 9, 5);

/** Paying from an account, with its balance fresh from the server or out of the cache. */
export default function PulForma() {
  // Lets the shortage notice send the user back to the amount. It is attached to the payment
  // field, not to the commission field.
  const maydon = useRef<Kiritish>(null);
  // Raw text as typed, bound to both the payment and the commission field, so typing in one shows
  // in the other.
  const [xom, setXom] = useState("");
  const [hisobId, setHisobId] = useState("kassa");
  const [varaq, setVaraq] = useState(false);
  const [manba, setManba] = useState("server");
  // Goes from false to true and is not reset, so the label stays "Saqlandi" even after the amount
  // or account changes.
  const [saqlandi, setSaqlandi] = useState(false);

  // Starts network watching once on mount. The result of the call is returned so that React runs
  // it as the cleanup on unmount; a body in braces without return would leave the watch in place.
  useEffect(() => tarmoqKuzatuvniUla(), []);

  // Any value of manba other than "kesh" counts as the server. The time stays the same for both,
  // so switching the source changes only the keshdan flag.
  const yuk = { keshdan: manba === "kesh", olingan: OLINGAN };
  const holat = useKeshHolati(yuk);
  // The assertion holds because hisobId starts as "kassa" and is later set only from picker
  // options built out of the same list. Renaming that account id means changing the initial state
  // too.
  const tanlangan = HISOBLAR.find((h) => h.id === hisobId)!;
  const summa = summaTiyin(xom);
  // Both checks must get the same list, account, amount and cache state, or the notice could
  // disagree with the button.
  const qattiq = hisobMablagPrevyu(HISOBLAR, hisobId, summa, holat);
  const yumshoq = hisobMablagYumshoq(HISOBLAR, hisobId, summa, holat);
  const qoldiq = keshSummaKorinishi(tanlangan.qoldiqTiyin, holat, true);

  // At most one of the three notices is mounted, with the hard check first, then the soft one, and
  // the cash warning only when both pass. The button needs a non-zero amount as well, so an empty
  // form cannot be saved even though no check complains.
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha orqa={{ matn: "Pul", onPress: hech }} sarlavha="Taʼminotchiga pul berish" />
      }
      cta={
        <PulCta
          matn={saqlandi ? "Saqlandi" : "Saqlash"}
          ochiq={!!summa && !qattiq}
          onPress={() => setSaqlandi(true)}
        />
      }
    >
      <PulSegmentV2 variantlar={MANBALAR} tanlangan={manba} onTanla={setManba} />
      <KeshHolatIzohi y={yuk} />
      <PulSummaKiritish
        ref={maydon}
        korinish="forma"
        yorliq="Toʻlov summasi"
        xom={xom}
        onChange={setXom}
        xato={!!qattiq}
      />
      <PulHisobKarta
        ikonka={{ mci: hisobIkonkaNomi(tanlangan.turi) }}
        nom={tanlangan.nom}
        qoldiq={tanlangan.qoldiqTiyin == null ? null : pulSon(tanlangan.qoldiqTiyin)}
        onPress={() => setVaraq(true)}
      />
      {qattiq ? (
        <PulYetarliEmas
          m={qattiq}
          onBoshqaHisob={() => setVaraq(true)}
          onSummaOzgartir={() => maydon.current?.focus()}
        />
      ) : yumshoq ? (
        <KeshQoldiqOgohi m={yumshoq} k={holat} />
      ) : (
        <PulKassaMinusOgohi
          summaTiyin={summa}
          qoldiqTiyin={tanlangan.qoldiqTiyin}
          yorliq={keshMinusYorligi(holat)}
        />
      )}
      <PulJamlanma qatorlar={[keshSummaQatori("Hisobda bor", qoldiq, pulSon)]} />
      <PulSummaKiritish a11y="Komissiya" yorliq="Komissiya" xom={xom} onChange={setXom} />
      <PulTanlovVaragi
        korinadi={varaq}
        sarlavha="Hisob"
        variantlar={HISOBLAR.map((h) => ({
          id: h.id,
          nom: h.nom,
          izoh: qoldiqIzohi(h.qoldiqTiyin, holat, "Qoldiq "),
          ikonka: { mci: hisobIkonkaNomi(h.turi) },
        }))}
        tanlangan={hisobId}
        onTanla={(id) => {
          // Choosing closes the sheet as well; React applies both updates in one render, so the
          // sheet is not redrawn open with the new account.
          setHisobId(id);
          setVaraq(false);
        }}
        onYop={() => setVaraq(false)}
      />
    </PulSahifa>
  );
}
