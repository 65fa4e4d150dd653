/*
 * Scrolls the pets' wardrobe with the mouse wheel and reports the longest wait between two frames,
 * in the app that measureApp has started.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

/** The longest wait between two frames while all pieces of the wardrobe are scrolled by. */
async function scrollWardrobe(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await app.goto(`${server.url}/revuru`);
  await app.getByText('Everything', { exact: true }).click();
  const piece = await app.getByRole('radio', { name: 'Curls' }).boundingBox();
  if (!piece) throw new Error('The wardrobe is not on screen.');
  await app.waitForTimeout(4000); // other screens' code is fetched
  // The wheel scrolls what lies under the pointer, so it is put on a piece inside the list.
  await app.mouse.move(piece.x + 10, piece.y + 10);
  // Started before the first turn and awaited last. The 40 turns move 2400 pixels and take at
  // least 1200 ms.
  const worst = worstFrame(app, 2000);
  for (let turn = 0; turn < 40; turn += 1) {
    await app.mouse.wheel(0, 60);
    await app.waitForTimeout(30);
  }
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: 'worst frame while the pets’ wardrobe is scrolled, in ms',
    atMost: 32,
    run: () => measureApp(scrollWardrobe),
  },
];
