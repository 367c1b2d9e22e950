import { useState } from "react";
import { View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { SavdoHujjati } from "@/data/sales/javoblar";
import { savdoHujjatYoli } from "@/data/sales/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { KartaQator } from "@/ui/kit/KartaQator";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { HujjatGuruh } from "../HujjatGuruh";
import { HujjatHero } from "../HujjatHero";
import { PulKatak } from "../jamilar";
import { HujjatQatorlari } from "./HujjatQatorlari";
import { bekorQatorlari, qaytariladimi, tolovQatorlari } from "./hujjatMatnlari";
import { SotuvBekorAmallari } from "./SotuvBekorAmallari";

/** One sent sale, and everything that can still be done to it. */
export function SavdoHujjatEkran({ id }: { id: string }) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const { yangila } = useIlova();
  const sotadi = useQator("savdo.yozish:sotuv");
  const qaytaradi = useQator("savdo.yozish:qaytarish");
  const bekorQiladi = useQator("savdo.bekor:sotuv");
  const yuklash = useOziniYuklash(savdoHujjatYoli(id));
  const [ogoh, setOgoh] = useState<string | null>(null);

  const x = yuklash.data;
  if (!x) return <Yuklash sarlavha="Savdo hujjati" skelet {...yuklashHolati(yuklash)} />;

  const { mijoz, bekor, tolanganTiyin, qarzTiyin } = x;
  const plitkali = bekor == null && bekorQiladi;
  const qaytariladi = (q: SavdoHujjati["qatorlar"][number]) => qaytaradi && bekor == null && qaytariladimi(q);
  const bajarildi = (matn: string | null) => {
    setOgoh(matn);
    yuklash.qayta();
    yangila();
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={`Sotuv ${x.raqam}`}
      ostki={`${mijoz?.ism ?? "Mijozsiz (naqd)"} · ${sanaMatn(x.sana)}`}
      cta={
        sotadi && qarzTiyin > 0 && mijoz ? (
          <AsosiyTugma
            matn="To'lov olish"
            ikonka="cash-plus"
            onPress={() => och({ nom: "tolov", mijozId: mijoz.id })}
          />
        ) : undefined
      }
    >
      <View>
        <HujjatHero yorliq="Jami" summaTiyin={x.jamiTiyin} bekor={bekor != null} plitkaUstida={plitkali} />
        {plitkali && (
          <SotuvBekorAmallari
            hujjat={x}
            variant="hero"
            tahrirlanadi={x.qatorlar.some((q) => q.turi != null)}
            onBajarildi={bajarildi}
          />
        )}
      </View>
      {ogoh != null && <XabarQatori turi="ogoh" matn={ogoh} />}
      {!(bekor && tolanganTiyin === 0 && qarzTiyin === 0) && (
        <View style={{ flexDirection: "row", gap: oraliq.md }}>
          <PulKatak nom="Olindi" tiyin={tolanganTiyin} rang={r.matn} chizilgan={bekor != null} />
          <PulKatak
            nom="Qarz"
            tiyin={qarzTiyin}
            rang={qarzTiyin > 0 ? r.yomon : r.matn}
            chizilgan={bekor != null}
          />
        </View>
      )}
      {bekor && <HujjatGuruh sarlavha="Bekor qilingan" qatorlar={bekorQatorlari(bekor)} />}
      <HujjatQatorlari
        x={x}
        onQaytar={(q) =>
          qaytariladi(q) ? () => och({ nom: "savdoQaytarish", id: x.id, lineId: q.id }) : undefined
        }
      />
      <HujjatGuruh sarlavha="To'lov" qatorlar={tolovQatorlari(x)} />
      {x.izoh ? <HujjatGuruh sarlavha="Izoh" matn={x.izoh} /> : null}
      {x.qaytarishlar.map((q) => (
        <KartaQator
          key={q.id}
          ikonka="action.money.out"
          sarlavha={`${q.raqam} · ${pulMatn(q.summaTiyin)}`}
          izoh={`${sanaMatn(q.sana)} · ${q.usul === "PUL" ? "pul qaytarildi" : "qarzdan kamaydi"}`}
          onPress={() => och({ nom: "savdoQaytarishHujjati", id: q.id })}
        />
      ))}
      {x.qatorlar.some(qaytariladi) && <Info matn="Mahsulotni qaytarish uchun qatorni bosing." />}
    </Sahifa>
  );
}
