/*
 * Shows and schedules notifications through expo-notifications and turns its permission and
 * response objects into the app's own types. `tayyorla` sets up the handler, channel and optional
 * category that later notifications refer to by id. Taps arrive by two ways, the live listener and
 * the stored last response, and both pass through `javobOqi`.
 */
import * as Application from "expo-application";
import * as Notifications from "expo-notifications";
import { Linking } from "react-native";
import type { Bildirishnoma, BildirishnomaJavobi, Bildirishnomalar, BildirishnomaRuxsati } from "./turlar";

function holat(r: Notifications.NotificationPermissionsStatus): BildirishnomaRuxsati {
  return { berilgan: r.granted, qaytaSorashMumkin: r.canAskAgain, soralmagan: r.status === "undetermined" };
}

/** Null for a pushed message: this app gets none, so another one has made it up to fake a tap on a reminder. */
function javobOqi(j: Notifications.NotificationResponse): BildirishnomaJavobi | null {
  const { date, request } = j.notification;
  // A trigger may be null or carry no type, hence both checks before the comparison.
  if (request.trigger && "type" in request.trigger && request.trigger.type === "push") return null;
  return { amal: j.actionIdentifier, id: request.identifier, yuk: request.content.data ?? {}, vaqt: date };
}

/**
 * Without a `toifa` the spread adds nothing, so the category key is absent rather than undefined.
 */
const mazmun = (b: Omit<Bildirishnoma, "id">): Notifications.NotificationContentInput => ({
  title: b.sarlavha,
  body: b.matn,
  data: b.yuk,
  sound: true,
  ...(b.toifa && { categoryIdentifier: b.toifa }),
});

export const bildirishnoma: Bildirishnomalar = {
  get odatiyAmal() {
    return Notifications.DEFAULT_ACTION_IDENTIFIER;
  },
  async tayyorla({ kanal, toifa }) {
    // Without a handler, a notification that arrives while the app is in the foreground is not
    // shown.
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: false,
      }),
    });
    // Android 8 and later drop a notification whose channel doesn't exist, so this comes before
    // any scheduling. Once the channel exists, its importance belongs to the user and a repeated
    // call can't raise it.
    await Notifications.setNotificationChannelAsync(kanal.id, {
      name: kanal.nom,
      importance: Notifications.AndroidImportance.HIGH,
    });
    if (!toifa) return;
    await Notifications.setNotificationCategoryAsync(
      toifa.id,
      toifa.amallar.map((a) => ({
        identifier: a.id,
        buttonTitle: a.nom,
        options: { opensAppToForeground: true },
      })),
    );
  },
  ruxsat: async () => holat(await Notifications.getPermissionsAsync()),
  sora: async () => holat(await Notifications.requestPermissionsAsync()),
  async rejala(b, vaqtMs) {
    // The caller's id becomes the identifier, the same one that `idlar` lists and `bekor` takes.
    await Notifications.scheduleNotificationAsync({
      identifier: b.id,
      content: mazmun(b),
      trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date: vaqtMs, channelId: b.kanal },
    });
  },
  async darhol(b) {
    // A trigger with only a channel means at once; no identifier is passed, so the library makes
    // one.
    await Notifications.scheduleNotificationAsync({ content: mazmun(b), trigger: { channelId: b.kanal } });
  },
  idlar: async () => (await Notifications.getAllScheduledNotificationsAsync()).map((n) => n.identifier),
  bekor: (id) => Notifications.cancelScheduledNotificationAsync(id),
  yop: (id) => Notifications.dismissNotificationAsync(id),
  tingla(ish) {
    const obuna = Notifications.addNotificationResponseReceivedListener((j) => {
      const javob = javobOqi(j);
      if (javob) ish(javob);
    });
    return () => obuna.remove();
  },
  async oxirgi() {
    const j = Notifications.getLastNotificationResponse();
    // Null both when there was no response and when `javobOqi` rejects it.
    return j && javobOqi(j);
  },
  oxirginiTozala: async () => Notifications.clearLastNotificationResponse(),
  async sozlama() {
    // If the notification settings screen can't be opened, the app's general settings page is
    // opened instead.
    try {
      await Linking.sendIntent("android.settings.APP_NOTIFICATION_SETTINGS", [
        { key: "android.provider.extra.APP_PACKAGE", value: Application.applicationId ?? "" },
      ]);
    } catch {
      await Linking.openSettings();
    }
  },
};
