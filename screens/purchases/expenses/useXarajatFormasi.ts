import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi, YangiToifaJavobi } from "@/data/expenses/javoblar";
import { katalogQosh } from "@/data/expenses/katalog";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import { useYozuvKuni } from "@/data/period/davr";
import { taminotchiPulDarvozasi, yangiHamkorDarvozasi } from "@/data/purchases/darvoza";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import type { XarajatHisoblash } from "@/domain/core/davr";
import type { SanaKalit } from "@/domain/core/turlar";
import type { TanlanganToifa } from "@/domain/trade/toifaTanlovi";
import { oynaIldizi, saqlashdanKeyingiManzil, toifaTanlovManzili } from "@/ui/expenses/manzillar";
import { useToifaSozlashOchiq } from "@/ui/expenses/ToifaSozlashVaragi";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { usePulYuborish } from "@/ui/money/yuborish";
import { useJoyHolati, useNavAmallar, useNavHolati } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { useFormaBogi } from "./useFormaBogi";
import {
  boshXarajat,
  taklifBoglar,
  type XarajatHisobi,
  type XarajatMaydonlari,
  xarajatHisobi,
  xarajatSorovi,
  xarajatTanasi,
} from "./xarajatFormasi";

export interface XarajatYozishProps {
  /** Without a sub-category the form asks for it. */
  toifaId?: string | null;
  hisoblash: XarajatHisoblash;
  /** Narrows what the expense can belong to. */
  yonalish?: string | null;
  /** Name of the ready label that opened the form. */
  yorliq?: string | null;
  bog?: string | null;
  /** "OYNA" goes back to the batch's purchases and expenses. */
  qaytish?: string | null;
  orqaMatn?: string | null;
  /** "PUL": opened from the money centre. */
  korinish?: string | null;
}

/** The window that is open over the form. */
export type XarajatOynasi = "barcha" | "yangi" | null;

const BOSH_HISOB: XarajatHisobi = {
  toifa: null,
  bog: null,
  summaTiyin: null,
  summaXatosi: null,
  majburiyQarz: false,
  tolovTanlanadi: false,
  rejim: "TOLIQ",
  hozirTiyin: null,
  tolovXatosi: null,
  qarzTiyin: null,
  kassa: null,
  tayyor: false,
};

/** The state of an expense form and its save, whichever way it looks. */
export function useXarajatFormasi(p: XarajatYozishProps) {
  const birlikli = p.hisoblash !== "JAMI";
  const pulda = p.korinish === "PUL" && !p.toifaId && !birlikli;
  const { band, xato, setXato, mablag, yubor } = usePulYuborish();
  const [maydonlar, setMaydonlar] = useJoyHolati<XarajatMaydonlari>("maydonlar", () =>
    boshXarajat(p.toifaId ?? null, p.hisoblash),
  );
  const [oyna, setOyna] = useState<XarajatOynasi>(null);
  const [sozlash, setSozlash] = useToifaSozlashOchiq();
  const [saqlandi, setSaqlandi] = useJoyHolati("saqlandi", false);
  const ruxsat = useQatorliRuxsat();
  const katalogYuki = useYuklash<XarajatKatalogi>(OFLAYN_YOL.xarajatKatalog);
  const hisobYuki = useYuklash<PulHisoblariJavobi>(
    pulda && ruxsat("pul.korish:panel") ? OFLAYN_YOL.hisoblar : null,
  );
  const katalogKeshi = useKeshHolati(katalogYuki);
  const kesh = useKeshHolati(katalogYuki, ...(hisobYuki.data ? [hisobYuki] : []));
  const bugun = useBugunKun();
  const tanlanganKun = useYozuvKuni(bugun);
  const boshBog = useFormaBogi(p.bog, p.yonalish);
  const { tab } = useNavHolati();
  const { orqaga, almashtir, oynagaYakunla } = useNavAmallar();
  const turganmi = useTurganmi();

  // What is typed belongs to the day shown
  const qoy = (yangi: Partial<XarajatMaydonlari>) =>
    setMaydonlar((eski) => ({ ...eski, kun: eski.kun ?? tanlanganKun, ...yangi }));
  const katalog = katalogYuki.data;
  const sana = maydonlar.kun ?? tanlanganKun ?? bugun;
  // A debt can't be due before it arises, whichever of the days was moved
  const { muddat } = maydonlar;
  const m = muddat != null && muddat < sana ? { ...maydonlar, muddat: null } : maydonlar;
  const bog = m.bog ?? boshBog;
  const boglar = taklifBoglar(katalog?.boglar ?? [], p.yonalish);
  const tolovRuxsati = ruxsat("taminotchi.tolov:xarajat-tolov");
  const hisob =
    katalog && bog != null
      ? xarajatHisobi(m, { katalog, boglar, bog, birlikli, pulda, tolovRuxsati })
      : BOSH_HISOB;

  const toifaTanla = (toifa: TanlanganToifa) => {
    setOyna(null);
    const oylik = toifaTanlovManzili(toifa, bog ?? undefined, p.yonalish ?? undefined);
    if (oylik) almashtir(oylik);
    else qoy({ toifaId: toifa.id });
  };
  const toifaQoshildi = (javob: Partial<YangiToifaJavobi>) => {
    setOyna(null);
    if (katalog) katalogYuki.ornat(katalogQosh(katalog, javob));
    if (javob.quyi) qoy({ toifaId: javob.quyi.id });
  };
  const sanaTanla = (yangi: SanaKalit) => qoy({ kun: yangi });

  const keyin = () => {
    if (p.korinish === "PUL") return orqaga();
    // Drawn anew behind the PIN lock the form is empty, and would ask for the same expense again
    if (!ruxsat("pul.korish:xarajat")) return turganmi() ? setSaqlandi(true) : orqaga();
    const oynaga = saqlashdanKeyingiManzil(p.qaytish, bog ?? "");
    if (oynaga) oynagaYakunla(oynaga, oynaIldizi(tab));
    else almashtir({ nom: "xarajatStat", bog: bog ?? undefined, rejim: "HISOBLANGAN" });
  };
  const saqla = () => {
    const tana = xarajatTanasi(m, hisob, sana);
    if (!tana) return;
    try {
      taminotchiPulDarvozasi(tolovRuxsati, "xarajat", tana);
      yangiHamkorDarvozasi(ruxsat("hamkor.boshqarish:kontragent"), tana);
    } catch (x) {
      return setXato(yuborishXatosi(x));
    }
    return yubor(xarajatSorovi(hisob, tana), { bolim: "Xarajat", qisqa: hisob.toifa?.nom, keyin });
  };

  return {
    m,
    qoy,
    hisob,
    oyna,
    setOyna,
    sozlash,
    setSozlash,
    saqlandi,
    ruxsat,
    katalogYuki,
    hisobYuki,
    katalogKeshi,
    kesh,
    bugun,
    sana,
    tanlanganKun,
    sanaTanla,
    bog,
    boshBog,
    boglar,
    birlikli,
    pulda,
    toifaTanla,
    toifaQoshildi,
    band,
    xato,
    mablag,
    saqla,
  };
}

export type XarajatFormasi = ReturnType<typeof useXarajatFormasi>;
