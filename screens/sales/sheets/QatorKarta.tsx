import { memo } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SavdoMalumotnomasi } from "@/data/sales/javoblar";
import { qatorManbasi } from "@/data/sales/sheets/varaqHisobi";
import { tabQatori } from "@/data/sales/sheets/yangiQator";
import type { XojalikBirligi } from "@/data/today/javoblar";
import { mingMatn } from "@/domain/trade/ombor";
import { qatorHisobi } from "@/domain/trade/qatorHisobi";
import { type GoshtQismi, savdoFoizQoyiladimi } from "@/domain/trade/savdo";
import { birlik as birlikMatni, kasrOl, TUR_NOMI } from "@/domain/trade/savdoBirligi";
import {
  kirimsizgaOtkaz,
  kirimsizmi,
  type SavdoManbasi,
  type SavdoQatori,
} from "@/domain/trade/savdoManbasi";
import {
  amaldagiQator,
  foizKgMatn,
  qatorFoizi,
  qismNomi,
  type SavdoTabi,
  tanlanganTab,
} from "@/domain/trade/savdoQatori";
import { matnTiyin } from "@/domain/trade/savdoTanasi";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Glif } from "@/ui/kit/Glif";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { useFormaOlcham } from "@/ui/page/zichlik";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { QISM_BELGI, TIRIK_BELGI } from "@/ui/trade/belgilar";
import { QatorJamiBloki } from "../jamilar";
import { Izohli } from "./Izohli";
import { KirimsizBlok, type KunBoshi } from "./KirimsizBlok";
import { ManbaTanlovi } from "./ManbaTanlovi";
import { FoizMaydoni, type MaydonAmallari, NarxMaydoni, QatorMaydoni } from "./QatorMaydonlari";
import { QatorQoshTugmasi } from "./QatorQoshTugmasi";
import { TurQoshChipi } from "./TurQoshChipi";

/** The heads that a calculator can count. */
export type BoshMaydoni = "miqdor" | "soyilganBosh";

/** What a card asks of its form; a line is named by its key. */
export interface QatorAmallari extends MaydonAmallari {
  /** Another tab was chosen: the line starts anew. */
  almashtir: (kalit: string, yangi: SavdoQatori) => void;
  ochir: (kalit: string) => void;
  qosh: () => void;
  qism: (kalit: string) => void;
  kalk: (kalit: string) => void;
  boshKalk: (kalit: string, maydon: BoshMaydoni) => void;
  turQosh: (kalit: string) => void;
  turMenyu: (tab: SavdoTabi) => void;
}

interface Props {
  i: number;
  /** As stored; what goes without saying is filled in here. */
  qator: SavdoQatori;
  d: SavdoMalumotnomasi;
  birlik: XojalikBirligi | null;
  joriyPartiya: { id: string; kod: string } | null;
  /** The batch that a sent line took its slaughtered birds from. */
  sotuvdagiPartiya?: string | null;
  tablar: readonly (SavdoTabi & { uzoqBosiladi?: boolean })[];
  amallar: QatorAmallari;
  /** Without a frame and a heading, for a sale of one thing. */
  tekis: boolean;
  /** Offers another line after this one. */
  qoshiladi: boolean;
  ochiriladi: boolean;
  /** May add kinds of goods. */
  turQoshiladi: boolean;
  kunBoshi: KunBoshi;
}

const NARX_BIRLIKLARI = [
  { id: "KG", matn: "kg" },
  { id: "BOSH", matn: "bosh" },
];

function mavjudMatni(manba: SavdoManbasi, nomli: boolean): string {
  const soni = manba.boshMing == null ? "Ma'lumot yo'q" : `${mingMatn(manba.boshMing)} ${manba.izoh}`;
  return nomli ? `${manba.nom} · sotishga mavjud: ${soni}` : `Sotishga mavjud: ${soni}`;
}

/**
 * The line as it counts. A hook, though it uses none: what a hook gives is settled for the compiler, and so a key
 * draws again only the fields of the card that it changes.
 */
function useQatorHisobi({ qator, d, birlik }: Pick<Props, "qator" | "d" | "birlik">) {
  const q = amaldagiQator(qator, d.manbalar, birlik);
  const manba = qatorManbasi(q, d.manbalar);
  const hisob = qatorHisobi(q, manba);
  const foizli = savdoFoizQoyiladimi(q.turi, q.narxBirligi);
  return {
    q,
    manba,
    hisob,
    foizli,
    foiz: foizli ? qatorFoizi(hisob.summa, q.chegirmaFoiz, hisob.kgMing) : null,
    kirimsizi: hisob.rezervXato == null ? null : kirimsizgaOtkaz(q, d.manbalar),
  };
}

