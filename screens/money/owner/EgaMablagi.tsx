import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { EgaMablagiJavobi } from "@/data/money/xodimJavoblari";
import { egaMablagiYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import type { SanaOraligi } from "@/domain/core/turlar";
import { pulSon } from "@/domain/trade/summa";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { PulJamlanma } from "@/ui/money/jamlanma";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulKattaSumma } from "@/ui/money/korsatkichlar";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulAmalTugma } from "@/ui/money/tugmalar";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { BoshIzoh } from "../BoshIzoh";
import { useOyTanlov } from "../useOyTanlov";
import { egaAmali } from "./egaAmali";

export const EGA_MABLAG_BOLIMLARI = [
  { kalit: "KAPITAL", nom: "Kapital" },
  { kalit: "QARZ", nom: "Egadan qarz" },
] as const;
type Bolim = (typeof EGA_MABLAG_BOLIMLARI)[number]["kalit"];

export interface EgaMablagiProps {
  /** "qarz" for the loans. */
  segment?: string;
  orqaMatn?: string;
}

const SARLAVHA = "Ega mablagʻi";

/** The owner's own money in the farm: what he put in, and what he lent. */
export function EgaMablagi({ segment, orqaMatn = "Pul" }: EgaMablagiProps) {
  const ochiq = [useQator("pul.korish:panel"), useQator("pul.ega:mablag")].every(Boolean);
  const summali = useQator("pul.korish:summalar");
  const [bolim, setBolim] = useJoyHolati<Bolim>("bolim", segment === "qarz" ? "QARZ" : "KAPITAL");
  if (!ochiq)
    return <KeyingiBosqich sarlavha={SARLAVHA} bandlar={["Koʻrish uchun ruxsat yoʻq (Ega mablagʻi)"]} />;
  const umumiy: QobiqProps = {
    bolim,
    orqaMatn,
    segment: <PulSegmentV2 variantlar={EGA_MABLAG_BOLIMLARI} tanlangan={bolim} onTanla={setBolim} />,
  };
  return summali ? <Raqamli {...umumiy} /> : <Raqamsiz {...umumiy} />;
}

interface QobiqProps {
  bolim: Bolim;
  orqaMatn: string;
  segment: ReactNode;
}

function Raqamsiz({ bolim, orqaMatn, segment }: QobiqProps) {
  const { orqaga } = useNavAmallar();
  return (
    <PulSahifa sarlavha={<PulFormaSarlavha sarlavha={SARLAVHA} orqa={{ matn: orqaMatn, onPress: orqaga }} />}>
      {segment}
      <PulOgohQator ton="info" fonsiz matn="Pul raqamlari sizga yopiq" />
      {bolim === "QARZ" ? <QarzPlitkalari qoldiq={null} /> : <KapitalPlitkalari />}
    </PulSahifa>
  );
}

function Raqamli({ bolim, orqaMatn, segment }: QobiqProps) {
  const { orqaga } = useNavAmallar();
  const { oy, oraliq, chip, oyna } = useOyTanlov();
  const y = useOziniYuklash<EgaMablagiJavobi>(egaMablagiYoli(oy));
  const javob = y.data;
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha sarlavha={SARLAVHA} orqa={{ matn: orqaMatn, onPress: orqaga }} ong={chip} />
      }
    >
      {segment}
      {javob && <KeshHolatIzohi y={y} />}
      {!javob ? (
        <YuklashTanasi {...yuklashHolati(y)} />
      ) : bolim === "QARZ" ? (
        <Qarz javob={javob} />
      ) : (
        <Kapital javob={javob} oraliq={oraliq} />
      )}
      {oyna}
    </PulSahifa>
  );
}

function Kapital({ javob, oraliq }: { javob: EgaMablagiJavobi; oraliq: SanaOraligi }) {
  const { och } = useNavAmallar();
  const { sofTiyin, kiritilganTiyin, olinganTiyin } = javob.kapital;
  return (
    <>
      <PulKattaSumma markaz summa={pulSon(sofTiyin)} izoh="Davrda sof kiritilgan" />
      <PulJamlanma
        birlik=""
        qatorlar={[
          { yorliq: "Kiritilgan", summa: pulSon(kiritilganTiyin) },
          { yorliq: "Olingan", summa: pulSon(olinganTiyin) },
        ]}
      />
      <KapitalPlitkalari />
      <PulOgohQator ton="info" fonsiz matn="Savdo daromadi va xarajatdan alohida" />
      <Operatsiyalar
        qatorlar={javob.operatsiyalar.filter((o) => o.egaGuruh !== "QARZ")}
        bosh="Bu oyda ega operatsiyasi yoʻq"
      />
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka="document-text-outline"
          yorliq="Ega bilan hisob-kitob"
          onPress={() =>
            och({ nom: "pulJurnal", tur: "EGA", dan: oraliq.dan, gacha: oraliq.gacha, orqaMatn: SARLAVHA })
          }
        />
      </PulGuruhKarta>
    </>
  );
}

