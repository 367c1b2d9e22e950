import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import {
  BOSHLANGICH_FORMA,
  flakonlar,
  ICHISH_DAQ_VARIANTLARI,
  neytGrammi,
  neytrallovchiTop,
  SUVSIZ_DAQ_VARIANTLARI,
  taklifMatni,
  tayyorlashTanasi,
  VAKSINA_NOM_MAX,
  type VaksinaForma,
} from "@/data/vaccine/formalar";
import { vaksinaEskirganMatni, vaksinaYoli } from "@/data/vaccine/manba";
import { daqiqaMatni, kursNomlari } from "@/data/vaccine/matnlar";
import type { SuvOynaJavobi } from "@/data/water/javoblar";
import { miqdorMatn } from "@/domain/core/miqdor";
import { klaviatura } from "@/platform/klaviatura";
import { Ulagich } from "@/ui/forms/Ulagich";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { useJoyHolati } from "@/ui/nav/nav";
import { suvQator } from "@/ui/theme/suvYozuvi";
import { Text } from "@/ui/theme/Text";
import { TextInput } from "@/ui/theme/TextInput";
import { useTema } from "@/ui/theme/tema";
import { ENG_KICHIK_BOSISH, oraliq, radius } from "@/ui/theme/tokenlar";
import { saqlashKapsulasi } from "@/ui/toast";
import { maketBoshliq, qisqaKasr } from "../water/matnlar";
import { kursRangi } from "../water/ranglar";
import { SuvCta, SuvEkran } from "../water/SuvEkran";
import { Tomchi } from "../water/Tomchi";
import { FlakonOynasi, useFlakonDorilari } from "./FlakonOynasi";
import { Bolim, Chip, Chiplar, Kir } from "./kiritish";
import { QadamChizigi, type QadamProps, Qator, Xato } from "./qismlar";

interface Props extends QadamProps {
  oyna: SuvOynaJavobi;
}

/** What goes into the vaccine water. The start withdraws the water. */
export function Tayyorlash({ manba, oqim, eskirgan, oyna }: Props) {
  const { u } = useTema();
  // A unit has one vaccination at a time, so a second start is refused and never doubles the first
  const { band, xato, yoz } = useYozuvYuborish("qoyadi", { radYangilar: true, yopadi: true });
  const [f, setF] = useJoyHolati("tayyorlash", BOSHLANGICH_FORMA, band);
  const qoy = (yangi: Partial<VaksinaForma>) => setF((eski) => ({ ...eski, ...yangi }));
  const { bosh } = oyna.kontekst;
  const natija = tayyorlashTanasi(f, bosh, "", oyna.neytrallovchilar);
  const ruxsat = oyna.amallar.vaksina;
  const yozildi = f.nom !== "" || f.litr !== "";

  const boshla = () => {
    if (!natija.ok) return;
    klaviatura.yashir();
    const { tana } = natija;
    return yoz({ yol: vaksinaYoli(manba), tana }, (kalit) => oqim.amallar().boshla(tana, kalit), {
      keyin: oqim.ornat,
      kapsula: () =>
        saqlashKapsulasi({ bolim: "Vaksina", qisqa: tana.vaksinaNom, qiymat: `${miqdorMatn(tana.litr)} l` }),
      xatoMatni: vaksinaEskirganMatni,
    });
  };

  return (
    <SuvEkran
      sarlavha="Vaksina berish"
      yuqori={<QadamChizigi joriy={0} />}
      pastki={<Xato matn={xato ?? eskirgan ?? (yozildi && !natija.ok ? natija.xato : null)} />}
      cta={
        <SuvCta
          matn={ruxsat ? "Suvni to'xtatish" : "Ruxsat yo‘q"}
          ochiq={ruxsat && natija.ok}
          yuklanmoqda={band}
          onPress={boshla}
        />
      }
    >
      <View style={[u.karta, uslub.karta]}>
        <Qator birinchi nom="Vaksina" ong={<Nomi qiymat={f.nom} onChange={(nom) => qoy({ nom })} />} />
      </View>
      <View style={[u.karta, uslub.karta]}>
        <Qator
          birinchi
          nom="Vaksina suvi"
          ong={
            <Kir
              kasr={3}
              birlik="l"
              label="Vaksina suvi, litr"
              qiymat={f.litr}
              onChange={(litr) => qoy({ litr })}
            />
          }
        />
        {oyna.vaksinaTaklif && (
          <Taklif taklif={oyna.vaksinaTaklif} onQollash={(taklif) => qoy({ litr: taklifMatni(taklif) })} />
        )}
      </View>
      <Neytrallovchi f={f} oyna={oyna} onTanla={(neytKalit) => qoy({ neytKalit })} />
      <FlakonVaVaqt f={f} bosh={bosh} qoy={qoy} />
      <ToxtaydiganKurslar kurslar={oyna.faolKurslar} />
    </SuvEkran>
  );
}

