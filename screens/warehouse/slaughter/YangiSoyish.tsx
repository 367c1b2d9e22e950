import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import type { SoyishMalumotnomasi } from "@/data/slaughter/javoblar";
import { useJoriyPartiyaId } from "@/data/today/kontekst";
import { useBugunKun } from "@/data/today/useBugun";
import { KALK_BOSH, type KalkHolat, kalkKorinishi } from "@/domain/core/kalkulyator";
import { kiritilganmi, sonMatn } from "@/domain/core/son";
import { kalkVaraqAmal } from "@/domain/trade/kalkVaraq";
import { mingdanMiqdorMatn } from "@/domain/trade/ombor";
import { formadagiTanlov, SOYISH_IJROCHILARI } from "@/domain/trade/soyishFormasi";
import { hisobQatori } from "@/queue/korinish";
import { KalkVaraq } from "@/ui/calculator/KalkVaraq";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useQoralama } from "@/ui/forms/useQoralama";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Ikonka } from "@/ui/icons/Ikonka";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useHujjatga, useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { Qadam } from "./qismlar";
import { BOSH_SOYISH, soyishHisobi } from "./soyishHisobi";
import { XarajatBloki } from "./XarajatBloki";

const SARLAVHA = "Yangi so'yish";
const MARSHRUT = "/soyish";

