import { useOziniYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import { XODIM_YOLI, type XodimParolTanasi } from "@/data/staff/javoblar";
import { Ulagich } from "@/ui/forms/Ulagich";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { RasmliQuti } from "@/ui/kit/RasmliQuti";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { kutishMatni } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { useYangiParol, YangiParolKarta } from "../YangiParolKarta";

const ALMASHTIRISH = "Birinchi kirishda almashtirish";

/** Gives an employee a new password and ends his open sign-ins. */
export function XodimParol({ id }: { id: string }) {
  const y = useOziniYuklash(XODIM_YOLI.xodim(id));
  const { api } = useSessiya();
  const { orqaga } = useNavAmallar();
  const { r, u } = useTema();
  // After a lost answer this password may be in force: only the same write again can tell
  const { band, xato, yoz, noaniq: qotgan } = useYozuvYuborish("qoyadi", { forma: true });
  const { parol, togri, karta } = useYangiParol();
  const [almashtirsin, setAlmashtirsin] = useJoyHolati("almashtirsin", true);

  const xodim = y.data?.xodim;
  const saqla = () => {
    const yol = XODIM_YOLI.parol(id);
    const tana: XodimParolTanasi = { parol, almashtirsin };
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), { keyin: orqaga });
  };
  return (
    <Sahifa
      ichki
      kattaSarlavha
      oddiyScroll
      sarlavha="Parolni yangilash"
      orqaMatn="Xodim"
      ostki={
        xodim ? [xodim.ism, xodim.login || xodim.identifikator].filter(Boolean).join(" · ") : kutishMatni(y)
      }
      cta={
        <AsosiyTugma
          matn="Parolni yangilash"
          navbatsiz="xodim"
          ochiq={togri}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      {y.holat === "xato" && !xodim && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <YangiParolKarta {...karta} qotgan={qotgan || band} />
      <Text style={u.izoh}>Yangi parol xodimning keyingi kirishi uchun ishlatiladi.</Text>
      <GuruhKarta>
        <GuruhQatori
          birinchi
          sarlavha={ALMASHTIRISH}
          sarlavhaSatr={2}
          ong={
            <Ulagich yorliq={ALMASHTIRISH} qiymat={almashtirsin} nofaol={band} onChange={setAlmashtirsin} />
          }
        />
      </GuruhKarta>
      <Text style={u.izoh}>
        {almashtirsin ? "Xodim o'z parolini belgilaydi." : "Xodim shu parol bilan ishlaydi."}
      </Text>
      <RasmliQuti
        rasm={<Glif nom="lock-outline" olcham={22} rang={r.axborot} />}
        style={{ backgroundColor: r.axborotYumshoq }}
      >
        <Text style={u.matn}>Eski parol ishlamaydi.</Text>
        <Text style={u.matn}>Ochiq sessiyalar yopiladi.</Text>
      </RasmliQuti>
    </Sahifa>
  );
}