function Nomi({ qiymat, onChange }: { qiymat: string; onChange: (matn: string) => void }) {
  const { r } = useTema();
  return (
    <TextInput
      accessibilityLabel="Vaksina nomi"
      placeholder="Nomi"
      autoCorrect={false}
      maxLength={VAKSINA_NOM_MAX}
      value={qiymat}
      onChangeText={onChange}
      style={[suvQator("inter", 16), uslub.nomi, { color: r.matn }]}
    />
  );
}

type TaklifQiymati = NonNullable<SuvOynaJavobi["vaksinaTaklif"]>;

function Taklif({ taklif, onQollash }: { taklif: TaklifQiymati; onQollash: (t: TaklifQiymati) => void }) {
  const { r, u } = useTema();
  return (
    <View style={[uslub.taklif, { backgroundColor: r.axborotYumshoq }]}>
      <View style={uslub.matnlar}>
        <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>Taklif</Text>
        <Text style={[suvQator("inter", 17), uslub.qalin, { color: r.matn }]}>
          {qisqaKasr(taklif.litr, 1)} l
        </Text>
        <Text style={[suvQator("inter", 13), { color: r.matn2 }]}>{maketBoshliq(taklif.izoh)}</Text>
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Taklifni qo'llash"
        hitSlop={{ top: 2, bottom: 2 }}
        onPress={() => onQollash(taklif)}
        style={({ pressed }) => [uslub.qollash, { backgroundColor: r.karta }, pressed && u.bosilgan]}
      >
        <Text style={[suvQator("inter", 15), uslub.qalin, { color: r.axborot }]}>Qo'llash</Text>
      </Pressable>
    </View>
  );
}

interface NeytProps {
  f: VaksinaForma;
  oyna: SuvOynaJavobi;
  onTanla: (kalit: string) => void;
}

function Neytrallovchi({ f, oyna, onTanla }: NeytProps) {
  const { r, u } = useTema();
  const gramm = neytGrammi(f, oyna.neytrallovchilar);
  return (
    <View style={u.karta}>
      <Bolim matn="Neytrallovchi" tepa={0} />
      <Chiplar>
        {oyna.neytrallovchilar.map(({ kalit, nom }) => (
          <Chip key={kalit} matn={nom} tanlangan={kalit === f.neytKalit} onPress={() => onTanla(kalit)} />
        ))}
      </Chiplar>
      <View style={uslub.izohQatori}>
        <Text style={[suvQator("inter", 14), uslub.matnlar, { color: r.matn2 }]}>
          {neytrallovchiTop(f.neytKalit, oyna.neytrallovchilar)?.izoh ?? ""}
        </Text>
        <Text style={[suvQator("inter", 16), uslub.qalin, { color: r.matn }]}>
          {gramm == null ? "—" : `${qisqaKasr(gramm, 1)} g`}
        </Text>
      </View>
    </View>
  );
}

interface FlakonProps {
  f: VaksinaForma;
  bosh: number | null;
  qoy: (yangi: Partial<VaksinaForma>) => void;
}

const FLAKON_YOQ_MATNI = "Flakon soni hisoblanmadi: tirik bosh yo‘q";

