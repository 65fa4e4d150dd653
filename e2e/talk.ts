import type { Page } from 'playwright-core';
import { expect } from 'vitest';

export const findMic = (app: Page) => app.getByRole('button', { name: 'Talk to Ziv' });

/** What the simulated recogniser hears. */
export const speak = (app: Page, phrase: string) =>
  app.evaluate((detail) => void dispatchEvent(new CustomEvent('corvanta-speech', { detail })), phrase);

/** Says something, and waits for the app's answer. */
export async function say(app: Page, phrase: string, answer: string) {
  await speak(app, phrase);
  await app.getByText(answer, { exact: true }).last().waitFor();
  await app.waitForTimeout(500); // recognisers begin anew after each phrase
}

export async function startTalking(app: Page) {
  await app.evaluate(() => localStorage.setItem('corvanta-simulated-speech', 'on'));
  await app.reload();
  await findMic(app).click();
  const help = app.getByText(/^Say (what you ate|")/).first();
  await expect
    .poll(async () => {
      await speak(app, 'what can I say'); // is lost until the browser listens by itself
      return help.isVisible();
    })
    .toBe(true);
  await app.waitForTimeout(500);
}
