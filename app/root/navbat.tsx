import { boshqaEgaSanagichQosh } from "@/data/session/chiqishOldi";
import { useSessiya } from "@/data/session/turlar";
import { darholBildir } from "@/data/tasks/bildirish";
import { boshqaEgaYozuvlari } from "@/queue/boshqaEga";
import { navbatKalit } from "@/queue/ega";
import { usePulQoralamaAvtoYuborish } from "@/queue/usePulQoralamalar";
import { navbatOqilmadiQoy, navbatXabarQoy, navbatYuborildiQoy } from "@/queue/yozuvNavbati";
import { kapsulaKorsat } from "@/ui/toast/dokon";
import { navbatPaketKapsulasi } from "@/ui/toast/tayyorlari";

// What the queue tells, wherever the user is. Wired up with the sender: nothing is sent or counted before it.
navbatXabarQoy((matn) => void darholBildir("Navbat yuborildi", matn));
navbatYuborildiQoy((yozuvlar) => {
  const kapsula = navbatPaketKapsulasi(yozuvlar);
  if (kapsula) kapsulaKorsat(kapsula);
});
navbatOqilmadiQoy((matn) => kapsulaKorsat({ turi: "ogoh", sarlavha: "Yozuvlar oʻqilmadi", kontekst: matn }));
boshqaEgaSanagichQosh(boshqaEgaYozuvlari);

/** Sends the signed-in owner's queue, behind the PIN lock too. */
export function NavbatAvto() {
  const { api, men, xojalikId } = useSessiya();
  usePulQoralamaAvtoYuborish(api, navbatKalit(men, xojalikId));
  return null;
}
