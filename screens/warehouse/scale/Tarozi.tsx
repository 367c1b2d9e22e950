import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { oldindanOqi } from "@/data/cache/asos";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { Yol } from "@/data/cache/yuklashTuri";
import { useSessiya } from "@/data/session/turlar";
import type { SoyishTafsiloti, TortishKonteksti, TortishYozuvi } from "@/data/slaughter/javoblar";
import { miqdorMatn } from "@/domain/core/miqdor";
import { GOSHT_MAHSULOTLARI, mingdanKgMatn, tortishlarJami } from "@/domain/core/soyish";
import {
  ifodaMatni,
  TAROZI_BOSH,
  type TaroziHolati,
  type TaroziMaydoni,
  type TaroziNatijasi,
  type TaroziUsuli,
  taraAyirmasi,
  taroziBos,
  taroziKeyingisi,
  taroziNatijasi,
  taroziUsulQoy,
} from "@/domain/core/tarozi";
import { Tablar } from "@/ui/forms/Tablar";
import { Ikonka } from "@/ui/icons/Ikonka";
import { ElonMatni } from "@/ui/kit/ElonMatni";
import { Glif } from "@/ui/kit/Glif";
import { Nishon } from "@/ui/kit/Nishon";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { TaroziKlaviaturasi } from "./TaroziKlaviaturasi";
import { TortishlarRoyxati } from "./TortishlarRoyxati";
import { useTortishQoshish } from "./useTortishQoshish";

const SARLAVHA = "Tarozi kalkulyatori";
const USULLAR = [
  { kalit: "BRUTTO_TARA", nom: "Brutto − tara" },
  { kalit: "SOF", nom: "Sof vazn" },
] as const satisfies readonly { kalit: TaroziUsuli; nom: string }[];

export interface TaroziProps {
  ctx: TortishKonteksti;
  /** A key of `GOSHT_MAHSULOTLARI`. */
  mahsulot: string;
}

type Javob = Pick<SoyishTafsiloti, "tortishlar"> & Partial<SoyishTafsiloti>;

/** Weighs one meat part, crate by crate. Every weighing is on the server at once; whoever opened this reads it there. */
export function Tarozi({ ctx, mahsulot }: TaroziProps) {
  const savdo = ctx.kontekst === "SAVDO";
  const yol: Yol<Javob> = savdo ? `/tortish/savdo/${ctx.qoralamaId}` : `/soyish/${ctx.slaughterId}`;
  const yuklash = useOziniYuklash(yol);
  const { api } = useSessiya();
  const [royxatda, setRoyxatda] = useState(false);
  const [h, setH] = useJoyHolati("tarozi", TAROZI_BOSH);
  const { data: javob, qayta } = yuklash;
  const shuniki = (x: Javob | null) => x?.tortishlar.filter((t) => t.mahsulot === mahsulot) ?? [];
  const tortishlar = shuniki(javob);
  // Outlives the look at the list: a weighing whose answer was lost is not added twice
  const qoshish = useTortishQoshish({
    manba: { ...ctx, mahsulot },
    h,
    tortishlar,
    // A stored copy of the list may lack older ones
    yangilari: async () => (yuklash.keshdan ? shuniki(await oldindanOqi(api, yol)) : tortishlar),
    qayta,
    onQoshildi: () => {
      setH(taroziKeyingisi);
      setRoyxatda(true);
    },
  });
  if (!javob)
    return (
      <Yuklash sarlavha={SARLAVHA} sahifa={{ ixcham: true, brendsiz: true }} {...yuklashHolati(yuklash)} />
    );

  const manba = savdo ? "Savdo" : [javob.kod, javob.partiyaKod].filter(Boolean).join(" · ");
  const umumiy = {
    nom: `${manba} · ${GOSHT_MAHSULOTLARI.find((m) => m.kalit === mahsulot)?.nom ?? mahsulot}`,
    tortishlar,
    // A confirmed slaughter is only read
    yoziladi: savdo || javob.holat === "QORALAMA",
  };
  const yana = () => {
    qoshish.boshqaYozuv();
    setRoyxatda(false);
  };
  if (royxatda) return <TortishlarRoyxati {...umumiy} savdo={savdo} qayta={qayta} onYana={yana} />;
  return <Kalkulyator {...umumiy} h={h} setH={setH} qoshish={qoshish} onRoyxat={() => setRoyxatda(true)} />;
}

interface KalkulyatorProps {
  nom: string;
  tortishlar: readonly TortishYozuvi[];
  yoziladi: boolean;
  h: TaroziHolati;
  setH: (yangi: (h: TaroziHolati) => TaroziHolati) => void;
  qoshish: ReturnType<typeof useTortishQoshish>;
  onRoyxat: () => void;
}

