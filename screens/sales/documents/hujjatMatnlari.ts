import type { SavdoHujjati, SavdoHujjatQatori } from "@/data/sales/javoblar";
import { jadvaldan } from "@/domain/core/jadval";
import { serverLahzasi } from "@/domain/core/lahza";
import { MINUS } from "@/domain/core/matn";
import { pulMatn, somMatn } from "@/domain/core/pul";
import { mahalliySoat, sanaKaliti, sanaMatn } from "@/domain/core/sana";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import { muddatYoq } from "@/domain/trade/ortiqchaPul";
import { birlik, TUR_BELGI } from "@/domain/trade/savdoBirligi";
import { hujjatFoizMatn } from "@/domain/trade/savdoQatori";
import type { Belgi } from "@/ui/kit/turlar";
import { QISM_BELGI } from "@/ui/trade/belgilar";
import type { HujjatGuruhQatori } from "../HujjatGuruh";

/** What a sale's document says of itself. */

export function qatorBelgisi({ turi, qism }: SavdoHujjatQatori): Belgi {
  if (turi == null) return "🧾";
  return turi === "GOSHT" ? (jadvaldan(QISM_BELGI, qism ?? "GOSHT") ?? QISM_BELGI.BOSHQA) : TUR_BELGI[turi];
}

const foizli = (q: SavdoHujjatQatori) => kiritilganmi(q.chegirmaFoiz);

export const qatorSarlavhasi = (q: SavdoHujjatQatori): string =>
  `${q.nom} · ${pulMatn(foizli(q) ? q.summaTiyin - q.foizChegirmaTiyin : q.summaTiyin)}`;

function foizMatni(q: SavdoHujjatQatori, kg: number | null): string | null {
  if (!foizli(q)) return null;
  return `yalpi ${somMatn(q.summaTiyin)} · ${hujjatFoizMatn(kg, q.chegirmaFoiz, q.foizChegirmaTiyin)}`;
}

export function qatorIzohi(q: SavdoHujjatQatori): string {
  const narx = pulMatn(q.narxTiyin);
  if (q.turi === "TIRIK") {
    const miqdor = [`${sonMatn(q.bosh)} bosh`, q.vaznKg == null ? null : `${aniqMiqdorMatn(q.vaznKg)} kg`]
      .filter(Boolean)
      .join(" · ");
    const birligi = q.narxBirligi === "BOSH" ? "bosh" : "kg";
    return [`${miqdor} × ${narx}/${birligi}`, foizMatni(q, q.vaznKg)].filter(Boolean).join(" · ");
  }
  const birligi = q.turi == null ? "" : birlik(q.turi, q.narxBirligi);
  // A service may have a sum and nothing that was counted
  const hisobsiz = q.miqdor === 0 && q.narxTiyin === 0;
  return [
    hisobsiz ? null : `${[aniqMiqdorMatn(q.miqdor), birligi].filter(Boolean).join(" ")} × ${narx}`,
    foizMatni(q, q.miqdor),
    q.qaytarilganMiqdor > 0 ? `qaytarilgan ${aniqMiqdorMatn(q.qaytarilganMiqdor)}` : null,
  ]
    .filter(Boolean)
    .join(" · ");
}

/** Only eggs and meat are taken back. */
export const qaytariladimi = (q: SavdoHujjatQatori): boolean =>
  (q.turi === "TUXUM" || q.turi === "GOSHT") && q.miqdor > q.qaytarilganMiqdor;

/** What stands under the weighings of a line. */
export function tasdiqMatni(
  q: SavdoHujjatQatori,
  { sotuvchi, tasdiqVaqt }: NonNullable<SavdoHujjati["kalkTarix"]>,
): string {
  const kg = q.turi === "TIRIK" ? q.vaznKg : q.miqdor;
  const qismlar = [
    kg == null ? null : `${aniqMiqdorMatn(kg)} kg`,
    kiritilganmi(q.chegirmaFoiz) ? `${MINUS}${aniqMiqdorMatn(q.chegirmaFoiz)} %` : null,
    sotuvchi,
    soatMatni(tasdiqVaqt),
  ];
  return `Tasdiqlandi: ${qismlar.filter(Boolean).join(" · ")}`;
}

function soatMatni(qachon: string): string {
  const lahza = serverLahzasi(qachon);
  return lahza == null ? "" : mahalliySoat(lahza);
}

export function bekorQatorlari({
  kim,
  qachon,
  sabab,
  tuzatishRaqam,
}: NonNullable<SavdoHujjati["bekor"]>): (HujjatGuruhQatori | null)[] {
  const lahza = serverLahzasi(qachon);
  const vaqti = lahza == null ? "—" : `${sanaMatn(sanaKaliti(lahza))}, ${mahalliySoat(lahza)}`;
  return [
    { nom: "Bekor qildi", qiymat: kim == null ? vaqti : `${kim} · ${vaqti}` },
    { nom: "Sabab", qiymat: sabab },
    tuzatishRaqam ? { nom: "Tuzatish", qiymat: tuzatishRaqam } : null,
  ];
}

export const tolovQatorlari = (x: SavdoHujjati): (HujjatGuruhQatori | null)[] => [
  x.chegirmaTiyin > 0 ? { nom: "Chegirma", qiymat: pulMatn(x.chegirmaTiyin) } : null,
  x.qaytarilganTiyin > 0 ? { nom: "Qaytarilgan", qiymat: pulMatn(x.qaytarilganTiyin) } : null,
  !muddatYoq(x.muddat) && x.qarzTiyin > 0 ? { nom: "Qarz muddati", qiymat: sanaMatn(x.muddat) } : null,
  { nom: "Holat", qiymat: x.holat },
];
