import { type JsxAST, parse } from "react-native-svg";
import type { TemaRejimi } from "@/ui/theme/ranglar";
import type { SvgId } from "./ikonkalar";
import { vektorTemada } from "./rang";
import { VEKTOR } from "./vector";

type Daraxt = JsxAST | null;

/** The drawings of both modes as read so far. Reading a text costs far more than drawing its tree. */
const VEKTOR_TEMA: Record<TemaRejimi, Map<SvgId, Daraxt>> = { yorug: new Map(), qorongi: new Map() };

const oqi = (id: SvgId, rejim: TemaRejimi, nusxa: string): Daraxt =>
  parse(vektorTemada(VEKTOR[id], rejim).replace(/(?<=\bid="|url\(#)\w+/g, `$&${nusxa}`));

/** `nusxa` keeps the gradients of one drawn icon apart from those of all others. */
export function chizmaDaraxti(id: SvgId, rejim: TemaRejimi, nusxa: string): Daraxt {
  if (nusxa && VEKTOR[id].includes("url(#")) return oqi(id, rejim, nusxa);
  const kesh = VEKTOR_TEMA[rejim];
  let daraxt = kesh.get(id);
  if (daraxt === undefined) {
    daraxt = oqi(id, rejim, "");
    kesh.set(id, daraxt);
  }
  return daraxt;
}
