import type { MyOrgs } from '@corvanta/shared/src/gyms/LiveOrg';
import { expect } from 'vitest';
import { findBarriers } from './findBarriers.ts';
import { test } from './harness.ts';

test(
  'people look around in a demo gym, set up a trial one, and nothing of it reaches the server',
  { timeout: 120_000 },
  async ({ signedIn: app, server }) => {
    await app.goto(`${server.url}/hub/gyms`);
    const sent: string[] = [];
    app.on('request', (request) => {
      if (request.method() !== 'GET' && request.url().includes('/orgs')) sent.push(request.url());
    });
    await app.getByRole('button', { name: 'Look around first' }).click();
    await app.getByRole('button', { name: 'Open Iron Marsh Barbell as its owner' }).click();
    await app.getByRole('button', { name: /^Front door\. Locks itself/ }).click();
    await app.getByRole('button', { name: /^Front door\. Open, locks in/ }).waitFor();
    await app.getByRole('button', { name: /^Front door\. Locks itself/ }).waitFor();

    await app.getByRole('tab', { name: 'Classes', exact: true }).click();
    const person = app.getByRole('checkbox').first();
    await person.click();
    await expect.poll(() => person.isChecked()).toBe(true);
    await app.getByText('1 in · 13 of 16 booked').waitFor();

    for (const tab of ['Members', 'Team', 'Floor']) {
      await app.getByRole('tab', { name: tab, exact: true }).click();
      expect(await findBarriers(app)).toEqual([]);
    }
    const goBack = () => app.getByRole('button', { name: 'Go back' }).locator('visible=true').click();
    await goBack();
    await app.getByRole('button', { name: /^As a member/ }).click();
    await app.getByRole('tab', { name: 'Northlight' }).click();
    await app.getByRole('button', { name: 'Sports massage, 7:30 PM' }).click();
    await app.getByText('Booked Sports massage at 7:30 PM.').waitFor();
    expect(await findBarriers(app)).toEqual([]);

    await goBack();
    await app.getByRole('button', { name: /^Set up a trial gym/ }).click();
    await app.getByRole('textbox', { name: 'Gym name' }).fill('Harbour Lions');
    await app.getByRole('textbox', { name: 'City' }).fill('Port Alder');
    await app.getByRole('radio', { name: 'BJJ' }).click();
    const goOn = app.getByRole('button', { name: 'Continue' });
    await goOn.click();
    await app.getByRole('tab', { name: 'Start with plans' }).click();
    await goOn.click();
    await app.getByRole('button', { name: 'Connect' }).click();
    await goOn.click();
    await app.getByRole('button', { name: 'Pair Front door', exact: true }).click();
    await app.getByRole('button', { name: 'Open the trial gym' }).click();
    await app.getByText('Harbour Lions is open').waitFor();
    await app.getByText('This is a demo').waitFor();
    expect(await findBarriers(app)).toEqual([]);
    expect(sent).toEqual([]);
  },
);

test(
  'a gym is created once, also when the answer is lost, and what its owner changes is kept',
  { timeout: 120_000 },
  async ({ signedIn: app, server }) => {
    await app.goto(`${server.url}/hub/gyms`);
    await app.getByRole('button', { name: 'Create your gym' }).click();
    const address = app.getByRole('textbox', { name: 'Public address' });
    const open = app.getByRole('button', { name: 'Open my gym' });
    await app.getByRole('textbox', { name: 'Name', exact: true }).fill('Oak & Elm');
    await app.getByText('/g/oak-and-elm is free').waitFor();
    await address.fill('iron');
    await app.getByText('That address belongs to a demo gym').first().waitFor();
    await expect.poll(() => open.isDisabled()).toBe(true);
    await address.fill('');
    await app.getByRole('radio', { name: 'Brand color #FACC15' }).click();
    await app.getByRole('textbox', { name: 'How many people fit in' }).fill('1,200');

    expect(await findBarriers(app)).toEqual([]);
    let isLost = false;
    await app.route('**/api/orgs', async (route) => {
      if (isLost || route.request().method() !== 'POST') return route.continue();
      isLost = true;
      await route.fetch();
      return route.abort();
    });
    await open.click();
    await app.getByText('Couldn’t create your gym. Try again.').waitFor();
    await open.click();
    await app.getByText('Oak & Elm is open').first().waitFor();

    await app.getByRole('button', { name: 'Gym menu' }).click();
    await app.getByRole('button', { name: 'Gym settings' }).click();
    const capacity = app.getByRole('textbox', { name: 'How many people fit in' });
    await expect.poll(() => capacity.inputValue()).toBe('1200');
    await app.getByRole('textbox', { name: 'Short name' }).fill('Oak');
    await app.getByRole('button', { name: 'Save' }).click();
    await app.getByText('Everyone at Oak sees the changes now.').first().waitFor();

    await app.goto(`${server.url}/today`);
    await app.getByRole('button', { name: 'Open Oak as Owner' }).click();
    await app.getByText('Set up your gym').waitFor();

    // A second gym of the same name doesn't lead to the first, even when its address couldn't be checked.
    await app.route('**/slug-check*', (route) => route.abort());
    await app.getByRole('button', { name: 'Gym menu' }).click();
    await app.getByRole('button', { name: 'Add a gym' }).click();
    await app.getByRole('textbox', { name: 'Name', exact: true }).fill('Oak & Elm');
    await open.click();
    await app.getByText('Another gym has that address.').first().waitFor();

    const { database } = server.context;
    const gyms = database.prepare('SELECT record FROM gyms').all();
    expect(gyms).toHaveLength(1);
    expect(JSON.parse(String(gyms[0]?.record)) as MyOrgs['orgs'][number]).toMatchObject({
      shortName: 'Oak',
      brandAccent: '#facc15',
      brandOnAccent: '#171717',
    });
  },
);
