export function KontekstVaraqUyasi() {
  return null;
}
