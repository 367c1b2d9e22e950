// Holds the order of the folders, and what files may be called. `npm run check` runs it.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, posix } from "node:path";
import { fileURLToPath } from "node:url";

/**
 * From top to bottom: a file imports from its own folder, from others on its line and from the lines below.
 * "ui/*" are the folders of ui/ without a line of their own.
 */
const QATLAMLAR = [
  ["server", "assets/sources"],
  ["app"],
  ["screens/*"],
  ["ui/gallery"],
  ["ui/*"],
  ["ui/forms"],
  ["ui/page"],
  ["ui/toast", "ui/kit"],
  ["ui/egg", "ui/queue"],
  ["ui/icons", "ui/nav"],
  ["ui/keyboard"],
  ["ui/theme"],
  ["data", "queue"],
  ["access"],
  ["domain"],
  ["platform"],
  ["modules", "assets"],
];

/** What the order alone would allow. */
const TAQIQLAR = [
  {
    kim: /^server\//,
    nima: /^(app|screens|ui|queue|platform)\//,
    sabab: "the sample server knows the rules and the answers' types",
  },
  {
    kim: /^queue\//,
    nima: /^data\/(session|tasks|cache)\//,
    sabab: "the queue gets the request function handed in",
  },
  {
    kim: /^(access|domain)\//,
    nima: /^(platform\/|react$|react-native$)/,
    sabab: "pure rules know no device and no screen",
  },
  {
    kim: /^(?!platform\/)/,
    nima: /^(expo-|@react-native-community\/)/,
    sabab: "services of the device are reached through platform/",
  },
];

const ILDIZ = join(dirname(fileURLToPath(import.meta.url)), "..");
const PAPKALAR = [...new Set(QATLAMLAR.flat().map((q) => q.split("/")[0]))];

/** Tests, tools and the fakes import what they like, and nothing else imports them: they stand above all. */
const ENG_TEPA = -1;

function qatlam(yol) {
  const [ildiz, papka] = yol.split("/");
  if (!papka) return QATLAMLAR.length; // such as app.json
  const joylar = [`${ildiz}/${papka}`, `${ildiz}/*`, ildiz].map((nom) =>
    QATLAMLAR.findIndex((qator) => qator.includes(nom)),
  );
  return joylar.find((joy) => joy >= 0) ?? ENG_TEPA;
}

const soha = (yol) => yol.match(/^screens\/([^/]+)\//)?.[1];

function sabab(fayl, nima, ichki) {
  const taqiq = TAQIQLAR.find((t) => t.kim.test(fayl) && t.nima.test(nima));
  if (taqiq) return taqiq.sabab;
  if (!ichki) return null;
  if (qatlam(nima) < qatlam(fayl)) return "it stands higher";
  if (soha(fayl) && soha(nima) && soha(fayl) !== soha(nima))
    return "an area opens another's pages by their routes";
  return null;
}

const IMPORT = /(?:\bfrom|\bimport|\bimport\(|\brequire\()\s*"([^"]+)"/g;

function tekshir(fayl) {
  const importlar = [...readFileSync(join(ILDIZ, fayl), "utf8").matchAll(IMPORT)];
  return importlar.flatMap(([, nom]) => {
    const nisbiy = nom.startsWith(".");
    const nima = nisbiy ? posix.join(posix.dirname(fayl), nom) : nom.replace(/^@\//, "");
    const nega = sabab(fayl, nima, nisbiy || nom.startsWith("@/"));
    return nega ? [`${fayl} imports ${nima}: ${nega}`] : [];
  });
}

/** By their names without capitals. */
const nomlar = new Map();

/** An import names no ending, so a disk that doesn't tell capitals apart would give it either of two such files. */
function boshHarfi(fayl) {
  const nom = fayl.replace(/(\.(web|memory))?\.tsx?$/, "");
  const oldingi = nomlar.get(nom.toLowerCase()) ?? nom;
  nomlar.set(nom.toLowerCase(), oldingi);
  return oldingi === nom ? [] : [`${oldingi} and ${nom} differ only in capitals`];
}

const topilgan = PAPKALAR.flatMap((papka) =>
  readdirSync(join(ILDIZ, papka), { recursive: true })
    .map((nom) => posix.join(papka, nom.replaceAll("\\", "/")))
    .filter((fayl) => /\.tsx?$/.test(fayl) && !/\.test\.tsx?$/.test(fayl)),
).flatMap((fayl) => [...tekshir(fayl), ...boshHarfi(fayl)]);

if (topilgan.length > 0) {
  console.error(`Against scripts/qatlamlar.mjs:\n${topilgan.join("\n")}`);
  process.exit(1);
}
