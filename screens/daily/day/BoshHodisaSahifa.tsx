import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { tarmoqHozirOflaynmi } from "@/data/net/tarmoq";
import { useIlova } from "@/data/today/ilova";
import { ALOHIDA_HODISA_TURLARI, NOBUD_SABABLARI } from "@/domain/core/boshHodisa";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import type { KalitNom, SanaKalit } from "@/domain/core/turlar";
import { kunlikFormaFiltri, kunlikKorinish } from "@/queue/kunlik";
import { useKorsatilgan } from "@/ui/forms/korsatilgan";
import { KunlikNavbatOgoh, useKunlikYuborildiQayta } from "@/ui/forms/kunlikNavbat";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import {
  type AlohidaHodisaTuri,
  hodisaHukmi,
  hodisaNomi,
  hodisaTanasi,
  type NobudSababi,
  sababNomi,
} from "./boshHodisa";
import { KunVaPoda, usePodaTanlovi } from "./PodaMaydon";
import { usePartiyaKuni } from "./partiyaKuni";
import { useNobudYozilgan } from "./useNobudYozilgan";

const variantlar = (royxat: readonly KalitNom<string>[]) =>
  royxat.map(({ kalit, nom }) => ({ id: kalit, matn: nom }));

/** Birds that died or were culled, entered on their own with the reason. */
export function BoshHodisaSahifa({ batchId, sana }: { batchId: string; sana?: SanaKalit }) {
  const poda = usePodaTanlovi(batchId, sana);
  const { kun } = poda;
  const { data, olingan, xato: yuklashXatosi, qayta } = usePartiyaKuni(poda.batchId, kun);
  const nobudYozilgan = useNobudYozilgan(poda.batchId, kun, olingan);
  useKunlikYuborildiQayta(qayta);
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const kunlikYubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });

  const [turi, setTuri] = useJoyTanlovi<AlohidaHodisaTuri | null>("turi", null);
  const [boshMatni, setBoshMatni] = useJoyHolati("bosh", "");
  const [sabab, setSabab] = useJoyTanlovi<NobudSababi | null>("sabab", null);
  const [izoh, setIzoh] = useJoyHolati("izoh", "");
  const korsatilgan = useKorsatilgan<boolean>("nobud");
  const [ziddiyat, setZiddiyat] = useState<string | null>(null);

  const boshi = { ichki: true, oddiyScroll: true, sarlavha: "Chiqim yoki saralash" };
  const nimaga = <KunVaPoda poda={poda} boshlangan={data?.partiya.boshlanganSana} />;
  if (!data)
    return (
      <Sahifa {...boshi}>
        {nimaga}
        <YuklashTanasi xato={yuklashXatosi} qayta={qayta} />
      </Sahifa>
    );

  const nobudBor = nobudYozilgan || kiritilganmi(data.bugungiQayd.nobud);
  const qoshiladi = korsatilgan(boshMatni !== "", nobudBor, `${poda.batchId} ${kun}`);
  const tirik = data.balans?.tirikBosh ?? null;
  const { kunlikQaydKutiladi } = data.partiya;
  const { bosh, boshXatosi, tugma } = hodisaHukmi({
    turi,
    bosh: boshMatni,
    sabab,
    tirik,
    kunlikQaydKutiladi,
  });
  const nomi = hodisaNomi(turi);
  const boshlar = `${sonMatn(bosh)} bosh`;

  const yubor = (ziddiyatTasdiq: boolean) => {
    const yol = `/broyler/${poda.batchId}/hodisa`;
    const tana = hodisaTanasi({ sana: kun, turi, bosh, sabab, izoh, ziddiyatTasdiq });
    const korinish = kunlikKorinish(`${nomi ?? "Hodisa"} · ${poda.nomi}`, [
      ["Bosh", `${bosh} bosh`],
      ["Sabab", sababNomi(sabab)],
    ]);
    poda.kunniUshla();
    return yoz({ yol, tana }, (kalit) => kunlikYubor({ yol, tana, idempotencyKey: kalit, korinish }), {
      rad: (x) => {
        if (x.kod !== "OGOHLANTIRISH") return false;
        setZiddiyat(x.message);
        return true;
      },
      keyin: () => {
        setZiddiyat(null);
        yangila();
        orqaga();
      },
      kapsula: (natija) =>
        saqlashKapsulasi({ ...natija, bolim: nomi ?? "Hodisa", qisqa: poda.nomi, qiymat: boshlar }),
    });
  };

  return (
    <Sahifa
      {...boshi}
      cta={
        <View style={uslub.pastki}>
          {xato == null && ziddiyat == null && (
            <KunlikNavbatOgoh
              filtr={kunlikFormaFiltri({ tur: "partiya", id: poda.batchId }, kun, ["/broyler/:id/hodisa"])}
            />
          )}
          {xato != null && ziddiyat == null && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            {...tugma}
            yuklanmoqda={band}
            onPress={() => void yubor(qoshiladi && tarmoqHozirOflaynmi())}
          />
        </View>
      }
    >
      {nimaga}
      <TanlovMaydon
        sarlavha="Hodisa turi"
        majburiy
        belgi="chick"
        placeholder="Chiqim / Saralab chiqarildi"
        variantlar={variantlar(ALOHIDA_HODISA_TURLARI)}
        tanlangan={turi}
        onTanla={(id) => setTuri(id as AlohidaHodisaTuri)}
      />
      <View style={uslub.bosh}>
        <SonMaydon
          sarlavha="Bosh soni"
          majburiy
          kasr={0}
          birlik="bosh"
          belgi="chick"
          qiymat={boshMatni}
          onChange={setBoshMatni}
          xato={boshXatosi}
        />
        <HozirTirik tirik={tirik} />
      </View>
      <TanlovMaydon
        sarlavha="Sabab"
        majburiy
        belgi="status.warning"
        variantlar={variantlar(NOBUD_SABABLARI)}
        tanlangan={sabab}
        onTanla={(id) => setSabab(id as NobudSababi)}
      />
      <MatnMaydon
        sarlavha="Izoh"
        belgi="expense.receipt.reference"
        kopQator
        maxUzunlik={500}
        placeholder="Mutaxassisga bildirildi"
        qiymat={izoh}
        onChange={setIzoh}
      />
      <FotoJoyi />
      <TasdiqOynasi
        korinadi={ziddiyat != null}
        amal={`${nomi ?? ""}: ${boshlar}`}
        qatorlar={[
          { belgi: "status.warning", sarlavha: "Ziddiyat", qiymat: ziddiyat ?? "" },
          { belgi: "status.warning", sarlavha: "Sabab", qiymat: sababNomi(sabab) ?? "" },
        ]}
        tasdiqMatni="Baribir yozish"
        xato={xato}
        onTasdiq={() => yubor(true)}
        onBekor={() => setZiddiyat(null)}
      />
    </Sahifa>
  );
}

function HozirTirik({ tirik }: { tirik: number | null }) {
  const { u } = useTema();
  return <Text style={u.izoh}>Hozir tirik: {sonMatn(tirik)} bosh</Text>;
}

function FotoJoyi() {
  const { r, u } = useTema();
  return (
    <View accessible accessibilityLabel="Foto: hozircha mavjud emas" style={uslub.foto}>
      <Text style={u.matnQalin}>Foto</Text>
      <View style={[uslub.fotoQuti, { borderColor: r.chiziq }]}>
        <Glif nom="image-outline" olcham={24} rang={r.matn3} />
        <Text style={u.izoh}>Ixtiyoriy · rasm biriktirish keyingi bosqichda</Text>
      </View>
    </View>
  );
}

const uslub = StyleSheet.create({
  pastki: { gap: oraliq.sm },
  bosh: { gap: oraliq.xs },
  foto: { gap: oraliq.sm },
  fotoQuti: {
    alignItems: "center",
    gap: oraliq.xs,
    padding: oraliq.lg,
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: radius.md,
  },
});
