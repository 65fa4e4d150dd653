import { expect, test } from 'vitest';
import { type StoryGroup, storyGroupForWorkout } from './storyGroups.ts';
import {
  firstUnseenIndex,
  orderStoryGroups,
  pruneSeenStories,
  STORY_LIFETIME_MS,
  unexpiredStoryGroups,
} from './storyRules.ts';

const NOW = Date.parse('2026-03-09T12:00:00Z');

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
  expect(storyGroupForWorkout({ ...log, workoutMedia: [{}] }, owner)).toBeNull();
  expect(storyGroupForWorkout({ workoutId: 'a', workoutMedia: [photo] }, owner)).toBeNull();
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
  const seen = new Set(['seen0', 'half0', 'me0']);
  expect(namesOf(orderStoryGroups(groups, seen))).toEqual(['me', 'half', 'new', 'seen']);
  expect(groups.map((group) => firstUnseenIndex(group, seen))).toEqual([0, 0, 1, 0, 0]);
});

test('a story lasts for a day, and none has begun that lies ahead', () => {
  const fresh = groupOf('fresh', [STORY_LIFETIME_MS - 1, 0]);
  const ageing = groupOf('ageing', [STORY_LIFETIME_MS, 60_000, -1]);
  const [first, second, ...others] = unexpiredStoryGroups(
    [fresh, ageing, groupOf('old', [STORY_LIFETIME_MS])],
    NOW,
  );
  expect(first).toBe(fresh);
  expect(second?.items.map(({ feedItemId }) => feedItemId)).toEqual(['ageing1']);
  expect(second?.latestEventDateTime).toBe(ageing.items[1]?.eventDateTime);
  expect(others).toEqual([]);
});

test('what was seen long ago is forgotten', () => {
  expect(pruneSeenStories({ kept: NOW - 10, old: NOW - 11, odd: 'yesterday' }, NOW, 10)).toEqual({
    kept: NOW - 10,
  });
});
