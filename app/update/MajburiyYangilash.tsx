export function MajburiyYangilash() {
  return null;
}
