/*
 * Lays out the contents of the download sheet: caption, period tabs and the document builder. The
 * tabs appear only when the loaded answer is for a range; the choice then decides both the caption
 * and whether the builder gets a path for the whole life. The builder is keyed by that choice, so
 * switching tabs drops a finished file.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { varaqIzohi } from "@/data/analytics/hujjatMetasi";
import type { EksportFayli } from "@/data/export/eksport";
import { useBugunKun } from "@/data/today/useBugun";
import { Tablar } from "@/ui/forms/Tablar";
import { JonliHudud } from "@/ui/kit/JonliHudud";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { Tutqich } from "@/ui/page/Tutqich";
import { maketOlcham } from "@/ui/theme/olchamlar";
import { Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { HujjatYasash } from "./HujjatYasash";
import type { YuklabVaraqProps } from "./YuklabVaraq";

type Tanlov = "tanlangan" | "butun";

interface Props extends Omit<YuklabVaraqProps, "korinadi" | "onOch"> {
  ulashXatosi: string | null;
  /** Forgets that error. */
  onTozala: () => void;
  onUlash: (fayl: EksportFayli) => void;
}

/** Mounted anew at each showing: what an earlier one was still building reaches nobody. */
export function YuklabIchi({ d, butunYol, boshi, butunMatn, onYop, ulashXatosi, onTozala, onUlash }: Props) {
  const { r } = useTema();
  const bugun = useBugunKun();
  const [tanlov, setTanlov] = useState<Tanlov>("tanlangan");
  const oraliqmi = d.tanlov.tur === "oraliq";
  // When the answer is not for a range there are no tabs, so the builder gets a null path and
  // works from d as it is.
  const butun = oraliqmi && tanlov === "butun";
  const kod = d.partiya?.kod ?? d.poda?.kod ?? null;
  // The caption for the whole life runs from boshi to today, or from d.dan when the first day is
  // not known.
  const izoh = butun ? varaqIzohi(kod, boshi ?? d.dan, bugun) : varaqIzohi(kod, d.dan, d.gacha);
  return (
    <View style={uslub.ustun}>
      <Tutqich />
      <JonliHudud>
        <Text accessibilityRole="header" style={[maketMatn("yuklabSarlavha"), { color: r.matn }]}>
          Yuklab olish
        </Text>
        {izoh !== "" && <Text style={[maketMatn("yuklabIzoh"), { color: r.matn2 }]}>{izoh}</Text>}
      </JonliHudud>
      {oraliqmi && (
        <Tablar
          yumshoq
          variantlar={[
            { kalit: "tanlangan", nom: "Tanlangan davr" },
            { kalit: "butun", nom: butunMatn },
          ]}
          tanlangan={tanlov}
          onTanla={(yangi: Tanlov) => {
            // The share error lives in the parent, so remounting the builder does not clear it;
            // this call does.
            onTozala();
            setTanlov(yangi);
          }}
        />
      )}
      <HujjatYasash
        key={tanlov}
        d={d}
        butunYol={butun ? butunYol : null}
        ulashXatosi={ulashXatosi}
        onTozala={onTozala}
        onUlash={onUlash}
      />
      <MatnTugma markazda matn="Bekor" onPress={onYop} />
    </View>
  );
}

const uslub = StyleSheet.create({ ustun: { gap: maketOlcham.yuklab.gap } });
