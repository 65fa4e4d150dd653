import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { useEffect, useState } from 'react';
import { findHere } from '#/lib/places/findHere';

/** Where the person was when a map first wanted to know. Null until that is found. */
export function useHere(isWanted = true): LngLat | null {
  const [here, setHere] = useState<LngLat | null>(null);
  useEffect(() => {
    if (isWanted) findHere().then(setHere, () => undefined); // the map shows the world
  }, [isWanted]);
  return here;
}
