/*
 * Connects the route names of the money section with the screens they open. The type declaration
 * says which parameters a route carries, and the object below turns those parameters into a
 * component. The two are separate lists, so a new route with parameters needs an entry in both.
 * The screens move between each other by these names, through och and almashtir, and don't import
 * one another for it.
 */
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { marshrutNomi } from "@/ui/nav/nomlar";
import { BoshlangichQoldiq } from "./BoshlangichQoldiq";
import { Hisoblar, type HisoblarProps } from "./centre/Hisoblar";
import { HisobTarixi, type HisobTarixiProps } from "./centre/HisobTarixi";
import { PulBolimlari } from "./centre/PulBolimlari";
import { PulSanash, type PulSanashProps } from "./counting/PulSanash";
import { PulSanashNatija, type PulSanashNatijaProps } from "./counting/PulSanashNatija";
import { PulSverka, type PulSverkaProps } from "./counting/PulSverka";
import { PulQarzHamkor, type PulQarzHamkorProps } from "./debts/PulQarzHamkor";
import { PulQarzlar, type PulQarzlarProps } from "./debts/PulQarzlar";
import { PulQarzMijoz, type PulQarzMijozProps } from "./debts/PulQarzMijoz";
import { MijozAvansQaytarish } from "./forms/MijozAvansQaytarish";
import type { PulEgaFormaProps } from "./forms/PulEgaForma";
import { QarzdanPulOlish, type QarzdanPulOlishProps } from "./forms/QarzdanPulOlish";
import { TaminotchigaPulBerish, type TaminotchigaPulBerishProps } from "./forms/TaminotchigaPulBerish";
import { PulHarakat } from "./journal/PulHarakat";
import { PulJurnal, type PulJurnalProps } from "./journal/PulJurnal";
import { PulQoralamalar, type PulQoralamalarProps } from "./journal/PulQoralamalar";
import { PulTuzatish } from "./journal/PulTuzatish";
import { EgaMablagi, type EgaMablagiProps } from "./owner/EgaMablagi";
import { PulHujjatEkran } from "./PulHujjatEkran";
import { PulHujjatTanlovi } from "./PulHujjatTanlovi";
import { HamkorBoshlangich } from "./partners/HamkorBoshlangich";
import { HamkorEkran } from "./partners/HamkorEkran";
import { HamkorForma } from "./partners/HamkorForma";
import { HamkorlarEkran, type HamkorlarProps } from "./partners/HamkorlarEkran";
import { HamkorTolovlar } from "./partners/HamkorTolovlar";
import type { HamkorManzili } from "./partners/hamkorManzili";
import { SverkaEkran } from "./partners/SverkaEkran";
import { PulChiqimTarkibi, type PulChiqimTarkibiProps } from "./reports/PulChiqimTarkibi";
import { PulHisobot, type PulHisobotProps } from "./reports/PulHisobot";
import { PulOqim, type PulOqimProps } from "./reports/PulOqim";
import { PulTolovRejasi, type PulTolovRejasiProps } from "./reports/PulTolovRejasi";
import { PulAmallarTarixi } from "./settings/PulAmallarTarixi";
import { PulBoshlangich, type PulBoshlangichProps } from "./settings/PulBoshlangich";
import { PulDavrYopish } from "./settings/PulDavrYopish";
import { PulHisobForma } from "./settings/PulHisobForma";
import { PulRuxsatlar } from "./settings/PulRuxsatlar";
import { PulSozlamalari } from "./settings/PulSozlamalari";
import { XodimlarPuli } from "./wages/XodimlarPuli";
import { XodimPul, type XodimPulProps } from "./wages/XodimPul";
import { XodimTolov, type XodimTolovProps } from "./wages/XodimTolov";

/**
 * Merges into the interface of the navigation module at compile time and adds no code at run time.
 * Most entries reuse the props type exported by the screen itself, so a changed prop changes the
 * route with it. Routes without parameters, such as pulBolimlari or xodimlarPuli, are not listed
 * here.
 */
declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    tolov: QarzdanPulOlishProps;
    pulBerish: TaminotchigaPulBerishProps;
    avansQaytarish: { kind: string; id: string };
    /**
     * The amal field decides which other fields are allowed: a transfer may name its source, the
     * owner's form brings its own props, and the opening balance needs nothing more.
     */
    pulHujjatForma:
      | { amal: "BOSHLANGICH" }
      | { amal: "OTKAZMA"; manbaId?: string | null }
      | ({ amal: "EGA" } & PulEgaFormaProps);
    pulHujjat: { id: string };
    pulSverka: PulSverkaProps;
    pulHisoblari: HisoblarProps;
    hisobTarixi: HisobTarixiProps;
    pulHisobot: PulHisobotProps;
    pulOqim: PulOqimProps;
    pulChiqimTarkibi: PulChiqimTarkibiProps;
    pulTolovRejasi: PulTolovRejasiProps;
    pulBoshlangich: PulBoshlangichProps;
    pulSanash: PulSanashProps;
    pulSanashNatija: PulSanashNatijaProps;
    pulJurnal: PulJurnalProps;
    pulHarakat: { id: string; orqaMatn?: string };
    pulTuzatish: { id: string };
    pulQoralamalar: PulQoralamalarProps;
    xodimPul: XodimPulProps;
    hamkorlar: HamkorlarProps;
    hamkor: HamkorManzili;
    /**
     * Both parts of the partner's address may be missing, unlike in the partner routes around it.
     */
    hamkorForma: Partial<HamkorManzili>;
    hamkorTolovlar: HamkorManzili;
    /**
     * The debt card opens this one with its kind and id. It is a different route from pulSverka,
     * which belongs to the counting screens.
     */
    sverka: HamkorManzili;
    pulQarzlar: PulQarzlarProps;
    pulQarzMijoz: PulQarzMijozProps;
    /**
     * Besides the id it carries the tab and the period of the debt card, so both are part of the
     * route and not of the screen's memory.
     */
    pulQarzHamkor: PulQarzHamkorProps;
    xodimTolov: XodimTolovProps;
    egaMablagi: EgaMablagiProps;
    pulRuxsat: { id: string };
    /**
     * Just the customer's id, with no tab or period.
     */
    mijozQarzi: { mijozId: string };
  }
}

/**
 * The check with satisfies tests the object against the screen map but keeps its exact keys in the
 * type. The entries are functions, so a screen's element is created when its route is drawn and
 * not when this module loads.
 */
export const moneyEkranlari = {
  tolov: (m) => <QarzdanPulOlish {...m} />,
  pulBerish: (m) => <TaminotchigaPulBerish {...m} />,
  avansQaytarish: (m) => <MijozAvansQaytarish {...m} />,
  pulHisoblari: (m) => <Hisoblar {...m} />,
  hisobTarixi: (m) => <HisobTarixi {...m} />,
  pulBolimlari: () => <PulBolimlari />,
  hisobQoshish: () => <PulHisobForma />,
  pulSozlamalari: () => <PulSozlamalari />,
  pulBoshlangich: (m) => <PulBoshlangich {...m} />,
  // Takes the id out by name, so other fields of the route don't reach the component as props;
  // most entries pass the parameters on whole.
  pulRuxsat: ({ id }) => <PulRuxsatlar id={id} />,
  pulDavrYopish: () => <PulDavrYopish />,
  pulAmallarTarixi: () => <PulAmallarTarixi />,
  pulSanash: (m) => <PulSanash {...m} />,
  pulSanashNatija: (m) => <PulSanashNatija {...m} />,
  boshlangich: () => <BoshlangichQoldiq />,
  // One route for several forms: the parameters are passed on whole, as PulHujjatTanlovi needs
  // amal to tell them apart.
  pulHujjatForma: (m) => <PulHujjatTanlovi {...m} />,
  pulJurnal: (m) => <PulJurnal {...m} />,
  pulHujjat: ({ id }) => <PulHujjatEkran id={id} />,
  pulHarakat: (m) => <PulHarakat {...m} />,
  pulTuzatish: (m) => <PulTuzatish {...m} />,
  pulSverka: (m) => <PulSverka {...m} />,
  pulHisobot: (m) => <PulHisobot {...m} />,
  pulOqim: (m) => <PulOqim {...m} />,
  pulChiqimTarkibi: (m) => <PulChiqimTarkibi {...m} />,
  pulTolovRejasi: (m) => <PulTolovRejasi {...m} />,
  pulQoralamalar: (m) => <PulQoralamalar {...m} />,
  xodimlarPuli: () => <XodimlarPuli />,
  xodimPul: (m) => <XodimPul {...m} />,
  xodimTolov: (m) => <XodimTolov {...m} />,
  egaMablagi: (m) => <EgaMablagi {...m} />,
  pulQarzlar: (m) => <PulQarzlar {...m} />,
  pulQarzMijoz: (m) => <PulQarzMijoz {...m} />,
  pulQarzHamkor: (m) => <PulQarzHamkor {...m} />,
  // A second name for the customer's debt card. It opens on the documents with the default period;
  // once a tab or period is chosen there, the card replaces the route with pulQarzMijoz, which can
  // carry them.
  mijozQarzi: ({ mijozId }) => <PulQarzMijoz mijozId={mijozId} />,
  hamkorlar: (m) => <HamkorlarEkran {...m} />,
  hamkor: (m) => <HamkorEkran {...m} />,
  hamkorForma: (m) => <HamkorForma {...m} />,
  hamkorBoshlangich: () => <HamkorBoshlangich />,
  hamkorTolovlar: (m) => <HamkorTolovlar {...m} />,
  sverka: (m) => <SverkaEkran {...m} />,
  // Has no screen of its own: it shows a notice that this part comes at a later stage. The title
  // is looked up by the route's name, so it isn't written a second time here.
  pulAylanma: () => (
    <KeyingiBosqich
      sarlavha={marshrutNomi({ nom: "pulAylanma" })}
      bandlar={["Har hisob bo'yicha davr boshi, kirim, chiqim va oxiri — keyingi bosqichda"]}
      qurilmagan
    />
  ),
} satisfies EkranXaritasi;
