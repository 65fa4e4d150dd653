import type { Locator, Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { openConversations } from '../../server/src/chat/conversations.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { signedIn } from '../../server/src/testing/signedIn.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeToShow } from './timeToShow.ts';

const LATEST = 'The last word';
/** The list says only the latest. */
const BEFORE = 'One word before';

/** Groups with somebody who writes in them. Returns how to write in the newest. */
function seedChats(server: RunningServer, groups: number, messages: number) {
  const { context } = server;
  const row = context.database.prepare("SELECT user_id FROM accounts WHERE email = 'runa@example.com'").get();
  const mia = signedIn(server, 'mia').userId;
  const chats = openConversations(context);
  return inTransaction(context, () => {
    let newest = '';
    for (let number = 1; number <= groups; number += 1) {
      newest = chats.makeGroup(String(row?.user_id), `Group ${number}`, [mia]).conversationId;
      for (let count = 2; count < messages; count += 1) {
        chats.messages.write(newest, mia, 'text', {
          text: `Message ${count}, ${'and on '.repeat(count % 20)}`,
        });
      }
      for (const text of [BEFORE, LATEST]) chats.messages.write(newest, mia, 'text', { text });
    }
    return (text: string) => chats.tellMessage(chats.messages.write(newest, mia, 'text', { text }), true);
  });
}

const door = (app: Page) => app.getByRole('button', { name: /^Messages/ }).first();

async function openApp(app: Page, server: RunningServer, groups: number, messages: number) {
  await openSignedIn(app, server);
  const write = seedChats(server, groups, messages);
  await app.reload();
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await door(app).click();
  await app.getByText(`Group ${groups}`, { exact: true }).waitFor();
  await app.waitForTimeout(3000); // the conversation's code is fetched
  return write;
}

/** Milliseconds until a conversation's messages are drawn. */
const timeToRead = (row: Locator) =>
  row.evaluate(async (element, wanted) => {
    const isShown = () =>
      [...document.querySelectorAll('[dir=auto]')].some(
        (one) => one.textContent?.startsWith(wanted) && one.checkVisibility(),
      );
    const start = performance.now();
    (element as HTMLElement).click();
    while (!isShown()) await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
    return performance.now() - start;
  }, BEFORE);

/** Milliseconds that a key keeps the page busy, on average, while others write. */
async function measureKeys(app: Page, write: (text: string) => void) {
  await app.getByText('Group 1', { exact: true }).click();
  await app.getByText(LATEST).last().waitFor();
  const field = app.getByRole('textbox', { name: 'Message' });
  await field.focus();
  const arriving = setInterval(() => write('And another one'), 50);
  const time = await field.evaluate(async (element) => {
    const keys = 60;
    let busy = 0;
    for (let count = 0; count < keys; count += 1) {
      await new Promise((resolve) => setTimeout(resolve, 40));
      const start = performance.now();
      document.execCommand('insertText', false, 'a');
      await new Promise((resolve) => queueMicrotask(() => resolve(undefined)));
      element.getBoundingClientRect(); // its layout is part of it
      busy += performance.now() - start;
    }
    return busy / keys;
  });
  clearInterval(arriving);
  return time;
}

export const jobs: BenchJob[] = [
  {
    name: 'a conversation of 5,000 messages opens, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openApp(app, server, 1, 5000);
        return timeToRead(app.getByText('Group 1', { exact: true }));
      }),
  },
  {
    name: 'the list of 300 conversations opens, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openApp(app, server, 300, 2);
        await app.getByRole('button', { name: 'Close the chat' }).click();
        await app.waitForTimeout(1000);
        return timeToShow(door(app), 'Group 300');
      }),
  },
  {
    name: 'a key pressed in the chat while messages arrive, in ms',
    atMost: 16,
    run: () => measureApp(async (app, server) => measureKeys(app, await openApp(app, server, 1, 5000))),
  },
];
