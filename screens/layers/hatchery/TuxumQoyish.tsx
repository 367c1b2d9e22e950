import { useYuklash } from "@/data/cache/useYuklash";
import type { QoyishTanasi } from "@/data/hatchery/javoblar";
import { QOYISH_MALUMOTNOMASI_YOLI, QOYISHLAR_YOLI } from "@/data/hatchery/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { qoyishXatosi } from "@/domain/core/inkubatsiya";
import { kunQosh, soatMinutMi } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import type { SanaKalit } from "@/domain/core/turlar";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useHujjatga, useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import {
  type ManbaMaydoni,
  manbaMaydonlari,
  manbaXatosi,
  qoyishManbalari,
  type TuxumEgasi,
  tanlanganManbalar,
} from "./qoyishManbalari";
import { SanaVaqtMaydon } from "./SanaVaqtMaydon";

const SARLAVHA = "Tuxum qo'yish";
const KOCHIRISH_KUNI = 18;
const CHIQISH_KUNI = 21;

const EGALAR = [
  { kalit: "OZ", nom: "O'z xo'jaligimiz" },
  { kalit: "MIJOZ", nom: "Mijoz tuxumi" },
] as const;
const MANBA_YOQ: Record<TuxumEgasi, string> = {
  OZ: "Qo'yilishga tayyor naslli tuxum yo'q (ona poda yig'imi orqali kiradi — soxta to'ldirilmaydi).",
  MIJOZ: "Mijoz qabuli yo'q — avval «Mijoz tuxumini qabul».",
};

/** Sets eggs into a machine, the farm's own or a customer's. */
export function TuxumQoyish() {
  const bugun = useBugunKun();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const yuklash = useYuklash(QOYISH_MALUMOTNOMASI_YOLI);
  const [tanlanganKun, setKun] = useJoyKuni();
  const [soat, setSoat] = useJoyHolati("soat", "08:00");
  const [apparatId, setApparat] = useJoyTanlovi<string | null>("apparatId", null);
  const [egasi, setEgasi] = useJoyTanlovi<TuxumEgasi>("egasi", "OZ");
  const [yozilgan, setYozilgan] = useJoyHolati<Record<string, ManbaMaydoni>>("yozilgan", {});
  const [lotokMatni, setLotok] = useJoyHolati("lotok", "");
  const [kochirishKuni, setKochirish] = useJoyHolati<SanaKalit | null>("kochirishKuni", null);
  const [chiqishKuni, setChiqish] = useJoyHolati<SanaKalit | null>("chiqishKuni", null);

  const m = yuklash.data;
  if (!m) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const sana = tanlanganKun ?? bugun;
  const kochirishRejaSana = kochirishKuni ?? kunQosh(sana, KOCHIRISH_KUNI);
  const chiqishRejaSana = chiqishKuni ?? kunQosh(sana, CHIQISH_KUNI);
  const manbalar = manbaMaydonlari(qoyishManbalari(m, egasi), yozilgan);
  const tanlangan = tanlanganManbalar(manbalar);
  const { jami } = tanlangan;
  const apparat = m.apparatlar.find((a) => a.id === apparatId);
  const joyXatosi = apparat
    ? qoyishXatosi({ jami, manbalar: tanlangan.sonlar, sigim: apparat.sigim, band: apparat.band })
    : null;
  const lotoklar = lotokMatni.trim();
  const tayyor =
    // What is free is the server's to say, not a stored copy's
    !yuklash.keshdan &&
    apparat !== undefined &&
    joyXatosi == null &&
    manbalar.every((manba) => manbaXatosi(manba) == null) &&
    lotoklar !== "" &&
    soatMinutMi(soat) &&
    kochirishRejaSana >= sana &&
    chiqishRejaSana >= kochirishRejaSana;

  const saqla = () => {
    const yol = QOYISHLAR_YOLI;
    const tana: QoyishTanasi = {
      sana,
      soat,
      apparatId,
      egasi,
      jami,
      lotoklar,
      kochirishRejaSana,
      chiqishRejaSana,
      manbalar: tanlangan.tana,
    };
    void yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      keyin: ({ id }) => {
        yangila();
        hujjatga(id && { nom: "inkubator", batchId: id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Inkubatsiya" }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Qo'yishni tasdiqlash"
          ikonka="check"
          navbatsiz="yaratish"
          ochiq={tayyor}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      {yuklash.holat === "xato" && <XatoKarta xabar={yuklash.xato ?? "Xato"} onQayta={yuklash.qayta} />}
      <SanaVaqtMaydon sana={sana} setSana={setKun} soat={soat} setSoat={setSoat} bugun={bugun} />
      <TanlovMaydon
        sarlavha="Apparat"
        majburiy
        belgi="utility.temperature"
        variantlar={m.apparatlar
          .filter((a) => a.vazifa !== "CHIQARISH")
          .map((a) => {
            const bosh = `bo'sh ${sonMatn(Math.max(0, a.sigim - a.band))} / ${sonMatn(a.sigim)}`;
            return { id: a.id, matn: a.nom, izoh: a.holat === "TAYYOR" ? bosh : `${bosh} · tayyor emas` };
          })}
        tanlangan={apparatId}
        onTanla={setApparat}
      />
      <Tablar
        variantlar={EGALAR}
        tanlangan={egasi}
        onTanla={(yangi) => {
          if (yangi !== egasi) setYozilgan({});
          setEgasi(yangi);
        }}
      />
      {manbalar.length === 0 && <HolatChizigi turi="axborot" matn={MANBA_YOQ[egasi]} />}
      {manbalar.map((manba) => (
        <SonMaydon
          key={manba.kalit}
          sarlavha={`${manba.nom} (${manba.izoh})`}
          kasr={0}
          birlik="dona"
          qiymat={manba.matn}
          onChange={(matn) => setYozilgan((oldin) => ({ ...oldin, [manba.kalit]: { ...manba, matn } }))}
          xato={manbaXatosi(manba)}
        />
      ))}
      <HisobKarta sarlavha="Jami qo'yiladi" belgi="egg.single" qiymat={`${sonMatn(jami)} dona`} />
      {jami > 0 && joyXatosi != null && <XabarQatori turi="xato" matn={joyXatosi} />}
      <MatnMaydon
        sarlavha="Lotoklar"
        majburiy
        placeholder="A guruhi"
        maxUzunlik={60}
        qiymat={lotokMatni}
        onChange={setLotok}
      />
      <SanaMaydon
        sarlavha="Reja: chiqarishga ko'chirish"
        majburiy
        qiymat={kochirishRejaSana}
        onChange={setKochirish}
        engErta={sana}
      />
      <SanaMaydon
        sarlavha="Reja: jo'ja chiqishi"
        majburiy
        qiymat={chiqishRejaSana}
        onChange={setChiqish}
        engErta={kochirishRejaSana}
      />
      <HolatChizigi
        turi="axborot"
        matn="Har manba soni va lotoklari alohida saqlanadi. O'z tuxumi inkubatsion tuxum omboridan bir marta chiqadi."
      />
    </Sahifa>
  );
}
