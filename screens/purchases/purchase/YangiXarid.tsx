import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import { taminotchiPulDarvozasi } from "@/data/purchases/darvoza";
import type { XaridMalumotnomasi, YangiMahsulotJavobi } from "@/data/purchases/javoblar";
import {
  plitkaMahsulotTuri,
  shablonMahsulotTanasi,
  tanlanganShablon,
  xaridMahsulotQosh,
  xaridSarlavhasi,
  yangiXaridOrqaMatn,
} from "@/data/purchases/mahsulotTanlovi";
import type { YangiXaridQabuli } from "@/data/purchases/tanalar";
import { kontekstPartiyasi } from "@/data/purchases/yemXaridi";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { joriyBirlik } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { birlikNomi } from "@/domain/trade/ombor";
import { hisobQatori } from "@/queue/korinish";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useBirinchiQadam } from "@/ui/forms/useBirinchiQadam";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AmalKartasi } from "@/ui/kit/AmalKartasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useKeshHolati } from "@/ui/money/keshHolati";
import { useHujjatga } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { PartiyaChipi } from "@/ui/trade/PartiyaChipi";
import { qatorlarJami } from "./qabulTolovi";
import { XaridMahsulotOyna } from "./XaridMahsulotOyna";
import { XaridQabulQadami } from "./XaridQabulQadami";
import { XaridQatorKarta } from "./XaridQatorKarta";
import {
  boshQator,
  qatorHisobi,
  qatorTayyormi,
  type XaridFormaQatori,
  xaridTanasi,
  YANGI_TAMINOTCHI_ID,
} from "./xaridHisobi";

interface Props {
  /** Null ties the purchase to no batch; without it the selected one is taken. */
  bogBatchId?: string | null;
  /** The tile that the form was opened from. */
  turi?: string;
  productId?: string;
  joriyId: string | null;
}

export function YangiXarid(props: Props) {
  const yuklash = useYuklash<XaridMalumotnomasi>("/xarid/malumotnoma");
  if (!yuklash.data) {
    const sahifa = { kattaSarlavha: true, orqaMatn: yangiXaridOrqaMatn(props.turi) };
    return <Yuklash sarlavha="Yangi xarid" sahifa={sahifa} {...yuklashHolati(yuklash)} />;
  }
  return <Forma {...props} malumotnoma={yuklash.data} yuklash={yuklash} />;
}

interface Maydonlar {
  /** On the second step. */
  qabulda: boolean;
  taminotchiId: string | null;
  yangiTaminotchi: string;
  /** Null for today. */
  kun: SanaKalit | null;
  /** Null for the main one. */
  omborId: string | null;
  /** Chosen in place of one that has closed meanwhile. */
  partiyaId: string | null;
  qatorlar: XaridFormaQatori[];
}

interface FormaProps extends Props {
  malumotnoma: XaridMalumotnomasi;
  yuklash: ReturnType<typeof useYuklash<XaridMalumotnomasi>>;
}

