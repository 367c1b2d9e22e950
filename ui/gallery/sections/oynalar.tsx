/*
 * Opens sheets, pickers and confirmations from a list of buttons and logs what they report. One
 * state holds the name of the open window, and each window compares it with its own name, so
 * opening one closes the other. Choices go through one function that logs and closes;
 * confirmations wait on a simulated request first, and then close, show an error or fail. The
 * sign-out flow comes from its own hook, which supplies the sheet drawn at the end.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { chiqishOldiSanagichQosh } from "@/data/session/chiqishOldi";
import { vaqt } from "@/platform/vaqt";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KopTanlovOynasi } from "@/ui/kit/KopTanlovOynasi";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const ISMLAR = ["Botir Karimov", "Toʻychi Ergashev", "Abdurahmonov Muhammadyusuf Abdulvohid oʻgʻli"];

/**
 * Names repeat in turn and the number after them tells the rows apart; each fourth row has a debt
 * line. Index 3 gives id "m3", the first name again with 4 after it, and "Qarzi 3 450 000 soʻm".
 */
const mijozlar = (soni: number): TanlovVarianti[] =>
  Array.from({ length: soni }, (_, i) => ({
    id: `m${i}`,
    matn: `${ISMLAR[i % ISMLAR.length]} ${i + 1}`,
    izoh: i % 4 === 3 ? `Qarzi ${i} 450 000 soʻm` : null,
    ikonka: "account",
  }));
const FERMALAR: TanlovVarianti[] = [
  { id: "f1", matn: "Oltin tuxum", izoh: "Fargʻona", belgi: "revavez.hen.hero" },
  { id: "f2", matn: "Qoʻqon parrandachilik xoʻjaligi", izoh: "Qoʻqon", belgi: "chick" },
  { id: "f3", matn: "Chust inkubator", belgi: "egg.cracking" },
];

/**
 * as const turns the captions into a union type, so a window that asks for a name missing from
 * this list doesn't compile. The order here is the order of the buttons.
 */
const OYNALAR = [
  "Varaq",
  "Katta varaq",
  "Tanlov",
  "500 ta tanlov",
  "Bo'sh tanlov",
  "Ko'p tanlov",
  "Tasdiq",
  "Xavfli tasdiq",
  "Varaqli tasdiq",
] as const;

