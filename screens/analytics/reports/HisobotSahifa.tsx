import type { ReactNode } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { Sahifa } from "@/ui/page/Sahifa";
import type { SahifaProps } from "@/ui/page/turlar";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";

interface Props<T> extends Pick<SahifaProps, "oxiri"> {
  y: YuklashNatijasi<T>;
  sarlavha: string | ((javob: T | null) => string);
  /** Pickers: they stay whatever becomes of the load, so that a choice that failed can be changed. */
  boshqaruv?: (javob: T | null) => ReactNode;
  /** Null while there is no answer to what is asked now. */
  cta?: (javob: T | null) => ReactNode;
  children: (javob: T) => ReactNode;
}

/** A page of figures that the server worked out. Those of an earlier choice never stand under the new one. */
export function HisobotSahifa<T>({ y, sarlavha, boshqaruv, cta, children, oxiri }: Props<T>) {
  const javob = y.begona ? null : y.data;
  return (
    <Sahifa
      ichki
      oddiyScroll
      kunChipiYoq
      sarlavha={typeof sarlavha === "string" ? sarlavha : sarlavha(javob)}
      oxiri={oxiri}
      cta={cta?.(javob)}
    >
      {boshqaruv?.(javob)}
      {javob == null ? (
        <YuklashTanasi {...yuklashHolati({ ...y, data: null })} />
      ) : (
        <>
          {y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
          {children(javob)}
        </>
      )}
    </Sahifa>
  );
}
