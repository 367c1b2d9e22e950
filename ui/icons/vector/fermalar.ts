/*
 * Builds SVG texts as the module loads and files them under their icon ids. The helpers return
 * pieces of markup or path data, which are joined as strings and wrapped by rasm. Later pieces
 * paint over earlier ones, so a mark in OQ has to follow the shape it lies on. Repeated parts come
 * from short coordinate lists: in feed.consumed.accent the heights 20, 29 and 38, each turned by
 * -48 and 48 degrees, give six leaves. A gradient's id must match its url(#...) and be unlike the
 * ids in all other drawings.
 */
import { ikonkaPalitra as P } from "@/ui/theme/rollar";
import { chiziq, nuqta, OQ, quti, rasm, teshik, toldir } from "./siyoh";
import { TOVUQ } from "./tablar";

const A = P.asosiy;
/**
 * The colour is written into the strings at load, and a change of mode does not rebuild them.
 * vektorTemada replaces the ink colours in the finished text instead.
 */
const M = P.matn;

/** A gradient over the whole shape, ending at x, y (1 = its far edge). */
const otish = (id: string, x: 0 | 1, y: 0 | 1, bosqichlar: [joy: number, rang: string, shaffof?: number][]) =>
  `<defs><linearGradient id="${id}" x1="0" y1="0" x2="${x}" y2="${y}">${bosqichlar.map(([joy, rang, shaffof]) => `<stop offset="${joy}" stop-color="${rang}"${shaffof ? ` stop-opacity="${shaffof}"` : ""}/>`).join("")}</linearGradient></defs>`;

/**
 * The inner flame is a second fill and not a hole, so it must come after the outer one or it would
 * be hidden. It looks cut out only where ichki matches the ground behind the icon, which is why
 * the onAccent entry swaps the two colours. The inner shape is even about x = 24, reaching 17.2 on
 * one side and 30.8 on the other, 6.8 each way; move both ends together.
 */
const olov = (tashqi: string, ichki: string) =>
  rasm(
    toldir(
      tashqi,
      "M25.5 3C26.5 10.5 39 17 39 29.5C39 38.5 32.5 45 24 45S9 38.5 9 30.5C9 24 12.5 19.5 15.5 16.5C16 19.8 17.2 21.8 19.5 23C18.5 15 20.5 8 25.5 3Z",
    ) +
      toldir(
        ichki,
        "M24 41.5C27.8 41.5 30.8 38.7 30.8 35C30.8 31 27.2 28.8 24 24.8C20.8 28.8 17.2 31 17.2 35C17.2 38.7 20.2 41.5 24 41.5Z",
      ),
  );
/**
 * Everything is in one colour, so only the gaps keep the bulb and its base apart. The glass ends
 * at y 34.3. The two base lines are 3.4 thick, so they cover 37.1 to 40.5 and 42.3 to 45.7,
 * leaving gaps of 2.8 and 1.8. A thicker line would close the lower gap first.
 */
const lampa = (rang: string) =>
  rasm(
    toldir(
      rang,
      "M24 3.5C15.5 3.5 9.3 9.8 9.3 17.7C9.3 23 12 26.8 14.8 29.6C16.3 31.1 17.2 32.6 17.4 34.3H30.6C30.8 32.6 31.7 31.1 33.2 29.6C36 26.8 38.7 23 38.7 17.7C38.7 9.8 32.5 3.5 24 3.5Z",
    ) + chiziq(rang, "M18.5 38.8H29.5M21.5 44H26.5", 3.4),
  );
/**
 * The S command takes its first control point by mirroring the last one: 32.5 45 seen from 24 45
 * becomes 15.5 45. That keeps the bottom of the drop round and its halves alike, so an edit to the
 * right half of the curve also bends the start of the left.
 */
const tomchi = (rang: string) =>
  rasm(
    toldir(
      rang,
      "M24 3C29.2 11.5 39 20.5 39 30.2C39 38.7 32.5 45 24 45S9 38.7 9 30.2C9 20.5 18.8 11.5 24 3Z",
    ),
  );

