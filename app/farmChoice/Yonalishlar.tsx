export function Yonalishlar() {
  return null;
}
