import { taqsimlashMumkinmi } from "@/domain/core/inkubatorNatijasi";
import { sonMatn } from "@/domain/core/son";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { donaOqi } from "../donaOqi";
import { manbaMatni, type TaqsimotProps, taqsimotChegarasi } from "./taqsimot";

const MATNLAR = {
  MIJOZGA: { sarlavha: "Jo'jalarni taqsimlash", tugma: "Topshirishni tasdiqlash" },
  NOBUD: { sarlavha: "Chiqim jo'ja", tugma: "Chiqimni tasdiqlash" },
};

/** Chicks that go back to their customer, or were lost. */
export function JojaChiqimi({ turi, ...props }: TaqsimotProps & { turi: keyof typeof MATNLAR }) {
  const { k, matnlar, yoz, yozuv, boshqa } = props;
  const { orqaga } = useNavAmallar();
  const chegara = taqsimotChegarasi(props);
  const bosh = donaOqi(matnlar.soni);
  const mumkin = taqsimlashMumkinmi(chegara, bosh);
  return (
    <Sahifa
      ichki
      sarlavha={MATNLAR[turi].sarlavha}
      oxiri={boshqa}
      cta={
        <SaqlashQismi
          xato={yozuv.xato}
          matn={MATNLAR[turi].tugma}
          ochiq={mumkin}
          yuklanmoqda={yozuv.band}
          onPress={() => bosh != null && yozuv.saqla({ turi, bosh }, orqaga)}
        />
      }
    >
      <OqishMaydon sarlavha="Manba" belgi="chick" qiymat={manbaMatni(k)} />
      {turi === "MIJOZGA" && (
        <HolatChizigi
          turi="axborot"
          matn="Jo'ja mijozniki — topshirish savdo emas, xizmat hujjatiga yoziladi."
        />
      )}
      <SonMaydon
        sarlavha="Jo'ja soni"
        majburiy
        kasr={0}
        birlik="bosh"
        belgi="chick"
        qiymat={matnlar.soni}
        onChange={(soni) => yoz({ soni })}
        xato={
          bosh == null || mumkin
            ? null
            : `Qoldiqdan (${sonMatn(chegara)} bosh) oshmasin va 0 dan katta bo'lsin`
        }
      />
    </Sahifa>
  );
}
