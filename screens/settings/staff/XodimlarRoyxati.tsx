import { xodimQidir } from "@/access/ism";
import { useYuklash } from "@/data/cache/useYuklash";
import { useQator } from "@/data/session/ruxsatlar";
import { XODIM_YOLI, type XodimQatori } from "@/data/staff/javoblar";
import { QidiruvMaydon } from "@/ui/forms/QidiruvMaydon";
import { SegmentTanlov } from "@/ui/forms/SegmentTanlov";
import { AsosiyTugma } from "@/ui/kit/AsosiyTugma";
import { AvatarInitsial } from "@/ui/kit/AvatarInitsial";
import { BoshHolat } from "@/ui/kit/BoshHolat";
import { GuruhQatori } from "@/ui/kit/GuruhQatori";
import { Nishon } from "@/ui/kit/Nishon";
import { XatoKarta } from "@/ui/kit/XatoKarta";
import { useJoyTanlovi, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import type { SahifaProps } from "@/ui/page/turlar";
import { UzunRoyxat } from "@/ui/page/UzunRoyxat";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { Text } from "@/ui/theme/Text";
import { useTema } from "@/ui/theme/tema";

const SARLAVHA = "Xodimlar";
const VARIANTLAR = [
  { kalit: "HAMMASI", nom: "Barchasi" },
  { kalit: "FAOL", nom: "Faol" },
  { kalit: "TOXTATILGAN", nom: "To'xtatilgan" },
] as const;
type Filtr = (typeof VARIANTLAR)[number]["kalit"];

const mosmi = ({ active }: XodimQatori, filtr: Filtr) => filtr === "HAMMASI" || active === (filtr === "FAOL");

/** The people of the farm besides the user. */
export function XodimlarRoyxati() {
  const y = useYuklash(XODIM_YOLI.royxat);
  const { och } = useNavAmallar();
  const { u } = useTema();
  const qoshadi = useQator("xodim.boshqarish:qoshish");
  const [sorov, setSorov] = useJoyTanlovi("qidiruv", "");
  const [filtr, setFiltr] = useJoyTanlovi<Filtr>("filtr", "HAMMASI");

  const sahifa: Omit<SahifaProps, "sarlavha"> = {
    ichki: true,
    kattaSarlavha: true,
    orqaMatn: "Sozlamalar",
    cta: qoshadi && (
      <AsosiyTugma
        matn="Xodim qo'shish"
        ikonka="plus"
        onPress={() => {
          // The form comes back here, and the new employee must be in sight
          setSorov("");
          setFiltr("HAMMASI");
          och({ nom: "xodimYangi" });
        }}
      />
    ),
  };
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} skelet sahifa={sahifa} {...yuklashHolati(y)} />;

  const { xodimlar, jami, faol } = y.data;
  const boshqalar = xodimlar.filter((x) => !x.ozi);
  const xato = y.holat === "xato" && <XatoKarta xabar={y.xato ?? "Xato"} onQayta={y.qayta} />;
  if (boshqalar.length === 0)
    return (
      <Sahifa {...sahifa} sarlavha={SARLAVHA}>
        {xato}
        <BoshHolat
          ikonka="account-group-outline"
          sarlavha="Hali xodim yo'q"
          izoh="Birinchi xodimni qo'shing va unga kerakli ruxsatlarni bering."
        />
      </Sahifa>
    );

  const izlanmoqda = sorov.trim() !== "";
  const topilgan = xodimQidir(
    boshqalar.filter((x) => mosmi(x, filtr)),
    sorov,
  );
  return (
    <Sahifa
      {...sahifa}
      scroll={false}
      sarlavha={SARLAVHA}
      ostki={izlanmoqda ? `${topilgan.length} ta natija` : `${jami} xodim · ${faol} faol`}
    >
      <UzunRoyxat
        karta
        boshi={
          <>
            {xato}
            <QidiruvMaydon qiymat={sorov} onChange={setSorov} placeholder="Ism yoki login" />
            <SegmentTanlov katta variantlar={VARIANTLAR} tanlangan={filtr} onTanla={setFiltr} />
          </>
        }
        bolimlar={[{ kalit: "xodimlar", qatorlar: topilgan }]}
        kalit={(x) => x.id}
        chiz={(x, { birinchi }) => (
          <Qator
            x={x}
            birinchi={birinchi}
            izlanmoqda={izlanmoqda}
            onPress={() => och({ nom: "xodim", id: x.id })}
          />
        )}
        oxiri={
          izlanmoqda && (
            <Text style={u.izoh}>
              {topilgan.length === 0 && "Hech kim topilmadi. "}Ism yoki login bo'yicha qidiring.
            </Text>
          )
        }
      />
    </Sahifa>
  );
}

interface QatorProps {
  x: XodimQatori;
  birinchi: boolean;
  izlanmoqda: boolean;
  onPress: () => void;
}

function Qator({ x, birinchi, izlanmoqda, onPress }: QatorProps) {
  return (
    <GuruhQatori
      birinchi={birinchi}
      sarlavhaQalin
      sarlavhaSatr={2}
      izohSatr={3}
      chap={<AvatarInitsial ism={x.ism} kalit={x.id} rasm={x.rasm} />}
      ajratgichChap={74}
      sarlavha={x.ism}
      izoh={`${izlanmoqda ? x.identifikator : x.rolNomi} · ${x.xojaliklar || "Ferma biriktirilmagan"}`}
      ong={<Nishon matn={x.holat} turi={x.active ? "muvaffaqiyat" : "neytral"} />}
      ongYorliq={x.holat}
      onPress={onPress}
    />
  );
}
