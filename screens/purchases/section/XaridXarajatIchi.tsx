/*
 * Shows one category of a batch with its documents, in one of two settings. Opened normally it is
 * a page with a button for a new entry; opened with `jami` it is dressed as a sheet, has no such
 * button and also loads the batch summary to show the category as a part of the whole. Both
 * settings share the same body, the same refresh and the same rule for opening a document. Missing
 * rights stop the requests themselves, not just the display.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useOziniYuklash, useYuklash } from "@/data/cache/useYuklash";
import type { XarajatKatalogi } from "@/data/expenses/javoblar";
import { davrChipi, useDavr } from "@/data/period/davr";
import { davrSoroviAniq } from "@/data/period/sorovlar";
import {
  type HujjatElementi,
  hujjatKaliti,
  ichiYoli,
  kategoriyaNomi,
  sanaQisqa,
  type XaridXarajatIchiJavobi,
  type XaridXarajatJavobi,
  xulosaYoli,
} from "@/data/purchases/xaridXarajat";
import { useQatorliRuxsat } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { XARAJAT_ESKI_KALITI, type XaridXarajatTomoni } from "@/domain/trade/xaridXarajat";
import { PulKarta } from "@/ui/batchMoney/PulKarta";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { useNavAmallar } from "@/ui/nav/nav";
import { KunChipi } from "@/ui/page/KunChipi";
import { Sahifa } from "@/ui/page/Sahifa";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { Aura } from "../feather/Aura";
import { JamiToifaTafsiloti } from "../feather/JamiToifaTafsiloti";
import { useShisha, VARAQ_RADIUS, VARAQ_TEPA } from "../feather/patQismlari";
import { KategoriyaDoirasi } from "./Doira";
import { ICHI_QATOR_OLCHAM, ichiOstki, yangiTugmaMatni } from "./ichi";
import { IchiQator, RoyxatSarlavha, Yigma } from "./ichiQismlari";
import { elementManzili, plitkaManzili } from "./manzillar";
import { useXarajatPlitkasi } from "./useXarajatPlitkasi";

export interface XaridXarajatIchiProps {
  batchId: string;
  /** Shown until the answer brings it. */
  kod?: string | null;
  tomon: XaridXarajatTomoni;
  /**
   * Identifies the category in the request, in the catalogue lookup and in the address of the
   * purchase form.
   */
  kalit: string;
  /** The category's name until then. */
  nom2: string;
  /** Opened as a part of all that the batch has cost. */
  jami?: boolean;
}

