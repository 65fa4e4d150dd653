import { isDeepStrictEqual } from 'node:util';
import { isCalled } from '../../names/isCalled.ts';
import { toUsualName } from '../../names/usualNames.ts';
import { type Entry, has } from '../Entry.ts';
import { isShare } from './changeSets.ts';
import { listEntries, type Week } from './Week.ts';

const VARIED = /^(?:close[\s-]grip|paused?|pin|tempo|deficit|spoto|power|hang)\s+|\s+pulls?$/gi;
const CLEAN = /^clean$/i;

/** "Close grip bench @ 65%" is a share of what the bench is, and "clean pull @ 95%" one of the clean and jerk. */
export function shareMaxes(weeks: readonly Week[]) {
  const entries = weeks.flatMap(({ sessions }) => listEntries(sessions));
  for (const entry of entries) {
    const name = entry.exerciseName.replaceAll(VARIED, '').replace(CLEAN, 'clean and jerk');
    if (!entry.sets.some(isShare) || entry.trainingMaxKg || name === entry.exerciseName) continue;
    const lift = entries.find(
      (one) => one.trainingMaxKg && isCalled(one.exerciseName, toUsualName(name) ?? name),
    );
    if (lift?.trainingMaxKg) entry.trainingMaxKg = lift.trainingMaxKg;
  }
}

const isLoaded = ({ sets }: Entry) => sets.some((set) => has(set, 'WEIGHT'));
/** What is done, and how often */
const toWork = ({ exerciseName, sets }: Entry) => [
  exerciseName.toLowerCase(),
  sets.map(({ target }) => Object.entries(target).filter(([key]) => !key.startsWith('WEIGHT'))),
];

/** "Squat 5x5 60 kg" on one day is as heavy on the others, where "squat 5x5" stands without its weight. */
export function fillWeights({ sessions }: Week) {
  const loaded = listEntries(sessions).filter(isLoaded);
  for (const { entries } of sessions)
    for (const entry of entries.filter((one) => !isLoaded(one))) {
      const same = loaded.find((one) => isDeepStrictEqual(toWork(one), toWork(entry)));
      if (same && !entries.includes(same)) entry.sets = structuredClone(same.sets);
    }
}
