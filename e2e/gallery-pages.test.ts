import { expect } from 'vitest';
import { test } from './harness.ts';
import { openGallery } from './openHiddenMenu.ts';

test(
  'pages about the app answer what people press, and change nothing of theirs',
  { timeout: 120_000 },
  async ({ signedIn: app }) => {
    await openGallery(app);
    await app.getByRole('tab', { name: 'The app' }).click();
    const open = (title: string) => app.getByText(title, { exact: true }).click();
    const goBack = () => app.getByRole('button', { name: 'Go back' }).last().click();

    await open('How the Virad works');
    await app.getByLabel('Make up your session: 6').waitFor();
    await app.getByRole('spinbutton', { name: 'Time' }).press('ArrowUp');
    await app.getByRole('button', { name: 'Time: 50 minutes' }).waitFor();
    await app.getByRole('button', { name: /^What you have/ }).click();
    await app.getByRole('radio', { name: 'Nothing' }).click();
    await app.getByLabel('Fit your equipment and experience: 90').waitFor();
    await goBack();

    await open('Swap anything, keep the session');
    await app.getByRole('radio', { name: 'Nothing' }).click();
    await app.getByRole('button', { name: 'Use: Dumbbell Bench Press' }).waitFor({ state: 'detached' });
    await app.getByRole('button', { name: 'Use: Push-Up' }).click();
    await app.getByText('In place of Barbell Bench Press').waitFor();
    await goBack();

    await open('Logging without the chore');
    await app.getByText('118 g · 105 kcal').waitFor();
    await app.getByRole('spinbutton', { name: 'Banana' }).press('ArrowUp');
    await app.getByText('177 g · 158 kcal').waitFor();
    await app.getByRole('button', { name: 'Log breakfast' }).click();
    await app.getByText('Logged, if this were yours').waitFor();
    await goBack();

    // What the page's end can't scroll any further up is there all the same.
    await open('Train with one person');
    const last = app.getByText('One of you has finished');
    await app.getByRole('button', { name: 'Continue' }).scrollIntoViewIfNeeded();
    await expect
      .poll(() =>
        last.evaluate((element) => {
          let opacity = 1;
          for (let one: Element | null = element; one; one = one.parentElement) {
            opacity *= Number(getComputedStyle(one).opacity);
          }
          return opacity;
        }),
      )
      .toBe(1);
    await app.getByRole('button', { name: 'Continue' }).click();
    await app.getByText('Better with people').waitFor();
  },
);
