/*
 * Draws the groups of rows on a batch's page: money warnings, head mismatches across the farm, the
 * batch's money and its feeding. The money and health parts first ask the permission hooks whether
 * to be hidden, open, or named with a note that permission is lacking. Figures that aren't there
 * are put into words or a dash in a colour of their own, so they aren't taken for real amounts. No
 * component here keeps state; presses go up through the handlers in the props.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { useBandKorinishi, usePartiyaHisobot, useQator } from "@/data/session/ruxsatlar";
import { pulMatn } from "@/domain/core/pul";
import type { PartiyaPuli } from "@/domain/trade/partiyaPulJavobi";
import { jojaNarxsizmi } from "@/domain/trade/partiyaPulJavobi";
import { tonnaMatn } from "@/domain/trade/pulGrafigi";
import { umumiyOgohKorinishi } from "@/domain/trade/umumiyOgoh";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";

const RUXSAT_YOQ = "Ruxsat yo'q";

/** A row of the card whose value may still be missing. */
function KvQator({
  sarlavha,
  qiymat,
  nomalum = false,
  birinchi,
  onPress,
}: {
  sarlavha: string;
  qiymat: string;
  nomalum?: boolean;
  birinchi?: boolean;
  onPress?: () => void;
}) {
  const { r } = useTema();
  return (
    <GuruhQatori
      birinchi={birinchi}
      ajratgichChap={oraliq.lg}
      sarlavha={sarlavha}
      sarlavhaSatr={3}
      ong={
        <Text
          {...BITTA_QATOR}
          style={[uslub.qiymat, nomalum ? [uslub.nomalum, { color: r.kiritilmaganMatn }] : { color: r.matn }]}
        >
          {qiymat}
        </Text>
      }
      ongYorliq={qiymat}
      onPress={onPress}
    />
  );
}

/** A warning about the batch's money, with the way to mend it. */
export function OgohQatori({ matn, amal }: { matn: string; amal?: { matn: string; onPress: () => void } }) {
  const { r, u } = useTema();
  return (
    <View role="status" style={[uslub.ogoh, { backgroundColor: r.ogohYumshoq }]}>
      <Glif nom="alert-circle-outline" olcham={22} rang={r.ogohMatn} />
      <Text numberOfLines={2} style={[uslub.ogohMatni, { color: r.ogohMatn }]}>
        {matn}
      </Text>
      {amal && (
        <Pressable
          accessibilityRole="button"
          onPress={amal.onPress}
          hitSlop={oraliq.sm}
          style={({ pressed }) => [uslub.havola, pressed && u.bosilgan]}
        >
          <Text style={[uslub.havolaMatni, { color: r.urguMatn }]}>{amal.matn}</Text>
        </Pressable>
      )}
    </View>
  );
}

/** Units of the farm whose heads don't add up. */
export function UmumxojalikGuruhi({
  ogohlar,
  onTekshir,
}: {
  ogohlar: { matn: string }[];
  onTekshir: () => void;
}) {
  // With nothing to warn about the whole card goes, heading included.
  if (ogohlar.length === 0) return null;
  return (
    <GuruhKarta sarlavha="Umumxo'jalik">
      {ogohlar.map((ogoh, i) => {
        // The view of a warning says whether there is anything to check. Only then does the row
        // get its "Tekshirish" label and its press handler; otherwise it is plain text.
        const { matn, tekshirish } = umumiyOgohKorinishi(ogoh);
        return (
          <GuruhQatori
            // biome-ignore lint/suspicious/noArrayIndexKey: two warnings may read the same
            key={i}
            birinchi={i === 0}
            ikonka="information-outline"
            sarlavha={matn}
            sarlavhaSatr={2}
            qiymat={tekshirish ? "Tekshirish" : null}
            onPress={tekshirish ? onTekshir : undefined}
          />
        );
      })}
    </GuruhKarta>
  );
}

