import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import type { KursBoshlashTanasi } from "@/data/water/javoblar";
import { kursJamiKun } from "@/domain/core/kursVaqti";
import { DOZA_ASOSLARI, kursDoriBirligi } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { SoatVaraq } from "@/ui/forms/SoatVaraq";
import { TanlovChip } from "@/ui/forms/TanlovChip";
import { Ulagich } from "@/ui/forms/Ulagich";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { KursKalendar } from "./KursKalendar";
import {
  boshKunQoy,
  doriTanla,
  type KursFormasi,
  type KursShabloni,
  kursFormaHolati,
  kursFormasi,
  type OmborDorisi,
} from "./kursFormasi";
import { dozaMaydonBirligi, KURS_TURI_CHIPLARI, omborNomiMosmi } from "./matnlar";
import { kursRangi } from "./ranglar";
import { SuvCta } from "./SuvEkran";
import { Kiritish, Qator } from "./SuvMaydoni";
import { Tomchi } from "./Tomchi";
import { sanaKalitQisqa } from "./vaqtMatnlari";

interface Props {
  korinadi: boolean;
  onYop: () => void;
  bugun: SanaKalit;
  /** The server's time as the sheet opens. */
  hozir: number;
  poda: boolean;
  /** Colours of the courses in the water. */
  bandRanglar: readonly string[];
  /** Null while they load: they stand in the middle of the form, and would push the rest of it away. */
  dorilar: readonly OmborDorisi[] | null;
  shablon: KursShabloni | null;
  onBoshla: (tana: KursBoshlashTanasi) => void;
  band: boolean;
  xato: string | null;
}

/** Under this name the page keeps what was typed while the sheet is open; whoever closes it lets go of it. */
export const KURS_FORMASI = "kurs";

/** Starts an additive: what, how much, from when to when. Each showing begins anew. */
export function KursQoshishVaragi(props: Props) {
  return (
    <Varaq korinadi={props.korinadi} onYop={props.onYop} katta sarlavha="Suvga qo'shimcha">
      {props.dorilar ? (
        <Ichi {...props} dorilar={props.dorilar} />
      ) : (
        <YuklashTanasi baland xato={null} qayta={() => {}} />
      )}
    </Varaq>
  );
}

type Ochiq = "bosh" | "cheklov" | "soat" | null;

type IchiProps = Props & { dorilar: readonly OmborDorisi[] };

