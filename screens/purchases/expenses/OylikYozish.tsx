import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { davrMatn } from "@/domain/core/davr";
import { pulSom } from "@/domain/trade/summa";
import { hisobQatori } from "@/queue/korinish";
import { DavrTanlov } from "@/ui/forms/DavrTanlov";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { qoldiqIzohi, useKeshHolati } from "@/ui/money/keshHolati";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { useTurganmi } from "@/ui/nav/useTurganmi";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { QarzMuddati } from "@/ui/trade/QarzMuddati";
import { TolovTanlovi } from "@/ui/trade/TolovTanlovi";
import { EskiKassaMinus } from "./formaQismlari";
import { useFormaBogi } from "./useFormaBogi";
import { BOG_YOPILGAN, bogKaliti, type OylikMaydonlari, oylikHisobi, taklifBoglar } from "./xarajatFormasi";

const SARLAVHA = "Oylik yozish";

export interface OylikYozishProps {
  toifaId?: string | null;
  yonalish?: string | null;
  davr?: string | null;
  bog?: string | null;
}

/** Books one employee's pay for a month; what isn't paid at once stays owed. */
export function OylikYozish({ toifaId = null, yonalish, davr = null, bog: berilganBog }: OylikYozishProps) {
  const { u } = useTema();
  const yuklash = useYuklash<XarajatKatalogi>(OFLAYN_YOL.xarajatKatalog);
  const kesh = useKeshHolati(yuklash);
  const bugun = useBugunKun();
  const boshBog = useFormaBogi(berilganBog, yonalish);
  const korishMumkin = useQator("pul.korish:xarajat");
  const { yangila } = useIlova();
  const { orqaga, almashtir, oqimniYakunla } = useNavAmallar();
  const turganmi = useTurganmi();
  const { post, navbatniOch } = useNavbatliYuborish();
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [saqlandi, setSaqlandi] = useJoyHolati("saqlandi", false);
  const [tanlanganBog, setBog] = useJoyHolati<string | null>("bog", null);
  const [maydonlar, setMaydonlar] = useJoyHolati<Omit<OylikMaydonlari, "davr"> & { davr: string | null }>(
    "maydonlar",
    () => ({
      xodimId: null,
      davr,
      toifaId,
      hisoblangan: "",
      rejim: "TOLIQ",
      hozir: "",
      kassaId: null,
      muddat: null,
    }),
  );
  const katalog = yuklash.data;
  if (!katalog) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(yuklash)} />;

  const m: OylikMaydonlari = { ...maydonlar, davr: maydonlar.davr ?? bugun.slice(0, 7) };
  // What is typed is the pay of the month shown, also where the next one begins overnight
  const qoy = (yangi: Partial<OylikMaydonlari>) =>
    setMaydonlar((eski) => ({ ...eski, davr: m.davr, ...yangi }));
  const boglar = taklifBoglar(katalog.boglar, yonalish);
  const bogK = tanlanganBog ?? boshBog;
  const bog = boglar.find((b) => bogKaliti(b) === bogK) ?? null;
  const h = oylikHisobi(m, { katalog, bog, bugun });
  const oy = davrMatn(m.davr);

  const saqla = () => {
    if (!h.tana || !h.xodim) return;
    const yozuv = { yol: "/xarajat", tana: h.tana };
    const ism = h.xodim.ism;
    const korinish = {
      sarlavha: `Oylik · ${oy}`,
      qatorlar: [
        { yorliq: "Xodim", qiymat: ism },
        ...h.turlar.filter((t) => t.id === h.toifaId).map((t) => ({ yorliq: "Turi", qiymat: t.nom })),
        { yorliq: "Manba", qiymat: bog?.nom ?? "—" },
        ...hisobQatori(katalog.kassalar, h.tana.kassaId),
      ],
      summaTiyin: h.summaTiyin ?? undefined,
    };
    void yoz(yozuv, (kalit) => post({ ...yozuv, marshrut: "/xarajat", kalit, korinish }), {
      keyin: (natija) => {
        yangila();
        if (natija.navbatda) navbatniOch(natija.id);
        else if (korishMumkin) almashtir({ nom: "oylikTafsilot", bog: bogK ?? undefined });
        else if (turganmi()) setSaqlandi(true);
        // Drawn anew behind the PIN lock the form is empty, and would ask for the same pay again
        else orqaga();
      },
      kapsula: (natija) =>
        saqlashKapsulasi({ bolim: "Oylik", qisqa: ism, qiymat: pulSom(h.summaTiyin), ...natija }),
    });
  };

  if (saqlandi)
    return (
      <Sahifa
        ichki
        sarlavha="Oylik saqlandi"
        cta={
          <AsosiyTugma matn="Yakunlash" onPress={() => oqimniYakunla("xarajatTurlari", { nom: "ildiz" })} />
        }
      >
        <HisobKarta katta sarlavha={oy} belgi="money.wallet" qiymat={pulSom(h.summaTiyin)} />
        <Text style={u.matn}>{bog?.nom}</Text>
      </Sahifa>
    );

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Oylikni tasdiqlash"
          ochiq={h.tana != null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <TanlovMaydon
        sarlavha="Xodim"
        majburiy
        belgi="people.accent"
        variantlar={katalog.odamlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={m.xodimId}
        placeholder={katalog.odamlar.length > 0 ? "Tanlang" : "Jamoa ro'yxati bo'sh"}
        ochiq={katalog.odamlar.length > 0}
        onTanla={(xodimId) => qoy({ xodimId })}
      />
      <DavrTanlov bugun={bugun} davr={m.davr} onTanla={(yangi) => qoy({ davr: yangi })} />
      {h.turlar.length > 1 && (
        <TanlovMaydon
          sarlavha="Turi"
          majburiy
          belgi="expense.salary"
          variantlar={h.turlar.map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={h.toifaId}
          onTanla={(id) => qoy({ toifaId: id })}
        />
      )}
      <SonMaydon
        sarlavha="Hisoblangan"
        majburiy
        musbat
        birlik="so'm"
        kasr={2}
        qiymat={m.hisoblangan}
        onChange={(hisoblangan) => qoy({ hisoblangan })}
        xato={h.summaXatosi}
      />
      <TolovTanlovi qiymat={m.rejim} onChange={(rejim) => qoy({ rejim })} />
      {m.rejim === "QISMAN" && (
        <SonMaydon
          sarlavha="Hozir to'lanadi"
          majburiy
          birlik="so'm"
          kasr={2}
          qiymat={m.hozir}
          onChange={(hozir) => qoy({ hozir })}
          xato={m.hozir.trim() ? h.tolovXatosi : null}
        />
      )}
      <HisobKarta sarlavha="Qoladi" belgi="money.coins.flat" qiymat={pulSom(h.qoladiTiyin)} />
      {(h.hozirTiyin ?? 0) > 0 && (
        <>
          <TanlovMaydon
            sarlavha="Hisob"
            majburiy
            belgi="money.bank"
            variantlar={katalog.kassalar.map((k) => ({
              id: k.id,
              matn: k.nom,
              izoh: qoldiqIzohi(k.qoldiqTiyin, kesh, "Qoldiq "),
            }))}
            tanlangan={h.kassa?.id ?? null}
            onTanla={(kassaId) => qoy({ kassaId })}
          />
          <EskiKassaMinus
            kassalar={katalog.kassalar}
            kassaId={h.kassa?.id ?? null}
            summaTiyin={h.hozirTiyin}
            kh={kesh}
          />
        </>
      )}
      <TanlovMaydon
        sarlavha="Bog'lash"
        majburiy
        belgi="revavez.hen.flat"
        variantlar={boglar.map((b) => ({ id: bogKaliti(b), matn: b.nom }))}
        tanlangan={bog && bogKaliti(bog)}
        onTanla={setBog}
      />
      {bogK != null && !bog && <XabarQatori turi="xato" matn={BOG_YOPILGAN} />}
      {(h.qoladiTiyin ?? 0) > 0 && (
        <QarzMuddati
          nom="Qolganini to'lash muddati"
          kun={bugun}
          qiymat={m.muddat}
          onChange={(muddat) => qoy({ muddat })}
        />
      )}
      <Info
        matn={`${oy} — oylik hisoblash xarajat; keyingi to'lov qarzni kamaytiradi (ikkinchi xarajat emas).`}
      />
    </Sahifa>
  );
}
