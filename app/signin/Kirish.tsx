export function Kirish() {
  return null;
}
