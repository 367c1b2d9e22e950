import { useState } from "react";
import { View } from "react-native";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { Buyurtma, BuyurtmaMuddatiTanasi, QoldiqBekorTanasi } from "@/data/sales/buyurtmaJavoblari";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { savdoPartiyasi } from "@/data/sales/savdoPartiyasi";
import { buyurtmaYoli, savdoMalumotnomaYoli } from "@/data/sales/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { sanaMatn } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { buyurtmaAvansOgohi, buyurtmaOchiqmi } from "@/domain/trade/buyurtma";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { BoshqaAmallar } from "@/ui/kit/BoshqaAmallar";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useHujjatga, useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { PartiyaChipi } from "@/ui/trade/PartiyaChipi";
import { BuyurtmaBoshi } from "./BuyurtmaBoshi";
import { SotuvlarGuruhi, SummaGuruhi, TarkibGuruhi, TolovGuruhi } from "./BuyurtmaGuruhlari";
import { Kv } from "./Kv";
import { MuddatVaragi } from "./MuddatVaragi";
import { QoldiqBekorPaneli } from "./QoldiqBekorPaneli";
import { TopshirishVaragi } from "./TopshirishVaragi";
import {
  BOSH_TOPSHIRISH,
  type TopshirishKiritmasi,
  topshiriladimi,
  topshirishHisobi,
  topshirishTaklifi,
  topshirishTanasi,
} from "./topshirish";

const SARLAVHA = "Buyurtma";

interface Props {
  id: string;
  joriyId: string | null;
}

/** One order, and what can still be done with it. */
export function BuyurtmaEkran(props: Props) {
  if (!useQator("savdo.yozish:buyurtma"))
    return (
      <Sahifa ichki sarlavha={SARLAVHA}>
        <BoshHolat
          ikonka="calendar-check-outline"
          sarlavha="Buyurtma"
          izoh="Buyurtmani ko'rish va topshirish uchun savdo ruxsati kerak."
        />
      </Sahifa>
    );
  return <Yuklangan {...props} />;
}

function Yuklangan({ id, joriyId }: Props) {
  const buyurtma = useOziniYuklash(buyurtmaYoli(id));
  const malumotnoma = useYuklash(savdoMalumotnomaYoli());
  const b = buyurtma.data;
  if (!b || !malumotnoma.data)
    return <Yuklash sarlavha={SARLAVHA} skelet {...yuklashHolati(buyurtma, malumotnoma)} />;
  return (
    <Karta
      b={b}
      joriyId={joriyId}
      kassalar={malumotnoma.data.kassalar}
      // What is left of an order is only known from the server itself
      yangi={!buyurtma.keshdan}
      qayta={buyurtma.qayta}
    />
  );
}

interface KartaProps {
  b: Buyurtma;
  joriyId: string | null;
  kassalar: SavdoMalumotnomasi["kassalar"];
  yangi: boolean;
  qayta: () => void;
}

