/*
 * Checks the title and wording chosen for different outcomes of a deletion, in English. The counts
 * cover the singular, a number with a thousands separator, and zero.
 */
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { deletionSummary } from './deletionSummary';

// The last column is only a part of the description, so a row can name just the words that its
// flags decide.
test.each([
  [1, true, true, false, 'Your Garmin data is gone', 'We deleted 1 Garmin activity and everything else'],
  [1200, false, true, true, 'Finishing your deletion', 'We deleted 1,200 Garmin activities and stopped'],
  [
    0,
    false,
    false,
    false,
    'Almost there',
    "We deleted 0 Garmin activities, but couldn't finish removing the sleep and health data Garmin sent us and disconnecting Garmin.",
  ],
  [2, true, false, false, 'Almost there', "couldn't finish disconnecting Garmin."],
])(
  '%i activities, data gone: %s, disconnected: %s, still running: %s',
  (deletedActivities, platformDataDeleted, disconnected, platformPurgePending, title, words) => {
    const summary = deletionSummary({
      deletedActivities,
      platformDataDeleted,
      disconnected,
      platformPurgePending,
    });
    // The title has to match in full, the description only has to contain the words.
    expect(inEnglish(summary.title)).toBe(title);
    expect(inEnglish(summary.description)).toContain(words);
  },
);
