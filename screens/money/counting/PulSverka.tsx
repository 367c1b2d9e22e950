import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useYuklash } from "@/data/cache/useYuklash";
import type { KassaAktiJavobi, SverkaJavobi } from "@/data/money/javoblar";
import { aktIzohi, farqAytilishi, sanoqVaqti, soatDaqiqa, sverkaYoli } from "@/data/money/sverka";
import { usePulPartiyalar } from "@/data/money/useHisobot";
import { useQator } from "@/data/session/ruxsatlar";
import { useBugunKun } from "@/data/today/useBugun";
import { kunOyMatn } from "@/domain/trade/hamkorKorinishi";
import { oyDavri, type PulDavri } from "@/domain/trade/pulDavri";
import { pulIshoraliMatn, pulSom } from "@/domain/trade/summa";
import { TanlovOynasi } from "@/ui/kit/TanlovOynasi";
import { hisobIkonka } from "@/ui/money/formaHisobi";
import { PulElement, yorliqYasa } from "@/ui/money/oila";
import { PulDavrTanlov } from "@/ui/money/PulDavrTanlov";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import { PulCta } from "@/ui/money/tugmalar";
import { useNavAmallar } from "@/ui/nav/nav";
import { YuklashTanasi } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { HolatBelgisi } from "./HolatBelgisi";
import { Qoidalar } from "./Qoidalar";

export interface PulSverkaProps {
  hisobId?: string;
  davr?: PulDavri;
}

/** The counts of a cash account, and the way to a new one. */
export function PulSverka(p: PulSverkaProps) {
  const { och, orqaga, almashtir } = useNavAmallar();
  const bugun = useBugunKun();
  const sanaydi = useQator("pul.sverka:sanash");
  const { partiyalar } = usePulPartiyalar(!useQator("pul.korish:partiya-hisobot"));
  const davr = p.davr ?? oyDavri(bugun.slice(0, 7));
  const y = useYuklash<SverkaJavobi>(sverkaYoli(p.hisobId, davr));
  const [oyna, setOyna] = useState<"hisob" | "qoidalar" | null>(null);
  // A failed load leaves the way to the other accounts
  const [hisoblar, setHisoblar] = useState<SverkaJavobi["hisoblar"]>([]);
  if (y.data && y.data.hisoblar !== hisoblar) setHisoblar(y.data.hisoblar);

  // While another account loads, the answer is still the last one's: its name and balance are not this account's
  const javob = y.data && (!p.hisobId || y.data.hisob.id === p.hisobId) ? y.data : null;
  const hisobId = p.hisobId ?? javob?.hisob.id;
  const hisob = javob?.hisob ?? hisoblar.find(({ id }) => id === hisobId);
  const kutilmoqda = javob?.kutilmoqda ?? null;

  const aktniOch = ({ id: aktId }: KassaAktiJavobi) => {
    if (hisobId) och({ nom: "pulSanashNatija", rejim: "korib", hisobId, aktId });
  };
  const sana = () => {
    if (!javob) return;
    const { kutilganTiyin } = javob;
    och({
      nom: "pulSanash",
      hisobId: javob.hisob.id,
      hisobNomi: javob.hisob.nom,
      ...(kutilganTiyin != null && { kutilganTiyin }),
    });
  };

  return (
    <>
      <PulSahifa
        sarlavha={
          <PulFormaSarlavha katta sarlavha={"Kassani\ntekshirish"} orqa={{ matn: "Pul", onPress: orqaga }} />
        }
      >
        {hisoblar.length > 0 && (
          <PulGuruhKarta>
            <PulQatorForma
              birinchi
              ikonka={hisobIkonka(hisob?.turi)}
              yorliq={hisob?.nom ?? "Tanlang"}
              a11y={`Hisob: ${hisob?.nom ?? "Tanlang"}. Almashtirish`}
              onPress={() => setOyna("hisob")}
            />
          </PulGuruhKarta>
        )}
        {javob ? (
          <>
            <PulGuruhKarta style={uslub.karta}>
              <OxirgiAkt javob={javob} onOch={aktniOch} />
              {sanaydi && (
                <PulCta
                  matn="Yangi tekshiruv"
                  ochiq={!kutilmoqda && !y.begona && !y.keshdan}
                  navbatsiz={y.keshdan ? "sanash" : undefined}
                  onPress={sana}
                />
              )}
            </PulGuruhKarta>
            {kutilmoqda ? (
              <PulOgohQator
                matn={
                  kutilmoqda.raqam +
                  (javob.koribChiqaOladi
                    ? " koʻrib chiqishingizni kutmoqda"
                    : " masʻul koʻrib chiqmoqda — yangi tekshiruv keyin")
                }
                onPress={() => aktniOch(kutilmoqda)}
              />
            ) : (
              !sanaydi && (
                <PulOgohQator ton="info" matn="Tekshiruv oʻtkazish uchun ruxsat yoʻq — faqat koʻrish." />
              )
            )}
          </>
        ) : (
          <YuklashTanasi baland xato={y.holat === "xato" ? (y.xato ?? "Xato") : null} qayta={y.qayta} />
        )}

        <PulGuruhSarlavha
          tur="bolim"
          matn="Tarix"
          ong={
            <PulDavrTanlov
              qiymat={davr}
              partiyalar={partiyalar}
              bugun={bugun}
              onChange={(yangi) => almashtir({ nom: "pulSverka", ...(hisobId && { hisobId }), davr: yangi })}
            />
          }
        />
        {javob &&
          (y.begona ? (
            <YuklashTanasi baland xato={null} qayta={y.qayta} />
          ) : (
            <Tarix javob={javob} onOch={aktniOch} />
          ))}
        <PulGuruhKarta>
          <PulQatorForma
            birinchi
            ikonka="document-text-outline"
            yorliq="Tekshiruv qoidalari"
            onPress={() => setOyna("qoidalar")}
          />
        </PulGuruhKarta>
      </PulSahifa>

      <TanlovOynasi
        korinadi={oyna === "hisob"}
        sarlavha="Hisob"
        variantlar={hisoblar.map(({ id, nom }) => ({ id, matn: nom }))}
        tanlangan={hisobId ?? null}
        onTanla={(id) => {
          setOyna(null);
          almashtir({ nom: "pulSverka", hisobId: id, davr });
        }}
        onYop={() => setOyna(null)}
      />
      <Qoidalar korinadi={oyna === "qoidalar"} onYop={() => setOyna(null)} />
    </>
  );
}

