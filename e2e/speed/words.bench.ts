/*
 * Starts a word game on the server, opens its board and measures the longest wait for a frame
 * while a tile is dragged over it. The game is stored before the page is opened, because the
 * address asks for it by its id.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { createGame } from '../../server/src/games/words/createGame.ts';
import { startGame } from '../../server/src/games/words/gameRules.ts';
import { openGames } from '../../server/src/games/words/openGames.ts';
import { findRuna } from '../findRuna.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

async function openGame(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  const { userId } = findRuna(server);
  // Both seats go to the same person, so a game for two needs no second account.
  const game = createGame({ gameId: 'one', maxPlayers: 2 }, [userId, userId]);
  startGame(game, Date.now());
  openGames(server.context).settle(game);
  await app.goto(`${server.url}/words/one`);
  await app.getByRole('button', { name: 'Tiles left' }).waitFor();
  await app.waitForTimeout(2000); // the app's other code has arrived
}

const DRAG_MS = 1500;

/** The longest time between two frames while a tile is dragged over the board. */
async function measureDrag(app: Page) {
  const tile = await app
    .getByRole('button', { name: /worth|Blank tile/ })
    .first()
    .boundingBox();
  if (!tile) throw new Error('The rack is not there.');
  await app.mouse.move(tile.x + 20, tile.y + 20);
  await app.mouse.down();
  // Lifts the tile 80 pixels up from where it was pressed, before the timing starts.
  await app.mouse.move(tile.x + 30, tile.y - 60, { steps: 4 });
  const longest = worstFrame(app, DRAG_MS);
  for (let step = 0; step < 70; step += 1) {
    // These places are counted from the corner of the viewport, not from the tile: x goes from 40
    // to 316, and y swings up to 120 around 400.
    await app.mouse.move(40 + 4 * step, 400 + 120 * Math.sin(step / 8));
    await app.waitForTimeout(14);
  }
  // Awaited before the button is released, so that dropping the tile isn't measured.
  const time = await longest;
  await app.mouse.up();
  return time;
}

export const jobs: BenchJob[] = [
  {
    name: 'the longest wait for a frame while a letter is dragged over the board, in ms',
    atMost: 32,
    run: () =>
      measureApp(async (app, server) => {
        await openGame(app, server);
        return measureDrag(app);
      }),
  },
];
