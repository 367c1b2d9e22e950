import { StyleSheet, View } from "react-native";
import type { VaznTafsiloti } from "@/data/daily/javoblar";
import { useRuxsat } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import {
  VAZN_AMAL_MATNI as M,
  type VaznXulosasi,
  type VaznYozilgani,
  vaznBekorHolati,
  vaznOlchovSatri,
  vaznOrtachaG,
  vaznTahriri,
  vaznTuzatishHolati,
} from "@/domain/core/vaznTuzatishi";
import { type YozuvRejimi, yozuvAmalKartalari } from "@/domain/core/yozuvAmali";
import type { TasdiqQatori } from "@/ui/kit/oynaTurlari";
import { useJoyHolati } from "@/ui/nav/nav";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { useYozuvQadamlari, YozuvSavoli } from "@/ui/records/yozuvQadamlari";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { AmalPlitka } from "./AmalPlitka";
import { VaznAmalFormasi } from "./VaznAmalFormasi";

const YOZILMAGAN: VaznYozilgani = {};

interface Props {
  /** The measurement's path on the server. */
  yoli: string;
  d: VaznTafsiloti;
  /** `d` is a stored copy: no form is filled from it. */
  keshdan: boolean;
  /** Without the record where the answer holds none. */
  onTayyor: (tafsilot: VaznTafsiloti | undefined) => unknown;
}

/** Corrects a measurement or voids it, with a reason. */
export function VaznAmallari({ yoli, d, keshdan, onTayyor }: Props) {
  const { olchov, holat, partiya, amallar } = d;
  const { api } = useSessiya();
  const ruxsat = useRuxsat();
  const darvoza = useNavbatsizAmalDarvozasi("tuzatish");

  const kartalar = yozuvAmalKartalari({
    vakolat: {
      tahrir: ruxsat("vazn.tahrir") && amallar.tuzatish,
      bekor: ruxsat("vazn.bekor") && amallar.bekor,
    },
    ochiq: partiya.ochiq,
    holat,
  });
  const { rejim, sabab, setSabab, saqlanmasin, yoz, savol, ...qadam } = useYozuvQadamlari(kartalar, "vazn");
  const [yozilgan, setYozilgan] = useJoyHolati("vazn qiymatlari", YOZILMAGAN, saqlanmasin);
  const qiymatlar = vaznTahriri(olchov, yozilgan);
  const tahrir = rejim === "tahrir";
  const tuzatish = vaznTuzatishHolati({ ...qiymatlar, olchov, sabab });
  const hukm = tahrir ? tuzatish : { ...vaznBekorHolati(sabab), turi: "sabab" as const };

  const och = (yangi: YozuvRejimi) => {
    setYozilgan(YOZILMAGAN);
    qadam.och(yangi);
  };
  const yubor = async () => {
    const { tana } = hukm;
    if (rejim == null || tana == null) return;
    const yozuv = { yol: `${yoli}/${tahrir ? "tuzatish" : "bekor"}`, tana };
    await yoz(yozuv, (kalit) => api<{ tafsilot?: VaznTafsiloti }>("POST", yozuv.yol, tana, kalit), {
      keyin: ({ tafsilot }) => {
        qadam.yop();
        return onTayyor(tafsilot);
      },
      kapsula: () =>
        tahrir ? saqlashKapsulasi({ bolim: "Vazn", qisqa: "tuzatish", qiymat: satr(tuzatish.keyin) }) : null,
    });
  };

  if (rejim == null) {
    const plitka = { ochiq: !darvoza.nofaol && !keshdan, izohNofaol: darvoza.sabab };
    if (!kartalar.tahrir && !kartalar.ochirish) return null;
    return (
      <View style={uslub.plitkalar}>
        {kartalar.tahrir && (
          <AmalPlitka
            {...plitka}
            ikonka="scale-unbalanced"
            matn={M.tahrir}
            izoh={M.tahrirIzoh}
            onPress={() => och("tahrir")}
          />
        )}
        {kartalar.ochirish && (
          <AmalPlitka
            {...plitka}
            xavfli
            ikonka="eraser-variant"
            matn={M.ochirish}
            izoh={M.ochirishIzoh}
            onPress={() => och("ochirish")}
          />
        )}
      </View>
    );
  }

  const hozirgi = satr({
    jamiKg: olchov.jamiVaznKg,
    bosh: olchov.olchanganBosh,
    ortachaG: vaznOrtachaG(olchov.jamiVaznKg, olchov.olchanganBosh),
  });
  const sababQatori: TasdiqQatori = { belgi: "note.chat", sarlavha: "Sabab", qiymat: sabab.trim() };
  const qatorlar: TasdiqQatori[] = tahrir
    ? [
        { belgi: "weight.scale", sarlavha: "Edi", qiymat: hozirgi },
        { belgi: "weight.scale", sarlavha: "Bo'ladi", qiymat: satr(tuzatish.keyin) },
        sababQatori,
      ]
    : [
        {
          belgi: "weight.scale",
          sarlavha: "O'lchov",
          qiymat: [hozirgi, olchov.vaqt].filter(Boolean).join(" · "),
        },
        sababQatori,
        {
          belgi: "doc.outline",
          sarlavha: "Ta'sir",
          qiymat: "Kun o'rtachasidan chiqadi; ro'yxatda chizilgan bo'lib qoladi",
        },
      ];
  return (
    <>
      <VaznAmalFormasi
        key={rejim}
        rejim={rejim}
        olchov={olchov}
        qiymatlar={qiymatlar}
        onQiymat={(maydon, matn) => setYozilgan((eski) => ({ ...eski, [maydon]: matn }))}
        sabab={sabab}
        onSabab={setSabab}
        hukm={hukm}
        keyin={tahrir && tuzatish.keyin ? satr(tuzatish.keyin) : null}
        onDavom={qadam.sora}
        onYop={qadam.yop}
      />
      <YozuvSavoli
        savol={savol}
        rejim={rejim}
        matnlar={M}
        tayyor={hukm.tayyor}
        qatorlar={qatorlar}
        onTasdiq={yubor}
      />
    </>
  );
}

const satr = (xulosa: VaznXulosasi | null) => (xulosa ? vaznOlchovSatri(xulosa) : "—");

const uslub = StyleSheet.create({ plitkalar: { flexDirection: "row", gap: oraliq.sm } });
