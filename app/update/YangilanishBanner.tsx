export function YangilanishBanner() {
  return null;
}
