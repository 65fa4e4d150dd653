import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';
import { findMic, say, speak, startTalking } from './talk.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name });

test('a workout and a meal are told without a signal, and are there after a reload', async ({
  signedIn: app,
}) => {
  await startTalking(app);
  await say(app, 'start a workout', 'Workout started. Add an exercise by name');
  await app.context().setOffline(true);
  await say(app, 'bench press 60 kilos for 10', 'Barbell Bench Press, set 1: 60 kg × 10');
  await say(app, 'same again', 'Barbell Bench Press, set 2: 60 kg × 10');
  await say(app, 'actually that was 7', 'Barbell Bench Press, set 2 is now 60 kg × 7');
  await say(app, 'I had two eggs', 'Logged Egg');
  await say(app, 'I had a banana', 'Logged Banana');
  await button(app, 'Undo').click();
  await app.getByText('Undone: Banana').first().waitFor();
  await app.context().setOffline(false);

  await app.reload();
  await expect.poll(() => button(app, 'Reps, Set 1').first().textContent()).toBe('10');
  expect(await button(app, 'Reps, Set 2').first().textContent()).toBe('7');
  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await app.getByText('Egg', { exact: true }).waitFor();
  expect(await app.getByText('Banana', { exact: true }).count()).toBe(0);
});

test('whoever is in danger can read all that they should do', async ({ signedIn: app }) => {
  await startTalking(app);
  await speak(app, "I can't breathe");
  const help = button(app, 'Open the call').getByText(/^That can be an emergency/);
  expect(await help.evaluate((text) => text.scrollHeight - text.clientHeight)).toBe(0);
});

test('the microphone stays where it was dragged, and goes back into its seat', async ({ signedIn: app }) => {
  const middle = async () => {
    const box = await findMic(app).boundingBox();
    return { x: (box?.x ?? 0) + (box?.width ?? 0) / 2, y: (box?.y ?? 0) + (box?.height ?? 0) / 2 };
  };
  const drag = async ({ x, y }: { x: number; y: number }) => {
    const from = await middle();
    await app.mouse.move(from.x, from.y);
    await app.mouse.down();
    // As fingers do, by the page's own clock: it looks for the seat meanwhile.
    await app.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)));
    await app.mouse.move(x, y, { steps: 20 });
    await app.mouse.up();
  };
  const seat = await middle();
  const dragToEdge = async () => {
    await drag({ x: 60, y: 300 }); // does nothing until the assistant has been fetched
    return (await middle()).x;
  };
  await expect.poll(dragToEdge, { timeout: 30_000 }).toBeLessThan(45);
  await app.reload();
  await expect.poll(async () => (await middle()).x).toBeLessThan(45);
  await drag(seat);
  await expect.poll(middle).toEqual(seat);
  expect(await button(app, 'Stop listening').count()).toBe(0); // a drag is no press
});
