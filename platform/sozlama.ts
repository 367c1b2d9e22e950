/** The build setting that holds the server's address; messages name it. */
export const SERVER_SOZLAMASI = "EXPO_PUBLIC_API_MANZIL";

export interface Sozlama {
  /** The server's address without "/api/v1", as the build was given it: unchecked, or null. */
  apiManzil: string | null;
  /** This build is made for the sample server, which speaks plain http; release builds never set it. */
  namunaServer: boolean;
  /** The product's web site, where the privacy page stands. */
  saytManzil: string | null;
}

// The bundler puts the values in only where the names stand written out like this.
export const sozlama: Sozlama = {
  apiManzil: process.env.EXPO_PUBLIC_API_MANZIL || null,
  namunaServer: process.env.EXPO_PUBLIC_NAMUNA === "1",
  saytManzil: process.env.EXPO_PUBLIC_SAYT_MANZIL || null,
};
