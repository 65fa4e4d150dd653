import { getCoachingProgramTimeOff } from '@corvanta/shared/src/api/client/getCoachingProgramTimeOff.generated';
import { programTimeOffDateKey } from '@corvanta/shared/src/training/programs/programTimeOff';
import { savedTimeOffToday } from '@corvanta/shared/src/training/programs/timeOffEditing';
import { getCoachingProgramTimeOffQueryKey } from '#/lib/api/hooks/useGetCoachingProgramTimeOff.generated';
import { useCoachingQuery } from '../../data/useCoachingQuery';

/** The breaks of a client's program, as they are stored. */
export const useSavedTimeOff = (clientId: string, programId: string, shouldFetch: boolean) =>
  useCoachingQuery(
    getCoachingProgramTimeOffQueryKey(clientId, programId),
    () => getCoachingProgramTimeOff(clientId, programId),
    { shouldFetch: shouldFetch && programId !== '' },
  );

/** The break in force today where the client is, whatever is being edited. */
export function useProgramTimeOffToday(clientId: string, programId: string) {
  const saved = useSavedTimeOff(clientId, programId, true).data?.data;
  return savedTimeOffToday(saved, saved && programTimeOffDateKey(saved));
}
