/*
 * Shows one queued record or the list of them, depending on whether the asked id is still in the
 * queue. Both views take their rows from the same queue document, clock and next attempt time, so
 * a record reads the same in either. The retry function is made once here and handed down to both.
 */
import { View } from "react-native";
import { useSessiya } from "@/data/session/turlar";
import { navbatKalit } from "@/queue/ega";
import { type YuborilmaganQator, yuborilmaganQatorlari } from "@/queue/qatorlar";
import { navbatRoyxatBalansIzohi, navbatXatoJamiMatni } from "@/queue/royxatMatni";
import { navbatTekshiruvi } from "@/queue/urinish";
import { useNavbatKeyingiUrinish, useNavbatQayta, useNavbatRoyxati, useNavbatSoat } from "@/queue/useNavbat";
import { yozuvNavbati } from "@/queue/yozuvNavbati";
import { PulBoshHolat } from "@/ui/money/ogohlar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulSahifa } from "@/ui/money/PulSahifa";
import { pulV2O } from "@/ui/money/tokenlar";
import { useNavAmallar } from "@/ui/nav/nav";
import { HozirYuborish } from "./HozirYuborish";
import { PulQoralamaRoyxati } from "./PulQoralamaRoyxati";
import { YuborilmaganYozuv } from "./YuborilmaganYozuv";

export interface PulQoralamalarProps {
  /** One record; without it, or once it is gone, the list. */
  id?: string | null;
  /** "PUL", "KUNLIK" or "TIJORAT": only the records of that group. */
  guruh?: string | null;
}

/** Records that wait on the phone for the network, or for the user. */
export function PulQoralamalar({ id = null, guruh = null }: PulQoralamalarProps) {
  const { api, men, xojalikId } = useSessiya();
  // The key can be missing. The hooks below still run with it, since their order must not change,
  // and the `ega &&` checks then lead to the list.
  const ega = navbatKalit(men, xojalikId);
  const hujjat = useNavbatRoyxati(ega);
  const keyingiMs = useNavbatKeyingiUrinish(ega);
  // True when a waiting record has a positive check count; a queue that is not loaded counts as
  // false.
  const tekshiruvda = hujjat?.royxat.some((y) => y.holat === "KUTMOQDA" && navbatTekshiruvi(y) > 0) ?? false;
  // The clock is asked for only while a record is under check and the next attempt is known,
  // because otherwise there is no countdown to redraw.
  const hozir = useNavbatSoat(tekshiruvda && keyingiMs != null);
  const qayta = useNavbatQayta(api, ega);
  // Null as the group means no filter. `hozir` has to be a valid time, since `toISOString` throws
  // on an invalid one.
  const qatorlar = (g: string | null) =>
    yuborilmaganQatorlari(hujjat, yozuvNavbati.reyestr, g, new Date(hozir).toISOString(), keyingiMs);

  // The search runs over the unfiltered rows, so a record opens even if it lies outside `guruh`.
  // Once it is sent or deleted, `find` gives undefined and the list takes over.
  const yozuv = ega && id != null ? qatorlar(null).find((q) => q.id === id) : undefined;
  // The `key` gives each record a fresh page: an open delete sheet or an error message must not
  // pass from one record to the next.
  return ega && yozuv ? (
    <YuborilmaganYozuv key={yozuv.id} ega={ega} q={yozuv} guruh={guruh} qayta={qayta} />
  ) : (
    <Royxat qatorlar={qatorlar(guruh)} guruh={guruh} qayta={qayta} />
  );
}

function Royxat(p: { qatorlar: YuborilmaganQator[]; guruh: string | null; qayta: () => void }) {
  const { qatorlar, guruh } = p;
  const { orqaga } = useNavAmallar();
  // This picks the wording only; the rows arrive already filtered by the caller.
  const pulmi = guruh === "PUL";
  const xatolar = navbatXatoJamiMatni(qatorlar);
  // An empty list gets `false` as its tail, so the send button and the balance note appear only
  // when there is something to send.
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          katta
          orqa={{ matn: pulmi ? "Pul" : "Orqaga", onPress: orqaga }}
          sarlavha={pulmi ? "Qoralamalar" : "Yuborilmagan yozuvlar"}
          ostSarlavha={pulmi ? "Internetsiz saqlangan amallar" : "Internetsiz saqlangan barcha yozuvlar"}
        />
      }
      royxat={(xususiyatlar) => (
        <PulQoralamaRoyxati
          xususiyatlar={xususiyatlar}
          royxat={qatorlar}
          guruh={guruh}
          bosh={
            <PulBoshHolat
              ikonka="cloud-offline-outline"
              sarlavha={pulmi ? "Qoralama yoʻq" : "Yuborilmagan yozuv yoʻq"}
              matn="Internet boʻlmaganda kiritilgan amallar shu yerda saqlanadi."
              style={{ marginTop: 40 }}
            />
          }
          oxiri={
            qatorlar.length > 0 && (
              <View style={{ gap: pulV2O.kartaOraliq }}>
                {xatolar && <PulOgohQator ton="yomon" matn={xatolar} />}
                <HozirYuborish qatorlar={qatorlar} qayta={p.qayta} />
                <PulOgohQator fonsiz ton="info" matn={navbatRoyxatBalansIzohi(qatorlar)} />
              </View>
            )
          }
        />
      )}
    />
  );
}
