import type { ValueSetTable } from './valueSet.ts';

export const gymScheduleValues = {
  gymSquadLocationStateEnum: ['NONE', 'PENDING', 'HELD', 'HELD_NO_SQUAD', 'HELD_OTHER_SQUAD'],
} satisfies ValueSetTable;
