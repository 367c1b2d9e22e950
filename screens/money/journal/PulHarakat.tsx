import { type ReactElement, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { PulHarakatTafsiloti } from "@/data/money/javoblar";
import { harakatYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Varaq } from "@/ui/kit/Varaq";
import { yorliqYasa } from "@/ui/money/oila";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2O, pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { useTema } from "@/ui/theme/tema";
import { bekorHolati } from "./bekorHolati";
import { Boshi, KartaTugma, Malumot, QoldiqQator } from "./harakatKartalari";
import { lahzaMatni } from "./sanaVaqt";

interface Props {
  id: string;
  orqaMatn?: string;
}

/** One movement of money: what it was, what it changed, and what became of it. */
export function PulHarakat({ id, orqaMatn = "Hujjatlar" }: Props) {
  const yuklash = useOziniYuklash<PulHarakatTafsiloti>(harakatYoli(id));
  const { orqaga } = useNavAmallar();
  const h = yuklash.data;
  const sarlavha = (
    <PulFormaSarlavha
      katta
      sarlavha={h ? (h.raqam ?? h.nom) : "Hujjat"}
      orqa={{ matn: orqaMatn, onPress: orqaga }}
    />
  );
  if (h) return <Tafsilot h={h} id={id} sarlavha={sarlavha} />;
  return (
    <PulSahifa sarlavha={sarlavha}>
      <YuklashTanasi {...yuklashHolati(yuklash)} />
    </PulSahifa>
  );
}

function Tafsilot({ h, id, sarlavha }: { h: PulHarakatTafsiloti; id: string; sarlavha: ReactElement }) {
  const [tarix, setTarix] = useState(false);
  const bekor = h.holat === "BEKOR" || h.bekor != null;
  return (
    <PulSahifa sarlavha={sarlavha} cta={!bekor && <TuzatishTugmasi h={h} id={id} />}>
      <Boshi h={h} bekor={bekor} />
      <Malumot h={h} />
      {h.qoldiq && (
        <>
          <PulGuruhSarlavha tur="bolim" matn={`Qoldiq oʻzgarishi (${h.hisob.nom})`} />
          <PulGuruhKarta>
            <QoldiqQator birinchi yorliq="Oldin" tiyin={h.qoldiq.oldinTiyin} />
            <QoldiqQator qalin yorliq="Keyin" tiyin={h.qoldiq.keyinTiyin} />
          </PulGuruhKarta>
        </>
      )}
      <View style={uslub.tugmalar}>
        <KartaTugma ikonka="document-outline" matn="Chek" ochiq={false} sabab="Keyingi bosqichda" />
        <KartaTugma ikonka="time-outline" matn="Tarix" onPress={() => setTarix(true)} />
      </View>
      <Varaq korinadi={tarix} sarlavha="Tarix" onYop={() => setTarix(false)}>
        <PulGuruhKarta ichPad={false}>
          {h.tarix.map((t, i) => (
            <PulQatorForma
              key={`${t.sana}${t.amal}`}
              birinchi={i === 0}
              ikonka="time-outline"
              yorliq={t.amal}
              izoh={yorliqYasa(" · ", t.kim, t.izoh)}
              qiymat={lahzaMatni(t.sana)}
            />
          ))}
        </PulGuruhKarta>
      </Varaq>
    </PulSahifa>
  );
}

/** Corrects the movement, or says why that can't be. */
function TuzatishTugmasi({ h, id }: { h: PulHarakatTafsiloti; id: string }) {
  const { r } = useTema();
  const { och } = useNavAmallar();
  const { mumkin, sabab } = bekorHolati(h, useQator("moliya.bekor:bekor"));
  return (
    <View>
      <PulCta
        ikkilamchi
        chegarasiz
        matn="Tuzatish"
        ochiq={mumkin}
        onPress={() => och({ nom: "pulTuzatish", id })}
      />
      {!mumkin && <ElonMatni matn={sabab} style={[pulV2Shrift.izoh, uslub.sabab, { color: r.matn2 }]} />}
    </View>
  );
}

const uslub = StyleSheet.create({
  tugmalar: { flexDirection: "row", gap: pulV2O.kartaOraliq },
  sabab: { marginTop: 4, textAlign: "center" },
});
