import { useState } from "react";
import { PROFIL_YOLI } from "@/data/session/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ParolMaydon, useYangiParol, YangiParolKarta } from "./YangiParolKarta";

/** Stands before everything else until the user has a password of their own. */
export function ParolMajburiy() {
  const { u } = useTema();
  const { joriyParolMalum, parolOrnat, chiq } = useSessiya();
  const { boshla, varaq } = useOflaynChiqish(chiq);
  const { band, xato, yoz, noaniq } = useYozuvYuborish("qoyadi");
  // Once it is sent, the new password may be in force. Only the same write again can tell: another one would be
  // refused for its old password, and nobody would know the one that counts.
  const qotgan = band || noaniq;
  const { parol, togri, karta } = useYangiParol();
  const [joriy, setJoriy] = useState("");
  const saqla = () => {
    const eski = joriyParolMalum ? null : joriy;
    return yoz({ yol: PROFIL_YOLI.parol, tana: [parol, eski] }, (kalit) => parolOrnat(parol, eski, kalit));
  };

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
          onPress={saqla}
        />
      }
    >
      {xato && <XabarQatori turi="xato" matn={xato} />}
      {!joriyParolMalum && (
        <GuruhKarta sarlavha="Joriy parol">
          <ParolMaydon yorliq="Joriy parol" qiymat={joriy} qotgan={qotgan} onChange={setJoriy} />
        </GuruhKarta>
      )}
      <YangiParolKarta {...karta} qotgan={qotgan} />
      <Text style={u.izoh}>Yangi parol keyingi kirishlar uchun ishlatiladi.</Text>
      {varaq}
    </Sahifa>
  );
}
