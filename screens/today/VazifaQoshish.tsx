import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import {
  ESLATMA_STANDART,
  formaXatosi,
  OTGAN_VAQT_XATOSI,
  TEZ_KUNLAR,
  tezKunSana,
  type VazifaFormasi,
  vazifaTanasi,
} from "@/data/tasks/vazifa";
import { useVazifalarYoki } from "@/data/tasks/vazifalar";
import { useIlova } from "@/data/today/ilova";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { mahalliySoat } from "@/domain/core/sana";
import { vaqt } from "@/platform/vaqt";
import { kunlikKorinish } from "@/queue/kunlik";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { SoatTanlov } from "@/ui/forms/SoatTanlov";
import { otganChegara } from "@/ui/forms/soat";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { VazifaKalendar } from "@/ui/forms/VazifaKalendar";
import {
  ESLATMA_FORMA,
  eslatmaBosish,
  KIMGA_MEN,
  kimgaMasul,
  kimgaVariantlari,
  PARTIYASIZ_MATN,
  partiyaVariantlari,
  samaraliSoat,
  sanaQatori,
  standartPartiyaId,
  standartVaqt,
  tezKunTanlangan,
} from "@/ui/forms/vazifaFormasi";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast";
import { PartiyaTanlovi } from "./PartiyaTanlovi";
import { Bolim, Harf, NomMaydoni, SanaQatori } from "./vazifaMaydonlari";

const SARLAVHA = "Vazifa qo'shish";
const PARTIYASIZ = "__partiyasiz__";
/** These only keep the button closed: the form itself shows what is missing. */
const AYTILMAYDIGAN = ["nom", "soat", "sana", OTGAN_VAQT_XATOSI];

interface Props {
  /** The batch to begin with. */
  partiyaId?: string | null;
  /** What is to be done, as far as the page that opened this one knows it. */
  matn?: string;
}

export function VazifaQoshish(props: Props) {
  const ilova = useIlova();
  const mumkin = useQator("vazifa.yozish:vazifa");
  const malumotnoma = useYuklash<VetMalumotnomasi>(mumkin ? OFLAYN_YOL.vetMalumotnoma : null);
  if (!mumkin)
    return (
      <Sahifa ichki sarlavha={SARLAVHA}>
        <XatoKarta xabar="Vazifa qo'shishga ruxsat yo'q" />
      </Sahifa>
    );
  if (!ilova.data || !malumotnoma.data)
    return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(ilova, malumotnoma)} />;
  return <Forma {...props} birliklar={ilova.data.birliklar} xodimlar={malumotnoma.data.xodimlar} />;
}

const hozirgiSoat = () => mahalliySoat(vaqt.hozir());

/** The time at which the form was opened. It stands still, so that no hour closes under the thumb, until midnight. */
function useOchilishSoati(bugun: string): string {
  const [ochilish, setOchilish] = useState(() => ({ bugun, soat: hozirgiSoat() }));
  if (ochilish.bugun === bugun) return ochilish.soat;
  const yangi = { bugun, soat: hozirgiSoat() };
  setOchilish(yangi);
  return yangi.soat;
}

interface FormaProps extends Props {
  birliklar: XojalikBirligi[];
  xodimlar: VetMalumotnomasi["xodimlar"];
}

