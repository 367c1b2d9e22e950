import { StyleSheet } from "react-native";
import { belgi, ENG_KICHIK_BOSISH, forma, maketOlcham, oraliq, radius } from "./olchamlar";
import { type TemaRanglari, type TemaRejimi, temaRang } from "./ranglar";
import { type RangRoli, temaRangi } from "./rollar";
import { type Soya, temaSoya } from "./soyalar";
import { shrift } from "./yozuvlar";

type RangFn = (rol: RangRoli, tur?: "fon" | "matn") => string;

export function temaRangiFn(ranglar: TemaRanglari): RangFn {
  return (rol, tur) => temaRangi(ranglar, rol, tur);
}

/** Each style is made when it is first asked for: in a browser to make one takes long. */
function dangasa<T extends object>(manba: T & StyleSheet.NamedStyles<T>): T {
  const natija = {} as T;
  for (const nom of Object.keys(manba) as (keyof T & string)[]) {
    Object.defineProperty(natija, nom, {
      configurable: true,
      enumerable: true,
      get() {
        const value = StyleSheet.create({ x: manba[nom] as object }).x;
        Object.defineProperty(natija, nom, { value, enumerable: true });
        return value;
      },
    });
  }
  return natija;
}

/** The styles that every screen shares, in the colours of one mode. */
export function umumiyUslub(rang: RangFn, soya: Soya, ingichkaChiziq: number) {
  const yozuv = ({ olcham, ogirlik }: (typeof shrift)[keyof typeof shrift], rol: RangRoli = "matn") =>
    ({ fontSize: olcham, fontWeight: ogirlik, color: rang(rol, "matn") }) as const;
  const qator = { flexDirection: "row", alignItems: "center" } as const;
  const karta = { backgroundColor: rang("karta"), borderWidth: 1, borderColor: rang("chegara") };
  return dangasa({
    ekran: { flex: 1, backgroundColor: rang("fon") },
    ekranIchi: {
      padding: oraliq.lg,
      paddingTop: oraliq.xs,
      paddingBottom: oraliq.lg,
      gap: forma.maydonOraliq,
    },
    karta: {
      ...karta,
      borderRadius: maketOlcham.karta.radius,
      paddingVertical: maketOlcham.karta.padV,
      paddingHorizontal: maketOlcham.karta.padH,
    },
    kartaSoyali: { ...karta, borderRadius: radius.lg, padding: oraliq.md, ...soya },
    ochiqKarta: { backgroundColor: rang("fon"), shadowOpacity: 0, elevation: 0 },
    sarlavha: yozuv(shrift.sarlavha),
    bolimSarlavha: yozuv(shrift.bolimSarlavha),
    kattaRaqam: yozuv(shrift.kattaRaqam),
    ulkanRaqam: { ...yozuv(shrift.ulkanRaqam), lineHeight: 52 },
    ortaRaqam: yozuv(shrift.ortaRaqam),
    matn: yozuv(shrift.matn),
    matnQalin: yozuv(shrift.matnQalin),
    qiymatQalin: { ...yozuv(shrift.bolimSarlavha), marginRight: oraliq.xs },
    izoh: yozuv(shrift.izoh, "matnIkkilamchi"),
    emoji: { fontSize: belgi.orta, marginRight: oraliq.md },
    emojiKichik: { fontSize: belgi.kichik, marginRight: oraliq.md },
    bosilgan: { opacity: 0.7 },
    qator,
    asosiyTugma: {
      minHeight: ENG_KICHIK_BOSISH + 4,
      borderRadius: radius.md,
      alignItems: "center",
      justifyContent: "center",
      paddingHorizontal: oraliq.lg,
    },
    asosiyTugmaMatn: { fontSize: shrift.tugma.olcham, fontWeight: shrift.tugma.ogirlik },
    amalKarta: { ...qator, minHeight: ENG_KICHIK_BOSISH + 8, paddingVertical: oraliq.md },
    qatorElementi: { ...qator, minHeight: ENG_KICHIK_BOSISH, paddingVertical: oraliq.sm },
    ajratgich: { borderBottomWidth: ingichkaChiziq, borderBottomColor: rang("chegara") },
    chip: {
      backgroundColor: rang("asosiyYumshoq"),
      borderRadius: radius.sm,
      paddingHorizontal: oraliq.md,
      paddingVertical: oraliq.xs,
      marginRight: oraliq.xs,
    },
    chipMatn: { fontSize: 15, fontWeight: "500", color: rang("asosiy", "matn") },
    holatChizigi: {
      ...qator,
      borderRadius: radius.md,
      paddingHorizontal: oraliq.lg,
      minHeight: ENG_KICHIK_BOSISH,
      paddingVertical: oraliq.sm,
    },
    nuqta: { width: 10, height: 10, borderRadius: radius.toliq, marginRight: oraliq.sm },
    tanlagich: { ...qator, minHeight: ENG_KICHIK_BOSISH + 4, paddingVertical: oraliq.sm },
    tanlagichMatn: { fontSize: 18, fontWeight: "500", color: rang("matn", "matn") },
    qoplama: { flex: 1, backgroundColor: rang("qoplama") },
    pastkiOyna: {
      backgroundColor: rang("fon"),
      borderTopLeftRadius: radius.xl,
      borderTopRightRadius: radius.xl,
      padding: oraliq.lg,
    },
    markaz: { flex: 1, alignItems: "center", justifyContent: "center", padding: oraliq.xl },
    matnTugma: { minHeight: ENG_KICHIK_BOSISH, justifyContent: "center", alignSelf: "flex-start" },
    matnTugmaMatn: { fontSize: 16, fontWeight: "600", color: rang("asosiy", "matn") },
  });
}

export type TemaUslublari = ReturnType<typeof umumiyUslub>;

const yasalgan: Partial<Record<TemaRejimi, TemaUslublari>> = {};

/** Each mode's set is made once, when it is first needed: most users never see the other one. */
export function temaUslublari(rejim: TemaRejimi): TemaUslublari {
  yasalgan[rejim] ??= umumiyUslub(
    temaRangiFn(temaRang[rejim]),
    temaSoya[rejim].karta,
    StyleSheet.hairlineWidth,
  );
  return yasalgan[rejim];
}
