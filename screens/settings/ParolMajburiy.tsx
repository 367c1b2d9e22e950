import { useState } from "react";
import { useSessiya } from "@/data/session/turlar";
import { XabarQatori } from "@/ui/forms/XabarQatori";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ParolMaydon, useYangiParol, YangiParolKarta } from "./YangiParolKarta";

/** Stands before everything else until the user has a password of their own. */
export function ParolMajburiy() {
  const { u } = useTema();
  const { joriyParolMalum, parolOrnat, chiq } = useSessiya();
  const { boshla, varaq } = useOflaynChiqish(chiq);
  const { band, xato, yoz, kalitYangila } = useYozuvYuborish();
  const { parol, togri, karta } = useYangiParol(kalitYangila);
  const [joriy, setJoriy] = useState("");

  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha="Yangi parol"
      orqaTur="bekor"
      orqaMatn="Chiqish"
      onOrtga={() => boshla(() => void chiq())}
      cta={
        <AsosiyTugma
          matn="Parolni saqlash"
          ochiq={togri && (joriyParolMalum || joriy !== "")}
          yuklanmoqda={band}
          onPress={() => yoz((kalit) => parolOrnat(parol, joriyParolMalum ? null : joriy, kalit))}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      {!joriyParolMalum && (
        <GuruhKarta sarlavha="Joriy parol">
          <ParolMaydon
            yorliq="Joriy parol"
            qiymat={joriy}
            onChange={(matn) => {
              setJoriy(matn);
              kalitYangila();
            }}
          />
        </GuruhKarta>
      )}
      <YangiParolKarta {...karta} />
      <Text style={u.izoh}>Yangi parol keyingi kirishlar uchun ishlatiladi.</Text>
      {varaq}
    </Sahifa>
  );
}
