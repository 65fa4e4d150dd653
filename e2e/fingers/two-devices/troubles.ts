import { network } from '../accidents.ts';
import { loseFiles } from '../../loseFiles.ts';
import { inOrder, readServer } from './readServer.ts';
import { settle } from './settle.ts';
import { type Device, type Fingers, signInAgain, toHands, type World } from './world.ts';

/** What happens to devices while people log. */
export const troubles: Fingers = {
  network: { weight: 3, move: (device, { chance }) => network.move(toHands(device, chance)) },

  /** A page that lies idle is frozen by its browser, which may also take its files away. */
  idle: {
    weight: 3,
    move: async ({ context, app }, { chance }) => {
      const session = await context.newCDPSession(app);
      await session.send('Page.setWebLifecycleState', { state: 'frozen' });
      await new Promise((done) => setTimeout(done, chance.below(5000)));
      await session.send('Page.setWebLifecycleState', { state: 'active' });
      await session.detach();
      if (chance.happens(0.5)) await app.evaluate(loseFiles);
    },
  },

  /** Somebody signs in on a new device, and uses it before it has heard of anything. */
  newDevice: { weight: 1, move: useNewDevice },
};

async function useNewDevice(_device: Device, world: World) {
  const { browser, server, logged } = world;
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const app = await context.newPage();
  let hear = () => {};
  const heard = new Promise<void>((resolve) => {
    hear = resolve;
  });
  await context.route('**/api/sync', async (route) => {
    await heard;
    await route.continue();
  });
  await signInAgain(app, server);
  await app.getByTestId('tab-today').click();
  await app.getByRole('button', { name: 'Add to the list' }).click();
  await app.getByRole('button', { name: 'A goal', exact: true }).click();
  const goal = `Goal${(world.created += 1)}`;
  await app.getByRole('textbox', { name: 'Name of the goal' }).fill(goal);
  await app.getByRole('button', { name: 'Continue', exact: true }).click();
  const add = app.getByRole('button', { name: 'Add goal', exact: true });
  await add.click();
  await add.waitFor({ state: 'detached' });
  hear();
  await app.getByText(goal).first().waitFor();
  logged.goals.push(goal);
  await settle(
    'The server',
    () => readServer(world).goals,
    () => inOrder(logged).goals,
  );
  await context.close();
}
