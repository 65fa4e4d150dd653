/*
 * Turns the outcome of a deletion into a title and a description. The cases are tried in order:
 * all done, the rest still being removed, and unfinished so that the person should try again. The
 * results are phrases, and the smaller ones are nested in the larger.
 */
import type { GarminDeletion } from '@corvanta/shared/src/health/GarminStatus';
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { amountText } from '@corvanta/shared/src/units/numberText';

/** What a person is told once they have deleted their data. */
export function deletionSummary({
  deletedActivities,
  platformDataDeleted,
  disconnected,
  platformPurgePending,
}: GarminDeletion): { title: Phrase; description: Phrase } {
  // Only exactly 1 takes the singular, so 0 reads “0 Garmin activities” and 1200 reads “1,200
  // Garmin activities” in English.
  const activities =
    deletedActivities === 1
      ? phrase('1 Garmin activity')
      : phrase('{count} Garmin activities', { count: amountText(deletedActivities) });
  // Comes before the pending check, so a deletion that is complete reads as done whatever that
  // flag says.
  if (platformDataDeleted && disconnected) {
    return {
      title: phrase('Your Garmin data is gone'),
      description: phrase(
        'We deleted {activities} and everything else Garmin sent us, and disconnected Garmin. Reconnect any time to start fresh.',
        { activities },
      ),
    };
  }
  if (platformPurgePending) {
    return {
      title: phrase('Finishing your deletion'),
      description: phrase(
        'We deleted {activities} and stopped everything coming in from Garmin. The last of the sleep and health data Garmin sent us is being removed now. It finishes on its own, usually within a few minutes.',
        { activities },
      ),
    };
  }
  return {
    title: phrase('Almost there'),
    description: phrase(
      "We deleted {activities}, but couldn't finish {unfinished}. Give it another try in a minute and we'll pick up the rest.",
      { activities, unfinished: unfinishedPart(platformDataDeleted, disconnected) },
    ),
  };
}

/**
 * Called only when at least one of the two is false. If the data is gone, what remains must
 * therefore be the disconnecting.
 */
function unfinishedPart(platformDataDeleted: boolean, disconnected: boolean): Phrase {
  if (platformDataDeleted) return phrase('disconnecting Garmin');
  return disconnected
    ? phrase('removing the sleep and health data Garmin sent us')
    : phrase('removing the sleep and health data Garmin sent us and disconnecting Garmin');
}
