// Runs before anything else and on any Node, so only old syntax stands here and in the files that import it.
var ENG_KAM = [20, 19];

export function nodeYetarlimi() {
  var v = process.versions.node.split(".").map(Number);
  if (v[0] > ENG_KAM[0] || (v[0] === ENG_KAM[0] && v[1] >= ENG_KAM[1])) return true;
  console.error(
    "Node " +
      ENG_KAM.join(".") +
      " or newer is needed; this is " +
      process.versions.node +
      ". See https://nodejs.org",
  );
  process.exitCode = 1;
  return false;
}
