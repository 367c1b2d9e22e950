import { useEffect, useEffectEvent } from "react";
import { varaqBirliklari, varaqTanlangani } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { useTanlovdaYangila } from "@/data/today/useBugun";
import { sinov } from "@/platform/sinov";
import { DoiraVaraq, type DoiraVaraqProps } from "./DoiraVaraq";

/** Where the sheet of farms and units lives: beside the screens, so that it outlives a switch of the farm. */
export function KontekstVaraqUyasi() {
  const { data } = useIlova();
  const { tanlanganId, setTanlanganId, varaq, varaqOch, varaqYop } = useKontekst();
  useTanlovdaYangila(varaq != null);

  // The lock and the gates take this place away; the sheet must not come back with it
  const yop = useEffectEvent(varaqYop);
  useEffect(() => () => yop(), []);
  useEffect(() => {
    if (sinov) sinov.varaqOch = varaqOch;
  }, [varaqOch]);

  const filtr = varaq?.filtr ?? "hammasi";
  return (
    <KontekstVaraq
      korinadi={varaq != null}
      onYop={varaqYop}
      birliklar={data && varaqBirliklari(filtr, data.birliklar)}
      tanlanganId={varaqTanlangani(filtr, data?.birliklar ?? [], tanlanganId)}
      onTanla={(id) => {
        varaqYop();
        setTanlanganId(id);
      }}
      partiyaQoshish={varaq?.partiyaQoshish ?? false}
      yangiXojalik={varaq?.yangiXojalik === true}
    />
  );
}

/** Each opening starts afresh. */
export const KontekstVaraq = ({ korinadi, ...varaq }: DoiraVaraqProps & { korinadi: boolean }) =>
  korinadi ? <DoiraVaraq {...varaq} /> : null;