/** Each window behind a button. What was chosen or confirmed is written at the top. */
export default function Oynalar() {
  const { u } = useTema();
  const [ochiq, setOchiq] = useState<(typeof OYNALAR)[number] | null>(null);
  const [natija, setNatija] = useState<string[]>([]);
  const [xato, setXato] = useState<string | null>(null);
  // Also clears the error, or the dangerous confirmation would open next time with the message of
  // its last attempt.
  const yop = () => {
    setOchiq(null);
    setXato(null);
  };
  // Appends through the updater form, because it is also called from callbacks that may have been
  // created in an earlier render and would otherwise write over newer entries.
  const yoz = (matn: string) => setNatija((eski) => [...eski, matn]);
  const chiqish = useOflaynChiqish(() => yoz("chiqdi"));
  useEffect(() => tarmoqKuzatuvniUla(), []);
  // Registers a counter that answers 3, so the sign-out flow has a number above zero to work with.
  // What the call returns serves as the cleanup when the page goes away.
  useEffect(() => chiqishOldiSanagichQosh(() => 3), []);
  const tanla = (matn: string) => {
    yoz(matn);
    yop();
  };
  // Stands in for a slow request. The body of the promise runs at once, so "yuborildi" is logged
  // on the press itself, while the promise resolves only when the timer fires; in between, the
  // window can show that it is busy. It never rejects by itself.
  const sekin = () =>
    new Promise<void>((tugat) => {
      yoz("yuborildi");
      vaqt.taymer(tugat, 600);
    });
  // Spread into a window, this ties its visibility and closing to the shared state.
  const oyna = (nom: (typeof OYNALAR)[number]) => ({ korinadi: ochiq === nom, onYop: yop });
  // The same for confirmations, which take onBekor in place of onYop. It covers cancelling only;
  // what happens after confirming is up to each onTasdiq.
  const tasdiq = (nom: (typeof OYNALAR)[number]) => ({ korinadi: ochiq === nom, onBekor: yop });

  // The three confirmations end differently after the wait: "Tasdiq" closes, "Xavfli tasdiq" sets
  // the error and stays open, and "Varaqli tasdiq" rejects, so the window itself has to deal with
  // a failed promise. In the multiple picker the chosen list includes "yopilgan", an id that
  // FERMALAR doesn't have, which shows what becomes of a choice with no row. Its result is logged
  // as joined ids, such as "f1+f3".
  return (
    <Namunalar>
      <Text style={u.matn}>Natija: {natija.join(" · ")}</Text>
      <Namuna nom="Oynalar">
        {OYNALAR.map((nom) => (
          <AsosiyTugma key={nom} matn={nom} onPress={() => setOchiq(nom)} />
        ))}
        <AsosiyTugma matn="Chiqish" onPress={() => chiqish.boshla(() => yoz("so'raldi"))} />
      </Namuna>

      <Varaq {...oyna("Varaq")} sarlavha="Yem sarfi" ostki="Ko'rinmaydi">
        <Text style={u.matn}>Bir kunlik yem bosh soniga bo'linadi va norma bilan solishtiriladi.</Text>
      </Varaq>
      <Varaq
        {...oyna("Katta varaq")}
        katta
        sarlavha="Qoʻqon parrandachilik xoʻjaligi"
        ostki="3 ta bino, 48 000 bosh"
        cta={<AsosiyTugma matn="Tushunarli" onPress={yop} />}
      >
        <View style={u.karta}>
          <Text style={u.matn}>Oltin tuxum</Text>
        </View>
      </Varaq>

      <TanlovOynasi
        {...oyna("Tanlov")}
        sarlavha="Xo'jalikni tanlang"
        variantlar={FERMALAR}
        tanlangan="f2"
        onTanla={tanla}
        amal={{ matn: "Yangi xo'jalik", onPress: () => tanla("yangi") }}
      />
      <TanlovOynasi
        {...oyna("500 ta tanlov")}
        sarlavha="Mijozni tanlang"
        variantlar={mijozlar(500)}
        tanlangan="m1"
        onTanla={tanla}
        amal={{ matn: "Yangi mijoz", onPress: () => tanla("yangi") }}
      />
      <TanlovOynasi
        {...oyna("Bo'sh tanlov")}
        sarlavha="Mahsulotni tanlang"
        variantlar={[]}
        tanlangan={null}
        onTanla={tanla}
        amal={{ matn: "Yangi mahsulot", onPress: () => tanla("yangi") }}
      />
      <KopTanlovOynasi
        {...oyna("Ko'p tanlov")}
        sarlavha="Xo'jaliklar"
        ostki="Xodim qaysi xo'jaliklarda ishlaydi"
        variantlar={FERMALAR}
        tanlangan={["f3", "yopilgan"]}
        onTanla={(idlar) => tanla(idlar.join("+"))}
        pastIzoh="Ega barcha xo'jaliklarni ko'radi"
      />

      <TasdiqOynasi
        {...tasdiq("Tasdiq")}
        amal="Partiyani boshqa binoga ko'chirish"
        qatorlar={[
          { belgi: "revavez.hen.hero", sarlavha: "Partiya", qiymat: "Tuxumdor 4-partiya, 5 980 bosh" },
          { belgi: "📅", sarlavha: "Sana", qiymat: "2026-03-14" },
          { belgi: "money.bag", sarlavha: "Summa", qiymat: "1 234 567 890 soʻm" },
        ]}
        onTasdiq={() => sekin().then(yop)}
      />
      <TasdiqOynasi
        {...tasdiq("Xavfli tasdiq")}
        amal="Yozuvni bekor qilish"
        tasdiqMatni="Bekor qilinsin"
        bekorMatni="Yo'q, qolsin"
        xavfli
        qatorlar={[{ belgi: "egg.single", sarlavha: "Yozuv", qiymat: "12 480 dona tuxum" }]}
        xato={xato}
        onTasdiq={() => sekin().then(() => setXato("Bu kun yopilgan — yozuv o'zgarmaydi"))}
      />
      <TasdiqOynasi
        {...tasdiq("Varaqli tasdiq")}
        amal="Chiqasizmi?"
        varaq={{ ikonka: "logout", ostki: "Botir Karimov", izoh: "Qayta kirish uchun parol kerak bo'ladi." }}
        qatorlar={[{ belgi: "egg.single", sarlavha: "Ko'rinmaydi", qiymat: "-" }]}
        onTasdiq={() => sekin().then(() => Promise.reject(new Error("kutilmagan")))}
      />
      {chiqish.varaq}
    </Namunalar>
  );
}
