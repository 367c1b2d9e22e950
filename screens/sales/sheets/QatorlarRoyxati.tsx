import { StyleSheet, View } from "react-native";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { boshqalarKunBoshi } from "@/data/sales/sheets/varaqHisobi";
import {
  korsatilgani,
  partiyaniAlmashtir,
  qatorgaYoz,
  qatorniAlmashtir,
  qatorniOchir,
  qatorQosh,
} from "@/data/sales/sheets/varaqQatorlari";
import { SAVDO_VARAQ_MAX, savdoVaraqQoshMumkinmi } from "@/data/sales/sheets/varaqToplami";
import { savdoHujjatYoli, savdoKunBoshSorovi } from "@/data/sales/yollar";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { pulMatn } from "@/domain/core/pul";
import { joriyGoshtBoshi } from "@/domain/trade/kirimsizSotuv";
import { joriyPartiyaId } from "@/domain/trade/savdoManbasi";
import { qatorTablari } from "@/domain/trade/savdoQatori";
import { vaqt } from "@/platform/vaqt";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { klaviaturaliRoyxat } from "@/ui/keyboard/KlaviaturaScroll";
import { Info } from "@/ui/kit/Info";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { oraliq } from "@/ui/theme/tokenlar";
import { PartiyaChipi } from "@/ui/trade/PartiyaChipi";
import { MijozTanlovi } from "./MijozTanlovi";
import { type BoshMaydoni, type QatorAmallari, QatorKarta } from "./QatorKarta";
import type { Oyna } from "./QatorlarOynasi";
import { QatorQoshTugmasi } from "./QatorQoshTugmasi";
import { VaraqTablari } from "./VaraqTablari";
import { useVaraqQadami } from "./varaqQadami";

interface Props {
  chegirmali: boolean;
  turQoshiladi: boolean;
  turBoshqariladi: boolean;
  onOyna: (oyna: Oyna) => void;
}

