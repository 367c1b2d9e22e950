import { Pressable, StyleSheet, View } from "react-native";
import type { SavdoKunHujjati } from "@/data/sales/javoblar";
import {
  hujjatAsosiyMatni,
  hujjatChegirmaMatni,
  hujjatNarxMatni,
  qarzHolatiMatni,
} from "@/data/sales/savdoMatnlari";
import { somMatn } from "@/domain/core/pul";
import { Glif } from "@/ui/kit/Glif";
import { Nishon } from "@/ui/kit/Nishon";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { SotuvBekorAmallari } from "../documents/SotuvBekorAmallari";
import { SummaHolat, summaYorligi } from "./SummaHolat";

interface Props {
  h: SavdoKunHujjati;
  birinchi: boolean;
  /** The user may edit or cancel sales. */
  amalli: boolean;
  ochiq: boolean;
  onOch: (ochiq: boolean) => void;
  onPress: () => void;
  onBajarildi: (ogoh: string | null) => void;
}

/** A sale of the day; it unfolds to what can be done to it. */
export function KunHujjatQatori({ h, birinchi, amalli, ochiq, onOch, onPress, onBajarildi }: Props) {
  const { r, u } = useTema();
  const amali = amalli && !h.bekor;
  const yoyilgan = amali && ochiq;
  const summali = h.olindiTiyin != null;
  const holat = qarzHolatiMatni(h.qarzTiyin);
  const narx = hujjatNarxMatni(h);
  const chegirma = hujjatChegirmaMatni(h);
  const summasi = (h.bekor || summali) && h.sofTiyin != null && summaYorligi(h.sofTiyin);
  const holatYorligi = h.bekor ? "bekor qilingan" : summali && holat.matn;
  return (
    <View style={!birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq }}>
      <View style={uslub.qator}>
        <YaxlitQator
          yorliq={[h.raqam, h.mijoz, holatYorligi].filter(Boolean).join(", ")}
          qiymat={[hujjatAsosiyMatni(h), narx, chegirma, summasi].filter(Boolean).join(", ")}
          onPress={onPress}
          style={uslub.asosiy}
        >
          <View
            style={[uslub.chiziqcha, { backgroundColor: h.bekor || !summali ? r.ustun : r[holat.rang] }]}
          />
          <View style={[uslub.orta, h.bekor && uslub.xira]}>
            <Text numberOfLines={2} style={u.matnQalin}>
              {h.mijoz}
            </Text>
            <Text numberOfLines={2} style={u.izoh}>
              {hujjatAsosiyMatni(h)}
            </Text>
            {(narx || chegirma) && (
              <Text style={u.izoh}>
                {narx}
                {narx && chegirma && " · "}
                {chegirma && <Text style={[uslub.qalin, { color: r.ogohMatn }]}>{chegirma}</Text>}
              </Text>
            )}
          </View>
          {h.bekor ? (
            <View style={uslub.bekor}>
              {h.sofTiyin != null && <Text style={[u.izoh, uslub.chizilgan]}>{somMatn(h.sofTiyin)}</Text>}
              <Nishon matn="Bekor qilingan" turi="xato" />
            </View>
          ) : (
            summali && <SummaHolat sofTiyin={h.sofTiyin} qarzTiyin={h.qarzTiyin} />
          )}
          {!amali && <Glif nom="chevron-right" olcham={22} rang={r.matn2} />}
        </YaxlitQator>
        {amali && (
          <Pressable
            accessibilityRole="button"
            aria-label={`${h.raqam} ${yoyilgan ? "amallarini yopish" : "amallari"}`}
            aria-expanded={yoyilgan}
            onPress={() => onOch(!yoyilgan)}
            style={({ pressed }) => [uslub.yoyish, pressed && u.bosilgan]}
          >
            <Glif
              nom={yoyilgan ? "chevron-up" : "chevron-down"}
              olcham={24}
              rang={yoyilgan ? r.urgu : r.matn2}
            />
          </Pressable>
        )}
      </View>
      {yoyilgan && (
        <View style={uslub.amallar}>
          <SotuvBekorAmallari
            hujjat={{ id: h.id, raqam: h.raqam, jamiTiyin: h.sofTiyin }}
            variant="qator"
            tahrirlanadi={h.turi != null}
            onBajarildi={onBajarildi}
          />
        </View>
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  qator: { flexDirection: "row" },
  asosiy: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.md,
    paddingVertical: oraliq.md,
    paddingRight: oraliq.sm,
  },
  // As high as the row, which has its space above and below
  chiziqcha: { width: 4, alignSelf: "stretch", marginVertical: -oraliq.md },
  orta: { flex: 1, minWidth: 0 },
  xira: { opacity: 0.6 },
  qalin: { fontWeight: "700" },
  bekor: { alignItems: "flex-end", gap: oraliq.xs },
  chizilgan: { textDecorationLine: "line-through" },
  yoyish: { width: ENG_KICHIK_BOSISH, alignItems: "center", justifyContent: "center" },
  amallar: { paddingHorizontal: oraliq.md, paddingBottom: oraliq.md },
});
