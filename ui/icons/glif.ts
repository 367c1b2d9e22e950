import type { MaterialCommunityIcons } from "@expo/vector-icons";
import type { ComponentProps } from "react";

/** A glyph of the icon font, such as "chevron-right"; pictures of the app's own set are IkonkaId. */
export type GlifNomi = ComponentProps<typeof MaterialCommunityIcons>["name"];
