/*
 * Shows the form fields in their main states: empty, filled, with an error, closed, and in the
 * dense layout. Fields that should react are wrapped in a small state holder, which hands the
 * value and its setter to a render function; the others get a fixed value and a handler that does
 * nothing. The dense group differs only by the context around it.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { KartadaMaydon } from "@/ui/forms/KartadaMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import type { SonMaydonProps } from "@/ui/forms/turlar";
import { VaqtMaydon } from "@/ui/forms/VaqtMaydon";
import { Namuna, Namunalar } from "@/ui/gallery/namuna";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { IchiQobiq } from "@/ui/page/IchiQobiq";
import { ZichlikKonteksti } from "@/ui/page/zichlik";

/**
 * Long on purpose of layout: two number fields carry it as their explanation, one with a short
 * title and one with a long one.
 */
const IZOH = "Kelgan boshdan nobud boʻlgani, saralangani va sotilgani ayiriladi.";
/**
 * As onChange or onTanla of a field with a fixed value, it leaves that value in place whatever is
 * picked.
 */
const hech = () => {};

/**
 * The three rows cover an icon, a long name with a second line but no picture, and a belgi. as
 * const keeps the icon name a literal, because plain string would be too wide for a type that
 * lists names.
 */
const MIJOZLAR = [
  { id: "1", matn: "Botir aka", ikonka: "account-outline" as const },
  { id: "2", matn: "Qoʻqon parrandachilik xoʻjaligi va sheriklari", izoh: "+998 90 123 45 67" },
  { id: "3", matn: "Tuxum doʻkoni", belgi: "egg.single" },
];

/** Holds a field's value. */
function Qiymat<T>({ boshi, children }: { boshi: T; children: (x: T, qoy: (x: T) => void) => ReactNode }) {
  // boshi is read on the first render only. The state lives here and not in the page, so typing in
  // one field renders that field alone. T must not be a function type, since useState would call
  // such a value instead of storing it.
  const [x, setX] = useState(boshi);
  return children(x, setX);
}

function Son({ boshi = "", ...props }: Partial<SonMaydonProps> & { sarlavha: string; boshi?: string }) {
  // kasr={0} stands before the spread, so "Summa" can raise it to 2. qiymat and onChange stand
  // after it, so the held state wins even if a caller passes them, which the Partial type allows.
  return (
    <Qiymat boshi={boshi}>
      {(qiymat, onChange) => <SonMaydon kasr={0} {...props} qiymat={qiymat} onChange={onChange} />}
    </Qiymat>
  );
}

/**
 * The inputs are chosen for their edges. "2,5" goes into a field with no decimals, "12:3" is a
 * time typed halfway, and "1234567,5" has one of its two allowed decimals. "Harorat" has no value
 * but an oldingi, while "Narx" has onKiritishPress beside its value.
 */
