import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SavdoAnalitikaKorinishi } from "@/data/sales/analitikaKorinishi";
import { BIR_QATOR } from "@/ui/batchMoney/PulKarta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { maketShriftOilasi, oraliq, radius } from "@/ui/theme/tokenlar";

/** What was weighed, what a percent took off, and what was billed. */
export function VaznBloki({ v }: { v: NonNullable<SavdoAnalitikaKorinishi["vazn"]> }) {
  const { r, u } = useTema();
  const { bor, matn } = v.chegirma;
  return (
    <View style={[uslub.quti, { borderColor: r.ustun }]}>
      <Text style={[uslub.boshi, { color: r.matn2 }]}>VAZN</Text>
      <Qator nom="Tortildi">
        <Text style={u.matnQalin}>{`${v.tortildi} kg`}</Text>
      </Qator>
      <Qator nom="Chegirma">
        <View style={[uslub.chip, { backgroundColor: bor ? r.ogohYumshoq : r.oraliqFon }]}>
          <Text {...BIR_QATOR} style={[uslub.chipMatni, { color: bor ? r.ogohMatn : r.matn2 }]}>
            {matn}
          </Text>
        </View>
      </Qator>
      <View style={[uslub.chiziq, { backgroundColor: r.chiziq }]} />
      <View style={[uslub.hisob, { backgroundColor: r.urguYumshoq }]}>
        <Qator nom="Hisobga">
          <Text {...BIR_QATOR} style={[uslub.hisobSoni, { color: r.urguMatn }]}>
            {`${v.hisob} kg`}
          </Text>
        </Qator>
      </View>
      <Qator nom="1 tovuqqa">
        <Text style={u.izoh}>
          {`${v.boshga.yalpi} → `}
          <Text style={[uslub.qalin, { color: r.matn }]}>{v.boshga.hisob}</Text>
          {" kg"}
        </Text>
      </Qator>
    </View>
  );
}

function Qator({ nom, children }: { nom: string; children: ReactNode }) {
  const { u } = useTema();
  return (
    <View style={uslub.qator}>
      <Text style={u.izoh}>{nom}</Text>
      <View style={uslub.ong}>{children}</View>
    </View>
  );
}

const uslub = StyleSheet.create({
  quti: {
    gap: 6,
    marginHorizontal: oraliq.md,
    padding: oraliq.md,
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: radius.lg,
  },
  boshi: { fontSize: 12, fontWeight: "700", letterSpacing: 0.8 },
  qator: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: oraliq.sm },
  ong: { flexShrink: 1 },
  chip: { borderRadius: radius.toliq, paddingHorizontal: oraliq.sm, paddingVertical: 2 },
  chipMatni: { fontSize: 13, fontWeight: "600" },
  chiziq: { height: StyleSheet.hairlineWidth },
  hisob: { borderRadius: radius.md, paddingHorizontal: oraliq.sm, paddingVertical: oraliq.xs },
  hisobSoni: { fontSize: 20, fontFamily: maketShriftOilasi.displayKuchli },
  qalin: { fontWeight: "700" },
});
