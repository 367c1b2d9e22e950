/*
 * Corrects a recorded movement of money in one of two ways: voiding it with a reason, or moving on
 * to a form that enters the difference. The movement is loaded first, and its data together with
 * the user's permission decides which way is offered by default. Voiding passes through a check of
 * the reason, then a confirmation sheet, then the request. The other way ends in a payment form,
 * or in a placeholder page when no form fits. The choice, the reason and the sheet's state all
 * live in the main component, and the smaller ones only draw what they are given.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { BekorTasiriJavobi, PulHarakatTafsiloti } from "@/data/money/javoblar";
import { harakatYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { BEKOR_SABAB_MAX, bekorSababiXatosi } from "@/domain/trade/bekor";
import { pulSom } from "@/domain/trade/summa";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulRadioQator } from "@/ui/money/PulRadioQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { tasirRangi, tasirTonu } from "@/ui/money/tasirTonu";
import { pulV2O, pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { OrqagaTugma } from "@/ui/nav/OrqagaTugma";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { bekorHolati } from "./bekorHolati";
import { bekorJumlasi, tasirA11y, tasirMatni, tasirQatorlari } from "./bekorTasiri";

/**
 * "BEKOR" voids the document, "YANGI" leaves it alone and enters the difference separately.
 */
type Usul = "BEKOR" | "YANGI";

/** The form that takes the difference; null where there is none. */
function farqFormasi({
  kontragent: k,
  turi,
  hisob,
  manzilHisob,
}: PulHarakatTafsiloti): EkranMarshruti | null {
  // A movement without a counterparty, or one between two accounts, has no form to go to.
  if (!k || manzilHisob) return null;
  // The direction must match the kind of counterparty: money in from "m" opens `tolov`, money out
  // to "t" opens `pulBerish`. The reverse pairs, such as "m" with an outgoing movement, fall
  // through to null.
  if (k.kind === "m" && turi === "KIRIM") return { nom: "tolov", mijozId: k.id, hisobId: hisob.id };
  if (k.kind === "t" && turi === "CHIQIM") return { nom: "pulBerish", supplierId: k.id, hisobId: hisob.id };
  return null;
}

