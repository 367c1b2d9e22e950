import { useEffect, useEffectEvent } from "react";
import { useQator } from "@/data/session/ruxsatlar";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { IshchiKorinishi } from "./IshchiKorinishi";
import { RahbarKorinishi } from "./RahbarKorinishi";

/** The farm's tasks for who gives them, one's own for who does them. */
export function Eslatmalar() {
  const rahbar = useQator("vazifa.yozish:vazifa");
  const { yangila } = useVazifalar();
  const ochildi = useEffectEvent(yangila);
  useEffect(() => ochildi(), []);
  return rahbar ? <RahbarKorinishi /> : <IshchiKorinishi />;
}