function Qarz({ javob }: { javob: EgaMablagiJavobi }) {
  const { qoldiqTiyin, olinganTiyin, qaytarilganTiyin } = javob.qarz;
  if ([qoldiqTiyin, olinganTiyin, qaytarilganTiyin].every((tiyin) => tiyin === 0))
    return (
      <>
        <PulBoshHolat
          ikonka="wallet-outline"
          sarlavha="Egadan qarz yoʻq"
          matn="Ega qaytariladigan mablagʻ bersa, shu yerda koʻrinadi."
        />
        <QarzPlitkalari qoldiq={0} />
      </>
    );
  return (
    <>
      <PulKattaSumma markaz summa={pulSon(qoldiqTiyin)} izoh="Egaga qaytarilishi kerak" />
      <PulJamlanma
        birlik=""
        qatorlar={[
          { yorliq: "Davrda olingan", summa: pulSon(olinganTiyin) },
          { yorliq: "Davrda qaytarilgan", summa: pulSon(qaytarilganTiyin) },
        ]}
      />
      <QarzPlitkalari qoldiq={qoldiqTiyin} />
      <PulOgohQator ton="info" fonsiz matn="Qoldiq — davr oxiriga butun tarix boʻyicha" />
      <Operatsiyalar
        qatorlar={javob.operatsiyalar.filter((o) => o.egaGuruh === "QARZ")}
        bosh="Bu oyda qarz operatsiyasi yoʻq"
      />
    </>
  );
}

const RUXSAT_YOQ = "Ega amali uchun ruxsat yoʻq";

function KapitalPlitkalari() {
  const { och } = useNavAmallar();
  const umumiy = { karta: true, ochiq: useQator("pul.ega:mablag"), sabab: RUXSAT_YOQ };
  const forma = { nom: "pulHujjatForma", amal: "EGA", turi: "KAPITAL" } as const;
  return (
    <View style={uslub.plitkalar}>
      <PulAmalTugma
        {...umumiy}
        ikonka="arrow-down"
        matn="Mablagʻ kiritish"
        onPress={() => och({ ...forma, yonalish: "KIRITISH" })}
      />
      <PulAmalTugma
        {...umumiy}
        ikonka="arrow-up"
        matn="Mablagʻ olish"
        onPress={() => och({ ...forma, yonalish: "OLISH" })}
      />
    </View>
  );
}

/** `qoldiq` is what the farm owes the owner; null while that is unknown. */
function QarzPlitkalari({ qoldiq }: { qoldiq: number | null }) {
  const { och } = useNavAmallar();
  const ega = useQator("pul.ega:mablag");
  const formaOch = (yonalish: "KIRITISH" | "OLISH") =>
    och({ nom: "pulHujjatForma", amal: "EGA", turi: "QARZ", yonalish });
  return (
    <View style={uslub.plitkalar}>
      <PulAmalTugma
        karta
        ikonka="arrow-down"
        matn="Qarz olish"
        ochiq={ega}
        sabab={RUXSAT_YOQ}
        onPress={() => formaOch("KIRITISH")}
      />
      <PulAmalTugma
        karta
        ikonka="arrow-up"
        matn="Qarz qaytarish"
        ochiq={ega && (qoldiq == null || qoldiq > 0)}
        sabab={ega ? "Qaytariladigan qarz yoʻq" : RUXSAT_YOQ}
        onPress={() => formaOch("OLISH")}
      />
    </View>
  );
}

function Operatsiyalar({ qatorlar, bosh }: { qatorlar: EgaMablagiJavobi["operatsiyalar"]; bosh: string }) {
  const { och } = useNavAmallar();
  return (
    <>
      <PulGuruhSarlavha tur="bolim" matn="Operatsiyalar" />
      {qatorlar.length === 0 ? (
        <BoshIzoh matn={bosh} />
      ) : (
        <PulGuruhKarta>
          {qatorlar.map((o, i) => (
            <PulHujjatQatori
              key={o.id}
              {...egaAmali(o)}
              birinchi={i === 0}
              ostOng=""
              onPress={
                o.ochish?.tur === "CASH_DOC" ? () => och({ nom: "pulHujjat", id: o.ochish!.id }) : undefined
              }
            />
          ))}
        </PulGuruhKarta>
      )}
    </>
  );
}

const uslub = StyleSheet.create({ plitkalar: { flexDirection: "row", gap: 8 } });
