/*
 * Assembles SVG texts once, at load, from a few small makers and from shapes written out in the
 * table. The makers take a colour, and some also an inner mark, so variants of one picture share
 * their geometry. They call rasm themselves, so what is passed in must be bare path data or markup
 * and not a finished picture. Pieces paint in the order they are joined, which puts the ground
 * first and the marks last. location.pin writes out its own gradient, whose id has to stay the
 * same in both places and differ from those of other drawings.
 */
import { ikonkaPalitra as P } from "@/ui/theme/rollar";
import { chiziq, nuqta, OQ, quti, rasm, toldir } from "./siyoh";

/**
 * Besides standing alone, this is drawn on tiles of P.asosiyDoira and P.asosiyYumshoq, so it has
 * to stay distinct from both.
 */
const A = P.asosiy;
const M = P.matn;
/**
 * The ink of search, target, note and the muted handset. contact.phone and contact.phone.muted
 * differ in nothing but this colour.
 */
const M2 = P.matnIkkilamchi;

/**
 * The basket is one stroked path of several parts, and the wheels are filled dots. The lower rail
 * at y 31.5 is 3.4 thick and ends at 33.2, while wheels of radius 3.8 centred at 40.5 begin at
 * 36.7. That gap of 3.5 keeps them apart, as both have the same colour.
 */
const aravacha = (rang: string) =>
  rasm(
    chiziq(
      rang,
      "M3.5 7H7.5C8.7 7 9.7 7.8 10 9L14.5 29.5C14.8 30.7 15.8 31.5 17 31.5H36.5C37.7 31.5 38.7 30.7 39 29.5L43 14H11.5M22 15L23.5 30M32 15L30.5 30M13 22.5H40",
      3.4,
    ) +
      nuqta(rang, 18.5, 40.5, 3.8) +
      nuqta(rang, 35, 40.5, 3.8),
  );
/**
 * One closed fill with no inner mark, so it needs no second colour and does not depend on the
 * ground. The outline mirrors itself across the rising diagonal: a point x, y has its twin at 48 -
 * y, 48 - x, as 13.7 4.5 has 43.5 34.3. A change to the earpiece therefore needs the mirrored
 * change at the other end to keep the handset even.
 */
const gosshak = (rang: string) =>
  rasm(
    toldir(
      rang,
      "M13.7 4.5H8.8C6.4 4.5 4.5 6.4 4.5 8.8C4.5 28.5 19.5 43.5 39.2 43.5C41.6 43.5 43.5 41.6 43.5 39.2V34.3C43.5 32.4 42.2 30.7 40.4 30.2L35 28.7C33.5 28.3 31.9 28.7 30.8 29.8L28.9 31.7C23.6 28.9 19.1 24.4 16.3 19.1L18.2 17.2C19.3 16.1 19.7 14.5 19.3 13L17.8 7.6C17.3 5.8 15.6 4.5 13.7 4.5Z",
    ),
  );
/**
 * The dots and the lines share the heights 11, 24 and 37, written once in the list and once in the
 * path, so both must be changed together. The join is needed because adding an array to a string
 * would put commas between the dots.
 */
const royxat = (rang: string) =>
  rasm(
    [11, 24, 37].map((y) => nuqta(rang, 7.5, y, 3.7)).join("") +
      chiziq(rang, "M18 11H42M18 24H42M18 37H42", 4.6),
  );
/**
 * belgi is path data, which chiziq strokes here in OQ; markup would end up inside the path and
 * break it. status.warning builds its disc by hand because its mark needs a thicker line, 5.2, and
 * a separate dot.
 */
const disk = (rang: string, belgi: string) => rasm(nuqta(rang, 24, 24, 21) + chiziq(OQ, belgi, 4.8));
/**
 * Unlike the mark of disk, ichi is finished markup with its own colours, and may be several pieces
 * joined, as in staff.invite. It follows the tile because the tile is filled and would cover it.
 * The square runs from 2 to 46, which leaves a margin of 2 on each side of the 48 units.
 */
const plitka = (rang: string, ichi: string) => rasm(quti(rang, 2, 2, 44, 44, 12) + ichi);
/**
 * rang colours only the frame and its two rings; ichi is markup that brings its own colour, so
 * callers pass the same one twice. The frame is stroked at 3.8 from x 6 to 42, which leaves 7.9 to
 * 40.1 free between its sides. The rings reach down to y 13, so marks belong below that: the dots
 * of calendar.field, radius 2.6 at heights 23 and 33, start at 20.4. The line in calendar.accent
 * runs from 7 to 41 on purpose of meeting both sides, with no gap at the edges.
 */
