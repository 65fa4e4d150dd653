import { statSync } from 'node:fs';
import {
  buildFinishAnnouncement,
  buildPauseAnnouncement,
  buildResumeAnnouncement,
  buildSplitAnnouncement,
  buildStartAnnouncement,
  durationWords,
  runCoachDurationPhraseKeys,
  runCoachRecorderKeys,
} from '@corvanta/shared/src/activity/recording/runAnnouncements';
import {
  RUN_COACH_PROFILE,
  RUN_COACH_SCRIPTS,
} from '@corvanta/shared/src/activity/run-plans/runCoachScripts';
import { expect, test } from 'vitest';
import { RUN_COACH_CLIPS } from './runCoachClips.table';

test('everything that is said in a run has its clip', () => {
  const figures = { elapsedSec: 3 * 3600 + 59 * 60 + 17, avgPaceSecPerKm: 341, avgSpeedKmh: 27.4 };
  const said = (['metric', 'imperial'] as const).flatMap((units) =>
    (['pace', 'speed'] as const).flatMap((metric) => [
      ...Array.from({ length: 120 }, (_value, splitIndex) =>
        buildSplitAnnouncement({ ...figures, units, metric, splitIndex }),
      ),
      buildFinishAnnouncement({ ...figures, units, metric, distanceM: 987_600 }),
    ]),
  );
  const others = [
    durationWords(3661),
    buildStartAnnouncement(),
    buildPauseAnnouncement(true),
    buildPauseAnnouncement(false),
    buildResumeAnnouncement(),
  ];
  const keys = [
    ...Object.keys(RUN_COACH_SCRIPTS),
    ...[...said, ...others].flatMap(runCoachRecorderKeys),
    ...Array.from({ length: 90 }, (_value, minutes) => runCoachDurationPhraseKeys(minutes * 60)).flat(),
  ];
  expect(durationWords(3661)).toEqual([1, 'hour', 1, 'minute', 1, 'second']);
  expect([...new Set(keys)].filter((key) => !(key in RUN_COACH_CLIPS))).toEqual([]);
  // A clip of another size is never taken for whole.
  const sizes = Object.keys(RUN_COACH_CLIPS).map((key) => [
    key,
    statSync(`content/media/run-coach/${RUN_COACH_PROFILE.version}/${key}.m4a`).size,
  ]);
  expect(Object.fromEntries(sizes)).toEqual(RUN_COACH_CLIPS);
});
