import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
let ada: ReturnType<typeof signedIn>;
let eve: ReturnType<typeof signedIn>;

beforeEach(async () => {
  server = await start();
  [ada, eve] = [signedIn(server, 'ada'), signedIn(server, 'eve')];
});
afterEach(() => server.close());

const call = <Data>(person: typeof ada, method: string, path: string, body?: unknown) =>
  callApi<Data>(server, method, `/creator-profiles/${path}`, { ...person, body });
const save = (links: unknown[]) => call<CreatorProfileLink[]>(ada, 'PUT', 'me/links', { links });
const shop = { title: 'Shop', linkType: 'external', url: 'https://shop.example' };
const page = { title: 'My story', linkType: 'content', content: '{"type":"doc"}' };

test('links keep their ids and pictures, and others see those that are switched on', async () => {
  const picture = openMediaAssets(server.context).keep(
    ada.userId,
    { fileFormat: 'image/png' },
    new Uint8Array([1]),
  );
  const thumbnail = { mediaAssetId: picture.mediaAssetId };
  const [first, story] = (await save([{ ...shop, thumbnail }, page])).data;
  const { data } = await save([story, { ...first, thumbnail: undefined, isActive: false }, shop]);
  expect(data.map((link) => link.creatorProfileLinkId).slice(0, 2)).toEqual([
    story?.creatorProfileLinkId,
    first?.creatorProfileLinkId,
  ]);
  expect(data[1]?.thumbnail?.mediaAssetId).toBe(picture.mediaAssetId);

  const shown = `${ada.creatorProfileId}/links`;
  expect((await call(eve, 'GET', shown)).data).toEqual([]); // nobody sees links before their owner shows them
  await call(ada, 'PATCH', 'me', { profileVisibility: 63 });
  expect((await call<CreatorProfileLink[]>(eve, 'GET', shown)).data.map(({ title }) => title)).toEqual([
    'My story',
    'Shop',
  ]);
  const read = () => call(eve, 'GET', `links/${story?.creatorProfileLinkId}/content`);
  expect((await read()).data).toMatchObject({ title: 'My story', content: page.content });
  await call(ada, 'PATCH', 'me', { profileVisibility: 0 });
  expect((await read()).status).toBe(404);
});

test('a new link that is sent again is the same one, and nobody takes the id of somebody else’s', async () => {
  const creatorProfileLinkId = '6f1c9a52-3c1e-4f0a-9d1b-0c5f4f3a7e21';
  for (const title of ['Shop', 'My shop']) await save([{ ...shop, title, creatorProfileLinkId }]);
  const links = { links: [{ ...page, creatorProfileLinkId }] };
  const taken = (await call<CreatorProfileLink[]>(eve, 'PUT', 'me/links', links)).data;
  expect(taken[0]?.creatorProfileLinkId).not.toBe(creatorProfileLinkId);
  const { data } = await call<CreatorProfileLink[]>(ada, 'GET', 'me/links');
  expect(data.map((link) => [link.creatorProfileLinkId, link.title])).toEqual([
    [creatorProfileLinkId, 'My shop'],
  ]);
});

test('pictures in a page are found at whatever address a reader reaches the server', async () => {
  const picture = `${server.url}/api/content/media/uploads/a1`;
  const [story] = (await save([{ ...page, content: `{"type":"image","attrs":{"src":"${picture}"}}` }])).data;
  expect(story?.content).toContain(`"${picture}"`);
  const stored = server.context.database.prepare('SELECT link FROM profile_links').get()?.link;
  expect(String(stored)).not.toContain(server.url);
});

test.each([
  ['an address that starts something', { ...shop, url: 'javascript:alert(1)' }],
  ['an address without a scheme', { ...shop, url: 'shop.example' }],
  ['somebody else’s picture', { ...shop, thumbnail: { mediaAssetId: 'of-eve' } }],
])('%s is refused, and the old links stay', async (_, link) => {
  await save([shop]);
  expect((await save([link])).status).toBe(400);
  expect((await call(ada, 'GET', 'me/links')).data).toHaveLength(1);
});
