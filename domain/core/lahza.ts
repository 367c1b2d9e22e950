import { kunRaqami, mahalliySoat, sanaKalitMi } from "./sana";

const SHAKL = /^(\d{4}-\d\d-\d\d)T(\d\d):(\d\d):(\d\d)(?:\.(\d{1,3}))?(?:Z|([+-])(\d\d):(\d\d))$/;
/** Seconds and the colon of the offset may be missing, and a fraction be of any length. */
const SERVER_SHAKLI =
  /^(\d{4}-\d\d-\d\d)[T ](\d\d):(\d\d)(?::(\d\d)(?:\.(\d+))?)?(?:Z|([+-])(\d\d)(?::?(\d\d))?)$/i;

/**
 * Milliseconds since 1970 of an ISO 8601 date-time with seconds and an offset; null for anything else. For the phone's
 * own records alone: a server writes its times in other ways, too.
 * `Date` is no reader for this: it turns 30 February into 1 March and guesses a missing offset.
 */
export const isoLahza = (matn: unknown): number | null => oqi(SHAKL, matn);

/** The same of a time that the server gives, in any way in which servers write one. */
export const serverLahzasi = (matn: unknown): number | null => oqi(SERVER_SHAKLI, matn);

/** The same, or else whatever `Date` makes of it: for times that are only shown or compared. */
export const istalganLahza = (matn: unknown): number | null => {
  const lahza = serverLahzasi(matn) ?? (typeof matn === "string" ? Date.parse(matn) : Number.NaN);
  return Number.isNaN(lahza) ? null : lahza;
};

function oqi(shakl: RegExp, matn: unknown): number | null {
  const bolak = typeof matn === "string" ? shakl.exec(matn) : null;
  if (!bolak) return null;
  const [, sana = "", soat, daqiqa, soniya = 0, kasr = "", ishora, siljishSoat = 0, siljishDaqiqa = 0] =
    bolak;
  const [s, d, so, ss, sd] = [soat, daqiqa, soniya, siljishSoat, siljishDaqiqa].map(Number) as [
    number,
    number,
    number,
    number,
    number,
  ];
  if (!sanaKalitMi(sana) || s > 23 || d > 59 || so > 59 || ss > 23 || sd > 59) return null;
  const siljish = (ss * 60 + sd) * (ishora === "-" ? -1 : 1);
  const daqiqalar = kunRaqami(sana) * 1440 + s * 60 + d - siljish;
  return (daqiqalar * 60 + so) * 1000 + Number(kasr.slice(0, 3).padEnd(3, "0"));
}

/** Hour and minute, in the device's own zone unless an offset in minutes is given; empty for no time. */
export function soatMatni(iso: string | null | undefined, siljish?: number): string {
  const lahza = istalganLahza(iso);
  if (lahza == null) return "";
  return mahalliySoat(lahza, siljish ?? -new Date(lahza).getTimezoneOffset());
}
