import { useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { ToifaNomiTanasi, ToifaSozlamasi, ToifaSozlashJavobi } from "@/data/expenses/javoblar";
import {
  almashtir,
  guruhlar,
  nomQollash,
  ozgarishBormi,
  patchTanasi,
  type ToifaQoralamasi,
  tasdiqSarlavhasi,
  yangiYashirilganlar,
  yashirinmi,
} from "@/data/expenses/toifaSozlash";
import { useQator } from "@/data/session/ruxsatlar";
import { useSessiya } from "@/data/session/turlar";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { ChetTugma } from "@/ui/kit/ChetTugma";
import { Glif } from "@/ui/kit/Glif";
import { GuruhKarta } from "@/ui/kit/GuruhKarta";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { Varaq } from "@/ui/kit/Varaq";
import { useJoyHolati } from "@/ui/nav/nav";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { oraliq } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";
import { NomTahriri, ToifaSozlashQatori } from "./ToifaSozlashQatori";

const YOL = "/xarajat/toifa-sozlash";
const BALANDLIK = 0.85;
export const TASDIQ_IZOHI = "Yozilgan xarajatlar saqlanadi. Keyin «Sozlash» dan qaytarish mumkin.";

interface Props {
  korinadi: boolean;
  onYop: () => void;
  /** After every saved change, so that the opener loads its categories again. */
  onOzgardi: () => void;
}

/** Whether the sheet is open; it is open again after the PIN lock, with what was changed in it. */
export const useToifaSozlashOchiq = () => useJoyHolati("toifa sozlash", false);

/** Hides the expense categories that the farm doesn't use, and renames those that it does. */
export function ToifaSozlashVaragi(props: Props) {
  return useQator("xarajat.toifa:sozlash") ? <Ichi {...props} /> : null;
}

function Ichi({ korinadi, onYop, onOzgardi }: Props) {
  const { r, u } = useTema();
  const { height } = useWindowDimensions();
  const { api } = useSessiya();
  const nomRuxsati = useQator("xarajat.toifa:nom");
  const yuklash = useYuklash<ToifaSozlashJavobi>(korinadi ? YOL : null);
  const korinish = useYozuvYuborish("qoyadi");
  const nomlash = useYozuvYuborish("qoyadi");
  const [qoralama, setQoralama] = useJoyHolati<ToifaQoralamasi>("toifa qoralamasi", {});
  const [tahrir, setTahrir] = useJoyHolati<{ id: string; eski: string; matn: string } | null>(
    "toifa nomi",
    null,
  );
  const [soralmoqda, setSoralmoqda] = useState<ToifaSozlamasi[] | null>(null);
  const band = korinish.band || nomlash.band;
  const xato = korinish.xato ?? nomlash.xato;
  const toifalar = yuklash.data?.toifalar ?? null;

  const xatoniTozala = () => {
    korinish.setXato(null);
    nomlash.setXato(null);
  };
  const yop = () => {
    if (band) return;
    setQoralama({});
    setSoralmoqda(null);
    setTahrir(null);
    korinish.boshqaYozuv();
    nomlash.boshqaYozuv();
    onYop();
  };
  const saqla = () => {
    if (!toifalar) return;
    setSoralmoqda(null);
    xatoniTozala();
    const yozuv = { yol: YOL, tana: patchTanasi(toifalar, qoralama) };
    void korinish.yoz(yozuv, (kalit) => api("PATCH", yozuv.yol, yozuv.tana, kalit), {
      keyin: () => {
        setQoralama({});
        setTahrir(null);
        yuklash.qayta();
        onOzgardi();
        onYop();
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Toifalar" }),
    });
  };
  const tayyor = () => {
    if (!toifalar || !ozgarishBormi(toifalar, qoralama)) return yop();
    const yangilar = yangiYashirilganlar(toifalar, qoralama);
    if (yangilar.length > 0) setSoralmoqda(yangilar);
    else saqla();
  };
  const nomla = ({ id, matn }: { id: string; matn: string }) => {
    xatoniTozala();
    const tana: ToifaNomiTanasi = { nom: matn.trim() };
    const yozuv = { yol: `/xarajat/toifa/${id}`, tana };
    void nomlash.yoz(
      yozuv,
      (kalit) => api<{ id: string; nom: string }>("POST", yozuv.yol, yozuv.tana, kalit),
      {
        keyin: (javob) => {
          setTahrir(null);
          if (yuklash.data) yuklash.ornat(nomQollash(yuklash.data, { id, ...tana, ...javob }));
          onOzgardi();
        },
        kapsula: ({ nom = tana.nom }) => saqlashKapsulasi({ bolim: "Toifa", qisqa: nom }),
      },
    );
  };

  const { korinadi: ochiqlar, yashirin } = guruhlar(toifalar ?? [], qoralama);
  const guruh = (nom: string, royxat: readonly ToifaSozlamasi[]) =>
    royxat.length > 0 && (
      <GuruhKarta sarlavha={nom}>
        {royxat.map((t, i) =>
          t.id === tahrir?.id ? (
            <NomTahriri
              key={t.id}
              {...tahrir}
              birinchi={i === 0}
              band={band}
              onChange={(matn) => setTahrir({ ...tahrir, matn })}
              onSaqla={() => nomla(tahrir)}
              onBekor={() => setTahrir(null)}
            />
          ) : (
            <ToifaSozlashQatori
              key={t.id}
              t={t}
              birinchi={i === 0}
              yashirin={yashirinmi(qoralama, t)}
              band={band}
              onAlmashtir={(korinsin) => setQoralama((q) => almashtir(q, t, korinsin))}
              onNom={
                nomRuxsati
                  ? () => {
                      xatoniTozala();
                      setTahrir({ id: t.id, eski: t.nom, matn: t.nom });
                    }
                  : null
              }
            />
          ),
        )}
      </GuruhKarta>
    );

  return (
    <Varaq
      katta
      korinadi={korinadi}
      fon={r.sahifa}
      // A half-typed name goes first, so that one press too many doesn't lose the switches as well
      onYop={() => (tahrir && !band ? setTahrir(null) : yop())}
      cta={<SaqlashQismi xato={xato} matn="Tayyor" yuklanmoqda={band} onPress={tayyor} />}
    >
      <View style={[uslub.mazmun, { height: height * BALANDLIK - PAST_JOYI }]}>
        <View>
          <View style={uslub.boshi}>
            <Text accessibilityRole="header" style={[u.bolimSarlavha, uslub.sarlavha]}>
              Toifalarni sozlash
            </Text>
            {toifalar && <Text style={u.izoh}>{`${ochiqlar.length} ko'rinadi`}</Text>}
          </View>
          <Text style={[u.izoh, { color: r.matn2 }]}>
            Keraksizini yashiring, nomini qalam bilan o'zgartiring. Yozilgan xarajatlar saqlanadi.
          </Text>
        </View>
        {toifalar ? (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={uslub.royxat}>
            {guruh("Ko'rinadi", ochiqlar)}
            {guruh("Yashirin", yashirin)}
          </ScrollView>
        ) : (
          <YuklashTanasi {...yuklashHolati(yuklash)} />
        )}
      </View>
      <Varaq korinadi={soralmoqda != null} onYop={() => setSoralmoqda(null)}>
        <View style={uslub.savol}>
          <Glif nom="eye-off-outline" olcham={32} rang={r.urgu} />
          <Text accessibilityRole="header" style={u.bolimSarlavha}>
            {tasdiqSarlavhasi(soralmoqda?.length ?? 0)}
          </Text>
          <Text style={[u.matn, uslub.markaz]}>{soralmoqda?.map((t) => t.nom).join(", ")}</Text>
          <Text style={[u.izoh, uslub.markaz]}>{TASDIQ_IZOHI}</Text>
        </View>
        <View style={uslub.past}>
          <AsosiyTugma matn="Yashirish" yuklanmoqda={band} onPress={saqla} />
          <ChetTugma matn="Bekor qilish" onPress={() => setSoralmoqda(null)} />
        </View>
      </Varaq>
    </Varaq>
  );
}

/** Handle, button and the sheet's own edges. */
const PAST_JOYI = 130;

const uslub = StyleSheet.create({
  mazmun: { gap: oraliq.md, flexShrink: 1 },
  boshi: { flexDirection: "row", alignItems: "baseline", gap: oraliq.sm },
  sarlavha: { flex: 1 },
  royxat: { gap: oraliq.lg, paddingBottom: oraliq.sm },
  past: { gap: oraliq.sm },
  savol: { alignItems: "center", gap: oraliq.sm, paddingBottom: oraliq.lg },
  markaz: { textAlign: "center" },
});
