import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TuxumYigimiJavobi } from "@/data/layers/javoblar";
import { useIlova } from "@/data/today/ilova";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { smenaNomi, tuxumchilikNatijasi } from "@/domain/core/tuxum";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KartadaMaydon } from "@/ui/forms/KartadaMaydon";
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

const YOL = "/tuxum/yigim";

/** The eggs of one shift of a layer flock. Sent at once, they go on to the sorting. */
export function TuxumYigimSahifa({ flockId }: { flockId: string }) {
  const { r, u } = useTema();
  const y = useYigim(flockId, "TUXUMCHI");
  const { yangila } = useIlova();
  const { orqaga, almashtir } = useNavAmallar();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi");
  const [butunMatni, setButun] = useState("");
  const [singanMatni, setSingan] = useState("");
  const [brakMatni, setBrak] = useState("");

  const { k, kun } = y;
  const butun = donaOqi(butunMatni);
  const singan = donaOqi(singanMatni);
  const brak = donaOqi(brakMatni);
  const nimaga = (
    <>
      <KartadaMaydon belgi="calendar.accent">
        <SanaMaydon
          sarlavha="Sana"
          majburiy
          belgisiz
          qiymat={kun}
          onChange={y.setSana}
          engErta={k?.poda.joylashganSana ?? undefined}
          engKech={y.bugun}
        />
      </KartadaMaydon>
      <KartadaMaydon belgi="revavez.hen.hero">
        <TanlovMaydon
          sarlavha="Poda"
          majburiy
          variantlar={y.podalar}
          tanlangan={y.flockId}
          onTanla={y.setFlockId}
        />
      </KartadaMaydon>
    </>
  );
  const boshi = { ichki: true, sarlavha: "Tuxum yig'imi" };
  // The day and the flock stay: else a load that failed leaves no way back to the other one
  if (!k)
    return (
      <Sahifa {...boshi}>
        {nimaga}
        <YuklashTanasi {...y.yuklash} />
      </Sahifa>
    );

  const { poda, smena } = k;
  const { tovuqSoni } = poda;
  const natija = tuxumchilikNatijasi({ butun, singan, brak, tovuqSoni });
  const jami = natija.yigilganJami;
  const ochiq = poda.ochiq && smena !== null && y.yiguvchi !== null && jami !== null;
  const kiritilgan = k.bugun.kiritilganSmenalar.map(smenaNomi).join(", ");

  const saqla = () => {
    const tana = yigimTanasi({ ...y, smena }, { butun, singan, brak });
    const korinish = kunlikKorinish(`Tuxum yig'imi · ${poda.kod}`, [
      ["Smena", smenaNomi(smena)],
      ["Butun", String(butun)],
      ["Singan", String(singan)],
      ["Brak", String(brak)],
    ]);
    void yoz(
      { yol: YOL, tana },
      (kalit) => kunlikYubor({ yol: YOL, tana, idempotencyKey: kalit, korinish }),
      {
        keyin: (yuborildi) => {
          yangila();
          const lotId = yuborildi.navbatda ? null : (yuborildi.javob as TuxumYigimiJavobi).partiyaId;
          if (lotId && butun) almashtir({ nom: "saralash", lotId });
          else orqaga();
        },
        kapsula: (yuborildi) => saqlashKapsulasi({ ...yuborildi, bolim: "Tuxum yig'imi", qisqa: poda.kod }),
      },
    );
  };

  return (
    <Sahifa
      {...boshi}
      cta={
        <View style={uslub.pastki}>
          {xato === null ? (
            <KunlikNavbatOgoh filtr={kunlikFormaFiltri({ tur: "poda", id: y.flockId }, kun, [YOL])} />
          ) : (
            <XabarQatori turi="xato" matn={xato} />
          )}
          <AsosiyTugma
            matn={smena === null ? "Bu kun barcha yig'imlar kiritilgan" : "Yig'imni saqlash"}
            ochiq={ochiq}
            yuklanmoqda={band}
            onPress={saqla}
          />
        </View>
      }
    >
      {nimaga}
      {!poda.ochiq && <XabarQatori turi="xato" matn="Poda yopilgan — yig'im kiritilmaydi." />}
      <KartadaMaydon belgi="utility.sun">
        <TanlovMaydon
          sarlavha="Yig'im"
          majburiy
          placeholder="Hammasi kiritilgan"
          ochiq={k.bosh.length > 0}
          tushuntirish={kiritilgan ? `Bu kun kiritilgan: ${kiritilgan}` : undefined}
          variantlar={k.bosh.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
          tanlangan={smena}
          onTanla={y.setSmena}
        />
      </KartadaMaydon>
      <KartadaMaydon belgi="egg.single">
        <SonMaydon
          sarlavha="Butun tuxum (dona)"
          majburiy
          kasr={0}
          tushuntirish="Uchala son ham kiritiladi — yo'q bo'lsa 0 yozing. Butun tuxum omborga kiradi va saralashga o'tadi."
          qiymat={butunMatni}
          onChange={setButun}
        />
      </KartadaMaydon>
      <KartadaMaydon belgi="egg.broken">
        <View style={uslub.juft}>
          <View style={uslub.singan}>
            <SonMaydon
              sarlavha="Singan tuxum (dona)"
              majburiy
              kasr={0}
              qiymat={singanMatni}
              onChange={setSingan}
            />
          </View>
          <View style={uslub.brak}>
            <SonMaydon sarlavha="Brak (dona)" majburiy kasr={0} qiymat={brakMatni} onChange={setBrak} />
          </View>
        </View>
      </KartadaMaydon>
      <HisobKarta
        sarlavha="Jami yig'im"
        belgi="egg.single"
        katta={jami !== null}
        qiymat={jami === null ? "Ma'lumot yo'q" : `${sonMatn(jami)} dona`}
      />
      {natija.tuxumdorlik !== null && (
        <Text style={u.izoh}>
          {`Smena tuxumdorligi: ${foizMatn(natija.tuxumdorlik)} (${sonMatn(tovuqSoni)} tirik tovuq)`}
        </Text>
      )}
      {natija.ogohlantirishlar.map((ogoh) => (
        <Text key={ogoh} style={[u.izoh, { color: r.yomon }]}>{`⚠️ ${ogoh}`}</Text>
      ))}
      <KartadaMaydon belgi="expense.salary">
        <TanlovMaydon
          sarlavha="Yig'uvchi"
          majburiy
          variantlar={y.odamlar}
          tanlangan={y.yiguvchi}
          onTanla={y.setYiguvchi}
        />
      </KartadaMaydon>
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  pastki: { gap: oraliq.sm },
  juft: { flexDirection: "row", alignItems: "flex-end", gap: oraliq.sm },
  singan: { flex: 1.3 },
  brak: { flex: 1 },
});
