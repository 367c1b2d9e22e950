import { kunRaqami, sanaKalitMi } from "./sana";

const SHAKL = /^(\d{4}-\d\d-\d\d)T(\d\d):(\d\d):(\d\d)(?:\.(\d{1,3}))?(?:Z|([+-])(\d\d):(\d\d))$/;

/**
 * Milliseconds since 1970 of an ISO 8601 date-time with seconds and an offset; null for anything else.
 * `Date` is no reader for this: it turns 30 February into 1 March and guesses a missing offset.
 */
export function isoLahza(matn: unknown): number | null {
  const bolak = typeof matn === "string" ? SHAKL.exec(matn) : null;
  if (!bolak) return null;
  const [, sana = "", soat, daqiqa, soniya, kasr = "", ishora, siljishSoat = 0, siljishDaqiqa = 0] = bolak;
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
  return (daqiqalar * 60 + so) * 1000 + Number(kasr.padEnd(3, "0"));
}
