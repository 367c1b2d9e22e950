import { useEffect, useEffectEvent, useState } from "react";
import type { YangiXojalikTanasi } from "@/data/farms/javoblar";
import { xatoMatni } from "@/data/net/xato";
import type { TanlanganRasm } from "@/data/photos/rasmOlish";
import { useSessiya } from "@/data/session/turlar";
import { kripto } from "@/platform/kripto";
import { useYuborish } from "@/ui/forms/yuborish";
import { YozuvdanKeyinXato, yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { kapsulaKorsat } from "@/ui/toast/dokon";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { XojalikYozuvchisi } from "./xojalikYozuvchisi";
import { yangiXojalikBelgila } from "./yangiXojalik";

/** Makes a further farm and goes over to it. */
export function useYangiXojalik() {
  const { api, menniYangila, xojalikTanla } = useSessiya();
  const { band, xato, yubor } = useYuborish();
  const [yozuvchi] = useState(() => new XojalikYozuvchisi(kripto.uuid));
  const [holat, setHolat] = useState(() => yozuvchi.holat);

  // After a lost answer, or without a new list, the farm stands all the same: once the form is left, it must show
  // among the others
  const topilsin = () => {
    if (yozuvchi.holat.qotgan) void menniYangila().catch(() => {});
  };
  const turganmi = useTurganmi();
  const ketdi = useEffectEvent(topilsin);
  useEffect(() => () => ketdi(), []);

  const saqla = (tana: YangiXojalikTanasi, rasm: TanlanganRasm | null) =>
    yubor(async () => {
      const id = await yozuvchi.yarat(api, tana).finally(() => {
        setHolat(yozuvchi.holat);
        if (!turganmi()) topilsin();
      });
      yangiXojalikBelgila(id);
      let chala: unknown = null;
      await yozuvchi.tenglashtir(api, tana, rasm).catch((x) => {
        chala = x;
      });
      // Without its photo, too, the farm has to show among the others
      await menniYangila().catch((x) => {
        chala ??= x;
      });
      if (chala != null) throw new YozuvdanKeyinXato(xatoMatni(chala) ?? yuborishXatosi(chala));
      // The farm is chosen even when the phone can't keep the choice for its next start. Who has left the form is
      // doing something else by now
      if (turganmi()) await xojalikTanla(id).catch(() => {});
      // Only now: the switch drops the toasts of all writes begun before it
      kapsulaKorsat(saqlashKapsulasi({ bolim: "Xo'jalik", qisqa: tana.nom }));
    });

  return { band, xato, ...holat, saqla };
}
