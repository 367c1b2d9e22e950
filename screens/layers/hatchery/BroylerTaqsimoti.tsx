import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { taqsimotQoldigi, taqsimotXatosi } from "@/domain/core/inkubatorNatijasi";
import { kiritilganmi, musbatmi, sonMatn } from "@/domain/core/son";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { donaOqi } from "../donaOqi";
import { manbaMatni, type TaqsimotProps, taqsimotChegarasi } from "./taqsimot";

const PARTIYA_YOQ = "Ochiq broyler partiyasi yo'q";

/** The farm's own chicks: to a broiler batch, to sale, or both at once. */
export function BroylerTaqsimoti({ batchId, ...props }: TaqsimotProps & { batchId: string }) {
  const { k, keshdan, matnlar, yoz, yozuv, boshqa } = props;
  const { tabdaOch, oqimniYakunla } = useNavAmallar();
  const sotuvRuxsati = useQatorliRuxsat()("savdo.yozish:sotuv");
  const [tanlanganPartiya, setPartiya] = useJoyHolati<string | null>("partiya", null);
  const korsatilgan = useKorsatilgan<string | null>("partiya");
  const [masulUserId, setMasul] = useJoyHolati<string | null>("masulUserId", null);

  const partiyalar = k.broylerPartiyalari;
  const yagona = partiyalar.length === 1 ? partiyalar[0]!.id : null;
  const partiyaId = tanlanganPartiya ?? korsatilgan(matnlar.partiyaga !== "", yagona);
  const targetBatchId = partiyalar.find(({ id }) => id === partiyaId)?.id ?? null;
  const chegara = taqsimotChegarasi(props);
  const partiyaga = donaOqi(matnlar.partiyaga);
  const sotishga = donaOqi(matnlar.sotishga);
  const yozildi = partiyaga != null && sotishga != null;
  const xato = yozildi ? taqsimotXatosi(chegara, partiyaga, sotishga) : null;
  const qoladi = keshdan || xato != null ? null : taqsimotQoldigi(chegara, partiyaga, sotishga);
  const partiyaKerak = musbatmi(partiyaga);
  const sotuvYopiq = musbatmi(sotishga) && !sotuvRuxsati;
  const tayyor =
    yozildi &&
    xato == null &&
    !sotuvYopiq &&
    (!partiyaKerak || (targetBatchId != null && masulUserId != null));

  const davom = () => {
    if (musbatmi(sotishga)) {
      tabdaOch("savdo", {
        nom: "yangiSavdo",
        tur: "JOJA",
        manbaId: `JOJA:${batchId}`,
        miqdor: String(sotishga),
      });
    } else oqimniYakunla("podalar", { nom: "podalar" });
  };
  const saqla = () => {
    if (!musbatmi(partiyaga)) return davom();
    const tana = { turi: "BROYLER_PARTIYASIGA", bosh: partiyaga, targetBatchId, masulUserId } as const;
    yozuv.saqla(tana, davom, "partiyaga");
  };

  return (
    <Sahifa
      ichki
      sarlavha="Jo'jalarni taqsimlash"
      oxiri={boshqa}
      cta={
        <SaqlashQismi
          xato={yozuv.xato}
          matn="Taqsimlashni tasdiqlash"
          ochiq={tayyor}
          yuklanmoqda={yozuv.band}
          onPress={saqla}
        />
      }
    >
      <OqishMaydon sarlavha="Manba" belgi="chick" qiymat={manbaMatni(k)} />
      {partiyalar.length === 0 ? (
        <OqishMaydon sarlavha="Broyler partiyasi" qiymat={PARTIYA_YOQ} />
      ) : (
        <TanlovMaydon
          sarlavha="Broyler partiyasi"
          majburiy
          belgi="revavez.hen.hero"
          variantlar={partiyalar.map(({ id, kod }) => ({ id, matn: kod }))}
          tanlangan={targetBatchId}
          onTanla={setPartiya}
        />
      )}
      <SonMaydon
        sarlavha="Partiyaga (bosh)"
        majburiy
        kasr={0}
        birlik="bosh"
        belgi="revavez.hen.hero"
        tushuntirish="Jo'ja tanlangan broyler partiyasiga o'tadi (partiyaning «keldi» soni oshadi). Yo'q bo'lsa 0 kiriting."
        qiymat={matnlar.partiyaga}
        onChange={(matn) => yoz({ partiyaga: matn })}
        xato={partiyaKerak && partiyalar.length === 0 ? `${PARTIYA_YOQ} — 0 kiriting` : null}
      />
      <SonMaydon
        sarlavha="Sotishga (bosh)"
        majburiy
        kasr={0}
        birlik="bosh"
        belgi="delivery.truck.reference"
        tushuntirish="Sotishga ajratish hali sotuv emas: tasdiqlagach Yangi savdo (jo'ja) ochiladi — mijoz, narx va to'lov o'sha hujjatda. Yo'q bo'lsa 0 kiriting."
        qiymat={matnlar.sotishga}
        onChange={(matn) => yoz({ sotishga: matn })}
        xato={xato ?? (sotuvYopiq ? "Sotish uchun ruxsat yo'q" : null)}
      />
      <OqishMaydon
        sarlavha="Qoladi"
        belgi="chick"
        qiymat={kiritilganmi(qoladi) ? `${sonMatn(qoladi)} bosh` : "—"}
      />
      <TanlovMaydon
        sarlavha="Mas'ul"
        majburiy={partiyaKerak}
        belgi="expense.salary"
        variantlar={k.xodimlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={masulUserId}
        onTanla={setMasul}
      />
    </Sahifa>
  );
}
