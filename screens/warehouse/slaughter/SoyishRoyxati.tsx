import { StyleSheet, View } from "react-native";
import { useQator } from "@/data/session/ruxsatlar";
import type { SoyishQatori, SoyishRoyxatHolati, SoyishRoyxatJavobi } from "@/data/slaughter/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { davrMatn } from "@/domain/core/davr";
import { sanaMatn } from "@/domain/core/sana";
import { foizMatn, kiritilganmi, sonMatn } from "@/domain/core/son";
import type { DavrKalit, SanaKalit } from "@/domain/core/turlar";
import { massaMatn } from "@/domain/trade/goshtSamaradorligi";
import { DavrChip } from "@/ui/forms/DavrChip";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { Chip } from "./qismlar";
import { SoyishRoyxatQatori } from "./SoyishRoyxatQatori";

export const SOYISH_HOLAT_CHIPLARI: readonly { kalit: SoyishRoyxatHolati | null; nom: string }[] = [
  { kalit: null, nom: "Hammasi" },
  { kalit: "QORALAMA", nom: "Qoralama" },
  { kalit: "OMBORDA", nom: "Omborda" },
  { kalit: "SOTILGAN", nom: "Sotilgan" },
];

const SAHIFA = { sarlavha: "So'yish va go'sht", kattaSarlavha: true, orqaMatn: "Yana" } as const;

const soyishlari = (javob: SoyishRoyxatJavobi): SoyishQatori[] => javob.soyishlar;

/** Neighbours of one day stand together; the order is the server's. */
function kunGuruhlari(qatorlar: readonly SoyishQatori[]) {
  const guruhlar: { kalit: string; sana: SanaKalit; sarlavha: string; qatorlar: SoyishQatori[] }[] = [];
  for (const q of qatorlar) {
    const oxirgi = guruhlar.at(-1);
    if (oxirgi?.sana === q.sana) oxirgi.qatorlar.push(q);
    else
      guruhlar.push({
        kalit: `${guruhlar.length}:${q.sana}`,
        sana: q.sana,
        sarlavha: sanaMatn(q.sana),
        qatorlar: [q],
      });
  }
  return guruhlar;
}

export function SoyishRoyxati() {
  const { och } = useNavAmallar();
  const bugun = useBugunKun();
  const koradi = useQator("broyler.korish:soyish");
  const ochadi = useQator("broyler.boshqarish:soyish");
  const [tanlanganOy, setOy] = useJoyTanlovi<DavrKalit | null>("oy", null);
  const [holat, setHolat] = useJoyTanlovi<SoyishRoyxatHolati | null>("holat", null);
  const davr = tanlanganOy ?? bugun.slice(0, 7);
  const yol = koradi ? `/soyish?davr=${davr}&limit=50${holat ? `&holat=${holat}` : ""}` : null;
  const royxat = useSahifaliRoyxat(yol, soyishlari);

  if (!koradi)
    return (
      <Sahifa ichki {...SAHIFA}>
        <BoshHolat
          ikonka="lock-outline"
          sarlavha="Ruxsat yo'q"
          izoh="So'yishlarni ko'rish uchun ruxsat kerak — xo'jalik egasiga murojaat qiling."
        />
      </Sahifa>
    );

  const { y, qatorlar } = royxat;
  // Figures of one month or state never stand under the name of another
  const data = y.begona ? null : y.data;
  const yangi = () => och({ nom: "yangiSoyish" });
  const bosh = () => {
    if (!data) return <YuklashTanasi skelet {...yuklashHolati({ ...y, data })} />;
    return (
      <BoshHolat
        ikonka="knife"
        sarlavha={holat ? "Bu holatda so'yish yo'q" : "Bu davrda so'yish yo'q"}
        izoh="Davrni yoki holat chipini almashtiring."
        cta={holat ? undefined : "Yangi so'yish"}
        ruxsat={ochadi || holat != null}
        onCta={yangi}
      />
    );
  };

  return (
    <Sahifa
      ichki
      {...SAHIFA}
      scroll={false}
      navOngi={<DavrChip bugun={bugun} davr={davr} onTanla={setOy} />}
      tortish={async () => y.qayta()}
      cta={ochadi && <AsosiyTugma matn="Yangi so'yish" ikonka="plus" onPress={yangi} />}
    >
      <UzunRoyxat
        karta
        bolimlar={kunGuruhlari(data ? qatorlar : [])}
        kalit={(x) => x.id}
        chiz={(x, { birinchi }) => (
          <SoyishRoyxatQatori
            x={x}
            birinchi={birinchi}
            onPress={() =>
              och({ nom: x.holat === "QORALAMA" || x.holat === "BEKOR" ? "soyish" : "goshtKirim", id: x.id })
            }
          />
        )}
        boshi={
          <>
            {y.data && <Jami davr={davr} jami={y.data.jami} begona={y.begona} />}
            {/* With the card above them, which would push them away */}
            {(y.data || y.holat === "xato") && (
              <View style={uslub.chiplar}>
                {SOYISH_HOLAT_CHIPLARI.map(({ kalit, nom }) => (
                  <Chip
                    key={nom}
                    matn={nom}
                    son={(kalit && y.data?.jami.holatSonlari?.[kalit]) ?? null}
                    begona={y.begona}
                    tanlangan={kalit === holat}
                    onPress={() => setHolat(kalit)}
                  />
                ))}
              </View>
            )}
          </>
        }
        bosh={bosh()}
        oxiri={data && <YanaYuklash {...royxat} />}
      />
    </Sahifa>
  );
}