/** An egg, given by the middle of its top. */
const tuxum = (x: number, y: number) =>
  `M${x} ${y}c2.3 0 3.9 3.4 3.9 6.2a3.9 3.9 0 0 1-7.8 0c0-2.8 1.6-6.2 3.9-6.2Z`;

/**
 * Path data without a colour, so the outlined and the solid bag share one silhouette. It has to
 * end in Z and be followed by an absolute M, because feed.bag.outline appends its seam to this
 * very string and strokes both in one go. The bird inside that outline is scaled by 0.44, so its
 * line of 4.6 comes out about 2 thick, and the middle 24 24 lands near 24 27.6, below the seam.
 */
const QOP =
  "M9.5 8.5C7 5.5 8.5 2.5 12 3.5C20 5.5 28 5.5 36 3.5C39.5 2.5 41 5.5 38.5 8.5C37.5 11 38.5 14 39.5 18C41.5 27 41.5 35 39.5 41.5C38 45.5 10 45.5 8.5 41.5C6.5 35 6.5 27 8.5 18C9.5 14 10.5 11 9.5 8.5Z";
/**
 * Only the outer edge of the cut. meat.produced.accent fills it and then lays the rim line and the
 * bone ring over it in OQ, so a change to this edge may need those moved as well. The ring has
 * radius 4.4 and a line of 3.2, which covers 2.8 to 6 units from its centre at 17.5 19.5.
 */
const STEYK =
  "M6 16.5C7.5 6 21.5 2 32.5 5C43 8.5 47 19 43.5 30.5C40 42.5 26.5 46.5 17 41.5C11 38 13.5 33 9.3 29C5 25.5 5 21 6 16.5Z";

