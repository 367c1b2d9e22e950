import { StyleSheet, View } from "react-native";
import { ShriftChegarasi, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PatRasmi } from "./PatRasmi";
import { PAT_BOYI, PAT_ENI, patChizmasi } from "./patChizmasi";
import type { PatYozuvi } from "./patTutamlari";

export interface PatOynasi {
  x: number;
  y: number;
  w: number;
  h: number;
}

interface Props {
  /** One label a tuft. */
  tutamlar: readonly PatYozuvi[];
  /** Pairs of barbs of each tuft. */
  soni: readonly number[];
  eni: number;
  boyi?: number;
  fokus?: number | null;
  /** The part of the frame to show. */
  korinish?: PatOynasi;
}

const BUTUN: PatOynasi = { x: 0, y: 0, w: PAT_ENI, h: PAT_BOYI };

/** A batch's spending as a feather. */
export function Pat({ tutamlar, soni, eni, boyi, fokus = null, korinish = BUTUN }: Props) {
  const { r } = useTema();
  // By their text: an answer that brings the same shares again, or a new width, leaves the drawing alone
  const soniMatni = soni.join(",");
  const chizma = patChizmasi(soniMatni === "" ? [] : soniMatni.split(",").map(Number), { fokus });
  const { x, y, w, h } = korinish;
  const k = eni / w;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{ width: eni, height: boyi ?? h * k }}
    >
      <PatRasmi
        chizma={chizma}
        rangNomlari={tutamlar.map((t) => t.rang).join(",")}
        oyna={`${x} ${y} ${w} ${h}`}
      />
      {/* Part of the drawing: larger ones would lie on top of each other */}
      <ShriftChegarasi value={1}>
        {chizma.yozuvlar.map(({ tutam, ly }) => {
          const yozuv = tutamlar[tutam];
          if (!yozuv) return null;
          return (
            <View
              key={tutam}
              style={[uslub.yozuv, { right: (w - chizma.yozuvX) * k, top: (ly - YOZUV_TEPASI - y) * k }]}
            >
              <View style={uslub.qator}>
                <Text numberOfLines={1} style={[uslub.matn, uslub.nom, { color: r.patMatn }]}>
                  {yozuv.nom}
                </Text>
                {yozuv.ulush !== "" && (
                  <Text style={[uslub.matn, uslub.ulush, { color: r[yozuv.rang] }]}>{yozuv.ulush}</Text>
                )}
              </View>
              <Text numberOfLines={1} style={[uslub.summa, { color: r.patMatn2 }]}>
                {yozuv.summa}
              </Text>
            </View>
          );
        })}
      </ShriftChegarasi>
    </View>
  );
}

/** From the top of a label to the line that leads to it. */
const YOZUV_TEPASI = 14.75;

const uslub = StyleSheet.create({
  yozuv: { position: "absolute", alignItems: "flex-end", pointerEvents: "none" },
  // A farm's own category may have a long name, which would run across the feather
  qator: { maxWidth: 130, flexDirection: "row", gap: 4 },
  matn: { fontSize: 13, lineHeight: 16 },
  nom: { flexShrink: 1, fontWeight: "700" },
  ulush: { fontWeight: "800" },
  summa: { fontSize: 11, lineHeight: 15.5, fontWeight: "600" },
});