function Forma({ bogBatchId, turi, productId, joriyId, malumotnoma, yuklash }: FormaProps) {
  const { api } = useSessiya();
  const { data: ilova, yangila } = useIlova();
  const bugun = useBugunKun();
  const kesh = useKeshHolati(yuklash);
  const hujjatga = useHujjatga();
  const { post, navbatniOch } = useNavbatliYuborish();
  const tolovRuxsati = useQator("taminotchi.tolov:kirim-tolov");
  const xarid = useYozuvYuborish("qoshadi", { forma: true });
  // By a known name the server gives the product that is there: made twice it is still one
  const shablon = useYozuvYuborish("qoyadi");

  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({
    qabulda: false,
    taminotchiId: null,
    yangiTaminotchi: "",
    kun: null,
    omborId: null,
    partiyaId: null,
    qatorlar: [boshQator(1, productId ?? null)],
  }));
  const { taminotchiId, yangiTaminotchi, qatorlar } = m;
  const setQatorlar = (ish: (oldin: XaridFormaQatori[]) => XaridFormaQatori[]) =>
    qoy((eski) => ({ qatorlar: ish(eski.qatorlar) }));
  const korsatilgan = useKorsatilgan<{ id: string; kod: string } | null>("partiya");
  const [oynaQatori, setOynaQatori] = useState<number | null>(null);
  const [shablonQatori, setShablonQatori] = useState<number | null>(null);

  const birliklar = ilova?.birliklar ?? [];
  const broylerlar = birliklar.filter((b) => b.turi === "BROYLER");
  const tanlanganId =
    m.partiyaId ?? kontekstPartiyasi(bogBatchId, joriyBirlik(birliklar, joriyId), broylerlar);
  // What is typed stays with the batch shown, also where that closes meanwhile
  const partiya = korsatilgan(
    ilova != null && (taminotchiId != null || qatorlar.some((q) => q.miqdor + q.narx !== "")),
    broylerlar.find((b) => b.id === tanlanganId) ?? null,
    m.partiyaId ?? "",
  );
  const batchId = m.partiyaId ?? (bogBatchId === undefined ? (partiya?.id ?? null) : bogBatchId);
  const yopilgan = partiya != null && !broylerlar.some((b) => b.id === partiya.id);
  const kod = partiya?.kod;
  const sana = m.kun ?? bugun;
  const omborId = m.omborId ?? malumotnoma.omborlar.find((o) => o.asosiy)?.id ?? null;
  const hisoblar = qatorlar.map((q) => qatorHisobi(q, malumotnoma.mahsulotlar));
  const { summaTiyin: jamiTiyin, xato: jamiXatosi } = qatorlarJami(hisoblar.map((h) => h.summaTiyin));
  const taminotchi =
    taminotchiId === YANGI_TAMINOTCHI_ID
      ? yangiTaminotchi.trim()
      : malumotnoma.taminotchilar.find((t) => t.id === taminotchiId)?.nom;
  // Which batch is selected is known only with today's data
  const partiyaAniq = bogBatchId !== undefined || ilova != null;
  const tayyor =
    partiyaAniq &&
    !!taminotchi &&
    omborId != null &&
    jamiTiyin != null &&
    hisoblar.every(qatorTayyormi) &&
    !shablon.band;

  const ozgartir = (id: number, yangi: Partial<XaridFormaQatori>) =>
    setQatorlar((oldin) => oldin.map((q) => (q.id === id ? { ...q, ...yangi } : q)));

  /** The line may be gone by the time that its product is there. */
  const mahsulotKeldi = (
    id: number | null,
    mahsulot: YangiMahsulotJavobi["mahsulot"] | undefined,
    tur: string,
    birlik?: string,
  ) => {
    yuklash.ornat(mahsulot && xaridMahsulotQosh(malumotnoma, mahsulot, tur, birlik));
    if (id != null && mahsulot?.id) ozgartir(id, { productId: mahsulot.id });
  };

  const mahsulotTanla = (id: number, tanlangan: string) => {
    const nom = tanlanganShablon(tanlangan, turi);
    if (!nom) {
      shablon.setXato(null);
      ozgartir(id, { productId: tanlangan });
      return;
    }
    const yozuv = { yol: "/xarid/mahsulot", tana: shablonMahsulotTanasi(nom) };
    setShablonQatori(id);
    void shablon.yoz(yozuv, (kalit) => api<YangiMahsulotJavobi>("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: ({ mahsulot }) => mahsulotKeldi(id, mahsulot, nom.turi, nom.birlik),
      kapsula: () => saqlashKapsulasi({ bolim: "Mahsulot", qisqa: nom.nom }),
    });
  };

  const saqla = (qabul: YangiXaridQabuli | null) => {
    if (omborId == null) return;
    const tana = xaridTanasi({
      taminotchiId,
      yangiTaminotchi,
      sana,
      batchId,
      omborId,
      qabul,
      qatorlar: hisoblar,
    });
    const yozuv = { yol: "/xarid", tana };
    const nom = taminotchi || "—";
    const korinish = {
      sarlavha: "Xarid",
      // Refused, it is typed anew from these
      qatorlar: [
        { yorliq: "Ta'minotchi", qiymat: nom },
        ...hisoblar.map(({ mahsulot, miqdor, narxTiyin }, i) => ({
          yorliq: `${i + 1}. ${mahsulot?.nom}`,
          qiymat: `${miqdor} ${birlikNomi(mahsulot?.birlik ?? "")} × ${pulMatn(narxTiyin)}`,
        })),
        { yorliq: "Ombor", qiymat: malumotnoma.omborlar.find((o) => o.id === omborId)?.nom ?? "—" },
        ...(kod ? [{ yorliq: "Partiya", qiymat: kod }] : []),
        ...hisobQatori(malumotnoma.kassalar, qabul?.kassaId),
      ],
      ...(jamiTiyin != null && { summaTiyin: jamiTiyin }),
    };
    const yubor = async (kalit: string) => {
      taminotchiPulDarvozasi(tolovRuxsati, "kirim", tana);
      return post({ ...yozuv, marshrut: "/xarid", kalit, korinish });
    };
    void xarid.yoz(yozuv, yubor, {
      keyin: (natija) => {
        yangila();
        if (natija.navbatda) return navbatniOch(natija.id);
        const { id } = natija.javob as { id?: string };
        hujjatga(id && { nom: "xaridTafsilot", id });
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Xarid", qisqa: nom, ...natija }),
    });
  };

  const radEtildi = m.qabulda && jamiTiyin != null && xarid.xato != null;
  const ortga = useBirinchiQadam(radEtildi, xaridSarlavhasi(turi), () => qoy({ qabulda: false }));
  if (m.qabulda && jamiTiyin != null)
    return (
      <XaridQabulQadami
        hisoblar={hisoblar}
        jamiTiyin={jamiTiyin}
        sana={sana}
        kassalar={malumotnoma.kassalar}
        kesh={kesh}
        tolovRuxsati={tolovRuxsati}
        band={xarid.band}
        xato={xarid.xato}
        ortga={ortga}
        onSaqla={saqla}
      />
    );

  return (
    <Sahifa
      ichki
      oddiyScroll
      kattaSarlavha
      sarlavha={xaridSarlavhasi(turi)}
      orqaMatn={yangiXaridOrqaMatn(turi)}
      ostki={kod && `Partiya ${kod}`}
      cta={
        <>
          {xarid.xato && <XabarQatori turi="xato" matn={xarid.xato} />}
          {((xarid.xato && yopilgan) || m.partiyaId != null) && (
            <PartiyaChipi
              birliklar={birliklar}
              partiyaId={batchId}
              ochiq={!xarid.band}
              onTanla={(partiyaId) => qoy({ partiyaId })}
            />
          )}
          <AsosiyTugma
            matn="Qabul va to'lov"
            ikonka="briefcase-outline"
            ochiq={tayyor && !xarid.band}
            onPress={() => qoy({ qabulda: true })}
          />
        </>
      }
    >
      <TanlovMaydon
        sarlavha="Ta'minotchi"
        majburiy
        belgi="purchase.bag"
        variantlar={[
          ...malumotnoma.taminotchilar.map((t) => ({ id: t.id, matn: t.nom })),
          { id: YANGI_TAMINOTCHI_ID, matn: "+ Yangi ta'minotchi" },
        ]}
        tanlangan={taminotchiId}
        onTanla={(yangi) => qoy({ taminotchiId: yangi })}
      />
      {taminotchiId === YANGI_TAMINOTCHI_ID && (
        <MatnMaydon
          sarlavha="Ta'minotchi nomi"
          majburiy
          qiymat={yangiTaminotchi}
          onChange={(yangi) => qoy({ yangiTaminotchi: yangi })}
        />
      )}
      <SanaMaydon sarlavha="Sana" majburiy qiymat={sana} onChange={(kun) => qoy({ kun })} engKech={bugun} />
      <TanlovMaydon
        sarlavha="Qabul ombori"
        majburiy
        belgi="warehouse.accent"
        variantlar={malumotnoma.omborlar.map((o) => ({ id: o.id, matn: o.nom }))}
        tanlangan={omborId}
        onTanla={(yangi) => qoy({ omborId: yangi })}
      />
      {qatorlar.map((q, i) => (
        <XaridQatorKarta
          key={q.id}
          qator={q}
          raqam={i + 1}
          mahsulotlar={malumotnoma.mahsulotlar}
          plitka={turi}
          yaratilmoqda={shablon.band}
          mahsulotXatosi={shablonQatori === q.id ? shablon.xato : null}
          onChange={ozgartir}
          onMahsulot={mahsulotTanla}
          onYangiMahsulot={(id) => !shablon.band && setOynaQatori(id)}
          onOchir={
            qatorlar.length > 1 ? (id) => setQatorlar((oldin) => oldin.filter((y) => y.id !== id)) : undefined
          }
        />
      ))}
      <AmalKartasi
        belgi="warehouse.accent"
        matn="Qator qo'shish"
        izoh="Bir xaridda bir necha mahsulot"
        onPress={() =>
          setQatorlar((oldin) => [...oldin, boshQator(Math.max(0, ...oldin.map((q) => q.id)) + 1)])
        }
      />
      <HisobKarta
        sarlavha="Jami"
        belgi="expense.receipt.reference"
        qiymat={jamiXatosi ?? pulMatn(jamiTiyin)}
      />
      <MatnTugma
        markazda
        matn="Faqat buyurtma sifatida saqlash (qabulsiz)"
        ochiq={tayyor && !xarid.band}
        onPress={() => saqla(null)}
      />
      <Info matn="Narx shu hujjatda muzlaydi — mahsulot katalogiga ko'chmaydi. Buyurtma qabul qilinmaguncha qarz emas." />
      <XaridMahsulotOyna
        ochiq={oynaQatori != null}
        turi={plitkaMahsulotTuri(turi)}
        onYop={() => setOynaQatori(null)}
        onQoshildi={(mahsulot, tur) => {
          setOynaQatori(null);
          mahsulotKeldi(oynaQatori, mahsulot, tur);
        }}
      />
    </Sahifa>
  );
}
