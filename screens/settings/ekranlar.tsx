import type { QadoqYozuvi } from "@/data/settings/javoblar";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { ParolAlmashtir } from "./account/ParolAlmashtir";
import { ProfilEkran } from "./account/ProfilEkran";
import { QurilmalarEkran } from "./account/QurilmalarEkran";
import { QurilmaQulfiEkran } from "./account/QurilmaQulfiEkran";
import { TelefonAlmashtir } from "./account/TelefonAlmashtir";
import { YordamEkran } from "./account/YordamEkran";
import { EslatmaSozlamalari } from "./farm/EslatmaSozlamalari";
import { Fermalar } from "./farm/Fermalar";
import { HujjatTarixiEkran } from "./farm/HujjatTarixiEkran";
import { QadoqForma } from "./farm/QadoqForma";
import { QadoqlarEkran } from "./farm/QadoqlarEkran";
import { SozlamalarEkran } from "./farm/SozlamalarEkran";
import { XodimRuxsatEkran } from "./permissions/XodimRuxsatEkran";
import { SozlamalarMarkazi } from "./SozlamalarMarkazi";
import { XodimForma } from "./staff/XodimForma";
import { XodimlarRoyxati } from "./staff/XodimlarRoyxati";
import { XodimParol } from "./staff/XodimParol";
import { XodimProfili } from "./staff/XodimProfili";
import { XodimTahrir } from "./staff/XodimTahrir";
import { XodimTarix } from "./staff/XodimTarix";
import type { YaratilganXodim } from "./staff/XodimYaratildi";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    xodimYangi: { yaratilgan?: YaratilganXodim };
    xodim: { id: string };
    xodimTahrir: { id: string };
    xodimRuxsat: { id: string };
    xodimParol: { id: string };
    xodimTarix: { id: string };
    qadoqForma: { qadoq?: QadoqYozuvi };
    hujjatTarixi: { turi: string; id: string };
  }
}

export const settingsEkranlari = {
  xodimlar: () => <XodimlarRoyxati />,
  xodimYangi: ({ yaratilgan }) => <XodimForma yaratilgan={yaratilgan} />,
  xojalikSozlama: () => <SozlamalarEkran />,
  xodim: ({ id }) => <XodimProfili id={id} />,
  xodimTahrir: ({ id }) => <XodimTahrir id={id} />,
  xodimRuxsat: ({ id }) => <XodimRuxsatEkran id={id} />,
  xodimParol: ({ id }) => <XodimParol id={id} />,
  xodimTarix: ({ id }) => <XodimTarix id={id} />,
  sozlamalar: () => <SozlamalarMarkazi />,
  eslatmaSozlama: () => <EslatmaSozlamalari />,
  profil: () => <ProfilEkran />,
  qurilmalar: () => <QurilmalarEkran />,
  qurilmaQulfi: () => <QurilmaQulfiEkran />,
  parolAlmashtir: () => <ParolAlmashtir />,
  telefonAlmashtir: () => <TelefonAlmashtir />,
  yordam: () => <YordamEkran />,
  qadoqlar: () => <QadoqlarEkran />,
  qadoqForma: ({ qadoq }) => <QadoqForma qadoq={qadoq} />,
  hujjatTarixi: ({ turi, id }) => <HujjatTarixiEkran turi={turi} id={id} />,
  fermalar: () => <Fermalar />,
} satisfies EkranXaritasi;
