import { useState } from "react";
import { View } from "react-native";
import type { OxirgiNarx, XaridKassasi } from "@/data/purchases/javoblar";
import {
  jamiIzohi,
  narxYorligi,
  sanaQatorMatn,
  YEM_BIRLIKLARI,
  type YemBirligi,
  type YemPulMaydonlari,
  type yemXaridHisobi,
} from "@/data/purchases/yemXaridi";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh, sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { bolinmasSumma } from "@/domain/trade/bolinmasPul";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KassaMinusOgohi } from "@/ui/forms/KassaMinusOgohi";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { GuruhKarta, GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { type KeshHolati, qoldiqIzohi } from "@/ui/money/keshHolati";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { MUDDAT_KUNLARI } from "./qabulTolovi";
import { QarzPili, SonKirit, TolovRejimlari, YemQatori } from "./yemQismlari";

interface Props {
  m: YemPulMaydonlari;
  qoy: (yangi: Partial<YemPulMaydonlari & { kassaId: string }>) => void;
  hisob: ReturnType<typeof yemXaridHisobi>;
  /** The last purchase of this feed. */
  oxirgi: OxirgiNarx | null;
  /** The day of the purchase. */
  sana: SanaKalit;
  kassalar: readonly XaridKassasi[];
  /** The account that pays. */
  kassa: XaridKassasi | null;
  kesh: KeshHolati;
  tolaydi: boolean;
}

/** How much feed at what price, and how it is paid: at once and from which account, or by when. */
export function YemPuli({ m, qoy, hisob, oxirgi, sana, kassalar, kassa, kesh, tolaydi }: Props) {
  const { u } = useTema();
  const [oyna, setOyna] = useState<"kassa" | "muddat" | null>(null);
  const { birlik } = m;
  const { miqdor, narxTiyin, jamiTiyin, tolanganTiyin, qarzTiyin, muddat, miqdorXatosi, tolovXatosi } = hisob;
  const kassaId = kassa?.id ?? null;
  const yop = () => setOyna(null);
  return (
    <>
      <GuruhKarta>
        <YemQatori birinchi ikonka="scale" nom="Miqdor">
          <SonKirit
            yorliq={`Miqdor, ${birlik}`}
            qiymat={m.miqdor}
            onChange={(matn) => qoy({ miqdor: matn })}
          />
          <View style={{ width: 104 }}>
            <SegmentTanlov
              variantlar={YEM_BIRLIKLARI}
              tanlangan={birlik}
              onTanla={(yangi: YemBirligi) => qoy({ birlik: yangi })}
            />
          </View>
        </YemQatori>
        <YemQatori ikonka="tag-outline" nom={narxYorligi(birlik)}>
          <SonKirit
            yorliq={`${narxYorligi(birlik)}, so'm`}
            qiymat={m.narx}
            onChange={(narx) => qoy({ narx })}
            birlik="so'm"
          />
        </YemQatori>
      </GuruhKarta>
      {miqdorXatosi && <XabarQatori turi="xato" matn={miqdorXatosi} />}
      {oxirgi?.narxTiyin != null && (
        <Text style={u.izoh}>
          {`Oxirgi narx: ${pulMatn(oxirgi.narxTiyin)}/${oxirgi.birlik} (${sanaMatn(oxirgi.sana)})`}
        </Text>
      )}
      <HisobKarta katta sarlavha="Jami" belgi="feed.sack.burlap" qiymat={pulMatn(jamiTiyin)} />
      {jamiTiyin != null && miqdor != null && narxTiyin != null && (
        <Text style={u.izoh}>{jamiIzohi(miqdor, birlik, narxTiyin)}</Text>
      )}
      <GuruhSarlavha matn="To'lov" />
      <TolovRejimlari rejim={m.rejim} onTanla={(rejim) => qoy({ rejim })} tolaydi={tolaydi} />
      <GuruhKarta>
        {m.rejim === "QISMAN" ? (
          <YemQatori birinchi ikonka="cash" nom="Hozir to'landi">
            <SonKirit
              yorliq="Hozir to'landi, so'm"
              qiymat={m.tolov}
              onChange={(tolov) => qoy({ tolov })}
              birlik="so'm"
            />
          </YemQatori>
        ) : (
          <YemQatori birinchi ikonka="cash" nom="Hozir to'landi" qiymat={bolinmasSumma(tolanganTiyin)} />
        )}
        {(tolanganTiyin ?? 0) > 0 && (
          <YemQatori
            ikonka="wallet-outline"
            nom="Kassadan"
            qiymat={kassa?.nom ?? null}
            onPress={() => setOyna("kassa")}
          />
        )}
        {(qarzTiyin ?? 0) > 0 && (
          <YemQatori
            ikonka="clock-outline"
            nom="Qarz qoladi"
            yorliq={`Qarz qoladi ${pulMatn(qarzTiyin)}, muddat ${muddat ? sanaMatn(muddat) : "tanlanmagan"}`}
            onPress={() => setOyna("muddat")}
          >
            <QarzPili
              qarz={bolinmasSumma(qarzTiyin)}
              muddat={muddat ? sanaQatorMatn(muddat, "") : "Muddat"}
            />
          </YemQatori>
        )}
      </GuruhKarta>
      {tolovXatosi && <XabarQatori turi="xato" matn={tolovXatosi} />}
      <KassaMinusOgohi kassalar={kassalar} kassaId={kassaId} summaTiyin={tolanganTiyin} sana={sana} />
      <TanlovOynasi
        korinadi={oyna === "kassa"}
        sarlavha="Kassadan"
        variantlar={kassalar.map((k) => ({
          id: k.id,
          matn: k.nom,
          izoh: qoldiqIzohi(k.qoldiqTiyin, kesh, "Qoldiq "),
        }))}
        tanlangan={kassaId}
        onTanla={(id) => {
          yop();
          qoy({ kassaId: id });
        }}
        onYop={yop}
      />
      <SanaTanlagich
        korinadi={oyna === "muddat"}
        sarlavha="Qarz qachon to'lanadi?"
        qiymat={muddat ?? kunQosh(sana, MUDDAT_KUNLARI)}
        engErta={sana}
        onTanla={(kun) => {
          yop();
          qoy({ muddat: kun });
        }}
        onYop={yop}
      />
    </>
  );
}
