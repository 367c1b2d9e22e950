/*
 * Puts the parts of the money forms into a working payment form whose requests are bound to fail.
 * The outer component replaces the api of the session with a function that throws a lack-of-funds
 * error, and the inner one holds the form state and submits through the shared hook. Two funds
 * checks can therefore be seen: the local one, which closes the save button, and the refusal that
 * comes back after pressing it. Lists, totals and icons below the form are fixed samples.
 */
import { useRef, useState } from "react";
import { View } from "react-native";
import { ApiXato } from "@/data/net/xato";
import { SessiyaKonteksti, useSessiya } from "@/data/session/turlar";
import { hisobMablagPrevyu, type PulHisobi } from "@/domain/trade/mablag";
import { oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { summaTiyin } from "@/domain/trade/summa";
import { ToifaIkonkasi } from "@/ui/expenses/ToifaIkonkasi";
import { XARAJAT_GLIFLARI } from "@/ui/expenses/toifaKorinishi";
import { PulToggle } from "@/ui/money/boshqaruv";
import { formaHisobi, hisobIkonka, hisobVariant, sanaSozMatn, summagaFokus } from "@/ui/money/formaHisobi";
import { CtaXato, HisobMablagOgohi, PulTanlov, SummaMaydon } from "@/ui/money/formaQismlari";
import { pulJamiOlchami } from "@/ui/money/hamkorHisobi";
import { IkonkaPlitka, KichikNishon, PulJamiUstun, PulRoyxatQatori } from "@/ui/money/hamkorQismlari";
import { KESH_YANGI, qoldiqIzohi } from "@/ui/money/keshHolati";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSahifa } from "@/ui/money/PulFormaSahifa";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { ToggleQatorBosish } from "@/ui/money/sozlama";
import { PulCta } from "@/ui/money/tugmalar";
import { usePulYuborish } from "@/ui/money/yuborish";
import type { Kiritish } from "@/ui/theme/TextInput";
import { hisobNamunasi } from "../hisobNamunasi";

/**
 * The id "kassa" is also the one named in the refusal details, so the error points at an account
 * that exists in this list.
 */
const HISOBLAR: PulHisobi[] = [
  hisobNamunasi("kassa", "Asosiy kassa", "NAQD", 20_000_000),
  hisobNamunasi("bank", "Qoʻqon parrandachilik xoʻjaligining joriy hisobi", "BANK", 1_234_567_890_150),
];
/**
 * Indexes above 3 are active, which gives B-16, B-17 and B-18. Odd indexes get a date range, for
 * example "01.03–15.04" for B-13, and the others null. The hand-written leading zero fits only
 * while the index has one digit.
 */
const PARTIYALAR = ["B-12", "B-13", "B-14", "B-15", "B-16", "B-17", "B-18"].map((kod, i) => ({
  id: kod,
  kod,
  faol: i > 3,
  izoh: i % 2 ? `0${i}.03–15.04` : null,
}));

/** A server that never has enough. */
const rad = async () => {
  // Fixed figures, whatever was typed or picked: nothing available and 150 000 tiyin, or 1 500
  // soʻm, short.
  const tafsilot = { hisobId: "kassa", mavjudTiyin: 0, yetishmaydiTiyin: 150_000 };
  // Thrown inside an async function, so the caller receives a rejected promise and not a
  // synchronous exception.
  throw new ApiXato(422, "MABLAG_YETARLI_EMAS", "Mablag' yo'q", tafsilot);
};

/** The kit of the money forms, in a form whose every save is refused. */
export default function PulFormasi() {
  // Everything but men and api is kept from the surrounding session. The form is a separate
  // component because a hook reads the context from above its own component: called here, it would
  // still get the outer api. The cast is needed since rad declares no parameters.
  const sessiya = useSessiya();
  return (
    <SessiyaKonteksti value={{ ...sessiya, men: null, api: rad as typeof sessiya.api }}>
      <Forma />
    </SessiyaKonteksti>
  );
}

