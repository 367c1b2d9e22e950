import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { RasmManbai } from "@/data/photos/rasmOlish";
import type { NavbatFiltri } from "@/queue/kunlik";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import type { TanlovVarianti } from "@/ui/kit/oynaTurlari";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import type { Belgi } from "@/ui/kit/turlar";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { Pastsarlavha } from "@/ui/page/Pastsarlavha";
import { Sahifa } from "@/ui/page/Sahifa";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { forma, oraliq, radius } from "@/ui/theme/tokenlar";
import { IzohQatori, type IzohQatoriProps } from "./IzohQatori";
import { MeyorChizigi } from "./MeyorChizigi";
import type { MeyorQatori } from "./meyorQatori";
import type { IzohFoto } from "./useIzohFoto";

export interface AvtoNatija {
  ikonka: Belgi;
  sarlavha: string;
  pastSatr?: string;
  qiymat: string;
  /** Below zero: drawn as a danger. */
  minus?: boolean;
}

export interface BittaQiymatProps {
  sarlavha: string;
  /** Before the title's right end. */
  oxiri?: ReactNode;
  pastSatr: string;
  tablar?: ReactNode;
  /** What the day has so far. */
  jami: { ikonka: Belgi; sarlavha: string; qiymat: string } | null;
  meyor: MeyorQatori | null;
  /** Above the field. */
  tepa?: ReactNode;
  /** With another key the field and the note begin anew. */
  maydonKaliti?: string;
  maydon: {
    sarlavha: string;
    tushuntirish?: string;
    belgi?: Belgi;
    birlik?: string;
    kasr: number;
    qiymat: string;
    onChange: (matn: string) => void;
    xato?: string | null;
    onKalkPress?: () => void;
    maslahat?: string | null;
  };
  /** Between the field and the note. */
  children?: ReactNode;
  izoh: IzohQatoriProps;
  natija: AvtoNatija | null;
  tarix?: ReactNode;
  /** In place of `tarix`, for a history of years: a long list, which draws the form above its rows. */
  royxat?: (forma: ReactNode) => ReactNode;
  oynalar?: ReactNode;
  /** Warns of records of this day that still wait on the phone. */
  navbat?: NavbatFiltri;
  cta: {
    matn: string;
    ochiq: boolean;
    yuklanmoqda: boolean;
    onPress: () => void;
    xato?: string | null;
    ogoh?: string | null;
  };
}

/** The page of every daily entry that is one number. It computes nothing: the entry hands in what it shows. */
export function BittaQiymatSahifa(p: BittaQiymatProps) {
  const { u } = useTema();
  const { maslahat, ...maydon } = p.maydon;
  const boshi = { ichki: true, sarlavha: p.sarlavha, oxiri: p.oxiri, cta: <Pastki {...p} /> };
  const ichi = (
    <>
      {p.tablar}
      {p.jami && <Jami {...p.jami} />}
      {p.meyor && <MeyorChizigi {...p.meyor} />}
      {p.tepa}
      <View key={p.maydonKaliti} style={uslub.maydonlar}>
        <View>
          <SonMaydon {...maydon} majburiy />
          {maslahat ? <Text style={[u.izoh, uslub.maslahat]}>{maslahat}</Text> : null}
        </View>
        {p.children}
        <IzohQatori {...p.izoh} />
      </View>
      {p.natija && <Natija {...p.natija} />}
    </>
  );
  const oynalar = (
    <>
      {p.izoh.foto && <RasmManbaOynasi {...p.izoh.foto} />}
      {p.oynalar}
    </>
  );
  if (p.royxat)
    return (
      <Sahifa {...boshi} scroll={false}>
        <Pastsarlavha matn={p.pastSatr} />
        {p.royxat(<View style={uslub.maydonlar}>{ichi}</View>)}
        {oynalar}
      </Sahifa>
    );
  return (
    <Sahifa {...boshi} oddiyScroll>
      <Pastsarlavha matn={p.pastSatr} />
      {ichi}
      {p.tarix}
      {oynalar}
    </Sahifa>
  );
}

