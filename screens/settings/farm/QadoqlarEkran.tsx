import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import { type QadoqYozuvi, SOZLAMA_YOLI } from "@/data/settings/javoblar";
import { sonMatn } from "@/domain/core/son";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Bolim } from "../Bolim";

const SARLAVHA = "Birlik va qadoq";

function tarkibi({ asosiyBirlik, sigim, izoh }: QadoqYozuvi): string {
  const [birlik, kasr] = asosiyBirlik === "KG" ? (["kg", 3] as const) : (["dona", 0] as const);
  const miqdor = sigim == null ? "—" : sonMatn(sigim, kasr);
  return [`1 qadoq = ${miqdor} ${birlik}`, izoh].filter(Boolean).join(" · ");
}

/** What the farm packs its goods in. */
export function QadoqlarEkran() {
  const y = useYuklash(SOZLAMA_YOLI.qadoqlar);
  const { och } = useNavAmallar();
  const { u } = useTema();
  const yozadi = useQator("ombor.yozish:qadoq");
  const omborOchiq = useQator("ombor.korish:qoldiq");
  const xarajatOchiq = useQator("xarajat.yozish:xarajat");
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const { qadoqlar } = y.data;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <AsosiyTugma
          matn={yozadi ? "Qadoq qo'shish" : "Qadoq qo'shish — ruxsat yo'q"}
          ochiq={yozadi}
          onPress={() => och({ nom: "qadoqForma" })}
        />
      }
    >
      {y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      {qadoqlar.length === 0 && <Text style={u.izoh}>Hali qadoq yo'q. Masalan: «Lotok 30» — 30 dona.</Text>}
      {qadoqlar.map((q) => (
        <KartaQator
          key={q.id}
          sarlavha={q.nom}
          izoh={tarkibi(q)}
          nishon={<Nishon matn={q.faol ? "Faol" : "Nofaol"} turi={q.faol ? "muvaffaqiyat" : "axborot"} />}
          // The form writes the whole package back, so it never starts from a stored copy
          onPress={yozadi && !y.keshdan ? () => och({ nom: "qadoqForma", qadoq: q }) : undefined}
        />
      ))}
      <Bolim matn="Boshqa kataloglar" />
      <KartaQator
        sarlavha="Xarajat turlari"
        onPress={xarajatOchiq ? () => och({ nom: "xarajatTurlari" }) : undefined}
      />
      <KartaQator
        sarlavha="Ombor va mahsulotlar"
        onPress={omborOchiq ? () => och({ nom: "ombor" }) : undefined}
      />
    </Sahifa>
  );
}
