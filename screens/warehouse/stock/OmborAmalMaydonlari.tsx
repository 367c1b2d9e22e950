import { StyleSheet, View } from "react-native";
import type { OmborMalumotnomasi, OmborXonasi } from "@/data/warehouse/javoblar";
import { pulMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { birlikKasri, birlikNomi, manbaOmborlari } from "@/domain/trade/ombor";
import type { OmborAmalTuri } from "@/domain/trade/omborHujjati";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { toifaBelgisi } from "./omborAmallari";
import {
  farqMatni,
  LOTSIZ,
  type OmborFormasi,
  type OmborHukmi,
  omborMiqdori,
  TASDIQLI_AMALLAR,
} from "./omborFormasi";

interface Props {
  amal: OmborAmalTuri;
  f: OmborFormasi;
  h: OmborHukmi;
  m: OmborMalumotnomasi;
  bugun: SanaKalit;
  /** The balances are a stored copy. */
  keshdan: boolean;
  ozgar: (yangi: Partial<OmborFormasi>) => void;
}

const NOMALUM = "Ma'lumot yo'q";

const nomli = ({ id, nom }: { id: string; nom: string }): TanlovVarianti => ({ id, matn: nom });
const xonali = ({ id, nom, omborId, partiya }: OmborXonasi): TanlovVarianti => ({
  id,
  matn: partiya ? `${partiya.kod} · ${nom}` : nom,
  izoh: omborId == null ? "Zaxira yo'q" : null,
});

/** The fields of a warehouse operation: each kind shows those that it needs. */
export function OmborAmalMaydonlari(p: Props) {
  const { amal, f, h, m, bugun, ozgar } = p;
  const xonadan = amal === "ROOM_RETURN" || amal === "ROOM_TRANSFER";
  const omborlar = manbaOmborlari(m.omborlar).map(nomli);
  return (
    <>
      <SanaMaydon
        sarlavha={amal === "OPENING" ? "Hisob boshlanish sanasi" : "Sana"}
        majburiy
        qiymat={h.sana}
        engKech={bugun}
        onChange={(kun) => ozgar({ kun })}
      />
      {xonadan && (
        <TanlovMaydon
          sarlavha={amal === "ROOM_RETURN" ? "Poda / xona" : "Manba xona"}
          majburiy
          belgi="revavez.hen.hero"
          placeholder="Yem berilgan xonani tanlang"
          variantlar={m.xonalar.filter((x) => x.omborId != null).map(xonali)}
          tanlangan={h.xona?.id ?? null}
          onTanla={(roomId) => ozgar({ roomId, lot: LOTSIZ })}
        />
      )}
      {amal === "ROOM_TRANSFER" && (
        <TanlovMaydon
          sarlavha="Manzil xona"
          majburiy
          belgi="revavez.hen.hero"
          variantlar={m.xonalar.map(xonali)}
          tanlangan={h.manzilXona?.id ?? null}
          onTanla={(manzilRoomId) => ozgar({ manzilRoomId })}
        />
      )}
      {!xonadan && (
        <TanlovMaydon
          sarlavha={amal === "TRANSFER" || amal === "ROOM_ISSUE" ? "Manba ombor" : "Ombor"}
          majburiy
          belgi="warehouse.accent"
          variantlar={omborlar}
          tanlangan={h.ombor?.id ?? null}
          onTanla={(omborId) => ozgar({ omborId, lot: LOTSIZ })}
        />
      )}
      {amal === "TRANSFER" && (
        <TanlovMaydon
          sarlavha="Manzil ombor"
          majburiy
          belgi="warehouse.accent"
          variantlar={omborlar}
          tanlangan={h.manzilOmbor?.id ?? null}
          onTanla={(manzilOmborId) => ozgar({ manzilOmborId })}
        />
      )}
      <TanlovMaydon
        sarlavha="Mahsulot"
        majburiy
        belgi="warehouse.accent"
        variantlar={h.mahsulotlar.map((x) => ({ ...nomli(x), belgi: toifaBelgisi(x.turi) }))}
        tanlangan={h.mahsulot?.id ?? null}
        onTanla={(productId) => ozgar({ productId, lot: LOTSIZ })}
      />
      <LotMaydoni {...p} />
      {amal === "ROOM_ISSUE" && (
        <TanlovMaydon
          sarlavha="Poda / xona"
          majburiy
          belgi="revavez.hen.hero"
          variantlar={m.xonalar.map(xonali)}
          tanlangan={h.xona?.id ?? null}
          onTanla={(roomId) => ozgar({ roomId })}
        />
      )}
      {amal === "ROOM_RETURN" && (
        <TanlovMaydon
          sarlavha="Qabul ombor"
          majburiy
          belgi="warehouse.accent"
          variantlar={omborlar}
          tanlangan={h.manzilOmbor?.id ?? null}
          onTanla={(manzilOmborId) => ozgar({ manzilOmborId })}
        />
      )}
      <MiqdorMaydonlari {...p} />
      {amal === "WRITE_OFF" && (
        <TanlovMaydon
          sarlavha="Sabab"
          majburiy
          belgi="egg.broken"
          variantlar={m.kataloglar.chiqarishSabablari.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
          tanlangan={f.sabab}
          onTanla={(sabab) => ozgar({ sabab })}
        />
      )}
      {!TASDIQLI_AMALLAR.includes(amal) && (
        <TanlovMaydon
          sarlavha="Mas'ul"
          majburiy
          belgi="expense.salary"
          variantlar={m.xodimlar.map(({ id, ism }) => ({ id, matn: ism }))}
          tanlangan={f.masulUserId}
          onTanla={(masulUserId) => ozgar({ masulUserId })}
        />
      )}
      {(xonadan || amal === "STOCK_COUNT") && (
        <MatnMaydon
          sarlavha={xonadan ? "Sabab" : "Sabab / izoh"}
          majburiy={amal !== "ROOM_TRANSFER"}
          placeholder={amal === "ROOM_RETURN" ? "Ishlatilmagan qoldiq" : undefined}
          kopQator
          qiymat={f.sababMatni}
          onChange={(sababMatni) => ozgar({ sababMatni })}
        />
      )}
      {amal !== "STOCK_COUNT" && amal !== "ROOM_RETURN" && (
        <MatnMaydon sarlavha="Izoh" kopQator qiymat={f.izoh} onChange={(izoh) => ozgar({ izoh })} />
      )}
    </>
  );
}

function LotMaydoni({ amal, f, h, ozgar }: Props) {
  if (amal === "OPENING")
    return h.mahsulot?.lotHisobi ? (
      <MatnMaydon
        sarlavha="Lot"
        placeholder="E-020"
        maxUzunlik={40}
        qiymat={f.lotKod}
        onChange={(lotKod) => ozgar({ lotKod })}
      />
    ) : null;
  if (h.lotlar.length === 0 && h.lot === LOTSIZ) return null;
  return (
    <TanlovMaydon
      sarlavha="Lot"
      variantlar={[
        { id: LOTSIZ, matn: "Lotsiz qoldiq" },
        ...h.lotlar.map((q) => ({
          id: q.lotId ?? LOTSIZ,
          matn: q.lotKod ?? "Lot",
          izoh: omborMiqdori(q.ming, h.birlik),
        })),
      ]}
      tanlangan={h.lot}
      onTanla={(lot) => ozgar({ lot })}
    />
  );
}

/** What the books say, and what is entered against it. */
function MiqdorMaydonlari({ amal, f, h, keshdan, ozgar }: Props) {
  const birlik = birlikNomi(h.birlik);
  const sanaladi = amal === "STOCK_COUNT";
  return (
    <>
      {h.joyMalum && (
        <OqishMaydon
          sarlavha={sanaladi ? "Hisobdagi qoldiq" : "Mavjud qoldiq"}
          qiymat={sanaladi && keshdan ? "…" : (omborMiqdori(h.hisobdagiMing, h.birlik) ?? NOMALUM)}
        />
      )}
      <SonMaydon
        sarlavha={sanaladi ? "Sanab topildi" : `Miqdor (${birlik})`}
        majburiy
        musbat={!sanaladi}
        birlik={birlik}
        kasr={birlikKasri(h.birlik)}
        qiymat={f.miqdor}
        xato={h.miqdorXatosi}
        onChange={(miqdor) => ozgar({ miqdor })}
      />
      {h.sanash && h.sanash.farqMing != null && <Farq ming={h.sanash.farqMing} birlik={h.birlik} />}
      {amal === "OPENING" && (
        <>
          <SonMaydon
            sarlavha="Birlik tannarxi"
            majburiy
            birlik="so'm"
            kasr={2}
            qiymat={f.tannarx}
            xato={h.tannarxXatosi}
            onChange={(tannarx) => ozgar({ tannarx })}
          />
          <OqishMaydon sarlavha="Jami qiymat" qiymat={h.jamiTiyin == null ? "—" : pulMatn(h.jamiTiyin)} />
          <MatnMaydon
            sarlavha="Manba / dalil"
            majburiy
            placeholder="Tasdiqlangan sanoq"
            maxUzunlik={200}
            qiymat={f.dalil}
            onChange={(dalil) => ozgar({ dalil })}
          />
        </>
      )}
    </>
  );
}

function Farq({ ming, birlik }: { ming: number; birlik: string }) {
  const { r, u } = useTema();
  const soz = ming === 0 ? "farq yo'q" : ming > 0 ? "ortiqcha" : "kamomad";
  return (
    <View accessible style={[uslub.farq, { backgroundColor: ming === 0 ? r.yaxshiYumshoq : r.ogohYumshoq }]}>
      <Text style={u.izoh}>Farq</Text>
      <Text style={u.matnQalin}>{`${farqMatni(ming, birlik)} · ${soz}`}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  farq: { gap: oraliq.xs, padding: oraliq.md, borderRadius: radius.md },
});
