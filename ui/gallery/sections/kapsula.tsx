/*
 * Shows toasts in two ways: a fixed column of prepared ones, each passed through a store of its
 * own to get the form the view expects, and live ones that the buttons send through the shared
 * kapsulaKorsat. The sheet holds a button with the same action, so a toast can also be raised
 * while a sheet is open.
 */
import { useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Varaq } from "@/ui/kit/Varaq";
import { useTema } from "@/ui/theme/tema";
import { kapsulaDokonYarat, kapsulaKorsat } from "@/ui/toast/dokon";
import { KapsulaKorinishi } from "@/ui/toast/KapsulaKorinishi";
import { KapsulaQatlam } from "@/ui/toast/KapsulaQatlam";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import type { Kapsula } from "@/ui/toast/turlar";

/**
 * Non-breaking spaces keep the digit groups together, so a narrow toast can't split the sum over
 * two lines.
 */
const pul = "12\u00a0500\u00a0000 so'm";
const namunalar: Kapsula[] = [
  saqlashKapsulasi({ bolim: "Partiya", qisqa: "yaratildi" }),
  saqlashKapsulasi({ bolim: "Suv", qiymat: "120 l" }),
  saqlashKapsulasi({ bolim: "Savdo", qisqa: "Sherzod Abdullayev do'koni", qiymat: pul }),
  { turi: "yuborildi", qiymat: pul },
  { turi: "yuborildi", kontekst: "3 ta yozuv" },
  saqlashKapsulasi({ bolim: "Suv", navbatda: true }),
  saqlashKapsulasi({ bolim: "Yem", navbatda: true, qiymat: "+1 250 kg" }),
  saqlashKapsulasi({ bolim: "Yem", navbatda: true, holat: "XATO", qiymat: "350 kg" }),
  saqlashKapsulasi({
    bolim: "Yem",
    qiymat: "1 250 kg",
    ogoh: [
      "Omborda yem yetmadi: 350 kg kam",
      "Bugungi yem normadan 12 % ko'p — xonadagi oxurlarni tekshiring",
    ],
  }),
];

/** The toast as the store makes it of a request. */
function joriy(kapsula: Kapsula) {
  // A new store for each call, so the samples can't queue behind or replace one another. Its
  // surroundings are all stubs, which makes the result the same on each render.
  const dokon = kapsulaDokonYarat({
    variant: "teshik",
    platforma: "android",
    // A clock that stands still, so nothing in the toast depends on when it was made.
    hozir: () => 0,
    kamHarakat: () => true,
    titra: () => {},
    // Never runs the callback and returns a cancel function that does nothing, so no timeout can
    // take the toast away.
    taymerQoy: () => () => {},
  });
  dokon.korsat(kapsula);
  // Read straight after korsat: the assertion relies on an empty store making the toast current at
  // once, not in a later tick.
  return dokon.holat().joriy!;
}

export default function Kapsulalar() {
  const { u } = useTema();
  const { width } = useWindowDimensions();
  const [varaq, setVaraq] = useState(false);
  const saqla = () => kapsulaKorsat(saqlashKapsulasi({ bolim: "Suv", qiymat: "120 l" }));
  // The toasts are placed by tepa and not by layout: 66 apart from 8, so the third sits at 8 + 2 ×
  // 66 = 140. The automatic top margin pushes the buttons to the bottom, away from them.
  // KapsulaQatlam comes last, since later siblings are drawn over earlier ones.
  return (
    <View style={u.ekran}>
      {namunalar.map((kapsula, i) => (
        <KapsulaKorinishi
          key={kapsula.kontekst ?? i}
          k={joriy(kapsula)}
          variant="teshik"
          ekranEni={width}
          tepa={8 + i * 66}
          halqaMarkaz={-6}
          kamHarakat
          onYop={() => {}}
        />
      ))}
      <View style={{ marginTop: "auto", flexDirection: "row", padding: 16, gap: 8 }}>
        <AsosiyTugma matn="Saqla" onPress={saqla} />
        <AsosiyTugma matn="Varaq" onPress={() => setVaraq(true)} />
      </View>
      <Varaq korinadi={varaq} onYop={() => setVaraq(false)} sarlavha="Suv">
        <AsosiyTugma matn="Varaqda saqla" onPress={saqla} />
      </Varaq>
      <KapsulaQatlam />
    </View>
  );
}
