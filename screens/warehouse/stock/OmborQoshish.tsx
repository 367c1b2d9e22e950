/*
 * Offers the form for a new store: a name and a kind, the kinds coming from the warehouse
 * reference data that is loaded first. Saving hands the record to `yoz`, which gets the request to
 * make, the step back to follow it and the toast to show. `band` and `xato` bring its progress and
 * its error back to the button.
 */
import { useYuklash } from "@/data/cache/useYuklash";
import { useSessiya } from "@/data/session/turlar";
import type { OmborMalumotnomasi, YangiOmborTanasi } from "@/data/warehouse/javoblar";
import { MatnMaydon } from "@/ui/forms/MatnMaydon";
import { TanlovMaydon } from "@/ui/forms/TanlovMaydon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { Info } from "@/ui/kit/Info";
import { SaqlashQismi } from "@/ui/kit/SaqlashQismi";
import { useJoyHolati, useNavAmallar } from "@/ui/nav/nav";
import { Sahifa } from "@/ui/page/Sahifa";
import { Yuklash, yuklashHolati } from "@/ui/page/Yuklash";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const SARLAVHA = "Ombor qo'shish";

/** One more store of the farm. */
export function OmborQoshish() {
  const { api } = useSessiya();
  const { orqaga } = useNavAmallar();
  const y = useYuklash<OmborMalumotnomasi>("/ombor/malumotnoma");
  const [nomMatni, setNom] = useJoyHolati("nom", "");
  const [turi, setTuri] = useJoyHolati<string | null>("turi", null);
  const { band, xato, yoz } = useYozuvYuborish("qoshadi", { forma: true });
  // The hooks stand above this return because React needs the same ones called on each render,
  // loaded or not.
  if (!y.data) return <Yuklash sarlavha={SARLAVHA} {...yuklashHolati(y)} />;

  // Trimmed apart from the field, so that a space can still be typed between two words. A name of
  // spaces alone becomes empty and keeps the button shut.
  const nom = nomMatni.trim();
  const saqla = () => {
    const tana: YangiOmborTanasi = { nom, turi };
    // One object feeds both the record and the request, so path and body can't differ between
    // them.
    const yozuv = { yol: "/ombor/omborlar", tana };
    void yoz(yozuv, (kalit) => api("POST", yozuv.yol, yozuv.tana, kalit), {
      keyin: orqaga,
      kapsula: () => saqlashKapsulasi({ bolim: "Ombor", qisqa: nom }),
    });
  };
  // The kind XONA is filtered out of the choices, since a room's stock isn't created by hand.
  return (
    <Sahifa
      ichki
      sarlavha={SARLAVHA}
      cta={
        <SaqlashQismi
          xato={xato}
          matn="Omborni saqlash"
          navbatsiz="ombor"
          ochiq={nom !== "" && turi != null}
          yuklanmoqda={band}
          onPress={saqla}
        />
      }
    >
      <MatnMaydon
        sarlavha="Nomi"
        majburiy
        placeholder="Sovutkich 1"
        maxUzunlik={60}
        qiymat={nomMatni}
        onChange={setNom}
      />
      <TanlovMaydon
        sarlavha="Turi"
        majburiy
        belgi="warehouse.accent"
        variantlar={y.data.kataloglar.omborTurlari
          .filter(({ kalit }) => kalit !== "XONA")
          .map(({ kalit, nom: matn }) => ({ id: kalit, matn }))}
        tanlangan={turi}
        onTanla={setTuri}
      />
      <Info matn="Xona zaxirasi alohida yaratilmaydi — xonaga birinchi yem berilganda o'zi paydo bo'ladi." />
    </Sahifa>
  );
}
