/*
 * Turns a list of actions into one round-dots button. An empty list draws nothing, a single action
 * is wired straight to the button, and two or more go through a choice sheet whose open state
 * lives here. The sheet hands back only an id, which is looked up in the list again to run the
 * action.
 */
import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH } from "@/ui/theme/tokenlar";
import { Glif } from "./Glif";
import { TanlovOynasi } from "./TanlovOynasi";

/**
 * Everything but onPress is copied into the sheet's options; the handler stays here and is found
 * again by id.
 */
export interface BoshqaAmal {
  /** Unique in its list. */
  id: string;
  matn: string;
  belgi?: IkonkaId;
  izoh?: string;
  onPress: () => void;
}

/**
 * Serves as the sheet's default title and as the button's spoken name when there are several
 * actions. A custom sarlavha changes only the sheet.
 */
const SARLAVHA = "Boshqa amallar";

/** What else a page can do, at the end of its title row: a lone action runs at once, several open a sheet. */
export function BoshqaAmallar({
  amallar,
  sarlavha = SARLAVHA,
}: {
  amallar: BoshqaAmal[];
  sarlavha?: string;
}) {
  const { r, u } = useTema();
  const [oyna, setOyna] = useState(false);
  const [birinchi] = amallar;
  if (!birinchi) return null;
  const yolgiz = amallar.length === 1;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-label={yolgiz ? birinchi.matn : SARLAVHA}
        onPress={yolgiz ? birinchi.onPress : () => setOyna(true)}
        style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
      >
        <Glif nom="dots-horizontal-circle-outline" olcham={28} rang={r.matn} />
      </Pressable>
      {!yolgiz && (
        <TanlovOynasi
          korinadi={oyna}
          sarlavha={sarlavha}
          variantlar={amallar.map(({ id, matn, belgi, izoh }) => ({ id, matn, belgi, izoh }))}
          tanlangan={null}
          onTanla={(id) => {
            // The sheet is told to close before the action runs, so an action that opens something
            // else doesn't leave this state open behind it. With a repeated id, find would run the
            // first match.
            setOyna(false);
            amallar.find((amal) => amal.id === id)?.onPress();
          }}
          onYop={() => setOyna(false)}
        />
      )}
    </>
  );
}

const uslub = StyleSheet.create({
  tugma: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
});
