/*
 * Checks stories from their making to their viewing: which workouts and activities become one, how
 * the device's copy joins the archive, how groups are ordered and expire, and where the viewer
 * goes after an edit. Small builders make groups, workouts and activities around one fixed time,
 * and ids are derived from names, so that expectations can be written as short lists.
 */
import { expect, test } from 'vitest';
import type { Workout } from '../../training/workout/Workout.ts';
import type { FitnessActivity } from '../../activity/FitnessActivity.ts';
import { workoutToFeedItem } from '../feedItems.ts';
import { buildDemoStoryGroups } from './demoStories.ts';
import { joinOwnStories } from './ownStories.ts';
import { NO_EDITS, nextPosition, previousPosition, settleAfterEdit, type StoryEdits } from './storyFrames.ts';
import { type StoryGroup, storyGroupForWorkout, type StoryItem } from './storyGroups.ts';
import { storyDownloadName, withoutMedia } from './storyMediaFiles.ts';
import { findBestSet } from '../../training/workout-summary/bestSet.ts';
import { buildOverlayModel } from './storyOverlay.ts';
import {
  firstUnseenIndex,
  orderStoryGroups,
  pruneSeenStories,
  STORY_LIFETIME_MS,
  unexpiredStoryGroups,
} from './storyRules.ts';

/**
 * A fixed moment keeps ages and expiry independent of the clock.
 */
const NOW = Date.parse('2026-03-09T12:00:00Z');

/**
 * Ages are milliseconds before NOW, so a negative one lies ahead. List them oldest first, since
 * the last item supplies the group's latest time. Ids join name and index: the second item of
 * 'half' is 'half1'.
 */
const groupOf = (name: string, agesMs: number[], isSelf = false): StoryGroup => {
  const items = agesMs.map((ageMs, index) => ({
    feedItemId: `${name}${index}`,
    feedItemType: 'WORKOUT' as const,
    eventDateTime: new Date(NOW - ageMs).toISOString(),
    title: null,
    media: [],
    userClaps: 0,
    totalClaps: 0,
  }));
  const latestEventDateTime = items.at(-1)?.eventDateTime ?? '';
  return { creatorProfileId: name, creatorProfile: null, isSelf, latestEventDateTime, items };
};
const namesOf = (groups: StoryGroup[]) => groups.map(({ creatorProfileId }) => creatorProfileId);

test('a workout is a story once it has a time and something to show', () => {
  const owner = { creatorProfileId: 'me', creatorProfile: null };
  const photo = { fileUrl: 'https://a.example/me.webp' };
  const log = { workoutId: 'a', workoutLogEndedAt: '', workoutLogStartedAt: '2026-01-01T10:00:00Z' };
  // A medium without an address is nothing to show, so there is no story despite the time.
  expect(storyGroupForWorkout({ ...log, workoutMedia: [{}] }, owner)).toBeNull();
  expect(storyGroupForWorkout({ workoutId: 'a', workoutMedia: [photo] }, owner)).toBeNull();
  // The story takes the start time here, and the medium without an address is left out of it.
  expect(storyGroupForWorkout({ ...log, workoutMedia: [{}, photo] }, owner)).toMatchObject({
    isSelf: true,
    latestEventDateTime: log.workoutLogStartedAt,
    items: [{ feedItemId: 'a', feedItemType: 'WORKOUT', title: null, media: [photo] }],
  });
});

test("one's own stories come first, then those that are new, then those that were seen", () => {
  const groups = [
    groupOf('seen', [1]),
    groupOf('empty', []),
    groupOf('half', [2, 1]),
    groupOf('new', [1]),
    groupOf('me', [1], true),
  ];
  // Only the first of the two items of 'half' is seen, so that group still counts as new.
  const seen = new Set(['seen0', 'half0', 'me0']);
  // The own group leads although it was seen, the empty one disappears, and 'half' and 'new' keep
  // their given order.
  expect(namesOf(orderStoryGroups(groups, seen))).toEqual(['me', 'half', 'new', 'seen']);
  // 0 is also the answer for a group that is empty or fully seen, so the index alone doesn't tell
  // whether anything is new.
  expect(groups.map((group) => firstUnseenIndex(group, seen))).toEqual([0, 0, 1, 0, 0]);
});

test('a story lasts for a day, and none has begun that lies ahead', () => {
  // One millisecond short of the lifetime is still shown; exactly the lifetime, as in the next
  // group, is over.
  const fresh = groupOf('fresh', [STORY_LIFETIME_MS - 1, 0]);
  const ageing = groupOf('ageing', [STORY_LIFETIME_MS, 60_000, -1]);
  const [first, second, ...others] = unexpiredStoryGroups(
    [fresh, ageing, groupOf('old', [STORY_LIFETIME_MS])],
    NOW,
  );
  // A group that loses nothing comes back as the same object, not as a copy.
  expect(first).toBe(fresh);
  expect(second?.items.map(({ feedItemId }) => feedItemId)).toEqual(['ageing1']);
  // The latest time has to be worked out again: the group's own belonged to the item ahead of NOW,
  // which was dropped.
  expect(second?.latestEventDateTime).toBe(ageing.items[1]?.eventDateTime);
  expect(others).toEqual([]);
});

