/*
 * Runs a started server through the muscle map routes, from drawing bodies to removing a saved
 * one. Both tests send a small PNG made in memory and read the answers through the API, so
 * storage, access rules and media addresses are exercised together. Each test gets its own server,
 * held in a shared variable that is set before the test and closed after it.
 */
import { encodePng } from '@corvanta/shared/src/media/png';
import type {
  CutOutBody,
  GeneratedBodyImage,
  SavedBodyMap,
} from '@corvanta/shared/src/body/muscles/BodyPicture';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { changeAccount } from '../account/accounts.ts';
import { openFollows } from '../access/follows.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

/** A figure in the middle of a picture with nothing around it. */
async function drawFigure() {
  const [width, height] = [60, 100];
  // Four bytes per pixel, all starting at zero, so whatever the loops leave alone stays fully
  // transparent.
  const pixels = new Uint8Array(width * height * 4);
  // Fills a block 24 wide and 80 high. Its first pixel, x 18 and y 10, starts at byte (10 * 60 +
  // 18) * 4 = 2472.
  for (let y = 10; y < 90; y += 1)
    for (let x = 18; x < 42; x += 1) pixels.set([180, 150, 140, 255], (y * width + x) * 4);
  return Buffer.from(await encodePng({ pixels, width, height })).toString('base64');
}

const MAP = '/admin/muscle-diagram';
const view = async (dataJson: string) => ({ imagePngBase64: await drawFigure(), dataJson, hideHead: true });

test('bodies are made to choose from, and cut out of their plain ground', async () => {
  const { accessToken } = signedIn(server, 'ada');
  const made = await callApi<GeneratedBodyImage[]>(server, 'POST', `${MAP}/body-images/generate`, {
    accessToken,
    body: {
      view: 'front',
      diagramImageBase64: await drawFigure(),
      personPhotoBase64: 'data:image/jpeg;base64,AA',
      count: 2,
    },
  });
  expect(made.data).toHaveLength(2);
  const status = await callApi(server, 'GET', `${MAP}/body-images/generate/status`, { accessToken });
  // The generate call has already answered, so its side must be gone from the running list.
  expect(status.data).toMatchObject({ runningViews: [], generatedChoicesAt: expect.any(String) as string });
  const mine = await callApi<SavedBodyMap>(server, 'GET', `${MAP}/personalization`, { accessToken });
  expect(JSON.parse(mine.data.generatedChoicesJson ?? '')).toEqual({
    front: made.data.map(({ image }) => ({ id: image?.mediaAssetId, uri: image?.fileUrl })),
  });
  const picture = Buffer.from(await (await fetch(made.data[0]?.image?.fileUrl ?? '')).arrayBuffer());
  const cut = await callApi<CutOutBody>(server, 'POST', `${MAP}/body-images/remove-background`, {
    accessToken,
    body: { imageBase64: picture.toString('base64') },
  });
  expect(cut.data.imagePngBase64?.length).toBeGreaterThan(100);
});

test('a body is there for its owner and for friends, until it is removed with its pictures', async () => {
  const [ada, friend, fan] = [signedIn(server, 'ada'), signedIn(server, 'friend'), signedIn(server, 'fan')];
  const follows = openFollows(server.context);
  // Ada and the friend follow each other, while the fan's follow is not returned. Only the mutual
  // pair may see the body below.
  follows.follow(friend.userId, ada.userId);
  follows.follow(ada.userId, friend.userId);
  follows.follow(fan.userId, ada.userId);
  const look = (accessToken: string) =>
    callApi<SavedBodyMap>(server, 'GET', `/muscle-diagram/personalization/${ada.creatorProfileId}`, {
      accessToken,
    });
  // Nothing is saved yet, so even a friend gets a 404.
  expect((await look(friend.accessToken)).status).toBe(404);
  // Saving the same side twice must replace the first picture, which is why outline 2 is expected
  // afterwards.
  for (const dataJson of ['{"outline":1}', '{"outline":2}']) {
    const { accessToken } = ada;
    await callApi(server, 'PUT', `${MAP}/personalization/front`, { accessToken, body: await view(dataJson) });
  }
  const seen = await look(friend.accessToken);
  expect(seen.data.front).toMatchObject({ dataJson: '{"outline":2}', hideHead: true });
  expect((await look(fan.accessToken)).status).toBe(404);
  // Kept from before the removal, so the last line can check that the picture itself is gone too.
  const address = seen.data.front?.imageUrl ?? '';
  expect((await fetch(address)).status).toBe(200);
  // At age 14 the friend loses sight of the body, but its owner still sees it.
  changeAccount(server.context, ada.userId, { settings: { userPrivateMeta: { age: 14 } } });
  expect([(await look(friend.accessToken)).status, (await look(ada.accessToken)).status]).toEqual([404, 200]);
  await callApi(server, 'DELETE', `${MAP}/personalization`, { accessToken: ada.accessToken });
  expect((await look(friend.accessToken)).status).toBe(404);
  expect((await fetch(address)).status).toBe(404);
});
