import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { tahrirNomi } from "@/data/sales/sheets/varaq";
import {
  boshTolov,
  mijozNomi,
  savdoNusxasi,
  savdoTanasi,
  type TolovKiritmasi,
  tolovHisobi,
} from "@/data/sales/sheets/varaqTolovi";
import { tahrirYubor } from "@/data/sales/tahrirYubor";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { pulMatn } from "@/domain/core/pul";
import type { SanaKalit } from "@/domain/core/turlar";
import { hisobQatori } from "@/queue/korinish";
import { HisobKarta } from "@/ui/forms/HisobKarta";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYuborish } from "@/ui/forms/yuborish";
import { useQulfla } from "@/ui/keyboard/qulf";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { yuborishXatosi } from "@/ui/kit/yuborishXatosi";
import { useHujjatga, useOrqagaQoriqchi } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { SanaTanlagich } from "@/ui/page/SanaTanlagich";
import { useNavbatliYuborish } from "@/ui/queue/useYuborgich";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { TolovTanlovi } from "@/ui/trade/TolovTanlovi";
import { QoshimchaMaydonlar } from "../QoshimchaMaydonlar";
import { MijozTanlovi } from "./MijozTanlovi";
import { useVaraqQadami, type VaraqQadami } from "./varaqQadami";

/** The second step: how it is paid, and the sale's way to the server. */
export function TolovSahifasi({ onOrtga }: { onOrtga: () => void }) {
  const qadam = useVaraqQadami();
  const { dokon, holat, varaq, d, hisob, sana, boshqaPartiya, band } = qadam;
  const { u } = useTema();
  const [muddatSoraladi, setMuddatSoraladi] = useState(false);
  const tolov = holat.tolovlar.get(varaq.id) ?? boshTolov(varaq.tahrir);
  const t = tolovHisobi(tolov, varaq, hisob, d);
  const qoy = (farq: Partial<TolovKiritmasi>) => dokon.tolovniQoy(varaq.id, { ...tolov, ...farq });
  const yubor = useSavdoYuborish(qadam, tolov, t);
  useQulfla(band);
  const rad = holat.radlar.get(varaq.id);
  // One is enough to go back for, and beside a refusal small phones have no room for more
  const tosiq = hisob.manbaXato ?? hisob.qoldiqXato ?? (hisob.partiyaYoq && "Partiya tanlang");
  // An edited sale keeps the day that was agreed, unless another one is chosen
  const kelishilgan = tolov.muddat ?? varaq.tahrir?.muddat;
  useOrqagaQoriqchi(() => {
    onOrtga();
    return true;
  });

  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha="To'lov va topshirish"
      ostki={tahrirNomi(varaq) ?? (boshqaPartiya && `Partiya: ${boshqaPartiya}`)}
      // What is sold, and of which batch, is chosen there
      orqaMatn="Mahsulotlar"
      onOrtga={onOrtga}
      cta={
        <View style={uslub.past}>
          {rad !== undefined && <XabarQatori turi="xato" matn={yuborishXatosi(rad)} />}
          {tosiq && <XabarQatori turi="xato" matn={tosiq} />}
          <AsosiyTugma
            matn="Savdoni tasdiqlash"
            ikonka="check"
            ochiq={t.tayyor}
            yuklanmoqda={band}
            onPress={() => (t.qarzli ? setMuddatSoraladi(true) : yubor(null))}
          />
        </View>
      }
    >
      <Text style={u.izoh}>2 / 2 · To'lov</Text>
      <HisobKarta sarlavha="Jami" qiymat={pulMatn(hisob.jamiTiyin)} belgi="money.coins.flat" />
      <TolovTanlovi qiymat={tolov.rejim} onChange={(rejim) => qoy({ rejim, avansga: false })} />
      {tolov.rejim === "QISMAN" ? (
        <SonMaydon
          sarlavha="Hozir olinadi"
          majburiy
          birlik="so'm"
          kasr={2}
          qiymat={tolov.olingan}
          onChange={(olingan) => qoy({ olingan })}
          xato={t.bolinish?.xato}
        />
      ) : (
        <OqishMaydon sarlavha="Hozir olinadi" qiymat={pulMatn(t.tolanganTiyin)} />
      )}
      <MijozTanlovi
        mijoz={varaq.mijoz}
        yangiIsm={varaq.yangiIsm}
        mijozlar={d.mijozlar}
        majburiy={tolov.rejim !== "TOLIQ"}
        onChange={(farq) => dokon.ozgartir(varaq.id, farq)}
      />
      {(t.tolanganTiyin ?? 0) > 0 && (
        <TanlovMaydon
          sarlavha="Pul hisobi"
          majburiy
          belgi="money.cash-stack"
          variantlar={d.kassalar.map(({ id, nom }) => ({ id, matn: nom }))}
          tanlangan={t.kassaId}
          onTanla={(kassaId) => qoy({ kassaId })}
        />
      )}
      {t.ortiqcha &&
        (t.mijozMalum ? (
          <TanlovMaydon
            sarlavha="Ortiqcha pul"
            majburiy
            belgi="money.coins.stack"
            variantlar={[{ id: "AVANS", matn: "Mijoz avansi sifatida yozish" }]}
            tanlangan={tolov.avansga ? "AVANS" : null}
            placeholder="Tanlang (aks holda summani kamaytiring)"
            onTanla={() => qoy({ avansga: true })}
          />
        ) : (
          <XabarQatori
            turi="xato"
            matn="Mijozsiz savdoda ortiqcha pul avans bo'la olmaydi — summani kamaytiring"
          />
        ))}
      {t.bolinish && t.bolinish.xato == null && t.qarzli && (
        <HisobKarta sarlavha="Qarz" qiymat={pulMatn(t.bolinish.qarzTiyin)} belgi="money.receivable" />
      )}
      {(t.bolinish?.avansTiyin ?? 0) > 0 && (
        <OqishMaydon sarlavha="Mijoz avansi" qiymat={pulMatn(t.bolinish!.avansTiyin)} />
      )}
      {t.qarzli && !t.mijozMalum && <XabarQatori turi="xato" matn="Nasiya (qarz) uchun mijozni tanlang" />}
      <QoshimchaMaydonlar nom="Izoh qo'shish" qisqa={tolov.izoh.trim() || "Ixtiyoriy"}>
        <MatnMaydon
          sarlavha="Izoh"
          placeholder="Mijoz qabul qildi"
          qiymat={tolov.izoh}
          onChange={(izoh) => qoy({ izoh })}
        />
      </QoshimchaMaydonlar>
      <SanaTanlagich
        korinadi={muddatSoraladi}
        sarlavha="Qarz yopish sanasini tanlang"
        qiymat={kelishilgan && kelishilgan > sana ? kelishilgan : sana}
        engErta={sana}
        onTanla={(muddat) => {
          qoy({ muddat });
          void yubor(muddat);
        }}
        onYop={() => setMuddatSoraladi(false)}
      />
    </Sahifa>
  );
}

