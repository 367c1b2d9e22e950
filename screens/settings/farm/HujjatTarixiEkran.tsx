import { useOziniYuklash } from "@/data/cache/useYuklash";
import { SOZLAMA_YOLI } from "@/data/settings/javoblar";
import { sanaMatn } from "@/domain/core/sana";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Bolim } from "../Bolim";

const SARLAVHA = "Hujjat tarixi";
const KIRITILMAGAN = "kiritilmagan";

/** The server gives the farm's own time, so it is cut as text. */
const vaqtMatni = (vaqt: string) => `${sanaMatn(vaqt.slice(0, 10))} · ${vaqt.slice(11, 16)}`;

/** Who made a document, what it said at first and what was corrected since. */
export function HujjatTarixiEkran({ turi, id }: { turi: string; id: string }) {
  const y = useOziniYuklash(SOZLAMA_YOLI.hujjatTarixi(turi, id));
  const { och } = useNavAmallar();
  const { u } = useTema();
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const { hujjat, yaratildi, asl, tuzatishlar } = y.data;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <AsosiyTugma
          matn="Asl hujjatni ochish"
          onPress={() => och({ nom: "kunlikTuzatish", id: hujjat.id })}
        />
      }
    >
      {y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      <OqishMaydon sarlavha="Hujjat" qiymat={[hujjat.raqam, hujjat.partiya].filter(Boolean).join(" · ")} />
      <OqishMaydon sarlavha="Yaratildi" qiymat={`${yaratildi.kim} · ${vaqtMatni(yaratildi.vaqt)}`} />
      {asl.length === 0 && <OqishMaydon sarlavha="Asl qayd" qiymat="Tuzatilmagan — hozirgi qiymatlar asl" />}
      {asl.map(({ maydon, qiymat }) => (
        <OqishMaydon key={maydon} sarlavha={`Asl qayd · ${maydon}`} qiymat={qiymat ?? KIRITILMAGAN} />
      ))}
      <Bolim matn="Tuzatishlar" />
      {tuzatishlar.length === 0 && <Text style={u.izoh}>Tuzatish yo'q.</Text>}
      {tuzatishlar.map((t) => (
        <Karta key={t.id}>
          <Text style={u.matnQalin}>
            {`${t.raqam} · ${t.maydon}: ${t.oldingi ?? KIRITILMAGAN} → ${t.yangi ?? "—"}`}
          </Text>
          <Text style={u.izoh}>{`${t.kim} · ${vaqtMatni(t.vaqt)}`}</Text>
          <Text style={u.izoh}>{`Sabab: ${t.sabab}`}</Text>
        </Karta>
      ))}
      <Text style={u.izoh}>Audit faqat o'qish uchun — izni o'chirib bo'lmaydi.</Text>
    </Sahifa>
  );
}
