/*
 * Renders the kit's next-step page with a title and a single line.
 */
import { KeyingiBosqich } from "@/ui/kit/KeyingiBosqich";

export default function Bolim() {
  return <KeyingiBosqich sarlavha="Pul oqimi" bandlar={["Koʻrish uchun ruxsat yoʻq"]} />;
}