/** The batch's money in three lines; null while it isn't there. */
export function PulGuruhi({ pul }: { pul: PartiyaPuli | null }) {
  // `useBandKorinishi` returns a function, which turns the report permission into a display state.
  // Hidden shows nothing, and open shows nothing until the money has come. In the remaining state
  // the single locked row appears whether or not `pul` is there, and no amount is drawn.
  const band = useBandKorinishi()(usePartiyaHisobot());
  if (band === "yashirin" || (band === "ochiq" && !pul)) return null;
  return (
    <GuruhKarta sarlavha="Pul · butun partiya">
      {pul && band === "ochiq" ? (
        <PulQatorlari pul={pul} />
      ) : (
        <GuruhQatori
          birinchi
          ikonka="cash-multiple"
          sarlavha="Sof savdo · xarajat · foyda"
          izoh={RUXSAT_YOQ}
          ochiq={false}
        />
      )}
    </GuruhKarta>
  );
}

/**
 * Counts on `PulGuruhi` having checked both the permission and that the money is there.
 */
function PulQatorlari({ pul }: { pul: PartiyaPuli }) {
  const { sofSavdoTiyin, jamiXarajatTiyin, sotuvdanTiyin, dastlabki } = pul.foyda;
  // Used only when the profit is null. If the chick price is what is lacking, the text says so;
  // otherwise a bare dash stands there.
  const foydaYoq = jojaNarxsizmi(pul) ? "— jo'ja narxi kerak" : "—";
  return (
    <>
      <KvQator birinchi sarlavha="Sof savdo" qiymat={pulMatn(sofSavdoTiyin)} />
      <KvQator
        sarlavha="Xarajat"
        qiymat={jamiXarajatTiyin == null ? "kiritilmagan" : pulMatn(jamiXarajatTiyin)}
        nomalum={jamiXarajatTiyin == null}
      />
      <KvQator
        sarlavha={dastlabki ? "Foyda (dastlabki) · sotilganidan" : "Foyda"}
        qiymat={sotuvdanTiyin == null ? foydaYoq : pulMatn(sotuvdanTiyin)}
        nomalum={sotuvdanTiyin == null}
      />
    </>
  );
}

interface BoqishProps {
  /** Null while the money answer isn't there. */
  yemKg: number | null;
  qaydKiritilgan: boolean;
  /**
   * May be left out, as may `onQayd`; the row is then drawn without a press handler.
   */
  onYem?: () => void;
  onQayd?: () => void;
  onSalomatlik: () => void;
}

/**
 * Null and zero feed differ: null leaves the row out, while 0 keeps it and reads "kiritilmagan".
 * When the feed row is out, the record row takes over `birinchi`, so exactly one row is marked as
 * the first. The health row depends on its own permission and can be missing without touching the
 * other two.
 */
export function BoqishGuruhi({ yemKg, qaydKiritilgan, onYem, onQayd, onSalomatlik }: BoqishProps) {
  const salomatlik = useBandKorinishi()(useQator("salomatlik.korish:jurnal"));
  return (
    <GuruhKarta sarlavha="Boqish">
      {yemKg != null && (
        <KvQator
          birinchi
          sarlavha="Yem sarfi"
          qiymat={yemKg === 0 ? "kiritilmagan" : `${tonnaMatn(yemKg)} t`}
          nomalum={yemKg === 0}
          onPress={onYem}
        />
      )}
      <KvQator
        birinchi={yemKg == null}
        sarlavha="Bugungi qayd"
        qiymat={qaydKiritilgan ? "kiritilgan" : "kiritilmagan"}
        nomalum={!qaydKiritilgan}
        onPress={onQayd}
      />
      {salomatlik !== "yashirin" && (
        <GuruhQatori
          ajratgichChap={oraliq.lg}
          sarlavha="Salomatlik"
          izoh={salomatlik === "ochiq" ? "Kuzatuv · muolaja · vazifalar" : RUXSAT_YOQ}
          ochiq={salomatlik === "ochiq"}
          onPress={onSalomatlik}
        />
      )}
    </GuruhKarta>
  );
}

/**
 * `maxWidth` on the value keeps a long text, such as the one about the missing chick price, from
 * taking the whole row from its title.
 */
const uslub = StyleSheet.create({
  qiymat: { fontSize: 16, fontWeight: "700", maxWidth: "60%", textAlign: "right" },
  nomalum: { fontWeight: "600" },
  ogoh: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    minHeight: ENG_KICHIK_BOSISH,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
    borderRadius: radius.md,
  },
  ogohMatni: { flex: 1, fontSize: 15 },
  havola: { minHeight: 32, justifyContent: "center" },
  havolaMatni: { fontSize: 15, fontWeight: "700" },
});