function Forma({ partiyaId = null, matn = "", birliklar, xodimlar }: FormaProps) {
  const bugun = useBugunKun();
  const ochilish = useOchilishSoati(bugun);
  const menId = useSessiya().men?.foydalanuvchi.id ?? null;
  const vazifalar = useVazifalarYoki();
  const { orqaga } = useNavAmallar();
  const yubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });

  const [nom, setNom] = useJoyHolati("nom", matn);
  // Undefined until the user has chosen, null for a task without a batch
  const [ozPartiyaId, setOzPartiyaId] = useJoyHolati<string | null | undefined>("partiya", undefined);
  const [ozKun, setOzKun] = useJoyHolati<string | null>("sana", null);
  const [ozSoat, setOzSoat] = useJoyHolati<string | null>("soat", null);
  const [kimga, setKimga] = useJoyHolati("kimga", KIMGA_MEN);
  const [eslatma, setEslatma] = useJoyHolati<string>("eslatma", ESLATMA_STANDART);
  const [kalendar, setKalendar] = useState(false);

  const partiyalar = partiyaVariantlari(birliklar);
  const tanlanganId = ozPartiyaId === undefined ? standartPartiyaId(partiyaId, partiyalar) : ozPartiyaId;
  const tanlangan = partiyalar.find((p) => p.partiya.id === tanlanganId) ?? null;
  const partiya = tanlangan?.partiya ?? null;
  const kun = ozKun ?? standartVaqt(bugun, ochilish).sana;
  const forma: VazifaFormasi = {
    nom,
    partiya,
    jojaKuni: null,
    sana: kun,
    soat: samaraliSoat(ozSoat, bugun, kun, ochilish),
    eslatma,
    masulUserId: kimgaMasul(kimga, menId),
    takror: "YOQ",
    izoh: "",
  };
  const kamchilik = formaXatosi(forma, bugun, ochilish);

  const saqla = () => {
    const qisqa = nom.trim();
    const yozuv = { yol: "/vazifa", tana: vazifaTanasi(forma, bugun) };
    const korinish = kunlikKorinish(`Vazifa · ${qisqa}`, [
      ["Muddat", kun],
      ["Soat", forma.soat],
      ["Partiya", partiya?.kod],
      ["Kimga", kimgaVariantlari(xodimlar, menId).find((k) => k.kalit === kimga)?.nom],
    ]);
    const jonat = async (idempotencyKey: string) => {
      const kechikdi = formaXatosi(forma, bugun, hozirgiSoat());
      if (kechikdi != null) throw new Error(kechikdi);
      return yubor({ ...yozuv, idempotencyKey, korinish });
    };
    return yoz(yozuv, jonat, {
      keyin: () => {
        vazifalar?.yangila();
        orqaga();
      },
      kapsula: (natija) => saqlashKapsulasi({ bolim: "Vazifa", qisqa, ...natija }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      oxiri={
        <PartiyaTanlovi
          matn={tanlangan?.matn ?? PARTIYASIZ_MATN}
          variantlar={[
            ...partiyalar.map((p) => ({ id: p.partiya.id, matn: p.matn })),
            { id: PARTIYASIZ, matn: PARTIYASIZ_MATN },
          ]}
          tanlangan={partiya?.id ?? PARTIYASIZ}
          onTanla={(id) => setOzPartiyaId(id === PARTIYASIZ ? null : id)}
        />
      }
      cta={
        <View style={uslub.past}>
          {kamchilik && !AYTILMAYDIGAN.includes(kamchilik) && <XabarQatori turi="xato" matn={kamchilik} />}
          {xato ? (
            <XabarQatori turi="xato" matn={xato} />
          ) : (
            <KunlikNavbatOgoh filtr={{ marshrutlar: ["/vazifa"], sana: bugun }} />
          )}
          <AsosiyTugma matn="Saqlash" ochiq={kamchilik == null} yuklanmoqda={band} onPress={saqla} />
        </View>
      }
    >
      <Bolim nom="Nima qilinadi?">
        <NomMaydoni qiymat={nom} onChange={setNom} />
      </Bolim>
      <Bolim nom="Qaysi kuni?">
        <View style={uslub.chiplar}>
          {TEZ_KUNLAR.map((t) => (
            <TanlovChip
              key={t.kalit}
              matn={t.nom}
              tanlangan={t.kalit === tezKunTanlangan(bugun, kun)}
              onPress={() => setOzKun(tezKunSana(bugun, t.kalit))}
            />
          ))}
        </View>
        <SanaQatori {...sanaQatori(kun, partiya)} onPress={() => setKalendar(true)} />
      </Bolim>
      <Bolim nom="Kimga?">
        <View style={uslub.chiplar}>
          {kimgaVariantlari(xodimlar, menId).map((k) => (
            <TanlovChip
              key={k.kalit}
              matn={k.nom}
              tanlangan={k.kalit === kimga}
              chap={k.harf && <Harf harf={k.harf} />}
              px={k.harf ? 10 : undefined}
              onPress={() => setKimga(k.kalit)}
            />
          ))}
        </View>
      </Bolim>
      <Bolim nom="Soat">
        <SoatTanlov qiymat={forma.soat} chegara={otganChegara(bugun, kun, ochilish)} onTanla={setOzSoat} />
      </Bolim>
      <Bolim nom="Eslatish" qongiroq>
        <View style={uslub.chiplar}>
          {ESLATMA_FORMA.map((e) => (
            <TanlovChip
              key={e.kalit}
              matn={e.nom}
              tanlangan={e.kalit === eslatma}
              onPress={() => setEslatma(eslatmaBosish(eslatma, e.kalit))}
            />
          ))}
        </View>
      </Bolim>
      <VazifaKalendar
        korinadi={kalendar}
        bugun={bugun}
        qiymat={kun}
        partiya={partiya}
        onTanla={setOzKun}
        onYop={() => setKalendar(false)}
      />
    </Sahifa>
  );
}

const uslub = StyleSheet.create({
  past: { gap: oraliq.sm },
  chiplar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
});
