import { useState } from "react";
import type { HamkorTanasi } from "@/data/money/tanalar";
import { useSessiya } from "@/data/session/turlar";
import { telefonTogrimi } from "@/domain/core/telefon";
import { useYozuvYuborish } from "@/ui/forms/yuborish";
import { TasdiqOynasi } from "@/ui/kit/TasdiqOynasi";
import { PulGuruhKarta } from "@/ui/money/PulGuruhKarta";
import { PulMaydonQutisi } from "@/ui/money/PulMaydonQutisi";
import { PulOgohQator } from "@/ui/money/PulOgohQator";
import { PulCta } from "@/ui/money/tugmalar";
import { useJoyHolati } from "@/ui/nav/nav";
import { saqlashKapsulasi } from "@/ui/toast/tayyorlari";

const NOM_MAX = 100;
const YANGI = "Yangi taʻminotchi";

/** A supplier who isn't on the list yet, entered where he is paid. */
export function YangiTaminotchi({ onYaratildi }: { onYaratildi: (id: string | undefined) => void }) {
  const { api } = useSessiya();
  const { band, xato, noaniq, yoz } = useYozuvYuborish("qoshadi", { nomi: YANGI });
  const [nomi, setNomi] = useJoyHolati("yangi nom", "", band || noaniq);
  const [telefon, setTelefon] = useJoyHolati("yangi telefon", "", band || noaniq);
  /** The server's warning that somebody has this phone already. */
  const [takror, setTakror] = useState<string | null>(null);
  const nom = nomi.trim();
  const telefonXato = telefon.trim() !== "" && !telefonTogrimi(telefon);

  const saqla = (takrorRuxsat: boolean) => {
    const yol = "/hamkor";
    const tana: HamkorTanasi = {
      turi: "TAMINOTCHI",
      nom,
      telefon,
      manzil: null,
      masul: null,
      izoh: null,
      takrorRuxsat,
    };
    return yoz({ yol, tana }, (kalit) => api<{ id: string }>("POST", yol, tana, kalit), {
      rad: ({ kod, message }) => {
        if (kod !== "TELEFON_TAKROR") return false;
        setTakror(message);
        return true;
      },
      keyin: ({ id }) => {
        setTakror(null);
        onYaratildi(id);
      },
      kapsula: () => saqlashKapsulasi({ bolim: "Taʻminotchi", qisqa: nom }),
    });
  };

  return (
    <>
      <PulGuruhKarta>
        <PulMaydonQutisi
          birinchi
          yorliq="Nomi"
          a11y="Taʻminotchi nomi"
          placeholder="Alisher Karimov"
          engUzun={NOM_MAX}
          ochiq={!band}
          qiymat={nomi}
          onChange={setNomi}
        />
        <PulMaydonQutisi
          yorliq="Telefon"
          placeholder="+998 90 000 00 00"
          klaviatura="phone-pad"
          ochiq={!band}
          qiymat={telefon}
          onChange={setTelefon}
        />
      </PulGuruhKarta>
      {telefonXato && <PulOgohQator ton="yomon" matn="Format: +998 XX XXX XX XX" />}
      {xato != null && takror == null && <PulOgohQator ton="yomon" matn={xato} />}
      <PulCta
        ikkilamchi
        matn="Taʻminotchini qoʻshish"
        navbatsiz="hisob"
        band={band}
        ochiq={nom !== "" && telefon.trim() !== "" && !telefonXato}
        onPress={() => saqla(false)}
      />
      <TasdiqOynasi
        korinadi={takror != null}
        amal="Telefon takrorlanmoqda"
        qatorlar={[
          { belgi: "note.chat", sarlavha: "Ogohlantirish", qiymat: takror ?? "" },
          { belgi: "people.accent", sarlavha: YANGI, qiymat: nom },
        ]}
        tasdiqMatni="Baribir alohida saqlash"
        xato={xato}
        onTasdiq={() => saqla(true)}
        onBekor={() => setTakror(null)}
      />
    </>
  );
}