function Forma() {
  const maydon = useRef<Kiritish>(null);
  const [xom, setXom] = useState("");
  // Null until an account is picked, unlike an empty string or a default account; the dirty check
  // below relies on that.
  const [hisobId, setHisobId] = useState<string | null>(null);
  const [varaq, setVaraq] = useState(false);
  const [yoqilgan, setYoqilgan] = useState(false);
  // Matches the fixed today of 2024-03-15 passed to the period picker, so the initial month is the
  // current one.
  const [davr, setDavr] = useState<PulDavri>(oyDavri("2024-03"));
  // The hook owns the busy flag and both kinds of error; the form only passes them to the button,
  // the error line and the amount field.
  const { band, xato, mablag, yubor } = usePulYuborish();
  // May be absent, hence the optional reads and the "Tanlang" fallback in grey.
  const tanlangan = formaHisobi(HISOBLAR, hisobId);
  const summa = summaTiyin(xom);
  // Local check against a balance treated as fresh. It runs before any request, so the server
  // refusal is reached only with an amount that passes here.
  const kam = hisobMablagPrevyu(HISOBLAR, hisobId, summa, KESH_YANGI);
  // The route template and the concrete path describe the same request and must change together,
  // with t1 in the place of :id. The amount goes in twice, in the body and beside it, and both
  // copies come from the same render. The remaining fields are wording: a draft title and its
  // rows, then the section and short name in the second argument.
  const saqla = () =>
    yubor(
      {
        turi: "TOLOV",
        marshrut: "/taminotchi/:id/tolov",
        yol: "/taminotchi/t1/tolov",
        tana: { summaTiyin: summa, kassaId: hisobId },
        summaTiyin: summa,
        sarlavha: "Toʻlov qoralamasi",
        qatorlar: [{ yorliq: "Hisob", qiymat: tanlangan?.nom }],
      },
      { bolim: "Toʻlov", qisqa: "Yem zavodi" },
    );
  // The digits are grouped so that the last two are tiyin: 1 234 567 890,00 and 98 765 432,10
  // soʻm. Both columns take their text size from the whole list, so the shorter sum is drawn at
  // the size chosen for the pair.
  const jamilar = [1_234_567_890_00, 98_765_432_10];
  // The form counts as dirty once there is text or an account, and clearing the text does not undo
  // a picked account. The amount field turns red for the local shortage or, failing that, for the
  // one from the server. The toggle and the row around it share one state and setter, so either
  // one may be pressed.
  return (
    <PulFormaSahifa
      sarlavha="Pul berish"
      ostSarlavha="Yetkazib beruvchiga"
      qadam="1 / 1"
      iflos={xom !== "" || hisobId != null}
      cta={
        <>
          <CtaXato xato={xato} mablag={mablag} />
          <PulCta matn="Saqlash" band={band} ochiq={!!summa && !!tanlangan && !kam} onPress={saqla} />
        </>
      }
    >
      <SummaMaydon ref={maydon} xom={xom} onChange={setXom} xato={!!(kam ?? mablag)} />
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka={hisobIkonka(tanlangan?.turi)}
          yorliq="Qayerdan"
          qiymat={tanlangan?.nom ?? "Tanlang"}
          qiymatKul={!tanlangan}
          onPress={() => setVaraq(true)}
        />
        <PulQatorForma ikonka="calendar-outline" yorliq="Sana" qiymat={sanaSozMatn("2024-03-05")} />
        <ToggleQatorBosish qiymat={yoqilgan} a11y="Avans sifatida" onChange={setYoqilgan}>
          <PulQatorForma
            yorliq="Avans sifatida"
            ong={<PulToggle qiymat={yoqilgan} a11y="Avans sifatida" onChange={setYoqilgan} />}
          />
        </ToggleQatorBosish>
      </PulGuruhKarta>
      <HisobMablagOgohi
        hisoblar={HISOBLAR}
        hisobId={hisobId}
        summaTiyin={summa}
        k={KESH_YANGI}
        onBoshqaHisob={() => setVaraq(true)}
        onSummaOzgartir={() => summagaFokus(maydon.current)}
      />
      <PulDavrTanlov
        qiymat={davr}
        onChange={setDavr}
        partiyalar={PARTIYALAR}
        bugun="2024-03-15"
        barchasi
        kulrang
      />
      <PulGuruhKarta style={{ flexDirection: "row", gap: 24, paddingVertical: 12 }}>
        <PulJamiUstun yorliq="Olinadi" tiyin={jamilar[0]!} olcham={pulJamiOlchami(jamilar)} />
        <PulJamiUstun yorliq="Beriladi" tiyin={jamilar[1]!} olcham={pulJamiOlchami(jamilar)} />
      </PulGuruhKarta>
      <View>
        <PulRoyxatQatori
          birinchi
          yuqori
          chap={<IkonkaPlitka id="purchase.bag" />}
          sarlavha="Qoʻqon parrandachilik birlashmasi"
          izoh="3 kun kechikdi"
          izohXavf
          xavf
          son="12 345 678"
          ostida={{ korinish: <KichikNishon matn="Avans" ton="axborot" />, matn: "Avans" }}
          onPress={() => {}}
        />
        <PulRoyxatQatori past chap={<IkonkaPlitka id="purchase.bag" />} sarlavha="Yem zavodi" son="500 000" />
      </View>
      <PulGuruhKarta style={{ flexDirection: "row", flexWrap: "wrap", gap: 8, paddingVertical: 12 }}>
        {XARAJAT_GLIFLARI.map((glif) => (
          <ToifaIkonkasi key={glif} templateKey={glif} />
        ))}
        <ToifaIkonkasi templateKey={null} ikonka="bird" otaKalit="expense.rent" />
        <ToifaIkonkasi templateKey={null} ikonka="yoq-bunday" />
      </PulGuruhKarta>
      <PulTanlov
        korinadi={varaq}
        sarlavha="Qayerdan"
        variantlar={HISOBLAR.map((h) => hisobVariant(h, qoldiqIzohi(h.qoldiqTiyin, KESH_YANGI)))}
        tanlangan={hisobId}
        onTanla={(id) => {
          // Stores the account before closing the sheet; both land in the same render, and the
          // local check then runs against the new choice.
          setHisobId(id);
          setVaraq(false);
        }}
        onYop={() => setVaraq(false)}
      />
    </PulFormaSahifa>
  );
}
