/*
 * Measures how evenly frames follow each other while a path with 500 friends is pinched.
 * seedFriends writes the accounts, the follows and today's steps to the server in one transaction,
 * before the page is opened. worstPinchFrame then takes the element labelled for friend1 as the
 * place to touch, and sends the touches while worstFrame is running.
 */
import { dailyActivityIdFor } from '@corvanta/shared/src/health/dailyActivityIdFor';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { createAccount, findAccount, requireAccount } from '../../server/src/account/accounts.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import { openFollows } from '../../server/src/access/follows.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

const FRIENDS = 500;

/** Everybody has walked a little further than the one before. */
function seedFriends({ context }: RunningServer) {
  const own = findAccount(context, { column: 'user_name', value: 'runa' })?.userId ?? '';
  const rows = openSyncRows(context);
  const follows = openFollows(context);
  const day = todayIso();
  // The account has to exist already, since its creatorProfileId goes into the id of the row. That
  // is why each friend is created before walking.
  const walk = (userId: string, steps: number) => {
    const id = dailyActivityIdFor(requireAccount(context, userId).creatorProfileId, day);
    const walked = { dailyActivityId: id, activityDate: day, steps };
    rows.put(userId, 'daily_activities', id, JSON.stringify(walked));
  };
  walk(own, 5000);
  for (let number = 1; number <= FRIENDS; number += 1) {
    const userName = `friend${number}`;
    const email = `${userName}@example.com`;
    const friend = createAccount(context, { userName, email, phone: null, passwordHash: '', settings: {} });
    follows.follow(own, friend);
    // friend1 gets 20 steps, friend250 gets 5000 like the signed-in person, and friend500 gets
    // 10,000, so there are friends on both sides of that person.
    walk(friend, 20 * number);
  }
}

/** The longest wait between two frames while two fingers spread on the path. */
async function worstPinchFrame(app: Page) {
  const path = await app.getByLabel(/^friend1: /).boundingBox();
  if (!path) throw new Error('The path is not on screen.');
  // Playwright's own touchscreen can only tap, so two fingers need the DevTools protocol, which
  // ties this job to Chromium.
  const session = await app.context().newCDPSession(app);
  const [x, y] = [path.x + path.width / 2, path.y + path.height / 2];
  // apart is the distance of each finger from the middle, so 20 puts them 40 pixels from each
  // other. An empty list of points lifts both.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', apart: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd'
          ? []
          : [
              { x: x - apart, y, id: 0 },
              { x: x + apart, y, id: 1 },
            ],
    });
  // Started before the fingers touch, so the beginning of the pinch is measured too.
  const worst = worstFrame(app, 1500);
  await touch('touchStart', 20);
  // Makes 33 moves, from 20 to 148, which widen the gap between the fingers from 40 to 296 pixels.
  for (let apart = 20; apart < 150; apart += 4) await touch('touchMove', apart);
  await touch('touchEnd', 0);
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: 'worst frame while a path with 500 friends is pinched, in ms',
    atMost: 32,
    run: () =>
      measureApp(async (app, server) => {
        await openSignedIn(app, server);
        inTransaction(server.context, () => seedFriends(server));
        await app.goto(`${server.url}/today`);
        await app.getByLabel(/^friend1: /).waitFor({ timeout: 60_000 });
        await app.getByLabel(/^friend1: /).scrollIntoViewIfNeeded();
        await app.waitForTimeout(4000); // the walk has ended, and other screens' code is fetched
        return worstPinchFrame(app);
      }),
  },
];
