import { useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import type { SanaKalit } from "@/domain/core/turlar";
import {
  BOSH_FILTR,
  CHIP_NOMI,
  davrniQolla,
  filtrDavrMatni,
  HOLAT_NOMI,
  type JurnalFiltri,
  jurnalDavri,
  summaOraligiXatosi,
} from "@/domain/trade/jurnalFiltri";
import { type PulPartiyasi, partiyaDavri, partiyaTartibi } from "@/domain/trade/pulDavri";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { Varaq } from "@/ui/kit/Varaq";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { PulElement } from "@/ui/money/oila";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { pulV2O, pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import type { PulGlifNomi } from "@/ui/money/turlar";
import { Text } from "@/ui/theme/Text";
import { type Kiritish, TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";

const BARCHASI = { id: "HAMMASI", matn: "Barchasi" };

interface IchiProps {
  /** The journal's filter, with the range that counts now. */
  joriy: JurnalFiltri;
  hisoblar: readonly { id: string; nom: string }[];
  /** Who may have entered a document. */
  xodimlar: readonly { id: string; nom: string }[];
  /** Name of the farm. */
  ferma: string | null;
  partiyalar: readonly PulPartiyasi[];
  bugun: SanaKalit;
  onQolla: (filtr: JurnalFiltri) => void;
}

interface Props extends IchiProps {
  korinadi: boolean;
  onYop: () => void;
}

/** Narrows the journal; nothing counts until it is applied. */
export function PulJurnalFiltr({ korinadi, onYop, ...ichi }: Props) {
  const { r } = useTema();
  return (
    <Varaq katta korinadi={korinadi} onYop={onYop} fon={r.pulFon}>
      <Ichi {...ichi} />
    </Varaq>
  );
}

type Oyna = "davr" | "partiya" | "hisob" | "tur" | "holat" | "xodim";

/** Lives as long as the sheet is shown, and so begins with the journal's filter each time. */
function Ichi({ joriy, hisoblar, xodimlar, ferma, partiyalar, bugun, onQolla }: IchiProps) {
  const { r } = useTema();
  const [f, setF] = useState(joriy);
  const [oyna, setOyna] = useState<Oyna | null>(null);
  const yop = () => setOyna(null);
  const xato = summaOraligiXatosi(f);
  const qolla = () => {
    if (xato == null) onQolla(f);
  };
  const davr = jurnalDavri(f.partiya, f.oraliq);
  const nomi = (jadval: Readonly<Record<string, string>>, kalit: string | null) =>
    kalit == null ? BARCHASI.matn : (jadval[kalit] ?? kalit);

  const tanlovlar = {
    partiya: {
      sarlavha: "Partiya",
      variantlar: partiyaTartibi(partiyalar).map(({ id, kod }) => ({ id, matn: kod })),
      tanlangan: f.partiya?.id,
      tanla: (id: string | null) =>
        id == null ? { ...f, partiya: null } : davrniQolla(f, partiyaDavri(id), partiyalar),
    },
    hisob: {
      sarlavha: "Hisob",
      variantlar: hisoblar.map(({ id, nom }) => ({ id, matn: nom })),
      tanlangan: f.hisobId,
      tanla: (hisobId: string | null) => ({ ...f, hisobId }),
    },
    tur: {
      sarlavha: "Amal turi",
      variantlar: Object.entries(CHIP_NOMI).map(([id, matn]) => ({ id, matn })),
      tanlangan: f.tur,
      tanla: (tur: string | null) => ({ ...f, tur }),
    },
    holat: {
      sarlavha: "Holat",
      variantlar: Object.entries(HOLAT_NOMI).map(([id, matn]) => ({ id, matn })),
      tanlangan: f.holat,
      tanla: (holat: string | null) => ({ ...f, holat }),
    },
    xodim: {
      sarlavha: "Masʻul",
      variantlar: xodimlar.map(({ id, nom }) => ({ id, matn: nom })),
      tanlangan: f.xodim?.id,
      tanla: (id: string | null) => ({
        ...f,
        xodim: id == null ? null : (xodimlar.find((x) => x.id === id) ?? f.xodim),
      }),
    },
  };
  const tanlov = oyna == null || oyna === "davr" ? null : tanlovlar[oyna];

  return (
    <KlaviaturaScroll contentContainerStyle={uslub.tana}>
      <View style={uslub.tepa}>
        <Havola matn="Tozalash" onPress={() => setF(BOSH_FILTR)} />
        <Text accessibilityRole="header" style={[pulV2Shrift.bolim, { color: r.pulMatn }]}>
          Filtrlar
        </Text>
        <Havola matn="Tayyor" onPress={qolla} />
      </View>
      <PulGuruhKarta>
        <FiltrQator
          birinchi
          ikonka="calendar-outline"
          yorliq="Davr"
          qiymat={filtrDavrMatni(f, bugun)}
          onPress={() => setOyna("davr")}
        />
        <FiltrQator ikonka="business-outline" yorliq="Ferma" qiymat={ferma ?? "—"} />
        <FiltrQator
          ikonka="layers-outline"
          yorliq="Partiya"
          qiymat={f.partiya?.nom ?? BARCHASI.matn}
          onPress={() => setOyna("partiya")}
        />
        <FiltrQator
          ikonka="card-outline"
          yorliq="Hisob"
          qiymat={
            f.hisobId == null ? BARCHASI.matn : (hisoblar.find(({ id }) => id === f.hisobId)?.nom ?? "…")
          }
          onPress={() => setOyna("hisob")}
        />
        <FiltrQator
          ikonka="swap-horizontal-outline"
          yorliq="Amal turi"
          qiymat={nomi(CHIP_NOMI, f.tur)}
          onPress={() => setOyna("tur")}
        />
        <FiltrQator
          ikonka="document-text-outline"
          yorliq="Holat"
          qiymat={nomi(HOLAT_NOMI, f.holat)}
          onPress={() => setOyna("holat")}
        />
        <FiltrQator
          ikonka="person-outline"
          yorliq="Masʻul"
          qiymat={f.xodim?.nom ?? BARCHASI.matn}
          onPress={() => setOyna("xodim")}
        />
      </PulGuruhKarta>
      <PulGuruhSarlavha tur="yorliq" matn="Summa oraligʻi (soʻm)" />
      <View style={uslub.summalar}>
        <SummaKatak yorliq="Summadan" qiymat={f.summaDan} onChange={(summaDan) => setF({ ...f, summaDan })} />
        <Text style={[pulV2Shrift.qator, { color: r.matn2 }]}>—</Text>
        <SummaKatak
          yorliq="Summagacha"
          qiymat={f.summaGacha}
          onChange={(summaGacha) => setF({ ...f, summaGacha })}
        />
      </View>
      {xato && <XabarQatori turi="xato" matn={xato} />}
      <PulCta matn="Natijalarni koʻrsatish" ochiq={xato == null} onPress={qolla} />

      {davr && (
        <PulDavrTanlov
          ochiq={oyna === "davr"}
          onYop={yop}
          qiymat={davr}
          onChange={(yangi) => setF(davrniQolla(f, yangi, partiyalar))}
          partiyalar={partiyalar}
          bugun={bugun}
        />
      )}
      <TanlovOynasi
        korinadi={tanlov != null}
        sarlavha={tanlov?.sarlavha ?? ""}
        variantlar={[BARCHASI, ...(tanlov?.variantlar ?? [])]}
        tanlangan={tanlov?.tanlangan ?? BARCHASI.id}
        onTanla={(id) => {
          yop();
          if (tanlov) setF(tanlov.tanla(id === BARCHASI.id ? null : id));
        }}
        onYop={yop}
      />
    </KlaviaturaScroll>
  );
}

function Havola({ matn, onPress }: { matn: string; onPress: () => void }) {
  const { r } = useTema();
  return (
    <PulElement a11y={matn} onPress={onPress} hitSlop={13}>
      <Text style={[pulV2Shrift.havola, { color: r.pulUrguMatn }]}>{matn}</Text>
    </PulElement>
  );
}

interface FiltrQatorProps {
  ikonka: PulGlifNomi;
  yorliq: string;
  qiymat: string;
  birinchi?: boolean;
  onPress?: () => void;
}

function FiltrQator(q: FiltrQatorProps) {
  return <PulQatorForma {...q} qiymatKul chevronJoy />;
}

interface SummaKatakProps {
  yorliq: string;
  qiymat: string;
  onChange: (matn: string) => void;
}

function SummaKatak({ yorliq, qiymat, onChange }: SummaKatakProps) {
  const { r } = useTema();
  const maydon = useRef<Kiritish>(null);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => maydon.current?.focus()}
      style={[uslub.katak, { backgroundColor: r.karta }]}
    >
      <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{yorliq}</Text>
      <TextInput
        ref={maydon}
        accessibilityLabel={`${yorliq}, soʻm`}
        placeholder="0"
        inputMode="decimal"
        value={qiymat}
        onChangeText={(matn) => onChange(matn.replace(/[^\d\s,]/g, ""))}
        style={[pulV2Shrift.qiymat, uslub.kiritish, { color: r.pulMatn }]}
      />
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  tana: { gap: pulV2O.kartaOraliq },
  tepa: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 32 },
  summalar: { flexDirection: "row", alignItems: "center", gap: 8 },
  katak: { flex: 1, minWidth: 0, borderRadius: 12, paddingHorizontal: 12, paddingVertical: 8 },
  kiritish: { paddingVertical: 2 },
});