test('what was seen long ago is forgotten', () => {
  // With a limit of 10, an age of exactly 10 is kept and 11 goes. A value that isn't a number is
  // dropped too.
  expect(pruneSeenStories({ kept: NOW - 10, old: NOW - 11, odd: 'yesterday' }, NOW, 10)).toEqual({
    kept: NOW - 10,
  });
});

/**
 * Each photo's id also ends its address, so tests can name photos by id alone. All workouts end at
 * NOW unless the last argument says otherwise.
 */
const workoutOf = (workoutId: string, photos: string[], more: Partial<Workout> = {}): Workout => ({
  workoutId,
  workoutLogEndedAt: new Date(NOW).toISOString(),
  workoutMedia: photos.map((mediaAssetId) => ({
    mediaAssetId,
    fileUrl: `https://a.example/${mediaAssetId}`,
  })),
  ...more,
});
/**
 * ME is declared below, which works because it is read only when a test calls this. The cast hides
 * a missing item, so pass only workouts that make a story.
 */
const itemOf = (workout: Workout) => storyGroupForWorkout(workout, ME)?.items[0] as StoryItem;
const ME = { creatorProfileId: 'me', creatorProfile: null };

test('the device knows more of the own workouts than the archive', () => {
  // The archive holds an outdated photo of 'changed', but only it knows the claps and the hidden
  // flag, which the joined item must carry over.
  const archive = [
    { ...itemOf(workoutOf('changed', ['old', 'kept'])), totalClaps: 3, hiddenFromStory: true },
    itemOf(workoutOf('emptied', ['old'])),
    itemOf(workoutOf('elsewhere', ['other'])),
  ];
  const device = [
    workoutOf('changed', ['kept']),
    workoutOf('emptied', []),
    workoutOf('new', ['new']),
    workoutOf('private', ['new'], { showInFeed: false }),
  ];
  const own = joinOwnStories(archive, device).map(({ feedItemId, media, totalClaps, hiddenFromStory }) => [
    feedItemId,
    media.map(({ mediaAssetId }) => mediaAssetId).join(),
    totalClaps,
    hiddenFromStory ?? false,
  ]);
  // 'emptied' is gone altogether: the device has no photos for it, and its id there also shuts out
  // the archived copy. All times are equal, so the stable sort leaves the device's items before
  // the archive's.
  expect(own).toEqual([
    ['changed', 'kept', 3, true],
    ['new', 'new', 0, false],
    ['elsewhere', 'other', 0, false],
  ]);
});

test('an activity is in its owner’s story before the server has its photos', () => {
  const run = (fitnessActivityId: string, photos: string[], showInFeed = true): FitnessActivity => ({
    fitnessActivityId,
    creatorProfileId: 'me',
    externalId: fitnessActivityId,
    source: 'MANUAL',
    activityType: 'RUN',
    startedAt: '2026-03-09T10:00:00Z',
    endedAt: '2026-03-09T11:00:00Z',
    durationSeconds: 3600,
    showInFeed,
    mediaAssets: photos.map((fileUrl) => ({ fileUrl })),
  });
  // The first item of this group gets the id 'sent0', the same as the second run below. The two
  // must merge into one story, with photos from the device and claps from the archive.
  const archived = { ...groupOf('sent', [0]).items[0], totalClaps: 2 } as StoryItem;
  const unsent = [
    run('waiting', ['a']),
    run('sent0', ['b', 'c']),
    run('private', ['d'], false),
    run('bare', []),
  ];
  // 'private' is withheld by its flag, and 'bare' has no photo to show.
  const own = joinOwnStories([archived], [], unsent);
  expect(own.map(({ feedItemId, media, totalClaps }) => [feedItemId, media.length, totalClaps])).toEqual([
    ['waiting', 1, 0],
    ['sent0', 2, 2],
  ]);
});

