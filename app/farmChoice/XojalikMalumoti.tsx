import { useState } from "react";
import { useJoriyXojalik } from "@/data/session/ruxsatlar";
import { type MenProfili, useSessiya } from "@/data/session/turlar";
import { telefonMatn } from "@/domain/core/telefon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { useXojalikYaratish } from "./useXojalikYaratish";

declare module "@/ui/nav/marshrut" {
  interface MarshrutParametrlari {
    xojalikMalumoti: { yonalishlar: string[] };
  }
}

const variantlar = (nomlar: string[]) => nomlar.map((nom) => ({ id: nom, matn: nom }));

export function XojalikMalumoti({ yonalishlar }: { yonalishlar: string[] }) {
  const { men } = useSessiya();
  return men && <Forma men={men} yonalishlar={yonalishlar} />;
}

function Forma({ men, yonalishlar }: { men: MenProfili; yonalishlar: string[] }) {
  const { r, u } = useTema();
  const joriy = useJoriyXojalik();
  const { ism, telefon } = men.foydalanuvchi;
  const { hududlar, vaqtMintaqalari, valyutalar } = men.xojalikSozlamalari;

  const [nom, setNom] = useState("");
  const [masul, setMasul] = useState(ism);
  const [hudud, setHudud] = useState((joriy ?? men.xojaliklar.at(-1))?.hudud ?? null);
  const [manzil, setManzil] = useState("");
  const [vaqtMintaqasi, setVaqtMintaqasi] = useState("Asia/Tashkent");
  const [valyuta, setValyuta] = useState("UZS");
  const { band, xato, yaratilgan, yarat } = useXojalikYaratish();

  const toliq = nom.trim() !== "" && masul.trim() !== "" && hudud != null;
  const yubor = () => {
    if (hudud == null) return;
    const matnlar = { nom: nom.trim(), masul: masul.trim(), manzil: manzil.trim() };
    void yarat({ yonalishlar, ...matnlar, hudud, vaqtMintaqasi, valyuta });
  };

  return (
    <Sahifa
      ichki
      sarlavha="Xo'jalik ma'lumoti"
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Xo'jalikni yaratish"
          navbatsiz="yaratish"
          ochiq={toliq}
          yuklanmoqda={band}
          onPress={yubor}
        />
      }
    >
      <Text style={[u.matn, { color: r.matn2 }]}>Xo'jaligingiz haqidagi asosiy ma'lumotlarni kiriting.</Text>
      {yaratilgan ? (
        // Saved already: what would be typed now would go nowhere.
        <OqishMaydon sarlavha="Nomi" qiymat={nom.trim()} />
      ) : (
        <>
          <MatnMaydon sarlavha="Nomi" majburiy qotgan={band} qiymat={nom} onChange={setNom} />
          <MatnMaydon sarlavha="Mas'ul" majburiy qotgan={band} qiymat={masul} onChange={setMasul} />
          {telefon && (
            <OqishMaydon
              sarlavha="Telefon"
              qiymat={telefonMatn(telefon)}
              tushuntirish="Xo'jalik bilan bog'lanish raqami — kirishdagi telefoningiz. O'zgartirish kerak bo'lsa, hisob sozlamalaridan."
            />
          )}
          <TanlovMaydon
            sarlavha="Hudud"
            majburiy
            ochiq={!band}
            belgi="location.pin"
            variantlar={variantlar(hududlar)}
            tanlangan={hudud}
            onTanla={setHudud}
          />
          <MatnMaydon
            sarlavha="Manzil"
            placeholder="Ixtiyoriy"
            qotgan={band}
            qiymat={manzil}
            onChange={setManzil}
          />
          <TanlovMaydon
            sarlavha="Vaqt mintaqasi"
            majburiy
            ochiq={!band}
            belgi="time.clock"
            variantlar={variantlar(vaqtMintaqalari)}
            tanlangan={vaqtMintaqasi}
            onTanla={setVaqtMintaqasi}
          />
          <TanlovMaydon
            sarlavha="Asosiy valyuta"
            majburiy
            ochiq={!band}
            belgi="money.coins.flat"
            variantlar={variantlar(valyutalar)}
            tanlangan={valyuta}
            onTanla={setValyuta}
          />
        </>
      )}
    </Sahifa>
  );
}
