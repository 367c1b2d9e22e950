import { useState } from "react";
import { View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import {
  YOZUV_AMAL_MATNI,
  type YozuvRejimi,
  yozuvAmalHolati,
  yozuvAmalKartalari,
  yozuvAmalSorovi,
  yozuvTasirMatni,
} from "@/domain/core/yozuvAmali";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import type { TasdiqQatori } from "@/ui/kit/oynaTurlari";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import type { YozuvAmallariProps } from "./turlar";
import { YozuvAmalFormasi } from "./YozuvAmalFormasi";

/** Corrects a saved record or voids it, with a reason. The end of every record's page. */
export function YozuvAmallari<T = unknown>(props: YozuvAmallariProps<T>) {
  const { joriy, birlik, belgi = "doc.outline", matnlar = {}, onTayyor } = props;
  const { api } = useSessiya();
  const { band, xato, setXato, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi");
  const [tanlangan, setTanlangan] = useState<YozuvRejimi | null>(null);
  const [matn, setMatn] = useState("");
  const [sabab, setSabab] = useState("");
  const [soralmoqda, setSoralmoqda] = useState(false);

  const kartalar = yozuvAmalKartalari(props);
  const rejim = tanlangan && kartalar[tanlangan] ? tanlangan : null;
  const holat = yozuvAmalHolati({ ...props, rejim, matn, sabab });
  const qiymatMatni = props.qiymatMatni ?? ((x: number) => `${yaxlitMiqdorMatn(x)} ${birlik}`);

  const sorovniYop = () => {
    setSoralmoqda(false);
    setXato(null);
  };
  const yop = () => {
    sorovniYop();
    setTanlangan(null);
  };
  const och = (yangi: YozuvRejimi) => {
    boshqaYozuv();
    setMatn("");
    setSabab("");
    setSoralmoqda(false);
    setTanlangan(yangi);
  };
  const yubor = async () => {
    if (rejim === null || !holat.tayyor) return;
    const sorov = yozuvAmalSorovi({ ...props, rejim, qiymat: holat.qiymat, sabab });
    await yoz(sorov, (kalit) => api<T>("POST", sorov.yol, sorov.tana, kalit), {
      keyin: (javob) => {
        yop();
        return onTayyor(javob);
      },
      kapsula: () => (rejim === "tahrir" ? saqlashKapsulasi({ bolim: "Yozuv", qisqa: "tahrirlandi" }) : null),
    });
  };

  if (rejim === null) {
    if (!kartalar.tahrir && !kartalar.ochirish) return null;
    return (
      <View style={{ gap: oraliq.sm }}>
        {kartalar.tahrir && (
          <AmalKartasi
            navbatsiz="tuzatish"
            ikonka="action.edit"
            matn={YOZUV_AMAL_MATNI.tahrir}
            izoh={
              props.tahrirTosigi ??
              matnlar.tahrirKarta ??
              "Qiymat xato yozilgan bo'lsa — asl qiymat tarixda qoladi"
            }
            ochiq={!props.tahrirTosigi}
            onPress={() => och("tahrir")}
          />
        )}
        {kartalar.ochirish && (
          <AmalKartasi
            navbatsiz="tuzatish"
            ochirish
            matn={YOZUV_AMAL_MATNI.ochirish}
            izoh={
              props.ochirishTosigi ??
              matnlar.ochirishKarta ??
              "Yozuv noto'g'ri bo'lsa — jamiga kirmaydi, tarixda qoladi"
            }
            ochiq={!props.ochirishTosigi}
            onPress={() => och("ochirish")}
          />
        )}
      </View>
    );
  }

  const tahrir = rejim === "tahrir";
  const yangiMatn = holat.qiymat === null ? "—" : qiymatMatni(holat.qiymat);
  const tasir = yozuvTasirMatni(
    rejim,
    { tahrir: matnlar.tahrirTasiri, ochirish: matnlar.ochirishTasiri },
    holat.qiymat,
  );
  const qatorlar: TasdiqQatori[] = [
    tahrir
      ? { belgi, sarlavha: "Qiymat", qiymat: `${qiymatMatni(joriy)} → ${yangiMatn}` }
      : {
          belgi,
          sarlavha: props.nom ?? "Yozuv",
          qiymat: [qiymatMatni(joriy), props.tavsif].filter(Boolean).join(" · "),
        },
    { belgi: "note.chat", sarlavha: "Sabab", qiymat: sabab.trim() },
  ];
  if (tasir !== null) {
    const neytral = props.tasirNeytral?.(rejim, holat.qiymat) ?? false;
    qatorlar.push({ belgi: neytral ? "doc.outline" : "status.warning", sarlavha: "Ta'sir", qiymat: tasir });
  }
  return (
    <>
      <YozuvAmalFormasi
        {...props}
        key={rejim}
        rejim={rejim}
        joriyMatni={qiymatMatni(joriy)}
        matn={matn}
        setMatn={setMatn}
        sabab={sabab}
        setSabab={setSabab}
        hukm={holat}
        onDavom={() => setSoralmoqda(true)}
        onYop={yop}
      />
      <TasdiqOynasi
        korinadi={soralmoqda && holat.tayyor}
        amal={tahrir ? YOZUV_AMAL_MATNI.tahrirSavol : YOZUV_AMAL_MATNI.ochirishSavol}
        xavfli={!tahrir}
        qatorlar={qatorlar}
        tasdiqMatni={tahrir ? YOZUV_AMAL_MATNI.tahrirTasdiq : YOZUV_AMAL_MATNI.ochirishTasdiq}
        bekorMatni={YOZUV_AMAL_MATNI.xavfsiz}
        xato={xato}
        onTasdiq={yubor}
        onBekor={() => {
          if (!band) sorovniYop();
        }}
      />
    </>
  );
}
