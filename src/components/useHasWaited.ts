import {useEffect, useState} from 'react';

/** Turns true so many milliseconds after the first drawing: what mostly comes sooner needs no sign of waiting. */
export function useHasWaited(milliseconds: number) {
  const [hasWaited, setWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return hasWaited;
}
