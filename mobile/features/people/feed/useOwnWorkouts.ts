import { useMemo } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';

/** What the device has beyond these is long on the server. */
const MOST = 20;

const observe = () =>
  optional.observeLocalWorkoutsDetailed({
    includeTemplates: false,
    onlyCompleted: true,
    sortBy: 'workoutLogEndedAt',
    limit: MOST,
  });

/** What the person has finished last, also what hasn't been sent yet. Undefined until it is read. */
export const useOwnWorkouts = () => useLive(useMemo(() => observe(), [])).value;
