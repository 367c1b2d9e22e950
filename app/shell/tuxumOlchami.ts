export const TUXUM = { qatorH: 88 };
