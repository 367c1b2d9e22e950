/** The queue didn't take a record; the message is for the user. Nothing of it is on the device. */
export class NavbatRadXato extends Error {
  override readonly name = "NavbatRadXato";
}

/** The phone couldn't write a new record down, mostly for want of room. The form may send it again. */
export class NavbatDiskXato extends Error {
  override readonly name = "NavbatDiskXato";
  constructor(cause: unknown) {
    super("telefon xotirasiga yozib boʻlmadi", { cause });
  }
}
