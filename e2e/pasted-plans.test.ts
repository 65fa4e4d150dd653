import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });

test('a pasted workout asks only for what nobody could read, and a program knows its training maxes', async ({
  signedIn: app,
  server,
}) => {
  const paste = async (text: string) => {
    await app.goto(`${server.url}/import-program`);
    await app.getByRole('textbox').first().fill(text);
    await button(app, 'Import').click();
  };

  await paste('Goblet squat 3x10, tempo 3-1-1-0\nMarble pick-ups beside the counter 2x15');
  await button(app, 'Choose the exercise for Marble pick-ups beside the counter').click();
  await button(app, 'Leave it out').click();
  await button(app, 'Create workout').click();
  await button(app, 'Start workout').waitFor();
  await app.getByText('Tempo 3-1-1-0').waitFor();

  await paste('Leg press 3 x 8-10, 60s\nCrunches 3x20');
  await button(app, 'Start workout').waitFor();

  await paste('Día 1\nPeso muerto (TM 180): 5 @ 65%, 5 @ 75%\nDía 2\nSentadilla 3x8');
  await button(app, 'Create program').click();
  await button(app, 'Start program').click();
  await app.getByText('Your training maxes').waitFor();
  await expect.poll(() => app.getByRole('textbox').last().inputValue()).toBe('180');

  await paste('Day 1\nSuperset:\nCurls 3x10\nDips 3x10\nDay 2\nMarble pick-ups 3x8');
  await app.getByText('Superset A').first().waitFor();
});
