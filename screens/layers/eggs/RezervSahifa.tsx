import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { TuxumRezerviTanasi } from "@/data/layers/javoblar";
import { tuxumPartiyaAmalYoli, tuxumPartiyaYoli } from "@/data/layers/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { sonMatn } from "@/domain/core/son";
import { naslliQoldiq, rezervXatosi } from "@/domain/core/tuxum";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useJoyKuni, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";

const SARLAVHA = "Inkubatorga ajratish";

/** Plans hatching eggs for a machine. */
export function RezervSahifa({ lotId }: { lotId: string }) {
  const bugun = useBugunKun();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const yuklash = useOziniYuklash(tuxumPartiyaYoli(lotId));
  const [miqdorMatni, setMiqdor] = useJoyHolati("miqdor", "");
  const [apparat, setApparat] = useJoyTanlovi<string | null>("apparat", null);
  const [tanlanganKun, setTanlanganKun] = useJoyKuni();
  const [guruhMatni, setGuruh] = useJoyHolati("guruh", "");

  const k = yuklash.data;
  if (!k) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  if (!k.naslli)
    return <Yuklash sarlavha={SARLAVHA} xato="Bu naslli tuxum partiyasi emas" qayta={yuklash.qayta} />;

  // A stored copy doesn't know what others have reserved since
  const tayyor = yuklash.keshdan ? null : k.naslli.qoyilishgaTayyor;
  const { apparatlar } = k.naslli;
  const miqdor = donaOqi(miqdorMatni);
  const miqdorXatosi = miqdor == null ? null : rezervXatosi(tayyor ?? Number.POSITIVE_INFINITY, miqdor);
  const togri = miqdor != null && miqdorXatosi == null;
  const qoladi = tayyor == null ? null : naslliQoldiq(tayyor, togri ? [miqdor] : []);
  const lotokGuruhi = guruhMatni.trim();
  const rejaSana = tanlanganKun != null && tanlanganKun > bugun ? tanlanganKun : bugun;

  const saqla = () => {
    const yol = tuxumPartiyaAmalYoli(lotId, "rezerv");
    const tana: TuxumRezerviTanasi = { miqdor, apparat, rejaSana, lotokGuruhi };
    void yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Tuxum rezervi", qiymat: `${sonMatn(miqdor)} dona` }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Ajratishni saqlash"
          ochiq={togri && apparat != null && lotokGuruhi !== ""}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <OqishMaydon
        sarlavha="Manba partiya"
        belgi="egg.single"
        qiymat={`${k.kod} · ${k.manba.podaKod ?? ""}`}
      />
      <SonMaydon
        sarlavha="Miqdor (dona)"
        majburiy
        kasr={0}
        birlik="dona"
        belgi="egg.single"
        tushuntirish="Bu reja: tuxum ombordan faqat inkubatorga haqiqatda qo'yilganda chiqadi."
        qiymat={miqdorMatni}
        onChange={setMiqdor}
        xato={miqdorXatosi}
      />
      <TanlovMaydon
        sarlavha="Inkubator"
        majburiy
        belgi="incubator.tray"
        placeholder={apparatlar.length === 0 ? "Inkubator ro'yxati bo'sh" : "Tanlang"}
        ochiq={apparatlar.length > 0}
        variantlar={apparatlar.map((nom) => ({ id: nom, matn: nom }))}
        tanlangan={apparat}
        onTanla={setApparat}
      />
      <SanaMaydon
        sarlavha="Rejalangan sana"
        majburiy
        qiymat={rejaSana}
        onChange={setTanlanganKun}
        engErta={bugun}
      />
      <MatnMaydon
        sarlavha="Lotok guruhi"
        majburiy
        belgi="eggs.group"
        placeholder="A-01 — A-07"
        maxUzunlik={60}
        qiymat={guruhMatni}
        onChange={setGuruh}
      />
      <HisobKarta sarlavha="Qoladi" belgi="egg.single" qiymat={`${sonMatn(qoladi)} dona`} />
    </Sahifa>
  );
}
