/*
 * Builds the rows of the debt pages from the shared money components. BirQatorKarta puts one row
 * in a card of its own; QarzQator adds the note and the sum on top of it, and KechikkanQator is
 * the warning for overdue debt.
 */
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma, type PulQatorFormaProps } from "@/ui/money/PulQatorForma";
import type { PulIkonkaTuri, PulMatnQismi } from "@/ui/money/turlar";
import type { QatorIzohi } from "./qarzMatnlari";

/** A card of a single row. */
export function BirQatorKarta(qator: PulQatorFormaProps) {
  return (
    <PulGuruhKarta>
      <PulQatorForma {...qator} birinchi />
    </PulGuruhKarta>
  );
}

function izohQismlari({ oddiy, urgu }: QatorIzohi): PulMatnQismi[] | null {
  const qismlar: PulMatnQismi[] = [];
  // The dot belongs to the plain part and is added just when a highlighted part follows: "1 mart •
  // " and then "12 kun kechikkan".
  if (oddiy) qismlar.push(urgu ? `${oddiy} • ` : oddiy);
  if (urgu) qismlar.push({ matn: urgu, urgu: true });
  // Null instead of an empty list, so a note without text is passed on as no note.
  return qismlar.length > 0 ? qismlar : null;
}

interface QarzProps {
  ikonka?: PulIkonkaTuri;
  nom: string;
  izoh: QatorIzohi;
  summa: string;
  onPress?: () => void;
  /**
   * Required, because the caller has to compose the spoken text: the row itself gets the sum
   * already formatted.
   */
  a11y: string;
}

/** A debtor, a supplier or a document with what is owed. */
export function QarzQator({ izoh, summa, nom, ...q }: QarzProps) {
  return (
    <BirQatorKarta {...q} yorliq={nom} izoh={izohQismlari(izoh)} qiymat={summa} qiymatQalin chevronJoy />
  );
}

export function KechikkanQator({ summa, onPress }: { summa: string; onPress: () => void }) {
  return (
    <PulOgohQator ton="urgu" ikonka="time-outline" matn={`${summa} • muddati oʻtgan`} onPress={onPress} />
  );
}
