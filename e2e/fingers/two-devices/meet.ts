import { comeBackOnline } from '../accidents.ts';
import { showAs } from '../workout.ts';
import { readOpenReps } from './readServer.ts';
import { settle } from './settle.ts';
import { type Device, openWorkout, type World } from './world.ts';

const SENT_AFTER_MS = 4000;

/** Both devices are within reach, and show the same open workout. */
export async function meet(world: World) {
  const { devices, server } = world;
  for (const { context } of devices) await comeBackOnline(context);
  await devices[0]?.app.waitForTimeout(SENT_AFTER_MS);
  const [phone] = devices;
  // The tablet first hears of the phone's workout, or it would begin another one.
  if (phone && !readOpenReps(world)) await openWorkout(phone, server);
  await settle(
    'The server',
    () => readOpenReps(world) !== undefined,
    () => true,
  );
  for (const device of devices) await show(device, world);
}

async function show({ name, app }: Device, world: World) {
  await app.goto(world.server.url);
  const tab = app.getByRole('tab', { name: /^Train/ });
  if ((await tab.getAttribute('aria-selected')) !== 'true') await tab.click(); // another press starts a workout
  await app.getByRole('button', { name: 'Change the view' }).waitFor();
  await showAs(app, 'list');
  await settle(
    `The ${name}`,
    async () => (await app.evaluate(readReps)).toSorted(),
    () => readOpenReps(world),
  );
}

/** Runs in the page. What the fingers have typed has three digits, and a ticked set may take it over. */
export function readReps(): string[] {
  const cells = [...document.querySelectorAll<HTMLElement>('[aria-label^="Reps, Set"]')];
  const texts = cells.flatMap((cell) => {
    const value = document.getElementById(cell.getAttribute('aria-describedby') ?? '');
    const isLogged = value && Number(getComputedStyle(value).fontWeight) >= 600;
    return isLogged && /^\d{3}$/.test(value.innerText) ? value.innerText : [];
  });
  return [...new Set(texts)];
}
