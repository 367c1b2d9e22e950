import { StyleSheet, View } from "react-native";
import type { HubCheklovi, HubVazifasi } from "@/data/health/javoblar";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { cheklovFaolmi } from "@/domain/core/salomatlik";
import { kunFarqi, kunOy } from "@/domain/core/sana";
import type { SanaKalit } from "@/domain/core/turlar";
import { KunlikNavbatOgoh } from "@/ui/forms/kunlikNavbat";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { OngUstun } from "@/ui/kit/OngUstun";
import { AJRATGICH_CHAP } from "@/ui/kit/olchamlar";
import { Plitka } from "@/ui/kit/Plitka";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { BajarildiDoira } from "./BajarildiDoira";
import { ChapChiziq } from "./qismlar";
import type { useHubVazifasi } from "./useHubVazifasi";
import { vazifaIkonkasi } from "./vazifaIkonkasi";

const soniBilan = (sarlavha: string, soni: string | null) => [sarlavha, soni].filter(Boolean).join(" · ");

/** There is nothing to worry about. */
function Tinch({ sarlavha, izoh }: { sarlavha: string; izoh: string }) {
  const { r } = useTema();
  return (
    <GuruhQatori
      birinchi
      chap={<Plitka ikonka="status.done" fon={r.yaxshiYumshoq} />}
      sarlavha={sarlavha}
      izoh={izoh}
    />
  );
}

interface VazifalarProps {
  vazifalar: HubVazifasi[];
  holat: ReturnType<typeof useHubVazifasi>;
}

export function BugungiVazifalar({ vazifalar, holat }: VazifalarProps) {
  const { r } = useTema();
  const belgilaydi = useQator("broyler.qayd:vazifa-bajarish");
  const bugun = useBugunKun();
  const { band, bajarilganmi, bajar } = holat;
  const soni = vazifalar.length;
  return (
    <View style={uslub.bolim}>
      <GuruhKarta sarlavha={soniBilan("Hozir muhim · bugun", soni > 0 ? `${soni} ta` : null)}>
        {soni === 0 && (
          <Tinch sarlavha="Bugungi vazifalar bajarilgan" izoh="Muddati kelgan ochiq vazifa yo'q" />
        )}
        {vazifalar.map((v, i) => (
          <ChapChiziq key={v.id} rang={v.muddatiOtgan ? r.yomon : null}>
            <GuruhQatori
              birinchi={i === 0}
              chap={
                <Plitka ikonka={vazifaIkonkasi(v.nom)} fon={v.muddatiOtgan ? r.yomonYumshoq : undefined} />
              }
              ajratgichChap={AJRATGICH_CHAP}
              sarlavha={v.nom}
              sarlavhaSatr={2}
              izohSatr={2}
              sarlavhaQalin="orta"
              izoh={[v.poda, v.xona, v.muddatiOtgan && "muddati o'tgan"].filter(Boolean).join(" · ")}
              ong={
                belgilaydi && (
                  <BajarildiDoira
                    nom={v.nom}
                    bajarilgan={bajarilganmi(v.id)}
                    kechikkan={v.muddatiOtgan}
                    band={band}
                    onPress={() => bajar(v)}
                  />
                )
              }
            />
          </ChapChiziq>
        ))}
      </GuruhKarta>
      <KunlikNavbatOgoh filtr={{ marshrutlar: ["/vazifa/:id/bajarildi"], sana: bugun }} />
    </View>
  );
}

/** Flocks that may be neither sold nor slaughtered. The days left are reckoned here: a stored answer is of another day. */
export function Cheklovlar({ cheklovlar: hammasi, bugun }: { cheklovlar: HubCheklovi[]; bugun: SanaKalit }) {
  const { r } = useTema();
  const cheklovlar = hammasi.filter((c) => cheklovFaolmi(c.tugashSana, bugun));
  const soni = cheklovlar.length;
  return (
    <GuruhKarta sarlavha={soniBilan("Cheklovlar", soni > 0 ? String(soni) : null)}>
      {soni === 0 && <Tinch sarlavha="Faol cheklov yo'q" izoh="Sotuv va so'yish ochiq" />}
      {cheklovlar.map((c, i) => {
        const kun = kunFarqi(bugun, c.tugashSana);
        const ong = { son: kun === 0 ? "bugun" : `${kun} kun`, nishon: `${kunOy(c.tugashSana)} gacha` };
        return (
          <ChapChiziq key={c.yozuvId} rang={r.ogoh}>
            <GuruhQatori
              birinchi={i === 0}
              chap={<Plitka ikonka="status.warning" fon={r.ogohYumshoq} />}
              ajratgichChap={AJRATGICH_CHAP}
              sarlavha={c.poda}
              izohSatr={2}
              sarlavhaQalin="orta"
              izoh={c.vosita ? `${c.vosita} · sotuv va so'yish cheklangan` : "Sotuv va so'yish cheklangan"}
              ong={<OngUstun {...ong} rang={r.ogoh} />}
            />
          </ChapChiziq>
        );
      })}
    </GuruhKarta>
  );
}

const uslub = StyleSheet.create({ bolim: { gap: oraliq.sm } });
