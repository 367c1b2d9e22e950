import type { KelishTanasi } from "@/data/daily/javoblar";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  jojaXaridiHisobi,
  jojaXaridiTanasi,
  jojaXaridiTayyormi,
  tashishHisobi,
  tashishTanasi,
  tashishTayyormi,
} from "@/domain/trade/jojaXaridi";
import { maydonniOqi } from "@/ui/forms/maydonniOqi";

export const YANGI_TAMINOTCHI = "__yangi__";

export interface JojaXaridiMaydonlari {
  taminotchiId: string | null;
  yangiTaminotchi: string;
  narx: string;
  tolanadi: string;
  kassaId: string | null;
  muddat: SanaKalit | null;
  tashish: string;
  tashuvchi: string;
  tashishTolanadi: string;
  tashishKassaId: string | null;
  tashishMuddat: SanaKalit | null;
}

export const BOSH_JOJA_XARIDI: JojaXaridiMaydonlari = {
  taminotchiId: null,
  yangiTaminotchi: "",
  narx: "",
  tolanadi: "",
  kassaId: null,
  muddat: null,
  tashish: "",
  tashuvchi: "",
  tashishTolanadi: "",
  tashishKassaId: null,
  tashishMuddat: null,
};

export interface JojaXaridiHuquqi {
  /** Pays the supplier at once. */
  tolov: boolean;
  tashish: boolean;
  tashuvchiTolovi: boolean;
}

interface Kirim {
  /** Heads that arrive. */
  bosh: number | null;
  /** The earliest day on which a debt can be due. */
  engErta: SanaKalit;
  kassaIdlari: readonly string[];
  huquq: JojaXaridiHuquqi;
}

const BOSH_MAYDON = { ok: true, qiymat: null } as const;

/** What the typed purchase amounts to, what it lacks, and what of it is sent. */
export function jojaXaridiHukmi(m: JojaXaridiMaydonlari, { bosh, engErta, kassaIdlari, huquq }: Kirim) {
  const oqi = (matn: string, mumkin = true) => (mumkin ? maydonniOqi(matn, 2) : BOSH_MAYDON);
  const narx = oqi(m.narx);
  const narxsiz = narx.ok && narx.qiymat == null;
  const bepul = narx.ok && narx.qiymat === 0;
  const tolanadi = oqi(m.tolanadi, !narxsiz && !bepul);
  const tashish = oqi(m.tashish, huquq.tashish && !narxsiz);
  const qiymati = (x: typeof narx) => (x.ok ? x.qiymat : null);
  // Without a sum its field is gone: what stands in it could no longer be mended
  const tashishTolanadi = oqi(m.tashishTolanadi, !!qiymati(tashish));

  const xarid = jojaXaridiHisobi(qiymati(narx), bosh, qiymati(tolanadi), huquq.tolov, true);
  const yuk = tashishHisobi(qiymati(tashish), qiymati(tashishTolanadi), huquq.tashuvchiTolovi);
  // The only account needs no choice
  const yagona = kassaIdlari.length === 1 ? kassaIdlari[0]! : null;
  const kassaId = m.kassaId ?? yagona;
  const tashishKassaId = m.tashishKassaId ?? yagona;
  // The arrival was moved behind it since: no debt is due before there is one
  const muddati = (sana: SanaKalit | null) => (sana != null && sana >= engErta ? sana : null);
  const muddat = muddati(m.muddat);
  const tashishMuddat = muddati(m.tashishMuddat);

  const yangiNom = m.yangiTaminotchi.trim();
  const yangimi = m.taminotchiId === YANGI_TAMINOTCHI;
  const taminotchiTayyor = yangimi ? yangiNom !== "" : narxsiz || m.taminotchiId != null;
  const taminotchiTanasi = (): Pick<KelishTanasi, "supplierId" | "yangiTaminotchi"> => {
    if (yangimi) return { yangiTaminotchi: yangiNom };
    return m.taminotchiId == null ? {} : { supplierId: m.taminotchiId };
  };
  const umumiy = {
    narxsiz,
    bepul,
    narxOqildi: narx.ok,
    xarid,
    yuk,
    kassaId,
    tashishKassaId,
    muddat,
    tashishMuddat,
    yangimi,
  };

  if (narxsiz)
    return {
      ...umumiy,
      tayyor: taminotchiTayyor,
      kerakli: taminotchiTayyor ? [] : ["ta'minotchi nomi"],
      tana: taminotchiTanasi(),
    };
  const kerakli: [boolean, string][] = [
    [!taminotchiTayyor, "ta'minotchi"],
    [xarid.narxTiyin == null, "jo'ja narxi"],
    [xarid.tolanganTiyin > 0 && kassaId == null, "hisob"],
    [yuk.summaTiyin != null && m.tashuvchi.trim() === "", "tashuvchi"],
    [yuk.summaTiyin != null && yuk.tolanganTiyin > 0 && tashishKassaId == null, "tashish hisobi"],
    [(yuk.qarzTiyin ?? 0) > 0 && tashishMuddat == null, "tashish muddati"],
  ];
  return {
    ...umumiy,
    tayyor:
      [narx, tolanadi, tashish, tashishTolanadi].every((x) => x.ok) &&
      taminotchiTayyor &&
      jojaXaridiTayyormi(xarid, kassaId) &&
      tashishTayyormi(yuk, m.tashuvchi, tashishKassaId, tashishMuddat),
    kerakli: kerakli.flatMap(([yetishmaydi, nom]) => (yetishmaydi ? nom : [])),
    tana: {
      ...jojaXaridiTanasi(xarid, kassaId, muddat),
      ...tashishTanasi(yuk, m.tashuvchi, tashishKassaId, tashishMuddat),
      ...taminotchiTanasi(),
    },
  };
}
export type JojaXaridiHukmi = ReturnType<typeof jojaXaridiHukmi>;
