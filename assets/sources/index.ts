import type { PngId, PngKichikId } from "@/ui/icons/ikonkalar";
import * as gosht from "./gosht";
import * as kun from "./kundalik";
import * as pul from "./pul";
import { BOYOQ, varaq } from "./qalam";
import * as qop from "./qoplar";
import * as qush from "./tovuqlar";
import * as tuxum from "./tuxumlar";

export { ILOVA } from "./ilova";

/** Every picture as an SVG document. */
export const RASMLAR: Record<PngId, string> = {
  "revavez.hen.hero": varaq(qush.tovuq(BOYOQ.oqPat, BOYOQ.oqPat, BOYOQ.oqPat)),
  "revavez.chick.hero": varaq(qush.joja()),
  "revavez.pullet.hero": varaq(qush.osmir()),
  "revavez.grower.hero": varaq(qush.tovuq(BOYOQ.jigarPat, BOYOQ.jigarPat, BOYOQ.toqPat, 0.72)),
  "egg.cracking": varaq(tuxum.chatnagan(), 86, 86),
  "chick.hatching": varaq(tuxum.ochilgan(), 86, 86),
  "feed.bowl": varaq(kun.yem(), 56, 56),
  "water.drop": varaq(kun.suv(), 56, 56),
  "mortality.skull": varaq(kun.chiqim(), 56, 56),
  "weight.scale": varaq(kun.tarozi(), 64, 64),
  "feed.sacks": varaq(qop.qoplar(), 72, 72),
  "egg.single": varaq(tuxum.tuxum(), 48, 60),
  "settings.gear": varaq(kun.sozlama(), 72, 72),
  "money.cash-stack": varaq(pul.naqd(), 72, 72),
  "money.bank": varaq(pul.bank(), 72, 72),
  "money.receivable": varaq(pul.olinadigan(), 72, 72),
  "money.payable": varaq(pul.beriladigan(), 72, 72),
  "eggs.group": varaq(tuxum.tuxumlar(), 72, 72),
  "money.coins.stack": varaq(pul.tangalar(), 68, 68),
  "money.bag": varaq(pul.xalta(), 72, 72),
  "doc.cost": varaq(pul.tannarx(), 64, 64),
  "doc.closed": varaq(pul.yopilgan(), 64, 64),
  "feed.sack.cost": varaq(qop.narxliQop(), 72, 72),
  "egg.fertile": varaq(tuxum.urugli(), 48, 60),
  chick: varaq(qush.joja()),
  "revavez.rooster": varaq(qush.xoroz(), 56, 56),
  "meat.steak": varaq(gosht.steyk(), 56, 56),
  "meat.loss": varaq(gosht.yoqotish(), 56, 56),
  "meat.part.gosht": varaq(gosht.tushka()),
  "meat.part.jigar": varaq(gosht.jigar()),
  "meat.part.oshqozon": varaq(gosht.oshqozon()),
  "meat.part.aralash": varaq(gosht.aralash()),
  "meat.part.ichak": varaq(gosht.ichak()),
  "meat.part.oyoq": varaq(gosht.panja()),
  "meat.part.boshqa": varaq(gosht.boshqa()),
  "purchase.bag": varaq(pul.xarid(), 56, 56),
  "chart.pie.share": varaq(pul.ulush(), 64, 64),
  "chart.pie.mortality": varaq(pul.chiqimUlushi(), 64, 64),
  "candling.bulb": varaq(tuxum.yoruqqa(), 56, 56),
  "health.syringe": varaq(kun.emlash(), 56, 56),
  "feed.sack.burlap": varaq(qop.qanor(), 56, 56),
};

const YOGON = 4.5;

/** The same with fewer details, for small boxes. */
export const KICHIKLAR: Record<PngKichikId, string> = {
  "meat.part.gosht": varaq(gosht.tushka(YOGON)),
  "meat.part.jigar": varaq(gosht.jigar(YOGON)),
  "meat.part.oshqozon": varaq(gosht.oshqozon(YOGON)),
  "meat.part.aralash": varaq(gosht.aralash(YOGON)),
  "meat.part.ichak": varaq(gosht.ichak(YOGON)),
  "meat.part.oyoq": varaq(gosht.panja(YOGON)),
  "meat.part.boshqa": varaq(gosht.boshqa(YOGON)),
};
