import { Platform, StyleSheet, View } from "react-native";
import type { EksportFayli } from "@/data/export/eksport";
import { type EksportTanlovi, mazmunBoshi } from "@/data/reports/eksport";
import {
  NATIJA_KESIMLARI,
  type PartiyaNatijalariJavobi,
  type TuxumchilikHisobotiJavobi,
} from "@/data/reports/javoblar";
import { useBugunKun } from "@/data/today/useBugun";
import { sanaMatn } from "@/domain/core/sana";
import { DavrTanlov } from "@/ui/forms/DavrTanlov";
import { OqishMaydon } from "@/ui/forms/OqishMaydon";
import { XatoMatni } from "@/ui/forms/qismlar";
import { Tablar } from "@/ui/forms/Tablar";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Yorliq } from "@/ui/forms/Yorliq";
import { Karta } from "@/ui/kit/Karta";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";

interface KesimProps {
  tanlov: EksportTanlovi;
  partiyalar: PartiyaNatijalariJavobi | null;
  podalar: TuxumchilikHisobotiJavobi | null;
  onChange: (yangi: Partial<Omit<EksportTanlovi, "hamkor">>) => void;
}

function partiyaJoyi(javob: PartiyaNatijalariJavobi | null): string {
  if (!javob) return "Yuklanmoqda…";
  return javob.partiyalar.length > 0 ? "Tanlang" : "Davrda partiya yo'q";
}

/** What the chosen report is about: its month, batch, flock, breakdown or partner. */
export function EksportKesimi({ tanlov, partiyalar, podalar, onChange }: KesimProps) {
  const bugun = useBugunKun();
  const { turi, hamkor } = tanlov;
  if (turi == null) return null;
  if (turi === "SVERKA") {
    const { dan, gacha } = hamkor ?? {};
    return (
      <>
        <OqishMaydon
          sarlavha="Davr"
          qiymat={dan && gacha ? `${sanaMatn(dan)} — ${sanaMatn(gacha)}` : "Sverka ekranidagi davr"}
        />
        <XatoMatni xato={hamkor == null ? "Sverkani hamkor kartasidan oching" : null} />
      </>
    );
  }
  return (
    <>
      <DavrTanlov bugun={bugun} davr={tanlov.davr} onTanla={(davr) => onChange({ davr })} />
      {turi === "PARTIYA" && (
        <TanlovMaydon
          sarlavha="Partiya"
          majburiy
          belgi="chick"
          variantlar={(partiyalar?.partiyalar ?? []).map((p) => ({
            id: p.id,
            matn: `${p.kod} · ${p.holat}`,
          }))}
          tanlangan={tanlov.partiyaId}
          placeholder={partiyaJoyi(partiyalar)}
          onTanla={(partiyaId) => onChange({ partiyaId })}
        />
      )}
      {turi === "TUXUMCHILIK" && (
        <TanlovMaydon
          sarlavha="Poda"
          majburiy
          belgi="egg.single"
          variantlar={(podalar?.podalar ?? []).map(({ id, kod }) => ({ id, matn: kod }))}
          tanlangan={tanlov.podaId}
          placeholder={podalar ? "Tuxumchi poda yo'q" : "Yuklanmoqda…"}
          onTanla={(podaId) => onChange({ podaId })}
        />
      )}
      {turi === "INKUBATOR" && (
        <View>
          <Yorliq matn="Kesim" />
          <Tablar
            variantlar={NATIJA_KESIMLARI}
            tanlangan={tanlov.kesim}
            onTanla={(kesim) => onChange({ kesim })}
          />
        </View>
      )}
    </>
  );
}

const SHAKLLAR = [
  { kalit: "CSV", nom: "Excel (CSV)" },
  { kalit: "PDF", nom: "PDF" },
] as const;
export type EksportShakli = (typeof SHAKLLAR)[number]["kalit"];

const TAFSILOTLAR = [
  { kalit: "JAMI", nom: "Faqat jami" },
  { kalit: "HUJJATLAR", nom: "Hujjatlar bilan" },
] as const;

interface ShaklProps {
  shakl: EksportShakli;
  /** Null for reports without documents. */
  tafsilot: EksportTanlovi["tafsilot"] | null;
  onShakl: (shakl: EksportShakli) => void;
  onTafsilot: (tafsilot: EksportTanlovi["tafsilot"]) => void;
}

export function ShaklTanlovi({ shakl, tafsilot, onShakl, onTafsilot }: ShaklProps) {
  return (
    <>
      <View>
        <Yorliq matn="Format" />
        <Tablar variantlar={SHAKLLAR} tanlangan={shakl} onTanla={onShakl} />
      </View>
      {tafsilot != null && (
        <View>
          <Yorliq matn="Tafsilot" />
          <Tablar variantlar={TAFSILOTLAR} tanlangan={tafsilot} onTanla={onTafsilot} />
        </View>
      )}
    </>
  );
}

export function FaylKorinishi({ fayl }: { fayl: EksportFayli }) {
  const { u } = useTema();
  return (
    <Karta style={uslub.fayl}>
      <Text style={u.matnQalin}>{fayl.fayl}</Text>
      <Text style={[u.izoh, uslub.mazmun]}>{mazmunBoshi(fayl.mazmun)}</Text>
      <Text style={u.izoh}>Fayl tayyor. «Ulashish» — tizim oynasi orqali o‘zingiz tanlaysiz.</Text>
    </Karta>
  );
}

const uslub = StyleSheet.create({
  fayl: { gap: oraliq.sm },
  mazmun: { fontFamily: Platform.OS === "ios" ? "Menlo" : "monospace" },
});
