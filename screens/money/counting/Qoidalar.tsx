import { ScrollView, StyleSheet, View } from "react-native";
import { Varaq } from "@/ui/kit/Varaq";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const QOIDALAR = [
  "Kassadagi naqd pul sanalib, jami summa kiritiladi va shu paytdagi tizim qoldigʻi bilan solishtiriladi.",
  "Farq boʻlmasa tekshiruv darhol tasdiqlanadi.",
  "Kassa qoldigʻini koʻrmaydigan xodim sanasa, tekshiruv doim masʻulga yuboriladi — natijani masʻul koʻrib chiqadi.",
  "Sanash paytida kassada harakat boʻlsa, masʻul tekshiruvni tasdiqlamaydi — qayta sanashga qaytaradi.",
  "Kassa qoldigʻini koʻrmaydigan xodim tekshiruvni tasdiqlay olmaydi.",
  "Farq boʻlsa tekshiruv masʻulga yuboriladi; tasdiqlanmaguncha kassa qoldigʻi oʻzgarmaydi.",
  "Oʻzingiz sanagan tekshiruvni boshqa masʻul koʻrib chiqadi (boshqa tasdiqlovchi boʻlmasa — oʻzingiz).",
  "Kamomad tasdiqlansa «Kassa kamomadi» xarajati, ortiqcha tasdiqlansa kassaga kirim yoziladi.",
  "Bir hisobda bir vaqtda faqat bitta koʻrib chiqilmagan tekshiruv boʻladi.",
];

/** What happens to a count, and who decides. */
export function Qoidalar({ korinadi, onYop }: { korinadi: boolean; onYop: () => void }) {
  const { r } = useTema();
  return (
    <Varaq katta korinadi={korinadi} sarlavha="Tekshiruv qoidalari" onYop={onYop}>
      <ScrollView style={uslub.royxat} contentContainerStyle={uslub.ichi}>
        {QOIDALAR.map((qoida, i) => (
          <View key={qoida} style={uslub.qator}>
            <Text style={[pulV2Shrift.qator, uslub.raqam, { color: r.matn2 }]}>{i + 1}.</Text>
            <Text style={[pulV2Shrift.qator, uslub.matn, { color: r.matn }]}>{qoida}</Text>
          </View>
        ))}
      </ScrollView>
    </Varaq>
  );
}

const uslub = StyleSheet.create({
  royxat: { flexGrow: 0, flexShrink: 1 },
  ichi: { gap: 12 },
  qator: { flexDirection: "row", gap: 8 },
  raqam: { width: 24 },
  matn: { flex: 1 },
});
