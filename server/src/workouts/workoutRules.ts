import { findBasis } from '@corvanta/shared/src/workout/joining/findBasis';
import { joinWorkouts } from '@corvanta/shared/src/workout/joining/joinWorkouts';
import { isActiveLog } from '@corvanta/shared/src/workout/log/logTimer';
import { readWorkout } from '@corvanta/shared/src/workout/readWorkout';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import type { ServerContext } from '../context.ts';
import type { TableRules } from '../sync/TableRules.ts';
import { openServerFields, withoutServerFields } from './serverFields.ts';

export const workoutRules: TableRules<ServerContext> = {
  clean: withoutServerFields,
  open: (context) => {
    const withServerFields = openServerFields(context);
    return { describe: (row) => ({ payloadJson: withServerFields(row) }) };
  },

  /** Somebody goes on with a workout on the tablet that the phone still shows. */
  namesBasis: true,
  findBasis: (versions, sent) => findBasis(versions.map(readWorkout), readWorkout(sent)),
  joinWithPast: (before, stored, sent) =>
    joinWorkouts(
      before ? readWorkout(before) : null,
      readWorkout(stored as object),
      readWorkout(sent as object),
    ),

  /** An open workout in whose place another was begun. If it was finished meanwhile, nobody loses what they trained. */
  staysDeleted(deleted, sent, readOthers) {
    if (!isActiveLog(sent) || (deleted as Workout).workoutLogEndedAt) return false;
    const begunAt = beginningOf(sent);
    return readOthers().some((other: Workout) => other.workoutType === 'Log' && beginningOf(other) > begunAt);
  },

  /** Whoever threw away an open workout didn't mean the one that was finished on another device. */
  outlivesDeletion: (stored, { version, record }) => {
    const { workoutType, workoutLogEndedAt } = stored as Workout;
    if (workoutType !== 'Log' || !workoutLogEndedAt) return false;
    return record ? !(record as Workout).workoutLogEndedAt : version < Date.parse(workoutLogEndedAt);
  },
};

const beginningOf = ({ workoutLogStartedAt, createdAt }: Workout) =>
  Date.parse(workoutLogStartedAt ?? createdAt ?? ''); // no comparison holds for an unknown one