function Pastki({ cta, navbat }: Pick<BittaQiymatProps, "cta" | "navbat">) {
  const xato = cta.xato ?? cta.ogoh;
  return (
    <View style={uslub.pastki}>
      {xato ? <XabarQatori turi="xato" matn={xato} /> : navbat && <KunlikNavbatOgoh filtr={navbat} />}
      <AsosiyTugma matn={cta.matn} ochiq={cta.ochiq} yuklanmoqda={cta.yuklanmoqda} onPress={cta.onPress} />
    </View>
  );
}

function Jami({ ikonka, sarlavha, qiymat }: NonNullable<BittaQiymatProps["jami"]>) {
  const { u } = useTema();
  return (
    <View accessible accessibilityLabel={`${sarlavha}: ${qiymat}`} style={[u.qator, uslub.jami]}>
      <BelgiChiz belgi={ikonka} olcham={20} />
      <Text style={[u.matn, uslub.qisiladi]}>
        {sarlavha}: <Text style={uslub.qalin}>{qiymat}</Text>
      </Text>
    </View>
  );
}

function Natija({ ikonka, sarlavha, pastSatr, qiymat, minus = false }: AvtoNatija) {
  const { r, u } = useTema();
  const rang = minus ? r.yomon : r.matn;
  return (
    <View
      accessible
      accessibilityLabel={`${sarlavha}${pastSatr ? `, ${pastSatr}` : ""}: ${qiymat}${minus ? ", minus" : ""}`}
      style={[u.qator, uslub.natija, { backgroundColor: minus ? r.yomonYumshoq : r.oraliqFon }]}
    >
      <BelgiChiz belgi={ikonka} olcham={32} />
      <View style={uslub.natijaChap}>
        <Text style={u.matn}>{sarlavha}</Text>
        {pastSatr ? (
          <Text {...BITTA_QATOR} style={[uslub.qalin, uslub.kichik, { color: r.matn }]}>
            {pastSatr}
          </Text>
        ) : null}
        <Text style={[u.izoh, uslub.kichik]}>o'zi hisoblanadi</Text>
      </View>
      <View style={uslub.natijaOng}>
        <Text {...BITTA_QATOR} style={[uslub.qalin, uslub.katta, { color: rang }]}>
          {qiymat}
        </Text>
        {minus && <Text style={[uslub.kichik, { color: rang }]}>minus</Text>}
      </View>
    </View>
  );
}

const MANBALAR: (TanlovVarianti & { id: RasmManbai })[] = [
  { id: "kamera", matn: "Rasmga olish", izoh: "kamera — hozir suratga olish", belgi: "media.image" },
  { id: "galereya", matn: "Galereyadan tanlash", izoh: "telefondagi rasmlardan", belgi: "media.image" },
];

function RasmManbaOynasi({ manbaOyna, ol, yopish }: IzohFoto) {
  return (
    <TanlovOynasi
      korinadi={manbaOyna}
      sarlavha="Rasm qo'shish"
      variantlar={MANBALAR}
      tanlangan={null}
      onTanla={(id) => void ol(id as RasmManbai)}
      onYop={yopish}
    />
  );
}

const uslub = StyleSheet.create({
  maydonlar: { gap: forma.maydonOraliq },
  maslahat: { fontSize: 12, marginTop: oraliq.xs },
  pastki: { gap: oraliq.sm },
  jami: { gap: oraliq.sm, marginTop: -oraliq.xs },
  qisiladi: { flexShrink: 1 },
  qalin: { fontWeight: "700" },
  kichik: { fontSize: 12 },
  katta: { fontSize: 18 },
  natija: { gap: oraliq.md, padding: oraliq.md, borderRadius: radius.lg },
  natijaChap: { flex: 1 },
  natijaOng: { alignItems: "flex-end", maxWidth: "50%" },
});
