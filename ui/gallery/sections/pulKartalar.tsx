/*
 * Shows the cards and summaries of the money screens with fixed figures: big totals, tables,
 * account cards and small labels. It keeps no state, and the cards receive amounts as finished
 * text, so signs, totals and differences are written out here and not calculated. One very large
 * sum is reused throughout to test the width of each layout.
 */
import { pulSom, pulSon } from "@/domain/trade/summa";
import { PulBelgi, PulHavola, PulJamiSoni, PulKartaOstiIzoh } from "@/ui/money/belgilar";
import { PulTanlovChip } from "@/ui/money/boshqaruv";
import { PulAlmashtirTugma, PulEngYaqinKarta, PulHisobKarta, PulIlovaKarta } from "@/ui/money/hisobKartalari";
import { PulJadvalKarta, PulJamlanma } from "@/ui/money/jamlanma";
import { PulKattaSumma, PulKpiKarta, PulYigmaKarta } from "@/ui/money/korsatkichlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulSummaKarta } from "@/ui/money/PulSummaKarta";

const hech = () => {};
/** Twelve billion soʻm and fifty tiyin. */
const KATTA_TIYIN = 1_234_567_890_150;
/**
 * Formatted once from 12 345 678 901,50 soʻm and shared by the cards. Where a negative is wanted,
 * the minus sign is put in front of this text by hand.
 */
const KATTA = pulSon(KATTA_TIYIN);
const UZUN = "Qoʻqon parrandachilik xoʻjaligi hisobi";

export default function PulKartalar() {
  // Total rows repeat the same sum instead of adding up the rows above, so changing one row does
  // not change its total. The exception to keep in step is the three-column card, where 12 345,7
  // less 1,2 gives 12 344,5. A row that holds words in place of a sum sets birliksiz, since a
  // currency unit after them would make no sense. The closing row is flagged with jami in
  // PulJamlanma but with yakun in PulJadvalKarta.
  return (
    <PulSahifa sarlavha={<PulFormaSarlavha sarlavha="Kartalar" katta yopish={hech} />}>
      <PulKattaSumma summa={KATTA} izoh="Barcha hisoblarda" />
      <PulKattaSumma summa="1 250 000" birlikOngda />
      <PulSummaKarta yorliq="Qoldiq" summa={KATTA} izoh="5 mart 2024" />
      <PulSummaKarta korinish="markaz" yorliq="Toʻlov" summa={KATTA} izoh="Naqd" />
      <PulKpiKarta
        sarlavha="Sof pul oqimi"
        summa={`−${KATTA}`}
        izoh="Oʻtkazmalar kirmaydi"
        ong={<PulTanlovChip matn="Mart" kulrang onPress={hech} />}
      >
        <PulJamlanma
          kulrang
          qatorlar={[
            { yorliq: "Kirim", summa: KATTA },
            { yorliq: "Jami", summa: KATTA, jami: true },
            { yorliq: "Chiqim", summa: "45 000" },
          ]}
        />
      </PulKpiKarta>
      <PulJamlanma
        qatorlar={[
          { yorliq: "Asosiy kassada qoladi", summa: KATTA, izoh: "14:05 holati" },
          { yorliq: "Mijoz qarzi", summa: "oflaynda nomaʻlum", birliksiz: true },
          { yorliq: "Jami", summa: KATTA, jami: true },
        ]}
      />
      <PulKartaOstiIzoh matn="Qarz hujjatlar boʻyicha hisoblanadi" />
      <PulJamlanma
        ixcham
        qatorlar={[
          { yorliq: "Yem", summa: "45 000" },
          { yorliq: "Jami", summa: KATTA, jami: true },
        ]}
      />
      <PulJadvalKarta
        qatorlar={[
          { yorliq: "Davr boshida", summa: KATTA },
          { yorliq: "Xodimlarga berilgan oylik", summa: "−45 000" },
          { yorliq: "Davr oxirida", summa: KATTA, yakun: true },
        ]}
      />
      <PulYigmaKarta
        ustunlar={[
          { yorliq: "Kirim", qiymat: "12 345,7 mln" },
          { yorliq: "Chiqim", qiymat: "1,2 mln" },
          { yorliq: "Farq", qiymat: "12 344,5 mln" },
        ]}
      />
      <PulHisobKarta nom={UZUN} qoldiq={KATTA} ikonka={{ mci: "bank-outline" }} onPress={hech} />
      <PulAlmashtirTugma onPress={hech} />
      <PulHisobKarta nom="Hisobni tanlang" qoldiq={KATTA} bosh onPress={hech} />
      <PulEngYaqinKarta sana="5 mart 2024" summa={pulSom(KATTA_TIYIN)} onPress={hech} />
      <PulIlovaKarta onPress={hech} />
      <PulBelgi ton="kul" matn="Arxiv" />
      <PulHavola matn="Hammasini koʻrish" onPress={hech} />
      <PulJamiSoni matn="Jami: 128 ta hujjat" />
    </PulSahifa>
  );
}
