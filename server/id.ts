/*
 * Makes ids as random UUIDs, so no counter is kept.
 */
import { randomUUID } from "node:crypto";

export const yangiId = () => randomUUID();
