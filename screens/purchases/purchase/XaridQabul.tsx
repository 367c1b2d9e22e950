import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import { taminotchiPulDarvozasi } from "@/data/purchases/darvoza";
import type { XaridHujjatiJavobi, XaridMalumotnomasi } from "@/data/purchases/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { birlikNomi } from "@/domain/trade/ombor";
import { hisobQatori } from "@/queue/korinish";
import { useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { type KeshHolati, useKeshHolati } from "@/ui/money/keshHolati";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { qatorQabuli, standartQabul } from "./hujjatHisobi";
import { QabulSahifasi } from "./QabulSahifasi";
import { QabulTolovMaydonlari } from "./QabulTolovMaydonlari";
import { BOSH_TOLOV, qabulTolovi, qatorlarJami } from "./qabulTolovi";
import { xaridQabuliTanasi } from "./xaridQabuli";

/** Goods of an order that came in. What arrives without a network waits in the queue. */
export function XaridQabul({ id }: { id: string }) {
  const yuklash = useOziniYuklash<XaridHujjatiJavobi>(`/xarid/${id}`);
  const malumotnoma = useYuklash<XaridMalumotnomasi>("/xarid/malumotnoma");
  const kesh = useKeshHolati(malumotnoma);
  // What waited is no longer to come
  useKunlikYuborildiQayta(yuklash.qayta);
  const xarid = yuklash.data;
  if (!xarid || !malumotnoma.data) {
    const holat = yuklashHolati(yuklash, malumotnoma);
    return <Yuklash sarlavha="Qabul va to'lov" {...holat} />;
  }
  return <Forma id={id} xarid={xarid} kassalar={malumotnoma.data.kassalar} kesh={kesh} />;
}

interface FormaProps {
  id: string;
  xarid: XaridHujjatiJavobi;
  kassalar: XaridMalumotnomasi["kassalar"];
  kesh: KeshHolati;
}

function Forma({ id, xarid, kassalar, kesh }: FormaProps) {
  const { yangila } = useIlova();
  const bugun = useBugunKun();
  const { orqaga } = useNavAmallar();
  const { post, navbatniOch } = useNavbatliYuborish();
  const tolovRuxsati = useQator("taminotchi.tolov:kirim-tolov");
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [yozilgan, setYozilgan] = useJoyHolati<Readonly<Record<string, string>> | null>("qabullar", null);
  const [matnlar, setMatnlar] = useJoyHolati("tolov", BOSH_TOLOV);

  // All that is still to come. Once something is typed or sent that stays, whatever others have received meanwhile
  const qabullar = yozilgan ?? Object.fromEntries(xarid.qatorlar.map((q) => [q.id, standartQabul(q)]));
  const qatorlar = xarid.qatorlar.map((qator) => {
    const matn = qabullar[qator.id] ?? "";
    return { qator, matn, ...qatorQabuli(qator, matn) };
  });
  const { summaTiyin: qiymatTiyin } = qatorlarJami(qatorlar.map((q) => q.tiyin));
  const tolov = qabulTolovi(matnlar, { qiymatTiyin, oldingi: xarid, kassalar, tolovRuxsati });

  const yol = `/xarid/${id}/qabul`;
  const saqla = () => {
    setYozilgan(qabullar);
    const tana = xaridQabuliTanasi(xarid, { bugun, qatorlar, tolov, matnlar });
    const yozuv = { yol, tana };
    const korinish = {
      sarlavha: `Qabul · ${xarid.raqam}`,
      qatorlar: [
        { yorliq: "Ta'minotchi", qiymat: xarid.taminotchi ?? "—" },
        ...qatorlar
          .filter(({ tiyin }) => tiyin)
          .map(({ qator, matn }, i) => ({
            yorliq: `${i + 1}. ${qator.nom}`,
            qiymat: `${matn} ${birlikNomi(qator.birlik)}`,
          })),
        ...hisobQatori(kassalar, tana.kassaId),
      ],
      ...(qiymatTiyin != null && { summaTiyin: qiymatTiyin }),
    };
    const yubor = async (kalit: string) => {
      taminotchiPulDarvozasi(tolovRuxsati, "qabul", tana);
      return post({ ...yozuv, marshrut: "/xarid/:id/qabul", kalit, korinish });
    };
    void yoz(yozuv, yubor, {
      keyin: (natija) => {
        yangila();
        if (natija.navbatda) navbatniOch(natija.id);
        else orqaga();
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Xarid", qisqa: `${xarid.raqam} qabul`, ...natija }),
    });
  };

  return (
    <QabulSahifasi
      hujjat={xarid.raqam}
      jamiTiyin={xarid.jamiTiyin}
      qatorlar={qatorlar.map(({ qator, ...miqdor }) => ({ ...qator, ...miqdor }))}
      onMiqdor={(yangi) => setYozilgan({ ...qabullar, ...yangi })}
      tayyor={tolov.tayyor}
      band={band}
      xato={xato}
      onSaqla={saqla}
      yol={yol}
    >
      <QabulTolovMaydonlari
        matnlar={matnlar}
        onChange={(yangi) => {
          setYozilgan(qabullar);
          setMatnlar((oldin) => ({ ...oldin, ...yangi }));
        }}
        hisob={tolov}
        tolovRuxsati={tolovRuxsati}
        kassalar={kassalar}
        kesh={kesh}
        qarzKuni={xarid.muddat == null ? bugun : undefined}
      />
    </QabulSahifasi>
  );
}
