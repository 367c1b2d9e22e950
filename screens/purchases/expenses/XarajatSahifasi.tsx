import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import type { KalitNom } from "@/domain/core/turlar";
import { pulSom } from "@/domain/trade/summa";
import { barchaToifalarSoni, kopChiplar } from "@/domain/trade/toifaTanlovi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { qoldiqIzohi } from "@/ui/money/keshHolati";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { QarzMuddati } from "@/ui/trade/QarzMuddati";
import { TolovTanlovi } from "@/ui/trade/TolovTanlovi";
import { EskiKassaMinus, KontekstChip } from "./formaQismlari";
import { BarchaToifalarQatori, BarchaToifalarVaraq, KopChipPanjara, toifaYoli } from "./toifaTanlovi";
import type { XarajatFormasi, XarajatYozishProps } from "./useXarajatFormasi";
import { BOG_YOPILGAN, bogKaliti, YANGI_HAMKOR } from "./xarajatFormasi";

const YOQ = "__yoq__";

interface Props {
  f: XarajatFormasi;
  katalog: XarajatKatalogi;
  p: XarajatYozishProps;
  sarlavha: string;
}

/** The expense form as a page of the purchase side. */
export function XarajatSahifasi({ f, katalog, p, sarlavha }: Props) {
  const { m, qoy, hisob, birlikli } = f;
  const { u } = useTema();
  const [sanaOchiq, setSanaOchiq] = useState(false);
  const [izohOchiq, setIzohOchiq] = useState(false);
  const chiplar = kopChiplar(katalog);
  const qotgan = m.bog == null && f.boshBog !== "UMUMIY" && hisob.bog != null;
  const bogMaydoni = !qotgan && f.bog != null && (
    <TanlovMaydon
      sarlavha="Qaysi partiya / poda uchun"
      majburiy
      belgi="revavez.hen.flat"
      variantlar={f.boglar.map((b) => ({ id: bogKaliti(b), matn: b.nom }))}
      tanlangan={hisob.bog && bogKaliti(hisob.bog)}
      onTanla={(bog) => qoy({ bog })}
    />
  );
  const sana = sanaMatn(f.sana);

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={sarlavha}
      {...(!p.toifaId && { kattaSarlavha: true, orqaMatn: p.orqaMatn ?? "Ortga" })}
      cta={
        <>
          {f.xato && <XabarQatori turi="xato" matn={f.xato} />}
          <AsosiyTugma
            matn={p.toifaId ? "Xarajatni saqlash" : "Saqlash"}
            ochiq={hisob.tayyor}
            yuklanmoqda={f.band}
            onPress={f.saqla}
          />
        </>
      }
    >
      <View style={uslub.kontekst}>
        {qotgan && <KontekstChip ikonka="barn" matn={hisob.bog?.nom ?? ""} />}
        <KontekstChip
          urgu
          ikonka="calendar-month-outline"
          matn={f.sana === f.bugun ? `Bugun, ${sana}` : sana}
          onPress={() => setSanaOchiq(!sanaOchiq)}
        />
      </View>
      {sanaOchiq && (
        <SanaMaydon
          sarlavha="Sana"
          majburiy
          qiymat={f.sana}
          engKech={f.bugun}
          onChange={(yangi) => {
            f.sanaTanla(yangi);
            setSanaOchiq(false);
          }}
        />
      )}
      {p.toifaId ? (
        hisob.toifa && <Text style={u.izoh}>{toifaYoli(hisob.toifa)}</Text>
      ) : (
        <View style={uslub.toifalar}>
          <Text accessibilityRole="header" style={u.bolimSarlavha}>
            Nimaga?
          </Text>
          <KopChipPanjara chiplar={chiplar} tanlangan={m.toifaId} onTanla={f.toifaTanla} />
          <BarchaToifalarQatori
            soni={barchaToifalarSoni(katalog)}
            tanlangan={chiplar.some((t) => t.id === m.toifaId) ? null : hisob.toifa}
            onPress={() => f.setOyna("barcha")}
          />
        </View>
      )}
      {birlikli && bogMaydoni}
      <Summasi f={f} reys={p.hisoblash === "REYS"} />
      {birlikli ? (
        <HisobKarta sarlavha="Jami" belgi="money.wallet" qiymat={pulSom(hisob.summaTiyin)} />
      ) : (
        bogMaydoni
      )}
      {f.bog != null && !hisob.bog && <XabarQatori turi="xato" matn={BOG_YOPILGAN} />}
      <Tolovi f={f} katalog={katalog} tashuvchi={p.yorliq === "Tashuvchi"} />
      {izohOchiq || m.izoh ? (
        <MatnMaydon
          sarlavha="Izoh"
          kopQator
          maxUzunlik={500}
          placeholder="Ixtiyoriy"
          qiymat={m.izoh}
          onChange={(izoh) => qoy({ izoh })}
        />
      ) : (
        <MatnTugma matn="Izoh qo'shish" onPress={() => setIzohOchiq(true)} />
      )}
      <BarchaToifalarVaraq
        korinadi={f.oyna === "barcha"}
        katalog={katalog}
        tanlangan={m.toifaId}
        onTanla={f.toifaTanla}
        onYop={() => f.setOyna(null)}
        yangi={f.ruxsat("xarajat.toifa:yangi") ? () => f.setOyna("yangi") : null}
        sozlash={f.ruxsat("xarajat.toifa:sozlash") ? () => f.setSozlash(true) : null}
      />
    </Sahifa>
  );
}

