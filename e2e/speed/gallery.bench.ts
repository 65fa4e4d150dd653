import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openGallery, openHiddenMenu } from '../openHiddenMenu.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

/** From the press on its row until the gallery lists its pages. */
async function openList(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await openHiddenMenu(app);
  await app.getByRole('button', { name: /^Design/ }).click();
  const row = app.getByRole('button', { name: /^Gallery/ });
  await row.waitFor();
  await app.waitForTimeout(1000); // the menu's own motion
  return row.evaluate(async (button) => {
    const began = performance.now();
    (button as HTMLElement).click();
    while (!document.body.innerText.includes('Goal shaping')) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - began;
  });
}

const DESIGNS = ['Current dock', 'Strung dock', 'Island', 'Ember', 'Ledger', 'Lyric', 'Tab bar'];
/** Words arrive, are thought about and become a receipt. */
const SESSION_MS = 7200;

/** The longest wait between two frames while each design for listening plays. */
async function listen(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await openGallery(app);
  let worst = 0;
  for (const design of DESIGNS) {
    await app.getByText(design, { exact: true }).click();
    await app.waitForTimeout(1500); // its pictures are fetched
    await app.requestGC(); // or the browser does it while words arrive
    const frames = worstFrame(app, SESSION_MS);
    await app.getByRole('button', { name: 'Start voice' }).click();
    worst = Math.max(worst, await frames);
    await app.getByRole('button', { name: 'Close this demo' }).click();
  }
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: 'the gallery opens once its script is there, in ms',
    atMost: 300,
    run: () => measureApp(openList),
  },
  {
    name: 'worst frame while a design for listening plays, in ms',
    atMost: 32,
    run: () => measureApp(listen),
  },
];
