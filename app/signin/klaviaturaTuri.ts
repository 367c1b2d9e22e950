/** One field takes a login or a phone number: the keyboard follows what is typed. */
export const klaviaturaTuri = (login: string): "phone-pad" | "default" =>
  /^[\d +()-]+$/.test(login) ? "phone-pad" : "default";
