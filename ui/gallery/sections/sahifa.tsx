/*
 * Lists sample pages by name and opens the chosen one through the app's own navigation, so that
 * headers, back buttons and scrolling run inside a real screen frame. The root screen stores the
 * picked name in state and then navigates; the render callback draws the list for the root route
 * and looks the name up in the page table for other routes. Everything sits under a session and an
 * app context with fixed values, so the header has known data to read.
 */
import { type ReactNode, useState } from "react";
import { SessiyaKonteksti, useSessiya } from "@/data/session/turlar";
import { IlovaKonteksti, type IlovaQiymati } from "@/data/today/ilova";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { JoriyEkran, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { Yuklash } from "@/ui/page/Yuklash";

const hech = () => {};
/**
 * The cast through unknown turns off the type check, so a field left out here reads as undefined.
 * The three empty objects give the task list a length of 3 and nothing more.
 */
const bugun = {
  data: { sana: "2026-03-14", birliklar: [], vazifalar: [{}, {}, {}], demo: true },
  yangila: hech,
} as unknown as IlovaQiymati;

/**
 * Counts from 1, so sonlar(3) is [1, 2, 3]. Qatorlar depends on this when it marks i === 1 as the
 * first row.
 */
const sonlar = (soni: number) => Array.from({ length: soni }, (_, i) => i + 1);
const BIRLIKLAR = ["7-xona", "8-xona", "Qoʻrgʻontepa 12-xona", "Inkubator", "Ona poda"];

/**
 * Names repeat after five rows, and the number keeps the titles distinct. Row 1 reads "1. 8-xona"
 * with "1241 kg", and row 5 wraps round to "5. 7-xona".
 */
function Qatorlar({ soni }: { soni: number }) {
  return (
    <GuruhKarta>
      {sonlar(soni).map((i) => (
        <GuruhQatori
          key={i}
          birinchi={i === 1}
          ikonka="home-outline"
          sarlavha={`${i}. ${BIRLIKLAR[i % BIRLIKLAR.length]}`}
          izoh="12 480 bosh, 23-kun"
          qiymat={`${1240 + i} kg`}
        />
      ))}
    </GuruhKarta>
  );
}

function Maydonlar({ soni }: { soni: number }) {
  // Holds the texts by field number and starts empty; an untouched field falls back to an empty
  // string, which keeps the input controlled from its first render.
  const [matnlar, setMatnlar] = useState<Record<number, string>>({});
  return sonlar(soni).map((i) => (
    <MatnMaydon
      key={i}
      sarlavha={`Maydon ${i}`}
      qiymat={matnlar[i] ?? ""}
      onChange={(matn) => setMatnlar({ ...matnlar, [i]: matn })}
    />
  ));
}

/**
 * One element shared by several pages. This is fine because a React element is an immutable
 * description, and each page mounts its own button from it.
 */
const saqla = <AsosiyTugma matn="Saqlash" onPress={hech} />;

/**
 * Section lengths run from 1 to 5: day 1 has 2 rows, day 4 has 5, and day 5 drops to 1 because 5 %
 * 5 is 0. The twelve days hold 35 rows together.
 */
const KUNLAR = sonlar(12).map((kun) => ({
  kalit: `${kun}`,
  sarlavha: `${kun}-mart`,
  qatorlar: sonlar(1 + (kun % 5)),
}));

/** One page for each shape that the frame takes. */
const SAHIFALAR: Record<string, () => ReactNode> = {
  "Ichki, qisqa": () => (
    <Sahifa ichki sarlavha="Partiya">
      <Qatorlar soni={3} />
    </Sahifa>
  ),
  "Biroz uzun": () => (
    <Sahifa ichki sarlavha="Yem va ombor" cta={saqla}>
      <Qatorlar soni={4} />
      <Maydonlar soni={4} />
    </Sahifa>
  ),
  "Uzun sarlavha": () => (
    <Sahifa ichki header="xojalik" sarlavha="Qoʻrgʻontepa parrandachilik xoʻjaligi 12-xonadagi partiya">
      <Qatorlar soni={30} />
    </Sahifa>
  ),
  Forma: () => (
    <Sahifa ichki sarlavha="Partiyani yopish" orqaTur="bekor" orqaMatn="Bekor" kunChipiYoq cta={saqla}>
      <Maydonlar soni={6} />
    </Sahifa>
  ),
  "Uzun forma": () => (
    <Sahifa ichki brendsiz sarlavha="Kunlik qayd" cta={saqla} ctaYopishgan>
      <Maydonlar soni={14} />
    </Sahifa>
  ),
  "Katta sarlavha": () => (
    <Sahifa
      ichki
      kattaSarlavha
      yigilganSarlavha
      oddiyScroll
      sarlavha="Mijozlar"
      ostki="24 ta mijoz, 3 tasi qarzdor"
      orqaMatn="Savdo"
      ongHavola={{ matn: "Tahrirlash", onPress: hech }}
      yangilash={{ band: false, onYangila: hech }}
    >
      <Qatorlar soni={30} />
    </Sahifa>
  ),
  "Logo oʻrtada": () => (
    <Sahifa header="logo" sarlavha="Pul">
      <Qatorlar soni={9} />
    </Sahifa>
  ),
  "Chip tepada": () => (
    <Sahifa header="markaz" sarlavha="Hisobotlar" ostki="Barcha partiyalar boʻyicha" ixcham>
      <Qatorlar soni={4} />
    </Sahifa>
  ),
  Kundalik: () => (
    <Sahifa kundalikMaket sarlavha="Bugun">
      <Qatorlar soni={5} />
    </Sahifa>
  ),
  "Uzun roʻyxat": () => (
    <Sahifa ichki scroll={false} tortish={async () => {}} sarlavha="Hodisalar">
      <UzunRoyxat
        karta
        bolimlar={KUNLAR}
        kalit={String}
        boshi={<Qatorlar soni={2} />}
        chiz={(i, { birinchi }) => (
          <GuruhQatori birinchi={birinchi} ikonka="egg-outline" sarlavha={`Hodisa ${i}`} onPress={hech} />
        )}
        oxiri={<YanaYuklash kursor="2" yana={hech} band={false} xato="Server javob bermadi" />}
      />
    </Sahifa>
  ),
  // The three loading entries use one component. A null xato shows it while waiting, and a string
  // shows it after a failure, with the retry handler passed in both cases.
  Yuklanmoqda: () => <Yuklash sarlavha="Partiya" xato={null} qayta={hech} />,
  "Roʻyxat yuklanmoqda": () => <Yuklash skelet sarlavha="Savdo hujjati" xato={null} qayta={hech} />,
  "Yuklash xatosi": () => <Yuklash sarlavha="Partiya" xato="Bu partiya oʻchirilgan" qayta={hech} />,
};

function Ildiz({ tanla }: { tanla: (nom: string) => void }) {
  const { och } = useNavAmallar();
  // The name is stored before the navigation call, since the new screen finds its page by that
  // name. The route itself is the same for each sample; it just has to differ from "ildiz".
  const bosildi = (nom: string) => {
    tanla(nom);
    och({ nom: "podalar" } as EkranMarshruti);
  };
  return (
    <Sahifa sarlavha="Sahifalar">
      <GuruhKarta>
        {Object.keys(SAHIFALAR).map((nom, i) => (
          <GuruhQatori key={nom} birinchi={i === 0} sarlavha={nom} onPress={() => bosildi(nom)} />
        ))}
      </GuruhKarta>
    </Sahifa>
  );
}

/**
 * The state lives above JoriyEkran because the root screen writes it and the other screens read
 * it. The session is copied with only the permissions of men replaced, and men stays empty when
 * nobody is signed in. A name without an entry in SAHIFALAR draws nothing, as the optional call
 * gives undefined.
 */
export default function Sahifalar() {
  const sessiya = useSessiya();
  const [nom, setNom] = useState("");
  // Counts the automatic tasks in the bell
  const men = sessiya.men && { ...sessiya.men, ruxsatlar: ["vazifa.yozish" as const] };
  return (
    <SessiyaKonteksti value={{ ...sessiya, men }}>
      <IlovaKonteksti value={bugun}>
        <JoriyEkran chiz={(m) => (m.nom === "ildiz" ? <Ildiz tanla={setNom} /> : SAHIFALAR[nom]?.())} />
      </IlovaKonteksti>
    </SessiyaKonteksti>
  );
}
