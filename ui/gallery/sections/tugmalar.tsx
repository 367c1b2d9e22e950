/*
 * Shows buttons, action cards, status lines and count badges in their states: plain, busy, denied,
 * dangerous, compact and with long text. Presses do nothing. The network watch runs while the page
 * is mounted, so the samples that carry a navbatsiz key can react to a real loss of connection.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { tarmoqKuzatuvniUla } from "@/data/net/kuzatuv";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { SanoqBelgi } from "@/ui/kit/SanoqBelgi";
import { TanlagichTugmasi } from "@/ui/kit/TanlagichTugmasi";
import { XavfliTugma } from "@/ui/kit/XavfliTugma";

const hech = () => {};
/**
 * Used on a button that has an icon on both sides and on a card that also has a note, where the
 * least room is left for the label.
 */
const UZUN = "Inkubatordan chiqqan jo'jalarni yangi partiyaga o'tkazish";

/**
 * The effect returns whatever tarmoqKuzatuvniUla returns, and React calls that on unmount to stop
 * the watch. The empty dependency list starts it once per mount; without the returned function,
 * each visit to the page would leave another watch behind.
 */
export default function Tugmalar() {
  // Gated buttons follow the network.
  useEffect(() => tarmoqKuzatuvniUla(), []);
  // Busy and denied samples still get a handler, so what blocks the press is the component and not
  // a missing prop. Two samples pass navbatsiz, the button with "sanash" and the card with
  // "partiyaYakunlash"; the others do not depend on the network in this way. The badge counts 7,
  // 128 and 0 cover one digit, three digits and nothing to count, and the buttons add a two-digit
  // count of 12 in the denied state.
  return (
    <Namunalar>
      <Namuna nom="AsosiyTugma">
        <AsosiyTugma matn="Saqlash" ikonka="check" onPress={hech} />
        <AsosiyTugma matn="Kunlik yozuv" grafik="egg.single" sanoq={3} ongBelgi onPress={hech} />
        <AsosiyTugma matn={UZUN} ikonka="plus" ongBelgi onPress={hech} />
        <AsosiyTugma matn="Saqlanmoqda" yuklanmoqda onPress={hech} />
        <AsosiyTugma matn="Saqlash" ikonka="check" sanoq={12} ochiq={false} onPress={hech} />
        <AsosiyTugma matn="Partiyani yakunlash" xavfli sanoq={2} onPress={hech} />
        <AsosiyTugma matn="Qo'shish" ikonka="plus" ixcham onPress={hech} />
        <AsosiyTugma matn="Kassani sanash" ikonka="cash" navbatsiz="sanash" onPress={hech} />
      </Namuna>
      <Namuna nom="XavfliTugma">
        <XavfliTugma matn="O'chirish" onPress={hech} />
        <XavfliTugma matn="O'chirish" yuklanmoqda onPress={hech} />
      </Namuna>
      <Namuna nom="AmalKartasi">
        <AmalKartasi ikonka="egg.single" matn="Tuxum yig'ish" izoh="Bugun 2 ta katak qoldi" onPress={hech} />
        <AmalKartasi
          belgi="💉"
          matn={UZUN}
          izoh="Emlash jadvali bo'yicha ertaga muddati keladi"
          onPress={hech}
        />
        <AmalKartasi kundalik ikonka="feed.bowl" matn="Yem va suv" onPress={hech} />
        <AmalKartasi
          ikonka="chick"
          matn="Partiyani ko'chirish"
          izoh="Ruxsat yo'q"
          ochiq={false}
          onPress={hech}
        />
        <AmalKartasi ochirish matn="Yozuvni o'chirish" onPress={hech} />
        <AmalKartasi
          navbatsiz="partiyaYakunlash"
          ikonka="revavez.hen.hero"
          matn="Partiyani yakunlash"
          izoh="Hisob yopiladi"
          onPress={hech}
        />
      </Namuna>
      <Namuna nom="HolatChizigi">
        <HolatChizigi turi="muvaffaqiyat" matn="Bugungi yozuv kiritilgan" />
        <HolatChizigi turi="axborot" matn="3 ta yozuv yuborilmoqda" ikonka="egg.single" onPress={hech} />
        <HolatChizigi
          turi="ogohlantirish"
          matn="Yem 2 kunga yetadi, omborga buyurtma berish vaqti keldi"
          oxiri={<SanoqBelgi soni={4} />}
          onPress={hech}
        />
        <HolatChizigi turi="ogohlantirish" belgisiz ixcham matn="Ixcham, belgisiz" />
      </Namuna>
      <Namuna nom="SanoqBelgi, TanlagichTugmasi">
        <View style={{ flexDirection: "row", gap: 8 }}>
          <SanoqBelgi soni={7} />
          <SanoqBelgi soni={128} />
          <SanoqBelgi soni={0} />
        </View>
        <TanlagichTugmasi belgi="revavez.hen.hero" matn="Broyler 12-partiya, Qoʻqon 3-bino" onPress={hech} />
      </Namuna>
    </Namunalar>
  );
}
