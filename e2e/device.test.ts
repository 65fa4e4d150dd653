import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test as base } from 'vitest';
import { root } from '../scripts/tools.ts';
import { type RunningServer, start } from '../server/src/start.ts';
import type { Kinds } from './device-app/index.ts';
import { launchBrowser } from './harness.ts';

declare const kinds: Kinds;

let server: RunningServer;
let browser: Browser;

beforeAll(async () => {
  server = await start({ page: join(root, '.build/device-app') });
  browser = await launchBrowser();
});
afterAll(async () => {
  await browser.close();
  await server.close();
});

const test = base.extend<{ page: Page }>({
  page: async ({}, lend) => {
    const phone = await browser.newContext();
    const page = await phone.newPage();
    await page.goto(server.url);
    await page.mouse.click(10, 10); // browsers refuse sounds before the first touch
    await lend(page);
    await phone.close();
  },
});

/** Silence of a length in seconds, as the address of a wave file. */
function toSoundAddress(seconds: number) {
  const bytes = Buffer.alloc(44 + seconds * 8000, 128);
  bytes.write('RIFF');
  bytes.writeUInt32LE(bytes.length - 8, 4);
  bytes.write('WAVEfmt ', 8);
  // One channel of 8000 samples a second, a byte each.
  [16, 0x1_0001, 8000, 8000, 0x8_0001].forEach((word, index) => bytes.writeUInt32LE(word, 16 + index * 4));
  bytes.write('data', 36);
  bytes.writeUInt32LE(bytes.length - 44, 40);
  return `data:audio/wav;base64,${bytes.toString('base64')}`;
}

test('a sound tells where it is, and once that it ended', async ({ page }) => {
  const reports = await page.evaluate(async (address) => {
    const { createSoundPlayer } = await kinds.audio();
    const player = createSoundPlayer(address, { volume: 0.5 });
    player.setSpeed(2, false);
    const told: { position: number; hasJustEnded: boolean }[] = [];
    const ended = new Promise<void>((resolve) => {
      player.onStatus((status) => {
        told.push(status);
        if (status.hasJustEnded) setTimeout(resolve, 300);
      });
    });
    player.play();
    await ended;
    player.release();
    return told;
  }, toSoundAddress(2));
  expect(reports.filter((status) => status.hasJustEnded)).toHaveLength(1);
  expect(reports.at(-1)?.position).toBeCloseTo(2, 1);
  expect(reports.some(({ position }) => position > 0.2 && position < 1.8)).toBe(true);
});

test('a sound that is missing says so', async ({ page }) => {
  const hasFailed = await page.evaluate(async () => {
    const { createSoundPlayer } = await kinds.audio();
    const player = createSoundPlayer('/missing.wav');
    return new Promise((resolve) => {
      player.onStatus((status) => status.hasFailed && resolve(true));
      player.play();
    });
  });
  expect(hasFailed).toBe(true);
});

test('background ticks come until the last owner has stopped', async ({ page }) => {
  const [withTwo, withOne, withNone] = await page.evaluate(async () => {
    const { onBackgroundTick, startBackgroundAudio, stopBackgroundAudio } = await kinds.backgroundAudio();
    let ticks = 0;
    onBackgroundTick(() => (ticks += 1));
    const countFor = async (ms: number) => {
      ticks = 0;
      await new Promise((resolve) => setTimeout(resolve, ms));
      return ticks;
    };
    startBackgroundAudio('run', 'Run');
    startBackgroundAudio('countdown', 'Countdown');
    const two = await countFor(1000);
    stopBackgroundAudio('run');
    const one = await countFor(1000);
    stopBackgroundAudio('countdown');
    return [two, one, await countFor(600)];
  });
  expect(withTwo).toBeGreaterThan(1);
  expect(withOne).toBeGreaterThan(1);
  expect(withNone).toBe(0);
});
