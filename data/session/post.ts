import type { SorovFn } from "../net/sorov";

/** A POST of the session's own: no farm, no idempotency key, and the token only when it is given. */
export type PostFn = (yol: string, s: { token?: string; tana?: unknown }) => Promise<unknown>;

export const postFnYarat =
  (sorov: SorovFn): PostFn =>
  (yol, { token, tana }) =>
    sorov("POST", yol, { token, tana });
