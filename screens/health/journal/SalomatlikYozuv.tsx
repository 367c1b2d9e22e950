import { StyleSheet, View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { joriyBirlik } from "@/data/today/birlik";
import { useIlova } from "@/data/today/ilova";
import { useKontekst } from "@/data/today/kontekst";
import { useBugunKun } from "@/data/today/useBugun";
import { kunlikKorinish } from "@/queue/kunlik";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Info } from "@/ui/kit/Info";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useKunlikYubor } from "@/ui/queue/useYuborgich";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast";
import { CheklovMaydoni } from "./CheklovMaydoni";
import { serverTurlari } from "./jurnal";
import { PodaMaydoni } from "./PodaMaydoni";
import { BOSH_YOZUV, birlikPodasi, type YozuvFormasi, yozuvHukmi } from "./yozuvFormasi";

const YOL = "/veterinariya";
const DORISIZ = "__yoq__";

/** What a vet saw, gave or vaccinated. The app proposes neither drug nor dose. */
export function SalomatlikYozuv() {
  const malumotnoma = useYuklash<VetMalumotnomasi>(OFLAYN_YOL.vetMalumotnoma);
  if (!malumotnoma.data) return <Yuklash sarlavha="Yangi yozuv" {...yuklashHolati(malumotnoma)} />;
  return <Forma malumotnoma={malumotnoma.data} />;
}

function Forma({ malumotnoma }: { malumotnoma: VetMalumotnomasi }) {
  const { orqaga } = useNavAmallar();
  const { data: bugungi, yangila } = useIlova();
  const { tanlanganId } = useKontekst();
  const bugun = useBugunKun();
  const yubor = useKunlikYubor();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [yozilgan, setF] = useJoyHolati("yozilgan", BOSH_YOZUV);
  const turlar = serverTurlari(malumotnoma);
  const ozi = birlikPodasi(malumotnoma.podalar, joriyBirlik(bugungi?.birliklar ?? [], tanlanganId));
  // The first word typed is about this flock: the units may load anew meanwhile, with another one first
  const qoy = (yangi: Partial<YozuvFormasi>) =>
    setF((eski) => ({ ...eski, poda: eski.poda ?? ozi?.id ?? null, ...yangi }));
  const podaId = yozilgan.poda ?? ozi?.id;
  const f = {
    ...yozilgan,
    // One that has closed meanwhile has to be chosen anew
    poda: malumotnoma.podalar.find(({ id }) => id === podaId)?.id ?? null,
    turi: yozilgan.turi ?? turlar[0]?.kalit ?? "KUZATUV",
    sana: yozilgan.kun ?? bugun,
  };
  const dori = malumotnoma.dorilar.find((d) => d.id === f.doriId);
  const hukm = yozuvHukmi(f);

  const saqla = () => {
    const { tana } = hukm;
    if (!tana) return;
    const korinish = kunlikKorinish("Salomatlik yozuvi", [
      ["Poda", malumotnoma.podalar.find((p) => p.id === tana.poda)?.kod],
      ["Vosita", tana.vosita],
      ["Miqdor", tana.miqdorMatn],
      ["Turi", turlar.find(({ kalit }) => kalit === tana.turi)?.nom],
      ["Dori", dori && `${dori.nom} · ${tana.doriMiqdor}`],
    ]);
    return yoz(
      { yol: YOL, tana, nishon: tana.poda },
      (idempotencyKey) => yubor({ yol: YOL, tana, idempotencyKey, korinish }),
      {
        keyin: () => {
          yangila();
          orqaga();
        },
        kapsula: (natija) =>
          saqlashKapsulasi({
            bolim: "Salomatlik",
            qisqa: tana.vosita,
            ogoh: natija.navbatda ? null : ogohlari(natija.javob),
            ...natija,
          }),
      },
    );
  };

  const pastki = xato ?? hukm.xato;
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="Yangi yozuv"
      cta={
        <View style={uslub.cta}>
          {pastki ? (
            <XabarQatori turi="xato" matn={pastki} />
          ) : (
            <KunlikNavbatOgoh
              filtr={{ marshrutlar: [YOL], sana: f.sana, ...(f.poda != null && { tana: { poda: f.poda } }) }}
            />
          )}
          <AsosiyTugma
            ikonka="content-save-outline"
            matn="Saqlash"
            ochiq={hukm.tana != null}
            yuklanmoqda={band}
            onPress={saqla}
          />
        </View>
      }
    >
      <PodaMaydoni
        podalar={malumotnoma.podalar}
        tanlangan={f.poda}
        bugundan={ozi?.id ?? null}
        onTanla={(poda) => qoy({ poda })}
      />
      <SegmentTanlov variantlar={turlar} tanlangan={f.turi} onTanla={(turi) => qoy({ turi })} />
      <SanaMaydon majburiy sarlavha="Sana" qiymat={f.sana} engKech={bugun} onChange={(kun) => qoy({ kun })} />
      <MatnMaydon
        majburiy
        sarlavha="Vosita / izoh"
        placeholder="Mutaxassis kiritadi"
        qiymat={f.vosita}
        onChange={(vosita) => qoy({ vosita })}
      />
      <MatnMaydon
        sarlavha="Miqdor va birligi"
        placeholder="Reja bo'yicha (mutaxassis)"
        qiymat={f.miqdor}
        onChange={(miqdor) => qoy({ miqdor })}
      />
      <MatnMaydon
        majburiy
        sarlavha="Mutaxassis"
        placeholder="Veterinar"
        qiymat={f.mutaxassis}
        onChange={(mutaxassis) => qoy({ mutaxassis })}
      />
      {malumotnoma.dorilar.length > 0 && (
        <TanlovMaydon
          sarlavha="Ombordan dori (ixtiyoriy)"
          tanlangan={f.doriId ?? DORISIZ}
          variantlar={[
            { id: DORISIZ, matn: "Dori sarfi yozilmaydi" },
            ...malumotnoma.dorilar.map(({ id, nom }) => ({ id, matn: nom })),
          ]}
          onTanla={(id) => qoy({ doriId: id === DORISIZ ? null : id })}
        />
      )}
      {dori && (
        <SonMaydon
          majburiy
          musbat
          sarlavha="Dori sarfi"
          kasr={3}
          birlik={dori.birlik.toLowerCase()}
          qiymat={f.doriMiqdor}
          onChange={(doriMiqdor) => qoy({ doriMiqdor })}
        />
      )}
      <CheklovMaydoni sana={f.sana} tugashi={f.cheklov} onChange={(cheklov) => qoy({ cheklov })} />
      {f.izoh == null ? (
        <GuruhKarta sarlavha="Izoh">
          <GuruhQatori birinchi sarlavha="+ Izoh yozish" onPress={() => qoy({ izoh: "" })} />
        </GuruhKarta>
      ) : (
        <MatnMaydon
          kopQator
          sarlavha="Izoh"
          maxUzunlik={300}
          qiymat={f.izoh}
          onChange={(izoh) => qoy({ izoh })}
        />
      )}
      <Info matn="Doza avtomatik to'ldirilmaydi. Sotuv cheklovi faqat haqiqiy ko'rsatma asosida kiritiladi." />
    </Sahifa>
  );
}

const ogohlari = (javob: unknown): string[] | undefined =>
  (javob as { ogohlantirishlar?: string[] } | null)?.ogohlantirishlar;

const uslub = StyleSheet.create({ cta: { gap: oraliq.sm } });
