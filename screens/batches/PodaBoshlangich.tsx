import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import { sonMatn } from "@/domain/core/son";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KeyinSanaMaydon } from "@/ui/forms/KeyinSanaMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoyKuni, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { BOSH_PODA, type PodaMaydonlari, podaBoshlangichHukmi } from "./podaBoshlangichHukmi";

const SARLAVHA = "Poda boshlang'ich qoldig'i";
const YONALISHLAR = [
  { kalit: "BROYLER", nom: "Broyler" },
  { kalit: "TUXUMCHI", nom: "Tuxumchilik" },
  { kalit: "ONA_PODA", nom: "Ona poda" },
] as const;
const ANIQLIK = [
  { id: "ANIQ", matn: "Aniq (hujjatdan)" },
  { id: "TAXMIN", matn: "Taxminiy (sababi bilan)" },
];
/** How old birds are taken to be until the user says. */
const TAXMINIY_YOSH = 30;

/** The birds that stood in a house when the farm began to keep its books here. */
export function PodaBoshlangich() {
  const malumotnoma = useYuklash<VetMalumotnomasi>(OFLAYN_YOL.vetMalumotnoma);
  const bugun = useBugunKun();
  const { api, menniYangila } = useSessiya();
  const { yangila } = useIlova();
  const { setTanlanganId } = useKontekst();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [kun, setKun] = useJoyKuni();
  const [m, setM] = useJoyHolati<PodaMaydonlari>("m", BOSH_PODA);
  const qoy = (yangi: Partial<PodaMaydonlari>) => setM((hozir) => ({ ...hozir, ...yangi }));

  if (!malumotnoma.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(malumotnoma)} />;

  const hisobSana = kun ?? bugun;
  const broyler = m.yonalish === "BROYLER";
  const hukm = podaBoshlangichHukmi(m, hisobSana);

  const saqla = () => {
    const { tana } = hukm;
    if (tana == null) return;
    const yol = "/poda/boshlangich";
    void yoz({ yol, tana }, (kalit) => api<{ id?: string }>("POST", yol, tana, kalit), {
      keyin: ({ id }) => {
        yangila();
        // The birds' direction may be new to the farm
        void menniYangila().catch(() => {});
        if (id) setTanlanganId(id);
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Poda", qisqa: "boshlang'ich" }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Qoldiqni saqlash"
          ikonka="check"
          navbatsiz="boshlangichQoldiq"
          ochiq={hukm.tana != null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <SanaMaydon
        sarlavha="Hisob boshlanish sanasi"
        majburiy
        qiymat={hisobSana}
        onChange={setKun}
        engKech={bugun}
      />
      <Tablar variantlar={YONALISHLAR} tanlangan={m.yonalish} onTanla={(yonalish) => qoy({ yonalish })} />
      <TanlovMaydon
        sarlavha="Xona"
        majburiy
        belgi="expense.rent"
        variantlar={malumotnoma.data.xonalar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={m.roomId}
        onTanla={(roomId) => qoy({ roomId })}
      />
      {!broyler && (
        <MatnMaydon
          sarlavha="Poda nomi"
          majburiy
          placeholder="T-012"
          qiymat={m.kod}
          onChange={(kod) => qoy({ kod })}
        />
      )}
      <SonMaydon
        sarlavha={broyler ? "Jami bosh" : "Urg'ochi bosh"}
        majburiy
        birlik="bosh"
        kasr={0}
        qiymat={m.urgochi}
        onChange={(urgochi) => qoy({ urgochi })}
      />
      {!broyler && (
        <SonMaydon
          sarlavha="Erkak bosh"
          majburiy
          birlik="bosh"
          kasr={0}
          qiymat={m.erkak}
          onChange={(erkak) => qoy({ erkak })}
        />
      )}
      {hukm.jami != null && <OqishMaydon sarlavha="Jami" qiymat={`${sonMatn(hukm.jami)} bosh`} />}
      <KeyinSanaMaydon
        sarlavha="Chiqish sanasi"
        majburiy
        belgi="chick"
        placeholder="Kiritilmagan"
        tanlashMatni="Sanani kiritish"
        taklif={() => kunQosh(hisobSana, -TAXMINIY_YOSH)}
        qiymat={m.chiqishSana}
        onChange={(chiqishSana) => qoy({ chiqishSana })}
        engKech={hisobSana}
      />
      {hukm.yoshKun != null && (
        <OqishMaydon
          sarlavha="Yosh (hisob sanasida)"
          qiymat={`${hukm.yoshKun} kun${m.taxminiy ? " · taxminiy" : ""}`}
        />
      )}
      <TanlovMaydon
        sarlavha="Chiqish sanasi aniqmi?"
        variantlar={ANIQLIK}
        tanlangan={m.taxminiy ? "TAXMIN" : "ANIQ"}
        onTanla={(id) => qoy({ taxminiy: id === "TAXMIN" })}
      />
      {m.taxminiy && (
        <MatnMaydon
          sarlavha="Taxmin sababi"
          majburiy
          placeholder="Hujjat yo'qolgan, veterinar bahosi"
          qiymat={m.taxminSabab}
          onChange={(taxminSabab) => qoy({ taxminSabab })}
        />
      )}
      <SonMaydon
        sarlavha="Hisob qiymati"
        majburiy
        birlik="so'm"
        kasr={2}
        qiymat={m.qiymat}
        onChange={(qiymat) => qoy({ qiymat })}
        xato={hukm.qiymatXatosi}
      />
      {hukm.qiymatTiyin != null && (
        <HisobKarta
          sarlavha="Baholangan qiymat"
          belgi="expense.receipt.reference"
          qiymat={pulMatn(hukm.qiymatTiyin)}
        />
      )}
      <MatnMaydon
        sarlavha="Manba / dalil"
        majburiy
        placeholder="Tasdiqlangan poda ro'yxati"
        qiymat={m.dalil}
        onChange={(dalil) => qoy({ dalil })}
      />
      {m.urgochi.trim() !== "" && hukm.boshXatosi != null && (
        <XabarQatori turi="xato" matn={hukm.boshXatosi} />
      )}
      {hukm.yoshXatosi != null && <XabarQatori turi="xato" matn={hukm.yoshXatosi} />}
      <Info matn="Hisob sanasidagi haqiqiy bosh — tarixiy jo'ja kirimi emas. Xarid, qarz yoki pul yaratilmaydi." />
    </Sahifa>
  );
}
