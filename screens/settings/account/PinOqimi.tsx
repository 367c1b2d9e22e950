import { useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { xatoMatni } from "@/data/lock/qoidalar";
import { useQulf } from "@/data/lock/turlar";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { PinKlaviatura } from "@/ui/kit/PinKlaviatura";
import { PinNuqtalar } from "@/ui/kit/PinNuqtalar";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

type Qadam = "joriy" | "yangi" | "takror";

const TAKLIFLAR: Record<Qadam, string> = {
  joriy: "Joriy PIN kodni kiriting",
  yangi: "Yangi 4 xonali PIN kiriting",
  takror: "PIN kodni takrorlang",
};

const OQIMLAR = {
  yoqish: {
    sarlavha: "PIN o'rnatish",
    qadamlar: ["yangi", "takror"],
    yakun: "Qurilma qulfi yoqildi",
  },
  ozgartir: {
    sarlavha: "PINni o'zgartirish",
    qadamlar: ["joriy", "yangi", "takror"],
    yakun: "PIN o'zgartirildi",
  },
  ochirish: {
    sarlavha: "Qulfni o'chirish",
    qadamlar: ["joriy"],
    yakun: "Qurilma qulfi o'chirildi",
  },
} as const satisfies Record<string, { sarlavha: string; qadamlar: readonly Qadam[]; yakun: string }>;
export type PinOqimTuri = keyof typeof OQIMLAR;

export const SAQLANMADI = "Saqlab bo'lmadi — qayta urinib ko'ring";

interface Props {
  oqim: PinOqimTuri;
  /** Stored with a new PIN. */
  oraliqMs: number;
  /** With what to tell the user, or null when nothing was changed. */
  tugadi: (matn: string | null) => void;
}

/** Sets, changes or removes the PIN, one entry of four digits after the other. */
export function PinOqimi({ oqim, oraliqMs, tugadi }: Props) {
  const { tekshir, ornat, ochir } = useQulf();
  const { r, u } = useTema();
  const { sarlavha, qadamlar, yakun } = OQIMLAR[oqim];
  const [qadamRaqami, setQadamRaqami] = useState(0);
  const [pin, setPin] = useState("");
  const [xato, setXato] = useState("");
  const [band, setBand] = useState(false);
  const birinchi = useRef("");
  const qadam: Qadam = qadamlar[qadamRaqami] ?? "joriy";
  const keyingi = () => setQadamRaqami(qadamRaqami + 1);

  const joriyniTekshir = async (terilgan: string) => {
    const n = await tekshir(terilgan);
    if (n.tur === "xato") setXato(xatoMatni(n.qoldi));
    // What is neither right nor wrong the lock itself has dealt with
    if (n.tur !== "togri") return;
    if (oqim !== "ochirish") return keyingi();
    await ochir();
    tugadi(yakun);
  };

  const takrorniTekshir = async (terilgan: string) => {
    if (terilgan !== birinchi.current) {
      birinchi.current = "";
      setQadamRaqami(qadamRaqami - 1);
      setXato("PIN kodlar mos emas — yangi PINni boshidan tering");
      return;
    }
    await ornat(terilgan, oraliqMs);
    tugadi(yakun);
  };

  const toldi = async (terilgan: string) => {
    setXato("");
    if (qadam === "yangi") {
      birinchi.current = terilgan;
      setPin("");
      keyingi();
      return;
    }
    setBand(true);
    try {
      await (qadam === "joriy" ? joriyniTekshir(terilgan) : takrorniTekshir(terilgan));
    } catch {
      setXato(SAQLANMADI);
    }
    setPin("");
    setBand(false);
  };

  return (
    <Sahifa ichki sarlavha={sarlavha} onOrtga={() => tugadi(null)}>
      <Text style={[u.matn, uslub.markazda]}>{TAKLIFLAR[qadam]}</Text>
      <PinNuqtalar soni={pin.length} />
      <Text accessibilityLiveRegion="polite" style={[u.izoh, uslub.markazda, uslub.xato, { color: r.yomon }]}>
        {xato}
      </Text>
      <PinKlaviatura qiymat={pin} onOzgar={setPin} onToldi={(t) => void toldi(t)} nofaol={band} />
      <MatnTugma markazda matn="Bekor qilish" onPress={() => tugadi(null)} />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  markazda: { textAlign: "center" },
  xato: { minHeight: 40 },
});
