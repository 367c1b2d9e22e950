/*
 * Lays out the row, card, total, badge, error and empty-state components in titled groups, each in
 * several variants. It keeps no state and calls no hooks: the whole output is fixed props, and
 * presses go to an empty handler. Neighbouring samples differ in one or a few props, such as a
 * missing handler, a null value, a long name or a denied permission, so that the variants can be
 * compared side by side.
 */
import { View } from "react-native";
import { TARMOQ_XATO_XABARI } from "@/data/net/xato";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { JamiUstun } from "@/ui/kit/JamiUstun";
import { Karta } from "@/ui/kit/Karta";
import { KartaQator } from "@/ui/kit/KartaQator";
import { Nishon } from "@/ui/kit/Nishon";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { QatorElementi } from "@/ui/kit/QatorElementi";
import { XatoKarta } from "@/ui/kit/XatoKarta";

/**
 * Passing this still differs from passing nothing: the component receives a handler and can
 * present itself as pressable. Rows such as "Qarz" and "Tili" leave onPress out to show the other
 * case.
 */
const hech = () => {};
/**
 * Long enough to compete for width with whatever stands beside it. It is used as a title next to a
 * badge, next to a value and above a note, so a change in wrapping or truncation shows up in three
 * components.
 */
const UZUN = "Abdurahmonov Muhammadyusuf Abdulvohid oʻgʻli";
/**
 * An amount that is already formatted, so no number formatter takes part in these samples. It
 * shares a row with the long name twice, in QatorElementi and in KartaQator, which is the tightest
 * case for a title and a value on one line.
 */
const PUL = "1 234 567 890 soʻm";

/**
 * With no props, state or theme read here, anything that changes between two renders comes from
 * the components themselves.
 */
export default function Qatorlar() {
  // Position is told to the rows by hand. The first GuruhQatori of a card carries birinchi, the
  // last QatorElementi carries oxirgi, and the second JamiUstun of a pair carries chiziq. A row
  // added at the top of a card or at the end of a list must take the flag over from its neighbour.
  // The three rows with a chap element also pass AJRATGICH_CHAP, while rows with a plain icon
  // leave the divider inset to the default. A value of null is passed on purpose in two rows, as a
  // case apart from leaving the prop out.
  return (
    <Namunalar>
      <Namuna nom="GuruhKarta, GuruhQatori">
        <GuruhKarta sarlavha="Xodimlar">
          <GuruhQatori
            birinchi
            chap={<AvatarInitsial ism="Botir Karimov" kalit="u1" olcham={36} />}
            ajratgichChap={AJRATGICH_CHAP}
            sarlavha="Botir Karimov"
            izoh="Ega"
            onPress={hech}
          />
          <GuruhQatori
            chap={<AvatarInitsial ism={UZUN} kalit="u4" olcham={36} />}
            ajratgichChap={AJRATGICH_CHAP}
            sarlavha={UZUN}
            izoh="Zootexnik, Qoʻqon va Fargʻona xoʻjaliklari"
            ong={<Nishon matn="Yangi" turi="axborot" />}
            onPress={hech}
          />
          <GuruhQatori
            chap={<Plitka ikonka="money.bag" />}
            ajratgichChap={AJRATGICH_CHAP}
            sarlavha="Kassa"
            sarlavhaQalin
            ong={<OngUstun son="12 345 678 soʻm" nishon="3 kun oldin" />}
            onPress={hech}
          />
        </GuruhKarta>
        <GuruhKarta>
          <GuruhQatori
            birinchi
            ikonka="bell-outline"
            sarlavha="Eslatmalar"
            qiymat="Yoqilgan"
            onPress={hech}
          />
          <GuruhQatori
            ikonka="cash"
            sarlavha="Qarz"
            sarlavhaQalin="orta"
            qiymat={PUL}
            qiymatQoyuq
            tanlangan
          />
          <GuruhQatori ikonka="account" sarlavha="Xodimlar" izoh="Ruxsat yo'q" ochiq={false} onPress={hech} />
          <GuruhQatori sarlavha="Tili" qiymat="Oʻzbekcha" />
        </GuruhKarta>
      </Namuna>
      <Namuna nom="QatorElementi">
        <Karta>
          <QatorElementi ikonka="egg.single" nom="Tuxum" qiymat="12 480 dona" onPress={hech} />
          <QatorElementi belgi="💧" nom="Suv" qiymat={null} onPress={hech} />
          <QatorElementi nom={UZUN} izoh="Mijoz" qiymat={PUL} />
          <QatorElementi oxirgi nom="Izoh" qiymat="Kechqurun 3-binoda chiroq oʻchgan, generator yoqildi" />
        </Karta>
      </Namuna>
      <Namuna nom="JamiUstun">
        <Karta style={{ flexDirection: "row" }}>
          <JamiUstun tepa="Bugun" son="48 215" birlik="dona" yorliq="tuxum" />
          <JamiUstun chiziq son="1 234 567 890" birlik="soʻm" yorliq="tushum" izoh="+12,5% o'tgan haftadan" />
        </Karta>
        <Karta style={{ flexDirection: "row" }}>
          <JamiUstun olcham={17} son="350" birlik="kg" yorliq="yem" />
          <JamiUstun chiziq yashirin son="1" yorliq="foyda" />
        </Karta>
      </Namuna>
      <Namuna nom="KartaQator, Nishon">
        <KartaQator
          ikonka="revavez.hen.hero"
          sarlavha="Tuxumdor 4-partiya"
          izoh="214 kunlik · 5 980 bosh"
          nishon={<Nishon matn="Faol" turi="muvaffaqiyat" />}
          onPress={hech}
        />
        <KartaQator
          ikonka="money.receivable"
          sarlavha={UZUN}
          qiymat={PUL}
          izoh="Muddati 12 kun oʻtgan"
          izohXavf
          nishon={<Nishon matn="Muddati oʻtgan" turi="xato" />}
          onPress={hech}
        />
        <KartaQator belgi="egg.single" sarlavha="Bugun yig'ildi" ongQiymat="4 449 dona" />
        <KartaQator belgi="expense.rent" sarlavha="Xona" ongQiymat={null} />
        <KartaQator katta urgu="muvaffaqiyat" belgi="🐣" sarlavha="Partiya yopildi" izoh="Hisobot tayyor" />
        <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 8 }}>
          <Nishon matn="Kutilmoqda" turi="ogohlantirish" />
          <Nishon matn="Xato" turi="xato" />
          <Nishon matn="Yuborildi" turi="axborot" />
          <Nishon matn="Toʻlandi" turi="muvaffaqiyat" />
          <Nishon matn="Arxiv" turi="neytral" birSatr />
        </View>
      </Namuna>
      <Namuna nom="XatoKarta">
        <XatoKarta xabar="Sizda bu bo'limni ko'rish uchun ruxsat yo'q" onQayta={hech} />
        <XatoKarta xabar={TARMOQ_XATO_XABARI} onQayta={hech} />
      </Namuna>
      <Namuna nom="BoshHolat">
        <BoshHolat
          ikonka="account-group-outline"
          sarlavha="Mijoz hali yo'q"
          izoh="Birinchi sotuvdan oldin mijozni qo'shing"
          yordam="Mijozning qarzi va to'lovlari shu yerda yig'iladi."
          cta="Mijoz qo'shish"
          onCta={hech}
        />
        <BoshHolat sarlavha="Partiya yo'q" cta="Qo'shish" onCta={hech} ruxsat={false} />
      </Namuna>
    </Namunalar>
  );
}
