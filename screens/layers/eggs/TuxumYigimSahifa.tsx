import { StyleSheet, View } from "react-native";
import { YIGIM_YOLI } from "@/data/layers/yollar";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { smenaNomi, tuxumchilikNatijasi } from "@/domain/core/tuxum";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { KartadaMaydon } from "@/ui/forms/KartadaMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { donaOqi } from "../donaOqi";
import { useYigim, type YigimProps } from "./useYigim";
import { useYigimSaqlash, YigimTugmasi } from "./yigimSaqlash";

/** The eggs of one shift of a layer flock. Sent at once, they go on to the sorting. */
export function TuxumYigimSahifa(p: YigimProps) {
  const { r, u } = useTema();
  const [butunMatni, setButun] = useJoyHolati("butun", "");
  const [singanMatni, setSingan] = useJoyHolati("singan", "");
  const [brakMatni, setBrak] = useJoyHolati("brak", "");
  const y = useYigim(p, "TUXUMCHI", butunMatni + singanMatni + brakMatni !== "");
  const saqlash = useYigimSaqlash(y, YIGIM_YOLI, "Tuxum yig'imi");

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
  // A load that failed leaves the way back to another day or flock. While it runs they stand nowhere: the whole form
  // may be drawn smaller, and then they would move
  if (!k)
    return (
      <Sahifa {...boshi}>
        {y.yuklash.xato != null && nimaga}
        <YuklashTanasi {...y.yuklash} />
      </Sahifa>
    );

  const { poda, smena } = k;
  const { tovuqSoni } = poda;
  const natija = tuxumchilikNatijasi({ butun, singan, brak, tovuqSoni });
  const jami = natija.yigilganJami;
  const kiritilgan = k.kiritilganSmenalar.map(smenaNomi).join(", ");

  const saqla = () =>
    void saqlash.saqla(
      { butun, singan, brak },
      [
        ["Butun", butun],
        ["Singan", singan],
        ["Brak", brak],
      ],
      (lotId) => (butun ? { nom: "saralash", lotId } : null),
    );

  return (
    <Sahifa
      {...boshi}
      cta={<YigimTugmasi y={y} saqlash={saqlash} sonlarTayyor={jami != null} onPress={saqla} />}
    >
      {nimaga}
      {!poda.ochiq && <XabarQatori turi="xato" matn="Poda yopilgan — yig'im kiritilmaydi." />}
      <KartadaMaydon belgi="utility.sun">
        <TanlovMaydon
          sarlavha="Yig'im"
          majburiy
          placeholder="Hammasi kiritilgan"
          ochiq={k.smenalar.length > 0}
          tushuntirish={kiritilgan ? `Bu kun kiritilgan: ${kiritilgan}` : undefined}
          variantlar={k.smenalar}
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
        katta={jami != null}
        qiymat={jami == null ? "Ma'lumot yo'q" : `${sonMatn(jami)} dona`}
      />
      {natija.tuxumdorlik != null && (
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
  juft: { flexDirection: "row", alignItems: "flex-end", gap: oraliq.sm },
  singan: { flex: 1.3 },
  brak: { flex: 1 },
});
