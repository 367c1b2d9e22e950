import { useState } from "react";
import type { TanlanganRasm } from "@/data/photos/rasmOlish";
import { RASM_YOLI, rasmYuklandimi } from "@/data/photos/yuborish";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI, type XodimYaratildiJavobi, type XodimYaratishTanasi } from "@/data/staff/javoblar";
import { loginBandXatosimi } from "@/data/staff/xodimTahriri";
import { kripto } from "@/platform/kripto";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import type { YaratilganXodim } from "./XodimYaratildi";

type Korinish = Pick<YaratilganXodim, "rolNomi" | "fermaMatn" | "bolimlar">;

/**
 * Sends a new account. After a lost answer it may exist, with that login and that password. Only the same write
 * again can tell, so `qotgan` closes the form, and what goes out is what went out before.
 */
export function useXodimYaratish() {
  const { api } = useSessiya();
  const { almashtir } = useNavAmallar();
  const { band, xato, yoz, noaniq } = useYozuvYuborish("qoshadi", { forma: true });
  const [yuborilgan, setYuborilgan] = useJoyHolati<XodimYaratishTanasi | null>("yuborilgan", null);
  const [radLogin, setRadLogin] = useState<string | null>(null);

  const yarat = (yangi: XodimYaratishTanasi, rasm: TanlanganRasm | null, korinish: Korinish) => {
    const yol = XODIM_YOLI.yangi;
    const tana = (noaniq && yuborilgan) || yangi;
    setYuborilgan(tana);
    const yubor = async (kalit: string) => {
      try {
        return await api<XodimYaratildiJavobi>("POST", yol, tana, kalit);
      } catch (sabab) {
        if (loginBandXatosimi(sabab)) setRadLogin(tana.login);
        throw sabab;
      }
    };
    return yoz({ yol, tana }, yubor, {
      keyin: async ({ id, login = tana.login }) => {
        const { ism, parol } = tana;
        // In the route, which outlives the PIN lock: this is the only time that the password is shown
        const korsat = (rasmYuklanmadi: boolean) =>
          almashtir({
            nom: "xodimYangi",
            yaratilgan: { ...korinish, id, login, ism, parol, rasmYuklanmadi },
          });
        // At once: a photo can take a minute
        korsat(false);
        const yuklandi = () => id && rasm && rasmYuklandimi(api, RASM_YOLI.xodim(id), rasm, kripto.uuid());
        if (rasm && !(await yuklandi())) korsat(true);
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Xodim", qisqa: tana.ism }),
    });
  };
  return { band, xato, qotgan: band || noaniq, radLogin, yarat };
}