export default function Maydonlar() {
  // The error of "Xaridor" is worked out from the held choice: null gives the message, and picking
  // a row with id "1" makes q truthy and removes it. The errors on "Suv" and "Parol" are constants
  // and stay whatever is typed. Starting values of null are cast to string | null, because T would
  // otherwise be inferred as null and the setter would refuse an id or a date.
  return (
    <Namunalar>
      <Namuna nom="SonMaydon">
        <IchiQobiq>
          <Son sarlavha="Bosh soni" boshi="1234567" birlik="bosh" majburiy tushuntirish={IZOH} />
          <Son sarlavha="Summa" kasr={2} boshi="1234567,5" birlik="soʻm" onKalkPress={hech} />
          <Son
            sarlavha="Bir kunda berilgan yemning umumiy ogʻirligi"
            birlik="kg"
            belgi="feed.bowl"
            onBelgiPress={hech}
            tushuntirish={IZOH}
          />
          <Son sarlavha="Nobud" boshi="2,5" birlik="bosh" belgi="🐣" />
          <Son sarlavha="Suv" boshi="120" birlik="litr" xato="Tirik boshdan (48 215) ko'p" />
          <Son sarlavha="Harorat" oldingi="32,5" birlik="°C" />
          <Son sarlavha="Narx" boshi="45000" birlik="soʻm" onKiritishPress={hech} />
        </IchiQobiq>
      </Namuna>
      <Namuna nom="MatnMaydon, VaqtMaydon">
        <IchiQobiq>
          <Qiymat boshi="">
            {(q, qoy) => (
              <MatnMaydon sarlavha="Mijoz" qiymat={q} onChange={qoy} placeholder="Ismi" belgi="nav.home" />
            )}
          </Qiymat>
          <Qiymat boshi="maxfiy soʻz">
            {(q, qoy) => (
              <MatnMaydon sarlavha="Parol" maxfiy majburiy qiymat={q} onChange={qoy} xato="Parol xato" />
            )}
          </Qiymat>
          <Qiymat boshi="Yem qoplari nam tortgan, yetkazib beruvchiga aytildi; ertaga almashtirib beradi.">
            {(q, qoy) => <MatnMaydon sarlavha="Izoh" kopQator qiymat={q} onChange={qoy} />}
          </Qiymat>
          <Qiymat boshi="12:3">{(q, qoy) => <VaqtMaydon sarlavha="Vaqt" qiymat={q} onChange={qoy} />}</Qiymat>
        </IchiQobiq>
      </Namuna>
      <Namuna nom="SanaMaydon, TanlovMaydon, OqishMaydon">
        <IchiQobiq>
          <View style={{ flexDirection: "row", gap: 8 }}>
            <View style={{ flex: 1 }}>
              <Qiymat boshi={null as string | null}>
                {(q, qoy) => <SanaMaydon sarlavha="Muddat" qiymat={q} onChange={qoy} engKech="2025-03-20" />}
              </Qiymat>
            </View>
            <View style={{ flex: 1 }}>
              <SanaMaydon sarlavha="Sana" majburiy belgisiz qiymat="2025-03-05" onChange={hech} />
            </View>
          </View>
          <Qiymat boshi={null as string | null}>
            {(q, qoy) => (
              <TanlovMaydon
                sarlavha="Xaridor"
                majburiy
                variantlar={MIJOZLAR}
                tanlangan={q}
                onTanla={qoy}
                xato={q ? null : "Xaridorni tanlang"}
              />
            )}
          </Qiymat>
          <TanlovMaydon sarlavha="Uzun" yorliqsiz variantlar={MIJOZLAR} tanlangan="2" onTanla={hech} />
          <TanlovMaydon sarlavha="Yopiq" ochiq={false} variantlar={MIJOZLAR} tanlangan="1" onTanla={hech} />
          <OqishMaydon sarlavha="Qoldiq" qiymat="48 215" birlik="dona" belgi="egg.single" />
          <KartadaMaydon belgi="feed.sacks">
            <TanlovMaydon sarlavha="Yem" variantlar={MIJOZLAR} tanlangan="3" onTanla={hech} />
          </KartadaMaydon>
        </IchiQobiq>
      </Namuna>
      <Namuna nom="Zich">
        <ZichlikKonteksti value={true}>
          <IchiQobiq>
            <Son sarlavha="Bosh soni" boshi="1200" birlik="bosh" onKalkPress={hech} />
            <SanaMaydon sarlavha="Sana" qiymat="2025-03-05" onChange={hech} />
          </IchiQobiq>
        </ZichlikKonteksti>
      </Namuna>
      <Namuna nom="XabarQatori">
        <XabarQatori
          turi="xato"
          matn="Yozuv SAQLANMADI — Ulanish yoʻq. Ulanish tiklangach tugmani yana bosing — takror yozilmaydi."
        />
        <XabarQatori turi="ogoh" matn="Kassada 1 000 so'm bor" />
        <XabarQatori turi="ok" matn="Saqlandi" />
      </Namuna>
    </Namunalar>
  );
}
