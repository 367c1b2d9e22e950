import type { PanResponderCallbacks } from "react-native";
import { engYaqinIndeks, gorizontalSurishmi, TEGISH_CHEGARA } from "./tanlov";

interface Sozlama {
  /** x of the first and of the last day. */
  chap: number;
  ong: number;
  n: number;
  onTanla: (i: number) => void;
}

/** A press on the chart picks the day under it; any drag may take the touch away. */
export function tegishSozlamasi({ chap, ong, n, onTanla }: Sozlama): PanResponderCallbacks {
  let boshX = 0;
  return {
    onStartShouldSetPanResponder: () => n > 0,
    onPanResponderGrant: (hodisa) => {
      boshX = hodisa.nativeEvent.locationX;
    },
    onPanResponderRelease: (_, { dx, dy }) => {
      if (Math.abs(dx) < TEGISH_CHEGARA && Math.abs(dy) < TEGISH_CHEGARA) {
        onTanla(engYaqinIndeks(boshX, chap, ong, n));
      }
    },
    onPanResponderTerminationRequest: () => true,
    onShouldBlockNativeResponder: () => false,
  };
}

/** A sideways drag goes from day to day and keeps the touch to its end; up and down the page scrolls. */
export function surishSozlamasi({ chap, ong, n, onTanla }: Sozlama): PanResponderCallbacks {
  let boshX = 0;
  const tanla = (dx: number) => onTanla(engYaqinIndeks(boshX + dx, chap, ong, n));
  const surishmi: PanResponderCallbacks["onMoveShouldSetPanResponder"] = (_, { dx, dy }) =>
    n > 0 && gorizontalSurishmi(dx, dy);
  return {
    onStartShouldSetPanResponder: () => false,
    onMoveShouldSetPanResponder: surishmi,
    onMoveShouldSetPanResponderCapture: surishmi,
    onPanResponderGrant: (hodisa, { dx }) => {
      boshX = hodisa.nativeEvent.locationX - dx;
      tanla(dx);
    },
    onPanResponderMove: (_, { dx }) => tanla(dx),
    onPanResponderTerminationRequest: () => false,
    onShouldBlockNativeResponder: () => true,
  };
}
