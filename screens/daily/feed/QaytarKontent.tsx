import { Pressable, StyleSheet, View } from "react-native";
import type { YemSilosJavobi } from "@/data/feed/javoblar";
import { useSessiya } from "@/data/session/turlar";
import { useIlova } from "@/data/today/ilova";
import type { OmborAmalTanasi } from "@/data/warehouse/javoblar";
import { qisqaSana } from "@/domain/core/sana";
import { buzildiTasdiqMatn, hammasiMiqdor, tasdiqKerak } from "@/domain/core/yemQaytarish";
import { type SilosYemTuri, yemKgMatn } from "@/domain/core/yemZaxira";
import { HISOBDAN_CHIQARISH_SABABLARI } from "@/domain/trade/ombor";
import { klaviatura } from "@/platform/klaviatura";
import { Chiplar } from "@/ui/forms/Chiplar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { SonMaydon } from "@/ui/forms/SonMaydon";
import type { YozuvYuborish } from "@/ui/forms/yuborish";
import { KlaviaturaScroll } from "@/ui/keyboard/KlaviaturaScroll";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { MatnTugma } from "@/ui/kit/MatnTugma";
import { SokinTugma } from "@/ui/kit/SokinTugma";
import { XabarQatori } from "@/ui/kit/XabarQatori";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { type QaytarishFormasi, qaytarishBoshHolati, qaytarishHukmi } from "./qaytarishFormasi";

interface Props {
  /** Under which name the page keeps what is typed; the sheet forgets it when it closes. */
  joyi: string;
  tur: SilosYemTuri;
  javob: YemSilosJavobi;
  /** The stock on screen is a stored copy: nothing is measured against it. */
  keshdan: boolean;
  yozuv: YozuvYuborish;
  onSaqlandi: () => void;
  onYop: () => void;
}

