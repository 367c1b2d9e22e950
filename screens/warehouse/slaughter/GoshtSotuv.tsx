import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { YuklashNatijasi } from "@/data/cache/yuklashTuri";
import { useTarmoq } from "@/data/net/useTarmoq";
import { useQator } from "@/data/session/ruxsatlar";
import type { GoshtSotuvMalumotnomasi, SavdoTortishlari, SoyishTafsiloti } from "@/data/slaughter/javoblar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { miqdorMatn, yaxlitMiqdorMatn } from "@/domain/core/miqdor";
import { pulMatn } from "@/domain/core/pul";
import { sonMatn } from "@/domain/core/son";
import { hisobQatori } from "@/queue/korinish";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useQoralama } from "@/ui/forms/useQoralama";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Ikonka } from "@/ui/icons/Ikonka";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Glif } from "@/ui/kit/Glif";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useChiqishQoriqchi } from "@/ui/money/chiqish";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { BOSH_SOTUV, goshtSotuvi, YANGI_MIJOZ_ID } from "./sotuvHisobi";
import { TolovBloki } from "./TolovBloki";

const SARLAVHA = "Go'sht sotish";
const MARSHRUT = "/gosht/sotuv";

export interface GoshtSotuvProps {
  lotId: string;
  /** Names this one sale: the scale keeps its weighings under it. */
  qoralamaId: string;
}

export function GoshtSotuv(props: GoshtSotuvProps) {
  const lot = useOziniYuklash<SoyishTafsiloti>(`/soyish/${props.lotId}`);
  const savdo = useYuklash<GoshtSotuvMalumotnomasi>("/savdo");
  // The very path that the scale reloads: another copy would confirm other kilograms than the server sells
  const tortishlar = useOziniYuklash<SavdoTortishlari>(`/tortish/savdo/${props.qoralamaId}`);
  if (!lot.data || !savdo.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(lot, savdo)} />;
  return <Forma {...props} tortishlar={tortishlar} lot={lot.data} malumotnoma={savdo.data} />;
}

interface FormaProps extends GoshtSotuvProps {
  lot: SoyishTafsiloti;
  malumotnoma: GoshtSotuvMalumotnomasi;
  tortishlar: YuklashNatijasi<SavdoTortishlari>;
}

