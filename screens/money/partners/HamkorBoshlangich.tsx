import { useState } from "react";
import { useYuklash } from "@/data/cache/useYuklash";
import type { HamkorlarJavobi } from "@/data/money/hamkorJavoblari";
import type { BoshlangichQarzTanasi } from "@/data/money/tanalar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { pulMatn, somniOqi } from "@/domain/core/pul";
import { kunQosh } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { BOSHLANGICH_QARZ_TURLARI, HAMKOR_TURLARI } from "@/domain/trade/xarid";
import { HamkorMaydon } from "@/ui/forms/HamkorMaydon";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const SARLAVHA = "Hamkor boshlang'ich qarzi";
const MUDDAT_KUN = 9;

interface Maydonlar {
  /** Null for today. */
  kun: SanaKalit | null;
  /** Kind and id. */
  hamkor: string | null;
  turi: string | null;
  summa: string;
  muddat: SanaKalit | null;
  dalil: string;
  izoh: string;
}

/** A debt or an advance from before the farm kept its books here. */
export function HamkorBoshlangich() {
  const y = useYuklash<HamkorlarJavobi>("/hamkorlar?saralash=NOM");
  const bugun = useBugunKun();
  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({
    kun: null,
    hamkor: null,
    turi: null,
    summa: "",
    muddat: null,
    dalil: "",
    izoh: "",
  }));
  const [tasdiq, setTasdiq] = useState(false);
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const { hamkorlar } = y.data;
  const sana = m.kun ?? bugun;
  const hamkor = hamkorlar.find((h) => `${h.kind}:${h.id}` === m.hamkor);
  const turlar = BOSHLANGICH_QARZ_TURLARI.filter(
    (t) => !hamkor || hamkor.turi === "IKKALASI" || hamkor.turi === t.hamkor,
  );
  const turi = turlar.find(({ kalit }) => kalit === m.turi);
  const qarzmi = turi?.kalit === "OLINADIGAN_QARZ" || turi?.kalit === "BERILADIGAN_QARZ";
  const { summaTiyin, xato: summaXatosi } = somniOqi(m.summa);
  const dalil = m.dalil.trim();

  const saqla = () => {
    if (!hamkor || !turi) return;
    const tana: BoshlangichQarzTanasi = {
      sana,
      kind: hamkor.kind,
      hamkorId: hamkor.id,
      turi: turi.kalit,
      summaTiyin,
      muddat: qarzmi ? m.muddat : null,
      dalil,
      izoh: m.izoh.trim() || null,
    };
    const yozuv = { yol: "/hamkor/boshlangich", tana, nishon: `${m.hamkor}:${turi.kalit}` };
    return yoz(yozuv, (kalit) => api("POST", yozuv.yol, tana, kalit), {
      keyin() {
        setTasdiq(false);
        yangila();
        orqaga();
      },
      kapsula: () =>
        saqlashKapsulasi({ bolim: "Boshlang'ich qoldiq", qisqa: hamkor.nom, qiymat: pulMatn(summaTiyin) }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={tasdiq ? null : xato}
          matn="Qoldiqni tekshirish"
          navbatsiz="hamkorBoshlangich"
          yuklanmoqda={band}
          ochiq={!!hamkor && !!turi && !!summaTiyin && dalil !== "" && (!qarzmi || m.muddat != null)}
          onPress={() => setTasdiq(true)}
        />
      }
    >
      <SanaMaydon
        majburiy
        sarlavha="Hisob boshlanish sanasi"
        qiymat={sana}
        engKech={bugun}
        onChange={(kun) => qoy({ kun })}
      />
      <HamkorMaydon
        sarlavha="Hamkor"
        variantlar={hamkorlar.map((h) => ({
          id: `${h.kind}:${h.id}`,
          matn: h.nom,
          izoh: HAMKOR_TURLARI.find(({ kalit }) => kalit === h.turi)?.nom,
        }))}
        tanlangan={m.hamkor}
        onTanla={(yangi) => qoy({ hamkor: yangi, turi: null })}
      />
      <TanlovMaydon
        majburiy
        sarlavha="Qoldiq turi"
        belgi="action.swap"
        variantlar={turlar.map(({ kalit, nom }) => ({ id: kalit, matn: nom }))}
        tanlangan={m.turi}
        onTanla={(yangi) => qoy({ turi: yangi })}
      />
      <SonMaydon
        majburiy
        musbat
        sarlavha="Summa"
        birlik="so'm"
        kasr={2}
        xato={summaXatosi}
        qiymat={m.summa}
        onChange={(summa) => qoy({ summa })}
      />
      {qarzmi &&
        (m.muddat == null ? (
          <TanlovMaydon
            majburiy
            sarlavha="Muddat"
            belgi="calendar.accent"
            placeholder="Tanlanmagan"
            variantlar={[{ id: "SANA", matn: "Sanani tanlash" }]}
            tanlangan={null}
            onTanla={() => qoy({ muddat: kunQosh(sana, MUDDAT_KUN) })}
          />
        ) : (
          <SanaMaydon
            majburiy
            sarlavha="Muddat"
            qiymat={m.muddat}
            engErta={sana}
            onChange={(muddat) => qoy({ muddat })}
          />
        ))}
      <MatnMaydon
        majburiy
        sarlavha="Manba / dalil"
        placeholder="Imzolangan sverka"
        qiymat={m.dalil}
        onChange={(yangi) => qoy({ dalil: yangi })}
      />
      <MatnMaydon
        sarlavha="Izoh"
        placeholder="Hisob boshlanishidan oldin"
        qiymat={m.izoh}
        onChange={(izoh) => qoy({ izoh })}
      />
      <Info matn="To'rt alohida yo'nalish; summa doim musbat. Yangi sotuv yoki xarajat yaratilmaydi; bir hamkor/tur bir marta." />
      <TasdiqOynasi
        korinadi={tasdiq}
        amal={SARLAVHA}
        qatorlar={[
          { belgi: "expense.salary", sarlavha: "Hamkor", qiymat: hamkor?.nom ?? "—" },
          { belgi: "action.swap", sarlavha: "Qoldiq turi", qiymat: turi?.nom ?? "—" },
          { belgi: "money.coins.flat", sarlavha: "Summa", qiymat: pulMatn(summaTiyin) },
          { belgi: "doc.outline", sarlavha: "Manba / dalil", qiymat: dalil },
        ]}
        xato={xato}
        onTasdiq={saqla}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}
