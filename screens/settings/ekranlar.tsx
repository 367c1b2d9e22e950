import { qurilmagan } from "@/ui/kit/qurilmagan";
import type { EkranXaritasi } from "@/ui/nav/ekranlar";
import { XodimRuxsatEkran } from "./permissions/XodimRuxsatEkran";
import { XodimForma } from "./staff/XodimForma";
import { XodimlarRoyxati } from "./staff/XodimlarRoyxati";
import { XodimParol } from "./staff/XodimParol";
import { XodimProfili } from "./staff/XodimProfili";
import { XodimTahrir } from "./staff/XodimTahrir";
import { XodimTarix } from "./staff/XodimTarix";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    xodim: { id: string };
    xodimTahrir: { id: string };
    xodimRuxsat: { id: string };
    xodimParol: { id: string };
    xodimTarix: { id: string };
  }
}

export const settingsEkranlari = {
  xodimlar: () => <XodimlarRoyxati />,
  xodimYangi: () => <XodimForma />,
  xojalikSozlama: qurilmagan,
  xodim: ({ id }) => <XodimProfili id={id} />,
  xodimTahrir: ({ id }) => <XodimTahrir id={id} />,
  xodimRuxsat: ({ id }) => <XodimRuxsatEkran id={id} />,
  xodimParol: ({ id }) => <XodimParol id={id} />,
  xodimTarix: ({ id }) => <XodimTarix id={id} />,
  sozlamalar: qurilmagan,
  eslatmaSozlama: qurilmagan,
  profil: qurilmagan,
  qurilmalar: qurilmagan,
  qurilmaQulfi: qurilmagan,
  parolAlmashtir: qurilmagan,
  telefonAlmashtir: qurilmagan,
  yordam: qurilmagan,
  qadoqlar: qurilmagan,
  qadoqForma: qurilmagan,
  hujjatTarixi: qurilmagan,
  fermalar: qurilmagan,
} satisfies EkranXaritasi;
