/*
 * Measures the Squads tab of somebody with 30 squads: how soon it shows them after a press, and
 * the longest wait for a frame while one tile is dragged. openApp creates the squads through the
 * server's API and has the app show them once, so both jobs begin with an app that has already
 * read them.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { callApi } from '../../server/src/testing/callApi.ts';
import { findRuna } from '../findRuna.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeToShow } from './timeToShow.ts';
import { worstFrame } from './worstFrame.ts';

const SQUADS = 30;

/** Opens the app for somebody with many squads, who has seen them before. */
async function openApp(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  const { accessToken } = findRuna(server);
  for (let number = 1; number <= SQUADS; number += 1) {
    // Awaited one by one, so that the squads are created in the order of their numbers.
    await callApi(server, 'POST', '/creator-squads', { accessToken, body: { name: `Squad ${number}` } });
  }
  await app.reload(); // what it had read before may lack some of them
  await app.getByRole('tab', { name: 'Squads' }).click();
  await app.getByText(`Squad ${SQUADS}`, { exact: true }).waitFor();
  await app.waitForTimeout(3000); // everything is fetched and kept
}

const DRAG_MS = 1500;

/** The longest time between two frames while the first tile is dragged over the others. */
async function measureDrag(app: Page) {
  await app.getByRole('button', { name: 'New squad and more' }).click();
  await app.getByText('Arrange squads').click();
  await app.waitForTimeout(800);
  const tile = await app.getByRole('button', { name: /^Squad 9,/ }).boundingBox();
  if (!tile) throw new Error('The tiles are not there.');
  await app.mouse.move(tile.x + 30, tile.y + 30);
  await app.mouse.down();
  await app.waitForTimeout(500);
  // Started without await, so that the moves below fall within the timing.
  const longest = worstFrame(app, DRAG_MS);
  // 70 steps of at least 14 ms take about a second, less than DRAG_MS. x goes from 60 to 336 while
  // y swings up to 60 pixels around the place of the press.
  for (let step = 0; step < 70; step += 1) {
    await app.mouse.move(60 + 4 * step, tile.y + 30 + 60 * Math.sin(step / 8));
    await app.waitForTimeout(14);
  }
  // The button stays down until the timing is over, so the drop isn't measured.
  const time = await longest;
  await app.mouse.up();
  return time;
}

export const jobs: BenchJob[] = [
  {
    name: '30 squads show, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openApp(app, server);
        await app.reload();
        // Another tab is opened first, so that the measured press really changes to Squads.
        await app.getByRole('tab', { name: 'Train', exact: true }).click();
        await app.waitForTimeout(4000);
        return timeToShow(app.getByRole('tab', { name: 'Squads' }), `Squad ${SQUADS}`);
      }),
  },
  {
    name: 'the longest wait for a frame while a squad is dragged among 30, in ms',
    atMost: 32,
    run: () =>
      measureApp(async (app, server) => {
        await openApp(app, server);
        return measureDrag(app);
      }),
  },
];
