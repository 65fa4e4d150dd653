import type { Locator, Page } from 'playwright-core';
import { beforeAll, expect } from 'vitest';
import { buildKitPage } from '../mobile/components/testing/buildKitPage.ts';
import { start } from '../server/src/start.ts';
import { testNewPhone as base } from './harness.ts';

let folder: string;
beforeAll(async () => {
  folder = await buildKitPage('features/training/set-table/testing/openSetTablePage.ts', 'set-table');
});

/** The cards of a workout in progress with their keyboard, apart from the app. */
const test = base.extend<{ openCards: (query?: string) => Promise<Page> }>({
  openCards: async ({ phone }, lend) => {
    const server = await start({ page: folder });
    await lend(async (query = '') => {
      const page = await phone.newPage();
      await page.goto(`${server.url}/?${query}`);
      await page.getByTestId('card-0').waitFor();
      return page;
    });
    await server.close();
  },
});

const cell = (page: Page, name: string, card = 0) =>
  page.getByTestId(`card-${card}`).getByRole('button', { name, exact: true });

const keyboardOf = (page: Page) => page.getByTestId('corvanta-keyboard');

/** The keyboard slides up from below the screen. */
async function standStill(keyboard: Locator) {
  const bottom = async () => {
    const box = await keyboard.boundingBox();
    return box && Math.round(box.y + box.height);
  };
  await expect.poll(bottom).toBe(844);
}

async function press(page: Page, ...keys: string[]) {
  for (const name of keys) {
    const key = keyboardOf(page).getByRole('button', { name, exact: true });
    await key.click();
  }
}

test('a set is typed field by field and ticked with one tap', async ({ openCards }) => {
  const page = await openCards();
  await cell(page, 'Weight, Set 3').click();
  await keyboardOf(page).getByRole('tab', { name: 'Keys' }).click();
  await press(page, '8', '5', 'Next', '9');
  await expect.poll(() => cell(page, 'Weight, Set 3').textContent()).toBe('85');
  expect(await cell(page, 'Reps, Set 3').textContent()).toBe('9');

  const tick = page.getByRole('checkbox', { name: 'Done, Set 3' }).first();
  await tick.click();
  await keyboardOf(page).waitFor({ state: 'detached' });
  expect(await tick.isChecked()).toBe(true);
});

test('real keys type, and lead from field to field', async ({ openCards }) => {
  const page = await openCards();
  await cell(page, 'Weight, Set 3').click();
  for (const key of ['8', '5', 'Enter', '9', 'Shift+Tab', '9', '0']) await page.keyboard.press(key);
  await expect.poll(() => cell(page, 'Weight, Set 3').textContent()).toBe('90');
  expect(await cell(page, 'Reps, Set 3').textContent()).toBe('9');
});

test('the next set takes over its plan when it is ticked untouched', async ({ openCards }) => {
  const page = await openCards();
  await page.getByRole('checkbox', { name: 'Done, Set 3' }).first().click();
  await expect.poll(() => cell(page, 'Reps, Set 3').textContent()).toBe('8');
  expect(await page.getByRole('checkbox', { name: 'Done, Set 2' }).first().isChecked()).toBe(true);
});

test('a finger that trembles ticks a set, and doesn’t open it again', async ({ openCards }) => {
  const page = await openCards();
  const tick = page.getByRole('checkbox', { name: 'Done, Set 3' }).first();
  await tick.dblclick();
  await expect.poll(() => cell(page, 'Reps, Set 3').textContent()).toBe('8');
  expect(await tick.isChecked()).toBe(true);
});

test('a value that is taken out of a set that is done leaves no plan in its place', async ({ openCards }) => {
  const page = await openCards();
  const weight = cell(page, 'Weight, Set 1');
  await weight.click();
  await keyboardOf(page).getByRole('tab', { name: 'Keys' }).click();
  for (const _digit of '80') await page.keyboard.press('Backspace');
  await press(page, 'Close keyboard');
  await expect.poll(() => weight.textContent()).toBe('–');
});

test('sets that are ticked together without any repetitions ask for them once', async ({ openCards }) => {
  const page = await openCards();
  const tick = page.getByTestId('card-1').getByRole('checkbox', { name: 'Done, Set 3' });
  await tick.click();
  await keyboardOf(page).getByText('Reps').waitFor();
  expect(await tick.isChecked()).toBe(false);
  await press(page, '8', 'Close keyboard');
  await expect.poll(() => tick.isChecked()).toBe(true);
  for (const reps of ['Reps, Set 1', 'Reps, Set 2', 'Reps, Set 3']) {
    expect(await cell(page, reps, 1).textContent()).toBe('8');
  }
});

test('one more set is added from the keyboard and typed into next', async ({ openCards }) => {
  const page = await openCards();
  await cell(page, 'Hold Time, Set 2', 2).click();
  await press(page, 'Add set', '4', '5');
  await expect.poll(() => cell(page, 'Hold Time, Set 3', 2).textContent()).toBe('0:45');
});

test('the wheel starts at the plan and gives the row on which it is let go', async ({ openCards }) => {
  const page = await openCards();
  await cell(page, 'Weight, Set 3').click();
  const wheel = keyboardOf(page).getByRole('slider', { name: 'Weight' });
  await standStill(keyboardOf(page));
  const box = await wheel.boundingBox();
  if (!box) throw new Error('There is no wheel.');
  expect(await cell(page, 'Weight, Set 3').textContent()).toBe('80');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y - 72, { steps: 12 });
  await page.waitForTimeout(150); // a finger that rests before it lifts is no flick
  await page.mouse.up();
  await expect.poll(() => wheel.getAttribute('aria-valuetext')).toBe('85 kg');
});

test('a key press changes its own cell and nothing else', async ({ openCards }) => {
  const page = await openCards('workout=long');
  await cell(page, 'Reps, Set 2').click();
  await press(page, '1');
  const elsewhere = await page.evaluate(async () => {
    const changed: Node[] = [];
    const observer = new MutationObserver((changes) => changed.push(...changes.map(({ target }) => target)));
    observer.observe(document.body, { childList: true, characterData: true, subtree: true });
    const find = (label: string) => document.querySelector<HTMLElement>(`[aria-label="${label}"]`);
    find('2')?.click();
    await new Promise(requestAnimationFrame);
    observer.disconnect();
    if (changed.length === 0) throw new Error('The key changed nothing.');
    return changed.filter((node) => !find('Reps, Set 2')?.contains(node)).length;
  });
  expect(elsewhere).toBe(0);
});
