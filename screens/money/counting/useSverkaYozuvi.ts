import { useState } from "react";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import type { SverkaJavobi } from "@/data/money/javoblar";
import { radmi } from "@/data/money/sverka";
import type { SanoqQaroriTanasi, SanoqTanasi } from "@/data/money/tanalar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useJoyHolati, useNavAmallar, useNavHolati } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

/** The list of the account's counts, in the period that the user came from. */
export function sverkagaQaytish(oldingi: EkranMarshruti | null, hisobId: string): EkranMarshruti {
  const davr = oldingi?.nom === "pulSverka" ? oldingi.davr : undefined;
  return { nom: "pulSverka", hisobId, ...(davr && { davr }) };
}

interface Yozuv {
  yol: string;
  tana: SanoqTanasi | SanoqQaroriTanasi;
  /** What the server may doubt; the write goes again with `minusTasdiq` once the user has confirmed a surplus. */
  farqTiyin: number | null;
  /** For the toast. */
  qisqa?: string;
}

/** Sends a count or the decision on one, and leads back to the list. */
export function useSverkaYozuvi(hisobId: string, y: Pick<YuklashNatijasi<SverkaJavobi>, "qayta">) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { oldingi } = useNavHolati();
  const { oqimniYakunla } = useNavAmallar();
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi", { radYangilar: true, forma: true });
  const turganmi = useTurganmi();
  const [ogoh, setOgoh] = useState<string | null>(null);
  const [ortiqcha, setOrtiqcha] = useState<string | null>(null);
  const [ortiqchaTasdiqlandi, setOrtiqchaTasdiqlandi] = useJoyHolati("ortiqcha tasdiqlandi", false);

  /** A refusal that the page answers itself: whatever is sent next is another write. */
  const halQil = (rad: unknown, ortiqchami: boolean): boolean => {
    // Whatever its code: the account or the count is no longer what was on the screen
    if (radmi(rad, 409)) {
      setOgoh(yuborishXatosi(rad));
      y.qayta();
      return true;
    }
    if (!ortiqchami || !radmi(rad, 422)) return false;
    setOrtiqcha(rad.message);
    return true;
  };

  const yubor = ({ yol, tana, farqTiyin, qisqa }: Yozuv, tasdiqlandi = false) => {
    // The answer to a confirmed surplus was lost: only the very same write again can tell what became of it
    const ortiqchali = farqTiyin != null && farqTiyin > 0;
    const minusTasdiq = tasdiqlandi || (ortiqchali && noaniq && ortiqchaTasdiqlandi);
    setOrtiqchaTasdiqlandi(minusTasdiq);
    const yozuv = { yol, tana: minusTasdiq ? { ...tana, minusTasdiq } : tana };
    return yoz(
      yozuv,
      async (kalit) => {
        try {
          await api("POST", yozuv.yol, yozuv.tana, kalit);
          return true;
        } catch (rad) {
          // A page that has been left, or drawn anew behind the PIN lock, can't answer it: that is a failure like others
          if (turganmi() && halQil(rad, ortiqchali && !minusTasdiq)) return false;
          throw rad;
        }
      },
      {
        keyin(yozildi) {
          if (!yozildi) return;
          yangila();
          oqimniYakunla("pulSverka", sverkagaQaytish(oldingi, hisobId));
        },
        kapsula: (yozildi) => (yozildi ? saqlashKapsulasi({ bolim: "Sanash", qisqa }) : null),
      },
    );
  };

  return {
    band,
    xato,
    yubor,
    /** What the server said when its state had moved on; the page measures against the new one from then on. */
    ogoh,
    /** Why it doubts a surplus. */
    ortiqcha,
    ortiqchaYop: () => setOrtiqcha(null),
  };
}
