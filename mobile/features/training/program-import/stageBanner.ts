/*
 * Turns the state of an import into the title, detail and icon of one banner. The stage picks the
 * texts; `isWorkout` changes them while matching and finalizing, and a video import takes its
 * detail from its entry through `describeVideo`. The detected name matters only when no work is
 * under way. Nothing is stored, so the banner is as current as the arguments.
 */
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { videoImportStageLabel } from '@corvanta/shared/src/training/workout-import/videoImportStages';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';
import type { IconName } from '#/components/type/Icon';
import type { ImportWork } from './importWork';

interface StageBannerTexts {
  title: Phrase;
  detail: Phrase;
  icon: IconName;
}

/**
 * Shared by 'generating' and the finalizing of a workout, so a move between the two leaves the
 * banner unchanged.
 */
const BUILDING_WORKOUT: StageBannerTexts = {
  title: phrase('Building your workout'),
  detail: phrase('Turning your import into a workout template.'),
  icon: 'barbell-outline',
};

/** What is going on, or what was found in what was pasted. */
export function toStageBanner(work: ImportWork, detected: Phrase | null): StageBannerTexts | null {
  switch (work.stage) {
    case 'detecting':
      return {
        title: phrase('Reading your workout'),
        detail: phrase('Deciding whether this is a program or a workout.'),
        icon: 'scan-outline',
      };
    case 'program-importing':
      return {
        title: phrase('Building your program'),
        detail: phrase('Building import candidates from the source.'),
        icon: 'calendar-outline',
      };
    case 'reviewing':
      return {
        title: phrase('Review import candidates'),
        detail: phrase('Choose the best candidate anywhere the import disagrees.'),
        icon: 'git-compare-outline',
      };
    case 'matching':
      return {
        title: phrase('Match exercises'),
        detail: work.isWorkout
          ? phrase('Choose every exercise that isn’t known before the workout is created.')
          : phrase('Resolve every unmatched exercise before creating the program.'),
        icon: 'swap-horizontal-outline',
      };
    case 'finalizing':
      if (work.isWorkout) return BUILDING_WORKOUT;
      return {
        title: phrase('Creating program'),
        detail: phrase('Applying matches and creating the program draft.'),
        icon: 'checkmark-done-outline',
      };
    case 'generating':
      return BUILDING_WORKOUT;
    case 'video-importing': {
      // Without an entry this is false. The title can already say ready while the detail still
      // counts cutouts.
      const isReady = work.entry?.conversionStatus === 'Completed';
      return {
        title: isReady ? phrase('Workout ready') : phrase('Importing video workout'),
        detail: describeVideo(work.entry),
        icon: 'play-circle-outline',
      };
    }
    // A finished import is treated like an idle one: the banner names the detected source, or is
    // null if there is none.
    case 'idle':
    case 'done':
      return (
        detected && {
          title: phrase('Detected: {source}', { source: detected }),
          detail: phrase('Tap Import to continue.'),
          icon: 'checkmark-circle-outline',
        }
      );
  }
}

function describeVideo(entry: WorkoutUrlImportEntry | null): Phrase {
  if (!entry) return phrase('Starting the import');
  const jobs = entry.thumbnailJobs ?? [];
  // Cutouts are counted only after the conversion is completed and if there are jobs, which also
  // rules out "0 of 0". Until then the worker's stage is named.
  if (entry.conversionStatus !== 'Completed' || jobs.length === 0) {
    return videoImportStageLabel(entry.workerStage);
  }
  // With five jobs of which two are completed, this reads "2 of 5". A job in any other state
  // counts towards the total only.
  const done = jobs.filter(({ state }) => state === 'Completed').length;
  return phrase('{done} of {all} exercise cutouts ready', { done, all: jobs.length });
}
