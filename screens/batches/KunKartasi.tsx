/*
 * Explains the cost of one live bird on a chosen day of a batch. KunKartasi passes the day numbers
 * to the strip, finds the chosen day's record and its breakdown, and hands them to a price card, a
 * short summary and a collapsible calculation. The chosen day belongs to the parent and changes
 * through onTanla, while the two open flags live here. Amounts arrive in tiyin and are formatted
 * just before display.
 */
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { sonMatn } from "@/domain/core/son";
import type { TannarxKuni } from "@/domain/trade/partiyaPuli";
import {
  bugungiXarajat,
  hisobPulMatni,
  hodisaTeglari,
  type KunTafsiloti,
  kunTafsiloti,
  yangidanEskiga,
} from "@/domain/trade/pulKunlari";
import { PulYoqKarta } from "@/ui/batchMoney/PulBolimi";
import { Glif } from "@/ui/kit/Glif";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq } from "@/ui/theme/tokenlar";
import { KunTasmasi } from "./KunTasmasi";
import { Ajratgich, HisobQatori, kunSanasi, Narx, Teg } from "./kunQismlari";
import { XarajatTafsilotiOynasi } from "./XarajatTafsilotiOynasi";

interface Props {
  kunlar: readonly TannarxKuni[];
  kun: number;
  bugun: number | null;
  onTanla: (kun: number) => void;
}

/** How the cost of one live bird came about on the chosen day. */
export function KunKartasi({ kunlar, kun, bugun, onTanla }: Props) {
  // Both flags sit above the day's content, so choosing another day does not reset them: an
  // unfolded calculation stays unfolded and shows the new day's figures.
  const [xarajatOchiq, setXarajatOchiq] = useState(false);
  const [hisobOchiq, setHisobOchiq] = useState(false);
  // The strip runs in the opposite order to what yangidanEskiga returns. reverse() works in place,
  // so that function has to hand back an array of its own and not the kunlar prop.
  const tartibli = yangidanEskiga(kunlar).reverse();
  // The day's record and its breakdown are looked up separately, and both must exist for the cards
  // to show. Otherwise the no-money card takes their place below the strip, which stays usable for
  // picking another day.
  const q = tartibli.find((x) => x.kun === kun);
  const tafsilot = kunTafsiloti(kunlar, kun);
  // Shared by the summary row and the matching row of the calculation, so both open the same
  // window. That window gets the day's record while open and null while closed.
  const xarajatniOch = () => setXarajatOchiq(true);
  return (
    <View style={uslub.ustun}>
      <KunTasmasi kunlar={tartibli.map((x) => x.kun)} kun={kun} bugun={bugun} onTanla={onTanla} />
      {q && tafsilot ? (
        <>
          <NarxKartasi q={q} sana={kunSanasi(q, bugun)} />
          <Karta>
            <HisobQatori nom="Tirik jo'ja" qiymat={`${sonMatn(q.tirik)} ta`} />
            <Ajratgich />
            <HisobQatori
              nom="Bugungi xarajat"
              qiymat={hisobPulMatni(bugungiXarajat(q))}
              onInfo={xarajatniOch}
            />
            <Ajratgich />
            <HisobQatori nom="Chiqqanlar olib ketdi" qiymat={hisobPulMatni(q.chiqdiTiyin)} />
          </Karta>
          <HisobTafsiloti
            t={tafsilot}
            ochiq={hisobOchiq}
            onBos={() => setHisobOchiq(!hisobOchiq)}
            onInfo={xarajatniOch}
          />
          <XarajatTafsilotiOynasi q={xarajatOchiq ? q : null} onYop={() => setXarajatOchiq(false)} />
        </>
      ) : (
        <PulYoqKarta />
      )}
    </View>
  );
}

