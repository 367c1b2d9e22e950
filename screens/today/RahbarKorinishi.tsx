/*
 * Draws the page with everybody's tasks behind three filters: batch, person and day. The loaded
 * tasks are cut down in that order, and the grouping comes just before the day. The strips of
 * people and days are each fed from the step before their own filter, so a choice made in one does
 * not empty it. Pressing a day or a person first cancels the mark that is being confirmed. The
 * reminders that the app makes by itself come from another load and join the tasks only in the
 * list.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";
import { OFLAYN_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetMalumotnomasi } from "@/data/health/javoblar";
import { useDavr } from "@/data/period/davr";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import {
  BARCHA_PARTIYALAR,
  filtrPartiyasi,
  partiyaVariantlari as filtrVariantlari,
  royxatGuruhlari,
} from "@/data/tasks/royxat";
import {
  avtoKorinadimi,
  kunBoyicha,
  kunKataklari,
  odamlar,
  tasmaFiltri,
  tasmaPartiyasi,
} from "@/data/tasks/tasma";
import { useVazifalar } from "@/data/tasks/vazifalar";
import { useIlova } from "@/data/today/ilova";
import { useBugunKun } from "@/data/today/useBugun";
import { partiyaVariantlari } from "@/ui/forms/vazifaFormasi";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { HolatChizigi } from "@/ui/kit/HolatChizigi";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useNavAmallar } from "@/ui/nav/nav";
import { kalendardanLenta } from "@/ui/page/davrTanlovi";
import { Sahifa } from "@/ui/page/Sahifa";
import { oraliq } from "@/ui/theme/tokenlar";
import { RuxsatQatori, VazifaNavbatBlok, YuborilmaganKarta } from "./eslatmaBloklari";
import { HaftaTasmasi } from "./HaftaTasmasi";
import { OdamlarTasmasi } from "./OdamlarTasmasi";
import { PartiyaTanlovi } from "./PartiyaTanlovi";
import { usePartiyaFiltri } from "./partiyaFiltri";
import { BajarishTasdigi, useBajarish, vazifaVaqtiKeldimi } from "./useBajarish";
import { useTortish, VazifaRoyxati } from "./VazifaRoyxati";
import { BajarilganQator, HalqaQator, Meta } from "./vazifaQatorlari";

/**
 * One shared empty list keeps the same identity from render to render, which a fresh [] would not.
 * As never[] it fits wherever a list of some type is expected.
 */
const YOQ: never[] = [];