function Ichi({ bugun, hozir, poda, bandRanglar, dorilar, shablon, onBoshla, band, xato }: IchiProps) {
  const { r, rejim } = useTema();
  const [f, setF] = useJoyHolati(KURS_FORMASI, () => kursFormasi(shablon, bugun, hozir));
  const [oy, setOy] = useState(bugun.slice(0, 7));
  const [ochiq, setOchiq] = useState<Ochiq>(null);
  const ozgar = (yangi: Partial<KursFormasi>) => setF((eski) => ({ ...eski, ...yangi }));
  const almash = (nima: Ochiq) => setOchiq((eski) => (eski === nima ? null : nima));
  const h = kursFormaHolati(f, bandRanglar);
  const kalendar = { oy, onOy: setOy, bugun, tus: kursRangi(rejim, h.rang), ixcham: true };
  const kunSoni = h.tugaydi == null ? null : kursJamiKun({ bosh: h.boshlandi, oxir: h.tugaydi });

  return (
    <>
      <KlaviaturaScroll showsVerticalScrollIndicator={false} contentContainerStyle={uslub.mazmun}>
        <Turlar tanlangan={f.turi} onTanla={(turi) => ozgar({ turi })} />
        <Nomi f={f} setF={setF} dorilar={dorilar} />
        <SegmentTanlov
          variantlar={DOZA_ASOSLARI.filter((a) => !poda || a.kalit !== "KG")}
          tanlangan={f.asos}
          onTanla={(asos) => ozgar({ asos, ...(asos === "KG" && { birlik: "g" }) })}
        />
        <Doza f={f} ozgar={ozgar} />
        {h.dozaXatosi && <Text style={[suvQator("inter", 14), { color: r.yomonMatn }]}>{h.dozaXatosi}</Text>}
        <Qator nom="Boshlandi">
          <Qiymat
            nom="Boshlanish kuni"
            matn={`${f.boshKun === bugun ? "Bugun, " : ""}${sanaKalitQisqa(f.boshKun)}`}
            onPress={() => almash("bosh")}
          />
          <Qiymat nom="Boshlanish soati" matn={f.soat} onPress={() => almash("soat")} />
        </Qator>
        {ochiq === "bosh" && (
          <KursKalendar
            {...kalendar}
            bosh={f.boshKun}
            oxir={null}
            onKun={(sana) => {
              if (sana > bugun) return;
              setF((eski) => boshKunQoy(eski, sana));
              setOchiq(null);
            }}
          />
        )}
        <Qator nom="Tugash muddati">
          <Ulagich qiymat={f.tugashi} onChange={(tugashi) => ozgar({ tugashi })} yorliq="Tugash muddati" />
        </Qator>
        {f.tugashi && (
          <View>
            <KursKalendar
              {...kalendar}
              bosh={f.boshKun}
              oxir={f.oxirKun}
              engErta={f.boshKun}
              onKun={(sana) => sana > f.boshKun && ozgar({ oxirKun: sana })}
            />
            <View style={uslub.muddat}>
              <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>
                {`${sanaKalitQisqa(f.oxirKun)}, ${f.soat} gacha`}
              </Text>
              <Text style={[suvQator("inter", 14), uslub.qalin, { color: r.matn }]}>
                {kunSoni == null ? "—" : `${kunSoni} kun`}
              </Text>
            </View>
          </View>
        )}
        <Qator nom="Sotuv cheklovi">
          <Qiymat
            nom="Sotuv cheklovi"
            matn={f.cheklov ? `${sanaKalitQisqa(f.cheklov)} gacha ›` : "Kiritish ›"}
            onPress={() => almash("cheklov")}
          />
        </Qator>
        {ochiq === "cheklov" && (
          <View>
            <KursKalendar
              {...kalendar}
              bosh={f.cheklov}
              oxir={null}
              engErta={f.boshKun}
              onKun={(cheklov) => {
                ozgar({ cheklov });
                setOchiq(null);
              }}
            />
            {f.cheklov && (
              <Qiymat
                matn="Cheklovsiz"
                onPress={() => {
                  ozgar({ cheklov: null });
                  setOchiq(null);
                }}
              />
            )}
          </View>
        )}
      </KlaviaturaScroll>
      <View style={uslub.past}>
        {xato != null && <XabarQatori turi="xato" matn={xato} />}
        <SuvCta
          varaqda
          matn="Boshlash"
          ochiq={h.tana != null}
          yuklanmoqda={band}
          onPress={() => h.tana && onBoshla(h.tana)}
        />
      </View>
      <SoatVaraq
        korinadi={ochiq === "soat"}
        qiymat={f.soat}
        onTanla={(soat) => ozgar({ soat })}
        onYop={() => setOchiq(null)}
      />
    </>
  );
}

