import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { XODIM_YOLI, type XodimlarJavobi } from "@/data/staff/javoblar";
import { useIlova } from "@/data/today/ilova";
import { ToifaSozlashVaragi, useToifaSozlashOchiq } from "@/ui/expenses/ToifaSozlashVaragi";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma, type PulQatorFormaProps } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { SozlamaSarlavha } from "@/ui/money/sozlama";
import { pulV2O } from "@/ui/money/tokenlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";

type Qator = Pick<PulQatorFormaProps, "ikonka" | "yorliq" | "izoh"> & { ochiq: boolean; onPress: () => void };
type Oyna = "valyuta" | "xodim";

const SARLAVHA = "Pul sozlamalari";
const VALYUTA = { id: "UZS", matn: "UZS • soʻm", izoh: "Boshqa valyuta hali qoʻllanmaydi" };

/** The settings of the farm's money, each for those who may use it. */
export function PulSozlamalari() {
  const { och, orqaga } = useNavAmallar();
  const { yangila } = useIlova();
  const ruxsat = useQatorliRuxsat();
  const [oyna, setOyna] = useState<Oyna | null>(null);
  const [sozlash, setSozlash] = useToifaSozlashOchiq();
  const yop = () => setOyna(null);
  const ruxsatBeradi = ruxsat("xodim.boshqarish:qoshish") && ruxsat("ruxsat.boshqarish:qolda");

  const guruhlar: { nom: string; qatorlar: Qator[] }[] = [
    {
      nom: "Hisob",
      qatorlar: [
        {
          ikonka: "wallet-outline",
          yorliq: "Hisoblarni boshqarish",
          ochiq: ruxsat("pul.korish:panel"),
          onPress: () => och({ nom: "pulHisoblari", orqaMatn: SARLAVHA }),
        },
        {
          ikonka: "pricetag-outline",
          yorliq: "Xarajat toifalari",
          ochiq: ruxsat("xarajat.toifa:sozlash"),
          onPress: () => setSozlash(true),
        },
        {
          ikonka: "settings-outline",
          yorliq: "Valyuta va format",
          ochiq: true,
          onPress: () => setOyna("valyuta"),
        },
      ],
    },
    {
      nom: "Boshlash",
      qatorlar: [
        {
          ikonka: "document-text-outline",
          yorliq: "Boshlangʻich qoldiq",
          izoh: "Hisoblar va qarzlar",
          ochiq: ruxsat("pul.boshlangich:hisob"),
          onPress: () => och({ nom: "pulBoshlangich" }),
        },
        {
          ikonka: "cube-outline",
          yorliq: "Ombor va poda qoldigʻi",
          ochiq: ruxsat("ombor.tuzatish:boshlangich") || ruxsat("pul.ega:poda-boshlangich"),
          onPress: () => och({ nom: "boshlangich" }),
        },
      ],
    },
    {
      nom: "Nazorat",
      qatorlar: [
        {
          ikonka: "people-outline",
          yorliq: "Xodim ruxsatlari",
          ochiq: ruxsatBeradi,
          onPress: () => setOyna("xodim"),
        },
        {
          ikonka: "time-outline",
          yorliq: "Amallar tarixi",
          ochiq: ruxsat("pul.ega:tarix"),
          onPress: () => och({ nom: "pulAmallarTarixi" }),
        },
      ],
    },
  ];

  return (
    <PulSahifa sarlavha={<SozlamaSarlavha sarlavha={SARLAVHA} orqaMatn="Pul" onOrtga={orqaga} />}>
      {guruhlar.map(({ nom, qatorlar }) => {
        const ochiqlar = qatorlar.filter((q) => q.ochiq);
        if (ochiqlar.length === 0) return null;
        return (
          <View key={nom} style={uslub.guruh}>
            <PulGuruhSarlavha matn={nom} />
            <PulGuruhKarta>
              {ochiqlar.map(({ ochiq: _, ...q }, i) => (
                <PulQatorForma key={q.yorliq} {...q} birinchi={i === 0} />
              ))}
            </PulGuruhKarta>
          </View>
        );
      })}
      <ToifaSozlashVaragi korinadi={sozlash} onYop={() => setSozlash(false)} onOzgardi={yangila} />
      <TanlovOynasi
        korinadi={oyna === "valyuta"}
        sarlavha="Valyuta va format"
        variantlar={[VALYUTA]}
        tanlangan={VALYUTA.id}
        onTanla={yop}
        onYop={yop}
      />
      <XodimTanlovi
        korinadi={ruxsatBeradi && oyna === "xodim"}
        onYop={yop}
        onTanla={(id) => {
          yop();
          och({ nom: "pulRuxsat", id });
        }}
      />
    </PulSahifa>
  );
}

interface XodimTanloviProps {
  korinadi: boolean;
  onTanla: (id: string) => void;
  onYop: () => void;
}

/** Whose rights are to be changed; one's own aren't offered. */
function XodimTanlovi(p: XodimTanloviProps) {
  const y = useYuklash<XodimlarJavobi>(p.korinadi ? XODIM_YOLI.royxat : null);
  const xodimlar = y.data?.xodimlar.filter((x) => x.active && !x.ozi) ?? [];
  return (
    <TanlovOynasi
      {...p}
      sarlavha={y.data ? "Xodimni tanlang" : (yuklashHolati(y).xato ?? "Yuklanmoqda…")}
      variantlar={xodimlar.map(({ id, ism, rolNomi }) => ({ id, matn: ism, izoh: rolNomi }))}
      tanlangan={null}
    />
  );
}

const uslub = StyleSheet.create({ guruh: { gap: pulV2O.kartaOraliq } });
