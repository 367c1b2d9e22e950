import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { XodimKartaJavobi } from "@/data/money/xodimJavoblari";
import { xodimPuliYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { davrMatn } from "@/domain/core/davr";
import type { DavrKalit } from "@/domain/core/turlar";
import { pulSon } from "@/domain/trade/summa";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKattaSumma } from "@/ui/money/korsatkichlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulCta } from "@/ui/money/tugmalar";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { BoshIzoh } from "../BoshIzoh";
import { useOyTanlov } from "../useOyTanlov";
import { useRolNomi } from "./useRolNomi";
import { amalKorinishi, ayriladi, hujjatKorinishi, XODIM_KARTA_BOLIMLARI } from "./xodimKartasi";

export interface XodimPulProps {
  id: string;
  davr?: DavrKalit;
}

/** One employee's month: what is due to him, and what he got. */
export function XodimPul(props: XodimPulProps) {
  return useQator("pul.korish:xodim-karta") ? (
    <Karta {...props} />
  ) : (
    <KeyingiBosqich sarlavha="Xodim" bandlar={["Koʻrish uchun ruxsat yoʻq"]} />
  );
}

function Karta({ id, davr }: XodimPulProps) {
  const { och, orqaga } = useNavAmallar();
  const { oy } = useOyTanlov(davr);
  const y = useOziniYuklash<XodimKartaJavobi>(xodimPuliYoli(id, oy));
  const rolNomi = useRolNomi();
  const toladi = useQator("pul.oylik:ish-haqi");
  const avansBeradi = useQator("pul.oylik:avans");
  const karta = y.data;
  const orqa = { matn: "Xodimlar", onPress: orqaga };
  if (!karta)
    return (
      <PulSahifa sarlavha={<PulFormaSarlavha sarlavha="Xodim" orqa={orqa} />}>
        <YuklashTanasi {...yuklashHolati(y)} />
      </PulSahifa>
    );

  const oyNomi = davrMatn(oy).split(" ")[0]!;
  const { hisoblanganTiyin, qoldiqTiyin } = karta.xulosa;
  const tolovOch = (segment: "ISH_HAQI" | "AVANS") =>
    och({ nom: "xodimTolov", xodimId: id, davr: oy, segment });
  return (
    <PulSahifa
      sarlavha={<PulFormaSarlavha sarlavha={karta.xodim.ism} ostSarlavha={rolNomi(id)} orqa={orqa} />}
    >
      <KeshHolatIzohi y={y} />
      {karta.hujjatlar.length === 0 && karta.amallar.length === 0 ? (
        <BoshIzoh matn={`${oyNomi} oyida bu xodimga ish haqi hisoblanmagan`} />
      ) : (
        <>
          <PulKattaSumma markaz summa={pulSon(qoldiqTiyin)} izoh={`Toʻlanishi kerak • ${oyNomi}`} />
          <Xulosa {...karta.xulosa} />
        </>
      )}
      <PulCta
        matn="Ish haqi toʻlash"
        ochiq={toladi && hisoblanganTiyin > 0 && qoldiqTiyin > 0}
        onPress={() => tolovOch("ISH_HAQI")}
      />
      <PulCta ikkilamchi matn="Avans berish" ochiq={avansBeradi} onPress={() => tolovOch("AVANS")} />
      {!toladi && !avansBeradi && (
        <PulOgohQator ton="info" fonsiz matn="Toʻlov uchun «Xodimga oylik va avans» ruxsati kerak" />
      )}
      <Harakatlar karta={karta} />
      <PulOgohQator ton="info" fonsiz matn="Avans ish haqidan hisobga olinadi" />
    </PulSahifa>
  );
}

function Xulosa(x: XodimKartaJavobi["xulosa"]) {
  const { r } = useTema();
  return (
    <PulJamlanma
      birlik=""
      qatorlar={[
        { yorliq: "Hisoblangan", summa: pulSon(x.hisoblanganTiyin) },
        { yorliq: "Avans ushlandi", summa: ayriladi(x.qollanganAvansTiyin) },
        { yorliq: "Toʻlangan ish haqi", summa: ayriladi(x.tolanganNaqdTiyin) },
        { yorliq: "Qoldiq", summa: pulSon(x.qoldiqTiyin), jami: true },
        ...(x.berilganAvansTiyin > 0
          ? [{ yorliq: "Berilgan avans", summa: pulSon(x.berilganAvansTiyin), rang: r.matn2 }]
          : []),
        ...(x.ochiqAvansTiyin > 0
          ? [{ yorliq: "Ochiq avans (qarz)", summa: pulSon(x.ochiqAvansTiyin), rang: r.matn2 }]
          : []),
      ]}
    />
  );
}

type Bolim = (typeof XODIM_KARTA_BOLIMLARI)[number]["kalit"];

function Harakatlar({ karta: { amallar, hujjatlar } }: { karta: XodimKartaJavobi }) {
  const { och } = useNavAmallar();
  const [bolim, setBolim] = useJoyTanlovi<Bolim>("bolim", "AMALLAR");
  const umumiy = { ikonka: "document-text-outline", ostOng: "" } as const;
  const qatorlar =
    bolim === "AMALLAR"
      ? amallar.map((a, i) => (
          <PulHujjatQatori
            key={a.id}
            {...umumiy}
            {...amalKorinishi(a)}
            birinchi={i === 0}
            onPress={() => och({ nom: "pulHarakat", id: a.id })}
          />
        ))
      : hujjatlar.map((h, i) => (
          <PulHujjatQatori key={`${h.tur}:${h.id}`} {...umumiy} {...hujjatKorinishi(h)} birinchi={i === 0} />
        ));
  return (
    <>
      <PulSegmentV2 variantlar={XODIM_KARTA_BOLIMLARI} tanlangan={bolim} onTanla={setBolim} />
      {qatorlar.length > 0 ? (
        <PulGuruhKarta>{qatorlar}</PulGuruhKarta>
      ) : (
        <BoshIzoh matn={bolim === "AMALLAR" ? "Bu oyda toʻlov yoʻq" : "Bu oyda hujjat yoʻq"} />
      )}
    </>
  );
}