/** One category of a batch's purchases or expenses, with its documents. */
export function XaridXarajatIchi({ batchId, kod, tomon, kalit, nom2, jami = false }: XaridXarajatIchiProps) {
  const { och } = useNavAmallar();
  const ruxsat = useQatorliRuxsat();
  const bugun = useBugunKun();
  const davr = useDavr();
  const davrSorovi = davrSoroviAniq(davr);
  const koradi = ruxsat("pul.korish:xarid-xarajat") && ruxsat("broyler.korish:xarid-xarajat");
  // The right to write follows the side, so a user may be able to add purchases here but not
  // expenses.
  const yozadi = ruxsat(tomon === "XARID" ? "xarid.yozish:xarid" : "xarajat.yozish:xarajat");

  const ichi = useOziniYuklash<XaridXarajatIchiJavobi>(
    koradi ? ichiYoli(batchId, davrSorovi, tomon, kalit) : null,
  );
  // The summary is needed just for the part-of-the-total view; a normal page passes null and
  // spares the request.
  const butun = useOziniYuklash<XaridXarajatJavobi>(koradi && jami ? xulosaYoli(batchId, davrSorovi) : null);
  // The catalogue serves the expense button alone, so it is asked for when that button could
  // appear. XARAJAT_ESKI_KALITI is excluded, and with no catalogue requested for it the lookup in
  // `tugma` is not expected to offer a new entry.
  const katalogli = !jami && tomon === "XARAJAT" && yozadi && kalit !== XARAJAT_ESKI_KALITI;
  const katalog = useYuklash<XarajatKatalogi>(katalogli ? OFLAYN_YOL.xarajatKatalog : null);
  const plitka = useXarajatPlitkasi(batchId, katalog);

  // Sums of one period never stand under the name of another
  const d = ichi.data;
  const xulosa = butun.data;
  const nom = d ? kategoriyaNomi(d.qator, tomon) : nom2;
  const kodi = d?.partiya.kod ?? kod;
  // Shared by the page header and each document row, so both show the same picture. The template
  // key and icon are undefined until the answer comes.
  const doira = { tomon, kalit, templateKey: d?.qator.templateKey, ikonka: d?.qator.ikonka };

  const hujjatOch = (e: HujjatElementi) => {
    const manzil = elementManzili(e);
    return manzil ? () => och(manzil) : undefined;
  };
  // The advice differs because the `jami` setting has neither the period chip nor the button that
  // the other text refers to.
  const bosha = (
    <BoshHolat
      ikonka={tomon === "XARID" ? "shopping-outline" : "receipt"}
      sarlavha={tomon === "XARID" ? "Bu davrda xarid yo'q" : "Bu davrda xarajat yo'q"}
      izoh={
        jami ? "Davrni Xarid bo'limida o'zgartiring" : "Davrni o'zgartiring yoki pastdagi tugma bilan yozing"
      }
    />
  );

  // Rights come first, since without them no answer would follow and the loading state would stay.
  const tana = () => {
    if (!koradi)
      return (
        <BoshHolat
          ikonka="lock-outline"
          sarlavha="Ruxsat yo'q"
          izoh="Summalar pulni va partiyani ko'rish ruxsati bilan ko'rinadi"
        />
      );
    if (!d) return <YuklashTanasi {...yuklashHolati(ichi)} />;
    // The detailed view needs open sums in both answers. If `d` has them closed, the plain list is
    // shown without waiting for the summary. If the summary is not there yet, its loading state is
    // shown, and if it then turns out closed, the plain list takes over.
    if (jami && !d.summalarYopiq && !xulosa?.summalarYopiq) {
      if (!xulosa) return <YuklashTanasi {...yuklashHolati(butun)} />;
      return (
        <JamiToifaTafsiloti
          xulosa={xulosa}
          tomon={tomon}
          kalit={kalit}
          nom={nom}
          bugun={bugun}
          bosha={bosha}
          qator={d.qator}
          elementlar={d.elementlar}
          onHujjat={hujjatOch}
        />
      );
    }
    // The note under each document joins the short date, the remark and the share text with dots,
    // and leaves out whichever are missing.
    return (
      <>
        <Yigma qator={d.qator} />
        <RoyxatSarlavha tomon={tomon} />
        {d.elementlar.length === 0 ? (
          bosha
        ) : (
          <PulKarta style={uslub.royxat}>
            {d.elementlar.map((e, i) => (
              <IchiQator
                key={hujjatKaliti(e)}
                doira={doira}
                element={e}
                izoh={[sanaQisqa(e.sana, bugun), e.izoh, e.ulushMatni].filter(Boolean).join(" · ")}
                birinchi={i === 0}
                onPress={hujjatOch(e)}
              />
            ))}
          </PulKarta>
        )}
      </>
    );
  };

  // Purchases need just the key to build an address. Expenses need the category's whole catalogue
  // entry, so their button stays away until the catalogue is loaded and contains this id.
  const tugma = () => {
    if (jami || !yozadi) return undefined;
    const matn = yangiTugmaMatni(tomon, nom);
    if (tomon === "XARID")
      return <AsosiyTugma matn={matn} ikonka="plus" onPress={() => och(plitkaManzili(kalit, batchId))} />;
    const toifa = katalog.data?.toifalar.find((t) => t.id === kalit);
    return toifa && <AsosiyTugma matn={matn} ikonka="plus" onPress={() => plitka.och(toifa)} />;
  };

  // `band` asks for data that is already present, so a first load shows its loading body and not
  // the refresh sign as well. Without the rights there is nothing to refresh and the page gets
  // undefined.
  const yangilash = koradi
    ? {
        band: [ichi, butun].some((y) => y.data != null && y.holat === "yuklanmoqda"),
        // The summary is reloaded in the `jami` setting alone, as otherwise it has no path.
        onYangila: () => {
          ichi.qayta();
          if (jami) butun.qayta();
        },
      }
    : undefined;

  // This branch leaves out `plitka.oynalar`, since the button that opens those windows is not
  // offered here. The title is empty and the chip carries the batch and the period instead.
  if (jami)
    return (
      <JamiVaraq>
        <Sahifa
          ichki
          oddiyScroll
          kattaSarlavha
          sarlavha=""
          orqaMatn="Jami sarf"
          navOngi={<JamiChip matn={ichiOstki(kodi, davrChipi(davr, "butun partiya").matn, null, tomon)} />}
          yangilash={yangilash}
        >
          {tana()}
        </Sahifa>
      </JamiVaraq>
    );
  return (
    <Sahifa
      ichki
      oddiyScroll
      kattaSarlavha
      yigilganSarlavha
      sarlavha={nom}
      orqaMatn={tomon === "XARID" ? "Xarid" : "Xarajat"}
      boshi={<KategoriyaDoirasi {...doira} olcham={44} />}
      ostki={ichiOstki(kodi, davrChipi(davr).matn, d ? d.elementlar.length : null, tomon)}
      navOngi={<KunChipi />}
      yangilash={yangilash}
      cta={tugma()}
    >
      {tana()}
      {plitka.oynalar}
    </Sahifa>
  );
}

/** Looks like the sheet that it was opened from. */
function JamiVaraq({ children }: { children: ReactNode }) {
  // The top gap is the larger of the sheet's own gap and the device inset: with an inset of 0 the
  // gap is VARAQ_TEPA, and a taller inset replaces it rather than adding to it.
  const { r } = useTema();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[uslub.toliq, { backgroundColor: r.patTashqi, paddingTop: Math.max(VARAQ_TEPA, top) }]}>
      <View style={[uslub.toliq, uslub.varaq, { backgroundColor: r.patVaraqFon }]}>
        <Aura />
        {children}
      </View>
    </View>
  );
}

function JamiChip({ matn }: { matn: string }) {
  const { r } = useTema();
  return (
    <View style={[useShisha(), uslub.chip]}>
      <Text numberOfLines={1} style={[uslub.chipMatni, { color: r.patMatn2 }]}>
        {matn}
      </Text>
    </View>
  );
}

/**
 * Clipping the sheet keeps the `Aura` behind the content from showing past the rounded top
 * corners.
 */
const uslub = StyleSheet.create({
  toliq: { flex: 1 },
  varaq: {
    borderTopLeftRadius: VARAQ_RADIUS,
    borderTopRightRadius: VARAQ_RADIUS,
    overflow: "hidden",
    paddingTop: 8,
  },
  royxat: { paddingVertical: 0, paddingHorizontal: ICHI_QATOR_OLCHAM.kartaChekka },
  chip: { flexShrink: 1, borderRadius: 14, paddingHorizontal: 12, paddingVertical: 5 },
  chipMatni: { fontSize: 12, fontWeight: "600" },
});
