/*
 * Collects the choice controls: chips, segments, tabs, switches, a checkbox, search, a date range
 * and summary cards. Controls of one kind share state, so a choice in one sample moves the others,
 * while fixed samples get an empty handler and stay as they are. The state lives in this one
 * component and is passed down as values and callbacks.
 */
import { useState } from "react";
import { View } from "react-native";
import { BelgiKatak } from "@/ui/forms/BelgiKatak";
import { Chiplar } from "@/ui/forms/Chiplar";
import { DavrOraligiMaydon } from "@/ui/forms/DavrOraligiMaydon";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import { QidiruvMaydon } from "@/ui/forms/QidiruvMaydon";
import { RozilikMatni } from "@/ui/forms/RozilikMatni";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { Tablar } from "@/ui/forms/Tablar";
import { Ulagich } from "@/ui/forms/Ulagich";
import { UrguSegment } from "@/ui/forms/UrguSegment";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";

const HOLATLAR = [
  { kalit: "hammasi", nom: "Hammasi" },
  { kalit: "qarz", nom: "Qarzdorlar" },
  { kalit: "yopiq", nom: "Yopilganlar" },
];
/**
 * Keys are the indexes as strings, "0" to "5". The first tab alone has uzoqBosiladi false, so both
 * cases stand in one row.
 */
const FERMALAR = ["Oltin tuxum", "Qoʻqon", "Yangi", "Broyler-2", "Chust", "Ona poda"].map((nom, i) => ({
  kalit: String(i),
  nom,
  uzoqBosiladi: i > 0,
}));
const hech = () => {};

export default function Tanlovlar() {
  const [holat, setHolat] = useState<string | null>("qarz");
  // Key "5" is the last tab, "Ona poda", so the selection starts at the far end of the row.
  const [ferma, setFerma] = useState("5");
  // Drives the first switch and the checkbox together, and the second switch shows its opposite.
  // That second one has an empty handler, so it moves only when the shared value does.
  const [rozi, setRozi] = useState(true);
  const [matn, setMatn] = useState("Botir");
  // Both ends sit in one object because the field reports them in one call, so a render never sees
  // a new start with an old end.
  const [davr, setDavr] = useState({ dan: "2025-03-14", gacha: "2025-03-20" });
  // Common props for chips, segments and tabs. An override must come after the spread, as with the
  // segment that sets tanlangan to null to show no selection.
  const tanlov = { variantlar: HOLATLAR, tanlangan: holat, onTanla: setHolat };
  // Two samples hold edge values. The second date range is reversed, from 14 March to 2 March, and
  // its empty handler keeps it so. The cash warning gets a balance of 10,000,000 tiyin and a sum
  // of 15,000,000, which would leave the till 5,000,000 below zero.
  return (
    <Namunalar>
      <Namuna nom="Chiplar">
        <Chiplar {...tanlov} ochiqmi={(kalit) => kalit !== "yopiq"} />
      </Namuna>
      <Namuna nom="SegmentTanlov, UrguSegment">
        <SegmentTanlov {...tanlov} />
        <SegmentTanlov {...tanlov} katta />
        <SegmentTanlov {...tanlov} katta tanlangan={null} />
        <UrguSegment {...tanlov} />
      </Namuna>
      <Namuna nom="Tablar">
        <Tablar variantlar={FERMALAR} tanlangan={ferma} onTanla={setFerma} onYop={hech} onUzoq={hech} />
        <Tablar {...tanlov} yumshoq />
      </Namuna>
      <Namuna nom="Ulagich, BelgiKatak, QidiruvMaydon">
        <View style={{ flexDirection: "row", alignItems: "center", gap: 24, paddingHorizontal: 8 }}>
          <Ulagich qiymat={rozi} onChange={setRozi} yorliq="Eslatma" />
          <Ulagich qiymat={!rozi} onChange={hech} yorliq="Oʻchiq" />
          <Ulagich qiymat onChange={hech} nofaol yorliq="Yopiq" />
        </View>
        <BelgiKatak belgilangan={rozi} onChange={setRozi}>
          <RozilikMatni />
        </BelgiKatak>
        <QidiruvMaydon qiymat={matn} onChange={setMatn} />
        <QidiruvMaydon qiymat="" onChange={hech} />
      </Namuna>
      <Namuna nom="DavrOraligiMaydon">
        <DavrOraligiMaydon
          dan={davr.dan}
          gacha={davr.gacha}
          bugun="2025-03-20"
          onChange={(dan, gacha) => setDavr({ dan, gacha })}
        />
        <DavrOraligiMaydon dan="2025-03-14" gacha="2025-03-02" bugun="2025-03-20" onChange={hech} />
      </Namuna>
      <Namuna nom="HisobKarta, KassaMinusOgohi">
        <HisobKarta sarlavha="Jami" qiymat="1 234 567 890 soʻm" belgi="money.cash-stack" katta />
        <HisobKarta sarlavha="Tannarx" qiymat="38 500 soʻm" belgi="🥚" fon="oq" tushuntirish="Izoh" />
        <KassaMinusOgohi
          kassalar={[{ id: "k", qoldiqTiyin: 10_000_000 }]}
          kassaId="k"
          summaTiyin={15_000_000}
        />
      </Namuna>
    </Namunalar>
  );
}
