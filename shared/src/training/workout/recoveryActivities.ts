import { inEnglish, type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { joinNames } from '../../text/joinNames.ts';

/** What people do to recover, before, between and after their exercises. */
export interface RecoveryActivity {
  /** Its id in the catalogue of activities. */
  activityId: string;
  label: Phrase;
}

/** Stands for whatever has no name of its own here, such as one that a later version of the app has added. */
export const RECOVERY_FALLBACK_ACTIVITY_ID = 'preparationAndRecovery';

/** In the order in which they are offered. */
export const RECOVERY_ACTIVITIES: readonly RecoveryActivity[] = [
  { activityId: 'sauna', label: phrase('Sauna') },
  { activityId: 'steam_room', label: phrase('Steam Room') },
  { activityId: 'cold_plunge', label: phrase('Cold Plunge') },
  { activityId: 'cold_shower', label: phrase('Cold Shower') },
  { activityId: 'flexibility', label: phrase('Stretching') },
  { activityId: 'cooldown', label: phrase('Cool-Down') },
  { activityId: 'mind_and_body', label: phrase('Breathing') },
  { activityId: RECOVERY_FALLBACK_ACTIVITY_ID, label: phrase('Recovery') },
];

/** A workout holds them beside its exercises, under codes such as "_RECOVERY_SAUNA". */
const PREFIX = '_RECOVERY_';

export const recoveryCode = ({ activityId }: RecoveryActivity) => PREFIX + activityId.toUpperCase();

const byCode = new Map(RECOVERY_ACTIVITIES.map((activity) => [recoveryCode(activity), activity]));

type Coded = Pick<WorkoutDataEntry, 'exerciseCode'>;

export const isRecoveryWorkoutData = ({ exerciseCode = '' }: Coded) =>
  exerciseCode.toUpperCase().startsWith(PREFIX);

export const resolveRecoveryActivity = (entry: Coded): RecoveryActivity | null =>
  isRecoveryWorkoutData(entry)
    ? (byCode.get(entry.exerciseCode?.toUpperCase() ?? '') ?? RECOVERY_ACTIVITIES.at(-1) ?? null)
    : null;

/** What the recoveries of a workout are called together, such as "Sauna & Cold Plunge". */
export function nameRecoveries(entries: readonly Coded[], t: Translate = inEnglish): string | null {
  const labels = entries.flatMap((entry) => resolveRecoveryActivity(entry)?.label ?? []);
  return (
    joinNames(
      [...new Set(labels)].map((label) => t(label)),
      '&',
    ) || null
  );
}
