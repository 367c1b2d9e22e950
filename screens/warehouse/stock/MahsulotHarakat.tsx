import { useState } from "react";
import { useBugunKun } from "@/data/today/useBugun";
import type { MahsulotHarakati, MahsulotHarakatJavobi } from "@/data/warehouse/javoblar";
import type { DavrKalit } from "@/domain/core/turlar";
import { birlikNomi, qadoqMatn } from "@/domain/trade/ombor";
import { DavrChip } from "@/ui/forms/DavrChip";
import { GuruhKarta, GuruhSarlavha } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { useSahifaliRoyxat } from "@/ui/kit/useSahifaliRoyxat";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { YanaYuklash } from "@/ui/page/YanaYuklash";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HarakatQatori } from "./HarakatQatori";
import { JoyQatori } from "./JoyQatori";
import { HAMMASI, joydan, joyKaliti, joyNomi, mahsulotYoli, manfiyRang, oyNomi } from "./korinish";
import { MahsulotAmallari } from "./MahsulotAmallari";
import { omborMiqdori } from "./omborFormasi";
import { QoldiqKartasi } from "./QoldiqKartasi";

export interface MahsulotHarakatProps {
  productId: string;
  omborId?: string;
}

const harakatlari = (javob: MahsulotHarakatJavobi): MahsulotHarakati[] => javob.harakatlar;

/** One product: what is left of it and where, and what came and went in a month. */
export function MahsulotHarakat({ productId, omborId }: MahsulotHarakatProps) {
  const { r, u } = useTema();
  const { och } = useNavAmallar();
  const bugun = useBugunKun();
  const [joy, setJoy] = useJoyTanlovi("joy", omborId ? `${omborId}|` : HAMMASI);
  const [davr, setDavr] = useJoyTanlovi<DavrKalit | null>("davr", null);
  const { y, qatorlar, ...sahifalar } = useSahifaliRoyxat<MahsulotHarakatJavobi, MahsulotHarakati>(
    mahsulotYoli(productId, joy, davr),
    harakatlari,
  );
  // Every answer names the product and all its places, so these stay when another place or month fails to load
  const [oxirgi, setOxirgi] = useState(y.data);
  if (y.data && y.data !== oxirgi) setOxirgi(y.data);
  const asos = y.data ?? oxirgi;
  if (!asos) return <Yuklash sarlavha="Mahsulot" {...yuklashHolati(y)} />;

  const { mahsulot } = asos;
  const yiqildi = y.holat === "xato" && y.data == null;
  const tayyor = y.data != null && !y.begona;
  const korilgan = davr ?? asos.davr;
  const joylar = asos.joylar.filter((j) => j.ming !== 0);

  return (
    <Sahifa
      ichki
      scroll={false}
      sarlavha={mahsulot.nom}
      oxiri={<DavrChip bugun={bugun} davr={korilgan} onTanla={setDavr} />}
      cta={
        <MahsulotAmallari
          yemmi={mahsulot.turi === "YEM"}
          productId={productId}
          omborId={joydan(joy).omborId}
          och={och}
        />
      }
    >
      <UzunRoyxat
        karta
        boshi={
          <>
            <Text style={u.izoh}>{`${mahsulot.toifa} · ${birlikNomi(mahsulot.birlik)}`}</Text>
            {!yiqildi && <QoldiqKartasi javob={asos} joy={joy} davr={korilgan} begona={!tayyor} />}
            {joylar.length > 0 && (
              <GuruhKarta sarlavha="Joylar bo'yicha">
                {joylar.map((j, i) => {
                  const kalit = joyKaliti(j);
                  return (
                    <JoyQatori
                      key={kalit}
                      nom={joyNomi(j)}
                      qiymat={omborMiqdori(j.ming, mahsulot.birlik) ?? "—"}
                      rang={r[manfiyRang(j.ming)]}
                      birinchi={i === 0}
                      tanlangan={kalit === joy}
                      onPress={() => setJoy(kalit === joy ? HAMMASI : kalit)}
                    />
                  );
                })}
              </GuruhKarta>
            )}
            <GuruhSarlavha matn={`Harakatlar · ${oyNomi(korilgan)}`} />
          </>
        }
        bolimlar={[{ kalit: "harakatlar", qatorlar: tayyor ? qatorlar : [] }]}
        kalit={(h) => h.id}
        chiz={(h, { birinchi }) => (
          <HarakatQatori h={h} birlik={mahsulot.birlik} birinchi={birinchi} och={och} />
        )}
        bosh={
          tayyor ? (
            <Text style={u.izoh}>Bu davrda harakat yo'q.</Text>
          ) : (
            <YuklashTanasi xato={yiqildi ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
          )
        }
        oxiri={
          <>
            {tayyor && <YanaYuklash {...sahifalar} />}
            <GuruhKarta sarlavha="Mahsulot">
              <GuruhQatori
                birinchi
                sarlavha="Birlik"
                qiymat={qadoqMatn(mahsulot.birlik, mahsulot.qadoq, mahsulot.sigim)}
              />
            </GuruhKarta>
          </>
        }
      />
    </Sahifa>
  );
}
