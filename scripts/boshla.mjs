// npm start: the app and the sample server on one local address.
import { nodeYetarlimi } from "./node.mjs";

if (nodeYetarlimi()) import("./namuna.mjs");
