import type kodlar from "@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json";

/** A glyph of the icon font, such as "chevron-right"; pictures of the app's own set are IkonkaId. */
export type GlifNomi = keyof typeof kodlar;
