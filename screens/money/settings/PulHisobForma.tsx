import { useState } from "react";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { PulHisoblariJavobi } from "@/data/money/javoblar";
import type { PulHisobTanasi } from "@/data/money/tanalar";
import { useJoriyXojalik, useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import type { PulHisobTuri } from "@/domain/trade/mablag";
import { PUL_HISOB_TURLARI } from "@/domain/trade/tolov";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { PulKartaOstiIzoh } from "@/ui/money/belgilar";
import { PulSegmentV2, PulToggle } from "@/ui/money/boshqaruv";
import { hisobYaratilgachNav } from "@/ui/money/hisobMatnlari";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulYuklash, ToggleQatorBosish } from "@/ui/money/sozlama";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { useNav } from "@/ui/nav/nav";
import { yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const SARLAVHA = "Hisob qoʻshish";
const MINUS = "Manfiy qoldiqqa ruxsat";
const MARKAZDA = { textAlign: "center" } as const;
const NOM_MAX = 60;
const REKVIZIT_MAX = 200;
const NAMUNALAR: Record<PulHisobTuri, string> = {
  NAQD: "Yangi kassa",
  BANK: "Yangi bank hisobi",
  KARTA: "Yangi karta",
};

interface Maydonlar {
  turi: PulHisobTuri;
  nom: string;
  masulId: string | null;
  rekvizit: string;
  minus: boolean;
}

/** Opens a cash box, a bank account or a card. */
export function PulHisobForma() {
  const { r } = useTema();
  const { api, men } = useSessiya();
  const { yangila } = useIlova();
  const { oldingi, orqaga, almashtir } = useNav();
  const xojalik = useJoriyXojalik();
  const minusOchiq = useQator("pul.ega:minus");
  const y = useYuklash<PulHisoblariJavobi>(OFLAYN_YOL.hisoblar);
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  const [m, qoy] = useMaydonlar<Maydonlar>(() => ({
    turi: "BANK",
    nom: "",
    masulId: null,
    rekvizit: "",
    minus: false,
  }));
  const [tanlov, setTanlov] = useState(false);
  if (!y.data) return <PulYuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const xodimlar = y.data.xodimlar ?? [];
  const masul = xodimlar.find(({ id }) => id === (m.masulId ?? men?.foydalanuvchi.id));
  const nom = m.nom.trim();
  const minus = minusOchiq && m.minus;

  const saqla = () => {
    const yol = "/pul/hisob";
    const tana: PulHisobTanasi = {
      nom,
      turi: m.turi,
      valyuta: "UZS",
      masulUserId: masul?.id,
      rekvizit: m.rekvizit.trim() || null,
      manfiyRuxsat: minus,
    };
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      async keyin() {
        yangila();
        // It stands: drawn anew while the list loads, the form mustn't offer it once more
        qoy({ nom: "", rekvizit: "" });
        // The list opens with the new account; without this answer it loads by itself
        await api<PulHisoblariJavobi>("GET", OFLAYN_YOL.hisoblar).then(y.ornat, () => {});
        if (hisobYaratilgachNav(oldingi) === "orqaga") orqaga();
        else almashtir({ nom: "pulHisoblari" });
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Hisob", qisqa: nom }),
    });
  };

  return (
    <PulFormaSahifa
      sarlavha={SARLAVHA}
      iflos={nom !== "" || m.rekvizit.trim() !== "" || m.masulId != null || m.minus}
      cta={
        <>
          {xato != null && <XabarQatori turi="xato" matn={xato} />}
          <PulCta
            matn="Hisobni yaratish"
            navbatsiz="hisob"
            band={band}
            ochiq={nom !== "" && !!masul}
            onPress={saqla}
          />
          {!masul && <Text style={[pulV2Shrift.izoh, MARKAZDA, { color: r.matn2 }]}>Masʻul tanlang</Text>}
        </>
      }
    >
      <PulSegmentV2
        variantlar={PUL_HISOB_TURLARI}
        tanlangan={m.turi}
        onTanla={(turi: PulHisobTuri) => qoy({ turi })}
      />
      <PulGuruhKarta>
        <PulMaydonQutisi
          birinchi
          yorliq="Hisob nomi"
          placeholder={NAMUNALAR[m.turi]}
          engUzun={NOM_MAX}
          qiymat={m.nom}
          onChange={(yangi) => qoy({ nom: yangi.slice(0, NOM_MAX) })}
        />
        <PulMaydonQutisi
          pastga
          yorliq="Valyuta"
          a11y="Valyuta (boshqa valyuta hali qoʻllanmaydi)"
          qiymat="UZS • soʻm"
        />
        <PulMaydonQutisi chevron yorliq="Ferma" qiymat={xojalik?.nom ?? "—"} />
        <PulMaydonQutisi
          yorliq="Masʻul"
          placeholder="Tanlang"
          qiymat={masul?.ism}
          onPress={() => setTanlov(true)}
        />
        <PulMaydonQutisi
          yorliq="Rekvizitlar"
          placeholder="Ixtiyoriy"
          engUzun={REKVIZIT_MAX}
          qiymat={m.rekvizit}
          onChange={(yangi) => qoy({ rekvizit: yangi.slice(0, REKVIZIT_MAX) })}
        />
      </PulGuruhKarta>
      <PulGuruhKarta>
        <ToggleQatorBosish
          qiymat={minus}
          ochiq={minusOchiq}
          a11y={MINUS}
          onChange={(yangi) => qoy({ minus: yangi })}
        >
          <PulQatorForma
            birinchi
            yorliq={MINUS}
            ochiq={minusOchiq}
            ong={<PulToggle qiymat={minus} a11y={MINUS} onChange={(yangi) => qoy({ minus: yangi })} />}
          />
        </ToggleQatorBosish>
      </PulGuruhKarta>
      <PulKartaOstiIzoh matn="Boshlangʻich qoldiq alohida kiritiladi." />
      <TanlovOynasi
        korinadi={tanlov}
        sarlavha="Masʻul"
        variantlar={xodimlar.map(({ id, ism }) => ({ id, matn: ism }))}
        tanlangan={masul?.id ?? null}
        onTanla={(masulId) => {
          setTanlov(false);
          qoy({ masulId });
        }}
        onYop={() => setTanlov(false)}
      />
    </PulFormaSahifa>
  );
}
