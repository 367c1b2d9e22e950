import type { XaridKassasi } from "@/data/purchases/javoblar";
import type { YangiXaridQabuli } from "@/data/purchases/tanalar";
import { pulMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import type { QadamOrtgasi } from "@/ui/forms/useBirinchiQadam";
import { Info } from "@/ui/kit/Info";
import type { KeshHolati } from "@/ui/money/keshHolati";
import { useJoyHolati } from "@/ui/nav/nav";
import { QabulSahifasi } from "./QabulSahifasi";
import { QabulTolovMaydonlari } from "./QabulTolovMaydonlari";
import { BOSH_TOLOV, qabulTolovi, qatorlarJami } from "./qabulTolovi";
import { type QatorHisobi, qabulQiymati } from "./xaridHisobi";
import { yangiXaridQabuli } from "./xaridQabuli";

interface Props {
  hisoblar: readonly QatorHisobi[];
  jamiTiyin: number;
  /** Of the purchase. */
  sana: SanaKalit;
  kassalar: readonly XaridKassasi[];
  kesh: KeshHolati;
  tolovRuxsati: boolean;
  band: boolean;
  xato: string | null;
  ortga: QadamOrtgasi;
  onSaqla: (qabul: YangiXaridQabuli) => void;
}

/** The second step of a new purchase: what of it came at once, and what was paid. */
export function XaridQabulQadami(props: Props) {
  const { hisoblar, jamiTiyin, sana, kassalar, kesh, tolovRuxsati, band, xato, ortga, onSaqla } = props;
  const [qabullar, setQabullar] = useJoyHolati<Readonly<Record<string, string>>>("qabullar", {});
  const [matnlar, setMatnlar] = useJoyHolati("tolov", BOSH_TOLOV);

  const qatorlar = hisoblar.map((hisob) => {
    const matn = qabullar[hisob.qator.id] ?? hisob.miqdor ?? "";
    return { hisob, matn, tiyin: qabulQiymati(hisob, matn) };
  });
  const { summaTiyin: qiymatTiyin } = qatorlarJami(qatorlar.map((q) => q.tiyin));
  const tolov = qabulTolovi(matnlar, { qiymatTiyin, kassalar, tolovRuxsati });

  return (
    <QabulSahifasi
      hujjat="yangi xarid"
      jamiTiyin={jamiTiyin}
      qatorlar={qatorlar.map(({ hisob: { qator, mahsulot }, matn, tiyin }) => ({
        id: qator.id,
        nom: mahsulot?.nom ?? "",
        birlik: mahsulot?.birlik ?? "",
        matn,
        xato: tiyin == null && matn.trim() ? "Buyurtmadan ko'p bo'lmaydi" : null,
      }))}
      onMiqdor={(yangi) => setQabullar((oldin) => ({ ...oldin, ...yangi }))}
      tayyor={tolov.tayyor}
      band={band}
      xato={xato}
      ortga={ortga}
      onSaqla={() => onSaqla(yangiXaridQabuli(qatorlar, tolov, matnlar))}
    >
      <QabulTolovMaydonlari
        matnlar={matnlar}
        onChange={(yangi) => setMatnlar((oldin) => ({ ...oldin, ...yangi }))}
        hisob={tolov}
        tolovRuxsati={tolovRuxsati}
        kassalar={kassalar}
        kesh={kesh}
        ortiqchaXatosi="Qabul qiymatidan ko'p — avans «Pul berish» orqali"
        transportIzohi="Transport alohida hisoblanadi: ta'minotchi qarziga qo'shilmaydi, tashuvchiga xarajat bo'lib yoziladi."
        qarzKuni={sana}
      />
      {qiymatTiyin != null && qiymatTiyin < jamiTiyin && (
        <Info
          matn={`Qisman qabul: ${pulMatn(jamiTiyin - qiymatTiyin)} lik qism ochiq qoladi va keyin qabul qilinadi.`}
        />
      )}
    </QabulSahifasi>
  );
}
