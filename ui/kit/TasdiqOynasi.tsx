/*
 * Asks the user to confirm an action and runs it. The outer component wraps the caller's handlers,
 * so that confirming goes through `useAmal`, which supplies the busy flag and an error, and
 * cancelling is ignored while busy. It then passes the same prepared props to one of two forms: a
 * bottom dialog listing the details, or a sheet when `varaq` is given. Closing after success is up
 * to the caller, who controls `korinadi`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BelgiChiz } from "@/ui/icons/BelgiChiz";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { belgi as belgiOlchami, oraliq } from "@/ui/theme/tokenlar";
import { AsosiyTugma } from "./AsosiyTugma";
import { ElonMatni } from "./ElonMatni";
import { Glif } from "./Glif";
import { OCHIRISH_IKONKASI } from "./olchamlar";
import type { TasdiqOynasiProps, TasdiqQatori } from "./oynaTurlari";
import { RasmliQuti } from "./RasmliQuti";
import { SokinTugma } from "./SokinTugma";
import { PASTKI_OYNA, TemaModal } from "./TemaModal";
import { useAmal } from "./useAmal";
import { Varaq } from "./Varaq";
import { VaraqBoshi } from "./VaraqBoshi";
import { XavfliTugma } from "./XavfliTugma";
import { yuborishXatosi } from "./yuborishXatosi";

/**
 * The `varaq` prop without its empty cases, since the sheet form is drawn just when it is there.
 */
type Varaqli = NonNullable<TasdiqOynasiProps["varaq"]>;

/**
 * What both forms receive. `onTasdiq` is left out because they must call `tasdiqla`, which tracks
 * the write; the two button texts are required here, as their defaults are already filled in.
 */
interface IchiProps extends Omit<TasdiqOynasiProps, "onTasdiq" | "varaq"> {
  tasdiqMatni: string;
  bekorMatni: string;
  /**
   * True while the write runs: the confirm button shows loading and the cancel button is disabled.
   */
  band: boolean;
  tasdiqla: () => void;
}

/** Asks before a write that needs a second look, and stays until the write has ended. */
export function TasdiqOynasi({
  onTasdiq,
  varaq,
  tasdiqMatni = "Tasdiqlash",
  bekorMatni = "Bekor qilish",
  ...oyna
}: TasdiqOynasiProps) {
  // The reset below happens during render, and its `xato != null` test keeps a hidden dialog from
  // setting state on every render.
  const { band, xato, setXato, bajar } = useAmal(yuborishXatosi);
  // Callers show their own failures; this one nobody caught, and it is gone when the dialog opens again.
  if (!oyna.korinadi && xato != null) setXato(null);
  // The spread comes first so that the wrapped `xato` and `onBekor` replace the caller's. An error
  // from the caller wins over the one caught here.
  const ichi: IchiProps = {
    ...oyna,
    tasdiqMatni,
    bekorMatni,
    xato: oyna.xato ?? xato,
    band,
    // The async wrapper turns a plain throw in `onTasdiq` into a rejected promise, so `bajar`
    // meets both kinds of failure in the same way.
    tasdiqla: () => void bajar(async () => onTasdiq()),
    // The system's close request, the sheet's `onYop` and the cancel button all come through here,
    // so one check covers them while the write runs.
    onBekor: () => {
      if (!band) oyna.onBekor();
    },
  };
  // The sheet shows the content of `varaq` under `amal` as its heading, in place of the detail
  // rows.
  if (varaq) return <VaraqShakli {...ichi} varaq={varaq} />;
  return (
    <TemaModal {...PASTKI_OYNA} visible={oyna.korinadi} onRequestClose={ichi.onBekor}>
      <OynaIchi {...ichi} />
    </TemaModal>
  );
}