/** The sheet's lines between its customer and its total; long sales draw only what is in sight. */
export function QatorlarRoyxati({ chegirmali, turQoshiladi, turBoshqariladi, onOyna }: Props) {
  const {
    dokon,
    holat,
    varaq,
    d,
    hisob,
    birlik,
    birliklar,
    partiyaId,
    boshqaPartiya,
    toldiruvchi,
    sana,
    bugun,
    band,
    tur,
    boshQatorlar,
  } = useVaraqQadami();
  const { id } = varaq;
  const { manbalar } = d;
  const yonalishlar = useJoriyXojalik()?.yonalishlar;
  const kunBosh = useYuklash(savdoKunBoshSorovi(sana)).data;
  const saleId = varaq.tahrir?.saleId;
  const asli = useOziniYuklash(saleId ? savdoHujjatYoli(saleId) : null).data;
  const serverKun = boshqalarKunBoshi(kunBosh, sana, saleId ? asli : undefined);
  const tablar = qatorTablari(yonalishlar, d.turlar, d.savdoTablari).map((tab) => ({
    ...tab,
    uzoqBosiladi: tab.savdoTabId !== undefined && (turBoshqariladi || (turQoshiladi && !!tab.productId)),
  }));
  const joriyPartiya = joriyPartiyaId(birlik, manbalar) && birlik ? { id: birlik.id, kod: birlik.kod } : null;
  const soni = varaq.qatorlar.length;
  const ochiriladi = soni > 1;
  const tekis = tur !== undefined && soni === 1 && holat.toplam.varaqlar.length === 1;

  const kalkOch = (kalit: string, boshMaydoni: BoshMaydoni | null) => {
    // Crates are weighed for minutes, and the sheet covers whose birds they are
    dokon.ozgartir(id, (v) => korsatilgani(v, toldiruvchi));
    onOyna({ tur: "kalk", kalit, boshMaydoni });
  };
  // Made of what seldom changes, and given to every line: a key typed into one of them leaves the others alone
  const amallar: QatorAmallari = {
    obuna: dokon.obuna,
    matn: (kalit, maydon) => dokon.qatorMatni(id, kalit, maydon) ?? "",
    ozgar: (kalit, farq) => dokon.ozgartir(id, (v) => qatorgaYoz(v, kalit, farq, toldiruvchi)),
    almashtir: (kalit, yangi) => dokon.ozgartir(id, (v) => qatorniAlmashtir(v, kalit, () => yangi)),
    ochir: (kalit) => dokon.ozgartir(id, (v) => qatorniOchir(v, kalit, new Date(vaqt.hozir()).toISOString())),
    qosh: () => dokon.ozgartir(id, (v) => qatorQosh(v, toldiruvchi)),
    qism: (kalit) => onOyna({ tur: "qism", kalit }),
    kalk: (kalit) => kalkOch(kalit, null),
    boshKalk: kalkOch,
    turQosh: (kalit) => onOyna({ tur: "turQosh", kalit }),
    turMenyu: (tab) => onOyna({ tur: "menyu", tab }),
  };
  const kunBoshi = { serverKun, joriyGoshtBosh: joriyGoshtBoshi(hisob.qatorlar, manbalar), sana };

  return (
    <UzunRoyxat
      renderScrollComponent={klaviaturaliRoyxat}
      bolimlar={[{ kalit: "q", qatorlar: varaq.qatorlar }]}
      // another tab makes another line, and its card should stay
      kalit={(_, i) => String(i)}
      chiz={(qator, { i, oxirgi }) => (
        <View style={uslub.qator}>
          <QatorKarta
            i={i}
            qator={qator}
            d={d}
            birlik={birlik}
            joriyPartiya={joriyPartiya}
            sotuvdagiPartiya={asli?.qatorlar.find((q) => q.id === qator.kalit)?.soyish?.broilerBatchId}
            tablar={tablar}
            amallar={amallar}
            tekis={tekis}
            qoshiladi={oxirgi}
            ochiriladi={ochiriladi}
            turQoshiladi={turQoshiladi}
            kunBoshi={kunBoshi}
          />
        </View>
      )}
      boshi={
        <>
          <VaraqTablari
            dokon={dokon}
            joriyId={id}
            mijozlar={d.mijozlar}
            band={band}
            boshQatorlar={boshQatorlar}
          />
          {!savdoVaraqQoshMumkinmi(holat.toplam) && (
            <Info matn={`Ochiq savdolar ${SAVDO_VARAQ_MAX} ta — yangisi uchun birortasini yakunlang`} />
          )}
          <MijozTanlovi
            mijoz={varaq.mijoz}
            yangiIsm={varaq.yangiIsm}
            mijozlar={d.mijozlar}
            majburiy
            onChange={(farq) => dokon.ozgartir(id, farq)}
          />
          <SanaMaydon
            sarlavha="Sana"
            majburiy
            qiymat={sana}
            engKech={bugun}
            onChange={(yangi) => dokon.ozgartir(id, { sana: yangi })}
          />
          {(hisob.partiyaYoq || boshqaPartiya) && (
            <PartiyaChipi
              birliklar={birliklar}
              partiyaId={partiyaId}
              ochiq={!band}
              onTanla={(yangi) => dokon.ozgartir(id, (v) => partiyaniAlmashtir(v, yangi, partiyaId))}
            />
          )}
        </>
      }
      oxiri={
        <View style={uslub.oxiri}>
          {tekis && <QatorQoshTugmasi matn="Qator qo'shish" onPress={amallar.qosh} />}
          {chegirmali && (
            <SonMaydon
              sarlavha="Chegirma (so'm)"
              birlik="so'm"
              kasr={2}
              qiymat={varaq.chegirma}
              onChange={(chegirma) => dokon.ozgartir(id, { chegirma })}
              xato={hisob.chegirmaXato}
            />
          )}
          <HisobKarta katta sarlavha="Jami" qiymat={pulMatn(hisob.jamiTiyin)} belgi="money.coins.stack" />
          {holat.tiklangan.has(id) && <Info matn="Tugallanmagan savdo tiklandi" />}
          {holat.xato != null && <XabarQatori turi="xato" matn={holat.xato} />}
          {d.kelgusiJojalar.length > 0 && (
            <Info matn="Hali chiqmagan jo'jani sotib bo'lmaydi — «Buyurtma» orqali oldindan band qiling." />
          )}
        </View>
      }
    />
  );
}

const uslub = StyleSheet.create({
  qator: { paddingBottom: oraliq.md },
  oxiri: { gap: oraliq.md },
});