/** Voids a movement of money, or leads to the form that corrects it. */
export function PulTuzatish({ id }: { id: string }) {
  const yuklash = useOziniYuklash<PulHarakatTafsiloti>(harakatYoli(id));
  const { orqaga, almashtir } = useNavAmallar();
  const { api } = useSessiya();
  const ruxsat = useQator("moliya.bekor:bekor");
  const { band, xato, setXato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  // Null means that the user has not picked yet; the method in force is worked out below as
  // `usul`.
  const [tanlangan, setTanlangan] = useJoyHolati<Usul | null>("usul", null);
  const [sababMatni, setSababMatni] = useJoyHolati("sabab", "");
  // Set by the first try to go on, so that an untouched field is not marked as wrong.
  const [tekshirildi, setTekshirildi] = useState(false);
  const [tasdiq, setTasdiq] = useState(false);
  // Set when the difference has no form; the placeholder then takes the place of the whole page.
  const [formasiz, setFormasiz] = useState(false);

  const h = yuklash.data;
  // The document's number names it, or its plain name when it has none. While nothing is loaded
  // this stays empty and the header shows no subtitle.
  const nomi = h && `${h.raqam ?? h.nom} • ${pulSom(h.summaTiyin)}`;
  const sarlavha = (
    <PulFormaSarlavha sarlavha="Hujjatni tuzatish" ostSarlavha={nomi} bekor={{ onPress: orqaga }} />
  );
  // The hooks all stand above this return, because React needs them called in the same order on
  // each render. Below it `h` is certain to be there.
  if (!h)
    return (
      <PulSahifa sarlavha={sarlavha}>
        <YuklashTanasi {...yuklashHolati(yuklash)} />
      </PulSahifa>
    );
  // This swaps the view without navigating, so the chosen method and the typed reason are still
  // here after going back.
  if (formasiz) return <Formasiz nom={h.nom} onOrtga={() => setFormasiz(false)} />;

  const holat = bekorHolati(h, ruxsat);
  // Permission alone is not enough: without `bekorTasiri` there is no effect to show the user
  // before voiding, so the option stays closed.
  const mumkin = holat.mumkin && h.bekorTasiri != null;
  // The default is derived and not stored, so it follows fresh data until the user picks. A
  // movement that can be voided starts on "BEKOR", any other on "YANGI".
  const usul = tanlangan ?? (mumkin ? "BEKOR" : "YANGI");
  const sabab = sababMatni.trim();
  // Once the check is on, the error is worked out anew on each render, so it goes away as soon as
  // the text becomes valid.
  const sababXatosi = tekshirildi ? bekorSababiXatosi(sababMatni) : null;

  // Handles the main button for both methods. "YANGI" leaves at once and never touches the reason;
  // "BEKOR" sends nothing yet and only opens the sheet, whose confirm button calls `bekorQil`.
  const davom = () => {
    if (usul === "YANGI") {
      const forma = farqFormasi(h);
      return forma ? almashtir(forma) : setFormasiz(true);
    }
    // This has to come before the early return below, or a bad reason would stop the user without
    // a message.
    setTekshirildi(true);
    if (bekorSababiXatosi(sababMatni) != null) return;
    // An error left from an earlier attempt would otherwise show in the newly opened sheet.
    setXato(null);
    // An answer that got lost may come back as a voided document: the sheet must stay all the same
    setTanlangan("BEKOR");
    setTasdiq(true);
  };
  // Sends the void. On success the returned details replace the loaded ones before the sheet
  // closes and the page goes back. On failure `keyin` is not reached, so the sheet stays open and
  // shows `xato`.
  const bekorQil = () => {
    // Path and body are built once, so what `yoz` is told about and what `api` sends cannot
    // differ. The reason goes out trimmed.
    const [yol, tana] = [`${harakatYoli(id)}/bekor`, { sabab }];
    // The `kalit` that `yoz` hands over must be passed on to the request.
    return yoz({ yol, tana }, (kalit) => api<{ tafsilot: PulHarakatTafsiloti }>("POST", yol, tana, kalit), {
      keyin: ({ tafsilot }) => {
        yuklash.ornat(tafsilot);
        setTasdiq(false);
        orqaga();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Bekor qilingan", qisqa: h.raqam ?? h.nom }),
    });
  };

  // The main button stays closed for a void while the details come from the cache; entering a
  // difference is not held back by that. The sheet stands outside the branch on `usul`, with
  // `tasdiq` alone deciding whether it shows, so a change of method does not remove it.
  return (
    <PulSahifa
      sarlavha={sarlavha}
      cta={
        <PulCta
          matn={usul === "BEKOR" ? "Tuzatishni tasdiqlash" : "Davom etish"}
          navbatsiz={usul === "BEKOR" ? "bekor" : undefined}
          // What the void undoes is shown as the server knows it now
          ochiq={usul === "YANGI" || !yuklash.keshdan}
          band={band}
          onPress={davom}
        />
      }
    >
      <PulGuruhSarlavha tur="bolim" matn="Tuzatish usuli" />
      <PulGuruhKarta>
        <PulRadioQator
          birinchi
          matn="Bekor qilib, qayta kiritish"
          tanlangan={usul === "BEKOR"}
          ochiq={mumkin}
          izoh={mumkin ? null : holat.sabab}
          onPress={() => setTanlangan("BEKOR")}
        />
        <PulRadioQator
          matn="Yangi tuzatish kiritish"
          tanlangan={usul === "YANGI"}
          onPress={() => setTanlangan("YANGI")}
        />
      </PulGuruhKarta>
      {usul === "BEKOR" && h.bekorTasiri ? (
        <>
          <Tasir nom={h.nom} t={h.bekorTasiri} />
          <Sabab matn={sababMatni} onChange={setSababMatni} xato={sababXatosi} />
        </>
      ) : (
        <PulOgohQator ton="info" matn="Asl hujjat oʻzgarmaydi — farq yangi hujjat bilan kiritiladi." />
      )}
      <Izoh matn="Asl hujjat va tuzatish tarixi saqlanadi." />
      <TasdiqOynasi
        korinadi={tasdiq}
        xavfli
        amal="Hujjatni bekor qilish"
        qatorlar={[
          { belgi: "doc.outline", sarlavha: "Hujjat", qiymat: nomi ?? "" },
          { belgi: "note.chat", sarlavha: "Sabab", qiymat: sabab },
        ]}
        tasdiqMatni="Bekor qilish"
        bekorMatni="Ortga"
        xato={xato}
        onTasdiq={bekorQil}
        onBekor={() => setTasdiq(false)}
      />
    </PulSahifa>
  );
}

/** Everything that the void undoes. */
function Tasir({ nom, t }: { nom: string; t: BekorTasiriJavobi }) {
  // The theme colours are passed on to `tasirRangi`, which needs them next to the tone to colour
  // each amount.
  const { r } = useTema();
  return (
    <>
      <PulOgohQator ikonka="alert-circle-outline" matn={bekorJumlasi(nom, t)} />
      {t.qoldiqManfiy && <PulOgohQator ikonka="warning-outline" matn="Hisob qoldigʻi manfiy boʻladi" />}
      <PulGuruhKarta>
        {tasirQatorlari(t).map((q, i) => (
          <PulQatorForma
            key={q.kalit}
            birinchi={i === 0}
            ikonka={q.ikonka}
            yorliq={q.yorliq}
            qiymat={tasirMatni(q.tiyin)}
            qiymatRang={tasirRangi(tasirTonu(q.tur, q.tiyin), r)}
            a11y={tasirA11y(q)}
          />
        ))}
      </PulGuruhKarta>
    </>
  );
}

/**
 * Holds no text itself: the value and its setter come from `PulTuzatish`, which also checks it.
 * The input stops at `BEKOR_SABAB_MAX` characters, and an error both colours the border and adds a
 * line below.
 */
function Sabab(s: { matn: string; onChange: (matn: string) => void; xato: string | null }) {
  const { r } = useTema();
  return (
    <View style={uslub.sabab}>
      <Text style={[pulV2Shrift.qatorQalin, { color: r.pulMatn }]}>
        Sabab <Text style={{ color: r.pulUrguMatn }}>*</Text>
      </Text>
      <TextInput
        multiline
        accessibilityLabel="Sabab, majburiy"
        placeholder="Masalan: summa notoʻgʻri kiritilgan"
        maxLength={BEKOR_SABAB_MAX}
        value={s.matn}
        onChangeText={s.onChange}
        style={[
          pulV2Shrift.qator,
          uslub.maydon,
          { color: r.pulMatn, backgroundColor: r.karta, borderColor: s.xato ? r.yomon : r.pulMaydonChiziq },
        ]}
      />
      {s.xato && <Text style={[pulV2Shrift.izoh, { color: r.yomon }]}>{s.xato}</Text>}
    </View>
  );
}

function Izoh({ matn }: { matn: string }) {
  const { r } = useTema();
  return <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{matn}</Text>;
}

/** In place of the form, for a movement whose difference has none. */
function Formasiz({ nom, onOrtga }: { nom: string; onOrtga: () => void }) {
  // The back button calls `onOrtga`, which clears a flag in `PulTuzatish`; it must not navigate,
  // or the user would leave the correction altogether.
  return (
    <View style={uslub.toliq}>
      <View style={uslub.ortga}>
        <OrqagaTugma tur="orqa" matn="Tuzatish" onPress={onOrtga} />
      </View>
      <KeyingiBosqich
        qurilmagan
        sarlavha="Yangi tuzatish kiritish"
        bandlar={[
          `«${nom}» uchun farq hujjati formasi`,
          "Tuzatish asl hujjatga bogʻlanadi (tarixda koʻrinadi)",
        ]}
      />
    </View>
  );
}

const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  ortga: { flexDirection: "row", paddingHorizontal: pulV2O.chet, paddingTop: 8 },
  sabab: { gap: 6 },
  maydon: { minHeight: 88, borderWidth: 1, borderRadius: 12, padding: 12, textAlignVertical: "top" },
});
