import * as Location from "expo-location";
import type { Joylashuv, JoylashuvRuxsati, Nuqta } from "./turlar";

const ruxsat = (r: Location.LocationPermissionResponse): JoylashuvRuxsati => ({
  berilgan: r.granted,
  qaytaSorasa: r.canAskAgain,
});
const nuqta = ({ coords }: Location.LocationObject): Nuqta => ({
  lat: coords.latitude,
  lng: coords.longitude,
  aniqlik: coords.accuracy,
});

export const joylashuv: Joylashuv = {
  ruxsat: async () => ruxsat(await Location.getForegroundPermissionsAsync()),
  sora: async () => ruxsat(await Location.requestForegroundPermissionsAsync()),
  yoqilganmi: () => Location.hasServicesEnabledAsync(),
  hozirgi: async () =>
    nuqta(await Location.getCurrentPositionAsync({ accuracy: Location.LocationAccuracy.Balanced })),
  async oxirgi(engEskiMs) {
    const joy = await Location.getLastKnownPositionAsync({ maxAge: engEskiMs });
    return joy && nuqta(joy);
  },
  async hududlar({ lat, lng }) {
    const manzillar = await Location.reverseGeocodeAsync({ latitude: lat, longitude: lng });
    return manzillar.map((m) => ({ viloyat: m.region, tuman: m.subregion, shahar: m.city }));
  },
};
