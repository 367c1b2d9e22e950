/*
 * Shows a form for moving birds out of a batch and posts the transfer after a confirmation.
 * Kochirish waits for the batch view and the reference lists, then mounts Forma with both. Forma
 * keeps the typed texts, has kochirishHukmi turn them into numbers and a verdict, and opens the
 * confirm dialog when the form is complete. Only the dialog's confirm button runs kochir, which
 * sends the request and, on completion, closes the dialog, refreshes and navigates back.
 */
import { useState } from "react";
import { ROL_NOMLARI } from "@/access/ruxsat";
import type { KochirishTanasi, PartiyaKorinishi } from "@/data/batches/javoblar";
import { KUNLIK_YOL, OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { Malumotnoma } from "@/data/farms/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { jadvaldan } from "@/domain/core/jadval";
import { MINUS } from "@/domain/core/matn";
import { sonMatn } from "@/domain/core/son";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { SanaMaydon } from "@/ui/forms/SanaMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { useJoyHolati, useJoyKuni, useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { kochirishHukmi } from "./kochirishHukmi";

const SARLAVHA = "Podani ko'chirish";

/** Part of a batch's birds goes to another house. */
export function Kochirish({ batchId }: { batchId: string }) {
  const korinish = useOziniYuklash<PartiyaKorinishi>(
    KUNLIK_YOL.sarfOyna({ tur: "partiya", id: batchId }, null),
  );
  const malumotnoma = useYuklash<Malumotnoma>(OFLAYN_YOL.malumotnoma);
  const k = korinish.data;
  // Both loads must have data before Forma mounts, which is why Forma can read k and m without
  // null checks. Until then the loading page gets the combined state of the two.
  if (!k || !malumotnoma.data)
    return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(korinish, malumotnoma)} />;
  // The key ties the form to its batch: another batchId mounts a new Forma instead of reusing the
  // local state of the previous one.
  return <Forma key={batchId} batchId={batchId} k={k} m={malumotnoma.data} />;
}

interface FormaProps {
  batchId: string;
  k: PartiyaKorinishi;
  m: Malumotnoma;
}