function Turlar({
  tanlangan,
  onTanla,
}: {
  tanlangan: KursFormasi["turi"];
  onTanla: (turi: KursFormasi["turi"]) => void;
}) {
  const { r, u, rejim } = useTema();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={uslub.yol}
      contentContainerStyle={uslub.chiplar}
    >
      {KURS_TURI_CHIPLARI.map(({ kalit, nom, rang }) => {
        const shu = kalit === tanlangan;
        const tus = kursRangi(rejim, rang);
        return (
          <Pressable
            key={kalit}
            accessibilityRole="button"
            accessibilityLabel={nom}
            aria-selected={shu}
            hitSlop={{ top: KENGAYTMA, bottom: KENGAYTMA }}
            onPress={() => onTanla(kalit)}
            style={({ pressed }) => [
              uslub.chip,
              { backgroundColor: shu ? tus.y : r.karta, borderColor: shu ? tus.c : r.chiziq },
              pressed && u.bosilgan,
            ]}
          >
            {kalit !== "BOSHQA" && <Tomchi rang={tus.c} olcham={15} />}
            <Text style={[suvQator("inter", 15), uslub.qalin, { color: r.matn }]}>{nom}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

interface NomProps {
  f: KursFormasi;
  setF: (ozgarish: (eski: KursFormasi) => KursFormasi) => void;
  dorilar: readonly OmborDorisi[];
}

/** The name, which may come from the medicines in stock. */
function Nomi({ f, setF, dorilar }: NomProps) {
  const { r } = useTema();
  const yaroqli = f.turi === "DORI" ? dorilar.filter((d) => kursDoriBirligi(d.birlik) != null) : [];
  const chip = KURS_TURI_CHIPLARI.find((c) => c.kalit === f.turi)!;
  const mos = f.dori
    ? null
    : omborNomiMosmi(
        f.nom,
        yaroqli.map((d) => d.nom),
      );
  return (
    <>
      <Qator nom="Nomi">
        <Kiritish
          nom="Nomi"
          qiymat={f.nom}
          placeholder={f.turi === "BOSHQA" ? "Nomini yozing" : chip.nom}
          onChange={(nom) => setF((eski) => ({ ...eski, nom, dori: null }))}
          keng
        />
      </Qator>
      {yaroqli.length > 0 && (
        <View style={uslub.dorilar}>
          {yaroqli.map((dori) => (
            <TanlovChip
              key={dori.id}
              matn={dori.nom}
              label={`Ombordan: ${dori.nom}`}
              tanlangan={f.dori?.id === dori.id}
              onPress={() => setF((eski) => doriTanla(eski, dori))}
            />
          ))}
        </View>
      )}
      {mos && (
        <Text style={[suvQator("inter", 14), { color: r.ogohMatn }]}>
          {`Ombordagi ${mos} — ombordan tanlaysizmi?`}
        </Text>
      )}
      {f.dori && (
        <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>
          {`Ombordan: ${f.dori.nom} — har suv yozuvida zaxiradan chiqadi`}
        </Text>
      )}
    </>
  );
}

function Doza({ f, ozgar }: { f: KursFormasi; ozgar: (yangi: Partial<KursFormasi>) => void }) {
  const { r } = useTema();
  const birlik = dozaMaydonBirligi(f.asos, f.birlik);
  return (
    <Qator nom="Doza">
      <Kiritish nom="Doza" son qiymat={f.doza} onChange={(doza) => ozgar({ doza })} />
      {f.asos === "KG" ? (
        <>
          <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>{birlik}</Text>
          <Kiritish nom="Preparat kuchi" son qiymat={f.kuch} onChange={(kuch) => ozgar({ kuch })} />
          <Text style={[suvQator("inter", 15), { color: r.matn2 }]}>%</Text>
        </>
      ) : (
        <Qiymat
          nom={`Birlik: ${birlik}, almashtirish`}
          matn={birlik}
          onPress={() => ozgar({ birlik: f.birlik === "g" ? "ml" : "g" })}
        />
      )}
    </Qator>
  );
}

function Qiymat({ nom, matn, onPress }: { nom?: string; matn: string; onPress: () => void }) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={nom ?? matn}
      onPress={onPress}
      style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
    >
      <Text style={[suvQator("inter", 16), uslub.qalin, { color: r.urguMatn }]}>{matn}</Text>
    </Pressable>
  );
}

const CHIP_H = 44;
const KENGAYTMA = (ENG_KICHIK_BOSISH - CHIP_H) / 2;

const uslub = StyleSheet.create({
  mazmun: { gap: oraliq.sm, paddingBottom: oraliq.sm },
  yol: { marginVertical: -KENGAYTMA },
  // A strip that scrolls takes no touch outside itself
  chiplar: { gap: oraliq.sm, paddingVertical: KENGAYTMA },
  chip: {
    minHeight: CHIP_H,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: radius.toliq,
  },
  dorilar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm },
  tugma: {
    minHeight: ENG_KICHIK_BOSISH,
    minWidth: ENG_KICHIK_BOSISH,
    alignItems: "center",
    justifyContent: "center",
  },
  muddat: { flexDirection: "row", justifyContent: "space-between", paddingTop: oraliq.sm },
  qalin: { fontWeight: "600" },
  past: { gap: oraliq.sm, paddingTop: oraliq.sm },
});
