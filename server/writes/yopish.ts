import type { YopishTanasi } from "@/data/batches/javoblar";
import { keyingiBosqich, PARTIYA_ALLAQACHON_YOPILGAN, partiyaFaolmi } from "@/domain/core/partiya";
import { sanaKaliti } from "@/domain/core/sana";
import { bekorSababiXatosi } from "@/domain/trade/bekor";
import type { Yozuvchi } from "../ledger";
import type { Kelgan } from "../oqish";
import type { Foydalanuvchi, Partiya } from "../turlar";
import { yopishKorinishi } from "../views/yopish";
import { notogri, Rad } from "../xato";

type Tana = Kelgan<YopishTanasi>;

/** One step up the ladder; never past the settlement, which ends by the closing. */
export function bosqichSur(d: Yozuvchi, p: Partiya, t: Tana): void {
  const keyingi = keyingiBosqich(p.bosqich);
  if (keyingi === null || t.keyingi !== keyingi)
    throw new Rad(409, "BOSQICH_OZGARGAN", "Partiya bosqichi o'zgargan — sahifani yangilang");
  d.ozgartir(p, { bosqich: keyingi });
}

/** What the user has checked by hand. */
export function shartBelgila(d: Yozuvchi, p: Partiya, t: Tana): void {
  if (p.bosqich !== "HISOB_KITOB")
    throw new Rad(409, "BOSQICH_MOS_EMAS", "Partiya «Hisob-kitob» bosqichida emas");
  if (t.qoldiqTekshirildi === true) d.ozgartir(p, { qoldiqTekshirildi: true });
  if (t.xarajatTaqsimlandi === true) d.ozgartir(p, { xarajatTaqsimlandi: true });
}

/** Seals the batch's result and frees its house. A batch that was closed before keeps its first closing date. */
export function yakunla(d: Yozuvchi, p: Partiya, kim: Foydalanuvchi): void {
  if (!partiyaFaolmi(p)) throw new Rad(409, "PARTIYA_YOPILGAN", PARTIYA_ALLAQACHON_YOPILGAN);
  const { mumkinmi, sabablar } = yopishKorinishi(d.x, p, kim).yakunlash;
  if (!mumkinmi) throw new Rad(409, "YAKUNLAB_BOLMAYDI", sabablar.join(". "));
  d.ozgartir(p, {
    bosqich: "YOPILDI",
    yopilganSana: p.yopilganSana ?? sanaKaliti(d.lahza),
    muhrSoni: d.x.daftar.hujjatlar.length,
  });
}

/** Back to the settlement. Its house may have new birds by now: the batch itself has none left. */
export function qaytaOch(d: Yozuvchi, p: Partiya, t: Tana): void {
  const xato = bekorSababiXatosi(t.sabab, "Qayta ochish");
  if (xato) throw notogri(xato);
  if (partiyaFaolmi(p)) throw new Rad(409, "PARTIYA_OCHIQ", "Partiya ochiq");
  d.ozgartir(p, { bosqich: "HISOB_KITOB" });
}
