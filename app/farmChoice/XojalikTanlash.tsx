export function XojalikTanlash() {
  return null;
}