function NarxKartasi({ q, sana }: { q: TannarxKuni; sana: string }) {
  const { r, u } = useTema();
  // Tags are keyed by tur, so a kind of event may occur once per day in this list; two entries of
  // one kind would clash. With no events the wrapping row is left out, so it adds no empty gap to
  // the card.
  const teglar = hodisaTeglari(q.hodisa);
  return (
    <Karta style={uslub.narx}>
      <View>
        <Text style={u.izoh}>{`${q.kun}-kunda 1 tirik jo'ja`}</Text>
        <Text style={u.izoh}>{sana}</Text>
      </View>
      <Narx katta tiyin={q.tannarxTiyin} taxminiy={q.taxminiy} />
      {q.taxminiy && (
        <Text style={[uslub.taxminiy, { color: r.pulAmber }]}>taxminiy · qaydlar to'liq emas</Text>
      )}
      {teglar.length > 0 && (
        <View style={uslub.teglar}>
          {teglar.map(({ tur, son, fel }) => (
            <Teg
              key={tur}
              katta
              tur={tur}
              matn={`${tur === "soyildi" ? "✓ " : ""}shu kuni ${sonMatn(son)} ta ${fel}`}
            />
          ))}
        </View>
      )}
    </Karta>
  );
}

interface TafsilotProps {
  t: KunTafsiloti;
  ochiq: boolean;
  onBos: () => void;
  onInfo: () => void;
}

/**
 * Prints the calculation top to bottom as a sum: cost up to yesterday, plus today's, plus or minus
 * the carried amount, minus what left and what was lost, gives the day's end total, which is then
 * divided by the live birds. Nothing is computed here; the results come ready in t. The sign
 * stands in the row's label, so a kochirmaTiyin of -500 is negated and shown as 500 under the
 * minus label, 500 is shown under the plus label, and 0 shows neither row.
 */
function HisobTafsiloti({ t, ochiq, onBos, onInfo }: TafsilotProps) {
  const { r, u } = useTema();
  return (
    <Karta style={uslub.tafsilot}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={ochiq}
        onPress={onBos}
        style={({ pressed }) => [uslub.tugma, pressed && u.bosilgan]}
      >
        <Text style={[u.matnQalin, uslub.tugmaMatni]}>Hisob tafsiloti</Text>
        <Glif nom={ochiq ? "chevron-up" : "chevron-down"} olcham={24} rang={r.matn2} />
      </Pressable>
      {ochiq && (
        <>
          <Ajratgich />
          <HisobQatori nom="Kechagacha umumiy xarajat" qiymat={hisobPulMatni(t.kechagachaTiyin)} />
          <HisobQatori nom="+ Bugungi xarajat" qiymat={hisobPulMatni(t.bugungiTiyin)} onInfo={onInfo} />
          {t.kochirmaTiyin > 0 && (
            <HisobQatori nom="+ Keyin kelgan xarajat" qiymat={hisobPulMatni(t.kochirmaTiyin)} />
          )}
          {t.kochirmaTiyin < 0 && (
            <HisobQatori nom="− Oxirgi chiqim kuniga o'tkazildi" qiymat={hisobPulMatni(-t.kochirmaTiyin)} />
          )}
          <HisobQatori nom="− Chiqqanlar olib ketdi" qiymat={hisobPulMatni(t.chiqdiTiyin)} />
          {t.yoqotishTiyin !== 0 && (
            <HisobQatori nom="− Nobud yo'qotishi" qiymat={hisobPulMatni(t.yoqotishTiyin)} />
          )}
          <Ajratgich />
          <HisobQatori qalin nom="= Kun oxiridagi umumiy xarajat" qiymat={hisobPulMatni(t.kunOxiriTiyin)} />
          <HisobQatori nom="÷ Tirik jo'ja" qiymat={`${sonMatn(t.tirik)} ta`} />
          <Ajratgich />
          <HisobQatori qalin nom="= Jo'janing oxirgi tannarxi" qiymat={hisobPulMatni(t.tannarxTiyin)} />
        </>
      )}
    </Karta>
  );
}

/**
 * The breakdown card drops its vertical padding, so when folded its height comes from the header
 * button, which keeps the minimum press height.
 */
const uslub = StyleSheet.create({
  ustun: { gap: oraliq.md },
  narx: { gap: oraliq.xs, alignItems: "flex-start" },
  taxminiy: { fontSize: 14, fontWeight: "600" },
  teglar: { flexDirection: "row", flexWrap: "wrap", gap: oraliq.sm, marginTop: oraliq.xs },
  tafsilot: { paddingVertical: 0 },
  tugma: { flexDirection: "row", alignItems: "center", minHeight: ENG_KICHIK_BOSISH },
  tugmaMatni: { flex: 1 },
});
