/*
 * Shows a money page whose body is one long client list, with buttons that open four sheets over
 * it. One state value holds the name of the open sheet or null, so at most one sheet is visible,
 * and a second one holds the picked client id, which the three picker sheets share. A button sets
 * the name, and closing, picking or confirming puts it back to null. The page passes its own
 * scroll props to the list through a render function, so the list does the scrolling.
 */
import { useState } from "react";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { PulTanlovVaragi, type PulTanlovVarianti } from "@/ui/money/PulTanlovVaragi";
import { PulVaraq } from "@/ui/money/PulVaraq";
import { pulV2O } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";

const ISMLAR = ["Botir Karimov", "Toʻychi Ergashev", "Abdurahmonov Muhammadyusuf Abdulvohid oʻgʻli"];
/**
 * Ids depend on the index alone, so a shorter list repeats the first ids of a longer one. Index 3
 * gives id "m3", name "Botir Karimov 4" (3 % 3 = 0) and the note "Qarzi 3 450 000 soʻm"; indexes 0
 * to 2 get a null note.
 */
const mijozlar = (soni: number): PulTanlovVarianti[] =>
  Array.from({ length: soni }, (_, i) => ({
    id: `m${i}`,
    nom: `${ISMLAR[i % ISMLAR.length]} ${i + 1}`,
    izoh: i % 4 === 3 ? `Qarzi ${i} 450 000 soʻm` : null,
    ikonka: "person-outline",
  }));
/**
 * Built once at load, so the page list and the large sheet read the same array on each render.
 */
const MIJOZLAR = mijozlar(500);
/**
 * Each string is button label, React key and sheet identity at once. The const assertion turns
 * them into a union type, so a misspelt name in a comparison fails to compile.
 */
const VARAQLAR = ["500 ta mijoz", "6 ta mijoz", "Mijoz yoʻq", "Katta varaq"] as const;

/** A page whose body is the screen's own list, and the sheets. */
export default function PulRoyxat() {
  const [ochiq, setOchiq] = useState<(typeof VARAQLAR)[number] | null>(null);
  // "m3" exists in both the 500 and the 6 client lists, so both open with a chosen row, and it is
  // the first row with a debt note.
  const [tanlangan, setTanlangan] = useState("m3");
  const yop = () => setOchiq(null);
  // Builds the props that the three picker sheets have in common. The tall sheet is not a picker
  // and compares its own name with the state.
  const varaq = (nom: (typeof VARAQLAR)[number], variantlar: PulTanlovVarianti[]) => ({
    korinadi: ochiq === nom,
    sarlavha: "Mijoz",
    variantlar,
    tanlangan,
    onYop: yop,
    // Stores the choice before closing; React batches both updates, so the sheet closes with the
    // new id already in place.
    onTanla: (id: string) => {
      setTanlangan(id);
      yop();
    },
    yangi: { matn: "Yangi mijoz", onPress: yop },
  });
  return (
    <>
      <PulSahifa
        sarlavha={
          <PulFormaSarlavha orqa={{ matn: "Pul boʻlimlari", onPress: yop }} sarlavha="Mijozlar qarzi" />
        }
        royxat={(xususiyatlar) => (
          <UzunRoyxat
            {...xususiyatlar}
            karta
            yon={pulV2O.karta.padH}
            bolimlar={[{ kalit: "mijozlar", qatorlar: MIJOZLAR }]}
            kalit={(m) => m.id}
            chiz={(m, { birinchi }) => (
              <PulHujjatQatori birinchi={birinchi} nom={m.nom} izoh={m.izoh} summa="45 000" ikonka="person" />
            )}
          />
        )}
      >
        {VARAQLAR.map((nom) => (
          <PulCta key={nom} ikkilamchi matn={nom} onPress={() => setOchiq(nom)} />
        ))}
      </PulSahifa>
      <PulTanlovVaragi {...varaq("500 ta mijoz", MIJOZLAR)} />
      <PulTanlovVaragi {...varaq("6 ta mijoz", mijozlar(6))} />
      <PulTanlovVaragi {...varaq("Mijoz yoʻq", [])} ikkinchiAmal={{ matn: "Barchasi", onPress: yop }} />
      <PulVaraq
        korinadi={ochiq === "Katta varaq"}
        balandlik="katta"
        aylanma
        sarlavha="Toʻlovni tasdiqlang"
        ostSarlavha="5 mart 2024"
        onYop={yop}
        pastki={<PulCta matn="Tasdiqlash" onPress={yop} />}
      >
        <PulGuruhKarta>
          {MIJOZLAR.slice(0, 20).map((m, i) => (
            <PulHujjatQatori
              key={m.id}
              birinchi={i === 0}
              nom={m.nom}
              izoh={m.izoh}
              summa="45 000"
              ikonka="person"
            />
          ))}
        </PulGuruhKarta>
      </PulVaraq>
    </>
  );
}
