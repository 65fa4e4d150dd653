import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { openFollows } from '../server/src/access/follows.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { north, recordWay } from '../server/src/testing/recordWay.ts';
import { signedIn as makeAccount } from '../server/src/testing/signedIn.ts';
import { findRuna } from './findRuna.ts';
import { test } from './harness.ts';
import { placeOf } from './touch.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });

const GPX = `<?xml version="1.0"?><gpx><trk><trkseg>
  <trkpt lat="47.30" lon="8.50"><ele>400</ele></trkpt>
  <trkpt lat="47.32" lon="8.52"><ele>460</ele></trkpt>
</trkseg></trk></gpx>`;

async function bringFile(app: Page, name: string, text: string) {
  const chooser = app.waitForEvent('filechooser');
  await button(app, 'Import GPX').click();
  const file = { name, mimeType: 'application/gpx+xml', buffer: Buffer.from(text) };
  await (await chooser).setFiles(file);
}

test('a route is brought as a file, taken along as one, and followed on the next run', async ({
  signedIn: app,
  server,
}) => {
  await app.goto(`${server.url}/routes`);
  await bringFile(app, 'Holiday.pdf', 'No route at all');
  await app.getByText('This is not a GPX file.').first().waitFor();
  await bringFile(app, 'Morning.GPX', GPX);
  await app.getByRole('heading', { name: 'Morning', exact: true }).waitFor();
  await app.getByLabel('Climb: 60 m').waitFor();

  await button(app, 'More').click();
  const download = app.waitForEvent('download');
  await button(app, 'Export GPX').click();
  expect((await download).suggestedFilename()).toBe('morning.gpx');

  await button(app, 'Follow this route').click();
  await button(app, 'Follow no route').waitFor();
  await app.getByText('Morning', { exact: true }).last().waitFor();
});

test('how far a route still is stands above how far friends went', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const [runa, mia] = [findRuna(server), makeAccount(server, 'mia')];
  openFollows(server.context).follow(runa.userId, mia.userId);
  const now = new Date().toISOString();
  const ran = { startedAt: now, endedAt: now };
  await recordWay(server, runa.accessToken, north(20), { ...ran, distanceMeters: 2000 });
  await recordWay(server, mia.accessToken, north(30), { ...ran, distanceMeters: 3000 }); // she comes first
  await phone.grantPermissions(['geolocation']);
  let steps = 0;
  const walk = () => {
    steps += 0.0001;
    return phone.setGeolocation({ latitude: 47.3 + steps, longitude: 8.5 + steps, accuracy: 5 });
  };
  await walk();
  await app.goto(`${server.url}/routes`);
  await bringFile(app, 'Morning.gpx', GPX);
  await button(app, 'Follow this route').click();
  await button(app, 'Start').click();
  const toGo = app.getByText(/ to go$/);
  await expect
    .poll(async () => (await walk(), toGo.isVisible()), { interval: 1000, timeout: 30_000 })
    .toBe(true);
  const left = await placeOf(toGo);
  const friend = await placeOf(app.getByRole('img', { name: 'mia' }));
  expect(friend.y).toBeGreaterThan(left.y + left.height);
});

test('people find the routes of others by what they look for', async ({ signedIn: app, server }) => {
  const { accessToken } = makeAccount(server, 'mia');
  const share = (name: string, degrees: number, more: Partial<SavedRoute>) =>
    callApi(server, 'POST', '/routes', {
      accessToken,
      body: {
        name,
        isPublic: true,
        activityType: 'RUN',
        polyline: encodePolyline([
          { lat: 47, lng: 8 },
          { lat: 47 + degrees, lng: 8 },
        ]),
        ...more,
      },
    });
  await share('Short and soft', 0.02, { surface: 'TRAIL' });
  await share('Long and hard', 0.15, { surface: 'ROAD' });
  await share('Secret garden', 0.02, { isPublic: false });

  await app.goto(`${server.url}/routes`);
  const card = (name: string) => button(app, new RegExp(`^${name}, `));
  await card('Long and hard').waitFor();
  await card('Short and soft').waitFor();
  expect(await card('Secret garden').count()).toBe(0);
  await button(app, 'Filter').click();
  await button(app, 'Trail').click();
  await card('Long and hard').waitFor({ state: 'detached' });
  await button(app, '10–21 km').click();
  await app.getByText('No such route yet').waitFor();
});

test('somebody draws a route around their home, which a privacy zone keeps from everybody else', async ({
  signedIn: app,
  phone,
  server,
}) => {
  await phone.grantPermissions(['geolocation']);
  await phone.setGeolocation({ latitude: 47.37, longitude: 8.54, accuracy: 5 });
  await app.goto(`${server.url}/privacy-zones`);
  await button(app, 'Add a zone').click();
  await button(app, 'Use where I am').click();
  await app.getByPlaceholder('Home').fill('Home');
  await button(app, 'Add zone').click();
  await button(app, 'Remove Home').waitFor();

  await app.goto(`${server.url}/routes`);
  await button(app, 'Draw').click();
  await button(app, 'Save route').click();
  await app.getByText('Add more points', { exact: true }).first().waitFor();
  await button(app, 'OK').click();
  const map = app.locator('canvas').last();
  await map.click({ position: { x: 120, y: 200 } });
  await map.click({ position: { x: 220, y: 260 } });
  await button(app, 'Save route').click();
  await app.getByPlaceholder('Around the lake').fill('Round the block');
  await button(app, 'Save').click();
  await app.getByRole('heading', { name: 'Round the block', exact: true }).waitFor();
});
