// npm test: types, lint, logic tests and browser tests.
import { nodeYetarlimi } from "./node.mjs";

if (nodeYetarlimi()) import("./sinovlar.mjs");