test('after an edit the next frame that is left takes the place', () => {
  const toGroup = (name: string, photos: string[]) =>
    storyGroupForWorkout(workoutOf(name, photos), ME) as StoryGroup;
  const groups = [toGroup('a', ['1', '2', '3']), toGroup('b', ['4']), toGroup('c', ['5'])];
  // A removed photo is named by its story's id and its own, as in 'a:2'; a hidden story by its id
  // alone.
  const without = (removed: string[], hidden: string[] = []) => ({
    removedMediaKeys: new Set(removed),
    hiddenItemIds: new Set(hidden),
  });
  const settle = (groupIndex: number, frameIndex: number, edits: StoryEdits) =>
    settleAfterEdit(groups, { groupIndex, frameIndex }, NO_EDITS, edits);
  // Photo 3 slides into the place of photo 2, so the position stays the same while the picture
  // changes.
  expect(settle(0, 1, without(['a:2']))).toEqual({ groupIndex: 0, frameIndex: 1 });
  // Nothing follows in this group, so the viewer goes on to the first frame of the next one, and
  // past a hidden group in the case after.
  expect(settle(0, 2, without(['a:3']))).toEqual({ groupIndex: 1, frameIndex: 0 });
  expect(settle(0, 2, without(['a:3'], ['b']))).toEqual({ groupIndex: 2, frameIndex: 0 });
  // No frame is left after this one. The answer is null although earlier groups still have frames:
  // an edit never leads backwards.
  expect(settle(2, 0, without(['c:5']))).toBeNull();

  expect(nextPosition(groups, { groupIndex: 0, frameIndex: 2 }, without([], ['b']))?.groupIndex).toBe(2);
  expect(nextPosition(groups, { groupIndex: 2, frameIndex: 0 }, NO_EDITS)).toBeNull();
  // Stepping back enters the earlier group at its last frame, here index 2 of three.
  expect(previousPosition(groups, { groupIndex: 1, frameIndex: 0 }, NO_EDITS)).toEqual({
    groupIndex: 0,
    frameIndex: 2,
  });
  // At the very start the position stays put, whereas going on past the end gives null.
  expect(previousPosition(groups, { groupIndex: 0, frameIndex: 0 }, NO_EDITS).frameIndex).toBe(0);
});

test('a medium without id and address takes no other with it', () => {
  // The last medium has neither id nor address. Comparing two missing values as equal would
  // wrongly match it, so asking to remove such a medium must leave the list whole.
  const list = [{ mediaAssetId: 'a' }, { fileUrl: 'b' }, {}];
  expect(withoutMedia(list, {})).toEqual(list);
  expect(withoutMedia(list, { fileUrl: 'b' })).toEqual([{ mediaAssetId: 'a' }, {}]);
});

// The cases cover ids losing their underscore or being cut to 64 characters, and endings taken
// from the address without its query, from the format, or from the media type. With none of these
// the ending is jpg.
test.each([
  [{ mediaAssetId: 'a1b2_c3', fileUrl: 'https://a.example/x.JPG?x=1' }, 'a1b2c3.jpg'],
  [{ mediaAssetId: 'a', fileFormat: 'video/quicktime' }, 'a.mov'],
  [{ mediaAssetId: 'a', fileFormat: '.PNG' }, 'a.png'],
  [{ mediaType: 'VIDEO' }, 'media.mp4'],
  [{ mediaAssetId: 'a'.repeat(80) }, `${'a'.repeat(64)}.jpg`],
])('%j is kept as %s', (media, name) => expect(storyDownloadName(media)).toBe(`corvanta-story-${name}`));

test('the best set is completed and has the largest product', () => {
  const set = (weight: number | string, reps: number, setCompleted = true) => ({
    setCompleted,
    setMeasurements: [
      { measurementCode: 'WEIGHT' as const, measurementValue: weight },
      { measurementCode: 'REPS' as const, measurementValue: reps },
    ],
  });
  // The products are 0, 480, 500 and 1000, but the last set wasn't completed, so 100 × 5 wins. Its
  // weight is given as text and has to come out as a number.
  const workoutData = [
    { exerciseCode: 'PLANK', exerciseData: [set(0, 60)] },
    { exerciseName: 'Squat', exerciseData: [set(120, 4), set('100', 5), set(200, 5, false)] },
  ];
  expect(findBestSet(workoutData)).toEqual({ exerciseName: 'Squat', weightKg: 100, reps: 5 });
  const { bestSet } = buildOverlayModel(itemOf(workoutOf('a', ['1'], { workoutData })), 'metric');
  expect(bestSet).toEqual({ exerciseName: 'Squat', result: '100 kg × 5 reps' });
});

test('demo stories are made of the feed, for ten people with three each', () => {
  // A higher turn is an older row, so each person's rows run from newest to oldest.
  const rowOf = (person: number, turn: number, workout: Workout) => ({
    ...workoutToFeedItem(workout),
    feedItemId: `${person}.${turn}`,
    creatorProfileId: `p${person}`,
    eventDateTime: new Date(NOW - turn * 1000).toISOString(),
  });
  // Without photos of its own, this workout can become a story only through its background
  // picture.
  const cover = { workoutId: 'a', workoutBackgroundImage: { fileUrl: 'https://a.example/cover' } };
  const rows = Array.from({ length: 12 }, (_none, person) =>
    [1, 2, 3, 4].map((turn) => rowOf(person, turn, person === 1 ? cover : workoutOf('a', ['1']))),
  ).flat();
  // Person 20 comes first but has nothing to show, so no place is lost to them. p0 is the viewer,
  // and p11 would be the eleventh person.
  const groups = buildDemoStoryGroups([rowOf(20, 1, { workoutId: 'a' }), ...rows], 'p0');
  expect(namesOf(groups)).toEqual(['p1', 'p2', 'p3', 'p4', 'p5', 'p6', 'p7', 'p8', 'p9', 'p10']);
  // The first three rows are taken, which leaves out the oldest, and the group then shows them
  // oldest first.
  expect(groups[0]?.items.map(({ feedItemId }) => feedItemId)).toEqual(['1.3', '1.2', '1.1']);
});