function FlakonVaVaqt({ f, bosh, qoy }: FlakonProps) {
  const { r, u } = useTema();
  const [ochiq, setOchiq] = useState<"flakon" | "suvsiz" | "ichish" | null>(null);
  const almashtir = (nima: "suvsiz" | "ichish") => setOchiq(ochiq === nima ? null : nima);
  const dorilar = useFlakonDorilari();
  const soni = flakonlar(bosh, f);
  const dori = dorilar.find((d) => d.id === f.productId);
  return (
    <View style={[u.karta, uslub.karta]}>
      <Qator
        birinchi
        nom={`Flakon, 1 tasi ${qisqaKasr(f.flakonDoza, 0)} doza`}
        qiymat={soni == null ? "—" : `${soni} ta`}
        onPress={() => setOchiq("flakon")}
      />
      {dori && <Text style={[suvQator("inter", 14), uslub.ostida, { color: r.matn2 }]}>{dori.nom}</Text>}
      {!soni && (
        <Text style={[suvQator("inter", 14), uslub.ostida, { color: r.ogohMatn }]}>{FLAKON_YOQ_MATNI}</Text>
      )}
      <Qator nom="Suvsizlantirish" qiymat={daqiqaMatni(f.suvsizDaq)} onPress={() => almashtir("suvsiz")} />
      {ochiq === "suvsiz" && (
        <Daqiqalar
          variantlar={SUVSIZ_DAQ_VARIANTLARI}
          tanlangan={f.suvsizDaq}
          onTanla={(suvsizDaq) => qoy({ suvsizDaq })}
        />
      )}
      <Qator nom="Ichish vaqti" qiymat={daqiqaMatni(f.ichishDaq)} onPress={() => almashtir("ichish")} />
      {ochiq === "ichish" && (
        <Daqiqalar
          variantlar={ICHISH_DAQ_VARIANTLARI}
          tanlangan={f.ichishDaq}
          onTanla={(ichishDaq) => qoy({ ichishDaq })}
        />
      )}
      <Qator
        nom="Xlor 48 soat oldin o'chirildi"
        ong={
          <Ulagich
            yorliq="Xlor 48 soat oldin o'chirildi"
            qiymat={f.xlorOchirildi}
            onChange={(xlorOchirildi) => qoy({ xlorOchirildi })}
          />
        }
      />
      <FlakonOynasi
        korinadi={ochiq === "flakon"}
        dorilar={dorilar}
        f={f}
        qoy={qoy}
        onYop={() => setOchiq(null)}
      />
    </View>
  );
}

interface DaqiqalarProps {
  variantlar: readonly number[];
  tanlangan: number;
  onTanla: (daqiqa: number) => void;
}

const Daqiqalar = ({ variantlar, tanlangan, onTanla }: DaqiqalarProps) => (
  <Chiplar>
    {variantlar.map((d) => (
      <Chip key={d} matn={daqiqaMatni(d)} tanlangan={d === tanlangan} onPress={() => onTanla(d)} />
    ))}
  </Chiplar>
);

function ToxtaydiganKurslar({ kurslar }: { kurslar: SuvOynaJavobi["faolKurslar"] }) {
  const { r, u, rejim } = useTema();
  const [birinchi] = kurslar;
  if (!birinchi) return null;
  return (
    <View style={[u.karta, uslub.kurslar]}>
      <Tomchi rang={kursRangi(rejim, birinchi.rang).c} olcham={18} />
      <Text style={[suvQator("inter", 15), uslub.matnlar, { color: r.matn }]}>{kursNomlari(kurslar)}</Text>
      <Text style={[suvQator("inter", 14), { color: r.matn2 }]}>to'xtab turadi</Text>
    </View>
  );
}

const uslub = StyleSheet.create({
  karta: { paddingVertical: oraliq.xs },
  nomi: { flex: 2, minWidth: 0, minHeight: ENG_KICHIK_BOSISH, textAlign: "right", fontWeight: "700" },
  taklif: {
    flexDirection: "row",
    alignItems: "center",
    gap: oraliq.sm,
    marginVertical: oraliq.sm,
    padding: oraliq.md,
    borderRadius: radius.md,
  },
  matnlar: { flex: 1 },
  qalin: { fontWeight: "700" },
  qollash: {
    minHeight: 44,
    justifyContent: "center",
    paddingHorizontal: oraliq.lg,
    borderRadius: radius.md,
  },
  izohQatori: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  ostida: { paddingBottom: oraliq.sm },
  kurslar: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
});
