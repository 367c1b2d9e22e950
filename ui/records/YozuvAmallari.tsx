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
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import type { TasdiqQatori } from "@/ui/kit/oynaTurlari";
import { useJoyHolati } from "@/ui/nav/nav";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import type { YozuvAmallariProps } from "./turlar";
import { YozuvAmalFormasi } from "./YozuvAmalFormasi";
import { useYozuvQadamlari, YozuvSavoli } from "./yozuvQadamlari";

/** Corrects a saved record or voids it, with a reason. The end of every record's page. */
export function YozuvAmallari<T = unknown>(props: YozuvAmallariProps<T>) {
  const { yoli, joriy, birlik, belgi = "doc.outline", matnlar = {}, onTayyor } = props;
  const { api } = useSessiya();
  const kartalar = yozuvAmalKartalari(props);
  // One page may show several records, and correct a quantity here, and then a price
  const joy = `tuzatish ${yoli} ${birlik}`;
  const { rejim, sabab, setSabab, saqlanmasin, yoz, savol, ...qadam } = useYozuvQadamlari(kartalar, joy);
  const [matn, setMatn] = useJoyHolati(`${joy} qiymat`, "", saqlanmasin);
  const holat = yozuvAmalHolati({ ...props, rejim, matn, sabab });
  const qiymatMatni = props.qiymatMatni ?? ((x: number) => `${yaxlitMiqdorMatn(x)} ${birlik}`);

  const och = (yangi: YozuvRejimi) => {
    setMatn("");
    qadam.och(yangi);
  };
  const yubor = async () => {
    if (rejim == null || !holat.tayyor) return;
    const sorov = yozuvAmalSorovi({ ...props, rejim, qiymat: holat.qiymat, sabab });
    await yoz(sorov, (kalit) => api<T>("POST", sorov.yol, sorov.tana, kalit), {
      asos: props.asos?.((yangiHolat, yangiJoriy) =>
        rejim === "tahrir" ? yangiJoriy === holat.qiymat : yangiHolat === "BEKOR",
      ),
      keyin: (javob) => {
        qadam.yop();
        return onTayyor(javob);
      },
      kapsula: () => (rejim === "tahrir" ? saqlashKapsulasi({ bolim: "Yozuv", qisqa: "tahrirlandi" }) : null),
    });
  };

  if (rejim == null) {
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
  const yangiMatn = holat.qiymat == null ? "—" : qiymatMatni(holat.qiymat);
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
  if (tasir != null) {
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
        onDavom={qadam.sora}
        onYop={qadam.yop}
      />
      <YozuvSavoli
        savol={savol}
        rejim={rejim}
        matnlar={YOZUV_AMAL_MATNI}
        tayyor={holat.tayyor}
        qatorlar={qatorlar}
        onTasdiq={yubor}
      />
    </>
  );
}
