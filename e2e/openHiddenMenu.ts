import type { Page } from 'playwright-core';

export const MENU_CODE = '0938';

export const menuTitle = (app: Page) => app.getByRole('heading', { name: 'Look inside' });

/** Types the code until the app hears it, which it does some seconds after its start. */
export async function openHiddenMenu(app: Page) {
  for (let tries = 0; tries < 60; tries += 1) {
    await app.keyboard.type(MENU_CODE);
    const isOpen = await menuTitle(app)
      .waitFor({ timeout: 500 })
      .then(
        () => true,
        () => false,
      );
    if (isOpen) return;
  }
  throw new Error('The hidden menu did not open.');
}

export async function openGallery(app: Page) {
  await openHiddenMenu(app);
  await app.getByRole('button', { name: /^Design/ }).click();
  await app.getByRole('button', { name: /^Gallery/ }).click();
}
