/*
 * Shows the controls for choosing a batch or a farm, together with the cards that appear around
 * such a choice. One boolean drives both the first two radio rows and the two chips: one of each
 * pair reads it directly and the other reads its negation, so exactly one of a pair is selected.
 * The remaining rows have a fixed state and ignore presses.
 */
import { useState } from "react";
import { View } from "react-native";
import { PartiyaYoqKarta } from "@/ui/batches/PartiyaYoqKarta";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { AxborotKarta } from "@/ui/kit/AxborotKarta";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Karta } from "@/ui/kit/Karta";
import { RadioQator } from "@/ui/kit/RadioQator";
import { XojalikChip } from "@/ui/kit/XojalikChip";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const hech = () => {};
/**
 * Ids are the positions as text, "0" to "2", so reordering the names also moves the ids. The names
 * include a long one and put 2 before 10, which plain text sorting would reverse.
 */
const XONALAR = ["2-xona", "Qoʻshimcha bino, 2-qavat", "10-xona"].map((nom, i) => ({ id: String(i), nom }));

export default function PartiyaTanlovi() {
  const [on, setOn] = useState(true);
  const { u } = useTema();
  // Flips the choice instead of setting it, so pressing the row that is already selected moves the
  // selection to its neighbour, and the chips follow.
  const bos = () => setOn(!on);
  // The refresh handler of the first PartiyaYoqKarta returns a promise that resolves after 1000
  // ms, long enough to see the card while it waits. The second card gets rooms but no refresh
  // handler.
  return (
    <Namunalar>
      <Namuna nom="RadioQator, AxborotKarta">
        <Karta style={{ paddingHorizontal: 0, paddingVertical: 0, overflow: "hidden" }}>
          <RadioQator birinchi sarlavha="B-026 · 1-xona" ostki="Broyler · 12-kun" on={on} onPress={bos} />
          <RadioQator birinchi={false} sarlavha="T-03" ostki="Poda · 210-kun" on={!on} onPress={bos} />
          <RadioQator birinchi={false} sarlavha="B-025" ostki="Broyler" on nofaol onPress={hech} />
          <RadioQator
            birinchi={false}
            sarlavha="B-019 · Yangi binoning ikkinchi qavatidagi katta xona"
            ostki="Yopilgan — tanlab bo'lmaydi"
            on={false}
            yopilgan
            onPress={hech}
          />
        </Karta>
        <AxborotKarta>
          <Text style={u.matn}>
            Partiya tanlandi — <Text style={u.matnQalin}>«Partiyalar › Ko'rish»</Text> ruxsati o'zi yoqildi.
          </Text>
        </AxborotKarta>
      </Namuna>
      <Namuna nom="XojalikChip, ChetTugma">
        <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 8 }}>
          <XojalikChip matn="Oltin tuxum" on={on} onPress={bos} />
          <XojalikChip matn="Qoʻqon parrandachilik xoʻjaligi va yem zavodi" on={!on} onPress={bos} />
        </View>
        <ChetTugma matn="Ruxsatlarni ochish" ikonka="shield-account-outline" onPress={hech} />
      </Namuna>
      <Namuna nom="PartiyaYoqKarta">
        <PartiyaYoqKarta
          holat="yopiq"
          boshXonalar={null}
          onYangila={() => new Promise((hal) => setTimeout(hal, 1000))}
        />
        <PartiyaYoqKarta holat="yoq" boshXonalar={XONALAR} />
      </Namuna>
    </Namunalar>
  );
}
