import { KUNLIK_YOL } from "@/data/cache/oflaynYollar";
import { useYuklash } from "@/data/cache/useYuklash";
import type { VetHubJavobi } from "@/data/health/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import type { DavrKalit } from "@/domain/core/turlar";
import { DavrChip } from "@/ui/forms/DavrChip";
import { KunlikNavbatBlok } from "@/ui/forms/kunlikNavbat";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BugungiVazifalar, Cheklovlar } from "./hubKartalari";
import { JURNAL_TURLARI, jurnalMarshruti } from "./jurnal";
import { TurPlitkasi } from "./qismlar";
import { MUTAXASSIS_IZOHI } from "./SalomatlikJurnali";
import { useHubVazifasi } from "./useHubVazifasi";

const FILTR = { marshrutlar: ["/vazifa/:id/bajarildi", "/veterinariya"] };

/** Where the health pages begin: what is due, which birds may not be sold, and the month's journal. */
export function SalomatlikHub({ davr }: { davr: DavrKalit | null }) {
  const { u } = useTema();
  const { och, almashtir } = useNavAmallar();
  const yozadi = useQator("salomatlik.yozish:davolash");
  const bugun = useBugunKun();
  const oy = davr ?? bugun.slice(0, 7);
  const hub = useYuklash<VetHubJavobi>(KUNLIK_YOL.vetHub(oy));
  const vazifa = useHubVazifasi(hub.qayta);
  const boshi = { kattaSarlavha: true, orqaMatn: "Yana" };
  // Its failure must leave a way back from another month, and on to a new record: on the 1st nobody has a copy
  if (!hub.data && davr == null && hub.holat !== "xato")
    return <Yuklash sarlavha="Salomatlik" sahifa={boshi} {...yuklashHolati(hub)} />;
  return (
    <Sahifa
      {...boshi}
      ichki
      oddiyScroll
      sarlavha="Salomatlik"
      oxiri={
        <DavrChip
          bugun={bugun}
          davr={oy}
          onTanla={(yangi) => almashtir({ nom: "salomatlikHub", davr: yangi })}
        />
      }
      cta={
        (yozadi || vazifa.xato) && (
          <>
            {/* Under a long list of tasks nobody would see why one isn't done */}
            {vazifa.xato && <XabarQatori turi="xato" matn={vazifa.xato} />}
            {yozadi && (
              <AsosiyTugma ikonka="plus" matn="Yangi yozuv" onPress={() => och({ nom: "salomatlikYozuv" })} />
            )}
          </>
        )
      }
    >
      {hub.data ? (
        <>
          {hub.data.bugun && <BugungiVazifalar vazifalar={hub.data.bugun} holat={vazifa} />}
          <KunlikNavbatBlok filtr={FILTR} qayta={hub.qayta} />
          <Cheklovlar cheklovlar={hub.data.cheklovlar} bugun={bugun} />
          <Jurnal hub={hub.data} eski={hub.begona} />
          <Reja soni={hub.data.rejaSoni7} />
          <Text style={u.izoh}>{MUTAXASSIS_IZOHI}</Text>
        </>
      ) : (
        <YuklashTanasi {...yuklashHolati(hub)} />
      )}
    </Sahifa>
  );
}

/** `eski`: the counts are another month's. */
function Jurnal({ hub, eski }: { hub: VetHubJavobi; eski: boolean }) {
  const { och } = useNavAmallar();
  return (
    <GuruhKarta sarlavha="Jurnal">
      {JURNAL_TURLARI.map(({ kalit, nom }, i) => (
        <GuruhQatori
          key={kalit}
          birinchi={i === 0}
          chap={<TurPlitkasi tur={kalit} />}
          ajratgichChap={AJRATGICH_CHAP}
          sarlavha={nom}
          qiymat={eski ? "…" : String(hub.jurnalSoni[kalit])}
          onPress={() => och(jurnalMarshruti(kalit, hub.davr))}
        />
      ))}
    </GuruhKarta>
  );
}

function Reja({ soni }: { soni: number | null | undefined }) {
  const { och } = useNavAmallar();
  const koradi = useQator("broyler.korish:vazifalar");
  const izoh = typeof soni === "number" ? `Keyingi 7 kun: ${soni} ta` : "Eslatma va topshiriqlar";
  return (
    <GuruhKarta sarlavha="Reja">
      <GuruhQatori
        birinchi
        chap={<Plitka ikonka="calendar.check.accent" />}
        sarlavha="Vaksina va muolaja jadvali"
        sarlavhaSatr={2}
        izoh={koradi ? izoh : "Ruxsat yo'q"}
        ochiq={koradi}
        onPress={koradi ? () => och({ nom: "eslatmalar" }) : undefined}
      />
    </GuruhKarta>
  );
}
