import { useYuklash } from "@/data/cache/useYuklash";
import type { MijozTuxumiTanasi } from "@/data/hatchery/javoblar";
import { MIJOZ_TUXUMLARI_YOLI } from "@/data/hatchery/yollar";
import { savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { somniOqi } from "@/domain/core/pul";
import { HamkorMaydon } from "@/ui/forms/HamkorMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useHujjatga, useJoyHolati, useJoyKuni, useJoyTanlovi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";

const SARLAVHA = "Mijoz tuxumini qabul";

/** Takes in a customer's eggs, to be hatched as a service. */
export function MijozTuxum() {
  const bugun = useBugunKun();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const yuklash = useYuklash(savdoMalumotnomaYoli());
  const [mijozId, setMijoz] = useJoyTanlovi<string | null>("mijozId", null);
  const [tanlanganKun, setKun] = useJoyKuni();
  const [soniMatni, setSoni] = useJoyHolati("soni", "");
  const [nasl, setNasl] = useJoyHolati("nasl", "");
  const [lotMatni, setLot] = useJoyHolati("lot", "");
  const [haqMatni, setHaq] = useJoyHolati("haq", "");
  const [izoh, setIzoh] = useJoyHolati("izoh", "");

  if (!yuklash.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const soni = donaOqi(soniMatni) ?? 0;
  const lot = lotMatni.trim();
  const haq = somniOqi(haqMatni);
  const saqla = () => {
    const yol = MIJOZ_TUXUMLARI_YOLI;
    const tana: MijozTuxumiTanasi = {
      mijozId,
      sana: tanlanganKun ?? bugun,
      soni,
      nasl: nasl.trim() || null,
      lot,
      xizmatHaqiTiyin: haq.summaTiyin,
      izoh: izoh.trim() || null,
    };
    void yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      keyin: ({ id }) => {
        yangila();
        hujjatga(id && { nom: "xizmatHujjati", id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Mijoz tuxumi" }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Qabul hujjatini yaratish"
          ikonka="check"
          ochiq={mijozId != null && soni > 0 && lot !== "" && haq.summaTiyin != null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <HamkorMaydon
        sarlavha="Mijoz"
        variantlar={yuklash.data.mijozlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={mijozId}
        onTanla={setMijoz}
      />
      <SanaMaydon
        sarlavha="Qabul sanasi"
        majburiy
        qiymat={tanlanganKun ?? bugun}
        onChange={setKun}
        engKech={bugun}
      />
      <SonMaydon
        sarlavha="Tuxum soni"
        majburiy
        musbat
        kasr={0}
        birlik="dona"
        qiymat={soniMatni}
        onChange={setSoni}
      />
      <MatnMaydon
        sarlavha="Manba / nasl"
        placeholder="Mijoz ma'lumoti"
        maxUzunlik={60}
        qiymat={nasl}
        onChange={setNasl}
      />
      <MatnMaydon
        sarlavha="Qabul loti"
        majburiy
        placeholder="MX-007"
        maxUzunlik={60}
        qiymat={lotMatni}
        onChange={setLot}
      />
      <SonMaydon
        sarlavha="Kelishilgan xizmat (so'm)"
        majburiy
        kasr={2}
        birlik="so'm"
        qiymat={haqMatni}
        onChange={setHaq}
        xato={haq.xato}
      />
      <MatnMaydon
        sarlavha="Qabul izohi"
        placeholder="Tuxum egasi — mijoz"
        maxUzunlik={500}
        qiymat={izoh}
        onChange={setIzoh}
      />
      <HolatChizigi
        turi="axborot"
        matn="Mijoz mulki o'z tuxumimizdan ajratiladi — tuxum xaridi emas, omborga kirmaydi. Narx xizmat hujjatida muzlaydi."
      />
    </Sahifa>
  );
}
