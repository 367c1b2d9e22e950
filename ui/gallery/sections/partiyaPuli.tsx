/*
 * Shows the money section of a batch in three groups: very large sums, losses with unknown or
 * absent figures, and feed efficiency. One large record feeds the first group, and the second
 * reuses parts of it with single fields replaced. The efficiency samples come from a small builder
 * that fills in a whole response around the few values under test. Amounts whose names end in
 * Tiyin are whole tiyin, 100 to the soʻm, and null stands for an unknown value as distinct from
 * zero.
 */
import type { SamaradorlikJavobi } from "@/data/analytics/samaradorlik";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import type { SamaradorlikYozuvi } from "@/domain/trade/samaradorlikKorinishi";
import { PulBolimi } from "@/ui/batchMoney/PulBolimi";
import { PulHero } from "@/ui/batchMoney/PulHero";
import { PulJojalar } from "@/ui/batchMoney/PulJojalar";
import { PulOxirida } from "@/ui/batchMoney/PulOxirida";
import { PulSamaradorlik, PulSamaradorlikXato } from "@/ui/batchMoney/PulSamaradorlik";
import { PulTannarx } from "@/ui/batchMoney/PulTannarx";
import { Namuna, Namunalar } from "../namuna";

const hech = () => {};

/** Billions of soʻm, an estimate, and a category that the app doesn't know. */
const KATTA: PartiyaPuli = {
  kun: 36,
  keldiBosh: 120_000,
  foyda: {
    sotuvdanTiyin: 1_234_567_890_100,
    sofSavdoTiyin: 5_234_567_890_100,
    jamiXarajatTiyin: 4_000_000_000_000,
    yoqotishTiyin: 0,
    dastlabki: true,
  },
  jojalar: { tirik: 61_250, chiqdi: 52_400, soyildi: 40_000, sotildi: 12_400, nobud: 4_350, kochdi: 2_000 },
  tannarx: { boshTiyin: 3_750_050, taxminiy: true, sparkline: [31e5, 32e5, null, 33e5, 35e5, 3_750_050] },
  yem: { kg: 328_400.5, boshKg: 3.644, tiyin: 2_600_000_000_000 },
  xarajat: {
    toifalar: [
      { kalit: "joja", nom: "Jo'ja", tiyin: 1_100_000_000_000 },
      { kalit: "yem", nom: "Yem", tiyin: 2_600_000_000_000 },
      { kalit: "yangi", nom: "Umumxo'jalik ulushi va boshqalar", tiyin: 300_000_000_000 },
    ],
    jamiTiyin: 4_000_000_000_000,
  },
  sotildi: { tiyin: 5_234_567_890_100, bosh: 52_400, kg: 146_720.25 },
  qolgan: { bosh: 61_250, qiymatTiyin: 2_296_905_625_000 },
  qarz: {
    olinadiganTiyin: 912_000_000_000,
    beriladiganTiyin: 120_000_000,
    mijozSoni: 14,
    taminotchiSoni: 0,
    kontragentSoni: 0,
  },
  oxirida: {
    boldiTiyin: 1_234_567_890_100,
    kutilmoqdaTiyin: 800_000_000_000,
    jamiTiyin: 2_034_567_890_100,
    narxKgTiyin: 2_300_000,
    ortachaVaznKg: 2.4,
  },
  kunlar: [],
  umumiyXato: "2024-03: umumiy xarajat jami noto'g'ri",
};

/**
 * A loss of 500 000 000 tiyin, which is 5 000 000 soʻm. The spread keeps the expenses and the
 * dastlabki flag of KATTA, so this sample is still marked as an estimate.
 */
const ZARAR = { ...KATTA.foyda, sotuvdanTiyin: -500_000_000, sofSavdoTiyin: 3_000_000_000 };
/**
 * Profit and expenses are unknown while net sales stay known, so the hero has to cope with a
 * partly filled record.
 */
const NOMALUM = { ...KATTA.foyda, sotuvdanTiyin: null, jamiXarajatTiyin: null };

/**
 * Builds a full response from a few overrides. The second argument marks only the row as current;
 * the totals do not carry it.
 */
const javob = (q: Partial<SamaradorlikYozuvi>, joriymi = false): SamaradorlikJavobi => {
  // The overrides are spread last so that they win, including explicit nulls. Percentages are
  // plain data and are not recalculated: 850 000 of 2 400 000 is 35.4 %, written as 35, and 400
  // 000 is 16.7 %, written as 16. Overriding an amount therefore leaves its percentage as it was
  // unless that is passed too.
  const jami: SamaradorlikYozuvi = {
    yemMing: 2_400_000,
    olinganMing: 850_000,
    sotilganMing: 400_000,
    olingan: { foiz: 35, sabab: null },
    sotilgan: { foiz: 16, sabab: null },
    ...q,
  };
  // The same figures serve as the total and as the only row, so the two agree whatever is
  // overridden. The period fields all describe March 2024 and have to be changed together.
  return {
    davr: "2024-03",
    davrMatn: "Mart 2024",
    gacha: "2024-03-31",
    jami: { ...jami, omborMing: null },
    qatorlar: [{ ...jami, id: "b", kod: "B-024", holatMatni: "", joriymi }],
    nomzodlar: [],
    joriyPartiyalar: [],
    xarajat: null,
    yakuniymi: true,
  };
};
/**
 * A missing percentage travels with the reason to show in its place. It replaces olingan alone, so
 * sotilgan keeps the default of 16.
 */
const YOQ = { foiz: null, sabab: "Yem sarfi kiritilmagan — foiz hisoblanmaydi" };

export default function PartiyaPuliBolimi() {
  // The zero-bird sample matters because any share of the arrived count would divide by zero. The
  // empty sparkline and the null batch cover the cases with nothing to draw at all.
  return (
    <Namunalar>
      <Namuna nom="Large sums">
        <PulBolimi pul={KATTA} onKunmaKun={hech} onExcel={hech} />
      </Namuna>
      <Namuna nom="Loss, unknown, no data">
        <PulHero foyda={ZARAR} />
        <PulHero foyda={NOMALUM} />
        <PulJojalar
          keldi={0}
          jojalar={{ tirik: 0, chiqdi: 0, soyildi: 0, sotildi: 0, nobud: 0, kochdi: 0 }}
        />
        <PulTannarx
          tannarx={{ boshTiyin: null, taxminiy: false, sparkline: [] }}
          yoqBelgi="Jo'ja narxi kiritilmagan"
        />
        <PulOxirida oxirida={{ ...KATTA.oxirida, jamiTiyin: -250_000_000, boldiTiyin: -500_000_000 }} />
        <PulBolimi pul={null} />
      </Namuna>
      <Namuna nom="Efficiency">
        <PulSamaradorlik
          st={javob({
            olinganHisobE7: 8_400_000_000,
            sotilganHisobE7: 3_900_000_000,
            chegirmaE7: 100_000_000,
          })}
        />
        <PulSamaradorlik st={javob({ olinganMing: null, sotilganMing: null, olingan: YOQ }, true)} />
        <PulSamaradorlik
          st={javob({ yemMing: null, olinganMing: null, sotilganMing: null, olingan: YOQ }, true)}
        />
        <PulSamaradorlikXato qayta={hech} />
      </Namuna>
    </Namunalar>
  );
}
