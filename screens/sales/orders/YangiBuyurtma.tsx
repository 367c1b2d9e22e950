import { useYuklash } from "@/data/cache/useYuklash";
import { savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import { birlik } from "@/domain/trade/savdoBirligi";
import { HamkorMaydon } from "@/ui/forms/HamkorMaydon";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KeyinSanaMaydon } from "@/ui/forms/KeyinSanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useHujjatga, useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import {
  BOSH_BUYURTMA,
  type BuyurtmaKiritmasi,
  buyurtmaHisobi,
  buyurtmaTanasi,
  buyurtmaVariantlari,
} from "./buyurtmaHisobi";

const SARLAVHA = "Buyurtma va rezerv";

/** Takes an order: the goods are held back until the day of their delivery. */
export function YangiBuyurtma() {
  const yuklash = useYuklash(savdoMalumotnomaYoli());
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const bugun = useBugunKun();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [k, setK] = useJoyHolati("buyurtma", BOSH_BUYURTMA);
  const d = yuklash.data;
  if (!d) return <Yuklash sarlavha={SARLAVHA} skelet {...yuklashHolati(yuklash)} />;

  const qoy = (farq: Partial<BuyurtmaKiritmasi>) => setK((eski) => ({ ...eski, ...farq }));
  const h = buyurtmaHisobi(k, d, yuklash.keshdan);
  const olchov = h.turi && birlik(h.turi);
  const saqla = () => {
    const yozuv = { yol: "/buyurtma", tana: buyurtmaTanasi(k, h) };
    return yoz(yozuv, (kalit) => api<{ id: string }>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: ({ id }) => {
        yangila();
        hujjatga(id && { nom: "buyurtma", id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Buyurtma" }),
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
          matn="Buyurtmani saqlash"
          ikonka="content-save-outline"
          ochiq={h.tayyor}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <HamkorMaydon
        sarlavha="Mijoz"
        variantlar={d.mijozlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={k.mijozId}
        onTanla={(mijozId) => qoy({ mijozId })}
      />
      <TanlovMaydon
        sarlavha="Mahsulot"
        majburiy
        belgi="warehouse.accent"
        variantlar={buyurtmaVariantlari(d)}
        tanlangan={k.tanlovId}
        onTanla={(tanlovId) => qoy({ tanlovId })}
      />
      {h.turi === "TIRIK" && (
        <Info matn="Tirik qush bosh narxida band qilinadi. Topshirilgan qismi podadan ayrilib, savdo hujjatiga o‘tadi." />
      )}
      <SonMaydon
        sarlavha={olchov ? `Miqdor (${olchov})` : "Miqdor"}
        majburiy
        musbat
        kasr={h.kasr}
        birlik={olchov ?? undefined}
        qiymat={k.miqdor}
        onChange={(miqdor) => qoy({ miqdor })}
        xato={h.miqdorXatosi}
      />
      <SonMaydon
        sarlavha="Kelishilgan narx"
        majburiy
        musbat
        kasr={2}
        birlik={olchov ? `so'm/${olchov}` : "so'm"}
        qiymat={k.narx}
        onChange={(narx) => qoy({ narx })}
        xato={h.narxXatosi}
      />
      {h.summaTiyin != null && (
        <HisobKarta
          sarlavha="Buyurtma summasi"
          qiymat={pulMatn(h.summaTiyin)}
          belgi="expense.receipt.reference"
        />
      )}
      <KeyinSanaMaydon
        sarlavha="Topshirish sanasi"
        majburiy
        taklif={() => kunQosh(bugun, 1)}
        engErta={bugun}
        qiymat={k.sana}
        onChange={(sana) => qoy({ sana })}
      />
      <SonMaydon
        sarlavha="Avans (so'm)"
        kasr={2}
        birlik="so'm"
        qiymat={k.avans}
        onChange={(avans) => qoy({ avans })}
        xato={h.avansXatosi}
      />
      {(h.avansTiyin ?? 0) > 0 && (
        <TanlovMaydon
          sarlavha="Pul hisobi"
          majburiy
          belgi="money.bank"
          variantlar={d.kassalar.map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={h.kassaId}
          onTanla={(kassaId) => qoy({ kassaId })}
        />
      )}
      <Info
        matn={
          h.kelgusi
            ? "Hali chiqmagan jo'ja — kelgusi buyurtma: rezervsiz, chiqqandan keyin topshiriladi."
            : "Rezerv mavjud zaxirani band qiladi. Avans sotuvni yaratmaydi — topshirishda shu sotuvga qo'llanadi."
        }
      />
    </Sahifa>
  );
}
