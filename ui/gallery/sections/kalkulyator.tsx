/*
 * Opens the calculator sheet in prepared states and shows its history block with a short, a long
 * and an empty journal. A button stores the name of a state, and that entry's props mount the
 * sheet's holder, which keeps the calculator state and the journal. Closing and confirming both
 * clear the name and unmount the holder, so the next opening starts from the prepared state again.
 */
import { useState } from "react";
import { KALK_BOSH, type KalkHolat } from "@/domain/core/kalkulyator";
import { type KalkHodisasi, kalkJurnalKorinishi } from "@/domain/trade/kalkJurnal";
import { boshKalkNatijasi, kalkVaraqAmal } from "@/domain/trade/kalkVaraq";
import { KalkTarixBlok } from "@/ui/calculator/KalkTarixBlok";
import { KalkVaraq, type KalkVaraqProps } from "@/ui/calculator/KalkVaraq";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { SokinTugma } from "@/ui/kit/SokinTugma";

const T = "2026-03-14T08:30:00Z";
/**
 * Values are in thousandths, all at the same time T. The step of 37 wraps at 400, so they vary
 * without growing: from 12 000 come 12 000, 12 037, 12 074, and index 11 falls back to 12 007.
 */
const tortishlar = (soni: number, ming: number) =>
  Array.from({ length: soni }, (_, i) => ({ ming: ming + ((i * 37) % 400), vaqt: T }));

interface Holat extends Partial<KalkVaraqProps> {
  boshi?: KalkHolat;
}

/**
 * The keys serve as button captions and as the value kept in ochiq, so they must be unique. An
 * entry without boshi starts from KALK_BOSH.
 */
const HOLATLAR: Record<string, Holat> = {
  "Bo'sh": { joyNom: "O'rta", bosh: "50", saqlandi: true },
  "Uzun ifoda": {
    boshi: {
      tortishlar: [...tortishlar(3, 12_000), { ming: 99_999_999, vaqt: T, ifoda: "99999,999×3÷3" }],
      joriy: "12345,678×12,5÷100−2,5%×12345,678÷99999,125",
    },
    joyNom: "Eshik oldi",
    saqlandi: false,
    tarix: [],
  },
  "1000 tortish": {
    boshi: { tortishlar: tortishlar(1000, 1800), joriy: "" },
    usul: "YAKKA",
    joyNom: "O'rta",
  },
  "Bosh soni": {
    boshi: { tortishlar: [], joriy: "12,5" },
    boshRejimi: true,
    ostki: "Tovuq · so'yilgan bosh",
  },
};

/**
 * The defaults make a kilogram entry for row "1"; q refers to the ids in qatorlar further down.
 */
const hodisa = (a: KalkHodisasi["a"], v: string, q = "1", m: KalkHodisasi["m"] = "kg"): KalkHodisasi => ({
  t: T,
  q,
  m,
  a,
  v,
});
/**
 * The confirmed 158 is what remains: 120,5 + 12,5×3 = 158, with 98 added and then removed again.
 */
const SAVDO = [
  hodisa("qosh", "120,5"),
  hodisa("qosh", "12,5×3"),
  hodisa("qosh", "98"),
  hodisa("ochir", "98"),
  hodisa("tasdiq", "158"),
  hodisa("qosh", "25", "2", "bosh"),
  hodisa("tasdiq", "25", "2", "bosh"),
];
/**
 * Turns thousandths into text with a decimal comma, the form used in the other entries: 1837
 * becomes "1,837".
 */
const UZUN_SAVDO = [
  ...tortishlar(1000, 1800).map(({ ming }) => hodisa("qosh", String(ming / 1000).replace(".", ","))),
  hodisa("tasdiq", "1999,5"),
];

/** As a page holds it: the state, and the journal that the sheet reports. */
function Namunasi({ boshi = KALK_BOSH, onYop, ...varaq }: Holat & { onYop: () => void }) {
  // boshi counts only for the first render. Later actions go through kalkVaraqAmal in the updater
  // form, so several in a row each build on the result before.
  const [h, setH] = useState(boshi);
  const [jurnal, setJurnal] = useState<KalkHodisasi[]>([]);
  // The order of the props matters. The journal and the head-count error come before the spread,
  // so a state may bring its own, as "Uzun ifoda" does with an empty tarix; h and the handlers
  // come after it, so no state can replace them. In a reported event q: null is likewise only a
  // default, which a q in yangi overrides.
  return (
    <KalkVaraq
      tarix={kalkJurnalKorinishi(jurnal)}
      {...(varaq.boshRejimi && { xato: boshKalkNatijasi(h).xato })}
      {...varaq}
      h={h}
      onAmal={(amal) => setH((hozir) => kalkVaraqAmal(hozir, amal))}
      onHodisa={(yangi) => setJurnal((hozir) => [...hozir, { q: null, ...yangi }])}
      onYop={onYop}
      onTasdiq={onYop}
    />
  );
}

export default function Kalkulyator() {
  const [ochiq, setOchiq] = useState<string | null>(null);
  const qatorlar = [
    { id: "1", nom: "Tirik tovuq" },
    { id: "2", nom: "Go'sht" },
  ];
  return (
    <Namunalar>
      <Namuna nom="KalkVaraq">
        {Object.keys(HOLATLAR).map((nom) => (
          <SokinTugma key={nom} tur="chetli" matn={nom} onPress={() => setOchiq(nom)} />
        ))}
      </Namuna>
      <Namuna nom="KalkTarixBlok">
        <KalkTarixBlok
          sarlavha="Kalkulyator tarixi"
          hodisalar={SAVDO}
          qatorlar={qatorlar}
          yakun="Jami 158 kg"
        />
        <KalkTarixBlok sarlavha="Uzun tarix" hodisalar={UZUN_SAVDO} qatorlar={qatorlar} />
        <KalkTarixBlok sarlavha="O'chirilgan qator tarixi" hodisalar={[]} />
      </Namuna>
      {ochiq != null && <Namunasi {...HOLATLAR[ochiq]} onYop={() => setOchiq(null)} />}
    </Namunalar>
  );
}
