import { expect, test, vi } from 'vitest';
import { cleanWelcomeFaces, loadWelcomeFaces, type WelcomeFacesPorts } from './loadWelcomeFaces';

const face = (name: number | string) => ({ imageUrl: `https://faces/${name}`, thumbHash: null });
const faces = (count: number) => Array.from({ length: count }, (_, index) => face(index));

test('each face is kept once, without what else was sent', () => {
  const list = [
    { imageUrl: ' https://faces/a ', userName: 'ada' },
    face('a'),
    { imageUrl: ' ' },
    {},
    null,
    face('b'),
  ];
  expect(cleanWelcomeFaces(list)).toEqual([face('a'), face('b')]);
  expect(cleanWelcomeFaces(faces(40))).toHaveLength(36);
  expect(cleanWelcomeFaces(undefined)).toEqual([]);
});

interface World {
  stored?: string | null;
  sent?: unknown;
  missing?: string[];
}

async function load({ stored = null, sent, missing = [] }: World) {
  const publish = vi.fn<WelcomeFacesPorts['publish']>();
  const writeCache = vi.fn<WelcomeFacesPorts['writeCache']>().mockRejectedValue(new Error('full'));
  await loadWelcomeFaces({
    readCache: async () => stored,
    fetchFaces: () => (sent ? Promise.resolve(sent) : Promise.reject(new Error('away'))),
    prefetchImage: async (url) => {
      if (missing.includes(url)) throw new Error('gone');
      return true;
    },
    publish,
    writeCache,
  });
  return { shown: publish.mock.calls.map(([list]) => list.length), written: writeCache.mock.calls.flat() };
}

test.each<[string, World, number[], number]>([
  [
    'the kept faces show, and then the new ones',
    { stored: JSON.stringify(faces(6)), sent: faces(8) },
    [6, 8],
    8,
  ],
  ['without the server the kept ones stay', { stored: JSON.stringify(faces(6)) }, [6], 0],
  ['a small crowd is none', { stored: JSON.stringify(faces(4)) }, [0], 0],
  ['what cannot be read counts as nothing', { stored: '{', sent: faces(5) }, [5], 5],
  [
    'faces without a picture are left out, but kept',
    { stored: JSON.stringify(faces(6)), sent: faces(6), missing: ['https://faces/1', 'https://faces/2'] },
    [0, 0],
    6,
  ],
])('%s', async (_what, world, shown, kept) => {
  const loaded = await load(world);
  expect(loaded.shown).toEqual(shown);
  expect(loaded.written.map((text) => JSON.parse(text).length)).toEqual(kept ? [kept] : []);
});
