import { useEffect, useState } from 'react';
import { type ExerciseRecency, getRecencyFilterAvailability } from '#/db/exercises/exerciseRecency';
import {
  loadDududaruFilterMetadataCache,
  saveDududaruFilterMetadataCache,
} from '../catalogue/catalogueCaches';

type Availability = Record<ExerciseRecency, boolean>;

/** Whether anything is new or changed: as it was known last, so that the filters stand still, and then as it is. */
export function useRecencyAvailability(): Availability | undefined {
  const [availability, setAvailability] = useState<Availability>();
  useEffect(() => {
    let isWanted = true;
    void loadDududaruFilterMetadataCache<{ recency?: Availability }>().then((cached) => {
      if (isWanted) setAvailability((now) => now ?? cached?.recency);
    });
    getRecencyFilterAvailability().then(
      (recency) => {
        if (isWanted) setAvailability(recency);
        void saveDududaruFilterMetadataCache({ recency });
      },
      () => {}, // no filters, then
    );
    return () => {
      isWanted = false;
    };
  }, []);
  return availability;
}
