/*
 * Shows the result of a finished setting and the ways its healthy chicks can leave it. The batch
 * view comes in as k and is passed on to the result card, the sale card and the history list.
 * Whether the distribution actions open depends on the distribution being open, chicks remaining
 * and the user's permission. Chicks owned by a customer can only be handed over; otherwise they go
 * to a broiler batch or are sold.
 */
import { StyleSheet, View } from "react-native";
import type { InkubatsiyaKorinishi } from "@/data/layers/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { foizMatn, musbatmi, sonMatn } from "@/domain/core/son";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { Karta } from "@/ui/kit/Karta";
import { QatorElementi } from "@/ui/kit/QatorElementi";
import { useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";

interface Props {
  k: InkubatsiyaKorinishi;
  batchId: string;
}

const KIRITILMAGAN = "kiritilmagan";
/**
 * Lets null through instead of formatting it, so each caller can decide how a missing count looks.
 */
const soni = (x: number | null) => (x == null ? null : sonMatn(x));

/** What hatched, and where the healthy chicks go. */
export function InkubatorTafsiloti({ k, batchId }: Props) {
  const { u } = useTema();
  const { och } = useNavAmallar();
  const ruxsat = useQator("inkubator.taqsimlash:taqsim");
  const { ochiqmi, qolgan } = k.taqsimot;
  // All three conditions must hold. The line explaining a closed action tests only the first two,
  // so a user who merely lacks permission sees the actions closed without that line.
  const ochiq = ochiqmi && musbatmi(qolgan) && ruxsat;
  // Both destinations open the same screen, and tur tells it which one was chosen.
  const taqsimla = (tur: "BROYLER_PARTIYASIGA" | "MIJOZGA") => och({ nom: "taqsimlash", batchId, tur });
  // The explanation gives the remaining count when distribution is open, or the batch state when
  // it is not; the process's own state text is preferred over the batch's.
  return (
    <>
      <HolatChizigi
        ixcham
        turi="axborot"
        ikonka="chick"
        matn={k.partiya.onaPodaKod == null ? "Ona poda: tashqi manba" : `Ona poda ${k.partiya.onaPodaKod}`}
      />
      <NatijaKartasi k={k} />
      <AsosiyTugma
        matn="Jo'jalarni taqsimlash"
        grafik="chick.distribute"
        ochiq={ochiq}
        onPress={() => taqsimla("BROYLER_PARTIYASIGA")}
      />
      {!(ochiqmi && musbatmi(qolgan)) && (
        <Text style={[u.izoh, uslub.markaz]}>
          {ochiqmi
            ? `Taqsimlanmagan sog'lom jo'ja: ${qolgan == null ? KIRITILMAGAN : `${sonMatn(qolgan)} bosh`}`
            : `Holat: ${k.jarayon.holatMatni ?? k.partiya.holatMatni}`}
        </Text>
      )}
      {k.mijozniki ? (
        <AmalKartasi
          belgi="chick.distribute"
          matn="Mijozga topshirish"
          izoh="Jo'ja mijozniki — savdo emas"
          ochiq={ochiq}
          onPress={() => taqsimla("MIJOZGA")}
        />
      ) : (
        <>
          <AmalKartasi
            kundalik
            belgi="chick"
            matn="Broyler partiyasiga"
            ochiq={ochiq}
            onPress={() => taqsimla("BROYLER_PARTIYASIGA")}
          />
          <Sotish k={k} batchId={batchId} />
        </>
      )}
      <TaqsimotTarixi qatorlar={k.taqsimot.qatorlar} />
    </>
  );
}

function Sotish({ k: { taqsimot }, batchId }: Props) {
  const { tabdaOch } = useNavAmallar();
  // Selling has its own permission, separate from that for distributing. useQator must stay first
  // in this && chain: placed after the other tests it would be skipped whenever they fail, which
  // breaks React's hook order. The source id is the batch id behind a prefix, so batch "b7"
  // becomes "JOJA:b7".
  return (
    <AmalKartasi
      kundalik
      belgi="delivery.truck.reference"
      matn="Xaridorga sotish"
      ochiq={useQator("savdo.yozish:sotuv") && taqsimot.ochiqmi && musbatmi(taqsimot.qolgan)}
      onPress={() => tabdaOch("savdo", { nom: "yangiSavdo", tur: "JOJA", manbaId: `JOJA:${batchId}` })}
    />
  );
}

function NatijaKartasi({ k: { sonlar, natija } }: { k: InkubatsiyaKorinishi }) {
  const { r, u } = useTema();
  // Either rate can be null on its own. A missing one is drawn in the muted colour, and the main
  // rate also drops to a smaller size.
  const { jamiChiqish, uruglangandanChiqish } = natija;
  // Each warning's text doubles as its React key, so the texts in one list have to be distinct.
  return (
    <Karta style={uslub.natija}>
      <View>
        <QatorElementi belgi="egg.single" nom="Qo'yilgan tuxum" qiymat={soni(sonlar.qoyilgan)} />
        <QatorElementi
          belgi="egg.fertile"
          nom={sonlar.uruglanganBahoMi ? "Urug'langan (baho)" : "Urug'langan"}
          qiymat={soni(sonlar.uruglangan)}
        />
        <QatorElementi oxirgi belgi="chick" nom="Chiqqan jo'ja" qiymat={soni(sonlar.chiqqanJami)} />
      </View>
      <View style={[uslub.foiz, { backgroundColor: r.urguYumshoq }]}>
        <Text
          style={
            jamiChiqish == null ? [u.ortaRaqam, { color: r.matn2 }] : [u.ulkanRaqam, { color: r.urguMatn }]
          }
        >
          {foizMatn(jamiChiqish)}
        </Text>
        <Text style={u.matn}>Qo'yilgan tuxumdan chiqish</Text>
      </View>
      <HolatChizigi
        turi="muvaffaqiyat"
        matn="Urug'langandan chiqish"
        oxiri={
          <Text style={[u.matnQalin, { color: uruglangandanChiqish == null ? r.matn2 : r.yaxshi }]}>
            {foizMatn(uruglangandanChiqish)}
          </Text>
        }
      />
      <Text style={u.matn}>
        {`Sog'lom ${soni(sonlar.soglom) ?? KIRITILMAGAN} • Saralangan ${soni(sonlar.saralangan) ?? KIRITILMAGAN}`}
      </Text>
      {natija.ogohlantirishlar.map((matn) => (
        <Text key={matn} style={[u.matn, { color: r.ogoh }]}>{`⚠️ ${matn}`}</Text>
      ))}
    </Karta>
  );
}

function TaqsimotTarixi({ qatorlar }: Pick<InkubatsiyaKorinishi["taqsimot"], "qatorlar">) {
  const { u } = useTema();
  // With no distributions yet, the whole card is left out, heading included.
  if (qatorlar.length === 0) return null;
  return (
    <Karta>
      <Text style={u.matnQalin}>Taqsimot tarixi</Text>
      {qatorlar.map(({ id, turi, sana, nishonKod, bosh }, i) => {
        // Losses are kept in the same list as deliveries, and this flag swaps both the icon and
        // the wording.
        const nobud = turi === "NOBUD";
        // A row with nishonKod "B-12" reads "B-12 ga", and one without a code reads "Broyler". A
        // loss row shows "Nobud" in place of either.
        const kimga = nishonKod ? `${nishonKod} ga` : "Broyler";
        return (
          <QatorElementi
            key={id}
            oxirgi={i === qatorlar.length - 1}
            belgi={nobud ? "💀" : "🐥"}
            nom={`${sana} · ${nobud ? "Nobud" : kimga}`}
            qiymat={`${sonMatn(bosh)} bosh`}
          />
        );
      })}
    </Karta>
  );
}

const uslub = StyleSheet.create({
  markaz: { textAlign: "center" },
  natija: { gap: oraliq.md },
  foiz: { alignItems: "center", padding: oraliq.md, borderRadius: radius.md },
});
