import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import { PROFIL_YOLI, QURILMALAR_YOLI, type QurilmaChiqarishTanasi } from "@/data/session/javoblar";
import { eskiKirishMatni } from "@/data/session/oila";
import {
  type Qurilma,
  qurilmaAmalHolati,
  qurilmaAmalXatosi,
  qurilmaGuruhlari,
  qurilmalarOqi,
  qurilmaniOlibTashla,
  qurilmaSarlavha,
} from "@/data/session/qurilmalar";
import { useSessiya } from "@/data/session/turlar";
import { vaqt } from "@/platform/vaqt";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { NavbatsizSabab } from "@/ui/kit/NavbatsizSabab";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useAmal } from "@/ui/kit/useAmal";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatsizAmalDarvozasi } from "@/ui/queue/darvoza";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { QurilmaQatori } from "./QurilmaQatori";

const SARLAVHA = "Faol qurilmalar";

/** Where the account is signed in, and how to end it there. */
export function QurilmalarEkran() {
  const y = useYuklash(QURILMALAR_YOLI);
  const { api, boshqaQurilmalardanChiq, oilaKechikish } = useSessiya();
  const { u } = useTema();
  const darvoza = useNavbatsizAmalDarvozasi("sozlama");
  const { xato, setXato, bajar } = useAmal(qurilmaAmalXatosi);
  /** What the open dialog asks about. */
  const [soralgan, setSoralgan] = useState<Qurilma | "hammasi" | null>(null);
  const [natija, setNatija] = useState<string | null>(null);

  const royxat = qurilmalarOqi(y.data);
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;
  if (!royxat)
    return <Yuklash sarlavha={SARLAVHA} xato="Server javobi noto'g'ri — ilovani yangilang" qayta={y.qayta} />;

  const hozir = vaqt.hozir();
  const { joriy, boshqalar } = qurilmaGuruhlari(royxat);
  const amal = qurilmaAmalHolati({ darvoza, keshdan: y.keshdan });
  const tanlangan = soralgan === "hammasi" ? null : soralgan;
  const sora = (nima: Qurilma | "hammasi") => {
    setNatija(null);
    setXato(null);
    setSoralgan(nima);
  };
  const yop = () => {
    setSoralgan(null);
    setXato(null);
  };
  const tugadi = (matn: string) => {
    yop();
    setNatija(matn);
    y.qayta();
  };
  const chiqar = (q: Qurilma) =>
    bajar(async () => {
      await api("POST", PROFIL_YOLI.qurilmaniChiqar, { id: q.id } satisfies QurilmaChiqarishTanasi);
      if (y.data) y.ornat(qurilmaniOlibTashla(y.data, q.id));
      tugadi(`${qurilmaSarlavha(q)} chiqarildi`);
    });
  const hammasiniChiqar = () =>
    bajar(async () => {
      await boshqaQurilmalardanChiq();
      tugadi("Boshqa barcha qurilmalardan chiqildi");
    });

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <>
          <SokinTugma
            tur="chetli"
            ohang="urguMatn"
            matn="Boshqa hammasidan chiqish"
            ochiq={amal.ochiq}
            onPress={() => sora("hammasi")}
          />
          <NavbatsizSabab sabab={amal.sabab} />
        </>
      }
    >
      {natija && <XabarQatori turi="ok" matn={natija} />}
      {royxat.eskiKirish && <XabarQatori turi="ogoh" matn={eskiKirishMatni(oilaKechikish, hozir)} />}
      {joriy && (
        <GuruhKarta sarlavha="Ushbu qurilma">
          <QurilmaQatori birinchi q={joriy} hozir={hozir} tasdiqlangan={!y.keshdan} />
        </GuruhKarta>
      )}
      <GuruhKarta sarlavha="Boshqa qurilmalar">
        {boshqalar.length === 0 && (
          <View style={uslub.bosh}>
            <Text style={u.matn}>Boshqa qurilma yo'q</Text>
            <Text style={u.izoh}>Hisobingiz faqat shu qurilmada ochiq.</Text>
          </View>
        )}
        {boshqalar.map((q, i) => (
          <QurilmaQatori
            key={q.id}
            birinchi={i === 0}
            q={q}
            hozir={hozir}
            tasdiqlangan={!y.keshdan}
            amal={{ ochiq: amal.ochiq, onPress: () => sora(q) }}
          />
        ))}
      </GuruhKarta>
      <Text style={u.izoh}>Tanimagan qurilmani ko'rsangiz — chiqaring va parolni almashtiring.</Text>
      <TasdiqOynasi
        korinadi={tanlangan != null}
        amal="Qurilmani chiqarish"
        qatorlar={[
          {
            belgi: "device.phone",
            sarlavha: "Qurilma",
            qiymat: tanlangan ? qurilmaSarlavha(tanlangan) : "",
          },
          {
            belgi: "security.lock",
            sarlavha: "Ta'sir",
            qiymat: "Shu qurilmadagi kirish darhol yopiladi; u yerda qayta kirish kerak bo'ladi",
          },
        ]}
        xavfli
        tasdiqMatni="Chiqarish"
        xato={xato}
        onBekor={yop}
        onTasdiq={() => tanlangan && chiqar(tanlangan)}
      />
      <TasdiqOynasi
        korinadi={soralgan === "hammasi"}
        amal="Boshqa hammasidan chiqish"
        qatorlar={[
          { belgi: "device.phone", sarlavha: "Qoladi", qiymat: "Faqat shu qurilma" },
          {
            belgi: "security.lock",
            sarlavha: "Ta'sir",
            qiymat: "Boshqa barcha qurilmalardagi kirish darhol yopiladi (eski ilova kirishlari ham)",
          },
        ]}
        tasdiqMatni="Hammasidan chiqish"
        xato={xato}
        onBekor={yop}
        onTasdiq={hammasiniChiqar}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({ bosh: { padding: oraliq.lg, gap: oraliq.xs } });
