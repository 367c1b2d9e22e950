/** The queue didn't take a record; the message is for the user. Nothing of it is on the device. */
export class NavbatRadXato extends Error {
  override readonly name = "NavbatRadXato";
}