function Kalkulyator({ nom, tortishlar, yoziladi, h, setH, qoshish, onRoyxat }: KalkulyatorProps) {
  const { r, u } = useTema();
  const natija = taroziNatijasi(h);
  const { ming, soni } = tortishlarJami(tortishlar);
  const maydon = (kalit: TaroziMaydoni, sarlavha: string) => (
    <Maydon
      nom={sarlavha}
      matn={h.matn[kalit]}
      faol={h.maydon === kalit}
      onPress={() => setH((hozir) => ({ ...hozir, maydon: kalit, almashtir: true }))}
    />
  );

  return (
    <Sahifa
      ichki
      ixcham
      brendsiz
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={qoshish.xato}
          matn="Tortishni qo'shish"
          ikonka="plus"
          navbatsiz="tortish"
          ochiq={yoziladi && h.hisoblandi && natija.tana != null}
          yuklanmoqda={qoshish.band}
          onPress={qoshish.qosh}
        />
      }
    >
      <View style={[u.karta, u.qator, uslub.manba]}>
        <Ikonka id="warehouse.accent" olcham={28} />
        <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.keng]}>
          {nom}
        </Text>
        <Nishon turi="axborot" matn="Qo'lda kiritish" />
      </View>
      {!yoziladi && <XabarQatori turi="xato" matn="So'yish tasdiqlangan — tortishlar o'qish rejimida." />}
      <Tablar
        yumshoq
        variantlar={USULLAR}
        tanlangan={h.usul}
        onTanla={(usul) => setH((hozir) => taroziUsulQoy(hozir, usul))}
      />
      {h.usul === "SOF" ? (
        maydon("sof", "Sof")
      ) : (
        <View style={uslub.juft}>
          {maydon("brutto", "Brutto")}
          {maydon("tara", "Tara")}
        </View>
      )}
      <Natija h={h} natija={natija} />
      <TaroziKlaviaturasi onBos={(tugma) => setH((hozir) => taroziBos(hozir, tugma))} />
      <View style={[u.qator, uslub.maslahat]}>
        <Glif nom="information-outline" olcham={16} rang={r.matn2} />
        <Text style={[u.izoh, uslub.maslahatMatni]}>
          «=» hisoblaydi · «Qo'shish» saqlaydi · «−» taraga o'tadi
        </Text>
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={onRoyxat}
        style={({ pressed }) => [u.karta, u.qator, uslub.oldingi, pressed && u.bosilgan]}
      >
        <Text style={[u.matn, uslub.keng]}>{`Oldingi ${soni} tortish`}</Text>
        <Text style={u.matnQalin}>{`${miqdorMatn(ming / 1000)} kg`}</Text>
        <Glif nom="chevron-right" olcham={22} rang={r.matn2} />
      </Pressable>
    </Sahifa>
  );
}

interface MaydonProps {
  nom: string;
  matn: string;
  faol: boolean;
  onPress: () => void;
}

function Maydon({ nom, matn, faol, onPress }: MaydonProps) {
  const { r, u } = useTema();
  const qiymat = matn === "" ? "kiritilmagan" : ifodaMatni(matn);
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={`${nom}: ${qiymat} kg`}
      aria-selected={faol}
      onPress={onPress}
      style={[
        u.qator,
        uslub.maydon,
        { backgroundColor: r.karta, borderColor: faol ? r.urgu : r.chiziq },
        faol && uslub.faol,
      ]}
    >
      <Text style={u.matn}>{nom}</Text>
      <Text {...BITTA_QATOR} style={[u.matnQalin, uslub.qiymat, matn === "" && { color: r.matn2 }]}>
        {qiymat}
      </Text>
      <Text style={u.izoh}>kg</Text>
    </Pressable>
  );
}

function Natija({ h, natija }: { h: TaroziHolati; natija: TaroziNatijasi }) {
  const { r, u } = useTema();
  const [brutto, tara, sof] = [h.matn.brutto, taraAyirmasi(h.matn.tara), h.matn.sof].map(
    (m) => ifodaMatni(m) || "…",
  );
  const tayyor = h.hisoblandi && natija.tana != null && natija.sofMing != null;
  const izoh = natija.ifodaXatosi ?? (h.hisoblandi ? natija.vaznXatosi : "«=» bosing — natija hisoblanadi");
  return (
    <View aria-live="polite" style={[uslub.natija, { backgroundColor: r.urguYumshoq }]}>
      <Text {...BITTA_QATOR} style={[u.matn, uslub.ongda]}>
        {h.usul === "SOF" ? `${sof} =` : `${brutto} − ${tara} =`}
      </Text>
      {tayyor ? (
        <Text {...BITTA_QATOR} style={[u.kattaRaqam, uslub.ongda]}>
          {`${mingdanKgMatn(natija.sofMing!).replace(".", ",")} kg`}
        </Text>
      ) : (
        <ElonMatni
          matn={izoh}
          style={[uslub.ongda, uslub.izoh, natija.ifodaXatosi != null && { color: r.yomon }]}
        />
      )}
    </View>
  );
}

const uslub = StyleSheet.create({
  keng: { flex: 1 },
  juft: { gap: oraliq.sm },
  manba: { gap: oraliq.sm, minHeight: ENG_KICHIK_BOSISH, paddingVertical: oraliq.xs },
  maydon: {
    minHeight: ENG_KICHIK_BOSISH,
    gap: oraliq.sm,
    paddingHorizontal: oraliq.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  faol: { borderWidth: 2 },
  qiymat: { flex: 1, textAlign: "right" },
  natija: {
    minHeight: 72,
    justifyContent: "center",
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderRadius: radius.md,
  },
  ongda: { textAlign: "right" },
  izoh: { fontSize: 15 },
  maslahat: { justifyContent: "center", gap: oraliq.xs },
  maslahatMatni: { flexShrink: 1 },
  oldingi: { gap: oraliq.sm, minHeight: ENG_KICHIK_BOSISH },
});
