import { type FindPeopleRecord, pendingRecord } from '@corvanta/shared/src/people/friendSuggestions';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

function readRecord(stored: unknown): FindPeopleRecord | null {
  if (!isRecord(stored)) return pendingRecord();
  const { status, step } = stored;
  return {
    status: status === 'done' ? 'done' : 'pending',
    step: step === 'invite' || step === 'people' ? step : 'gym',
  };
}

/** How far the person has come in finding people. Null until it has been read. */
export const findPeopleRecord = createPersonalStore<FindPeopleRecord | null>(
  null,
  personalJson('find-people', readRecord),
);
