import type { ChatMessagePage } from '@corvanta/shared/src/chat/ChatRecords';
import type { StoryGroup, StoryItem, StoryViewer } from '@corvanta/shared/src/people/stories/storyGroups';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openFollows } from '../../access/follows.ts';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

type Person = ReturnType<typeof signedIn>;

const NOW = Date.parse('2026-03-09T12:00:00Z');
let server: RunningServer;
let people: Record<'ada' | 'mia' | 'eve', Person>;

beforeAll(async () => {
  server = await start({ clock: () => NOW });
  people = { ada: signedIn(server, 'ada'), mia: signedIn(server, 'mia'), eve: signedIn(server, 'eve') };
  openFollows(server.context).follow(people.mia.userId, people.ada.userId);
  const photo = { fileUrl: '/api/content/media/photo.webp' };
  for (const [workoutId, hoursAgo, more] of [
    ['morning', 4, {}],
    ['evening', 17, {}],
    ['yesterday', 25, {}],
    ['private', 2, { showInFeed: false }],
    ['plain', 1, { workoutMedia: [] }],
  ] as const) {
    const workoutLogEndedAt = new Date(NOW - hoursAgo * 3_600_000).toISOString();
    const log = { workoutId, workoutType: 'Log', workoutData: [], workoutLogEndedAt, workoutMedia: [photo] };
    openSyncRows(server.context).put(
      people.ada.userId,
      'workouts',
      workoutId,
      JSON.stringify({ ...log, ...more }),
    );
  }
});
afterAll(() => server.close());

const call = <Data>({ accessToken }: Person, method: string, path: string, body?: object) =>
  callApi<Data>(server, method, `/feed/stories${path}`, { accessToken, ...(body && { body }) });
const storiesOf = async (person: Person) =>
  (await call<StoryGroup[]>(person, 'GET', '')).data.map(({ items }) =>
    items.map(({ feedItemId }) => feedItemId),
  );

test('followers see the photos of a day, the oldest first', async () => {
  expect(await storiesOf(people.mia)).toEqual([['evening', 'morning']]);
  expect(await storiesOf(people.eve)).toEqual([]);
  expect(await storiesOf(people.ada)).toEqual([]);
});

test('the owner learns who looked and who cheered, and nobody else does', async () => {
  const { ada, mia, eve } = people;
  for (const person of [mia, mia, ada]) {
    expect((await call(person, 'POST', '/morning/view', {})).status).toBe(200);
  }
  expect((await call(mia, 'POST', '/private/view', {})).status).toBe(404);
  const clap = { accessToken: eve.accessToken, body: { count: 3 } };
  await callApi(server, 'POST', '/workout-logs/morning/clap', clap);
  const seen = await call<StoryViewer[]>(ada, 'GET', '/morning/activity');
  expect(
    seen.data.map(({ creatorProfile, viewedAt, claps }) => [creatorProfile.userName, viewedAt, claps]),
  ).toEqual([
    ['mia', new Date(NOW).toISOString(), 0],
    ['eve', null, 3],
  ]);
  expect((await call(mia, 'GET', '/morning/activity')).status).toBe(404);
});

test('a hidden story leaves the row and stays in the archive', async () => {
  const { ada, mia } = people;
  expect((await call(mia, 'PUT', '/morning/hidden', { hidden: true })).status).toBe(404);
  await call(ada, 'PUT', '/morning/hidden', { hidden: true });
  expect(await storiesOf(mia)).toEqual([['evening']]);
  const { data } = await call<StoryItem[]>(ada, 'GET', '/archive?pageSize=2');
  expect(data.map(({ feedItemId, hiddenFromStory }) => [feedItemId, hiddenFromStory])).toEqual([
    ['morning', true],
    ['evening', false],
  ]);
  await call(ada, 'PUT', '/morning/hidden', { hidden: false });
  expect(await storiesOf(mia)).toEqual([['evening', 'morning']]);
});

test('an answer shows its picture for as long as its writer may see it', async () => {
  const { ada, mia } = people;
  const chat = <Data>(person: Person, method: string, path: string, body?: object) =>
    callApi<Data>(server, method, `/chat/conversations${path}`, {
      accessToken: person.accessToken,
      ...(body && { body }),
    });
  const { data: conversation } = await chat<{ id: string }>(mia, 'POST', '', { userId: ada.userId });
  const answerTo = (storyFeedItemId: string) =>
    chat(mia, 'POST', `/${conversation.id}/messages`, {
      kind: 'text',
      text: 'Strong',
      clientMessageId: `tmp_${storyFeedItemId}`,
      storyFeedItemId,
    });
  expect((await answerTo('private')).status).toBe(404);
  expect((await answerTo('morning')).status).toBe(200);
  const readStory = async () =>
    (await chat<ChatMessagePage>(ada, 'GET', `/${conversation.id}/messages`)).data.items[0]?.story;
  expect(await readStory()).toEqual({
    picture: { fileUrl: '/api/content/media/photo.webp' },
    playsUntil: NOW + 20 * 3_600_000,
  });
  const rows = openSyncRows(server.context);
  const workout = rows.read(ada.userId, 'workouts', 'morning');
  rows.put(ada.userId, 'workouts', 'morning', JSON.stringify({ ...workout, showInFeed: false }));
  expect(await readStory()).toMatchObject({ picture: null });
});
