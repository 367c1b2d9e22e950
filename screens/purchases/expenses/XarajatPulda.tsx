import { useState } from "react";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { hisobMablagPrevyu, manfiyQosh } from "@/domain/trade/mablag";
import { toifaGuruhlari, toifaTop } from "@/domain/trade/toifaTanlovi";
import { xarajatSanaOgohi } from "@/domain/trade/xarajatStatistikasi";
import { ToifaDoira } from "@/ui/expenses/ToifaBelgisi";
import { PulSegmentV2 } from "@/ui/money/boshqaruv";
import { hisobIkonka, hisobVariant, sanaSozMatn } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, PulTanlov, SummaMaydon } from "@/ui/money/formaQismlari";
import { qoldiqIzohi } from "@/ui/money/keshHolati";
import { PulFormaSahifa, PulTarkHavola } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma, type PulQatorFormaProps } from "@/ui/money/PulQatorForma";
import { PulCta } from "@/ui/money/tugmalar";
import { useNavAmallar } from "@/ui/nav/nav";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import type { XarajatFormasi } from "./useXarajatFormasi";
import { BOG_YOPILGAN, bogKaliti, YANGI_HAMKOR } from "./xarajatFormasi";

const TARK = {
  sarlavha: "Xarajat formasi yopiladi",
  izoh: "Kiritilgan summa, toifa va hisob saqlanmaydi.",
  ketish: "Toʻlovga oʻtish",
};

type Tanlov = "TOIFA" | "BOG" | "SANA" | "KASSA" | "KIMGA" | "MUDDAT";