function Forma({ batchId, k, m }: FormaProps) {
  const bugun = useBugunKun();
  const { api, men } = useSessiya();
  const { yangila } = useIlova();
  const { orqaga } = useNavAmallar();
  const { band, xato, setXato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  // Null until a day is picked; the date field and the request both fall back to bugun, so an
  // untouched form follows today's date.
  const [tanlanganKun, setTanlanganKun] = useJoyKuni();
  // The field values go through the navigation hooks, where each needs a name of its own, while
  // tasdiq is plain component state and starts closed on every mount.
  const [manzilRoomId, setManzilRoomId] = useJoyTanlovi<string | null>("manzilRoomId", null);
  const [boshMatni, setBoshMatni] = useJoyHolati("bosh", "");
  const [vaznMatni, setVaznMatni] = useJoyHolati("vazn", "");
  const [sababMatni, setSababMatni] = useJoyHolati("sabab", "");
  const [masulUserId, setMasulUserId] = useJoyTanlovi<string | null>("masulUserId", null);
  const [tasdiq, setTasdiq] = useState(false);

  const { partiya } = k;
  // Null stands for an unknown live count, either because the balance is absent or because the
  // count in it is. It is passed on as null rather than 0, which would claim that no birds are
  // left.
  const tirik = k.balans?.tirikBosh ?? null;
  const sabab = sababMatni.trim();
  // The fields hold text; the parsed bosh and vaznKg from here are what the request sends.
  // boshXatosi goes under the head count field, and tayyor is one of the conditions for the submit
  // button.
  const { bosh, vaznKg, boshXatosi, tayyor } = kochirishHukmi({
    bosh: boshMatni,
    vazn: vaznMatni,
    tirik,
  });
  // The batch's own house is left out, so it cannot be chosen as the destination.
  const xonalar = m.xonalar.filter((x) => x.id !== partiya.roomId);
  // The name is looked up in the filtered list. An id that is not in it gives an empty name, and
  // that keeps the submit button closed even though manzilRoomId is not null.
  const manzil = xonalar.find((x) => x.id === manzilRoomId)?.nom ?? "";
  const masul = m.odamlar.find((o) => o.id === masulUserId)?.ism ?? men?.foydalanuvchi.ism ?? "";
  const boshlar = sonMatn(bosh);

  // The path and body are built once per call and shared by the write record and the API call, so
  // the two cannot differ. The key that yoz supplies must be passed on to api with them.
  const kochir = () => {
    const yol = `/broyler/${batchId}/kochirish`;
    const sana = tanlanganKun ?? bugun;
    const tana: KochirishTanasi = { sana, manzilRoomId, bosh, vaznKg, sabab, masulUserId };
    return yoz({ yol, tana }, (kalit) => api("POST", yol, tana, kalit), {
      keyin: () => {
        // The dialog closes first and the app data is refreshed before the screen is left.
        setTasdiq(false);
        yangila();
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Ko'chirish", qiymat: `${boshlar} bosh` }),
    });
  };

  // The same xato has two places: under the submit button while the dialog is closed, and inside
  // the dialog while it is open, so it never shows twice. The submit button needs a passing
  // verdict, a known destination, a reason that is not just spaces, and a responsible person.
  // Weight is not marked as required.
  return (
    <Sahifa
      ichki
      oddiyScroll
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={tasdiq ? null : xato}
          matn="Ko'chirishni tasdiqlash"
          ikonka="swap-horizontal"
          ochiq={tayyor && manzil !== "" && sabab !== "" && masulUserId != null}
          yuklanmoqda={band}
          onPress={() => {
            // An error left from an earlier attempt would otherwise greet the user in the newly
            // opened dialog, which shows the same xato.
            setXato(null);
            setTasdiq(true);
          }}
        />
      }
    >
      <SanaMaydon
        sarlavha="Sana"
        majburiy
        qiymat={tanlanganKun ?? bugun}
        onChange={setTanlanganKun}
        engErta={partiya.boshlanganSana}
        engKech={bugun}
      />
      <OqishMaydon
        sarlavha="Manba"
        belgi="revavez.hen.hero"
        qiymat={`${partiya.kod} · ${partiya.xona ?? ""} · ${sonMatn(tirik)} tirik`}
      />
      <TanlovMaydon
        sarlavha="Manzil xona"
        majburiy
        belgi="expense.rent"
        variantlar={xonalar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={manzilRoomId}
        onTanla={setManzilRoomId}
      />
      <SonMaydon
        sarlavha="Ko'chiriladigan bosh"
        majburiy
        musbat
        belgi="chick"
        birlik="bosh"
        kasr={0}
        qiymat={boshMatni}
        onChange={setBoshMatni}
        xato={boshXatosi}
      />
      <SonMaydon
        sarlavha="Jami tirik vazn"
        belgi="weight.scale.reference"
        birlik="kg"
        kasr={3}
        qiymat={vaznMatni}
        onChange={setVaznMatni}
      />
      <MatnMaydon
        sarlavha="Sabab"
        majburiy
        belgi="expense.receipt.reference"
        qiymat={sababMatni}
        onChange={setSababMatni}
      />
      <TanlovMaydon
        sarlavha="Mas'ul"
        majburiy
        belgi="expense.salary"
        variantlar={m.odamlar.map(({ id, ism, rol }) => ({
          id,
          matn: ism,
          izoh: jadvaldan<string>(ROL_NOMLARI, rol) ?? rol,
        }))}
        tanlangan={masulUserId}
        onTanla={setMasulUserId}
      />
      <TasdiqOynasi
        korinadi={tasdiq}
        amal={SARLAVHA}
        qatorlar={[
          {
            belgi: "revavez.hen.hero",
            sarlavha: "Ta'sir",
            qiymat: `${partiya.kod}: ${MINUS}${boshlar} bosh → ${manzil}: +${boshlar} bosh`,
          },
          { belgi: "expense.receipt.reference", sarlavha: "Sabab", qiymat: sabab },
          { belgi: "expense.salary", sarlavha: "Mas'ul", qiymat: masul },
        ]}
        xato={xato}
        onTasdiq={kochir}
        onBekor={() => setTasdiq(false)}
      />
    </Sahifa>
  );
}
