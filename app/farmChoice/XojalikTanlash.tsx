import { useState } from "react";
import { StyleSheet } from "react-native";
import { ROL_NOMLARI } from "@/access/ruxsat";
import { xojalikQarori } from "@/data/session/holat";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useOflaynChiqish } from "@/ui/kit/useOflaynChiqish";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi, forma } from "@/ui/theme/tokenlar";
import { useXojalikniOch } from "./useXojalikniOch";

/** After a sign-in: which farm to work in. Whoever has none may open the first one from here. */
export function XojalikTanlash() {
  const { r, u } = useTema();
  const { men, xojalikId, chiq } = useSessiya();
  const { boshla, varaq } = useOflaynChiqish(chiq);
  const xojalikniOch = useXojalikniOch();
  const { och } = useNavAmallar();
  const yaratadi = useQator("xojalik.boshqarish:yangi");
  const [tanlov, setTanlov] = useState<string | null>(null);
  if (!men) return null;

  const { ism, rol } = men.foydalanuvchi;
  const xojaliksiz = men.xojaliklar.length === 0;
  const tanlangan = xojalikQarori(men, tanlov ?? xojalikId);

  return (
    <Sahifa
      sarlavha="Xo'jalikni tanlang"
      cta={
        <AsosiyTugma
          matn="Davom etish"
          ochiq={tanlangan != null}
          onPress={() => tanlangan != null && void xojalikniOch(tanlangan)}
        />
      }
    >
      <Text aria-hidden importantForAccessibility="no" style={uslub.bezak}>
        🏡🐔🐥
      </Text>
      <Text style={[u.matn, { color: r.matn2 }]}>Davom etish uchun xo'jalik ma'lumotlarini tanlang.</Text>
      <Karta style={uslub.karta}>
        <OqishMaydon sarlavha="Hisob" belgi="expense.salary" qiymat={ism} />
        {xojaliksiz ? (
          <Text style={u.matn}>Sizga hali xo'jalik biriktirilmagan.</Text>
        ) : (
          <TanlovMaydon
            sarlavha="Xo'jalik"
            belgi="expense.rent"
            variantlar={men.xojaliklar.map((x) => ({ id: x.id, matn: x.nom, belgi: "expense.rent" }))}
            tanlangan={tanlangan}
            onTanla={setTanlov}
          />
        )}
        <OqishMaydon sarlavha="Mening ruxsatim" belgi="role.crown" qiymat={ROL_NOMLARI[rol] ?? rol} />
      </Karta>
      {xojaliksiz && (
        <>
          {yaratadi ? (
            <MatnTugma matn="+ Yangi xo'jalik yaratish" onPress={() => och({ nom: "yonalishlar" })} />
          ) : (
            <Text style={u.izoh}>Xo'jalik egasidan sizni qo'shishini so'rang.</Text>
          )}
          {/* The only way out of here: the phone may be somebody else's by now */}
          <MatnTugma matn="Boshqa hisob bilan kirish" onPress={() => boshla(() => void chiq())} />
        </>
      )}
      {varaq}
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  bezak: { fontSize: 1.4 * belgi.katta, textAlign: "center" },
  karta: { gap: forma.maydonOraliq },
});
