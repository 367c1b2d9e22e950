/*
 * Opens a date picker at once and shows the chosen date on the button that reopens it.
 */
import { useState } from "react";
import { Namunalar } from "@/ui/gallery/namuna";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";

export default function SanaTanlagichNamunasi() {
  const [korinadi, setKorinadi] = useState(true);
  // Lies inside the allowed range of 10 February to 25 March, which crosses a month border and
  // runs five days past bugun.
  const [sana, setSana] = useState("2025-03-05");
  return (
    <Namunalar>
      <AsosiyTugma matn={sana} onPress={() => setKorinadi(true)} />
      <SanaTanlagich
        korinadi={korinadi}
        sarlavha="Toʻlov muddati"
        qiymat={sana}
        bugun="2025-03-20"
        engErta="2025-02-10"
        engKech="2025-03-25"
        onTanla={setSana}
        onYop={() => setKorinadi(false)}
      />
    </Namunalar>
  );
}