function Karta({ b, joriyId, kassalar, yangi, qayta }: KartaProps) {
  const birliklar = useIlova().data?.birliklar ?? [];
  const [partiyaId, setPartiyaId] = useJoyHolati<string | null>("partiya", null);
  const [topshirilmoqda, setTopshirilmoqda] = useJoyHolati("topshirilmoqda", false);
  const [ochilgan, setOchilgan] = useState<"muddat" | "qoldiq" | null>(null);
  const yop = () => {
    setTopshirilmoqda(false);
    setOchilgan(null);
  };
  const ochiq = buyurtmaOchiqmi(b.holat);
  const rezerv = b.rezerv ?? null;
  const taklif = savdoPartiyasi(birliklar, partiyaId ?? rezerv?.partiyaId, joriyId);
  // Once its delivery was begun, a batch that is closed by now has to be replaced by hand
  const partiya = partiyaId == null || taklif.id === partiyaId ? taklif : { ...taklif, id: null };
  const partiyaYoq = partiya.kerak && partiya.id == null;
  const rezervdagi = rezerv?.partiyaId != null && rezerv.partiyaId === partiya.id;
  const chipli = !rezerv?.partiyaKod || (ochiq && partiya.kerak && !rezervdagi);
  const avansOgohi = ochiq ? buyurtmaAvansOgohi(b) : null;
  const topshirish = useTopshirish(b, yop);
  const { muddat, qoldiq } = useBuyurtmaAmallari(b, () => {
    yop();
    qayta();
  });
  const varaqniOch = () => {
    topshirish.boshla();
    // What is weighed now isn't taken from another batch that is selected meanwhile
    setPartiyaId(partiyaId ?? partiya.id);
    setTopshirilmoqda(true);
  };
  const h = topshirishHisobi(b, topshirish.k, { kassalar, partiyaYoq });

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      oxiri={
        ochiq && (
          <BoshqaAmallar
            sarlavha="Amallar"
            amallar={[
              {
                id: "muddat",
                matn: "Muddatni surish",
                izoh: "Topshirish sanasini o'zgartirish — pul va rezerv o'zgarmaydi",
                belgi: "calendar.field",
                onPress: () => setOchilgan("muddat"),
              },
              {
                id: "qoldiq",
                matn: "Qoldiqni bekor qilish",
                izoh: "Mijoz qolganini olmasa — rezerv bo'shaydi, buyurtma yopiladi",
                belgi: "doc.closed",
                onPress: () => setOchilgan("qoldiq"),
              },
            ]}
          />
        )
      }
      cta={
        topshiriladimi(b) && (
          <AsosiyTugma
            matn="Topshirish"
            ikonka="truck-check-outline"
            navbatsiz="buyurtma"
            ochiq={yangi}
            onPress={varaqniOch}
          />
        )
      }
    >
      {ochiq && ochilgan === "qoldiq" && (
        <QoldiqBekorPaneli b={b} onYop={yop} xato={qoldiq.xato} onTasdiq={qoldiq.saqla} />
      )}
      <BuyurtmaBoshi b={b} />
      {avansOgohi != null && <XabarQatori turi="ogoh" matn={avansOgohi} />}
      <SummaGuruhi b={b} />
      <TarkibGuruhi b={b} />
      {(rezerv?.partiyaKod || (ochiq && partiya.kerak)) && (
        <GuruhKarta sarlavha="Rezerv">
          {chipli ? (
            <View style={{ padding: oraliq.md }}>
              <PartiyaChipi
                birliklar={birliklar}
                partiyaId={partiya.id}
                onTanla={setPartiyaId}
                ochiq={!topshirish.band}
              />
            </View>
          ) : (
            <Kv birinchi nom="Partiya" ikonka="revavez.hen.flat" qiymat={rezerv?.partiyaKod ?? null} />
          )}
        </GuruhKarta>
      )}
      <TolovGuruhi b={b} />
      <SotuvlarGuruhi b={b} />
      <MuddatVaragi
        b={b}
        korinadi={ochiq && ochilgan === "muddat"}
        onYop={yop}
        xato={muddat.xato}
        onTasdiq={muddat.saqla}
      />
      <TopshirishVaragi
        {...topshirish}
        b={b}
        h={h}
        kassalar={kassalar}
        avansOgohi={avansOgohi}
        partiyaYoq={partiyaYoq}
        korinadi={topshirilmoqda}
        onYop={() => {
          // A refusal shows in the sheet alone
          if (topshirish.band) return;
          yop();
          // After a lost answer the order itself tells what was delivered
          if (topshirish.noaniq) qayta();
        }}
        onTasdiq={() => topshirish.saqla(topshirishTanasi(topshirish.k, h, partiya.id))}
      />
    </Sahifa>
  );
}

/** A delivery: what is typed outlives the closed sheet. */
function useTopshirish(b: Buyurtma, yop: () => void) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const { band, xato, noaniq, yoz, boshqaYozuv } = useYozuvYuborish("qoshadi", { forma: true });
  const [k, setK] = useJoyHolati("topshirish", BOSH_TOPSHIRISH);
  return {
    k,
    band,
    xato,
    noaniq,
    qoy: (farq: Partial<TopshirishKiritmasi>) => setK((eski) => ({ ...eski, ...farq })),
    boshla() {
      boshqaYozuv();
      setK((eski) => topshirishTaklifi(eski, b));
    },
    saqla: (tana: ReturnType<typeof topshirishTanasi>) => {
      const yozuv = { yol: `${buyurtmaYoli(b.id)}/topshirish`, tana };
      return yoz(yozuv, (kalit) => api<{ id: string }>("POST", yozuv.yol, tana, kalit), {
        keyin: ({ id }) => {
          yop();
          yangila();
          hujjatga(id && { nom: "savdoHujjat", id });
        },
        kapsula: () => saqlashKapsulasi({ bolim: "Buyurtma", qisqa: "topshirildi" }),
      });
    },
  };
}

function useBuyurtmaAmallari(b: Buyurtma, bajarildi: () => void) {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const muddat = useYozuvYuborish("qoyadi");
  const qoldiq = useYozuvYuborish("qoshadi");
  const yol = buyurtmaYoli(b.id);
  const keyin = () => {
    yangila();
    bajarildi();
  };
  return {
    muddat: {
      xato: muddat.xato,
      saqla: (topshirishSana: SanaKalit) => {
        const tana: BuyurtmaMuddatiTanasi = { topshirishSana };
        const yozuv = { yol: `${yol}/muddat`, tana };
        return muddat.yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), {
          keyin,
          kapsula: () =>
            saqlashKapsulasi({ bolim: "Buyurtma", qisqa: "muddat", qiymat: sanaMatn(topshirishSana) }),
        });
      },
    },
    qoldiq: {
      xato: qoldiq.xato,
      saqla: (sabab: string) => {
        const tana: QoldiqBekorTanasi = { sabab };
        const yozuv = { yol: `${yol}/qoldiq-bekor`, tana };
        return qoldiq.yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), { keyin });
      },
    },
  };
}
