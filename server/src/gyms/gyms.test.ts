import { beforeAll, expect, test } from 'vitest';
import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { type RunningServer, start } from '../start.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
beforeAll(async () => {
  server = await start();
  return () => server.close();
});

const addGym = (accessToken: string | undefined, body: object) =>
  callApi<GymLocation>(server, 'POST', '/gym-locations', { accessToken, body });

test('guests find gyms by name and city, and a place has one gym, whoever names it first', async () => {
  const { accessToken } = signedIn(server, 'ada');
  const gym = { locationName: 'Café Fer', city: 'Genève', googlePlaceId: 'cafe-fer' };
  expect((await addGym(undefined, gym)).status).toBe(401);
  const { data } = await addGym(accessToken, gym);
  expect(await addGym(signedIn(server, 'ben').accessToken, gym)).toMatchObject({ status: 409 });
  expect((await addGym(accessToken, { locationName: 'Garage' })).status).toBe(200);
  const find = async (search: string) =>
    (await callApi(server, 'GET', `/gym-locations?search=${search}`)).data;
  expect(await find('geneve')).toEqual([data]);
  expect(await find('')).toHaveLength(2);
});

test("a gym's picture is an upload of whoever adds it, never the address of a map's photo", async () => {
  const { accessToken } = signedIn(server, 'cleo');
  const bannerPhotoUrl = 'https://places.example/v1/photo/media?key=secret';
  expect((await addGym(accessToken, { locationName: 'Yard', bannerPhotoUrl })).status).toBe(404);
});

test("a member brings the photo that their gym lacks, and doesn't change the one it has", async () => {
  const [fay, gil] = [signedIn(server, 'fay'), signedIn(server, 'gil')];
  const { gymLocationId } = (await addGym(fay.accessToken, { locationName: 'Pier' })).data;
  const path = `/gym-locations/${gymLocationId}`;
  const upload = (person: typeof fay) =>
    inTransaction(server.context, () =>
      openMediaAssets(server.context).keep(person.userId, { fileFormat: 'image/png' }, new Uint8Array([1])),
    ).mediaAssetId;
  const bring = async (person: typeof fay) => {
    await callApi(server, 'POST', `${path}/join`, { accessToken: person.accessToken });
    const body = { bannerPhotoUrl: `/content/${upload(person)}`, locationName: 'Mine' };
    return (await callApi(server, 'PUT', path, { accessToken: person.accessToken, body })).status;
  };
  expect(await bring(gil)).toBe(200);
  const { data } = await callApi<GymLocation>(server, 'GET', path, { accessToken: fay.accessToken });
  expect(data).toMatchObject({ locationName: 'Pier', bannerPhoto: { mediaAssetId: expect.any(String) } });
  expect(await bring(fay)).toBe(404);
  expect((await callApi<GymLocation>(server, 'GET', path, { accessToken: fay.accessToken })).data).toEqual(
    data,
  );
});

test('people change their own name and picture only', async () => {
  const ada = signedIn(server, 'dora');
  const change = (id: string, body: object) =>
    callApi(server, 'PATCH', `/creator-profiles/${id}`, { accessToken: ada.accessToken, body });
  expect(await change(ada.creatorProfileId, { displayName: ' Dora ' })).toMatchObject({
    data: { displayName: 'Dora', userName: 'dora' },
  });
  expect((await change(signedIn(server, 'emil').creatorProfileId, { displayName: 'Mine' })).status).toBe(404);
  expect((await change('me', { profilePhoto: { mediaAssetId: 'of-somebody' } })).status).toBe(400);
});
