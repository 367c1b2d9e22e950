import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SilosKirimi } from "@/data/feed/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { kunOy, qisqaSana } from "@/domain/core/sana";
import { hujjatlarJamiKg, KIRIM_HUJJAT_BOSH, kirimHolatYorligi, yemKgMatn } from "@/domain/core/yemZaxira";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useNavAmallar } from "@/ui/nav/nav";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { BolimSarlavha } from "./qismlar";

/** The documents that the feed came with. */
export function KirimlarKarta({ kirimlar }: { kirimlar: readonly SilosKirimi[] }) {
  const { u } = useTema();
  const [yoyiq, setYoyiq] = useState(false);
  const soni = kirimlar.length;
  return (
    <Karta>
      <BolimSarlavha
        matn="Yem kirimi hujjatlari"
        ong={soni > 0 ? `${soni} ta · ${yemKgMatn(hujjatlarJamiKg(kirimlar))}` : null}
      />
      {soni === 0 && <Text style={[u.izoh, uslub.bosh]}>Hali yem kirimi yo'q.</Text>}
      {kirimlar.slice(0, yoyiq ? soni : KIRIM_HUJJAT_BOSH).map((kirim, i) => (
        <KirimQatori key={kirim.lineId} kirim={kirim} birinchi={i === 0} />
      ))}
      {soni > KIRIM_HUJJAT_BOSH && (
        <MatnTugma
          markazda
          matn={yoyiq ? "Yig'ish" : `Hammasi (${soni})`}
          onPress={() => setYoyiq((eski) => !eski)}
        />
      )}
    </Karta>
  );
}

function KirimQatori({ kirim: k, birinchi }: { kirim: SilosKirimi; birinchi: boolean }) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const ochiladi = useQator("pul.korish:xaridlar");
  const miqdor = yemKgMatn(k.qabulHolati === "KUTILMOQDA" ? k.buyurtmaKg : k.qabulKg);
  const holat = kirimHolatYorligi(k.qabulHolati);
  const qaytdi = k.qaytarilganKg > 0 ? ` · −${yaxlitMiqdorMatn(k.qaytarilganKg)} qaytdi` : "";
  return (
    <Pressable
      accessibilityRole={ochiladi ? "button" : "text"}
      accessibilityLabel={[k.raqam, qisqaSana(k.sana), k.nom, miqdor, holat?.matn].filter(Boolean).join(", ")}
      disabled={!ochiladi}
      onPress={() => och({ nom: "xaridTafsilot", id: k.purchaseId })}
      style={({ pressed }) => [
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <View style={uslub.chap}>
        <Text numberOfLines={1} style={u.matnQalin}>
          {`${k.raqam} · ${kunOy(k.sana)}`}
        </Text>
        <Text numberOfLines={2} style={[u.izoh, uslub.kichik]}>
          {`${k.taminotchi ?? "Ta'minotchi ko'rsatilmagan"} · ${k.nom}`}
        </Text>
      </View>
      <View style={uslub.ong}>
        <Text {...BITTA_QATOR} style={u.matnQalin}>
          {miqdor}
        </Text>
        <Text style={[u.izoh, uslub.kichik, uslub.holat]}>
          <Text style={holat && { color: r[holat.rang] }}>{holat?.matn ?? "qabul qilindi"}</Text>
          {qaytdi}
        </Text>
      </View>
      {ochiladi && <Glif nom="chevron-right" olcham={20} rang={r.matn3} />}
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  bosh: { paddingTop: oraliq.sm },
  qator: {
    minHeight: ENG_KICHIK_BOSISH + 8,
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    paddingVertical: oraliq.sm,
  },
  chap: { flex: 1, minWidth: 0 },
  ong: { alignItems: "flex-end", maxWidth: "45%" },
  kichik: { fontSize: 13 },
  holat: { textAlign: "right" },
});