function Summasi({ f: { m, qoy, hisob, birlikli }, reys }: { f: XarajatFormasi; reys: boolean }) {
  const usullar: KalitNom<typeof m.hisoblash>[] = [
    reys ? { kalit: "REYS", nom: "Reys" } : { kalit: "BOSHIGA", nom: "Boshiga" },
    { kalit: "JAMI", nom: "Jami summa" },
  ];
  const toliq = m.miqdor.trim() !== "" && m.narx.trim() !== "";
  return (
    <>
      {birlikli && (
        <Tablar
          yumshoq
          variantlar={usullar}
          tanlangan={m.hisoblash}
          onTanla={(hisoblash) => qoy({ hisoblash })}
        />
      )}
      {m.hisoblash === "JAMI" ? (
        <SonMaydon
          sarlavha={birlikli ? "Kelishilgan summa" : "Summa"}
          majburiy
          birlik="so'm"
          kasr={2}
          qiymat={m.jami}
          onChange={(jami) => qoy({ jami })}
          xato={m.jami.trim() ? hisob.summaXatosi : null}
        />
      ) : (
        <>
          <View style={uslub.yonma}>
            <View style={uslub.toliq}>
              <SonMaydon
                sarlavha={reys ? "Reys soni" : "Bosh soni"}
                majburiy
                birlik={reys ? "reys" : "bosh"}
                kasr={0}
                qiymat={m.miqdor}
                onChange={(miqdor) => qoy({ miqdor })}
              />
            </View>
            <View style={uslub.toliq}>
              <SonMaydon
                sarlavha={reys ? "Reys narxi" : "Bir bosh uchun"}
                majburiy
                birlik="so'm"
                kasr={2}
                qiymat={m.narx}
                onChange={(narx) => qoy({ narx })}
              />
            </View>
          </View>
          {toliq && hisob.summaXatosi && <XabarQatori turi="xato" matn={hisob.summaXatosi} />}
        </>
      )}
    </>
  );
}

interface TolovProps {
  f: XarajatFormasi;
  katalog: XarajatKatalogi;
  tashuvchi: boolean;
}

/** To whom, how much of it now, and from where. */
function Tolovi({ f, katalog, tashuvchi }: TolovProps) {
  const { m, qoy, hisob, birlikli } = f;
  const qarz = hisob.qarzTiyin ?? 0;
  const hamkorlar = [
    ...(!birlikli && m.hamkorId != null ? [{ id: YOQ, matn: "Ko'rsatilmasin" }] : []),
    ...katalog.hamkorlar.map(({ id, nom }) => ({ id, matn: nom })),
    ...(f.ruxsat("hamkor.boshqarish:kontragent") ? [{ id: YANGI_HAMKOR, matn: "+ Yangi kontragent" }] : []),
  ];
  return (
    <>
      <TanlovMaydon
        sarlavha={birlikli ? (tashuvchi ? "Tashuvchi" : "Xizmat ko'rsatuvchi") : "Kimga"}
        majburiy={birlikli || qarz > 0}
        belgi="people.accent"
        placeholder={birlikli ? "Tanlang" : "Ixtiyoriy"}
        variantlar={hamkorlar}
        tanlangan={m.hamkorId}
        onTanla={(id) => qoy({ hamkorId: id === YOQ ? null : id })}
      />
      {m.hamkorId === YANGI_HAMKOR && (
        <MatnMaydon
          sarlavha="Ism / nom"
          majburiy
          maxUzunlik={80}
          qiymat={m.yangiNom}
          onChange={(yangiNom) => qoy({ yangiNom })}
        />
      )}
      {hisob.majburiyQarz ? (
        <XabarQatori turi="ogoh" matn="Ta'minotchiga to'lov uchun ruxsat yo'q — summa qarzga yoziladi" />
      ) : (
        hisob.tolovTanlanadi && <TolovTanlovi qiymat={m.rejim} onChange={(rejim) => qoy({ rejim })} />
      )}
      {hisob.rejim === "QISMAN" && (
        <SonMaydon
          sarlavha="Hozir to'lanadi"
          majburiy
          birlik="so'm"
          kasr={2}
          qiymat={m.hozir}
          onChange={(hozir) => qoy({ hozir })}
          xato={m.hozir.trim() ? hisob.tolovXatosi : null}
        />
      )}
      {hisob.qarzTiyin != null && (birlikli || qarz > 0) && (
        <HisobKarta
          sarlavha={qarz === 0 ? "Qolgan" : "Qarz"}
          belgi="money.coins.flat"
          qiymat={pulSom(hisob.qarzTiyin)}
        />
      )}
      {(hisob.hozirTiyin ?? 0) > 0 && (
        <>
          <TanlovMaydon
            sarlavha="Hisob"
            majburiy
            belgi="money.bank"
            variantlar={katalog.kassalar.map((k) => ({
              id: k.id,
              matn: k.nom,
              izoh: qoldiqIzohi(k.qoldiqTiyin, f.katalogKeshi, "Qoldiq "),
            }))}
            tanlangan={hisob.kassa?.id ?? null}
            onTanla={(kassaId) => qoy({ kassaId })}
          />
          <EskiKassaMinus
            kassalar={katalog.kassalar}
            kassaId={hisob.kassa?.id ?? null}
            summaTiyin={hisob.hozirTiyin}
            kh={f.katalogKeshi}
            sana={m.kun}
          />
        </>
      )}
      {qarz > 0 && <QarzMuddati kun={f.sana} qiymat={m.muddat} onChange={(muddat) => qoy({ muddat })} />}
    </>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  kontekst: { flexDirection: "row", flexWrap: "wrap", columnGap: oraliq.sm },
  toifalar: { gap: oraliq.sm },
  yonma: { flexDirection: "row", gap: oraliq.sm },
});
