import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { MijozHujjati } from "@/data/sales/javoblar";
import {
  asosiyQator,
  hisobKgMatni,
  hujjatChiplari,
  hujjatHolatChipi,
  hujjatKgPlitkalari,
  hujjatSarlavhasi,
  hujjatXiraMi,
  narxBirligiMatni,
} from "@/data/sales/mijozMatnlari";
import { tahrirRuxsati } from "@/data/sales/sotuvTahriri";
import { tahrirChipiMatni } from "@/data/sales/tarixMatnlari";
import { hujjatQalamlari } from "@/data/sales/tezTahrir";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { somMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { aniqMiqdorMatn } from "@/domain/trade/hujjatMiqdori";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Chip, KalkBelgisi, TahrirChipi } from "./HujjatChiplari";
import { HujjatPuli } from "./HujjatPuli";
import { KalkPanel } from "./KalkPanel";
import { OgohQutisi } from "./OgohQutisi";
import { RaqamPlitkasi } from "./RaqamPlitkasi";
import { TarixVaraq } from "./TarixVaraq";
import { TezTahrirBloki } from "./TezTahrirBloki";
import { type TahrirRejimi, type TezTahrir, useTezTahrir } from "./useTezTahrir";

interface Props {
  h: MijozHujjati;
  /** May show how the sale was weighed. */
  kalkKorsat?: boolean;
  /** After an edit; without it there are none. */
  onYangilandi?: () => void;
}

/** One sale of a customer, whose price or weight can be put right on the spot. */
export function MijozHujjatKartasi({ h, kalkKorsat = false, onYangilandi }: Props) {
  const { u } = useTema();
  const ruxsat = useQatorliRuxsat();
  const t = useTezTahrir(h, onYangilandi);
  const [kalkOchiq, setKalkOchiq] = useState(false);
  const [tarixOchiq, setTarixOchiq] = useState(false);

  // Nor may the edit show what is withheld here. Whether the sale is paid, and what is wrong with that, is about
  // money too
  const yashirin = h.sofTiyin == null || !ruxsat("pul.korish:summalar");
  const qalamlar = hujjatQalamlari(h, tahrirRuxsati(ruxsat));
  const qalam = (rejim: TahrirRejimi) =>
    onYangilandi && !yashirin && t.rejim == null && qalamlar[rejim] ? () => t.boshla(rejim) : undefined;
  const kalkli = kalkKorsat && h.kalkBor === true;
  const tahrirMatni = tahrirChipiMatni(h);
  const holat = yashirin ? null : hujjatHolatChipi(h);
  const chiplar = yashirin ? [] : hujjatChiplari(h).slice(1);
  const nomi = [h.raqam, sanaMatn(h.sana), yashirin ? null : `${somMatn(h.sofTiyin)} so'm`, holat?.matn];

  return (
    <View
      role="group"
      aria-label={nomi.filter(Boolean).join(", ")}
      style={[u.karta, uslub.karta, !yashirin && hujjatXiraMi(h) && t.rejim == null && uslub.xira]}
    >
      <View style={uslub.boshi}>
        <Text style={[u.matnQalin, uslub.sarlavha]}>{hujjatSarlavhasi(h)}</Text>
        <View style={uslub.chiplar}>
          {tahrirMatni != null &&
            (yashirin ? (
              <Chip matn={tahrirMatni} rang="amber" />
            ) : (
              <TahrirChipi matn={tahrirMatni} onPress={() => setTarixOchiq(true)} />
            ))}
          {kalkli && <KalkBelgisi ochiq={kalkOchiq} onPress={() => setKalkOchiq(!kalkOchiq)} />}
          {holat && <Chip {...holat} />}
        </View>
      </View>
      <VaznQatori h={h} t={t} onQalam={qalam("kg")} />
      <NarxQatori h={h} t={t} yashirin={yashirin} onQalam={qalam("narx")} />
      {kalkli && kalkOchiq && (
        // Another version was weighed against another weight
        <KalkPanel key={h.versiya} hujjatId={h.id} sana={h.sana} jamiKg={h.miqdor?.jamiKg ?? null} />
      )}
      {t.rejim != null && <TezTahrirBloki t={t} sana={h.sana} />}
      {!yashirin && <HujjatPuli h={h} tahrirda={t.rejim != null} />}
      {h.ogoh && !yashirin ? <OgohQutisi matn={h.ogoh} /> : null}
      {chiplar.length > 0 && (
        <View style={uslub.pastkiChiplar}>
          {chiplar.map((chip) => (
            <Chip key={chip.matn} {...chip} />
          ))}
        </View>
      )}
      {tahrirMatni != null && !yashirin && (
        <TarixVaraq
          hujjatId={h.id}
          raqam={h.raqam}
          korinadi={tarixOchiq}
          onYop={() => setTarixOchiq(false)}
        />
      )}
    </View>
  );
}

