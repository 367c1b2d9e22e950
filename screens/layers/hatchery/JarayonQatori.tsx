import { StyleSheet, View } from "react-native";
import type { InkubatsiyaQatori } from "@/data/hatchery/javoblar";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Nishon } from "@/ui/kit/Nishon";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { useTema } from "@/ui/theme/tema";
import { KunChizigi } from "./KunChizigi";

interface Props {
  p: InkubatsiyaQatori;
  birinchi: boolean;
  onPress: () => void;
}

function kunMatni(p: InkubatsiyaQatori): string {
  if (p.muddatiOtgan && kiritilganmi(p.muddatOtganKun)) return `+${sonMatn(p.muddatOtganKun)} kun`;
  return kiritilganmi(p.qolganKun) ? `${sonMatn(p.qolganKun)} kun` : `${sonMatn(p.kun)}-kun`;
}

/** A setting of eggs among others: its day, and what it waits for. */
export function JarayonQatori({ p, birinchi, onPress }: Props) {
  const { r } = useTema();
  const otgan = p.muddatiOtgan === true;
  const qadam = otgan ? null : p.keyingiQadam;
  const kun = kunMatni(p);
  const holat = qadam?.matn ?? p.holatMatni;
  const shoshilinch = qadam?.tur === "KOCHIRISH" || qadam?.tur === "CHIQARISH";
  const egasi = p.mijozniki ? " · mijoz tuxumi" : "";
  return (
    <View>
      <GuruhQatori
        birinchi={birinchi}
        ajratgichChap={AJRATGICH_CHAP}
        chap={
          <Plitka
            ikonka={p.mijozniki ? "expense.salary" : "egg.single"}
            fon={otgan ? r.yomonYumshoq : r.urguYumshoq}
          />
        }
        sarlavha={[p.kod, p.lotoklar].filter(Boolean).join(" · ")}
        sarlavhaQalin="orta"
        sarlavhaSatr={2}
        izoh={`${sonMatn(p.qoyilgan)} tuxum · ${sonMatn(p.kun)}-kun${egasi}`}
        izohSatr={2}
        ostida={
          kiritilganmi(p.jarayonKun) && <KunChizigi kun={p.kun} jarayonKun={p.jarayonKun} otgan={otgan} />
        }
        ong={
          <View style={uslub.ong}>
            <OngUstun
              son={kun}
              rang={otgan ? r.yomon : undefined}
              nishon={
                <Nishon
                  birSatr
                  turi={otgan ? "xato" : shoshilinch ? "ogohlantirish" : "axborot"}
                  matn={holat}
                />
              }
            />
          </View>
        }
        ongYorliq={`${kun}, ${holat}`}
        onPress={onPress}
      />
      {otgan && <View style={[uslub.chet, { backgroundColor: r.yomon }]} />}
    </View>
  );
}

const uslub = StyleSheet.create({
  ong: { maxWidth: "40%" },
  chet: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
});
