import { Pressable, ScrollView, StyleSheet } from "react-native";
import { mingMatn } from "@/domain/trade/ombor";
import type { GoshtQismi } from "@/domain/trade/savdo";
import { qismPlitkalari } from "@/domain/trade/savdoQatori";
import { Ikonka } from "@/ui/icons/Ikonka";
import type { IkonkaId } from "@/ui/icons/ikonkalar";
import { Varaq } from "@/ui/kit/Varaq";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { QISM_BELGI, TIRIK_BELGI } from "@/ui/trade/belgilar";

interface Props {
  /** Free thousandths of a kilogram of each part. */
  qoldiqlar: ReadonlyMap<string, number>;
  /** Free heads, in thousandths. */
  tirikBosh: number | null;
  /** "TIRIK" or a part. */
  tanlangan: string | null;
  onTanla: (kalit: string) => void;
  onYop: () => void;
  /** For when no part has any stock. */
  boshIzoh?: string;
}

/** Live birds or a part of the meat: what does a line sell? */
export function QismVaraq({ qoldiqlar, tirikBosh, tanlangan, onTanla, onYop, boshIzoh }: Props) {
  const { u } = useTema();
  const qismlar = qismPlitkalari(qoldiqlar);
  const plitka = (kalit: string, nom: string, belgi: IkonkaId, qoldiq: string) => (
    <QismPlitkasi
      key={kalit}
      nom={nom}
      belgi={belgi}
      qoldiq={qoldiq}
      shu={kalit === tanlangan}
      onPress={() => onTanla(kalit)}
    />
  );
  return (
    <Varaq
      katta
      korinadi
      onYop={onYop}
      sarlavha="Nima sotiladi?"
      ostki="Qismni tanlang — qoldiq ombordagi lotdan"
    >
      <ScrollView style={uslub.oyna} contentContainerStyle={uslub.tor}>
        {plitka(
          "TIRIK",
          "Tirik tovuq",
          TIRIK_BELGI,
          tirikBosh == null ? "Ma'lumot yo'q" : `${mingMatn(tirikBosh)} bosh`,
        )}
        {qismlar.map((q) =>
          plitka(
            q.kalit,
            q.nom,
            QISM_BELGI[q.kalit as GoshtQismi],
            q.faol ? `${mingMatn(q.qoldiqMing)} kg` : "Qoldiq yo'q",
          ),
        )}
        {boshIzoh !== undefined && !qismlar.some((q) => q.faol) && (
          <Text style={[u.izoh, uslub.izoh]}>{boshIzoh}</Text>
        )}
      </ScrollView>
    </Varaq>
  );
}

interface PlitkaProps {
  nom: string;
  belgi: IkonkaId;
  qoldiq: string;
  shu: boolean;
  onPress: () => void;
}

function QismPlitkasi({ nom, belgi, qoldiq, shu, onPress }: PlitkaProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`${nom}, qoldiq ${qoldiq}`}
      aria-selected={shu}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.plitka,
        { backgroundColor: shu ? r.urguYumshoq : r.karta, borderColor: shu ? r.urgu : r.chiziq },
        pressed && uslub.bosilgan,
      ]}
    >
      <Ikonka id={belgi} olcham={72} />
      <Text {...BITTA_QATOR} numberOfLines={2} style={[u.matnQalin, uslub.nom]}>
        {nom}
      </Text>
      <Text {...BITTA_QATOR} style={u.izoh}>
        {qoldiq}
      </Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  oyna: { flexGrow: 0, flexShrink: 1 },
  tor: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  plitka: {
    width: "31.5%",
    alignItems: "center",
    padding: oraliq.sm,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  nom: { textAlign: "center" },
  bosilgan: { transform: [{ scale: 0.97 }] },
  izoh: { width: "100%", textAlign: "center", paddingVertical: oraliq.sm },
});
