import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createChance } from '@corvanta/shared/src/testing/chance';
import type { Browser } from 'playwright-core';
import { root } from '../../../scripts/tools.ts';
import { start } from '../../../server/src/start.ts';
import { PHONE } from '../../harness.ts';
import { prepareToLoseFiles } from '../../loseFiles.ts';
import { openSignedIn } from '../../openSignedIn.ts';
import { comeBackOnline, newApp } from '../accidents.ts';
import { waitForExercises } from '../waitForExercises.ts';
import { editFingers, readSwitches } from './editFingers.ts';
import { logFingers } from './logFingers.ts';
import { endFingers } from './endFingers.ts';
import { meet } from './meet.ts';
import { describeVersion, inOrder, readServer, readVersions } from './readServer.ts';
import { settle } from './settle.ts';
import { makeStartRecords } from './startRecords.ts';
import { troubles } from './troubles.ts';
import { type Device, type Field, type Fingers, HEADING, signInAgain, type World } from './world.ts';

const STEPS = 30;
/** On a busy machine, a run of every day gets less far. */
const SHORT_RUN_MS = 2 * 60_000;
const TABLET = { width: 820, height: 1180 };

const fingers: Fingers = { ...logFingers, ...editFingers, ...endFingers, ...troubles };
const weights = Object.fromEntries(Object.entries(fingers).map(([name, { weight }]) => [name, weight]));

/**
 * One person with two devices, which both log and edit the same records, lie idle and lose the network at times. In the end
 * both show the same, and everything that was logged is there once. A short run does each thing once, as far as it gets in
 * two minutes.
 */
export async function runTwoDevices(
  seed: number,
  browser: Browser,
  { isShort = false }: { isShort?: boolean } = {},
): Promise<void> {
  const server = await start({ page: process.env['PAGE'] ?? '', moods: { noNews: true } });
  const story: string[] = [];
  const tell = (what: string) => story.push(`${new Date().toISOString()} ${what}`);
  const thrown: (string | undefined)[] = [];
  const devices: Device[] = [];
  const world: World = {
    browser,
    server,
    devices,
    chance: createChance(seed),
    logged: {
      pages: 0,
      reps: [],
      lines: [],
      meals: [],
      dishes: [],
      weighIns: [],
      goals: [],
      headings: [HEADING],
      coached: [],
      fields: {},
    },
    thrownAway: new Set(),
    created: 100,
  };
  try {
    for (const name of ['phone', 'tablet'] as const) {
      const viewport = name === 'phone' ? PHONE : TABLET;
      const context = await browser.newContext({ viewport, hasTouch: true, locale: 'en-US' });
      context.on('weberror', (error) => thrown.push(`${name}: ${error.error().stack}`));
      await prepareToLoseFiles(context);
      const app = await newApp(context);
      devices.push({ name, context, app });
      if (name === 'phone') await openSignedIn(app, server);
      else await signInAgain(app, server);
      await waitForExercises(app, server.url);
    }
    makeStartRecords(server);
    await meet(world);
    const left = { ...weights };
    const end = isShort ? performance.now() + SHORT_RUN_MS : Infinity;
    for (let step = 0; step < STEPS && Object.keys(left).length > 0 && performance.now() < end; step += 1) {
      const device = world.chance.pick(devices);
      const name = world.chance.pickWeighted(left);
      if (isShort) delete left[name];
      tell(`${device.name} ${name}`);
      const told = await fingers[name]?.move(device, world);
      if (typeof told === 'string') tell(told);
      if (thrown.length > 0) throw new Error(`A page threw ${thrown.join('\n')}`);
    }
    for (const { context } of devices) await comeBackOnline(context);
    await settle(
      'The server',
      () => readServer(world),
      () => inOrder(world.logged),
    );
    for (const device of devices) {
      const readMissing = async () => {
        const shown = await readSwitches(device, world);
        return Object.entries(shown).filter(([name, value]) => world.logged.fields[name as Field] !== value);
      };
      await settle(`Of the other’s switches the ${device.name}`, readMissing, () => []);
    }
    await meet(world);
  } catch (failure) {
    for (const { name, app } of devices) {
      await app.screenshot({ path: join(root, `.build/two-devices-${name}.png`) }).catch(() => undefined);
    }
    const versions = readVersions(server);
    const lines = [`Seed ${seed}: ${(failure as Error).message}`, ...story, ...versions.map(describeVersion)];
    const report = lines.join('\n');
    const file = join(root, `.build/two-devices-${seed}`); // the next run may go well
    writeFileSync(`${file}.txt`, report);
    writeFileSync(`${file}.json`, JSON.stringify(versions, null, 2));
    throw new Error(report, { cause: failure });
  } finally {
    for (const { context } of devices) await context.close();
    await server.close();
  }
}
