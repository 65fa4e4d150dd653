import { encodePng } from '@corvanta/shared/src/media/png';
import { encodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import { type RevuruLook, STARTER } from '@corvanta/shared/src/games/pets/look';
import type { PhotoAnswer, RevuruRecord } from '@corvanta/shared/src/games/pets/RevuruRecord';
import { toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { pathPix } from '@corvanta/shared/src/games/pets/sprites';
import type { BuddyStanding } from '@corvanta/shared/src/people/BuddyStanding';
import { encode } from 'jpeg-js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { inTransaction } from '../../database/inTransaction.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { openFollows } from '../../access/follows.ts';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { readWardrobe } from './wardrobe.ts';

type Person = ReturnType<typeof signedIn>;
let server: RunningServer;
let [ada, eve] = [] as unknown as [Person, Person];

beforeEach(async () => {
  server = await start();
  [ada, eve] = [signedIn(server, 'ada'), signedIn(server, 'eve')];
});
afterEach(() => server.close());

const call = <Data = RevuruRecord>({ accessToken }: Person, method: string, path: string, body?: object) =>
  callApi<Data>(server, method, `/revuru${path}`, { accessToken, ...(body && { body }) });

/** Each such day earns 200 points. */
const walk = ({ userId }: Person, days: number) =>
  inTransaction(server.context, () => {
    for (let day = 1; day <= days; day += 1) {
      const dailyActivityId = `${userId}-${day}`;
      const activityDate = `2026-03-${String(day).padStart(2, '0')}`;
      const payload = JSON.stringify({ dailyActivityId, activityDate, steps: 12_000 });
      openSyncRows(server.context).put(userId, 'daily_activities', dailyActivityId, payload);
    }
  });

const wearing = (id: string): RevuruLook => {
  const slot = readWardrobe().items.get(id)?.slot ?? 'hair';
  return { ...STARTER, equip: { [slot]: { id, colors: [null, null] } } };
};

async function upload({ userId }: Person, picture?: Uint8Array) {
  const bytes = picture ?? (await toPng(pathPix(STARTER, readWardrobe())));
  const description = { mediaType: 'IMAGE', fileFormat: 'image/png' };
  return openMediaAssets(server.context).keep(userId, description, bytes).mediaAssetId;
}

test('pieces are paid once, at the price that was shown, with what days of steps have earned', async () => {
  walk(ada, 2);
  expect((await call(ada, 'GET', '')).data).toMatchObject({ code: null, earnedXp: 400, spendableXp: 400 });
  const unlock = (ids: string[], price?: number) => call(ada, 'POST', '/unlocks', { ids, price });
  expect(await unlock(['hair-quiff', 'hat-crown'])).toMatchObject({ status: 409, code: 'not_enough' });
  expect(await unlock(['hair-quiff'], 20)).toMatchObject({ status: 409, code: 'price_changed' });
  expect(await unlock(['constructor'])).toMatchObject({ status: 400, code: 'unknown_piece' });
  expect((await call(ada, 'GET', '')).data.owned).toEqual([]);
  // The second time stands for an answer that was lost.
  for (let time = 0; time < 2; time += 1) {
    const { data } = await unlock(['hair-quiff', 'hair-quiff', 'hair-crop'], 150);
    expect(data).toMatchObject({ owned: ['hair-quiff'], spentXp: 150, spendableXp: 250 });
  }
  openSyncRows(server.context).readAll(ada.userId, 'daily_activities');
});

test('a look is kept with pieces and a picture of one’s own, and walks among friends', async () => {
  const save = async (look: RevuruLook, mediaAssetId?: string) =>
    call(ada, 'PUT', '', { code: encodeLook(look), mediaAssetId: mediaAssetId ?? (await upload(ada)) });
  const small = await encodePng({ pixels: new Uint8Array(4), width: 1, height: 1 });
  expect(await save(wearing('hat-crown'))).toMatchObject({ status: 400, code: 'not_owned' });
  expect(await save(STARTER, await upload(ada, small))).toMatchObject({ code: 'wrong_picture' });
  expect(await save(STARTER, await upload(eve))).toMatchObject({ status: 404 });
  expect(
    await save({ ...STARTER, equip: { hair: { id: 'hair-of-tomorrow', colors: [null, null] } } }),
  ).toMatchObject({ status: 400, code: 'unknown_piece' });
  const { data } = await save(wearing('hair-crop'));
  expect(data.code).toBe(encodeLook(wearing('hair-crop')));

  openFollows(server.context).follow(eve.userId, ada.userId);
  const { data: board } = await callApi<BuddyStanding[]>(server, 'GET', '/leaderboard/buddies?period=day', {
    accessToken: eve.accessToken,
  });
  expect(board.map(({ marshrevuruUrl }) => marshrevuruUrl)).toEqual([null, data.imageUrl]);
  expect((await fetch(String(data.imageUrl))).headers.get('content-type')).toBe('image/png');
});

/** A pale wall, brown hair, skin, and a red shirt. */
function portrait(withFace = true): string {
  const size = 100;
  const data = Buffer.alloc(size * size * 4, 255);
  const paint = (box: number[], rgb: number[]) => {
    const [left = 0, top = 0, right = 0, bottom = 0] = box;
    for (let y = top; y < bottom; y += 1)
      for (let x = left; x < right; x += 1) data.set(rgb, (y * size + x) * 4);
  };
  paint([0, 0, 100, 100], [214, 224, 230]);
  if (withFace) {
    paint([30, 4, 70, 35], [84, 52, 34]);
    paint([32, 28, 68, 70], [205, 158, 120]);
  }
  paint([10, 80, 90, 100], [200, 40, 50]);
  return `data:image/jpeg;base64,${encode({ width: size, height: size, data }, 92).data.toString('base64')}`;
}

test('a photo gives its colours, and only the latest one gives pieces for nothing', async () => {
  expect(await call(ada, 'POST', '/photo', {})).toMatchObject({ status: 400, code: 'no_photo' });
  expect(await call(ada, 'POST', '/photo', { image: 'AAAA' })).toMatchObject({ code: 'unreadable_photo' });
  expect(await call(ada, 'POST', '/photo', { image: portrait(false) })).toMatchObject({ code: 'no_face' });
  const { data } = await call<PhotoAnswer>(ada, 'POST', '/photo', { image: portrait() });
  expect(data.result.body).toBe('#D09D71');
  expect(data.result.pieces.map(({ id }) => id)).toEqual(['hair-crop', 'top-jersey']);
  expect(data.revuru).toMatchObject({ generated: ['top-jersey'], spentXp: 0 });
});
