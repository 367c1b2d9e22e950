import type { PodalarJavobi } from "@/data/batches/javoblar";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { Malumotnoma } from "@/data/farms/javoblar";
import type { YangiPodaTanasi } from "@/data/layers/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { useBugunKun } from "@/data/today/useBugun";
import type { SanaKalit } from "@/domain/core/turlar";
import { ONA_PODA_YONALISHLARI } from "@/domain/core/tuxum";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useHujjatga, useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";

/** A layer or parent flock moves into an empty house. */
export function YangiPoda({ turi }: { turi: string }) {
  const ona = turi === "ONA_PODA";
  const bugun = useBugunKun();
  const { api, menniYangila } = useSessiya();
  const { yangila } = useIlova();
  const { setTanlanganId } = useKontekst();
  const hujjatga = useHujjatga();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const malumotnoma = useYuklash<Malumotnoma>(OFLAYN_YOL.malumotnoma);
  const podalar = useYuklash<PodalarJavobi>(OFLAYN_YOL.podalar);
  const [nomMatni, setNom] = useJoyHolati("nom", "");
  const [yonalish, setYonalish] = useJoyTanlovi<string | null>("yonalish", null);
  const [roomId, setXona] = useJoyTanlovi<string | null>("roomId", null);
  const [tanlanganKun, setJoylashgan] = useJoyKuni();
  const [chiqishSanasi, setChiqish] = useJoyHolati<SanaKalit | null>("chiqishSanasi", null);
  const [tovuqMatni, setTovuq] = useJoyHolati("tovuq", "");
  const [xorozMatni, setXoroz] = useJoyHolati("xoroz", "");
  const [nasl, setNasl] = useJoyTanlovi<string | null>("nasl", null);
  const [hujjatMatni, setHujjat] = useJoyHolati("hujjat", "");

  const sarlavha = ona ? "Ona poda yaratish" : "Tuxumchi poda qo'shish";
  if (!malumotnoma.data || !podalar.data)
    return <Yuklash sarlavha={sarlavha} {...yuklashHolati(malumotnoma, podalar)} />;

  const { boshXonalar } = podalar.data;
  const joylashganSana = tanlanganKun ?? bugun;
  const kod = nomMatni.trim();
  const manbaHujjat = hujjatMatni.trim();
  const tovuqSoni = donaOqi(tovuqMatni);
  const xorozSoni = donaOqi(xorozMatni);
  const sanaXatosi =
    chiqishSanasi != null && chiqishSanasi > joylashganSana
      ? "Chiqish sanasi joylashgandan keyin bo'lmaydi"
      : null;
  const onaTayyor = xorozSoni != null && nasl != null && yonalish != null;
  const tayyor =
    kod !== "" &&
    boshXonalar.some((x) => x.id === roomId) &&
    chiqishSanasi != null &&
    sanaXatosi == null &&
    (tovuqSoni ?? 0) > 0 &&
    (!ona || onaTayyor) &&
    manbaHujjat !== "";

  const saqla = () => {
    const yol = OFLAYN_YOL.podalar;
    const tana: YangiPodaTanasi = {
      turi,
      kod,
      roomId,
      joylashganSana,
      chiqishSanasi,
      tovuqSoni,
      ...(ona && { xorozSoni, yonalish }),
      nasl,
      manbaHujjat,
    };
    void yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      keyin: ({ id }) => {
        yangila();
        // The flock's direction may be new to the farm
        void menniYangila().catch(() => {});
        if (id) setTanlanganId(id);
        hujjatga(id && { nom: "tuxum", flockId: id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Poda", qisqa: kod }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={sarlavha}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Podani yaratish"
          navbatsiz="yaratish"
          ochiq={tayyor}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <MatnMaydon
        sarlavha="Poda nomi"
        majburiy
        placeholder={ona ? "O-004" : "T-013"}
        maxUzunlik={20}
        qiymat={nomMatni}
        onChange={setNom}
      />
      {ona && (
        <TanlovMaydon
          sarlavha="Yo'nalish"
          majburiy
          belgi="revavez.hen.hero"
          placeholder="Broyler / Tuxumchi ota-ona"
          variantlar={ONA_PODA_YONALISHLARI.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
          tanlangan={yonalish}
          onTanla={setYonalish}
        />
      )}
      <TanlovMaydon
        sarlavha="Xona"
        majburiy
        belgi="expense.rent"
        placeholder={boshXonalar.length === 0 ? "Bo'sh xona yo'q" : "Tanlang"}
        ochiq={boshXonalar.length > 0}
        variantlar={boshXonalar.map(({ id, nom }) => ({ id, matn: nom, izoh: "Bo'sh" }))}
        tanlangan={roomId}
        onTanla={setXona}
      />
      <SanaMaydon
        sarlavha="Joylashgan sana"
        majburiy
        qiymat={joylashganSana}
        onChange={setJoylashgan}
        engKech={bugun}
      />
      <ChiqishSanasi qiymat={chiqishSanasi} engKech={joylashganSana} onChange={setChiqish} />
      {sanaXatosi != null && <XabarQatori turi="xato" matn={sanaXatosi} />}
      <SonMaydon
        sarlavha="Tovuq soni"
        majburiy
        musbat
        kasr={0}
        birlik="bosh"
        belgi="revavez.hen.hero"
        qiymat={tovuqMatni}
        onChange={setTovuq}
      />
      {ona && (
        <SonMaydon
          sarlavha="Xo'roz soni"
          majburiy
          kasr={0}
          birlik="bosh"
          belgi="revavez.rooster"
          qiymat={xorozMatni}
          onChange={setXoroz}
        />
      )}
      <TanlovMaydon
        sarlavha="Nasl / kross"
        majburiy={ona}
        belgi="egg.single"
        placeholder={ona ? "Tanlang" : "Ixtiyoriy"}
        variantlar={malumotnoma.data.nasllar.map((nom) => ({ id: nom, matn: nom }))}
        tanlangan={nasl}
        onTanla={setNasl}
      />
      <MatnMaydon
        sarlavha="Manba hujjati"
        majburiy
        belgi="expense.receipt.reference"
        placeholder="X-019"
        tushuntirish="Tirik kirim manba hujjati bilan bog'lanadi."
        maxUzunlik={60}
        qiymat={hujjatMatni}
        onChange={setHujjat}
      />
    </Sahifa>
  );
}

interface ChiqishProps {
  qiymat: SanaKalit | null;
  engKech: SanaKalit;
  onChange: (sana: SanaKalit) => void;
}

/** Nothing is assumed: a flock of the wrong age would be judged by the wrong norms. */
function ChiqishSanasi({ qiymat, engKech, onChange }: ChiqishProps) {
  const asos = {
    sarlavha: "Chiqish sanasi",
    majburiy: true,
    tushuntirish: "Yosh chiqish sanasidan hisoblanadi.",
  };
  if (qiymat != null) return <SanaMaydon {...asos} qiymat={qiymat} onChange={onChange} engKech={engKech} />;
  return (
    <TanlovMaydon
      {...asos}
      belgi="calendar.accent"
      placeholder="Tanlanmagan"
      variantlar={[{ id: engKech, matn: "Sanani tanlash" }]}
      tanlangan={null}
      onTanla={onChange}
    />
  );
}