/** A new sale may wait in the queue; an edit of a sent one goes to the server or not at all. */
function useSavdoYuborish(
  { dokon, varaq, d, hisob, sana, birliklar, partiyaId, boshQatorlar }: VaraqQadami,
  tolov: TolovKiritmasi,
  tolovi: ReturnType<typeof tolovHisobi>,
): (muddat: SanaKalit | null) => Promise<void> {
  const { api } = useSessiya();
  const { yangila } = useIlova();
  const hujjatga = useHujjatga();
  const { post, navbatniOch } = useNavbatliYuborish({ qoralamali: true });
  const { yubor } = useYuborish({ kalit: () => varaq.idem });
  const qisqa = varaq.tahrir ? "tahrir" : mijozNomi(varaq, d);

  const jonat = (muddat: SanaKalit | null) => {
    const tana = savdoTanasi({ varaq, sana, partiyaId, hisob, tolov, tolovi, muddat, manbalar: d.manbalar });
    const { tahrir } = varaq;
    if (tahrir) {
      return tahrirYubor({ api, dokon }, { ...varaq, tahrir }, tana).then((javob) => ({
        navbatda: false as const,
        javob,
      }));
    }
    return post({
      marshrut: "/savdo",
      yol: "/savdo",
      tana,
      kalit: varaq.idem,
      korinish: {
        sarlavha: "Savdo",
        qatorlar: [
          { yorliq: "Mijoz", qiymat: qisqa },
          ...savdoNusxasi(hisob.qatorlar, d),
          ...birliklar.filter((b) => b.id === partiyaId).map((b) => ({ yorliq: "Partiya", qiymat: b.kod })),
          ...hisobQatori(d.kassalar, tana.kassaId),
        ],
        ...(hisob.jamiTiyin != null && { summaTiyin: hisob.jamiTiyin }),
      },
    });
  };

  return async (muddat) => {
    if (!tolovi.tayyor || (tolovi.qarzli && muddat == null)) return;
    await yubor(
      async () => {
        const natija = await dokon.yubor(varaq.id, async () => jonat(muddat), boshQatorlar);
        yangila();
        if (natija.navbatda) navbatniOch(natija.id);
        else {
          const { id } = natija.javob as { id?: string };
          hujjatga(id && { nom: "savdoHujjat", id });
        }
        return natija;
      },
      {
        kapsula: (natija) =>
          saqlashKapsulasi({ bolim: "Savdo", qisqa, qiymat: pulMatn(hisob.jamiTiyin), ...natija }),
      },
    );
  };
}

const uslub = StyleSheet.create({ past: { gap: oraliq.sm } });
