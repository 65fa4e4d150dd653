import type { LngLat } from '@corvanta/shared/src/geo/geoJson';
import { useEffect, useState } from 'react';
import { findHere } from '../location/findHere';

/** Where the person was when the screen opened. Null until that is known. */
export function useHere(): LngLat | null {
  const [here, setHere] = useState<LngLat | null>(null);
  useEffect(() => {
    findHere().then(setHere, () => undefined); // the map shows the world
  }, []);
  return here;
}
