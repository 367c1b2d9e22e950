/*
 * Shows the range calendar over a fixed span of dates, opened at the start. The button prints the
 * current range as JSON, so a choice can be checked at a glance, and opens the calendar again.
 */
import { useState } from "react";
import type { TanlanganDavr } from "@/domain/core/turlar";
import { Namunalar } from "@/ui/gallery/namuna";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { OraliqKalendar } from "@/ui/page/OraliqKalendar";

/** A flock of two years. */
export default function OraliqKalendarNamunasi() {
  const [korinadi, setKorinadi] = useState(true);
  const [davr, setDavr] = useState<TanlanganDavr>({ tur: "oraliq", dan: "2025-03-05", gacha: "2025-03-17" });
  // Fixed dates keep the sample the same on any day. yoshMatn ignores the range and gives one text
  // for all.
  return (
    <Namunalar>
      <AsosiyTugma matn={JSON.stringify(davr)} onPress={() => setKorinadi(true)} />
      <OraliqKalendar
        korinadi={korinadi}
        davr={davr}
        boshi="2023-03-14"
        bugun="2025-03-20"
        kod="B-7"
        yoshMatn={() => "12–24 kunlik"}
        onTanla={(yangi) => {
          // Choosing both stores the range and closes; onYop closes only, so the earlier range
          // stays.
          setDavr(yangi);
          setKorinadi(false);
        }}
        onYop={() => setKorinadi(false)}
      />
    </Namunalar>
  );
}
