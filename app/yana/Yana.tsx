export function Yana() {
  return null;
}
