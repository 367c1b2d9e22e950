import { useCallback, useEffect, useRef } from "react";

/** Tells at any later time whether the page that asked is still on screen. */
export function useTurganmi(): () => boolean {
  const turgan = useRef(true);
  useEffect(() => {
    turgan.current = true;
    return () => {
      turgan.current = false;
    };
  }, []);
  return useCallback(() => turgan.current, []);
}