function Karta(props: Props) {
  const { i, d, joriyPartiya, tablar, amallar, tekis } = props;
  const { r, u } = useTema();
  const { maydonOraliq } = useFormaOlcham();
  const { manbalar } = d;
  const { q, manba, hisob, foizli, foiz, kirimsizi } = useQatorHisobi(props);
  const { kalit, turi } = q;
  const tirik = turi === "TIRIK";
  const gosht = turi === "GOSHT";
  const qism = manba?.qism ?? q.qism ?? "GOSHT";
  const tab = turi === "MAHSULOT" ? tablar.find((t) => t.kalit === q.manbaId) : undefined;
  const mahsulotBirligi = manba?.birlik ?? tab?.birlik;
  // Empty for goods that were removed meanwhile
  const birlikNomi = birlikMatni(turi, mahsulotBirligi);
  const narxBirligi = tirik ? (q.narxBirligi === "BOSH" ? "bosh" : "kg") : birlikNomi;
  const nom = gosht
    ? qismNomi(qism)
    : (manba && turi === "MAHSULOT" && manba.nom) || tab?.nom || TUR_NOMI[turi];
  const ozgar = (farq: Partial<SavdoQatori>) => amallar.ozgar(kalit, farq);

  return (
    <View
      style={[
        { gap: maydonOraliq },
        !tekis && [uslub.karta, { backgroundColor: r.karta, borderColor: r.chiziq }],
      ]}
    >
      {!tekis && (
        <View style={u.qator}>
          <Text accessibilityRole="header" style={[u.matnQalin, uslub.nom]}>{`${i + 1}-qator · ${nom}`}</Text>
          {props.qoshiladi && <QatorQoshTugmasi matn="Qator" onPress={amallar.qosh} />}
          {props.ochiriladi && (
            <Pressable
              accessibilityRole="button"
              aria-label={`${i + 1}-qatorni o'chirish`}
              onPress={() => amallar.ochir(kalit)}
              style={({ pressed }) => [uslub.ochir, pressed && u.bosilgan]}
            >
              <Glif nom="trash-can-outline" olcham={22} rang={r.yomon} />
            </Pressable>
          )}
        </View>
      )}
      <Tablar
        yumshoq
        variantlar={tablar}
        tanlangan={tanlanganTab(tablar, turi, q.qism, q.manbaId)}
        onTanla={(tanlangan) => {
          const yangi = tablar.find((t) => t.kalit === tanlangan);
          if (yangi) amallar.almashtir(kalit, tabQatori(yangi, manbalar));
        }}
        onUzoq={(bosilgan) => {
          const uzoq = tablar.find((t) => t.kalit === bosilgan);
          if (uzoq) amallar.turMenyu(uzoq);
        }}
        oxiri={props.turQoshiladi && <TurQoshChipi onPress={() => amallar.turQosh(kalit)} />}
      />
      <ManbaTanlovi q={q} manba={manba} manbalar={manbalar} onTanla={(manbaId) => ozgar({ manbaId })} />
      <Izohli izoh={manba && !kirimsizmi(manba) && turi !== "MAHSULOT" && mavjudMatni(manba, tirik || gosht)}>
        <QatorMaydoni
          sarlavha={tirik ? "Sotiladigan bosh" : birlikNomi ? `Miqdor (${birlikNomi})` : "Miqdor"}
          majburiy
          musbat
          belgi={tirik ? TIRIK_BELGI : gosht ? QISM_BELGI[qism as GoshtQismi] : undefined}
          onBelgiPress={tirik || gosht ? () => amallar.qism(kalit) : undefined}
          belgiYorliq="Tovuq qismini tanlash"
          onKalkPress={
            gosht ? () => amallar.kalk(kalit) : tirik ? () => amallar.boshKalk(kalit, "miqdor") : undefined
          }
          birlik={birlikNomi}
          kasr={birlikNomi ? kasrOl(turi, mahsulotBirligi) : 3}
          amallar={amallar}
          kalit={kalit}
          maydon="miqdor"
          xato={hisob.rezervXato}
        />
      </Izohli>
      {kirimsizi && (
        <MatnTugma
          matn="Kirimsiz sotish →"
          yorliq="Kirimsiz sotish — manbani kirimsizga almashtirish, kg saqlanadi"
          onPress={() => ozgar({ manbaId: kirimsizi.manbaId })}
        />
      )}
      {gosht && manba && kirimsizmi(manba) && (
        <KirimsizBlok
          q={q}
          m={manba}
          manbalar={manbalar}
          joriyPartiya={joriyPartiya}
          sotuvdagiPartiya={props.sotuvdagiPartiya}
          kunBoshi={props.kunBoshi}
          onOzgar={ozgar}
          onKalkPress={() => amallar.boshKalk(kalit, "soyilganBosh")}
        />
      )}
      {tirik && (
        <>
          <QatorMaydoni
            sarlavha="Tirik vazn (kg)"
            majburiy={q.narxBirligi === "KG"}
            musbat={q.narxBirligi === "KG"}
            belgi="weight.scale"
            birlik="kg"
            kasr={3}
            amallar={amallar}
            kalit={kalit}
            maydon="vazn"
            onKalkPress={() => amallar.kalk(kalit)}
          />
          <TanlovMaydon
            sarlavha="Narxlash birligi"
            majburiy
            belgi="nav.list"
            variantlar={NARX_BIRLIKLARI}
            tanlangan={q.narxBirligi}
            onTanla={(tanlangan) => ozgar({ narxBirligi: tanlangan as SavdoQatori["narxBirligi"] })}
          />
        </>
      )}
      <NarxMaydoni tirik={tirik} birlik={narxBirligi} amallar={amallar} kalit={kalit} xato={hisob.narxXato} />
      {foizli && (
        <FoizMaydoni
          amallar={amallar}
          kalit={kalit}
          izoh={foiz && foizKgMatn(foiz, matnTiyin(q.narx))}
          xato={foiz?.xato}
        />
      )}
      {hisob.summa != null && <QatorJamiBloki summa={hisob.summa} foizMatn={q.chegirmaFoiz} f={foiz} />}
    </View>
  );
}

/**
 * One line of a sale. Remembered by hand: a key typed into one of fifty lines must not draw the others, and the
 * compiler keeps a list only as a whole.
 */
export const QatorKarta = memo(Karta);

const uslub = StyleSheet.create({
  karta: { padding: oraliq.md, borderWidth: 1, borderRadius: radius.lg },
  nom: { flex: 1 },
  ochir: {
    width: ENG_KICHIK_BOSISH,
    height: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
    marginRight: -oraliq.sm,
  },
});
