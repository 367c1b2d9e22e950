import { useState } from "react";
import { asosTekshiruvi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { HamkorKartasi, HamkorTuri } from "@/data/money/hamkorJavoblari";
import type { HamkorTanasi } from "@/data/money/tanalar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { telefonMatn, telefonTogrimi } from "@/domain/core/telefon";
import { HAMKOR_TURLARI } from "@/domain/trade/xarid";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { Tablar } from "@/ui/forms/Tablar";
import { useMaydonlar } from "@/ui/forms/useMaydonlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { Info } from "@/ui/kit/Info";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import type { HamkorManzili } from "./hamkorManzili";

const SARLAVHA = "Hamkor ma'lumoti";

interface Maydonlar {
  turi: HamkorTuri;
  nom: string;
  telefon: string;
  manzil: string;
  masul: string;
  izoh: string;
}

const tahrirlanadigani = ({ turi, nom, telefon, manzil, masul, izoh }: HamkorKartasi) => ({
  turi,
  nom,
  telefon,
  manzil,
  masul,
  izoh,
});

/** A new partner, or the details of one. */
export function HamkorForma({ kind, id }: Partial<HamkorManzili>) {
  const tahrir = kind !== undefined;
  const yol = tahrir && id ? `/hamkor/${kind}/${id}` : null;
  const y = useOziniYuklash<HamkorKartasi>(yol);
  // Only what the user typed: the rest follows the server, whose answer may come after a stored copy
  const [yozilgan, qoy] = useMaydonlar<Partial<Maydonlar>>(() => ({}));
  const [takror, setTakror] = useState<string | null>(null);
  const { band, xato, yoz } = useYozuvYuborish(tahrir ? "qoyadi" : "qoshadi", { forma: true });
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const { u } = useTema();
  if (tahrir && !y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  const m: Maydonlar = {
    turi: y.data?.turi ?? "MIJOZ",
    nom: y.data?.nom ?? "",
    telefon: y.data?.telefon ?? "",
    manzil: y.data?.manzil ?? "",
    masul: y.data?.masul ?? "",
    izoh: y.data?.izoh ?? "",
    ...yozilgan,
  };
  const nom = m.nom.trim();
  const telefonBor = m.telefon.trim() !== "";
  const telefonXato = telefonBor && !telefonTogrimi(m.telefon) ? "Format: +998 XX XXX XX XX" : null;

  const saqla = (takrorRuxsat: boolean) => {
    const tana: HamkorTanasi = {
      ...(tahrir && { kind, id }),
      turi: m.turi,
      nom,
      telefon: m.telefon,
      takrorRuxsat,
      manzil: m.manzil.trim() || null,
      masul: m.masul.trim() || null,
      izoh: m.izoh.trim() || null,
    };
    return yoz({ yol: "/hamkor", tana }, (kalit) => api("POST", "/hamkor", tana, kalit), {
      asos: yol == null ? undefined : asosTekshiruvi(api, yol, y, tahrirlanadigani),
      rad(x) {
        if (x.kod !== "TELEFON_TAKROR") return false;
        setTakror(x.message);
        return true;
      },
      keyin() {
        setTakror(null);
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Hamkor", qisqa: nom }),
    });
  };

  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <>
          {xato != null && takror == null && <XabarQatori turi="xato" matn={xato} />}
          <AsosiyTugma
            matn="Hamkorni saqlash"
            navbatsiz="hisob"
            ochiq={nom !== "" && telefonBor && telefonXato == null && !(tahrir && y.keshdan)}
            yuklanmoqda={band}
            onPress={() => saqla(false)}
          />
        </>
      }
    >
      {tahrir && y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />}
      <Tablar variantlar={HAMKOR_TURLARI} tanlangan={m.turi} onTanla={(turi) => qoy({ turi })} />
      <MatnMaydon
        majburiy
        sarlavha="Ism / nomi"
        placeholder="Alisher fermer"
        maxUzunlik={100}
        qiymat={m.nom}
        onChange={(yangi) => qoy({ nom: yangi })}
      />
      <MatnMaydon
        majburiy
        sarlavha="Telefon"
        placeholder="+998 90 000 00 00"
        klaviatura="phone-pad"
        xato={telefonXato}
        qiymat={m.telefon}
        onChange={(telefon) => qoy({ telefon })}
      />
      {telefonBor && telefonXato == null && <Text style={u.izoh}>{telefonMatn(m.telefon)}</Text>}
      <MatnMaydon
        sarlavha="Manzil"
        placeholder="Qumqishloq"
        qiymat={m.manzil}
        onChange={(manzil) => qoy({ manzil })}
      />
      <MatnMaydon
        sarlavha="Mas'ul"
        placeholder="Alisher"
        qiymat={m.masul}
        onChange={(masul) => qoy({ masul })}
      />
      <MatnMaydon
        kopQator
        sarlavha="Izoh"
        placeholder="Tuxum xaridori"
        qiymat={m.izoh}
        onChange={(izoh) => qoy({ izoh })}
      />
      <Info matn="Boshlang'ich qarz bu yerda emas — Pul → Boshlang'ich qoldiq → Qarz orqali alohida hujjat." />
      <TasdiqOynasi
        korinadi={takror != null}
        amal="Telefon takrorlanmoqda"
        qatorlar={[
          { belgi: "status.warning", sarlavha: "Ogohlantirish", qiymat: takror ?? "" },
          { belgi: "expense.salary", sarlavha: "Yangi hamkor", qiymat: nom },
        ]}
        tasdiqMatni="Baribir alohida saqlash"
        xato={xato}
        onTasdiq={() => saqla(true)}
        onBekor={() => setTakror(null)}
      />
    </Sahifa>
  );
}
