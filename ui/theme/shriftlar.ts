import { useEffect, useState } from "react";
import { shriftlar } from "@/platform/shriftlar";
import { matnShriftlari } from "./shriftFayllari";
import { type ShriftHolati, shriftKutish } from "./shriftKutish";
import { shriftOilasi } from "./yozuvlar";

// Once, as the app starts: the phone has them built in, a browser fetches each when a text first needs it. An icon
// font comes with the first of its icons.
const matnYuklash = shriftlar.yukla(matnShriftlari, "matn");

export function useShriftlar(): ShriftHolati {
  const [holat, setHolat] = useState<ShriftHolati>(() => [shriftlar.bormi(shriftOilasi.oddiy), null]);
  useEffect(() => shriftKutish(matnYuklash, setHolat), []);
  return holat;
}
