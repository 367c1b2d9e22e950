import type { Klaviatura } from "./turlar";

export const klaviatura: Klaviatura = {
  tingla: () => () => {},
  yashir: () => {},
};
