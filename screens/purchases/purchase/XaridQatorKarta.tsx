import { Pressable, StyleSheet, View } from "react-native";
import type { XaridMahsuloti } from "@/data/purchases/javoblar";
import { mahsulotVariantlari } from "@/data/purchases/mahsulotTanlovi";
import { pulMatn } from "@/domain/core/pul";
import { birlikNomi } from "@/domain/trade/ombor";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { mahsulotBelgiVarianti } from "@/ui/trade/MahsulotBelgi";
import { qatorHisobi, type XaridFormaQatori } from "./xaridHisobi";

interface Props {
  qator: XaridFormaQatori;
  /** Counted from 1. */
  raqam: number;
  mahsulotlar: readonly XaridMahsuloti[];
  plitka: string | undefined;
  /** A product is being made out of a ready name, for this line or another. */
  yaratilmoqda: boolean;
  mahsulotXatosi: string | null;
  onChange: (id: number, yangi: Partial<XaridFormaQatori>) => void;
  onMahsulot: (id: number, tanlangan: string) => void;
  onYangiMahsulot: (id: number) => void;
  /** Absent on the only line. */
  onOchir?: (id: number) => void;
}

/** One line of a new purchase: it works out its own sum, so that typing in it redraws no other. */
export function XaridQatorKarta(props: Props) {
  const { qator, raqam, mahsulotlar, plitka, onChange, onMahsulot, onYangiMahsulot, onOchir } = props;
  const { r, u } = useTema();
  const { mahsulot, kasr, miqdorXatosi, narxXatosi, summaTiyin } = qatorHisobi(qator, mahsulotlar);
  const birlik = mahsulot && birlikNomi(mahsulot.birlik);
  const { id } = qator;
  return (
    <Karta style={uslub.karta}>
      <View style={uslub.bosh}>
        <Text accessibilityRole="header" style={[u.matnQalin, uslub.raqam]}>{`${raqam}-qator`}</Text>
        {onOchir && (
          <Pressable
            accessibilityRole="button"
            aria-label={`${raqam}-qatorni o'chirish`}
            onPress={() => onOchir(id)}
            style={({ pressed }) => [uslub.ochir, pressed && u.bosilgan]}
          >
            <Glif nom="trash-can-outline" olcham={22} rang={r.yomon} />
          </Pressable>
        )}
      </View>
      <TanlovMaydon
        sarlavha="Mahsulot"
        majburiy
        belgi="warehouse.accent"
        variantlar={mahsulotVariantlari(mahsulotlar, plitka, qator.productId, (m) =>
          mahsulotBelgiVarianti(m.ikonka, m.turi),
        )}
        tanlangan={qator.productId}
        onTanla={(tanlangan) => onMahsulot(id, tanlangan)}
        ochiq={!props.yaratilmoqda}
        xato={props.mahsulotXatosi}
      />
      <Pressable
        accessibilityRole="button"
        aria-label={`${raqam}-qator: yangi mahsulot qo'shish`}
        onPress={() => onYangiMahsulot(id)}
        style={({ pressed }) => [uslub.yangi, { borderColor: r.urgu }, pressed && u.bosilgan]}
      >
        <Text style={[u.matnQalin, { color: r.urguMatn }]}>+ Yangi mahsulot</Text>
      </Pressable>
      <SonMaydon
        sarlavha={birlik ? `Miqdor (${birlik})` : "Miqdor"}
        majburiy
        musbat
        birlik={birlik ?? undefined}
        kasr={kasr}
        qiymat={qator.miqdor}
        onChange={(miqdor) => onChange(id, { miqdor })}
        xato={miqdorXatosi}
      />
      <SonMaydon
        sarlavha={`Narx (so'm${birlik ? `/${birlik}` : ""})`}
        majburiy
        musbat
        birlik={`so'm${birlik ? `/${birlik}` : ""}`}
        kasr={2}
        qiymat={qator.narx}
        onChange={(narx) => onChange(id, { narx })}
        xato={narxXatosi}
      />
      {summaTiyin != null && <OqishMaydon sarlavha="Qator summasi" qiymat={pulMatn(summaTiyin)} />}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  bosh: { flexDirection: "row", alignItems: "center", minHeight: ENG_KICHIK_BOSISH },
  raqam: { flex: 1 },
  ochir: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  yangi: {
    minHeight: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: radius.md,
  },
});
