import { StyleSheet, View } from "react-native";
import type { XaridHujjatiJavobi } from "@/data/purchases/javoblar";
import { pulMatn } from "@/domain/core/pul";
import { sanaMatn } from "@/domain/core/sana";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { Plitka } from "@/ui/kit/Plitka";
import { YaxlitQator } from "@/ui/kit/YaxlitQator";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { JamiSon } from "./JamiSon";

interface Props {
  xarid: XaridHujjatiJavobi;
  /** Opens the supplier. */
  onPress?: () => void;
}

/** Whose purchase it is, and how much of it is paid. */
export function XaridHero({ xarid: x, onPress }: Props) {
  const { r, u } = useTema();
  const tolangan = x.tolanganTiyin - x.qaytganPulTiyin;
  const otgan = typeof x.muddatKunOtdi === "number";
  const qarzRangi = otgan ? r.yomon : r.ogohMatn;
  const taminotchi = x.taminotchi ?? "Ta'minotchi ko'rsatilmagan";
  const tavsif = [sanaMatn(x.sana), x.partiyaKod && `${x.partiyaKod} partiyasi`].filter(Boolean).join(" · ");
  return (
    <Karta style={uslub.karta}>
      <YaxlitQator
        yorliq={`${taminotchi}, ${tavsif}`}
        onPress={onPress}
        hitSlop={{ top: 6, bottom: 6 }}
        style={uslub.bosh}
      >
        <Plitka ikonka="purchase.bag" fon={r.oraliqFon} />
        <View style={uslub.nomlar}>
          <Text numberOfLines={2} style={u.matnQalin}>
            {taminotchi}
          </Text>
          <Text style={u.izoh}>{tavsif}</Text>
        </View>
        {onPress && <Glif nom="chevron-right" olcham={24} rang={r.matn2} />}
      </YaxlitQator>
      <View>
        <Text style={u.izoh}>
          {x.qabulTiyin === x.jamiTiyin ? "Xarid summasi" : "Xarid summasi · buyurtma"}
        </Text>
        <JamiSon tiyin={x.jamiTiyin} olcham={34} />
      </View>
      {(tolangan > 0 || x.qarzTiyin > 0) && (
        <View aria-hidden style={uslub.chiziq}>
          {tolangan > 0 && <View style={{ flex: tolangan, backgroundColor: r.yaxshi }} />}
          {x.qarzTiyin > 0 && <View style={{ flex: x.qarzTiyin, backgroundColor: qarzRangi }} />}
        </View>
      )}
      <View>
        <HeroQator nuqta={r.yaxshi} nom="To'langan" qiymat={pulMatn(tolangan)} />
        {x.ortiqchaTiyin > 0 ? (
          <HeroQator
            nuqta={r.axborot}
            nom="Ta'minotchidagi ortiqcha"
            qiymat={pulMatn(x.ortiqchaTiyin)}
            rang={r.axborot}
          />
        ) : (
          <HeroQator
            nuqta={qarzRangi}
            nom="Qarz"
            qiymat={pulMatn(x.qarzTiyin)}
            rang={x.qarzTiyin > 0 ? qarzRangi : undefined}
          />
        )}
        {x.muddat ? (
          <HeroQator
            nom={`Muddat ${sanaMatn(x.muddat)}`}
            qiymat={otgan ? `${x.muddatKunOtdi} kun o'tdi` : ""}
            rang={r.yomon}
          />
        ) : (
          x.qarzTiyin > 0 && <HeroQator nom="Muddat" qiymat="kiritilmagan" rang={r.matn2} />
        )}
      </View>
    </Karta>
  );
}

/** Without a colour of its own the dot is hollow. */
function HeroQator({
  nuqta,
  nom,
  qiymat,
  rang,
}: {
  nuqta?: string;
  nom: string;
  qiymat: string;
  rang?: string;
}) {
  const { r, u } = useTema();
  return (
    <View accessible accessibilityLabel={[nom, qiymat].filter(Boolean).join(": ")} style={uslub.qator}>
      <View
        style={[uslub.nuqta, nuqta ? { backgroundColor: nuqta } : { borderWidth: 1.5, borderColor: r.matn3 }]}
      />
      <Text style={[u.izoh, uslub.nom]}>{nom}</Text>
      <Text style={[u.matnQalin, uslub.qiymat, { color: rang ?? r.matn }]}>{qiymat}</Text>
    </View>
  );
}

/** A name and its sum; all but the first row are set off by a line. */
export function KvQator(props: { nom: string; qiymat: string; rang?: string; birinchi?: boolean }) {
  const { nom, qiymat, rang, birinchi = false } = props;
  const { r, u } = useTema();
  return (
    <View
      accessible
      accessibilityLabel={`${nom}: ${qiymat}`}
      style={[uslub.kv, !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq }]}
    >
      <Text style={[u.matn, uslub.nom, { color: r.matn2 }]}>{nom}</Text>
      <Text style={[u.matnQalin, uslub.qiymat, { color: rang ?? r.matn }]}>{qiymat}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { gap: oraliq.md },
  bosh: { flexDirection: "row", alignItems: "center", gap: oraliq.md },
  nomlar: { flex: 1 },
  chiziq: { flexDirection: "row", gap: 2, height: 8, borderRadius: radius.toliq, overflow: "hidden" },
  // A sum that leaves its name too little room goes below it
  qator: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.sm,
    paddingVertical: oraliq.xs,
  },
  nuqta: { width: 8, height: 8, borderRadius: 4 },
  nom: { flexGrow: 1, flexShrink: 1 },
  qiymat: { marginLeft: "auto", textAlign: "right", flexShrink: 1 },
  kv: {
    minHeight: ENG_KICHIK_BOSISH,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: oraliq.md,
    marginHorizontal: oraliq.lg,
    paddingVertical: oraliq.sm,
  },
});