/** Birds, eggs, feed, meat, houses and what they use. */
export const FERMALAR = {
  "chick.distribute": rasm(
    chiziq(
      OQ,
      "M10 30H38V40C38 42.2 36.2 44 34 44H14C11.8 44 10 42.2 10 40ZM24 23V5M17.5 11L24 4.5L30.5 11M15.5 20H4.5M9.5 14.5L4 20L9.5 25.5M32.5 20H43.5M38.5 14.5L44 20L38.5 25.5",
      3.6,
    ),
  ),
  "chick.outline": rasm(
    chiziq(
      M,
      "M17.5 17C17 8.5 24.5 3.5 32 5C39 6.5 42 13.5 40 20C39.5 22.5 40.5 24.5 40.5 27.5C41 35 34.5 39.5 24.5 39.5C14.5 39.5 8 35 6.5 28.5C5.8 25.5 4.8 23 6.5 22C9.5 22.5 13 24.5 15.5 22.5C17.5 21 17.7 19.5 17.5 17ZM40.5 13.5L45.5 16.5L40.5 18.8M15 28.5C17.5 34 25.5 33.5 27 27M19.5 40V45M29 40V45",
      3.2,
    ) + nuqta(M, 32, 14, 2.3),
  ),
  "egg.whole": rasm(
    otish("whole", 0, 1, [
      [0, P.muvaffaqiyatYumshoq],
      [0.5, P.muvaffaqiyat],
    ]) +
      nuqta("url(#whole)", 24, 24, 21) +
      chiziq(OQ, "M14.5 29L21.5 35.5L34 22.5", 4.5),
  ),
  "egg.broken": rasm(
    otish("broken", 0, 1, [
      [0, P.xatoYumshoq],
      [0.55, P.xato],
    ]) +
      nuqta("url(#broken)", 24, 24, 21) +
      chiziq(OQ, "M9 31L15.5 26.5L20.5 35L27 26.5L32 35L39 28", 4),
  ),
  "feed.consumed.accent": rasm(
    chiziq(A, "M24 45V18", 3.2) +
      toldir(A, "M24 2.5C28.2 7 28.2 12 24 16.5C19.8 12 19.8 7 24 2.5Z") +
      [20, 29, 38]
        .map((y) =>
          [-1, 1]
            .map((t) =>
              toldir(
                A,
                `M24 ${y - 13}C28 ${y - 9} 28 ${y - 4} 24 ${y}C20 ${y - 4} 20 ${y - 9} 24 ${y - 13}Z`,
                ` transform="rotate(${t * 48} 24 ${y})"`,
              ),
            )
            .join(""),
        )
        .join(""),
  ),
  "feed.bag.outline": rasm(
    chiziq(A, `${QOP}M10.5 11C19 13 29 13 37.5 11`, 3) +
      `<g transform="translate(13.5 17) scale(0.44)">${chiziq(A, `${TOVUQ}M21 40V46M31 40V46M31 6L34 3L37 6`, 4.6)}</g>`,
  ),
  "feed.bag.solid": rasm(
    otish("qop", 1, 0, [
      [0, A, 0.82],
      [0.45, A],
      [1, P.asosiyBosilgan],
    ]) +
      toldir("url(#qop)", QOP) +
      toldir(
        OQ,
        "M16 14C13 22 12 31 13 38C13.5 40.5 17 40.5 16.8 38C16 31 17 22 19.5 15C20.3 12.5 17 11.5 16 14Z",
        ' opacity="0.45"',
      ),
  ),
  "meat.produced.accent": rasm(
    toldir(A, STEYK) +
      chiziq(OQ, "M27 9.5C36 10.5 41 17.5 39 27C36.5 36.5 27 40 18.5 37", 3) +
      `<circle cx="17.5" cy="19.5" r="4.4" fill="none" stroke="${OQ}" stroke-width="3.2"/>`,
  ),
  "meat.sold.accent": rasm(
    toldir(
      A,
      "M6.5 10H26C31.5 10 36 13 38.3 17.8L39.8 21L43.3 22.5C45 23.2 46 24.8 46 26.6V33C46 35.2 44.2 37 42 37H6C3.8 37 2 35.2 2 33V14.5C2 12 4 10 6.5 10Z",
    ) +
      toldir(OQ, "M27 14.5C31 14.8 33.5 17 35 21H27Z") +
      [13, 35]
        .map((x) => `<circle cx="${x}" cy="37" r="5.5" fill="${A}" stroke="${OQ}" stroke-width="2.6"/>`)
        .join(""),
  ),
  "meat.yield.hero": rasm(
    `<path d="M17 26L9.5 33.5C6.5 32 3 34 3.3 37.3C3.5 39.5 5.2 40.8 7 41C7.2 42.8 8.5 44.5 10.7 44.7C14 45 16 41.5 14.5 38.5L22 31Z" fill="${OQ}" stroke="${A}" stroke-width="2.4" stroke-linejoin="round"/>` +
      toldir(
        A,
        "M15 30.5C11 24 15 9.5 25.5 5C35 1 45 9 44.5 19C44 30 30 37.5 22 36.5C18.5 36 16.5 33.5 15 30.5Z",
      ) +
      chiziq(OQ, "M27 10.5C22.5 12.5 19.5 16.5 19 21", 2.8),
  ),
  "incubation.turning": rasm(
    chiziq(
      A,
      "M9.5 19.5A15.5 15.5 0 0 1 38.5 18.5M39.5 8.5V19H29M38.5 28.5A15.5 15.5 0 0 1 9.5 29.5M8.5 39.5V29H19",
    ),
  ),
  "incubator.tray": rasm(
    chiziq(
      A,
      "M10 4H38C40.2 4 42 5.8 42 8V37C42 39.2 40.2 41 38 41H10C7.8 41 6 39.2 6 37V8C6 5.8 7.8 4 10 4ZM6.5 22.5H41.5M13 41V44.5M35 41V44.5",
      3.4,
    ) + [8.5, 26.5].flatMap((y) => [14.5, 24, 33.5].map((x) => toldir(A, tuxum(x, y)))).join(""),
  ),
  "utility.incubator": rasm(
    quti(M, 6, 2.5, 36, 43, 5.5) +
      quti(OQ, 11, 7.5, 26, 19.5, 2.5) +
      quti(A, 13.5, 10, 21, 14.5, 1.5, ' opacity="0.35"') +
      [18, 24, 30]
        .map((x) =>
          toldir(
            A,
            `M${x} 13.5C${x + 1.8} 13.5 ${x + 2.5} 16.5 ${x + 2.5} 18.2A2.5 2.8 0 0 1 ${x - 2.5} 18.2C${x - 2.5} 16.5 ${x - 1.8} 13.5 ${x} 13.5Z`,
          ),
        )
        .join("") +
      quti(A, 11, 30.5, 26, 10.5, 2.5) +
      chiziq(OQ, "M15.5 35.7H22", 2.6) +
      nuqta(OQ, 27.5, 35.7, 2) +
      nuqta(OQ, 32.8, 35.7, 2),
  ),
  "utility.gas": olov(A, OQ),
  "utility.gas.onAccent": olov(OQ, A),
  "utility.power": lampa(M),
  "utility.power.onAccent": lampa(OQ),
  "utility.water": tomchi(M),
  "utility.water.onAccent": tomchi(OQ),
  "utility.temperature": rasm(
    chiziq(
      A,
      "M14.5 27V10A5.5 5.5 0 0 1 25.5 10V27A9.5 9.5 0 1 1 14.5 27ZM33 10H39.5M33 18H37M33 26H39.5",
      3.4,
    ) +
      nuqta(A, 20, 35, 5) +
      chiziq(A, "M20 34V17", 3.4),
  ),
  "utility.sun": rasm(
    nuqta(P.quyosh, 24, 24, 10.5) +
      chiziq(
        P.quyosh,
        "M24 3.5V7.5M24 40.5V44.5M3.5 24H7.5M40.5 24H44.5M9.5 9.5L12.3 12.3M35.7 35.7L38.5 38.5M9.5 38.5L12.3 35.7M35.7 12.3L38.5 9.5",
      ),
  ),
  "warehouse.accent": rasm(
    toldir(
      A,
      "M22.3 4.3C23.3 3.7 24.7 3.7 25.7 4.3L43 14.5C44.3 15.2 45 16.5 45 18V41C45 42.7 43.7 44 42 44H6C4.3 44 3 42.7 3 41V18C3 16.5 3.7 15.2 5 14.5Z",
    ) +
      chiziq(
        OQ,
        "M12.5 44V24C12.5 23 13.3 22.5 14 22.5H34C34.7 22.5 35.5 23 35.5 24V44M13 30H35M13 37H35",
        3,
      ),
  ),
  "room.status.empty": rasm(
    teshik(
      P.muvaffaqiyat,
      "M21.4 5.4a4 4 0 0 1 5.2 0L42 18.7a4 4 0 0 1 1.4 3V40a4 4 0 0 1-4 4H31V33.5A7 7 0 0 0 17 33.5V44H8.6a4 4 0 0 1-4-4V21.7A4 4 0 0 1 6 18.7Z",
    ),
  ),
  "supplier.building": rasm(
    chiziq(
      M,
      "M12 43V9C12 6.8 13.8 5 16 5H32C34.2 5 36 6.8 36 9V43M5 43H43M20.5 43V37A3.5 3.5 0 0 1 27.5 37V43",
      3.2,
    ) +
      [12, 19, 26].map((y) => quti(M, 17, y, 4.6, 4, 0.8) + quti(M, 26.4, y, 4.6, 4, 0.8)).join("") +
      quti(M, 5.5, 28, 3.2, 6, 0.8) +
      quti(M, 39.3, 28, 3.2, 6, 0.8),
  ),
  "weight.scale.reference": rasm(
    otish("scale", 1, 1, [
      [0, P.muvaffaqiyat, 0.86],
      [1, P.muvaffaqiyat],
    ]) +
      quti("url(#scale)", 3, 3, 42, 42, 11) +
      chiziq(OQ, "M11.5 15C18 8.5 30 8.5 36.5 15M24 10.5V17", 3.2) +
      nuqta(OQ, 24, 28.5, 11) +
      chiziq(P.muvaffaqiyat, "M24 29L29 23", 3.4) +
      nuqta(P.muvaffaqiyat, 24, 29, 2.8),
  ),
};