/** Left-over feed goes back to the supplier, back to the store, or is written off. */
export function QaytarKontent({ joyi, tur, javob, keshdan, yozuv, onSaqlandi, onYop }: Props) {
  const { r, u } = useTema();
  const { api, men } = useSessiya();
  const { yangila } = useIlova();
  const { och } = useNavAmallar();
  const [f, setF] = useJoyHolati(joyi, () => qaytarishBoshHolati(tur));
  const { band, xato, yoz } = yozuv;
  const masul = men?.foydalanuvchi ?? null;
  const { joy, partiya } = javob;
  const h = qaytarishHukmi(f, tur, {
    joy,
    roomId: partiya?.roomId ?? null,
    masulId: masul?.id ?? null,
  });
  const { qoldiqKg } = tur.balans;
  const hammasi = hammasiMiqdor(qoldiqKg);
  // Whatever changes has to be confirmed anew
  const ozgar = (yangi: Partial<QaytarishFormasi>) =>
    setF((eski) => ({ ...eski, tasdiqda: false, ...yangi }));

  const asos = { productId: tur.productId, miqdor: f.miqdor.trim(), masulUserId: masul?.id ?? null };
  const yubor = (
    yol: string,
    tana: OmborAmalTanasi<"ROOM_RETURN" | "WRITE_OFF">,
    qisqa: string | null,
    keyin: () => void,
  ) => {
    void yoz(
      { yol, tana, nishon: `${joy?.omborId}/${tur.productId}` },
      (kalit) => api("POST", yol, tana, kalit),
      {
        keyin: () => {
          yangila();
          keyin();
        },
        kapsula: () =>
          qisqa == null ? null : saqlashKapsulasi({ bolim: "Yem", qisqa, qiymat: yemKgMatn(h.kg) }),
      },
    );
  };
  const omborga = (sabab: string, qisqa: string | null, keyin: () => void) =>
    yubor(
      "/ombor/xonadan",
      { ...asos, roomId: partiya?.roomId ?? null, manzilOmborId: joy?.asosiyOmborId ?? null, sabab },
      qisqa,
      keyin,
    );

  const saqla = () => {
    if (!h.tayyor) return ozgar({ tegildi: true });
    if (tasdiqKerak(f.yol) && !f.tasdiqda) {
      klaviatura.yashir();
      return ozgar({ tasdiqda: true });
    }
    if (f.yol === "BUZILDI")
      return yubor(
        "/ombor/chiqarish",
        { ...asos, omborId: joy?.omborId ?? null, sabab: f.sabab },
        "hisobdan chiqarildi",
        onSaqlandi,
      );
    if (f.yol === "OMBOR") return omborga(f.izoh.trim(), "omborga qaytarildi", onSaqlandi);
    const kirim = tur.kirimlar.find((k) => k.lineId === f.lineId);
    if (!kirim) return;
    const hujjat = () => {
      onYop();
      och({ nom: "xaridQaytarish", id: kirim.purchaseId, lineId: kirim.lineId });
    };
    if (h.miqdorKerak) omborga("Ta'minotchiga qaytarish uchun omborga", null, hujjat);
    else hujjat();
  };

  if (h.yollar.length === 0)
    return (
      <View style={uslub.ustun}>
        <Text style={u.matn}>Qoldiq: {yemKgMatn(qoldiqKg)}</Text>
        <Text style={u.izoh}>Qaytariladigan qoldiq yo'q.</Text>
      </View>
    );
  return (
    <>
      <KlaviaturaScroll contentContainerStyle={uslub.ustun}>
        <Text style={u.matn}>Qoldiq: {yemKgMatn(qoldiqKg)}</Text>
        <Text accessibilityRole="header" style={u.matnQalin}>
          Nima qilinadi?
        </Text>
        <View accessibilityRole="radiogroup" style={uslub.kartalar}>
          {h.yollar.map(({ yol, sarlavha, izoh }) => (
            <TanlovKartasi
              key={yol}
              sarlavha={sarlavha}
              izoh={izoh}
              tanlangan={f.yol === yol}
              onPress={() => ozgar({ yol })}
            />
          ))}
        </View>
        {h.izohlar.map((izoh) => (
          <Text key={izoh} style={u.izoh}>
            {izoh}
          </Text>
        ))}
        {f.yol === "TAMINOTCHI" && (
          <View accessibilityRole="radiogroup" style={uslub.kartalar}>
            <Text style={u.matnQalin}>Qaysi kirim?</Text>
            {tur.kirimlar.map((k) => (
              <TanlovKartasi
                key={k.lineId}
                sarlavha={`${k.raqam} · ${qisqaSana(k.sana)}`}
                izoh={`${k.taminotchi ?? "Ta'minotchi ko'rsatilmagan"} · qolgan ${yemKgMatn(k.qolganKg)}`}
                tanlangan={f.lineId === k.lineId}
                onPress={() => ozgar({ lineId: k.lineId })}
              />
            ))}
          </View>
        )}
        {h.miqdorKerak && (
          <View>
            <SonMaydon
              sarlavha="Miqdor"
              birlik="kg"
              kasr={3}
              majburiy
              qiymat={f.miqdor}
              xato={f.tegildi ? h.miqdorXatosi : null}
              onChange={(miqdor) => ozgar({ miqdor, tegildi: true })}
              onBlur={() => setF((eski) => ({ ...eski, tegildi: true }))}
            />
            {hammasi !== "" && (
              <MatnTugma
                matn={`Hammasi ${yemKgMatn(qoldiqKg)}`}
                onPress={() => ozgar({ miqdor: hammasi, tegildi: true })}
              />
            )}
          </View>
        )}
        {f.yol === "OMBOR" && (
          <MatnMaydon
            sarlavha="Sabab"
            majburiy
            placeholder="Masalan: keyingi partiya uchun"
            qiymat={f.izoh}
            xato={h.izohXatosi}
            onChange={(izoh) => ozgar({ izoh })}
          />
        )}
        {f.yol === "BUZILDI" && (
          <View style={uslub.kartalar}>
            <Text style={u.matnQalin}>Sabab</Text>
            <Chiplar
              variantlar={HISOBDAN_CHIQARISH_SABABLARI}
              tanlangan={f.sabab}
              onTanla={(sabab) => ozgar({ sabab })}
            />
          </View>
        )}
        {f.yol != null && masul && <Text style={u.izoh}>Mas'ul: {masul.ism}</Text>}
      </KlaviaturaScroll>
      <View style={uslub.past}>
        {h.xatolar.map((matn) => (
          <Text key={matn} role="status" style={[u.izoh, { color: r.yomon }]}>
            {matn}
          </Text>
        ))}
        {xato != null && <XabarQatori turi="xato" matn={xato} />}
        {f.yol == null && <Text style={u.izoh}>Yo'lni tanlang.</Text>}
        {f.tasdiqda && h.kg != null ? (
          <View role="alert" style={[uslub.tasdiq, { borderColor: r.yomon }]}>
            <Text style={u.matn}>{buzildiTasdiqMatn(h.kg, tur.nom)}</Text>
            <View style={uslub.juft}>
              <View style={uslub.yarim}>
                <SokinTugma tur="chetli" matn="Bekor" ochiq={!band} onPress={() => ozgar({})} />
              </View>
              <View style={uslub.yarim}>
                <AsosiyTugma
                  xavfli
                  matn="Tasdiqlash"
                  navbatsiz="ombor"
                  ochiq={!keshdan}
                  yuklanmoqda={band}
                  onPress={saqla}
                />
              </View>
            </View>
          </View>
        ) : (
          <AsosiyTugma
            matn={
              f.yol !== "TAMINOTCHI"
                ? "Saqlash"
                : h.miqdorKerak
                  ? "Omborga o'tkazib, qaytarish hujjatini ochish"
                  : "Qaytarish hujjatini ochish"
            }
            navbatsiz="ombor"
            ochiq={!keshdan && (h.tayyor || h.faqatMiqdor)}
            yuklanmoqda={band}
            onPress={saqla}
          />
        )}
      </View>
    </>
  );
}

interface TanlovProps {
  sarlavha: string;
  izoh: string;
  tanlangan: boolean;
  onPress: () => void;
}

function TanlovKartasi({ sarlavha, izoh, tanlangan, onPress }: TanlovProps) {
  const { r, u } = useTema();
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`${sarlavha}, ${izoh}`}
      aria-checked={tanlangan}
      onPress={onPress}
      style={({ pressed }) => [
        uslub.tanlov,
        { backgroundColor: tanlangan ? r.belgilangan : r.karta, borderColor: tanlangan ? r.urgu : r.chiziq },
        pressed && u.bosilgan,
      ]}
    >
      <Text style={u.matnQalin}>{sarlavha}</Text>
      <Text style={u.izoh}>{izoh}</Text>
    </Pressable>
  );
}

const uslub = StyleSheet.create({
  ustun: { gap: oraliq.md, paddingBottom: oraliq.sm },
  kartalar: { gap: oraliq.sm },
  tanlov: {
    minHeight: ENG_KICHIK_BOSISH,
    justifyContent: "center",
    paddingHorizontal: oraliq.md,
    paddingVertical: oraliq.sm,
    borderWidth: 1.5,
    borderRadius: radius.md,
  },
  past: { gap: oraliq.sm, paddingTop: oraliq.sm },
  tasdiq: { gap: oraliq.md, padding: oraliq.md, borderWidth: 1.5, borderRadius: radius.md },
  juft: { flexDirection: "row", gap: oraliq.sm },
  yarim: { flex: 1 },
});
