/*
 * Shows the sheet in which a new course is filled in and sent off. The typed values live in one
 * form object kept under KURS_FORMASI, while the month in view and the open picker are plain local
 * state. On each render kursFormaHolati derives the dose error, the colour, the end and the
 * request body from that object, so no derived value has to be kept in step by hand. The button
 * hands the body to onBoshla; sending it, the busy flag and the error text belong to the parent.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { KursBoshlashTanasi } from "@/data/water/javoblar";
import { kursJamiKun } from "@/domain/core/kursVaqti";
import { DOZA_ASOSLARI } from "@/domain/core/suvKursi";
import type { SanaKalit } from "@/domain/core/turlar";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { SoatVaraq } from "@/ui/forms/SoatVaraq";
import { Ulagich } from "@/ui/forms/Ulagich";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { KursKalendar } from "./KursKalendar";
import {
  boshKunQoy,
  type KursFormasi,
  type KursShabloni,
  kursFormaHolati,
  kursFormasi,
  type OmborDorisi,
} from "./kursFormasi";
import { Doza, Nomi, Qiymat, Turlar } from "./kursMaydonlari";
import { kursRangi } from "./ranglar";
import { SuvCta } from "./SuvEkran";
import { Qator } from "./SuvMaydoni";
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
/** And under this one, whether it is open. */
export const KURS_VARAGI = "kurs varag'i";

/** Starts an additive: what, how much, from when to when. Each showing begins anew. */
export function KursQoshishVaragi(props: Props) {
  // The form mounts once the medicines have arrived, so its starting values are not worked out
  // while the list is still null. Passing dorilar again after the spread gives Ichi the type
  // without null.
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

/**
 * One value for the three pickers, so opening one closes another. The end date's calendar is not
 * among them: it stays in view as long as the end switch is on.
 */
type Ochiq = "bosh" | "cheklov" | "soat" | null;

type IchiProps = Props & { dorilar: readonly OmborDorisi[] };

/**
 * In poda mode the KG basis is left out of the choices. Choosing KG also sets the unit to g in the
 * same update, so the basis and its unit change together.
 */
function Ichi({ bugun, hozir, poda, bandRanglar, dorilar, shablon, onBoshla, band, xato }: IchiProps) {
  const { r, rejim } = useTema();
  // The function builds the first form from the template, today and the server's time. Later
  // changes to those props do not by themselves rewrite what has been typed.
  const [f, setF] = useJoyHolati(KURS_FORMASI, () => kursFormasi(shablon, bugun, hozir));
  // The first seven characters of the day key are its month: 2025-03-14 gives 2025-03.
  const [oy, setOy] = useState(bugun.slice(0, 7));
  const [ochiq, setOchiq] = useState<Ochiq>(null);
  // Merges into the latest form and not the one of this render, so two changes made in quick
  // succession both survive.
  const ozgar = (yangi: Partial<KursFormasi>) => setF((eski) => ({ ...eski, ...yangi }));
  // A second press on the same field closes its picker; a press on another switches over.
  const almash = (nima: Ochiq) => setOchiq((eski) => (eski === nima ? null : nima));
  // Its tana is null as long as the form can't be sent. That disables the button below, and the
  // press handler tests it again before calling onBoshla.
  const h = kursFormaHolati(f, bandRanglar);
  // Shared by the start, end and restriction calendars. They have one month between them, so
  // turning the page in one also moves the month the next one opens on.
  const kalendar = { oy, onOy: setOy, bugun, tus: kursRangi(rejim, h.rang), ixcham: true };
  // Counted from the derived start and end rather than from the raw fields; without an end it is
  // null and the sheet shows a dash.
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
              // A day after today is ignored and the calendar stays open. Day keys compare as
              // plain strings, which puts them in date order because year, month and day stand in
              // that sequence. The end calendar compares the same way and takes only days later
              // than the start day, so the start day itself is refused there.
              if (sana > bugun) return;
              // Unlike the other fields, the start day goes through boshKunQoy, which receives the
              // whole form and returns a whole one. Don't replace it with a patch of boshKun
              // alone.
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
                // Any day the calendar hands over is taken as it is; the lower bound is the
                // engErta passed above.
                ozgar({ cheklov });
                setOchiq(null);
              }}
            />
            {f.cheklov && (
              <Qiymat
                matn="Cheklovsiz"
                onPress={() => {
                  // Null stands for no restriction: the field then offers to enter one, and this
                  // button disappears.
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

const uslub = StyleSheet.create({
  mazmun: { gap: oraliq.sm, paddingBottom: oraliq.sm },
  muddat: { flexDirection: "row", justifyContent: "space-between", paddingTop: oraliq.sm },
  qalin: { fontWeight: "600" },
  past: { gap: oraliq.sm, paddingTop: oraliq.sm },
});
