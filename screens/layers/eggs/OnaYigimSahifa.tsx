import { useState } from "react";
import { View } from "react-native";
import type { TuxumYigimiJavobi } from "@/data/layers/javoblar";
import { useIlova } from "@/data/today/ilova";
import { sonMatn } from "@/domain/core/son";
import { onaYigimJami, smenaNomi } from "@/domain/core/tuxum";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";
import { useYigim } from "./useYigim";
import { yigimTanasi } from "./yigim";

const YOL = "/tuxum/ona-yigim";

/** The eggs of one shift of a parent flock: for the incubator, for food, and spoilt. */
export function OnaYigimSahifa({ flockId }: { flockId: string }) {
  const { u } = useTema();
  const y = useYigim(flockId, "ONA_PODA");
  const { yangila } = useIlova();
  const { orqaga, almashtir } = useNavAmallar();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi");
  const [inkubatsiyaMatni, setInkubatsiya] = useState("");
  const [oziqMatni, setOziq] = useState("");
  const [singanMatni, setSingan] = useState("");

  const { k, kun } = y;
  const inkubatsiyaga = donaOqi(inkubatsiyaMatni);
  const oziqOvqatga = donaOqi(oziqMatni);
  const singanBrak = donaOqi(singanMatni);
  const jami = onaYigimJami(inkubatsiyaga, oziqOvqatga, singanBrak);
  const smena = k?.smena ?? null;
  const kiritilgan = (k?.bugun.kiritilganSmenalar ?? []).map(smenaNomi).join(", ");

  const saqla = () => {
    const kod = k?.poda.kod ?? "";
    const tana = yigimTanasi({ ...y, smena }, { inkubatsiyaga, oziqOvqatga, singanBrak });
    const korinish = kunlikKorinish(`Ona poda yig'imi · ${kod}`, [
      ["Smena", smenaNomi(smena)],
      ["Inkubatsiyaga", String(inkubatsiyaga)],
      ["Oziq-ovqatga", String(oziqOvqatga)],
      ["Singan/brak", String(singanBrak)],
    ]);
    void yoz(
      { yol: YOL, tana },
      (kalit) => kunlikYubor({ yol: YOL, tana, idempotencyKey: kalit, korinish }),
      {
        keyin: (yuborildi) => {
          yangila();
          // Broken eggs alone make no lot
          const lotId = yuborildi.navbatda ? null : (yuborildi.javob as TuxumYigimiJavobi).partiyaId;
          if (lotId) almashtir({ nom: "tuxumPartiya", lotId });
          else orqaga();
        },
        kapsula: (yuborildi) => saqlashKapsulasi({ ...yuborildi, bolim: "Ona poda yig'imi", qisqa: kod }),
      },
    );
  };

  return (
    <Sahifa
      ichki
      sarlavha="Ona poda tuxum yig'imi"
      cta={
        k && (
          <View style={{ gap: oraliq.sm }}>
            {xato === null ? (
              <KunlikNavbatOgoh filtr={kunlikFormaFiltri({ tur: "poda", id: y.flockId }, kun, [YOL])} />
            ) : (
              <XabarQatori turi="xato" matn={xato} />
            )}
            <AsosiyTugma
              matn={smena === null ? "Bu kun barcha yig'imlar kiritilgan" : "Yig'imni saqlash"}
              ochiq={k.poda.ochiq && smena !== null && y.yiguvchi !== null && (jami ?? 0) > 0}
              yuklanmoqda={band}
              onPress={saqla}
            />
          </View>
        )
      }
    >
      <SanaMaydon
        sarlavha="Sana"
        majburiy
        qiymat={kun}
        onChange={y.setSana}
        engErta={k?.poda.joylashganSana ?? undefined}
        engKech={y.bugun}
      />
      {k && (
        <TanlovMaydon
          sarlavha="Yig'im"
          majburiy
          belgi="utility.sun"
          placeholder="Hammasi kiritilgan"
          ochiq={k.bosh.length > 0}
          variantlar={k.bosh.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
          tanlangan={smena}
          onTanla={y.setSmena}
        />
      )}
      {kiritilgan !== "" && <Text style={u.izoh}>{`Bu kun kiritilgan: ${kiritilgan}`}</Text>}
      <TanlovMaydon
        sarlavha="Ona poda"
        majburiy
        belgi="chick"
        variantlar={y.podalar.map(({ id, matn }) => ({ id, matn }))}
        tanlangan={y.flockId}
        onTanla={y.setFlockId}
      />
      {k ? (
        <>
          {!k.poda.ochiq && <XabarQatori turi="xato" matn="Poda yopilgan — yig'im kiritilmaydi." />}
          <SonMaydon
            sarlavha="Inkubatsiyaga (dona)"
            majburiy
            kasr={0}
            birlik="dona"
            belgi="egg.single"
            tushuntirish="Uchala toifa kiritiladi (yo'q bo'lsa 0). Inkubatsion va oziq-ovqat tuxumi alohida partiya bo'ladi."
            qiymat={inkubatsiyaMatni}
            onChange={setInkubatsiya}
          />
          <SonMaydon
            sarlavha="Oziq-ovqatga (dona)"
            majburiy
            kasr={0}
            birlik="dona"
            belgi="eggs.group"
            qiymat={oziqMatni}
            onChange={setOziq}
          />
          <SonMaydon
            sarlavha="Singan / brak (dona)"
            majburiy
            kasr={0}
            birlik="dona"
            belgi="egg.broken"
            qiymat={singanMatni}
            onChange={setSingan}
          />
          <HisobKarta
            sarlavha="Jami yig'ildi"
            belgi="egg.single"
            qiymat={jami === null ? "—" : `${sonMatn(jami)} dona`}
          />
          <TanlovMaydon
            sarlavha="Yig'uvchi"
            majburiy
            belgi="expense.salary"
            variantlar={y.odamlar}
            tanlangan={y.yiguvchi}
            onTanla={y.setYiguvchi}
          />
        </>
      ) : (
        <YuklashTanasi {...y.yuklash} />
      )}
    </Sahifa>
  );
}
