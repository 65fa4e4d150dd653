import { findBasis } from '@corvanta/shared/src/training/workout/joining/findBasis';
import { joinWorkouts } from '@corvanta/shared/src/training/workout/joining/joinWorkouts';
import { hasMoreDone } from '@corvanta/shared/src/training/workout/log/loggedProgress';
import { finishLog, isActiveLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { ServerContext } from '../../context.ts';
import type { TableRules } from '../../sync/TableRules.ts';
import { openServerFields, withoutServerFields } from './serverFields.ts';

export const workoutRules: TableRules<ServerContext> = {
  clean: withoutServerFields,
  // Thousands of sets.
  mostCharacters: 1_000_000,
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

  /** An open workout in whose place another was begun. Nobody loses what they have trained meanwhile. */
  staysDeleted: (deleted, sent, readOthers) =>
    isActiveLog(sent) &&
    !(deleted as Workout).workoutLogEndedAt &&
    !hasMoreDone(readWorkout(sent), readWorkout(deleted)) &&
    isFollowed(sent, readOthers()),

  /** The other workout is the open one by now. Nobody was asked who may see this one. */
  comesBackAs: (_deleted, sent: Workout, readOthers) =>
    isActiveLog(sent) && isFollowed(sent, readOthers())
      ? { ...finishLog(sent, Date.parse(sent.updatedAt ?? '') || beginningOf(sent)), showInFeed: false }
      : sent,

  /** Whoever threw away an open workout didn't mean what was done or finished on another device. */
  outlivesDeletion: (stored, { version, record }) => {
    const { workoutType, workoutLogEndedAt } = stored as Workout;
    if (workoutType !== 'Log') return false;
    if (!workoutLogEndedAt)
      return record !== undefined && hasMoreDone(readWorkout(stored as object), readWorkout(record));
    return record ? !(record as Workout).workoutLogEndedAt : version < Date.parse(workoutLogEndedAt);
  },
};

const isFollowed = (log: Workout, others: readonly Workout[]) =>
  others.some((other) => other.workoutType === 'Log' && beginningOf(other) > beginningOf(log));

const beginningOf = ({ workoutLogStartedAt, createdAt }: Workout) =>
  Date.parse(workoutLogStartedAt ?? createdAt ?? ''); // no comparison holds for an unknown one