/** The week strip follows the period that the page's header chooses; what stood there before is no choice. */
function useLentaKuni() {
  const davr = useDavr();
  // Starts with the period found at mount, so the first run of the effect sees no change and
  // leaves the strip alone.
  const korilgan = useRef(davr);
  const [kun, setKun] = useState<string | null>(null);
  // An object and not a bare date: each change of the period makes a new one, so even the same
  // date counts as a new value.
  const [fokus, setFokus] = useState<{ sana: string } | null>(null);
  const ergash = useEffectEvent(() => {
    if (korilgan.current === davr) return;
    // Noted before the result is looked at, so a period that gives no strip also counts as seen,
    // and the next one is compared with it.
    korilgan.current = davr;
    const lenta = kalendardanLenta(davr);
    if (!lenta) return;
    setFokus({ sana: lenta.sana });
    setKun(lenta.kun);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the period changes
  useEffect(() => ergash(), [davr]);
  return { kun, setKun, fokus };
}

/** Everybody's tasks, by batch, day and person, and what the farm's figures remind of. */
export function RahbarKorinishi() {
  const bugun = useBugunKun();
  const menId = useSessiya().men?.foydalanuvchi.id ?? null;
  const ilova = useIlova();
  const { royxat, korishMumkin } = useVazifalar();
  // While this loads, xodimlar below is null and the strip of people is cut to its first entry. A
  // failed load counts as an empty list of employees, and the strip is then drawn in full from
  // what odamlar makes of the tasks.
  const malumotnoma = useYuklash<VetMalumotnomasi>(korishMumkin ? OFLAYN_YOL.vetMalumotnoma : null);
  const belgilaydi = useQator("broyler.qayd:vazifa-bajarish");
  const { och } = useNavAmallar();
  const bajarish = useBajarish();
  const [filtr, setFiltr] = usePartiyaFiltri();
  const { kun, setKun, fokus } = useLentaKuni();
  // Null stands for everybody. It holds a key from the strip of people, which tasmaFiltri and
  // avtoKorinadimi both get.
  const [odam, setOdam] = useState<string | null>(null);
  // The employees come in the server's order: until it is known, nobody stands where another will be
  const xodimlar = malumotnoma.data?.xodimlar ?? (malumotnoma.holat === "xato" ? YOQ : null);

  // Three cases: an empty list without the right to see tasks, the loaded tasks, or nothing yet.
  // The filters below put an empty list in place of the last, but guruhlar keeps it missing, so
  // loading is not passed on as an empty day.
  const vazifalar = korishMumkin ? royxat.data : YOQ;
  const variantlar = filtrVariantlari(vazifalar ?? YOQ);
  // The kept filter is settled against the choices of the moment before use. The chip in the
  // header looks this key up in variantlar with no fallback, so it has to be the id of one of
  // them, also when there are no tasks.
  const filtrKaliti = filtrPartiyasi(filtr, variantlar);
  // From here on null is the one sign for no batch filter; the button that adds a task then passes
  // no partiyaId either.
  const partiyaId = filtrKaliti === BARCHA_PARTIYALAR ? null : filtrKaliti;

  // The person is left null here on purpose of the strip of people, which counts from this list:
  // with one person chosen, the others keep their figures.
  const partiyaniki = tasmaFiltri(vazifalar ?? YOQ, partiyaId, null, menId);
  // The batch is null because the list was already cut down by it.
  const tanlangan = tasmaFiltri(partiyaniki, null, odam, menId);
  // The day is applied last and only to the groups, so tanlangan still holds the other days for
  // the cells of the week strip.
  const guruhlar = vazifalar && kunBoyicha(royxatGuruhlari(tanlangan, bugun, null), kun, bugun);

  const avto = ilova.data?.vazifalar ?? YOQ;
  // Having reminders is not enough: whether they belong to the chosen person and day is decided by
  // avtoKorinadimi.
  const avtoBor = avto.length > 0 && avtoKorinadimi(odam, kun, bugun);
  // The line that nothing is left to do needs the reminders to have loaded and none to be shown
  // under this choice. Until ilova.data is there, bosh stays undefined, since reminders may still
  // come.
  const boshmi = !avtoBor && ilova.data != null;

  const partiyalar = partiyaVariantlari(ilova.data?.birliklar ?? YOQ).map((v) => v.partiya);
  const yoshliPartiya = tasmaPartiyasi(partiyaId, partiyalar);
  // Handed over as a function because the strip itself says which bosh and soni it needs. The
  // cells follow the batch and the person, but not the chosen day.
  const kataklarHisob = (bosh: string, soni: number) =>
    kunKataklari(bosh, soni, bugun, tanlangan, yoshliPartiya);

  return (
    <Sahifa
      ichki
      scroll={false}
      tortish={useTortish()}
      sarlavha="Eslatmalar"
      oxiri={
        korishMumkin && (
          <PartiyaTanlovi
            matn={variantlar.find((v) => v.id === filtrKaliti)!.matn}
            variantlar={variantlar}
            tanlangan={filtrKaliti}
            onTanla={setFiltr}
          />
        )
      }
      cta={
        <View style={{ gap: oraliq.sm }}>
          {/* Here, not above the list: the tasks of later days, which it speaks of, stand far down */}
          {bajarish.xato && <XabarQatori turi="xato" matn={bajarish.xato} />}
          <AsosiyTugma
            matn="Vazifa qo'shish"
            ikonka="plus"
            onPress={() => och({ nom: "yangiVazifa", ...(partiyaId && { partiyaId }) })}
          />
        </View>
      }
    >
      <VazifaRoyxati
        guruhlar={guruhlar}
        avto={avtoBor ? avto : YOQ}
        boshi={
          <>
            {korishMumkin && (
              <>
                <HaftaTasmasi
                  bugun={bugun}
                  kataklarHisob={kataklarHisob}
                  tanlangan={kun}
                  fokus={fokus}
                  onKun={(sana) => {
                    // Comes before the change, so that a question still open does not stay about a
                    // task that the new choice hides.
                    bajarish.bekor();
                    // A press on the chosen day clears it, and a press on another day moves the
                    // choice there with no stop at null.
                    setKun(sana === kun ? null : sana);
                  }}
                />
                <OdamlarTasmasi
                  odamlar={odamlar(partiyaniki, xodimlar ?? YOQ, menId, avto.length, bugun).slice(
                    0,
                    xodimlar ? undefined : 1,
                  )}
                  tanlangan={odam}
                  onOdam={(kalit) => {
                    bajarish.bekor();
                    // Works as a switch like the day does, and leaves the day alone, so a person
                    // and a day can be chosen together.
                    setOdam(kalit === odam ? null : kalit);
                  }}
                />
              </>
            )}
            <RuxsatQatori />
            <YuborilmaganKarta />
            <VazifaNavbatBlok />
            {!ilova.data && ilova.holat === "xato" && (
              <XatoKarta xabar={ilova.xato ?? "Xato"} onQayta={ilova.yangila} />
            )}
          </>
        }
        bosh={
          boshmi ? (
            <HolatChizigi
              turi="muvaffaqiyat"
              matn={kun != null || odam != null ? "Bu tanlovda vazifa yo'q" : "Ochiq vazifa yo'q"}
            />
          ) : undefined
        }
        chiz={(v, guruh) =>
          v.holat === "BAJARILDI" ? (
            <BajarilganQator v={v} />
          ) : (
            <HalqaQator
              v={v}
              kechikkan={guruh.kechikkan ? bugun : null}
              keldi={vazifaVaqtiKeldimi(v, bugun)}
              onBajar={belgilaydi ? bajarish.sora : null}
              meta={<Meta v={v} menId={menId} kun soat kim="har" />}
            />
          )
        }
      />
      <BajarishTasdigi holat={bajarish} muddatli />
    </Sahifa>
  );
}