/** Step 1: who is slaughtered, and what the birds weigh alive. They stay in their batch until step 2. */
export function YangiSoyish() {
  const ochadi = useQator("broyler.boshqarish:soyish");
  const yuklash = useYuklash<SoyishMalumotnomasi>(ochadi ? "/soyish/malumotnoma" : null);
  if (!ochadi)
    return (
      <Sahifa ichki sarlavha={SARLAVHA}>
        <BoshHolat
          ikonka="lock-outline"
          sarlavha="Ruxsat yo'q"
          izoh="So'yish qoralamasini ochish uchun «Broyler boshqarish» ruxsati kerak."
        />
      </Sahifa>
    );
  if (!yuklash.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;
  return <Forma malumotnoma={yuklash.data} />;
}

function Forma({ malumotnoma }: { malumotnoma: SoyishMalumotnomasi }) {
  const { partiyalar, omborlar, kassalar } = malumotnoma;
  const bugun = useBugunKun();
  const joriyId = useJoriyPartiyaId();
  const hujjatga = useHujjatga();
  const { post, navbatniOch } = useNavbatliYuborish();
  const { q, yoz, unut, yozuvlar } = useQoralama("yangiSoyish", BOSH_SOYISH);
  const { band, xato, yoz: yubor } = useYozuvYuborish("qoshadi", { qoralama: yozuvlar });
  const [partiyaOynasi, setPartiyaOynasi] = useState(false);
  const [kalk, setKalk] = useJoyHolati<KalkHolat | null>("kalkulyator", null);

  const partiya = formadagiTanlov(partiyalar, q.partiya, joriyId);
  const hisob = soyishHisobi(q, malumotnoma, { partiya, bugun });
  const { ombor, kassaId, sana, boshXatosi, tiyin, tana } = hisob;

  /** What is typed belongs to the batch and the day shown, whichever is selected elsewhere or dawns afterwards. */
  const yozQoldir = (qism: Partial<typeof BOSH_SOYISH>) =>
    yoz({ partiya: q.partiya ?? partiya?.id ?? null, sana, ...qism });

  const saqla = () => {
    if (!tana || !partiya) return;
    const korinish = {
      sarlavha: "So'yishga topshirish",
      qatorlar: [
        { yorliq: "Partiya", qiymat: partiya.kod },
        { yorliq: "Bosh", qiymat: q.bosh.trim() },
        { yorliq: "Tirik vazn", qiymat: `${q.vazn.trim()} kg` },
        { yorliq: "Ombor", qiymat: ombor?.nom ?? "—" },
        ...hisobQatori(kassalar, tana.kassaId),
      ],
      ...(tiyin && { summaTiyin: tiyin }),
    };
    const yozuv = { yol: MARSHRUT, tana };
    void yubor(yozuv, (kalit) => post({ ...yozuv, marshrut: MARSHRUT, kalit, korinish }), {
      keyin: (natija) => {
        unut();
        if (natija.navbatda) return navbatniOch(natija.id);
        const { id } = natija.javob as { id?: string };
        hujjatga(id && { nom: "soyish", id });
      },
      kapsula: (natija) =>
        saqlashKapsulasi({
          bolim: "So'yish",
          qisqa: partiya.kod,
          qiymat: `${sonMatn(tana.bosh)} bosh`,
          ...natija,
        }),
    });
  };

  const kalkOch = () => {
    const joriy = q.vazn.replace(/\s/g, "").replace(".", ",");
    setKalk(joriy === "" ? KALK_BOSH : { tortishlar: [], joriy });
  };
  const kalkTasdiq = () => {
    const natija = kalk && kalkKorinishi(kalk);
    if (!natija || natija.xato) return;
    const { jamiMing } = natija;
    yozQoldir({ vazn: jamiMing === 0 ? "" : mingdanMiqdorMatn(jamiMing).replace(".", ",") });
    setKalk(null);
  };

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Keyingi · go'sht"
          ikonka="arrow-right"
          ochiq={tana != null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <Qadam n={1} nom="Tirik" />
      <PartiyaTanlagichi partiya={partiya} onPress={() => setPartiyaOynasi(true)} />
      <SanaMaydon
        sarlavha="Sana"
        qiymat={sana}
        engKech={bugun}
        onChange={(yangi) => yozQoldir({ sana: yangi })}
      />
      <SonMaydon
        sarlavha="Bosh soni"
        majburiy
        musbat
        birlik="bosh"
        kasr={0}
        tushuntirish="Bosh partiyadan faqat yakuniy tasdiqda bir marta ayriladi."
        qiymat={q.bosh}
        onChange={(matn) => yozQoldir({ bosh: matn })}
        xato={boshXatosi}
      />
      <SonMaydon
        sarlavha="Tirik vazn"
        majburiy
        musbat
        belgi="weight.scale"
        birlik="kg"
        kasr={3}
        qiymat={q.vazn}
        onChange={(matn) => yozQoldir({ vazn: matn })}
        onKalkPress={kalkOch}
        kalkYorliq="Tarozi"
      />
      <Tablar
        yumshoq
        variantlar={SOYISH_IJROCHILARI}
        tanlangan={q.ijrochi}
        onTanla={(kim) => yoz({ ijrochi: kim })}
      />
      {q.ijrochi === "XIZMAT" && (
        <MatnMaydon
          sarlavha="Xizmat ko'rsatuvchi nomi"
          majburiy
          placeholder="So'yish sexi"
          maxUzunlik={80}
          qiymat={q.xizmatchi}
          onChange={(matn) => yozQoldir({ xizmatchi: matn })}
        />
      )}
      {omborlar.length !== 1 && (
        <TanlovMaydon
          sarlavha="Mahsulot ombori"
          majburiy
          belgi="warehouse.accent"
          variantlar={omborlar.map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={ombor?.id ?? null}
          onTanla={(id) => yoz({ ombor: id })}
        />
      )}
      {kassalar && (
        <XarajatBloki
          matn={q.xarajat}
          tiyin={tiyin}
          xato={hisob.xarajatXatosi}
          ijrochi={q.ijrochi}
          kassalar={kassalar}
          kassaId={kassaId}
          ijrochiNomi={q.xizmatchi.trim()}
          onMatn={(matn) => yozQoldir({ xarajat: matn })}
          onKassa={(id) => yoz({ kassa: id })}
        />
      )}
      <XabarQatori
        turi="ogoh"
        matn="2-qadam: qismlarni tarozida torting → «Omborga». Narx va to'lov — sotishda."
      />
      <TanlovOynasi
        korinadi={partiyaOynasi}
        sarlavha="Partiya"
        variantlar={partiyalar.map((p) => ({
          id: p.id,
          matn: p.kod,
          izoh: kiritilganmi(p.tirikBosh) ? `${sonMatn(p.tirikBosh)} tirik bosh` : null,
        }))}
        tanlangan={partiya?.id ?? null}
        onTanla={(id) => {
          setPartiyaOynasi(false);
          yoz({ partiya: id });
        }}
        onYop={() => setPartiyaOynasi(false)}
      />
      {kalk && (
        <KalkVaraq
          h={kalk}
          ostki="Tirik vazn · so'yishga"
          tozalashMumkin={q.vazn !== ""}
          onAmal={(amal) => setKalk((hozir) => hozir && kalkVaraqAmal(hozir, amal, "kg"))}
          onTasdiq={kalkTasdiq}
          onYop={() => setKalk(null)}
        />
      )}
    </Sahifa>
  );
}

interface TanlagichProps {
  partiya: SoyishMalumotnomasi["partiyalar"][number] | null;
  onPress: () => void;
}

function PartiyaTanlagichi({ partiya, onPress }: TanlagichProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Partiya: ${partiya?.kod ?? "tanlanmagan"}, o'zgartirish`}
      onPress={onPress}
      style={({ pressed }) => [u.karta, u.qator, uslub.partiya, pressed && u.bosilgan]}
    >
      <Ikonka id="revavez.grower.hero" olcham={44} />
      <View style={uslub.keng}>
        <Text style={u.matnQalin}>
          {partiya?.kod ?? "Partiya tanlanmagan"}
          {partiya && kiritilganmi(partiya.tirikBosh) && (
            <Text style={u.izoh}>{` · ${sonMatn(partiya.tirikBosh)} bosh tirik`}</Text>
          )}
        </Text>
      </View>
      <Text style={[u.matnQalin, { color: r.urguMatn }]}>{partiya ? "O'zgartirish" : "Tanlash"}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({ keng: { flex: 1 }, partiya: { gap: oraliq.md } });
