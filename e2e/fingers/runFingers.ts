import { writeFileSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import type { BrowserContext } from 'playwright-core';
import { type Chance, createChance } from '@corvanta/shared/src/testing/chance';
import { findAccount } from '../../server/src/account/accounts.ts';
import { root } from '../../scripts/tools.ts';
import { start } from '../../server/src/start.ts';
import { openPhone } from '../harness.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { accidents, comeBackOnline, network, newApp } from './accidents.ts';
import { lookAround } from './lookAround.ts';
import type { Fingers, Hands, Recording } from './recording.ts';
import { recordings } from './recordings.ts';
import { waitForExercises } from './waitForExercises.ts';

const STEPS = 50;
const PATIENCE_MS = 30_000;

/** After these the screen must hold the same as before. */
const interruptions: Fingers = { ...accidents, ...lookAround };

/**
 * Random fingers in the running app: they record something, reload in mid-word, look things up, end the browser, lose the
 * network and come back. None of it may change what is on the screen, and in the end the server must hold the same. A seed
 * chooses the same steps again.
 */
export async function runFingers(seed: number): Promise<void> {
  const server = await start({ page: process.env['PAGE'] ?? '', moods: { noNews: true } });
  const folder = await mkdtemp(join(tmpdir(), 'corvanta-fingers-'));
  const story: string[] = [];
  const thrown: (string | undefined)[] = [];
  let phone: BrowserContext;
  const openAgain = async () => {
    phone = await openPhone(folder);
    phone.on('weberror', (error) => thrown.push(error.error().stack));
    return phone;
  };
  phone = await openAgain();
  try {
    const app = await newApp(phone);
    await openSignedIn(app, server);
    await waitForExercises(app, server.url);
    const { userId = '' } = findAccount(server.context, { column: 'user_name', value: 'runa' }) ?? {};
    const chance = createChance(seed);
    const hands: Hands = { app, phone, openPhone: openAgain, server, userId, chance, putAway: [] };
    const recording = chance.pick(recordings);
    await recording.open(hands);
    for (let step = 0; step < STEPS; step += 1) {
      await takeStep({ hands, recording, story, chance });
      if (thrown.length > 0) throw new Error(`The page threw ${thrown.join('\n')}`);
    }
    await comeBackOnline(hands.phone);
    await hands.app.keyboard.press('Escape');
    await recording.open(hands);
    await expectSame('The server', await recording.read(hands), () => recording.readServer(hands));
  } catch (failure) {
    const picture = join(root, `.build/fingers-${seed}.png`);
    await phone.pages().at(-1)?.screenshot({ path: picture });
    const report = `Seed ${seed}: ${(failure as Error).message}\n${story.join('\n')}\n${picture}`;
    writeFileSync(join(root, `.build/fingers-${seed}.txt`), report); // the next run may go well
    throw new Error(report, { cause: failure });
  } finally {
    await phone.close();
    await server.close();
    await rm(folder, { recursive: true, force: true });
  }
}

interface Run {
  hands: Hands;
  recording: Recording;
  story: string[];
  chance: Chance;
}

async function takeStep({ hands, recording, story, chance }: Run) {
  hands.chance = createChance(chance.below(2 ** 32));
  const moves: Fingers = { ...recording.fingers, network, ...interruptions };
  const weights = Object.fromEntries(Object.entries(moves).map(([name, { weight }]) => [name, weight]));
  const name = hands.chance.pickWeighted(weights);
  story.push(name);
  if (!(name in interruptions)) {
    if ((await moves[name]?.move(hands)) === false) story.push('  (nothing to press)');
    await hands.app.waitForTimeout(hands.chance.pick([0, 0, 50, 300, 1200]));
    return;
  }
  // Leaving the app's keyboard ticks a set that was typed whole, and the keyboard covers the tabs.
  if (name === 'otherTab') await hands.app.keyboard.press('Escape');
  const before = await recording.read(hands);
  await moves[name]?.move(hands);
  await recording.open(hands);
  await expectSame(`The app after "${name}"`, before, () => recording.read(hands));
}

async function expectSame(name: string, wanted: unknown, read: () => unknown) {
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const found = await read();
    if (isDeepStrictEqual(found, wanted)) return;
    if (Date.now() > end) {
      throw new Error(`${name} holds\n${JSON.stringify(found)}\nand should hold\n${JSON.stringify(wanted)}`);
    }
    await new Promise((done) => setTimeout(done, 200));
  }
}
