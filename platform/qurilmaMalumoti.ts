import * as Application from "expo-application";
import Constants, { ExecutionEnvironment } from "expo-constants";
import * as Device from "expo-device";
import { Platform } from "react-native";
import type { QurilmaMalumoti } from "./turlar";

export const qurilmaMalumoti: QurilmaMalumoti = {
  os: Platform.OS === "ios" ? "ios" : "android",
  konstantalar: { Brand: Device.brand, Manufacturer: Device.manufacturer, Model: Device.modelName },
  osVersiya: Device.osVersion,
  userAgent: null,
  ilovaVersiya: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? null,
  versiyaKodi: Application.nativeBuildVersion,
  paket: Application.applicationId,
  xostda: Constants.executionEnvironment === ExecutionEnvironment.StoreClient,
};