interface JamiProps {
  davr: DavrKalit;
  jami: SoyishRoyxatJavobi["jami"];
  /** The figures are of another choice, and only keep the card's room until the new ones come. */
  begona: boolean;
}

function Jami({ davr, jami, begona }: JamiProps) {
  const { u } = useTema();
  const { goshtMing, ortachaChiqishFoiz: foiz, qoralama, tarozisiz = 0 } = jami;
  const izoh = [
    qoralama > 0 && `${sonMatn(qoralama)} qoralama jamiga kirmaydi`,
    tarozisiz > 0 && `${sonMatn(tarozisiz)} tasi tarozisiz — chiqishga kirmaydi`,
  ].filter(Boolean);
  const ustunlar = [
    [sonMatn(jami.bosh), "bosh so'yildi"],
    [kiritilganmi(goshtMing) ? massaMatn(goshtMing) : "—", "go'sht"],
    [kiritilganmi(foiz) ? foizMatn(foiz) : "—", "o'rt. chiqish"],
  ];
  return (
    <View style={[u.karta, uslub.jami]}>
      <View style={[u.qator, uslub.jamiBoshi]}>
        <Text style={[u.izoh, uslub.keng]}>{`${davrMatn(davr)} · tasdiqlangan`}</Text>
        <Text style={u.izoh}>{`${begona ? "…" : sonMatn(jami.soni)} hujjat`}</Text>
      </View>
      <View style={uslub.ustunlar}>
        {ustunlar.map(([qiymat, nom]) => (
          <View key={nom} accessible style={uslub.keng}>
            <View style={uslub.son}>
              <Text {...BITTA_QATOR} minimumFontScale={0.6} style={u.ortaRaqam}>
                {begona ? "…" : qiymat}
              </Text>
            </View>
            <Text style={u.izoh}>{nom}</Text>
          </View>
        ))}
      </View>
      {izoh.length > 0 && <Text style={u.izoh}>{begona ? "…" : izoh.join(" · ")}</Text>}
    </View>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  jami: { gap: oraliq.sm },
  jamiBoshi: { gap: oraliq.sm },
  // A figure that shrinks keeps its label in line with the others
  son: { minHeight: 32, justifyContent: "flex-end" },
  ustunlar: { flexDirection: "row", gap: oraliq.sm },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
});
