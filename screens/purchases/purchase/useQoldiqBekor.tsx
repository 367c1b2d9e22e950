import { useState } from "react";
import type { XaridHujjatiJavobi } from "@/data/purchases/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { BEKOR_SABAB_MAX } from "@/domain/trade/bekor";
import { birlikNomi, mingMatn } from "@/domain/trade/ombor";
import { qatorQoldigiMing, qoldiqBekorSababXatosi, qoldiqBekorTanasi } from "@/domain/trade/xaridQoldigi";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Karta } from "@/ui/kit/Karta";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

/**
 * Cancels what won't come any more of an order: a card among the page's others, and the button at its bottom. `ochiq`
 * is false while the remainder on the screen may be an old one.
 */
export function useQoldiqBekor(
  xarid: Pick<XaridHujjatiJavobi, "id" | "qatorlar">,
  { ochiq, onTayyor }: { ochiq: boolean; onTayyor: () => void },
) {
  const { u } = useTema();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const darvoza = useNavbatsizAmalDarvozasi("bekor");
  const { band, xato, setXato, noaniq, yoz } = useYozuvYuborish("qoshadi");
  const yuborilgan = band || noaniq;
  const [yoqilgan, setYoqilgan] = useJoyHolati("bekor", false, yuborilgan);
  const [soralmoqda, setSoralmoqda] = useState(false);
  const [urinildi, setUrinildi] = useState(false);
  const [sabab, setSabab] = useJoyHolati("bekor sababi", "", yuborilgan);
  const [izoh, setIzoh] = useJoyHolati("bekor izohi", "", yuborilgan);

  const sababXatosi = qoldiqBekorSababXatosi(sabab);
  const qoldiqlar = xarid.qatorlar.flatMap((q) => {
    const ming = qatorQoldigiMing(q);
    return ming > 0 ? [{ id: q.id, nom: q.nom, miqdor: `${mingMatn(ming)} ${birlikNomi(q.birlik)}` }] : [];
  });

  const yop = () => {
    setYoqilgan(false);
    setSoralmoqda(false);
    setUrinildi(false);
    setXato(null);
  };
  const sora = () => {
    setUrinildi(true);
    if (sababXatosi == null) setSoralmoqda(true);
  };
  const yubor = async () => {
    if (darvoza.nofaol) {
      setXato(darvoza.sabab);
      return;
    }
    const yozuv = { yol: `/xarid/${xarid.id}/qoldiq-bekor`, tana: qoldiqBekorTanasi(sabab, izoh) };
    await yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: () => {
        yop();
        setSabab("");
        setIzoh("");
        yangila();
        onTayyor();
      },
    });
  };

  return {
    yoqilgan,
    yoq: () => setYoqilgan(true),
    tugma: (
      <>
        {xato && <XabarQatori turi="xato" matn={xato} />}
        <AsosiyTugma
          matn="Qoldiqni bekor qilish"
          ikonka="close-circle-outline"
          navbatsiz="bekor"
          ochiq={ochiq}
          onPress={sora}
        />
      </>
    ),
    karta: (
      <Karta style={{ gap: oraliq.md }}>
        <Text accessibilityRole="header" style={u.matnQalin}>
          Bekor qilinadigan qoldiq
        </Text>
        {qoldiqlar.map((q) => (
          <Text key={q.id} style={u.matn}>{`• ${q.nom}: ${q.miqdor}`}</Text>
        ))}
        <Text style={u.izoh}>
          Qarz o'zgarmaydi — qarz faqat qabul qilinganidan. Buyurtma hujjati saqlanadi.
        </Text>
        <MatnMaydon
          sarlavha="Bekor qilish sababi"
          majburiy
          kopQator
          maxUzunlik={BEKOR_SABAB_MAX}
          qiymat={sabab}
          onChange={setSabab}
          xato={urinildi ? sababXatosi : null}
        />
        <MatnMaydon sarlavha="Izoh" qiymat={izoh} onChange={setIzoh} />
        <MatnTugma markazda matn="Ortga" onPress={yop} />
        <TasdiqOynasi
          korinadi={soralmoqda}
          amal="Buyurtma qoldig'ini bekor qilish"
          xavfli
          bekorMatni="Ortga"
          qatorlar={[
            ...qoldiqlar.map((q) => ({ belgi: "warehouse.accent", sarlavha: q.nom, qiymat: q.miqdor })),
            { belgi: "note.chat", sarlavha: "Sabab", qiymat: sabab.trim() },
          ]}
          xato={xato}
          onTasdiq={yubor}
          onBekor={() => setSoralmoqda(false)}
        />
      </Karta>
    ),
  };
}
