/*
 * Fills a gym with 2,000 members and 60 classes, opens its floor and measures two things there:
 * the time until the members show, and how many rows change when one of them checks in. openFloor
 * does the setup for both and ends with a wait, so that loading code stays out of the results. The
 * second job returns a count and not a time: an observer in the page gathers names until after the
 * check-in has shown.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { openMembers } from '../../server/src/gyms/openMembers.ts';
import { openTestGym } from '../../server/src/gyms/testing/openTestGym.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { addDaysYmd } from '../../shared/src/utils/localDay.ts';
import { findRuna } from '../findRuna.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeToShow } from './timeToShow.ts';

const MEMBERS = 2000;
const CLASSES = 60;

/** Opens the floor of a large gym, whose owner hasn't looked at its members yet. */
async function openFloor(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  const { gym, addClass, today } = openTestGym(server.context, findRuna(server).userId, []);
  const members = openMembers(server.context);
  inTransaction(server.context, () => {
    for (let place = 0; place < MEMBERS; place += 1) {
      // Counting from 1000 gives each name four digits, up to "Member 2999", so that no name is
      // the beginning of another and "Check in Member 1002" matches one button.
      members.add({ orgId: gym.orgId, name: `Member ${1000 + place}`, status: 'ACTIVE' });
    }
    for (let place = 0; place < CLASSES; place += 1) {
      // The classes are spread over today and the six days after it. Those of the same day start
      // 70 minutes apart, and the last, place 59, has startMinutes 950.
      addClass(`class-${place}`, { date: addDaysYmd(today, place % 7), startMinutes: 360 + 10 * place });
    }
  });
  await app.goto(`${server.url}/hub/gyms`);
  await app.getByRole('button', { name: 'The Yard' }).first().click();
  await app.getByRole('textbox', { name: 'Who is at the desk?' }).waitFor();
  await app.waitForTimeout(3000); // all code is there
}

export const jobs: BenchJob[] = [
  {
    name: 'the first of 2,000 members show, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openFloor(app, server);
        return timeToShow(app.getByRole('tab', { name: 'Members' }), 'Member 1000');
      }),
  },
  {
    name: 'rows that a check-in draws anew',
    atMost: 1,
    run: () =>
      measureApp(async (app, server) => {
        await openFloor(app, server);
        await app.getByRole('tab', { name: 'Members' }).click();
        const button = app.getByRole('button', { name: 'Check in Member 1002' });
        await button.waitFor();
        // What the list still draws after opening has to be over before the observer starts, or it
        // would be counted too.
        await app.waitForTimeout(1500);
        // A handle leaves the set in the page, where the observer goes on filling it after this
        // call has returned.
        const drawn = await app.evaluateHandle(() => {
          const texts = new Set<string>();
          // A row's name stands in the label of its button.
          new MutationObserver((changes) => {
            for (const { target } of changes) {
              const label = (target as Element)
                .closest?.('[aria-label$="Open file"]')
                ?.getAttribute('aria-label');
              // The name is the part of the label before the first comma. The set holds it once,
              // however often its row changes.
              const name = label?.split(',')[0];
              if (name) texts.add(name);
            }
          }).observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
          return texts;
        });
        await button.click();
        await app.getByRole('button', { name: 'Check out Member 1002' }).waitFor();
        await app.waitForTimeout(500);
        return drawn.evaluate((texts) => texts.size);
      }),
  },
];
