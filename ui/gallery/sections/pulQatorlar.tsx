/*
 * Shows the row types of the money screens, grouped into cards under headings of different styles:
 * general rows, details, documents, ticks and radios, and form fields. Long names and a sum of
 * billions are repeated in many rows to show how label and value share the width. Three pieces of
 * state make one toggle, the radio pair and one text field respond; the other rows keep fixed
 * values.
 */
import { useState } from "react";
import { pulSom, pulSon } from "@/domain/trade/summa";
import { PulBelgi, PulBelgiQator, PulIkonkaTugma } from "@/ui/money/belgilar";
import { PulToggle } from "@/ui/money/boshqaruv";
import { PulAvatar } from "@/ui/money/PulAvatar";
import { PulFormaSarlavha } from "@/ui/money/PulFormaSarlavha";
import { PulGuruhKarta, PulGuruhSarlavha } from "@/ui/money/PulGuruhKarta";
import { PulHujjatQatori } from "@/ui/money/PulHujjatQatori";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulQatorForma } from "@/ui/money/PulQatorForma";
import { PulRadioQator } from "@/ui/money/PulRadioQator";
import { PulSahifa } from "@/ui/money/PulSahifa";

const hech = () => {};
/**
 * Used as a label, a value and a document title, so wrapping and shortening can be compared
 * between row types.
 */
const UZUN = "Abdurahmonov Muhammadyusuf Abdulvohid oʻgʻli";
/** Twelve billion soʻm and fifty tiyin. */
const KATTA_TIYIN = 1_234_567_890_150;
/**
 * Bare number text for document and tick rows, where a plus sign is added by hand for income. Rows
 * that need the sum as a full value call pulSom on the tiyin instead, and the negative one passes
 * -KATTA_TIYIN so that the formatter deals with the sign.
 */
const KATTA = pulSon(KATTA_TIYIN);

