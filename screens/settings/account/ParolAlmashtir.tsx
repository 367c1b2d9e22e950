import { useEffect, useState } from "react";
import { parolXatosi } from "@/access/parol";
import { PROFIL_YOLI } from "@/data/session/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { ekran } from "@/platform/ekran";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";

/** Changes the user's own password. */
export function ParolAlmashtir() {
  const { parolOrnat } = useSessiya();
  const { orqaga } = useNavAmallar();
  // After a lost answer the new password may be in force, and only the same write again can tell
  const { band, xato, yoz, noaniq } = useYozuvYuborish("qoyadi", { yopadi: true });
  const [joriy, setJoriy] = useState("");
  const [yangi, setYangi] = useState("");
  const [takror, setTakror] = useState("");
  useEffect(() => ekran.yashir(), []);

  const qoida = yangi === "" ? null : parolXatosi(yangi);
  const maydon = { majburiy: true, maxfiy: true, qotgan: noaniq || band };
  const saqla = () =>
    yoz({ yol: PROFIL_YOLI.parol, tana: [yangi, joriy] }, (kalit) => parolOrnat(yangi, joriy, kalit), {
      keyin: orqaga,
    });
  return (
    <Sahifa
      ichki
      sarlavha="Parolni almashtirish"
      cta={
        <AsosiyTugma
          matn="Parolni saqlash"
          navbatsiz="sozlama"
          ochiq={joriy !== "" && yangi !== "" && qoida == null && takror === yangi}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <MatnMaydon {...maydon} sarlavha="Joriy parol" qiymat={joriy} onChange={setJoriy} />
      <MatnMaydon
        {...maydon}
        sarlavha="Yangi parol"
        tushuntirish="Kamida 8 belgi, harf va raqam."
        qiymat={yangi}
        onChange={setYangi}
        xato={qoida}
      />
      <MatnMaydon
        {...maydon}
        sarlavha="Yangi parol (takror)"
        qiymat={takror}
        onChange={setTakror}
        xato={takror !== "" && takror !== yangi ? "Parollar mos emas" : null}
      />
    </Sahifa>
  );
}