const kalendar = (rang: string, ichi: string) =>
  rasm(
    chiziq(
      rang,
      "M12 9H36C39.3 9 42 11.7 42 15V37C42 40.3 39.3 43 36 43H12C8.7 43 6 40.3 6 37V15C6 11.7 8.7 9 12 9ZM15.5 4.5V13M32.5 4.5V13",
      3.8,
    ) + ichi,
  );

/** States, actions, documents, people and money. */
export const ISHLAR = {
  "status.done": disk(P.muvaffaqiyat, "M14 25L21 32L34.5 17.5"),
  "status.warning": rasm(nuqta(A, 24, 24, 21) + chiziq(OQ, "M24 13V26", 5.2) + nuqta(OQ, 24, 34.5, 3.2)),
  "action.money.in": disk(P.muvaffaqiyat, "M24 12.5V35M14.5 26L24 35.5L33.5 26"),
  "action.money.out": disk(A, "M24 35.5V13M14.5 22L24 12.5L33.5 22"),
  "status.timer": rasm(
    chiziq(
      A,
      "M24 11A16.5 16.5 0 1 1 24 44A16.5 16.5 0 1 1 24 11ZM18.5 4H29.5M24 4V11M24 28V19.5M37.5 12.5L40 15",
      3.8,
    ),
  ),
  "time.clock": rasm(chiziq(A, "M24 5A19 19 0 1 1 24 43A19 19 0 1 1 24 5ZM24 13.5V24L31.5 28.5", 4)),
  "action.swap": rasm(
    chiziq(A, "M6 16H41M32 7L41 16L32 25M42 32.5H7M16 23.5", 4.2) + chiziq(A, "M16 41.5L7 32.5L12 27.5", 4.2),
  ),
  "action.search": rasm(chiziq(M2, "M21 6A15 15 0 1 1 21 36A15 15 0 1 1 21 6ZM32 32L42.5 42.5", 4.8)),
  "action.edit": rasm(
    chiziq(A, "M24 8H12C9.2 8 7 10.2 7 13V36C7 38.8 9.2 41 12 41H35C37.8 41 40 38.8 40 36V24", 4) +
      toldir(
        A,
        "M36.3 5.3C38.3 3.3 41.3 3.3 43 5C44.7 6.7 44.7 9.7 42.7 11.7L26.3 28.1C25.9 28.5 25.4 28.8 24.9 28.9L19.3 30.2C18.4 30.4 17.6 29.6 17.8 28.7L19.1 23.1C19.2 22.6 19.5 22.1 19.9 21.7Z",
      ),
  ),
  "action.confirm": plitka(
    P.asosiyDoira,
    chiziq(
      A,
      "M13.5 20.5A11.5 11.5 0 0 1 34.5 19.5M35.5 12V20H27.5M34.5 27.5A11.5 11.5 0 0 1 13.5 28.5M12.5 36V28H20.5",
      3.6,
    ),
  ),
  "sale.cart.accent": aravacha(A),
  "sale.cart.red": aravacha(P.xato),
  "delivery.truck.reference": rasm(
    quti(A, 1.5, 9, 27, 25, 3) +
      toldir(
        P.xato,
        "M30.5 15.5H37.5C38.8 15.5 40 16.1 40.8 17.2L45.6 24C46.2 24.9 46.5 25.8 46.5 26.9V34H30.5Z",
      ) +
      toldir(P.axborotYumshoq, "M33.5 19H37.3L41.5 25.5H33.5Z") +
      quti(P.ogohlantirish, 1.5, 31.5, 45, 4, 1.5) +
      [11.5, 36.5].map((x) => nuqta(M, x, 37, 5.5) + nuqta(P.ogohlantirish, x, 37, 2.3)).join(""),
  ),
  "expense.receipt.reference": rasm(
    toldir(
      A,
      "M11 3.5H37C38.7 3.5 40 4.8 40 6.5V43.5C40 44.6 38.7 45.2 37.9 44.5L33.3 41L28.7 44.5L24 41L19.3 44.5L14.7 41L10.1 44.5C9.3 45.2 8 44.6 8 43.5V6.5C8 4.8 9.3 3.5 11 3.5Z",
    ) + chiziq(OQ, "M15 12H33M15 19H33M15 26H33M15 33H25", 3),
  ),
  "doc.list": royxat(A),
  "nav.list": royxat(M),
  "doc.outline": rasm(
    chiziq(
      A,
      "M28 4.5H13C10.5 4.5 8.5 6.5 8.5 9V39C8.5 41.5 10.5 43.5 13 43.5H35C37.5 43.5 39.5 41.5 39.5 39V16ZM28 4.5V13C28 14.7 29.3 16 31 16H39.5M17 26H31M17 34H26",
      3.6,
    ),
  ),
  "doc.form.outline": rasm(
    chiziq(
      A,
      "M13 4.5H35C37.5 4.5 39.5 6.5 39.5 9V39C39.5 41.5 37.5 43.5 35 43.5H13C10.5 43.5 8.5 41.5 8.5 39V9C8.5 6.5 10.5 4.5 13 4.5ZM16.5 15H31.5M16.5 24H31.5M16.5 33H25",
      3.6,
    ),
  ),
  "record.clipboard": rasm(
    chiziq(
      A,
      "M16 8H13C10.2 8 8 10.2 8 13V39C8 41.8 10.2 44 13 44H35C37.8 44 40 41.8 40 39V13C40 10.2 37.8 8 35 8H32M16.5 27L22.5 33L32.5 21.5",
      3.8,
    ) + quti(A, 16, 3, 16, 10, 3),
  ),
  "calendar.accent": kalendar(A, chiziq(A, "M7 20.5H41", 3.8)),
  "calendar.check.accent": kalendar(A, chiziq(A, "M13 31L19.5 24.5L26 32L35 22", 3.8)),
  "calendar.field": kalendar(
    M,
    [15, 24, 33].map((x) => nuqta(M, x, 23, 2.6) + nuqta(M, x, 33, 2.6)).join(""),
  ),
  "chart.bars.peak": rasm(chiziq(A, "M9.5 39V29M24 39V9M38.5 39V21", 9)),
  "chart.bars.rising": rasm(chiziq(A, "M9.5 39V32M24 39V21M38.5 39V9", 9)),
  "percent.tile": plitka(
    P.asosiyYumshoq,
    chiziq(
      P.xato,
      "M33 14.5L15 33.5M16.5 12.5A4 4 0 1 1 16.5 20.5A4 4 0 1 1 16.5 12.5ZM31.5 27.5A4 4 0 1 1 31.5 35.5A4 4 0 1 1 31.5 27.5Z",
      3.6,
    ),
  ),
  "direction.target": rasm(
    chiziq(
      M2,
      "M27 8.2A18 18 0 1 0 39.8 21M23.5 17.5A8.5 8.5 0 1 0 30.5 24.5M22 26L36 12M36 5V12H43L36.5 18.5",
      3.6,
    ).replace("L36.5 18.5", "") + nuqta(M2, 22, 26, 3),
  ),
  "note.chat": rasm(
    toldir(
      M2,
      "M9 5H39C42.3 5 45 7.7 45 11V30C45 33.3 42.3 36 39 36H24L14.3 43.6C13 44.6 11 43.7 11 42V36H9C5.7 36 3 33.3 3 30V11C3 7.7 5.7 5 9 5Z",
    ) +
      nuqta(OQ, 14.5, 20.5, 3) +
      nuqta(OQ, 24, 20.5, 3) +
      nuqta(OQ, 33.5, 20.5, 3),
  ),
  "support.chat": rasm(
    chiziq(
      A,
      "M10 6H38C41.3 6 44 8.7 44 12V29C44 32.3 41.3 35 38 35H24L13 43V35H10C6.7 35 4 32.3 4 29V12C4 8.7 6.7 6 10 6Z",
      3.8,
    ),
  ),
  "money.wallet": rasm(
    toldir(
      A,
      "M9 11L32.8 4.8C35 4.2 37 5.9 37 8.1V11H39C42.3 11 45 13.7 45 17V37C45 40.3 42.3 43 39 43H9C5.7 43 3 40.3 3 37V17C3 14 5.5 11.5 9 11Z",
    ) +
      toldir(OQ, "M33 22.5H45V32H33A4.75 4.75 0 0 1 33 22.5Z") +
      nuqta(A, 34.5, 27.25, 2.2),
  ),
  "contact.phone": gosshak(A),
  "contact.phone.muted": gosshak(M2),
  "device.phone": rasm(
    chiziq(
      A,
      "M16 4H32C34.8 4 37 6.2 37 9V39C37 41.8 34.8 44 32 44H16C13.2 44 11 41.8 11 39V9C11 6.2 13.2 4 16 4ZM21.5 36.5H26.5",
      3.8,
    ),
  ),
  "people.accent": rasm(
    nuqta(A, 17, 15, 8) +
      toldir(
        A,
        "M17 26C8.5 26 2.5 31.5 2.5 38.5C2.5 40.4 4 42 6 42H28C30 42 31.5 40.4 31.5 38.5C31.5 31.5 25.5 26 17 26Z",
      ) +
      nuqta(A, 34.5, 17, 6.5) +
      toldir(
        A,
        "M31.5 26.5C40 25.5 45.5 30.5 45.5 37C45.5 38.7 44.2 40 42.5 40H35.5C35.7 34.5 34.5 30 31.5 26.5Z",
      ),
  ),
  "staff.role": rasm(
    nuqta(A, 21, 13, 9) +
      toldir(
        A,
        "M21 25C10.5 25 3.5 31.5 3.5 40C3.5 42 5 43.5 7 43.5H35C37 43.5 38.5 42 38.5 40C38.5 31.5 31.5 25 21 25Z",
      ) +
      chiziq(OQ, "M15.5 26L21 33L26.5 26", 2.8) +
      `<circle cx="37" cy="36" r="7.5" fill="${A}" stroke="${OQ}" stroke-width="3"/>`,
  ),
  "staff.invite": plitka(
    P.asosiyYumshoq,
    nuqta(A, 20, 17, 6.5) +
      toldir(
        A,
        "M20 26C13 26 8.5 30 8.5 35.5C8.5 37 9.7 38 11 38H29C30.3 38 31.5 37 31.5 35.5C31.5 30 27 26 20 26Z",
      ) +
      chiziq(A, "M36 14.5V25.5M30.5 20H41.5", 3.6),
  ),
  "role.crown": rasm(
    toldir(
      A,
      "M6.8 15.5C7.5 14.5 9 14.5 9.8 15.3L16.5 21.5L22.3 12.2C23 11 25 11 25.7 12.2L31.5 21.5L38.2 15.3C39.3 14.3 41 15.2 40.8 16.7L38.5 33.5H9.5L7.2 16.7Z",
    ) +
      nuqta(A, 6, 11.5, 3.8) +
      nuqta(A, 24, 7, 3.8) +
      nuqta(A, 42, 11.5, 3.8) +
      quti(A, 9, 37, 30, 6, 2.5),
  ),
  "invite.gift": rasm(
    quti(A, 4, 14.5, 18, 9.5, 2.5) +
      quti(A, 26, 14.5, 18, 9.5, 2.5) +
      toldir(A, "M7 27H22V44H11C8.8 44 7 42.2 7 40ZM26 27H41V40C41 42.2 39.2 44 37 44H26Z") +
      chiziq(
        A,
        "M24 13C18 13 12.5 11.5 12.5 7.8C12.5 3 20.5 3.5 24 13C27.5 3.5 35.5 3 35.5 7.8C35.5 11.5 30 13 24 13Z",
        3.4,
      ),
  ),
  "location.pin": rasm(
    `<defs><linearGradient id="pin" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${A}"/><stop offset="1" stop-color="${P.kiritilmaganMatn}"/></linearGradient></defs>` +
      toldir(
        "url(#pin)",
        "M24 2.5C14.5 2.5 7.5 9.5 7.5 18.7C7.5 29.5 17 37.5 22.3 44.3C23.2 45.4 24.8 45.4 25.7 44.3C31 37.5 40.5 29.5 40.5 18.7C40.5 9.5 33.5 2.5 24 2.5Z",
      ) +
      nuqta(OQ, 24, 18.5, 6.5),
  ),
  "notify.bell": rasm(
    toldir(
      A,
      "M24 3C22.3 3 21 4.3 21 6C14.9 7.3 10.5 12.7 10.5 19V26.5L6.3 33.3C5.2 35.1 6.5 37.5 8.7 37.5H39.3C41.5 37.5 42.8 35.1 41.7 33.3L37.5 26.5V19C37.5 12.7 33.1 7.3 27 6C27 4.3 25.7 3 24 3ZM17.8 40.5H30.2C29.4 43.3 27 45 24 45S18.6 43.3 17.8 40.5Z",
    ),
  ),
  "security.lock": rasm(
    chiziq(A, "M14.5 21V14A9.5 9.5 0 0 1 33.5 14V21", 4.6) +
      quti(A, 7, 19, 34, 26, 5.5) +
      nuqta(OQ, 24, 29.5, 3.6) +
      chiziq(OQ, "M24 30V36.5", 3.4),
  ),
  "media.image": rasm(
    quti(A, 3, 6, 42, 36, 7) +
      `<rect x="8.5" y="11.5" width="31" height="25" rx="3" fill="none" stroke="${OQ}" stroke-width="2.6"/>` +
      toldir(OQ, "M12.5 33L20 22L25.5 29L29 25L35.5 33Z") +
      nuqta(OQ, 31.5, 18.5, 2.9),
  ),
  "calc.calculator": rasm(
    quti(A, 7, 2.5, 34, 43, 6.5) +
      quti(P.asosiyDoira, 12, 7.5, 24, 9, 2) +
      [12, 20.5].map((x) => [20.5, 28, 35.5].map((y) => quti(OQ, x, y, 7, 5.2, 1.6)).join("")).join("") +
      quti(OQ, 29, 20.5, 7, 5.2, 1.6) +
      quti(OQ, 29, 28, 7, 12.7, 1.6, ' opacity="0.55"'),
  ),
};