export default function PulQatorlar() {
  // Must match one of the keys "a" and "b" that the radio rows are built from. The key also
  // selects the wording, and only "b" has an explanation under it.
  const [radio, setRadio] = useState("a");
  // Drives the toggle inside the employee row. That row has no press handler of its own, so only
  // the toggle changes the value.
  const [yoqilgan, setYoqilgan] = useState(true);
  // Starts empty so that the placeholder is visible until something is typed.
  const [nom, setNom] = useState("");
  // The opening row of a card built from PulQatorForma, PulHujjatQatori or PulMaydonQutisi carries
  // birinchi, so reordering rows means moving that prop too. The two tick rows have fixed values,
  // and pressing them changes nothing: one is ticked and can also be pressed as a row, the other
  // is unticked and takes only the tick handler. Among the fields just the first is editable; the
  // rest open something, show a fixed value, or are closed. The closed row sum of 125 000 000
  // tiyin is 1 250 000 soʻm.
  return (
    <PulSahifa
      sarlavha={
        <PulFormaSarlavha
          orqa={{ matn: "Pul", onPress: hech }}
          qadam="1 / 2"
          sarlavha="Pul qatorlari"
          ostSarlavha="Hisoblar, hujjatlar va sozlamalar"
        />
      }
    >
      <PulGuruhSarlavha matn="Umumiy qator" />
      <PulGuruhKarta>
        <PulQatorForma birinchi ikonka="wallet-outline" yorliq="Hisob" qiymat="Asosiy kassa" onPress={hech} />
        <PulQatorForma
          ikonka={{ mci: "bank-outline" }}
          yorliq="Qoldiq"
          qiymat={pulSom(KATTA_TIYIN)}
          chevronJoy
        />
        <PulQatorForma
          ikonka={{ registr: "money.coins.flat" }}
          yorliq={UZUN}
          izoh={["Oxirgi toʻlov: ", { matn: "kecha", urgu: true }]}
          qiymat={pulSom(-KATTA_TIYIN)}
          onPress={hech}
        />
        <PulQatorForma ikonka="people-outline" yorliq="Xodimlar" belgi={128} onPress={hech} />
        <PulQatorForma
          chap={<PulAvatar ism={UZUN} olcham={40} />}
          yorliq={UZUN}
          izoh="Omborchi"
          ong={<PulToggle a11y="Ruxsat" qiymat={yoqilgan} onChange={setYoqilgan} />}
        />
        <PulQatorForma yorliq="Yopiq" qiymat={pulSom(125_000_000)} ochiq={false} onPress={hech} />
      </PulGuruhKarta>

      <PulGuruhSarlavha
        tur="bolim"
        matn="Tafsilot"
        ong={<PulIkonkaTugma ikonka="options-outline" a11y="Sozlash" onPress={hech} />}
      />
      <PulGuruhKarta>
        <PulQatorForma birinchi yorliqKul yorliq="Kimdan" qiymat={UZUN} qiymatChapda />
        <PulQatorForma yorliqKul yorliq="Summa" qiymat={pulSom(KATTA_TIYIN)} qiymatQalin qiymatIzoh="Naqd" />
        <PulQatorForma yorliqKul kopQatorli yorliq="Izoh" qiymat={`${UZUN} — 5 mart kungi yem uchun qarz`} />
        <PulQatorForma yorliqQalin yorliq="Muddat" qiymat="5 mart 2024" qiymatKul onPress={hech} />
      </PulGuruhKarta>

      <PulGuruhSarlavha tur="bolimKatta" matn="Hujjatlar" ong={<PulBelgi matn="Kutilmoqda" />} />
      <PulGuruhKarta>
        <PulHujjatQatori
          birinchi
          ikonka="arrow-down"
          ton="yaxshi"
          nom={UZUN}
          izoh={["14:05 · ", { matn: "Avans", qalin: true }]}
          summa={`+${KATTA}`}
          summaTur="kirim"
          onPress={hech}
        />
        <PulHujjatQatori
          ikonka="arrow-up"
          ton="urgu"
          nom="Yem"
          izoh="Asosiy kassa"
          summa="−1 250 000"
          summaTur="chiqimQizil"
        />
        <PulHujjatQatori nom="Bekor qilingan" ikonka="close" summa="45 000" summaTur="bekor" ostOng="" />
        <PulHujjatQatori nom="Xodim" chap={<PulAvatar ism="Botir Karimov" olcham={40} />} onPress={hech} />
      </PulGuruhKarta>

      <PulGuruhSarlavha tur="yorliq" matn="Tanlov" />
      <PulGuruhKarta>
        <PulBelgiQator belgilangan raqam="S-1024" summa={KATTA} onBelgila={hech} onPress={hech} />
        <PulBelgiQator belgilangan={false} raqam="S-1025" summa="45 000" onBelgila={hech} />
        {["a", "b"].map((k) => (
          <PulRadioQator
            key={k}
            matn={k === "a" ? "Toʻliq koʻradi" : "Faqat oʻz amallarini koʻradi"}
            izoh={k === "a" ? undefined : "Boshqa xodimlarning kirim va chiqimlari yopiq qoladi"}
            tanlangan={radio === k}
            onPress={() => setRadio(k)}
          />
        ))}
      </PulGuruhKarta>

      <PulGuruhKarta>
        <PulMaydonQutisi birinchi yorliq="Nomi" qiymat={nom} onChange={setNom} placeholder="Asosiy kassa" />
        <PulMaydonQutisi yorliq="Turi" qiymat="Naqd" onPress={hech} pastga />
        <PulMaydonQutisi yorliq="Masʼul" qiymat={UZUN} onPress={hech} />
        <PulMaydonQutisi yorliq="Valyuta" qiymat="UZS" />
        <PulMaydonQutisi yorliq="Yopiq" placeholder="Tanlanmagan" onPress={hech} ochiq={false} />
      </PulGuruhKarta>
    </PulSahifa>
  );
}
