import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { ApparatTanasi } from "@/data/hatchery/javoblar";
import { APPARAT_MALUMOTNOMASI_YOLI, APPARATLAR_YOLI } from "@/data/hatchery/yollar";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";
import { variantlar } from "./variantlar";

const SARLAVHA = "Apparat qo'shish";

/** Registers an incubator machine. */
export function ApparatQoshish() {
  const { api, menniYangila } = useSessiya();
  const { orqaga } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const malumotnoma = useYuklash(APPARAT_MALUMOTNOMASI_YOLI);
  const xodimlar = useYuklash<VetMalumotnomasi>(OFLAYN_YOL.vetMalumotnoma);
  const [nomMatni, setNom] = useJoyHolati("nom", "");
  const [vazifa, setVazifa] = useJoyHolati<string | null>("vazifa", null);
  const [sigimMatni, setSigim] = useJoyHolati("sigim", "");
  const [joylashuvMatni, setJoylashuv] = useJoyHolati("joylashuv", "");
  const [lotoklar, setLotoklar] = useJoyHolati("lotoklar", "");
  const [masulUserId, setMasul] = useJoyHolati<string | null>("masulUserId", null);
  const [holat, setHolat] = useJoyHolati("holat", "TAYYOR");

  if (!malumotnoma.data || !xodimlar.data)
    return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(malumotnoma, xodimlar)} />;

  const nom = nomMatni.trim();
  const sigim = donaOqi(sigimMatni) ?? 0;
  const joylashuv = joylashuvMatni.trim();
  const saqla = () => {
    const yol = APPARATLAR_YOLI;
    const tana: ApparatTanasi = {
      nom,
      vazifa,
      sigim,
      joylashuv,
      lotoklar: lotoklar.trim() || null,
      masulUserId,
      holat,
    };
    void yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        // With its first machine the farm becomes a hatchery, too
        void menniYangila().catch(() => {});
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Apparat", qisqa: nom }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Apparatni saqlash"
          ikonka="content-save-outline"
          navbatsiz="yaratish"
          ochiq={nom !== "" && vazifa != null && sigim > 0 && joylashuv !== "" && masulUserId != null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <MatnMaydon
        sarlavha="Apparat nomi"
        majburiy
        placeholder="Inkubator 1"
        maxUzunlik={60}
        qiymat={nomMatni}
        onChange={setNom}
      />
      <TanlovMaydon
        sarlavha="Vazifasi"
        majburiy
        belgi="settings.gear"
        variantlar={variantlar(malumotnoma.data.vazifalar)}
        tanlangan={vazifa}
        onTanla={setVazifa}
      />
      <SonMaydon
        sarlavha="Sig'imi (tuxum)"
        majburiy
        musbat
        kasr={0}
        birlik="dona"
        qiymat={sigimMatni}
        onChange={setSigim}
      />
      <MatnMaydon
        sarlavha="Joylashuv"
        majburiy
        placeholder="Inkubator binosi"
        maxUzunlik={60}
        qiymat={joylashuvMatni}
        onChange={setJoylashuv}
      />
      <MatnMaydon
        sarlavha="Lotoklar"
        placeholder="A-01 — A-120"
        maxUzunlik={60}
        qiymat={lotoklar}
        onChange={setLotoklar}
      />
      <TanlovMaydon
        sarlavha="Mas'ul"
        majburiy
        belgi="expense.salary"
        variantlar={xodimlar.data.xodimlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={masulUserId}
        onTanla={setMasul}
      />
      <TanlovMaydon
        sarlavha="Holati"
        majburiy
        variantlar={variantlar(malumotnoma.data.holatlar)}
        tanlangan={holat}
        onTanla={setHolat}
      />
      <HolatChizigi
        turi="axborot"
        matn="Band sig'im faol qo'yilishlardan hisoblanadi. Sensor ulanmagan — jonli ma'lumot ko'rsatilmaydi."
      />
    </Sahifa>
  );
}