interface PlitkalarProps {
  h: MijozHujjati;
  t: TezTahrir;
  onQalam?: () => void;
}

function VaznQatori({ h, t, onQalam }: PlitkalarProps) {
  const kg = hujjatKgPlitkalari(h);
  if (!kg) {
    const { bosh = 0, dona = 0 } = h.miqdor ?? {};
    if (bosh <= 0 && dona <= 0) return null;
    return (
      <View style={uslub.plitkalar}>
        {bosh > 0 ? (
          <RaqamPlitkasi yorliq="Jami bosh" qiymat={aniqMiqdorMatn(bosh)} />
        ) : (
          <RaqamPlitkasi yorliq="Jami" qiymat={aniqMiqdorMatn(dona)} birlik="dona" />
        )}
      </View>
    );
  }
  const yangi = t.rejim === "kg" && t.korinish && "yangiHisobE7" in t.korinish ? t.korinish : null;
  const ozgardi = yangi?.ozgardi && t.kiritma.matn !== "";
  const yangiHisob = yangi && yangi.yangiHisobE7 != null ? hisobKgMatni(yangi.yangiHisobE7) : null;
  return (
    <View style={uslub.plitkalar}>
      <RaqamPlitkasi
        yorliq="Olingan"
        qiymat={kg.olingan}
        birlik="kg"
        onQalam={onQalam}
        kiritish={
          t.rejim === "kg"
            ? {
                qiymat: t.kiritma.matn,
                onChange: (matn) => t.ozgartir({ matn }),
                placeholder: kg.olingan,
                yorliq: "Yangi og'irlik, kg",
              }
            : null
        }
      />
      <RaqamPlitkasi
        yorliq={kg.hisobYorliq}
        qiymat={ozgardi ? yangiHisob : kg.hisob}
        birlik="kg"
        qoshimcha={kg.foiz}
      />
    </View>
  );
}

function NarxQatori({ h, t, yashirin, onQalam }: PlitkalarProps & { yashirin: boolean }) {
  const { r } = useTema();
  const q = asosiyQator(h.qatorlar);
  if (!q) return null;
  // The fee of a hatching service is a sum alone
  const narxsiz = q.turi == null && !q.narxTiyin;
  const birligi = narxBirligiMatni(q.narxTiyin, q.narxBirligi);
  const narx = somMatn(yashirin ? null : q.narxTiyin);
  const yangiJami = t.korinish?.ozgardi ? t.korinish.yangiJamiTiyin : null;
  return (
    <View style={uslub.plitkalar}>
      {!narxsiz && (
        <RaqamPlitkasi
          yorliq={birligi ? `Narx · ${birligi}` : "Narx"}
          qiymat={narx}
          onQalam={onQalam}
          kiritish={
            t.rejim === "narx"
              ? {
                  qiymat: t.kiritma.matn,
                  onChange: (matn) => t.ozgartir({ matn }),
                  placeholder: narx,
                  yorliq: `Yangi narx, ${birligi}`,
                }
              : null
          }
        />
      )}
      <RaqamPlitkasi
        chegarali
        yorliq="Umumiy summa"
        qiymat={somMatn(yashirin ? null : (yangiJami ?? h.sofTiyin))}
        rang={yangiJami == null ? undefined : r.urguMatn}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.sm },
  xira: { opacity: 0.86 },
  boshi: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: oraliq.sm },
  sarlavha: { flexGrow: 1, flexShrink: 1 },
  chiplar: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6, marginLeft: "auto" },
  plitkalar: { flexDirection: "row", gap: oraliq.sm },
  pastkiChiplar: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
});
