/*
 * Draws a bottom sheet in which one item is picked from a list, with an optional search and up to
 * two action rows under the choices. The sheet passes its choices to an inner component that holds
 * the search text, and that one hands the text and its setter to the list, which keeps no state of
 * its own. The list filters the choices and draws either the rows or an empty state, and the
 * action rows end both. A press only calls the caller's handler, so the new choice shows once the
 * caller passes it back in `tanlangan`.
 */
import { type ReactNode, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { tanlovFiltri } from "@/domain/trade/tanlovFiltri";
import { OynaRoyxati } from "@/ui/kit/OynaRoyxati";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { PulQidiruv } from "./boshqaruv";
import { PulBoshHolat } from "./ogohlar";
import { Ajratgich, BOSILGAN, PulIkonkaChiz, yorliqYasa } from "./oila";
import { PulGuruhKarta } from "./PulGuruhKarta";
import { PulQatorForma } from "./PulQatorForma";
import { PulVaraq } from "./PulVaraq";
import { pulV2O, pulV2Shrift } from "./tokenlar";
import type { PulIkonkaTuri } from "./turlar";

/**
 * `id` is compared with `tanlangan` and handed to `onTanla`, so it must be unique within a list:
 * two rows with one id would both carry the checkmark.
 */
export interface PulTanlovVarianti {
  id: string;
  nom: string;
  izoh?: string | null;
  ikonka?: PulIkonkaTuri;
  /** In place of the icon. */
  chap?: ReactNode;
}

/** A row under the choices that does something else. */
export interface PulVaraqAmali {
  matn: string;
  izoh?: string;
  /**
   * Left out, the row takes the icon of its place: a plus for `yangi`, the options icon for
   * `ikkinchiAmal`.
   */
  ikonka?: PulIkonkaTuri;
  onPress: () => void;
}

/**
 * Both are optional and independent; when both are given, `yangi` stands first.
 */
interface Amallar {
  yangi?: PulVaraqAmali;
  ikkinchiAmal?: PulVaraqAmali;
}

export interface PulTanlovRoyxatiProps extends Amallar {
  variantlar: readonly PulTanlovVarianti[];
  /**
   * With null, or with an id that no choice has, no row is marked.
   */
  tanlangan: string | null;
  onTanla: (id: string) => void;
  /**
   * When false, `qidiruvMatni` is ignored and the full list is shown.
   */
  qidiruv: boolean;
  qidiruvMatni: string;
  onQidiruv: (matn: string) => void;
  /**
   * Stands in for the list when `variantlar` itself is empty; a search without results has its own
   * fixed text.
   */
  boshMatn?: string;
  boshIzoh?: string | null;
}

/** Chooses one item of a list, with a search and with rows for what the list lacks. */
export function PulTanlovRoyxati(t: PulTanlovRoyxatiProps) {
  const { r } = useTema();
  const { variantlar, tanlangan, onTanla, qidiruv, boshMatn = "Roʻyxat boʻsh", boshIzoh = null } = t;
  // An empty result has two causes, no choices at all or none that match, and the empty state
  // below tells them apart by `variantlar.length`.
  const korinadigan = qidiruv ? tanlovFiltri(variantlar, t.qidiruvMatni) : variantlar;
  // Made once for both branches. With no choice rows above, the actions open a card of their own,
  // and the first of them must not begin with a divider.
  const amallar = (
    <AmalQatorlari yangi={t.yangi} ikkinchiAmal={t.ikkinchiAmal} birinchi={korinadigan.length === 0} />
  );

  // The search box depends on the full list, not on the filtered one: if it went away when nothing
  // matched, the user couldn't change the text. In the empty state, "handled" lets a tap reach an
  // action row while the keyboard is still open.
  return (
    <View style={uslub.royxat}>
      {qidiruv && variantlar.length > 0 && <PulQidiruv qiymat={t.qidiruvMatni} onChange={t.onQidiruv} />}
      {korinadigan.length > 0 ? (
        <PulGuruhKarta style={uslub.karta}>
          <OynaRoyxati
            qatorlar={korinadigan}
            ichki={QATOR_CHETI}
            bosh=""
            oxiri={amallar}
            style={uslub.ichi}
            chiz={(v, i, balandlik) => (
              <View style={balandlik !== undefined && { height: balandlik }}>
                <PulQatorForma
                  birinchi={i === 0}
                  ikonka={v.ikonka}
                  chap={v.chap}
                  yorliq={v.nom}
                  izoh={v.izoh}
                  ikkiSatr={balandlik !== undefined}
                  chevron={false}
                  ong={
                    v.id === tanlangan && <PulIkonkaChiz ikonka="checkmark" olcham={22} rang={r.pulUrgu} />
                  }
                  onPress={() => onTanla(v.id)}
                  a11y={yorliqYasa(", ", v.nom, v.izoh, v.id === tanlangan ? "tanlangan" : null)}
                />
              </View>
            )}
          />
        </PulGuruhKarta>
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" style={uslub.ichi} contentContainerStyle={uslub.bosh}>
          {variantlar.length === 0 ? (
            <PulBoshHolat ikonka="list-outline" sarlavha={boshMatn} matn={boshIzoh} />
          ) : (
            <PulBoshHolat ikonka="search-outline" sarlavha="Topilmadi" matn="Qidiruvni oʻzgartiring" />
          )}
          {(t.yangi || t.ikkinchiAmal) && <PulGuruhKarta>{amallar}</PulGuruhKarta>}
        </ScrollView>
      )}
    </View>
  );
}

/** `birinchi`: nothing stands above them in the card. */
function AmalQatorlari({ yangi, ikkinchiAmal, birinchi }: Amallar & { birinchi: boolean }) {
  // `ikkinchiAmal` is first in the card only if `yangi` is missing too. With no choices and both
  // actions, `yangi` gets no divider and the second row gets one.
  return (
    <>
      {yangi && <VaraqAmalQatori amal={yangi} ikonka="add-circle-outline" birinchi={birinchi} />}
      {ikkinchiAmal && (
        <VaraqAmalQatori amal={ikkinchiAmal} ikonka="options-outline" birinchi={birinchi && !yangi} />
      )}
    </>
  );
}

interface AmalQatoriProps {
  /**
   * Its own icon, if it has one, wins over the `ikonka` given beside it.
   */
  amal: PulVaraqAmali;
  ikonka: PulIkonkaTuri;
  birinchi: boolean;
}

function VaraqAmalQatori({ amal, ikonka, birinchi }: AmalQatoriProps) {
  const { r } = useTema();
  // The token for the icon size is renamed because the prop is already called `ikonka`. The
  // divider is inset by the icon column and the gap, so it begins where the text begins.
  const { ikonkaUstun, gap, ikonka: ikonkaOlchami } = pulV2O.qator;
  return (
    <>
      {!birinchi && <Ajratgich chap={ikonkaUstun + gap} />}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={yorliqYasa(", ", amal.matn, amal.izoh)}
        onPress={amal.onPress}
        style={({ pressed }) => [uslub.amal, pressed && { opacity: BOSILGAN }]}
      >
        <View style={uslub.amalIkonkasi}>
          <PulIkonkaChiz ikonka={amal.ikonka ?? ikonka} olcham={ikonkaOlchami} rang={r.pulUrgu} />
        </View>
        <View style={uslub.amalMatni}>
          <Text numberOfLines={1} style={[pulV2Shrift.qator, { color: r.pulUrguMatn }]}>
            {amal.matn}
          </Text>
          {!!amal.izoh && (
            <Text numberOfLines={1} style={[pulV2Shrift.izoh, { color: r.matn2 }]}>
              {amal.izoh}
            </Text>
          )}
        </View>
      </Pressable>
    </>
  );
}

export interface PulTanlovVaragiProps extends Amallar {
  korinadi: boolean;
  sarlavha: string;
  variantlar: readonly PulTanlovVarianti[];
  tanlangan: string | null;
  /** Hiding the sheet after a choice is the caller's. */
  onTanla: (id: string) => void;
  /**
   * Called by the backdrop, the close button and the modal's own close request; the caller must
   * then turn `korinadi` to false.
   */
  onYop: () => void;
  /** Unless told, a search stands over long lists only. */
  qidiruv?: boolean;
}

/**
 * The longest list that goes without a search by default: 6 choices have none, 7 have one. An
 * explicit `qidiruv`, true or false, wins over the count.
 */
const QIDIRUVSIZ = 6;

/**
 * This component stays mounted while `korinadi` is false, so a search text kept here would outlast
 * the closing; that is why the state sits in the child.
 */
export function PulTanlovVaragi({ korinadi, sarlavha, onYop, ...royxat }: PulTanlovVaragiProps) {
  return (
    <PulVaraq korinadi={korinadi} sarlavha={sarlavha} onYop={onYop}>
      <QidiriladiganRoyxat {...royxat} />
    </PulVaraq>
  );
}

/** Lives as long as the sheet is shown, so that each opening begins with an empty search. */
function QidiriladiganRoyxat(t: Omit<PulTanlovVaragiProps, "korinadi" | "sarlavha" | "onYop">) {
  const [matn, setMatn] = useState("");
  // The spread must come first: `qidiruv` may be undefined in it, and the resolved value after it
  // has to win.
  return (
    <PulTanlovRoyxati
      {...t}
      qidiruv={t.qidiruv ?? t.variantlar.length > QIDIRUVSIZ}
      qidiruvMatni={matn}
      onQidiruv={setMatn}
    />
  );
}

/** Room of a row above and below its two lines, and the line between two rows. */
const QATOR_CHETI = 2 * 8 + 1;

/**
 * The wrapper, the card and the list may all shrink, so a long list scrolls inside the sheet's
 * height limit instead of pushing past it. `flexGrow: 0` keeps a short list no higher than its
 * rows.
 */
const uslub = StyleSheet.create({
  royxat: { flexShrink: 1, gap: pulV2O.kartaOraliq },
  karta: { flexShrink: 1 },
  ichi: { flexGrow: 0, flexShrink: 1, maxHeight: "100%" },
  bosh: { gap: pulV2O.kartaOraliq },
  amal: {
    flexDirection: "row",
    alignItems: "center",
    gap: pulV2O.qator.gap,
    minHeight: pulV2O.qator.minH,
    paddingVertical: 8,
  },
  amalIkonkasi: { width: pulV2O.qator.ikonkaUstun, alignItems: "center" },
  amalMatni: { flex: 1, minWidth: 0 },
});
