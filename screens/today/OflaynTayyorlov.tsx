import { useEffect, useState } from "react";
import {
  menXonaCheklanganmi,
  oflaynToplamBugun,
  oflaynToplamKunlik,
  oflaynToplamUylar,
} from "@/data/cache/oflaynYollar";
import { useKorilganlarniIsit, useOflaynIsit } from "@/data/cache/useOflaynIsit";
import { useDavr } from "@/data/period/davr";
import { useQator, useQatorliRuxsat, useQatorTaqiqlari } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { vaqt } from "@/platform/vaqt";

interface Props {
  birliklar: readonly XojalikBirligi[];
  birlik: XojalikBirligi | null;
  kun: string | null;
  bugun: string;
}

/**
 * Keeps on the phone what the day's work needs without a network. It draws nothing: each answer would draw the whole
 * page again. It begins once the page has asked for its own data, which goes first.
 */
export function OflaynTayyorlov(p: Props) {
  const [boshlandi, setBoshlandi] = useState(false);
  useEffect(() => vaqt.kadrdanKeyin(() => setBoshlandi(true)), []);
  return boshlandi && <Isitish {...p} />;
}

function Isitish({ birliklar, birlik, kun, bugun }: Props) {
  const { men } = useSessiya();
  const ruxsat = useQatorliRuxsat();
  const kunlik = {
    ruxsat,
    qatorTaqiqlari: useQatorTaqiqlari(),
    birlik,
    kun,
    bugun,
    davr: useDavr(),
    yemSuvQatori: useQator("broyler.korish:yem-suv"),
  };
  useOflaynIsit(oflaynToplamKunlik(kunlik));
  useOflaynIsit(oflaynToplamBugun(ruxsat, menXonaCheklanganmi(men)));
  useOflaynIsit(oflaynToplamUylar(ruxsat, birliklar));
  useKorilganlarniIsit();
  return null;
}
