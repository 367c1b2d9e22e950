/** Runs each work when the one before has ended, whether it succeeded or not. */
export function zanjirYarat(): <T>(ish: () => Promise<T>) => Promise<T> {
  let oxiri: Promise<unknown> = Promise.resolve();
  return (ish) => {
    const natija = oxiri.then(ish);
    oxiri = natija.catch(() => {});
    return natija;
  };
}
