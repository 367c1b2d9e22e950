import { View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type {
  XarajatHujjatlariJavobi,
  XarajatHujjatQatori,
  XarajatRejimi,
  XarajatStatJavobi,
} from "@/data/expenses/javoblar";
import { xarajatHujjatlariYoli, xarajatStatYoli } from "@/data/expenses/yollar";
import { useDavr } from "@/data/period/davr";
import { pulSom } from "@/domain/trade/summa";
import { xaridQatorimi } from "@/domain/trade/xarajatStatistikasi";
import { xaridRoyxatiManzili } from "@/ui/expenses/manzillar";
import { toifaIkonkasi, toifaRegistrIkonkasi } from "@/ui/expenses/toifaKorinishi";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useJoyTanlovi, useNavAmallar, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { HujjatKartasi, UlushQatori } from "./statQismlari";
import { XarajatHujjati } from "./XarajatHujjati";

const hujjatlari = (javob: XarajatHujjatlariJavobi): XarajatHujjatQatori[] => javob.hujjatlar;

export interface ToifaTafsilotProps {
  otaId: string;
  nom2: string;
  bog?: string;
  rejim?: XarajatRejimi;
  templateKey?: string;
  /** Opens on the documents. */
  hujjatlar?: boolean;
}

/** One category of the spending: its parts, or its documents. */
export function ToifaTafsilot(props: ToifaTafsilotProps) {
  const { otaId, nom2, bog, rejim = "HISOBLANGAN", templateKey, hujjatlar = false } = props;
  const { u } = useTema();
  const { och } = useNavAmallar();
  const davr = useDavr();
  const [royxatmi, setRoyxatmi] = useJoyTanlovi("ro'yxatmi", hujjatlar);
  const [hujjatId, setHujjatId] = useJoyTanlovi<string | null>("hujjat", null);
  const xaridmi = xaridQatorimi(otaId);
  const yuklash = useOziniYuklash<XarajatStatJavobi>(xarajatStatYoli({ davr, bog }, rejim, otaId));
  const royxat = useSahifaliRoyxat<XarajatHujjatlariJavobi, XarajatHujjatQatori>(
    royxatmi && !xaridmi ? xarajatHujjatlariYoli({ davr, bog }, rejim, otaId) : null,
    hujjatlari,
  );
  useOrqagaQoriqchi(() => {
    if (hujjatId == null) return false;
    setHujjatId(null);
    return true;
  });

  if (hujjatId != null)
    return (
      <XarajatHujjati
        id={hujjatId}
        onOrtga={() => setHujjatId(null)}
        onOzgardi={() => {
          yuklash.qayta();
          royxat.y.qayta();
        }}
      />
    );
  const sarlavha = `${nom2} tafsiloti`;
  const stat = yuklash.data;
  if (!stat) return <Yuklash sarlavha={sarlavha} {...yuklashHolati(yuklash)} />;

  const xaridlar = xaridmi ? xaridRoyxatiManzili(bog) : null;
  const cta = xaridmi ? (
    xaridlar && <AsosiyTugma matn="Xaridlarni ko'rish" onPress={() => och(xaridlar)} />
  ) : (
    <AsosiyTugma
      matn={royxatmi ? "Toifalarga qaytish" : "Hujjatlarni ko'rish"}
      onPress={() => setRoyxatmi(!royxatmi)}
    />
  );
  const jami = (
    <HisobKarta
      katta
      sarlavha={`Jami ${nom2.toLowerCase()}${rejim === "TOLANGAN" ? " (to'langan)" : ""}`}
      belgi={toifaRegistrIkonkasi(templateKey) ?? undefined}
      qiymat={pulSom(stat.jamiTiyin)}
    />
  );

  if (!royxatmi)
    return (
      <Sahifa ichki oddiyScroll sarlavha={sarlavha} cta={cta}>
        {jami}
        {stat.qatorlar.length === 0 && <Text style={u.matn}>Bu davrda yozuv yo'q.</Text>}
        {stat.qatorlar.map((q) => (
          <UlushQatori
            key={q.kalit}
            ikonka={toifaIkonkasi(q.templateKey, q.ikonka)}
            nom={q.nom}
            summa={q.summaTiyin}
            yopiq={stat.summalarYopiq === true}
            ulush={q.ulush}
            izoh={q.izoh}
          />
        ))}
        <Info
          matn={
            xaridmi
              ? "Qarzga olingan xarid ham xarajat — qabul qilingan qiymat (qaytarilgani ayrilgan). Xaridlarni ko'rish — shu ko'lamdagi xarid hujjatlari."
              : "Hujjatlarni ko'rish — sana, raqam, kontragent va summa bilan."
          }
        />
      </Sahifa>
    );

  const keldi = royxat.y.data != null && !royxat.y.begona;
  return (
    <Sahifa ichki scroll={false} sarlavha={sarlavha} cta={cta}>
      {keldi ? (
        <UzunRoyxat
          bolimlar={[{ kalit: "hujjatlar", qatorlar: royxat.qatorlar }]}
          kalit={(x) => x.id}
          chiz={(x) => (
            <View style={{ paddingBottom: oraliq.sm }}>
              <HujjatKartasi x={x} onPress={() => setHujjatId(x.id)} />
            </View>
          )}
          boshi={jami}
          bosh={<Text style={u.matn}>Hujjat yo'q.</Text>}
          oxiri={<YanaYuklash {...royxat} />}
          onEndReachedThreshold={0.5}
          onEndReached={() => {
            if (royxat.kursor != null && !royxat.band && !royxat.xato) royxat.yana();
          }}
        />
      ) : (
        <>
          {jami}
          <YuklashTanasi {...yuklashHolati({ ...royxat.y, data: null })} />
        </>
      )}
    </Sahifa>
  );
}
