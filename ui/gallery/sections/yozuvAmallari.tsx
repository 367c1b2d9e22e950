/*
 * Shows the edit and delete actions of a record, its history and its status chips. Server keeps a
 * value in memory and replaces only the api of the session, so YozuvAmallari works here without a
 * backend. The first call fails with a network error after it has been logged, and later ones
 * succeed. The line under the sample prints the value and the calls, which lets a retry be
 * compared with the call before it.
 */
import { type ReactNode, useEffect, useState } from "react";
import { View } from "react-native";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { tarmoqXatosi } from "@/data/net/xato";
import { SessiyaKonteksti, type SessiyaQiymati, useSessiya } from "@/data/session/turlar";
import { haroratKiritishXatosi } from "@/domain/core/harorat";
import { gradus } from "@/domain/core/haroratMatni";
import { kunJamiKeyin } from "@/domain/core/yozuvAmali";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { YozuvAmallari } from "@/ui/records/YozuvAmallari";
import { YozuvBelgiChip, yozuvQiymatUslubi } from "@/ui/records/YozuvBelgiChip";
import { YozuvTarixi } from "@/ui/records/YozuvTarixi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const hech = () => {};
/**
 * Shared by both samples, so the second differs by its ochirishTosigi text and not by its rights.
 */
const IKKALASI = { tahrir: true, bekor: true };
/**
 * One entry for each value of bekor, the second with longer texts that show how lines wrap.
 */
const IZLAR = [
  {
    id: "1",
    bekor: false,
    sarlavha: "1 · Tuzatildi",
    ozgarish: "285 → 28,5 °C",
    sabab: "Vergul qolib ketgan",
    kimQachon: "Botir Karimov · 14.03.2026 08:30",
  },
  {
    id: "2",
    bekor: true,
    sarlavha: "2 · O'chirildi",
    ozgarish: "28,5 °C edi",
    sabab: "Boshqa xonada o'lchangan, ikki marta yozilib qolgan edi",
    kimQachon: "Muhammadyusuf Abdurahmonov · 14.03.2026 09:05",
  },
];

/** A server that loses its first answer, and takes a repeated key for the same write. */
function Server({ children }: { children: (holat: { qiymat: number; izi: string[] }) => ReactNode }) {
  const sessiya = useSessiya();
  const [qiymat, setQiymat] = useState(10);
  const [izi, setIzi] = useState<string[]>([]);
  const api = (async (
    _usul: string,
    yol: string,
    tana: { oldingi: number; qiymat: number },
    kalit: string,
  ) => {
    // Logged before the failure below, so the lost call is listed too. A path ending in "/x", a
    // change from 10 to 12 and the key "ab12cd" give "x 10→12 ab12".
    setIzi((hozir) => [
      ...hozir,
      `${yol.split("/").pop()} ${tana.oldingi}→${tana.qiymat} ${kalit.slice(0, 4)}`,
    ]);
    // This izi is the list from the render that made api, so it is still empty during the first
    // call in spite of the append above. A retry succeeds only through the api of a later render;
    // one that kept the first api would fail again.
    if (izi.length === 0) throw tarmoqXatosi();
    // Stores the new value itself, not a difference, so the same write sent twice ends at the same
    // number.
    setQiymat(tana.qiymat);
    return {};
  }) as unknown as SessiyaQiymati["api"];
  return <SessiyaKonteksti value={{ ...sessiya, api }}>{children({ qiymat, izi })}</SessiyaKonteksti>;
}

export default function YozuvAmallariBolimi() {
  const { r, u } = useTema();
  // What tarmoqKuzatuvniUla returns becomes the cleanup that React runs on unmount.
  useEffect(() => tarmoqKuzatuvniUla(), []);
  return (
    <Namunalar>
      <Namuna nom="YozuvAmallari">
        <Server>
          {({ qiymat, izi }) => (
            <>
              <YozuvAmallari
                yoli="/broyler/1/harorat/2"
                joriy={qiymat}
                vakolat={IKKALASI}
                ochiq
                holat="AMALDAGI"
                kasr={2}
                birlik="°C"
                qiymatMatni={gradus}
                nom="Harorat"
                tavsif="14.03.2026 08:30"
                belgi="utility.temperature"
                qoshimcha={haroratKiritishXatosi}
                matnlar={{
                  tahrirTasiri: (yangi) => `Kun jami ${kunJamiKeyin(100, qiymat, yangi)}`,
                  ochirishTasiri: "Kun o'rtachasi o'zgaradi",
                }}
                onTayyor={hech}
              />
              <Text style={u.izoh}>{`Server: ${qiymat} · ${izi.join(" · ")}`}</Text>
            </>
          )}
        </Server>
      </Namuna>
      <Namuna nom="To'siq bor">
        <YozuvAmallari
          yoli="/xarajat/1"
          joriy={1_250_000}
          vakolat={IKKALASI}
          ochiq
          holat="TUZATILGAN"
          kasr={0}
          birlik="so'm"
          ochirishTosigi="«Asosiy kassa» yopilgan — pul qaytadigan joy yo'q"
          onTayyor={hech}
        />
      </Namuna>
      <YozuvTarixi izlar={IZLAR} />
      <Namuna nom="YozuvBelgiChip">
        {["AMALDAGI", "TUZATILGAN", "BEKOR"].map((holat) => (
          <View key={holat} style={u.qator}>
            <Text style={[u.matnQalin, yozuvQiymatUslubi(r, holat)]}>28,5 °C </Text>
            <YozuvBelgiChip holat={holat} />
          </View>
        ))}
      </Namuna>
    </Namunalar>
  );
}
