import { asosTekshiruvi } from "@/data/cache/asos";
import { useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { MijozHujjati, SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { tahrirBelgisi } from "@/data/sales/sotuvTahriri";
import { tahrirYetganmi } from "@/data/sales/tahrirYubor";
import {
  type KgTahriri,
  kgTahrirKorinishi,
  type NarxTahriri,
  narxTahrirKorinishi,
} from "@/data/sales/tezTahrir";
import { savdoHujjatYoli, savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { useSessiya } from "@/data/session/turlar";
import type { SanaKalit } from "@/domain/core/turlar";
import type { OrtiqchaUsuli } from "@/domain/trade/ortiqchaPul";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati } from "@/ui/nav/nav";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

export type TahrirRejimi = "narx" | "kg";

interface Kiritma {
  /** The new price or weight, as typed. */
  matn: string;
  sabab: string;
  muddat: SanaKalit | null;
  ortiqchaUsul: OrtiqchaUsuli | null;
  qaytarishKassaId: string | null;
}

const BOSH: Kiritma = { matn: "", sabab: "", muddat: null, ortiqchaUsul: null, qaytarishKassaId: null };

export interface TezTahrir {
  /** Null while nothing is being edited. */
  rejim: TahrirRejimi | null;
  boshla: (rejim: TahrirRejimi) => void;
  yop: () => void;
  kiritma: Kiritma;
  ozgartir: (farq: Partial<Kiritma>) => void;
  /** What the change does to the sale; null until the server has told how the sale stands now. */
  korinish: NarxTahriri | KgTahriri | null;
  kassalar: SavdoMalumotnomasi["kassalar"];
  /** Why the sale couldn't be loaded. */
  yuklashXatosi: string | null;
  band: boolean;
  xato: string | null;
  saqla: () => void;
}

/**
 * The body replaces the whole sale, so a copy from before the last edit would undo that edit: only what the server
 * has just answered counts.
 */
const yangisi = <T>({ data, begona, keshdan }: YuklashNatijasi<T>): T | null =>
  begona || keshdan ? null : data;

/** Changes the price or the weight of a sent sale from its card in a list. */
export function useTezTahrir(h: Pick<MijozHujjati, "id">, onYangilandi?: () => void): TezTahrir {
  const { api } = useSessiya();
  const { band, xato, noaniq, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi");
  const yuborilgan = band || noaniq;
  const [rejim, setRejim] = useJoyHolati<TahrirRejimi | null>(`rejim ${h.id}`, null, yuborilgan);
  const [kiritma, setKiritma] = useJoyHolati(`kiritma ${h.id}`, BOSH, yuborilgan);
  const yol = savdoHujjatYoli(h.id);
  const hujjat = useYuklash(rejim && yol);
  const malumotnoma = useYuklash(rejim && savdoMalumotnomaYoli(h.id));

  const x = yangisi(hujjat);
  const d = yangisi(malumotnoma);
  const qator = x?.qatorlar[0];
  let korinish: TezTahrir["korinish"] = null;
  if (rejim && x && d && qator) {
    const { matn, ...tanlov } = kiritma;
    const umumiy = { ...tanlov, x, manbalar: d.manbalar, qatorId: qator.id };
    korinish =
      rejim === "narx"
        ? narxTahrirKorinishi({ ...umumiy, narxMatn: matn })
        : kgTahrirKorinishi({ ...umumiy, kgMatn: matn });
  }

  const yiqilgan = [hujjat, malumotnoma].find((y) => y.holat === "xato");
  return {
    rejim,
    boshla(yangi) {
      boshqaYozuv();
      setKiritma(BOSH);
      setRejim(yangi);
    },
    yop() {
      setRejim(null);
      // The write may stand although its answer was lost: the list will tell
      if (noaniq) onYangilandi?.();
    },
    kiritma,
    // What is typed is what is sent
    ozgartir: (farq) => !band && setKiritma((k) => ({ ...k, ...farq })),
    korinish,
    kassalar: d?.kassalar ?? [],
    yuklashXatosi: rejim && yiqilgan ? (yiqilgan.xato ?? "Xato") : null,
    band,
    xato,
    saqla() {
      const tana = korinish?.tana;
      if (!tana) return;
      const yozuv = { yol: `${yol}/tahrir`, tana };
      void yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), {
        // The body replaces the whole sale, its payment too
        asos: asosTekshiruvi(
          api,
          yol,
          hujjat,
          (y) => tahrirBelgisi(y, ""),
          (y) => tahrirYetganmi(y, x?.versiya ?? 1, tana),
        ),
        keyin: () => {
          setRejim(null);
          onYangilandi?.();
        },
        kapsula: () => saqlashKapsulasi({ bolim: "Hujjat", qisqa: "tahrir" }),
      });
    },
  };
}
