export function ParolMajburiy() {
  return null;
}
