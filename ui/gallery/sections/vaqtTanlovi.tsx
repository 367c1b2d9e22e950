/*
 * Puts the time, date and period pickers and the action menu on one gallery page. The choices live
 * here as state and go down as props, and the pickers hand a new choice back through the setters,
 * so samples that read the same state change together. Today is a constant, so the dates passed
 * down do not move with the clock.
 */
import { useState } from "react";
import { View } from "react-native";
import { DavrChip } from "@/ui/forms/DavrChip";
import { DavrTanlov } from "@/ui/forms/DavrTanlov";
import { SoatTanlov } from "@/ui/forms/SoatTanlov";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { VazifaKalendar } from "@/ui/forms/VazifaKalendar";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";

const BUGUN = "2026-03-14";
/**
 * The arrival is 22 days before BUGUN: 8 left in February and 14 in March.
 */
const PARTIYA = { id: "p", kod: "BR-24", kelganSana: "2026-02-20", jojaYoshiKun: 1 };
const hech = () => {};

export default function VaqtTanlovi() {
  const [soat, setSoat] = useState("12:00");
  // The first DavrChip and DavrTanlov both read this, so a choice in one shows in the other. The
  // second chip stays at 2019-09 but writes here too.
  const [davr, setDavr] = useState("2026-03");
  const [kun, setKun] = useState(BUGUN);
  const [kalendar, setKalendar] = useState(false);
  const [amal, setAmal] = useState("—");
  // Built once because two of the menus list it; the first menu gets an empty list.
  const ozgartir = { id: "nom", matn: "Nomini o'zgartirish", onPress: () => setAmal("nom") };
  return (
    <Namunalar>
      <Namuna nom="SoatTanlov: bugun 10:20">
        <SoatTanlov qiymat={soat} onTanla={setSoat} chegara="10:20" />
      </Namuna>
      <Namuna nom="SoatTanlov: boshqa soat">
        <SoatTanlov qiymat="07:10" onTanla={hech} />
      </Namuna>
      <Namuna nom="VazifaKalendar">
        <TanlovChip tanlangan matn={kun} onPress={() => setKalendar(true)} />
        <VazifaKalendar
          korinadi={kalendar}
          bugun={BUGUN}
          qiymat={kun}
          partiya={PARTIYA}
          onTanla={setKun}
          onYop={() => setKalendar(false)}
        />
      </Namuna>
      <Namuna nom="DavrChip, DavrTanlov">
        <DavrChip bugun={BUGUN} davr={davr} onTanla={setDavr} />
        <DavrChip bugun={BUGUN} davr="2019-09" onTanla={setDavr} />
        <DavrTanlov bugun={BUGUN} davr={davr} onTanla={setDavr} />
      </Namuna>
      <Namuna nom={`BoshqaAmallar: ${amal}`}>
        <View style={{ flexDirection: "row" }}>
          <BoshqaAmallar amallar={[]} />
          <BoshqaAmallar amallar={[ozgartir]} />
          <BoshqaAmallar
            amallar={[
              { id: "kochir", matn: "Ko'chirish", izoh: "Boshqa xonaga", onPress: () => setAmal("kochir") },
              ozgartir,
            ]}
          />
        </View>
      </Namuna>
    </Namunalar>
  );
}
