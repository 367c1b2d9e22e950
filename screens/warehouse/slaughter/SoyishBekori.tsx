import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import type { SoyishBekorTanasi, SoyishTafsiloti } from "@/data/slaughter/javoblar";
import { useIlova } from "@/data/today/ilova";
import { pulMatn } from "@/domain/core/pul";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { type SoyishXarajatTanlovi, soyishBekorXarajati } from "@/domain/core/soyish";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

const TANLOVLAR: { id: SoyishXarajatTanlovi; matn: string; izoh: string }[] = [
  {
    id: "QAYTARILDI",
    matn: "Qaytarildi — pul hisobiga kirim",
    izoh: "Pul ijrochidan qaytib keldi",
  },
  {
    id: "QOLADI",
    matn: "Qoladi — xizmat haqi bo'lib",
    izoh: "To'langani xarajat bo'lib qoladi, qarz qismi bekor",
  },
];

type Xarajat = Pick<
  SoyishTafsiloti,
  "xarajatTiyin" | "xarajatBor" | "xarajatTolanganmi" | "xarajatTolanganTiyin"
>;

/** What a cancellation does to the fee; null without one. */
function xarajatTasiri(k: Xarajat, tanlov: SoyishXarajatTanlovi | null) {
  const bor = k.xarajatBor ?? k.xarajatTiyin != null;
  const tolangan = bor && (k.xarajatTolanganmi ?? true);
  const malum = kiritilganmi(k.xarajatTiyin) && kiritilganmi(k.xarajatTolanganTiyin);
  const natija = malum
    ? soyishBekorXarajati(k.xarajatTiyin!, k.xarajatTolanganTiyin!, tolangan ? tanlov : null)
    : null;
  const summali = (tiyin: number | null | undefined) =>
    kiritilganmi(tiyin) ? `Xarajat ${pulMatn(tiyin)}` : "Xarajat";
  let matn: string | null = null;
  if (tolangan && tanlov === "QAYTARILDI")
    matn = `${natija ? pulMatn(natija.qaytimTiyin) : "To'langan pul"} asl pul hisobiga qaytadi (kirim); xarajat 0`;
  else if (tolangan) matn = `${summali(natija?.summaTiyin)} (to'langani) qoladi; qarz qismi bekor`;
  else if (bor)
    matn = `${summali(malum ? k.xarajatTiyin : null)} bekor — ijrochi qarzi kamayadi, kassa o'zgarmaydi`;
  return { tolangan, matn };
}

interface Props {
  id: string;
  k: SoyishTafsiloti;
  /** "SY-0001 · B-024 · 500 bosh" */
  nom: string;
  onBekor: () => void;
}

/** Closes a draft whose slaughter never took place. */
export function SoyishBekori({ id, k, nom, onBekor }: Props) {
  const { u } = useTema();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const qaytaradi = useQator("xarajat.yozish:soyish-qaytarish");
  const { xato, yoz } = useYozuvYuborish("qoshadi");
  const [ochiq, setOchiq] = useState(false);
  const [xomSabab, setSabab] = useState("");
  const [tanlov, setTanlov] = useState<SoyishXarajatTanlovi | null>(null);
  const [tasdiq, setTasdiq] = useState(false);
  const sabab = xomSabab.trim();
  const { tolangan, matn: tasir } = xarajatTasiri(k, tanlov);
  const mumkin = sabab !== "" && (!tolangan || tanlov != null);

  if (!ochiq)
    return (
      <AmalKartasi
        belgi="doc.closed"
        matn="So'yishni bekor qilish"
        izoh="So'yish o'tkazilmagan bo'lsa — qoralama yopiladi, partiyani yakunlashga to'sqinlik qilmaydi"
        navbatsiz="bekor"
        onPress={() => {
          setSabab("");
          setTanlov(null);
          setTasdiq(false);
          setOchiq(true);
        }}
      />
    );

  const bekorYubor = () => {
    const tana: SoyishBekorTanasi = { sabab, ...(tolangan && tanlov && { xarajat: tanlov }) };
    const yozuv = { yol: `/soyish/${id}/bekor`, tana };
    return yoz(yozuv, (kalit) => api("POST", yozuv.yol, tana, kalit), {
      keyin: () => {
        setTasdiq(false);
        setOchiq(false);
        yangila();
        onBekor();
      },
    });
  };
  const tugma = () => {
    if (mumkin) return "Davom etish";
    return tolangan && tanlov == null && sabab !== "" ? "Majburiy: xarajat tanlovi" : "Majburiy: sabab";
  };
  const summa = kiritilganmi(k.xarajatTolanganTiyin) ? ` (${pulMatn(k.xarajatTolanganTiyin)})` : "";

  return (
    <View style={[u.karta, uslub.panel]}>
      <Text accessibilityRole="header" style={u.bolimSarlavha}>
        So'yishni bekor qilish
      </Text>
      <Text style={u.izoh}>
        Qoralama yopiladi: tortishlar o'qish rejimiga o'tadi, partiyadan bosh ayrilmaydi, omborga hech narsa
        kirmaydi. Qaytarib bo'lmaydi.
      </Text>
      <MatnMaydon
        sarlavha="Bekor qilish sababi"
        majburiy
        kopQator
        maxUzunlik={200}
        placeholder="Masalan: so'yish o'tkazilmadi"
        qiymat={xomSabab}
        onChange={setSabab}
      />
      {tolangan && (
        <TanlovMaydon
          sarlavha={`So'yish xarajati to'langan${summa} — pul qaytdimi?`}
          majburiy
          belgi="money.bank"
          variantlar={qaytaradi ? TANLOVLAR : TANLOVLAR.filter((t) => t.id !== "QAYTARILDI")}
          tanlangan={tanlov}
          onTanla={(kalit) => setTanlov(kalit as SoyishXarajatTanlovi)}
        />
      )}
      <AsosiyTugma matn={tugma()} ochiq={mumkin} navbatsiz="bekor" onPress={() => setTasdiq(true)} />
      <SokinTugma
        tur="chetli"
        matn="Yopish"
        onPress={() => {
          setOchiq(false);
          setTasdiq(false);
        }}
      />
      <TasdiqOynasi
        korinadi={tasdiq && mumkin}
        xavfli
        amal="So'yish qoralamasini bekor qilish"
        qatorlar={[
          { belgi: "revavez.hen.hero", sarlavha: "So'yish", qiymat: nom },
          { belgi: "doc.closed", sarlavha: "Sabab", qiymat: sabab },
          ...(tasir ? [{ belgi: "money.bank", sarlavha: "So'yish xarajati", qiymat: tasir }] : []),
          {
            belgi: "warehouse.accent",
            sarlavha: "Ta'sir",
            qiymat: "Bosh, ombor va tortishlar o'zgarmaydi",
          },
        ]}
        tasdiqMatni="Ha, bekor qilish"
        bekorMatni="Ortga"
        xato={xato}
        onTasdiq={bekorYubor}
        onBekor={() => setTasdiq(false)}
      />
    </View>
  );
}

export const soyishNomi = (k: Pick<SoyishTafsiloti, "kod" | "partiyaKod" | "bosh">): string =>
  `${k.kod} · ${k.partiyaKod ?? "partiyasiz"} · ${sonMatn(k.bosh)} bosh`;

const uslub = StyleSheet.create({ panel: { gap: oraliq.md } });
