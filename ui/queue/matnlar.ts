/** A record that the server refused: nothing sends it again by itself. */
export const NAVBAT_XATO_MATNI = "Xato bor — ochib, hal qiling (daftarda YOʻQ)";
