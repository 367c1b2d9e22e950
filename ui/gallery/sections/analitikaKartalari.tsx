/*
 * Shows day cards and section cards built from generated sample data, all computed once when the
 * module loads.
 */
import { kunJadvali } from "@/data/analytics/kunJadvali";
import { HammasiKarta } from "@/ui/charts/HammasiKarta";
import { KunKarta } from "@/ui/charts/KunKarta";
import { analitikaNamunasi } from "@/ui/gallery/analitikaNamunasi";
import { Namunalar } from "@/ui/gallery/namuna";

const { bolimlar, yoshBirlik, meyorManba } = analitikaNamunasi(25);
/**
 * The cards below index this list from its end, so it needs at least four rows for at(-4).
 */
const { qatorlar } = kunJadvali(analitikaNamunasi(25), "kun");
const birinchiKun = analitikaNamunasi(1).bolimlar[0]!;
const hech = () => {};

export default function AnalitikaKartalariNamunasi() {
  // The key joins the section name with its number of days, because the section of the one-day
  // sample can also occur in the longer one.
  return (
    <Namunalar>
      <KunKarta qator={qatorlar.at(-4)!} onBolim={hech} />
      <KunKarta qator={qatorlar.at(-1)!} />
      {[...bolimlar, birinchiKun].map((b) => (
        <HammasiKarta
          key={b.bolim + b.kunlar.length}
          b={b}
          yoshBirlik={yoshBirlik}
          meyorManba={meyorManba}
          onOch={hech}
        />
      ))}
    </Namunalar>
  );
}