function Forma({ lotId, qoralamaId, lot, malumotnoma, tortishlar }: FormaProps) {
  const { mijozlar, kassalar } = malumotnoma;
  const { u } = useTema();
  const bugun = useBugunKun();
  const { yangila } = useIlova();
  const { och, almashtir, orqaga } = useNavAmallar();
  const { post, navbatniOch } = useNavbatliYuborish();
  const lotKoradi = useQator("broyler.korish:gosht-lot");
  const onlayn = useTarmoq().holat === "onlayn";
  const { q, yoz, unut, yozuvlar } = useQoralama(qoralamaId, BOSH_SOTUV);
  const { band, xato, yoz: yubor } = useYozuvYuborish("qoshadi", { qoralama: yozuvlar });
  const [tasdiq, setTasdiq] = useState(false);

  const sotuv = goshtSotuvi(q, { lotId, qoralamaId, lot, malumotnoma, tortishlar: tortishlar.data, bugun });
  const { hisob, taklif, qism, kassaId, muddat, yangi } = sotuv;
  const { sotuvMing, jamiTiyin, tolov } = hisob;
  const sotuvKg = miqdorMatn(sotuvMing / 1000);
  const tana = onlayn && tortishlar.keshdan ? null : sotuv.tana;
  // The weighings stand under this sale's id alone: the next one begins without them. Once it is saved, no part is
  // chosen any more, and nothing would be lost
  const tortilgan = hisob.soni > 0 || hisob.boshqaQism;
  const chiqish = useChiqishQoriqchi(tortilgan && !band, orqaga);

  const saqla = () => {
    if (!tana) {
      // The page says what has changed under the open sheet
      setTasdiq(false);
      return;
    }
    const nom = sotuv.mijozNomi;
    const korinish = {
      sarlavha: "Go'sht sotuvi",
      // Refused, it can't be weighed again
      qatorlar: [
        { yorliq: "Mijoz", qiymat: nom },
        { yorliq: qism?.nom ?? "Go'sht", qiymat: `${sotuvKg} kg × ${pulMatn(tana.narxTiyin)}` },
        { yorliq: "To'landi", qiymat: pulMatn(tolov?.olinganTiyin) },
        ...hisobQatori(kassalar, tana.kassaId),
      ],
      ...(jamiTiyin != null && { summaTiyin: jamiTiyin }),
    };
    const yozuv = { yol: MARSHRUT, tana };
    return yubor(yozuv, (kalit) => post({ ...yozuv, marshrut: MARSHRUT, kalit, korinish }), {
      keyin: (natija) => {
        setTasdiq(false);
        unut();
        yangila();
        if (natija.navbatda) navbatniOch(natija.id);
        else if (lotKoradi) almashtir({ nom: "lotTarix", lotId, mahsulot: tana.mahsulot });
        else orqaga();
      },
      kapsula: (natija) =>
        saqlashKapsulasi({ bolim: "Go'sht sotuvi", qisqa: nom, qiymat: pulMatn(jamiTiyin), ...natija }),
    });
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      onOrtga={chiqish.yop}
      cta={
        <>
          {xato && !tasdiq && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            matn="Sotuvni tasdiqlash"
            ochiq={tana != null}
            yuklanmoqda={band}
            onPress={() => setTasdiq(true)}
          />
        </>
      }
    >
      <TanlovMaydon
        sarlavha="Mijoz"
        majburiy
        belgi="expense.salary"
        variantlar={[
          ...mijozlar.map((m) => ({ id: m.id, matn: m.ism })),
          { id: YANGI_MIJOZ_ID, matn: "+ Yangi mijoz" },
        ]}
        tanlangan={q.mijoz}
        onTanla={(id) => yoz({ mijoz: id })}
      />
      {yangi && (
        <MatnMaydon
          sarlavha="Mijoz ismi"
          majburiy
          maxUzunlik={100}
          qiymat={q.yangiMijoz}
          onChange={(matn) => yoz({ yangiMijoz: matn })}
        />
      )}
      <TanlovMaydon
        sarlavha="Mahsulot / lot"
        majburiy
        belgi="meat.steak"
        variantlar={taklif.map((l) => ({
          id: l.mahsulot,
          matn: `${l.nom} · ${lot.lotKod}`,
          izoh: `Qoldiq ${yaxlitMiqdorMatn(l.qoldiqKg)} kg`,
        }))}
        tanlangan={qism?.mahsulot ?? null}
        onTanla={(id) => yoz({ mahsulot: id })}
      />
      <TaroziQatori
        matn={qism ? `${sonMatn(hisob.soni)} tortish · ${sotuvKg} kg` : null}
        onPress={() =>
          qism &&
          och({
            nom: "tarozi",
            mahsulot: qism.mahsulot,
            ctx: { kontekst: "SAVDO", lotId, qoralamaId },
          })
        }
      />
      {hisob.boshqaQism && (
        <XabarQatori turi="xato" matn="Bu sotuvda boshqa qism tortilgan — o'sha qismni tanlang." />
      )}
      {hisob.lotdanOrtiq != null && (
        <XabarQatori
          turi="xato"
          matn={`Lotda ${yaxlitMiqdorMatn(hisob.lotdanOrtiq)} kg qoldi — ortiq sotib bo'lmaydi`}
        />
      )}
      <SonMaydon
        sarlavha="Narx"
        majburiy
        musbat
        belgi="money.coins.flat"
        birlik="so'm/kg"
        kasr={2}
        qiymat={q.narx}
        onChange={(matn) => yoz({ narx: matn })}
        xato={sotuv.narxXatosi ?? hisob.jamiXatosi}
      />
      <TolovBloki
        jami={jamiTiyin}
        kassalar={kassalar}
        olinganYorliq="Hozir olindi"
        tl={{
          rejim: q.rejim,
          olingan: q.olingan,
          olinganXatosi: sotuv.olinganXatosi,
          kassaId,
          muddat,
          natija: tolov,
          bugun,
          setRejim: (rejim) => yoz({ rejim }),
          setOlingan: (matn) => yoz({ olingan: matn }),
          setKassa: (kassa) => yoz({ kassa }),
          setMuddat: (yangiMuddat) => yoz({ muddat: yangiMuddat }),
        }}
      />
      <TasdiqOynasi
        korinadi={tasdiq}
        amal="Go'sht sotuvi"
        qatorlar={[
          {
            belgi: "meat.steak",
            sarlavha: "Lotdan chiqadi",
            qiymat: `${sotuvKg} kg (${lot.lotKod})`,
          },
          { belgi: "money.coins.flat", sarlavha: "Jami", qiymat: pulMatn(jamiTiyin) },
          {
            belgi: "money.wallet",
            sarlavha: "Olindi / qarz",
            qiymat: `${pulMatn(tolov?.olinganTiyin)} / ${pulMatn(tolov?.qarzTiyin)}`,
          },
        ]}
        xato={xato}
        onTasdiq={saqla}
        onBekor={() => setTasdiq(false)}
      />
      {tortishlar.holat === "xato" && <Text style={u.izoh}>{tortishlar.xato}</Text>}
      <MatnTugma markazda matn="Tortishlarni yangilash" onPress={tortishlar.qayta} />
      {chiqish.oyna}
    </Sahifa>
  );
}

/** Leads to the scale, once it is known what is weighed. */
function TaroziQatori({ matn, onPress }: { matn: string | null; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      disabled={matn == null}
      onPress={onPress}
      style={({ pressed }) => [u.karta, u.qator, uslub.tarozi, pressed && u.bosilgan]}
    >
      <Ikonka id="weight.scale" olcham={32} />
      <View style={uslub.keng}>
        <Text style={u.izoh}>Tarozi *</Text>
        <Text style={[u.matnQalin, matn == null && { color: r.matn2 }]}>
          {matn ?? "Avval mahsulotni tanlang"}
        </Text>
      </View>
      <Glif nom="chevron-right" olcham={24} rang={r.matn2} />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  tarozi: { gap: oraliq.md, minHeight: ENG_KICHIK_BOSISH + 8 },
});
