import { useEffect } from "react";
import { onlaynYangilaIshga } from "@/data/cache/onlaynYangila";
import { nobudKunlariniYoz } from "@/data/daily/nobudKunlari";
import { useQulf } from "@/data/lock/turlar";
import { savdoDokoni } from "@/data/sales/sheets/varaqDokoni";
import { boshqaEgaSanagichQosh } from "@/data/session/chiqishOldi";
import { useSessiya } from "@/data/session/turlar";
import { darholBildir } from "@/data/tasks/bildirish";
import { boshqaEgaYozuvlari } from "@/queue/boshqaEga";
import { navbatKalit } from "@/queue/ega";
import { usePulQoralamaAvtoYuborish } from "@/queue/usePulQoralamalar";
import {
  navbatOqilmadiQoy,
  navbatRadQoy,
  navbatXabarQoy,
  navbatYuborildiQoy,
  yozuvNavbati,
} from "@/queue/yozuvNavbati";
import { kapsulaKorsat } from "@/ui/toast/dokon";
import { navbatPaketKapsulasi, navbatRadKapsulasi } from "@/ui/toast/tayyorlari";

// What the queue tells, wherever the user is. Wired up with the sender: nothing is sent or counted before it.
navbatYuborildiQoy((yozuvlar) => {
  nobudKunlariniYoz(yozuvlar);
  // As the network returned, the page on the screen has asked before them
  onlaynYangilaIshga(true);
  const kapsula = navbatPaketKapsulasi(yozuvlar);
  if (kapsula) kapsulaKorsat(kapsula);
});
navbatRadQoy((yozuvlar) => kapsulaKorsat(navbatRadKapsulasi(yozuvlar, yozuvNavbati.reyestr)));
navbatOqilmadiQoy((matn) =>
  kapsulaKorsat({ turi: "ogoh", muammo: true, sarlavha: "Yozuvlar oʻqilmadi", kontekst: matn }),
);
boshqaEgaSanagichQosh(boshqaEgaYozuvlari);

/** Sends the signed-in owner's queue, behind the PIN lock too. */
export function NavbatAvto() {
  const { api, men, xojalikId } = useSessiya();
  const { holat, sozlama } = useQulf();
  // A notification is read over the locked page, too
  const yashirin = holat !== "ochiq" || sozlama != null;
  useEffect(
    () =>
      navbatXabarQoy((matn, yashirinMatn) => {
        void darholBildir("Navbat yuborildi", yashirin ? yashirinMatn : matn);
      }),
    [yashirin],
  );
  // Before the queue: once it has sent a sale, nothing tells its sheet from an open one
  useEffect(() => {
    try {
      savdoDokoni(xojalikId).oqi();
    } catch {
      // the page of the sales says so
    }
  }, [xojalikId]);
  usePulQoralamaAvtoYuborish(api, navbatKalit(men, xojalikId));
  return null;
}
