import { StyleSheet, View } from "react-native";
import { kgBoshMatn, qismKunBoshMatn } from "@/domain/trade/kgBoshMatni";
import { boshMaydoniKorinadimi, kirimsizXatosi } from "@/domain/trade/kirimsizSotuv";
import {
  PARTIYA_TANLANMAGAN,
  partiyaTanlagichKorinadimi,
  partiyaTanlovQiymati,
  partiyaVariantlari,
  type SavdoManbasi,
  type SavdoQatori,
  soyishPartiyasi,
} from "@/domain/trade/savdoManbasi";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { Ikonka } from "@/ui/icons/Ikonka";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq, radius } from "@/ui/theme/tokenlar";
import { Izohli } from "./Izohli";

/** The heads that a by-product is spread over. */
export type KunBoshi = Omit<Parameters<typeof qismKunBoshMatn>[0], "qism" | "miqdor">;

interface Props {
  q: SavdoQatori;
  m: SavdoManbasi;
  manbalar: readonly SavdoManbasi[];
  joriyPartiya: { id: string; kod: string } | null;
  /** Of a line that was sent before: the batch that it took its birds from. */
  sotuvdagiPartiya?: string | null;
  kunBoshi: KunBoshi;
  onOzgar: (farq: Partial<SavdoQatori>) => void;
  onKalkPress: () => void;
}

/** Meat sold without having been taken into stock: which batch its birds leave, and what one weighed. */
export function KirimsizBlok(props: Props) {
  const { q, m, manbalar, joriyPartiya, kunBoshi, onOzgar, onKalkPress } = props;
  const joriysi = joriyPartiya != null && soyishPartiyasi(q) === joriyPartiya.id;
  const variantlar = partiyaVariantlari(manbalar, props.sotuvdagiPartiya);
  const boshli = boshMaydoniKorinadimi(m.qism);
  const xato = kirimsizXatosi(q, m, manbalar);
  const ortacha = boshli && xato == null ? kgBoshMatn(q.miqdor, q.soyilganBosh) : null;
  const kunBoshIzoh = qismKunBoshMatn({ qism: m.qism, miqdor: q.miqdor, ...kunBoshi });
  return (
    <>
      {partiyaTanlagichKorinadimi(q, !joriysi, variantlar.length) && (
        <TanlovMaydon
          sarlavha="Partiya"
          belgi="revavez.hen.flat"
          majburiy={q.soyishPartiya === PARTIYA_TANLANMAGAN}
          variantlar={variantlar}
          tanlangan={partiyaTanlovQiymati(q)}
          onTanla={(soyishPartiya) => onOzgar({ soyishPartiya })}
          tushuntirish="Partiya tanlansa, so'yilgan bosh tirik tovuqdan ayriladi va «Tovuq soni» tarixida «So'yildi» bo'lib ko'rinadi."
        />
      )}
      {boshli && (
        <SoyilganBosh
          qiymat={q.soyilganBosh ?? ""}
          partiyadan={joriysi ? joriyPartiya.kod : null}
          xato={xato}
          onOzgar={onOzgar}
          onKalkPress={onKalkPress}
        />
      )}
      {ortacha != null && <OrtachaChipi matn={ortacha} yorliq={`O'rtacha ${ortacha}`} />}
      {kunBoshIzoh != null && <OrtachaChipi matn={kunBoshIzoh} yorliq={`Qism o'rtachasi ${kunBoshIzoh}`} />}
    </>
  );
}

interface SoyilganBoshProps extends Pick<Props, "onOzgar" | "onKalkPress"> {
  qiymat: string;
  /** Code of the batch that the birds leave without being asked. */
  partiyadan: string | null;
  xato: string | null;
}

function SoyilganBosh({ qiymat, partiyadan, xato, onOzgar, onKalkPress }: SoyilganBoshProps) {
  const qayerdan = partiyadan == null ? "" : `${partiyadan} partiyasidan. `;
  return (
    <Izohli izoh={`${qayerdan}Bo'sh qoldirsangiz ham sotuv saqlanadi — faqat kg/bosh ko'rsatilmaydi.`}>
      <SonMaydon
        sarlavha="So'yilgan bosh (ixtiyoriy)"
        belgi="revavez.hen.hero"
        birlik="bosh"
        kasr={0}
        qiymat={qiymat}
        onChange={(soyilganBosh) => onOzgar({ soyilganBosh })}
        onKalkPress={onKalkPress}
        xato={xato}
      />
    </Izohli>
  );
}

function OrtachaChipi({ matn, yorliq }: { matn: string; yorliq: string }) {
  const { r, u } = useTema();
  return (
    <View accessible aria-label={yorliq} style={[uslub.chip, { backgroundColor: r.urguYumshoq }]}>
      <Ikonka id="weight.scale" olcham={20} />
      <Text style={[u.izoh, uslub.matn, { color: r.urguMatn }]}>{matn}</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: oraliq.xs,
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.xs,
    borderRadius: radius.toliq,
  },
  matn: { flexShrink: 1 },
});
