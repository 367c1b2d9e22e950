import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi, XarajatYorligi } from "@/data/expenses/javoblar";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import type { XarajatHisoblash } from "@/domain/core/davr";
import { bolimTanlovi } from "@/domain/trade/yonalishTanlovi";
import { toifaIkonkasi, toifaRegistrIkonkasi } from "@/ui/expenses/toifaKorinishi";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Info } from "@/ui/kit/Info";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Plitka, Plitkalar } from "./plitkalar";

const SARLAVHA = "Tayyor xo'jalik xarajatlari";

/** Paid by the head or by the trip. */
const HISOBLASH: Readonly<Partial<Record<string, XarajatHisoblash>>> = {
  "expense.service.slaughter": "BOSHIGA",
  "expense.transport.haulage": "REYS",
};

export interface TayyorXarajatlarProps {
  yonalish?: string;
  bog?: string;
}

/** Expenses that come up often, each one press from its form. */
export function TayyorXarajatlar({ yonalish, bog }: TayyorXarajatlarProps) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const yuklash = useYuklash<XarajatKatalogi>(OFLAYN_YOL.xarajatKatalog);
  const yonalishlar = bolimTanlovi(useJoriyXojalik()?.yonalishlar, undefined, yonalish);
  const [joriy, setJoriy] = useJoyTanlovi("yonalish", yonalish ?? yonalishlar.boshlangich);
  const [yorliq, setYorliq] = useJoyTanlovi<string | null>("yorliq", null);
  const katalog = yuklash.data;
  if (!katalog) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const oxirgi = katalog.yorliqlar.find((y) => y.templateKey === yorliq);
  const tanla = ({ templateKey, toifaId, nom }: XarajatYorligi) => {
    setYorliq(templateKey);
    och({
      nom: "xarajatYozish",
      toifaId,
      hisoblash: HISOBLASH[templateKey] ?? "JAMI",
      yonalish: joriy,
      yorliq: nom,
      ...(bog && joriy === yonalish && { bog }),
    });
  };

  return (
    <Sahifa ichki oddiyScroll sarlavha={SARLAVHA}>
      {yonalishlar.tanlovKerak && !bog && (
        <TanlovMaydon
          sarlavha="Yo'nalish"
          belgi="revavez.hen.flat"
          variantlar={yonalishlar.variantlar}
          tanlangan={joriy}
          onTanla={setJoriy}
        />
      )}
      <Text accessibilityRole="header" style={u.bolimSarlavha}>
        Ko'p ishlatiladiganlar
      </Text>
      <Plitkalar>
        {katalog.yorliqlar.map((y) => (
          <Plitka
            key={y.templateKey}
            nom={y.nom}
            registr={toifaRegistrIkonkasi(y.templateKey)}
            glif={toifaIkonkasi(y.templateKey)}
            tanlangan={y === oxirgi}
            onPress={() => tanla(y)}
          />
        ))}
      </Plitkalar>
      {oxirgi && <Text style={u.izoh}>{`${oxirgi.otaNom} › ${oxirgi.toifaNom}`}</Text>}
      <Info matn="Toifa yaratish shart emas. Bir ish ikki toifaga yozilmaydi." />
    </Sahifa>
  );
}
