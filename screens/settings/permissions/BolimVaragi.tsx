import { ScrollView, StyleSheet, View } from "react-native";
import {
  katakAlmashtir,
  katakBerishMumkin,
  katakHolati,
  type RuxsatAmali,
  type RuxsatBolimi,
  yoqilganAmallarSoni,
} from "@/access/matritsa";
import {
  cheklanganMatni,
  cheklanganSoni,
  JUFT_YORLIQ,
  type MatritsaQatori,
  ruxsatQatorlari,
} from "@/access/ruxsatQatorlari";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { Info } from "@/ui/kit/Info";
import { guruhQatorJoyi } from "@/ui/kit/olchamlar";
import { Varaq } from "@/ui/kit/Varaq";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { KalitUlagich, TafsilotBelgisi } from "./kalitTugmalari";

export interface KatakHolatlari {
  kalitlar: readonly string[];
  /** Null where row bans aren't edited. */
  taqiq: readonly string[] | null;
  /** The keys of the user who edits: nobody switches a cell of which he lacks one. */
  aktyorda: readonly string[];
  tahrirMumkin: boolean;
}

interface Props extends KatakHolatlari {
  bolim: RuxsatBolimi;
  fermaMatn?: string;
  /** What the last press changed in other sections. */
  bogliqlikIzohi: string | null;
  onKalitlar: (kalitlar: string[]) => void;
  onTafsilot: (amal: string) => void;
  onYop: () => void;
}

/** The switches of one section. */
export function BolimVaragi(props: Props) {
  const { bolim, fermaMatn, kalitlar, tahrirMumkin, bogliqlikIzohi, onKalitlar, onTafsilot, onYop } = props;
  const { u } = useTema();
  const sozlamami = bolim.kalit === "sozlamalar";
  const soni = yoqilganAmallarSoni(kalitlar, bolim.kalit);
  const xulosa = sozlamami
    ? "Faqat vakolatli xodimlarga bering."
    : soni === 0
      ? "Hozircha ruxsat berilmagan."
      : `${soni} ta amal yoqilgan.`;
  return (
    <Varaq
      katta
      korinadi
      onYop={onYop}
      sarlavha={bolim.nom}
      ostki={["Ruxsat sozlamalari", !sozlamami && fermaMatn].filter(Boolean).join(" · ")}
      cta={<AsosiyTugma matn="Tayyor" onPress={onYop} />}
    >
      <ScrollView style={uslub.royxat} contentContainerStyle={uslub.ichi}>
        <GuruhKarta>
          {ruxsatQatorlari(bolim.amallar).map((q, i) => (
            <Qator
              key={q.tur === "juft" ? q.juft : q.amal.amal}
              {...props}
              q={q}
              birinchi={i === 0}
              onTafsilot={onTafsilot}
              onAlmashtir={(amal, yoqilsin) =>
                onKalitlar(katakAlmashtir(kalitlar, bolim.kalit, amal, yoqilsin))
              }
            />
          ))}
        </GuruhKarta>
        <Text style={u.izoh}>{xulosa}</Text>
        {bogliqlikIzohi && <Info matn={bogliqlikIzohi} />}
        {!tahrirMumkin && (
          <Text style={u.izoh}>Ruxsatlarni o'zgartirish uchun «Ruxsatlarni boshqarish» huquqi kerak.</Text>
        )}
      </ScrollView>
    </Varaq>
  );
}

interface QatorProps extends KatakHolatlari {
  bolim: RuxsatBolimi;
  q: MatritsaQatori;
  birinchi: boolean;
  onTafsilot: (amal: string) => void;
  onAlmashtir: (amal: string, yoqilsin: boolean) => void;
}

function Qator({ q, birinchi, onTafsilot, onAlmashtir, ...katak }: QatorProps) {
  const { r, u } = useTema();
  const { bolim, kalitlar, taqiq } = katak;
  const juftmi = q.tur === "juft";
  const amal = juftmi ? q.tahrir : q.amal;
  const nom = juftmi ? q.juft : amal.nom;
  const cheklangan = cheklanganSoni(
    bolim.kalit,
    juftmi ? [q.tahrir.amal, q.bekor.amal] : amal.amal,
    kalitlar,
    taqiq,
  );
  const ulagich = (a: RuxsatAmali) => <Katak {...katak} amal={a} onAlmashtir={onAlmashtir} />;
  return (
    <View
      style={[
        guruhQatorJoyi,
        uslub.qator,
        !birinchi && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: r.chiziq },
      ]}
    >
      <View style={uslub.matnlar}>
        <Text numberOfLines={2} style={u.matnQalin}>
          {nom}
        </Text>
        <Text style={u.izoh}>{amal.izoh}</Text>
        {cheklangan > 0 && <CheklanganNishon soni={cheklangan} />}
      </View>
      {(juftmi || amal.kalitlar.length > 0) && (
        <TafsilotBelgisi nom={nom} urgu={cheklangan > 0} onPress={() => onTafsilot(amal.amal)} />
      )}
      {juftmi ? (
        <>
          <Ustun yorliq={JUFT_YORLIQ.tahrir}>{ulagich(q.tahrir)}</Ustun>
          <Ustun yorliq={JUFT_YORLIQ.bekor}>{ulagich(q.bekor)}</Ustun>
        </>
      ) : (
        ulagich(amal)
      )}
    </View>
  );
}

interface KatakProps extends KatakHolatlari {
  bolim: RuxsatBolimi;
  amal: RuxsatAmali;
  onAlmashtir: (amal: string, yoqilsin: boolean) => void;
}

function Katak({ bolim, amal, kalitlar, aktyorda, tahrirMumkin, onAlmashtir }: KatakProps) {
  const holat = katakHolati(kalitlar, bolim.kalit, amal.amal);
  return (
    <KalitUlagich
      yorliq={amal.nom}
      yoqiq={holat === "bor" || holat === "qisman"}
      nofaol={!tahrirMumkin || holat === "amalsiz" || !katakBerishMumkin(aktyorda, bolim.kalit, amal.amal)}
      onChange={(yoqilsin) => onAlmashtir(amal.amal, yoqilsin)}
    />
  );
}

function Ustun({ yorliq, children }: { yorliq: string; children: React.ReactNode }) {
  const { u } = useTema();
  return (
    <View style={uslub.ustun}>
      <Text style={[u.izoh, uslub.ustunNomi]}>{yorliq}</Text>
      {children}
    </View>
  );
}

function CheklanganNishon({ soni }: { soni: number }) {
  const { r } = useTema();
  return (
    <View style={[uslub.nishon, { backgroundColor: r.ogohYumshoq }]}>
      <Text style={[uslub.nishonMatni, { color: r.ogohMatn }]}>{cheklanganMatni(soni)}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  royxat: { flexGrow: 0, flexShrink: 1 },
  ichi: { gap: oraliq.md },
  qator: { gap: oraliq.sm, paddingHorizontal: oraliq.md },
  matnlar: { flex: 1, minWidth: 0 },
  ustun: { alignItems: "center", gap: oraliq.xs },
  ustunNomi: { fontSize: 12 },
  nishon: {
    alignSelf: "flex-start",
    marginTop: oraliq.xs,
    paddingHorizontal: oraliq.sm,
    paddingVertical: 2,
    borderRadius: radius.toliq,
  },
  nishonMatni: { fontSize: 13, fontWeight: "600" },
});
