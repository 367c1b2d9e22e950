import { useYuklash } from "@/data/cache/useYuklash";
import type { SaralashTanasi } from "@/data/layers/javoblar";
import { SARALANMAGANLAR_YOLI, tuxumPartiyaAmalYoli } from "@/data/layers/yollar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { sonMatn } from "@/domain/core/son";
import { qadoqlash, saralashTekshir, smenaNomi, TUXUM_QADOQ_TURLARI } from "@/domain/core/tuxum";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { donaOqi } from "../donaOqi";

const SARLAVHA = "Tuxumni saralash";
const QADOQSIZ = "QADOQSIZ";

/** A lot of eggs by size, packed or loose. What stays unsorted remains open on the lot. */
export function SaralashSahifa({ lotId }: { lotId?: string | null }) {
  const { u } = useTema();
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { almashtir } = useNavAmallar();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const yuklash = useYuklash(SARALANMAGANLAR_YOLI);
  const [tanlangan, setTanlangan] = useJoyHolati("tanlangan", lotId ?? null);
  const [matnlar, setMatnlar] = useJoyHolati("matnlar", { yirik: "", orta: "", mayda: "" });
  const [qadoqTuri, setQadoqTuri] = useJoyHolati<string | null>("qadoqTuri", null);
  const [sigimMatni, setSigim] = useJoyHolati("sigim", "");
  const [tanlanganOmbor, setOmbor] = useJoyHolati<string | null>("ombor", null);

  const { data } = yuklash;
  if (!data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const { partiyalar, omborlar } = data;
  const lot = partiyalar.find((p) => p.id === tanlangan) ?? null;
  const omborId = tanlanganOmbor ?? (omborlar.length === 1 ? omborlar[0]!.id : null);
  const sonlar = {
    yirik: donaOqi(matnlar.yirik),
    orta: donaOqi(matnlar.orta),
    mayda: donaOqi(matnlar.mayda),
  };
  const tekshiruv = lot && saralashTekshir(lot.butunKirim, sonlar);
  const sigim = donaOqi(sigimMatni);
  const qadoq = qadoqTuri != null && tekshiruv ? qadoqlash(tekshiruv.jami, sigim) : null;
  const hammasiYozildi = Object.values(matnlar).every((matn) => matn.trim() !== "");
  const butun = tekshiruv != null && tekshiruv.xato == null;
  const qoldiq = butun ? (tekshiruv.qoldiq ?? 0) : 0;
  const tayyor = butun && omborId != null && (qadoqTuri == null || (sigim != null && sigim > 0));

  const saqla = () => {
    if (!lot) return;
    const yol = tuxumPartiyaAmalYoli(lot.id, "saralash");
    const tana: SaralashTanasi = {
      ...sonlar,
      qadoqTuri,
      qadoqSigimi: qadoqTuri == null ? null : sigim,
      omborId,
    };
    void yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        yangila();
        almashtir({ nom: "tuxumPartiya", lotId: lot.id });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Saralash" }),
    });
  };

  const olcham = (nom: keyof typeof matnlar, sarlavha: string, belgi: "egg.single" | "chick") => (
    <SonMaydon
      sarlavha={sarlavha}
      majburiy
      kasr={0}
      birlik="dona"
      belgi={belgi}
      qiymat={matnlar[nom]}
      onChange={(matn) => setMatnlar((hozir) => ({ ...hozir, [nom]: matn }))}
    />
  );
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Saralashni tasdiqlash"
          ochiq={tayyor}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <TanlovMaydon
        sarlavha="Tuxum partiyasi"
        majburiy
        belgi="egg.single"
        placeholder={partiyalar.length === 0 ? "Saralanmagan partiya yo'q" : "Tanlang"}
        ochiq={partiyalar.length > 0}
        variantlar={partiyalar.map(({ id, kod, butunKirim, smena }) => ({
          id,
          matn: `${kod} · ${sonMatn(butunKirim)} butun`,
          izoh: smenaNomi(smena),
        }))}
        tanlangan={lot?.id ?? null}
        onTanla={setTanlangan}
      />
      {olcham("yirik", "Yirik (dona)", "egg.single")}
      {olcham("orta", "O'rta (dona)", "egg.single")}
      {olcham("mayda", "Mayda (dona)", "chick")}
      <HisobKarta
        sarlavha="Jami saralangan"
        belgi="eggs.group"
        qiymat={typeof tekshiruv?.jami === "number" ? `${sonMatn(tekshiruv.jami)} dona` : "—"}
      />
      {tekshiruv?.xato && hammasiYozildi && <XabarQatori turi="xato" matn={tekshiruv.xato} />}
      {qoldiq > 0 && (
        <Text
          style={u.izoh}
        >{`Saralanmagan qoldiq ${sonMatn(qoldiq)} dona — partiyada ochiq ko'rinadi.`}</Text>
      )}
      <TanlovMaydon
        sarlavha="Qadoq"
        belgi="warehouse.accent"
        variantlar={[
          { id: QADOQSIZ, matn: "Qadoqsiz" },
          ...TUXUM_QADOQ_TURLARI.map(({ kalit, nom }) => ({ id: kalit, matn: nom })),
        ]}
        tanlangan={qadoqTuri ?? QADOQSIZ}
        onTanla={(id) => setQadoqTuri(id === QADOQSIZ ? null : id)}
      />
      {qadoqTuri != null && (
        <SonMaydon
          sarlavha="Qadoq sig'imi"
          majburiy
          kasr={0}
          birlik="dona"
          belgi="warehouse.accent"
          qiymat={sigimMatni}
          onChange={setSigim}
        />
      )}
      {qadoq && (
        <Text style={u.izoh}>
          {`${sonMatn(qadoq.toliq)} ta to'liq qadoq`}
          {qadoq.qoldiqDona > 0 && ` + ${sonMatn(qadoq.qoldiqDona)} dona (yo'qolmaydi)`}
        </Text>
      )}
      <TanlovMaydon
        sarlavha="Ombor"
        majburiy
        belgi="warehouse.accent"
        placeholder={omborlar.length === 0 ? "Tuxum ombori sozlanmagan" : "Tanlang"}
        ochiq={omborlar.length > 0}
        variantlar={omborlar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={omborId}
        onTanla={setOmbor}
      />
    </Sahifa>
  );
}