interface AktlarProps {
  javob: SverkaJavobi;
  onOch: (akt: KassaAktiJavobi) => void;
}

/** The count that waits, or else the latest. */
function OxirgiAkt({ javob, onOch }: AktlarProps) {
  const { r } = useTema();
  const akt = javob.kutilmoqda ?? javob.oxirgi[0];
  if (!akt)
    return (
      <View>
        <Text style={[pulV2Shrift.bolim, { color: r.pulMatn }]}>Hali tekshiruv yoʻq</Text>
        {javob.kutilganTiyin != null && (
          <Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>Tizimda: {pulSom(javob.kutilganTiyin)}</Text>
        )}
      </View>
    );
  const vaqt = sanoqVaqti(akt.vaqt);
  return (
    <PulElement
      a11y={yorliqYasa(", ", "Oxirgi tekshiruv", vaqt, aktIzohi(akt), farqAytilishi(akt.farqTiyin))}
      onPress={() => onOch(akt)}
      style={uslub.oxirgi}
    >
      <View style={uslub.toliq}>
        <Text style={[pulV2Shrift.bolim, { color: r.pulMatn }]}>Oxirgi tekshiruv</Text>
        <Text style={[pulV2Shrift.yorliq, { color: r.matn2 }]}>{vaqt}</Text>
      </View>
      <HolatBelgisi akt={akt} />
    </PulElement>
  );
}

function Tarix({ javob, onOch }: AktlarProps) {
  const { tarix, oxirgi, tarixKesildi } = javob;
  if (tarix.length === 0)
    return <Izoh matn={oxirgi.length > 0 ? "Bu davrda tekshiruv yoʻq" : "Hali tekshiruv oʻtkazilmagan"} />;
  return (
    <>
      <PulGuruhKarta>
        {tarix.map((akt, i) => (
          <TarixQatori key={akt.id} akt={akt} birinchi={i === 0} onPress={() => onOch(akt)} />
        ))}
      </PulGuruhKarta>
      {tarixKesildi && <Izoh matn="Oxirgi 30 tasi koʻrsatildi — qisqaroq davr tanlang" />}
    </>
  );
}

function TarixQatori(q: { akt: KassaAktiJavobi; birinchi: boolean; onPress: () => void }) {
  const { sana, vaqt, raqam, holat, farqTiyin } = q.akt;
  const kun = kunOyMatn(sana);
  const izoh = aktIzohi(q.akt);
  return (
    <PulHujjatQatori
      birinchi={q.birinchi}
      ikonka="calendar-outline"
      ton={holat === "KUTILMOQDA" ? "ogoh" : "kul"}
      nom={`${kun}, ${soatDaqiqa(vaqt)}`}
      izoh={izoh}
      summa={farqTiyin ? pulIshoraliMatn(farqTiyin) : null}
      summaTur={farqTiyin && farqTiyin < 0 ? "chiqimQizil" : "kirim"}
      chevron={false}
      a11y={yorliqYasa(", ", kun, raqam, izoh, farqAytilishi(farqTiyin))}
      onPress={q.onPress}
    />
  );
}

function Izoh({ matn }: { matn: string }) {
  const { r } = useTema();
  return <Text style={[pulV2Shrift.yorliq, uslub.izoh, { color: r.matn2 }]}>{matn}</Text>;
}

const uslub = StyleSheet.create({
  toliq: { flex: 1, minWidth: 0 },
  karta: { paddingVertical: 14, gap: 14 },
  oxirgi: { flexDirection: "row", alignItems: "center", gap: 12 },
  izoh: { paddingHorizontal: 4 },
});
