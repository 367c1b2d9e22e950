import { useState } from "react";
import { xodimQidir } from "@/access/ism";
import { useOziniYuklash } from "@/data/cache/useYuklash";
import type { XodimlarPuliJavobi } from "@/data/money/xodimJavoblari";
import { xodimlarPuliYoli } from "@/data/money/yollar";
import { useQator } from "@/data/session/ruxsatlar";
import { pulSom, pulSon, qisqaSumma } from "@/domain/trade/summa";
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";
import { PulQidiruv } from "@/ui/money/boshqaruv";
import { KeshHolatIzohi } from "@/ui/money/KeshHolatIzohi";
import { PulYigmaKarta } from "@/ui/money/korsatkichlar";
import { PulIkonkaChiz, yorliqYasa } from "@/ui/money/oila";
import { PulAvatar } from "@/ui/money/PulAvatar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2Shrift } from "@/ui/money/tokenlar";
import type { EkranMarshruti } from "@/ui/nav/marshrut";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { useOchilgan } from "@/ui/page/useOchilgan";
import { YuklashTanasi, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";
import { BoshIzoh } from "../BoshIzoh";
import { useOyTanlov } from "../useOyTanlov";
import { useRolNomi } from "./useRolNomi";
import { ochiqAvanslar, xodimTartibi } from "./xodimlarMatnlari";

const SARLAVHA = "Xodimlar puli";

/** A page that is opened again shows the open advances as the user left them. */
let avanslarOchiq = false;

/** What the farm owes its employees for a month. */
export function XodimlarPuli() {
  return useQator("pul.korish:xodim-karta") ? (
    <Royxat />
  ) : (
    <KeyingiBosqich sarlavha={SARLAVHA} bandlar={["Koʻrish uchun ruxsat yoʻq"]} />
  );
}

function Royxat() {
  const { orqaga } = useNavAmallar();
  const { oy, chip, oyna } = useOyTanlov();
  const y = useOziniYuklash<XodimlarPuliJavobi>(xodimlarPuliYoli(oy));
  const [qidiruv, setQidiruv] = useJoyTanlovi("qidiruv", "");
  const ochilgan = useOchilgan(y.data != null);
  const javob = y.data;
  const topilgan = javob ? xodimQidir(javob.qatorlar, qidiruv).sort(xodimTartibi) : [];

  return (
    <PulSahifa
      sarlavha={<PulFormaSarlavha sarlavha={SARLAVHA} orqa={{ matn: "Pul", onPress: orqaga }} ong={chip} />}
    >
      <KeshHolatIzohi y={y} />
      {/* In its place while another month loads, or the field below would jump under the thumb */}
      {(javob || (ochilgan && y.holat !== "xato")) && <Jami jami={javob?.jami} />}
      {ochilgan && <PulQidiruv placeholder="Xodimni qidirish…" qiymat={qidiruv} onChange={setQidiruv} />}
      {!javob ? (
        <YuklashTanasi baland {...yuklashHolati(y)} />
      ) : topilgan.length === 0 ? (
        <BoshIzoh matn={javob.qatorlar.length === 0 ? "Bu oyda ish haqi hisoblanmagan" : "Topilmadi"} />
      ) : (
        <Qatorlar qatorlar={topilgan} oy={oy} />
      )}
      <HisobKitob javob={javob} oy={oy} />
      {oyna}
    </PulSahifa>
  );
}

function Jami({ jami }: Partial<Pick<XodimlarPuliJavobi, "jami">>) {
  const ustun = (yorliq: string, tiyin: number | null | undefined) =>
    tiyin === undefined
      ? { yorliq, qiymat: "…" }
      : { yorliq, qiymat: qisqaSumma(tiyin), a11y: tiyin == null ? "yashirin" : pulSom(tiyin) };
  return (
    <PulYigmaKarta
      ustunlar={[
        ustun("Hisoblangan", jami?.hisoblanganTiyin),
        ustun("Toʻlangan", jami?.tolanganJamiTiyin),
        ustun("Qolgan", jami?.qoldiqTiyin),
      ]}
    />
  );
}

function Qatorlar({ qatorlar, oy }: Pick<XodimlarPuliJavobi, "qatorlar"> & { oy: string }) {
  const { och } = useNavAmallar();
  const rolNomi = useRolNomi();
  return (
    <PulGuruhKarta>
      {qatorlar.map(({ xodimUserId: id, ism, qoldiqTiyin, ochiqAvansTiyin }, i) => {
        const avansli = ochiqAvansTiyin > 0;
        const rol = rolNomi(id);
        return (
          <PulHujjatQatori
            key={id}
            birinchi={i === 0}
            chap={<PulAvatar ism={ism} olcham={40} />}
            nom={ism}
            izoh={yorliqYasa(" · ", rol, avansli ? `ochiq avans ${pulSon(ochiqAvansTiyin)}` : null)}
            summa={pulSon(qoldiqTiyin)}
            ostOng=""
            a11y={yorliqYasa(
              ", ",
              ...[ism, rol, `qolgan ${pulSom(qoldiqTiyin)}`],
              avansli ? `ochiq avans ${pulSom(ochiqAvansTiyin)}` : null,
            )}
            onPress={() => och({ nom: "xodimPul", id, davr: oy })}
          />
        );
      })}
    </PulGuruhKarta>
  );
}

function HisobKitob({ javob, oy }: { javob: XodimlarPuliJavobi | null; oy: string }) {
  const { och } = useNavAmallar();
  const { r } = useTema();
  const yozadi = useQator("xarajat.yozish:xarajat");
  const boshqaradi = useQator("xodim.boshqarish:qoshish");
  const hisoblashga: EkranMarshruti | false = yozadi
    ? { nom: "oylikYozish", davr: oy }
    : boshqaradi && { nom: "xodimlar" };
  const [ochiq, setOchiq] = useState(avanslarOchiq);
  const avanslar = ochiqAvanslar(javob, ochiq);
  const almashtir = () => {
    avanslarOchiq = !ochiq;
    setOchiq(avanslarOchiq);
  };
  return (
    <>
      <PulGuruhSarlavha tur="bolim" matn="Hisob-kitob" />
      <PulGuruhKarta>
        <PulQatorForma
          birinchi
          ikonka="people-outline"
          yorliq="Ish haqi"
          onPress={() => och({ nom: "oylikTafsilot" })}
        />
        <PulQatorForma
          ikonka="document-text-outline"
          yorliq="Avanslar"
          izoh={avanslar.izoh}
          a11y={avanslar.a11y}
          chevron={false}
          ong={
            avanslar.bor && (
              <PulIkonkaChiz ikonka={ochiq ? "chevron-up" : "chevron-down"} olcham={18} rang={r.matn2} />
            )
          }
          onPress={avanslar.bor ? almashtir : undefined}
        />
      </PulGuruhKarta>
      {javob && avanslar.bor && ochiq && avanslar.qatorlar.length > 0 && (
        <>
          <PulGuruhSarlavha
            tur="bolim"
            matn="Ochiq avanslar"
            ong={<Text style={[pulV2Shrift.izoh, { color: r.matn2 }]}>{`${javob.davrMatn} oxiriga`}</Text>}
          />
          <PulGuruhKarta>
            {avanslar.qatorlar.map(({ xodimUserId: id, ism, ochiqAvansTiyin }, i) => (
              <PulHujjatQatori
                key={id}
                birinchi={i === 0}
                chap={<PulAvatar ism={ism} olcham={40} />}
                nom={ism}
                izoh="Ish haqidan ushlanadi"
                summa={pulSon(ochiqAvansTiyin)}
                ostOng=""
                a11y={`${ism}, ochiq avans ${pulSom(ochiqAvansTiyin)}`}
                onPress={() => och({ nom: "xodimPul", id, davr: oy })}
              />
            ))}
          </PulGuruhKarta>
        </>
      )}
      <PulOgohQator
        ton="axborot"
        matn={["Hisoblash uchun: ", { matn: yozadi ? "Oylik yozish" : "Xodimlar boʻlimi", qalin: true }]}
        onPress={hisoblashga ? () => och(hisoblashga) : undefined}
      />
    </>
  );
}
