// What the screens need of toasts.
export { type Kapsula, kapsulaAvlodi, kapsulaKorsat, kapsulaYop } from "./dokon";
export { KapsulaQatlam } from "./KapsulaQatlam";
export { navbatPaketKapsulasi, navbatYuborildiKapsulasi, saqlashKapsulasi } from "./tayyorlari";
