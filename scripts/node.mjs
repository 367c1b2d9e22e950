// Runs before anything else and on any Node, so only old syntax stands here and in the files that import it.
var v = process.versions.node.split(".").map(Number);

/** What the tools accept; "engines" in package.json says the same. */
var yetarli =
  (v[0] === 20 && (v[1] > 19 || (v[1] === 19 && v[2] >= 4))) ||
  (v[0] === 22 && v[1] >= 13) ||
  (v[0] === 24 && v[1] >= 3) ||
  v[0] > 24;

export function nodeYetarlimi() {
  if (yetarli) return true;
  console.error(
    "Node 24.3 or newer is needed, or 22 from 22.13, or 20 from 20.19.4; this is " +
      process.versions.node +
      ". See https://nodejs.org",
  );
  process.exitCode = 1;
  return false;
}