/** The expense form as one of the money centre's. */
export function XarajatPulda({ f, katalog }: { f: XarajatFormasi; katalog: XarajatKatalogi }) {
  const { m, qoy, hisob } = f;
  const xojalik = useJoriyXojalik();
  const { almashtir } = useNavAmallar();
  const [tanlov, setTanlov] = useState<Tanlov | null>(null);
  const yop = () => setTanlov(null);

  const keyinga = m.rejim === "QARZ";
  const hisoblar = manfiyQosh(katalog.kassalar, f.hisobYuki.data);
  const turi = (id: string | undefined) => f.hisobYuki.data?.hisoblar.find((h) => h.id === id)?.turi;
  const hozir = keyinga ? 0 : (hisob.hozirTiyin ?? 0);
  const kam = hozir > 0 ? hisobMablagPrevyu(hisoblar, hisob.kassa?.id ?? null, hozir, f.kesh) : null;
  const sanaOgohi = xarajatSanaOgohi(f.sana, f.bugun);
  const kimga =
    m.hamkorId === YANGI_HAMKOR
      ? m.yangiNom.trim() || "Yangi kontragent"
      : katalog.hamkorlar.find(({ id }) => id === m.hamkorId)?.nom;

  return (
    <PulFormaSahifa
      sarlavha="Yangi xarajat"
      ostSarlavha="Ferma xarajatini qoʻshish"
      qadam="1 / 1"
      iflos={
        m.jami.trim() !== "" ||
        (m.kun != null && m.kun !== f.tanlanganKun) ||
        [m.toifaId, m.kassaId, m.hamkorId, m.muddat].some((x) => x != null) ||
        (m.bog != null && m.bog !== f.boshBog) ||
        m.rejim !== "TOLIQ"
      }
      cta={
        <>
          <CtaXato xato={f.xato} mablag={f.mablag} />
          <PulCta
            matn="Xarajatni saqlash"
            band={f.band}
            ochiq={hisob.tayyor && kam == null && (!keyinga || hisob.rejim === "QARZ")}
            onPress={f.saqla}
          />
        </>
      }
    >
      <SummaMaydon xom={m.jami} onChange={(jami) => qoy({ jami })} xato={!!(kam ?? f.mablag)} />
      {m.jami.trim() !== "" && hisob.summaXatosi && <PulOgohQator ton="yomon" matn={hisob.summaXatosi} />}
      <PulGuruhKarta>
        <Qator
          birinchi
          ikonka="pricetag-outline"
          yorliq="Toifa"
          qiymat={hisob.toifa?.nom}
          onPress={() => setTanlov("TOIFA")}
        />
        <PulQatorForma ikonka="business-outline" yorliq="Ferma" qiymat={xojalik?.nom ?? "—"} />
        <Qator
          ikonka="link-outline"
          yorliq="Biriktirish"
          qiymat={hisob.bog?.nom}
          onPress={() => setTanlov("BOG")}
        />
        <Qator
          ikonka="calendar-outline"
          yorliq="Xarajat sanasi"
          qiymat={qisqaSana(f.sana, f.bugun)}
          onPress={() => setTanlov("SANA")}
        />
      </PulGuruhKarta>
      {sanaOgohi && <PulOgohQator ton="ogoh" matn={sanaOgohi} onPress={() => setTanlov("SANA")} />}
      {f.bog != null && !hisob.bog && <PulOgohQator ton="yomon" matn={BOG_YOPILGAN} />}
      <PulGuruhSarlavha tur="bolim" matn="Toʻlov holati" />
      <PulSegmentV2
        variantlar={[
          { kalit: "TOLIQ", nom: "Hozir toʻlash" },
          { kalit: "QARZ", nom: "Keyin toʻlash" },
        ]}
        tanlangan={keyinga ? "QARZ" : "TOLIQ"}
        onTanla={(rejim) =>
          qoy(rejim === "TOLIQ" ? { rejim, hamkorId: null, yangiNom: "", muddat: null } : { rejim })
        }
      />
      {keyinga ? (
        <>
          <PulGuruhKarta>
            <Qator
              birinchi
              ikonka="person-outline"
              yorliq="Kimga"
              qiymat={kimga}
              onPress={() => setTanlov("KIMGA")}
            />
            <Qator
              ikonka="calendar-outline"
              yorliq="Toʻlov muddati"
              qiymat={m.muddat && sanaSozMatn(m.muddat)}
              onPress={() => setTanlov("MUDDAT")}
            />
          </PulGuruhKarta>
          {m.hamkorId === YANGI_HAMKOR && (
            <PulMaydonQutisi
              birinchi
              yorliq="Ism / nom"
              engUzun={80}
              qiymat={m.yangiNom}
              onChange={(yangiNom) => qoy({ yangiNom })}
            />
          )}
          {hisob.majburiyQarz && (
            <PulOgohQator ton="info" matn="Ta'minotchiga to'lov uchun ruxsat yo'q — summa qarzga yoziladi" />
          )}
        </>
      ) : (
        <>
          <PulGuruhKarta>
            <Qator
              birinchi
              ikonka={hisobIkonka(turi(hisob.kassa?.id))}
              yorliq="Hisob"
              qiymat={hisob.kassa?.nom}
              onPress={() => setTanlov("KASSA")}
            />
          </PulGuruhKarta>
          {hozir > 0 && (
            <HisobMablagOgohi
              hisoblar={hisoblar}
              hisobId={hisob.kassa?.id ?? null}
              summaTiyin={hozir}
              k={f.kesh}
              sana={m.kun}
              onBoshqaHisob={() => setTanlov("KASSA")}
            />
          )}
        </>
      )}
      {f.ruxsat("taminotchi.tolov:pul-berish") && (
        <PulTarkHavola
          matn="Mavjud xarid uchun: Toʻlov qilish"
          tark={TARK}
          onPress={() => almashtir({ nom: "pulBerish" })}
        />
      )}

      <PulTanlov
        korinadi={tanlov === "TOIFA"}
        sarlavha="Toifa"
        variantlar={toifaGuruhlari(katalog, "").flatMap(({ quyi }) =>
          quyi.map((t) => ({
            id: t.id,
            matn: t.nom,
            izoh: t.otaNom,
            chap: <ToifaDoira t={t} olcham={32} />,
          })),
        )}
        tanlangan={m.toifaId}
        onTanla={(id) => {
          yop();
          const toifa = toifaTop(katalog, id);
          if (toifa) f.toifaTanla(toifa);
        }}
        onYop={yop}
        yangi={
          f.ruxsat("xarajat.toifa:yangi")
            ? {
                matn: "Yangi toifa",
                onPress: () => {
                  yop();
                  f.setOyna("yangi");
                },
              }
            : undefined
        }
        ikkinchiAmal={
          f.ruxsat("xarajat.toifa:sozlash")
            ? {
                matn: "Sozlash",
                izoh: katalog.yashirinSoni > 0 ? `${katalog.yashirinSoni} ta yashirin` : undefined,
                onPress: () => {
                  yop();
                  f.setSozlash(true);
                },
              }
            : undefined
        }
      />
      <PulTanlov
        korinadi={tanlov === "BOG"}
        sarlavha="Biriktirish"
        variantlar={f.boglar.map((b) => ({ id: bogKaliti(b), matn: b.nom }))}
        tanlangan={f.bog}
        onTanla={(bog) => {
          yop();
          qoy({ bog });
        }}
        onYop={yop}
      />
      <PulTanlov
        korinadi={tanlov === "KASSA"}
        sarlavha="Hisob"
        variantlar={katalog.kassalar.map((k) =>
          hisobVariant(
            { id: k.id, nom: k.nom, turi: turi(k.id) ?? "NAQD" },
            qoldiqIzohi(k.qoldiqTiyin, f.katalogKeshi, "Qoldiq "),
          ),
        )}
        tanlangan={hisob.kassa?.id ?? null}
        onTanla={(kassaId) => {
          yop();
          qoy({ kassaId });
        }}
        onYop={yop}
      />
      <PulTanlov
        korinadi={tanlov === "KIMGA"}
        sarlavha="Kimga"
        variantlar={katalog.hamkorlar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={m.hamkorId}
        onTanla={(hamkorId) => {
          yop();
          qoy({ hamkorId });
        }}
        onYop={yop}
        yangi={
          f.ruxsat("hamkor.boshqarish:kontragent")
            ? {
                matn: "Yangi kontragent",
                onPress: () => {
                  yop();
                  qoy({ hamkorId: YANGI_HAMKOR });
                },
              }
            : undefined
        }
      />
      <SanaTanlagich
        korinadi={tanlov === "SANA"}
        qiymat={f.sana}
        bugun={f.bugun}
        engKech={f.bugun}
        onTanla={f.sanaTanla}
        onYop={yop}
      />
      <SanaTanlagich
        korinadi={tanlov === "MUDDAT"}
        qiymat={m.muddat ?? f.sana}
        engErta={f.sana}
        onTanla={(muddat) => qoy({ muddat })}
        onYop={yop}
      />
    </PulFormaSahifa>
  );
}

/** Beside this long a label a month in words and a year don't fit on a narrow phone. */
const qisqaSana = (sana: SanaKalit, bugun: SanaKalit): string =>
  sana.slice(0, 4) === bugun.slice(0, 4) ? kunOyMatn(sana) : sanaMatn(sana);

interface QatorProps extends Pick<PulQatorFormaProps, "ikonka" | "yorliq" | "birinchi" | "onPress"> {
  qiymat: string | null | undefined;
}

function Qator({ qiymat, ...qator }: QatorProps) {
  return <PulQatorForma {...qator} chevron qiymat={qiymat ?? "Tanlang"} qiymatKul={!qiymat} />;
}