function OynaIchi(props: IchiProps) {
  const { amal, qatorlar, xavfli = false, amalBelgi = "action.confirm", xato, band } = props;
  const { u } = useTema();
  // The bottom inset is added to the padding so that the buttons stay clear of the system's area
  // at the screen edge.
  const { bottom } = useSafeAreaInsets();
  // Error and buttons stand outside the scroll view, so they stay in sight however many rows there
  // are. The first focus is asked for on cancel, not on confirm.
  return (
    <View style={[u.qoplama, uslub.qoplama]}>
      <View style={[u.pastkiOyna, uslub.oyna, { paddingBottom: bottom + oraliq.lg }]}>
        <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.sarlavha]}>
          Amalni tasdiqlash
        </Text>
        <ScrollView style={uslub.royxat}>
          <Qator belgi={amalBelgi} sarlavha="Amal" qiymat={amal} urgu xavfli={xavfli} />
          {qatorlar.map((qator, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: labels and values may repeat, and rows hold no state
            <Qator key={i} {...qator} />
          ))}
        </ScrollView>
        <Xato matn={xato} />
        <View style={uslub.tugmalar}>
          {xavfli ? (
            <XavfliTugma matn={props.tasdiqMatni} yuklanmoqda={band} onPress={props.tasdiqla} />
          ) : (
            <AsosiyTugma
              matn={props.tasdiqMatni}
              ikonka="check"
              yuklanmoqda={band}
              onPress={props.tasdiqla}
            />
          )}
          <SokinTugma
            tur="chetli"
            boshlangichFokus
            ochiq={!band}
            matn={props.bekorMatni}
            onPress={props.onBekor}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * `urgu` gives a filled row without a border, others get a card with one. `xavfli` replaces the
 * row's own icon with the delete icon, but changes the background just together with `urgu`.
 */
function Qator({ belgi, sarlavha, qiymat, urgu = false, xavfli = false }: TasdiqQatori) {
  const { r, u } = useTema();
  const urguFoni = xavfli ? r.yomonYumshoq : r.urguYumshoq;
  return (
    <RasmliQuti
      rasm={
        xavfli ? (
          <Glif nom={OCHIRISH_IKONKASI} olcham={belgiOlchami.orta} rang={r.yomon} />
        ) : (
          <BelgiChiz belgi={belgi} olcham={belgiOlchami.orta} />
        )
      }
      style={[
        uslub.qator,
        urgu
          ? { backgroundColor: urguFoni }
          : { backgroundColor: r.karta, borderWidth: 1, borderColor: r.chiziq },
      ]}
    >
      <Text style={u.matnQalin}>{sarlavha}</Text>
      <Text style={u.matn}>{qiymat}</Text>
    </RasmliQuti>
  );
}

/**
 * Here one confirm button serves both cases and takes `xavfli` as a prop, while the dialog form
 * switches between two components.
 */
function VaraqShakli({ varaq, amal, xavfli, xato, band, ...oyna }: IchiProps & { varaq: Varaqli }) {
  const { r } = useTema();
  return (
    <Varaq katta korinadi={oyna.korinadi} onYop={oyna.onBekor} fon={r.karta}>
      <VaraqBoshi {...varaq} xavfli={xavfli} sarlavha={amal} sarlavhaOlchami={26} />
      <Xato matn={xato} markazda />
      <View style={[uslub.tugmalar, uslub.varaqTugmalari]}>
        <AsosiyTugma matn={oyna.tasdiqMatni} xavfli={xavfli} yuklanmoqda={band} onPress={oyna.tasdiqla} />
        <SokinTugma
          tur="toliq"
          boshlangichFokus
          ochiq={!band}
          matn={oyna.bekorMatni}
          onPress={oyna.onBekor}
        />
      </View>
    </Varaq>
  );
}

/**
 * Used by both forms and mounted with or without an error; the text, possibly null, goes straight
 * to `ElonMatni`.
 */
function Xato({ matn, markazda = false }: { matn?: string | null; markazda?: boolean }) {
  const { r } = useTema();
  return <ElonMatni matn={matn} style={[uslub.xato, { color: r.yomon }, markazda && uslub.markazda]} />;
}

/**
 * The dialog takes at most 90% of the height. `flexShrink` on `royxat` makes the rows give up
 * space and scroll when they don't fit, and `flexGrow: 0` keeps a short list from stretching.
 */
const uslub = StyleSheet.create({
  qoplama: { justifyContent: "flex-end" },
  oyna: { maxHeight: "90%" },
  sarlavha: { marginBottom: oraliq.md },
  royxat: { flexGrow: 0, flexShrink: 1 },
  qator: { marginBottom: oraliq.sm },
  xato: { marginVertical: oraliq.sm },
  markazda: { textAlign: "center" },
  tugmalar: { gap: oraliq.sm },
  varaqTugmalari: { marginTop: oraliq.lg },
});
