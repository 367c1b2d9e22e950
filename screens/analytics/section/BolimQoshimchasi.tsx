import { StyleSheet, View } from "react-native";
import type { AnalitikaBolimJavobi, YemSamarasi } from "@/data/analytics/javoblar";
import { meyorningFoizi, osmaganKunlar } from "@/domain/core/davrStatistikasi";
import { NASL_NOMI } from "@/domain/core/meyor";
import { foizMatn, sonMatn } from "@/domain/core/son";
import { maketOlcham, oraliq } from "@/ui/theme/olchamlar";
import { BITTA_QATOR, Text } from "@/ui/theme/Text";
import { maketMatn, useTema } from "@/ui/theme/tema";
import { AnalitikaKarta, IzohMatni } from "../AnalitikaKarta";
import { yopilganKun } from "./BolimRamkasi";
import { KvBlok } from "./korsatkichlar";

/** What stands below the chart of one section only. */
export function BolimQoshimchasi({ b, nasl }: { b: AnalitikaBolimJavobi; nasl: string | null }) {
  if (b.bolim === "suv") return <SuvKorsatkichlari b={b} />;
  if (b.bolim === "yem") return b.fcr ? <FcrQutisi f={b.fcr} nasl={nasl} /> : null;
  const { sabablar, kunlar } = b;
  if (!sabablar?.length) return null;
  return <Sabablar sabablar={sabablar} kunSoni={kunlar.filter((kun) => !kun.bugunmi).length} />;
}

function SuvKorsatkichlari({ b }: { b: AnalitikaBolimJavobi }) {
  const oxirgi = yopilganKun(b)?.kun;
  if (!oxirgi) return null;
  const foiz = meyorningFoizi(oxirgi.boshga, oxirgi.meyor);
  return (
    <View style={uslub.yonma}>
      <AnalitikaKarta style={uslub.yarim}>
        <KvBlok sarlavha="O'smagan kunlar" qiymat={`${osmaganKunlar(b.kunlar)} kun ketma-ket`} />
      </AnalitikaKarta>
      <AnalitikaKarta style={uslub.yarim}>
        <KvBlok sarlavha="Me'yordan" qiymat={foiz == null ? "—" : foizMatn(foiz, 0)} />
      </AnalitikaKarta>
    </View>
  );
}

const ming = (x: number) => sonMatn(x / 1000, 3);
const gramm = (x: number) => `${sonMatn(x)} g`;

function FcrQutisi({ f, nasl }: { f: YemSamarasi; nasl: string | null }) {
  const { r } = useTema();
  const { fcr, yigmaG, vaznG } = f;
  const kun = f.kun == null ? "" : ` ${f.kun}-kun`;
  const hisoblandi = fcr != null && yigmaG != null;
  return (
    <AnalitikaKarta style={[uslub.uzuq, { borderColor: r.ustun }]}>
      <IzohMatni matn={`FCR · tortish${kun} · ixtiyoriy`} />
      {!hisoblandi && (
        <IzohMatni
          matn={`FCR · tortish${kun} — ${sonMatn(f.toliqEmas)} kun yem kiritilmagan, hisoblab bo'lmaydi`}
        />
      )}
      <View style={uslub.yonma}>
        <KvBlok
          sarlavha="Partiya"
          qiymat={hisoblandi ? ming(fcr) : "—"}
          izoh={hisoblandi ? `${gramm(yigmaG)} ÷ ${gramm(vaznG)}` : `vazn ${gramm(vaznG)}`}
        />
        {f.meyorFcr != null && (
          <KvBlok
            sarlavha={(nasl || NASL_NOMI.ROSS308) + (kun && ` ·${kun}`)}
            qiymat={ming(f.meyorFcr)}
            izoh={f.meyorVaznG == null ? null : `vazn ${gramm(f.meyorVaznG)}`}
          />
        )}
      </View>
    </AnalitikaKarta>
  );
}

const o = maketOlcham.sabab;

interface SabablarProps {
  /** Most heads first. */
  sabablar: NonNullable<AnalitikaBolimJavobi["sabablar"]>;
  kunSoni: number;
}

function Sabablar({ sabablar, kunSoni }: SabablarProps) {
  const { r } = useTema();
  const jami = sabablar.reduce((s, q) => s + q.bosh, 0);
  const engKop = Math.max(1, ...sabablar.map((q) => q.bosh));
  return (
    <AnalitikaKarta sarlavha={`Sabablar · ${kunSoni} kun · ${sonMatn(jami)} bosh`}>
      {sabablar.map(({ sabab, nom, bosh }, i) => (
        <View key={sabab} style={uslub.sabab}>
          <Text numberOfLines={o.nomQatorlar} style={[maketMatn("label"), uslub.nom, { color: r.matn2 }]}>
            {nom}
          </Text>
          <View style={uslub.yol}>
            <View
              style={[
                uslub.ustun,
                { width: `${(bosh / engKop) * 100}%` },
                i === 0 ? { backgroundColor: r.matn, opacity: o.kattaShaffof } : { backgroundColor: r.ustun },
              ]}
            />
          </View>
          <Text {...BITTA_QATOR} style={[maketMatn("ustunQiymat"), uslub.son, { color: r.matn }]}>
            {sonMatn(bosh)}
          </Text>
        </View>
      ))}
    </AnalitikaKarta>
  );
}

const uslub = StyleSheet.create({
  yonma: { flexDirection: "row", gap: oraliq.md },
  yarim: { flex: 1 },
  uzuq: { borderWidth: 1, borderStyle: "dashed" },
  sabab: { flexDirection: "row", alignItems: "center", gap: oraliq.sm },
  nom: { width: o.nomEni, fontSize: 11, letterSpacing: 0 },
  yol: { flex: 1 },
  ustun: { height: o.h, borderRadius: o.radius },
  son: { minWidth: o.sonEni, textAlign: "right" },
});
