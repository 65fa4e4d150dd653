import { isWorkMeasurement } from '@corvanta/shared/src/training/measurements/enteredValue';
import { GYM_WEIGHT_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';
import { getMeasurementDisplayName } from '@corvanta/shared/src/training/measurements/measurementUnit';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { toShownText } from '../../mobile/components/amount-keyboard/fieldValue.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import type { Hands, Recording } from './recording.ts';
import { tap } from './tap.ts';

const KEYS = ['1', '2', '5', '8', '0', 'Backspace', 'Enter'];
const SHORTLY_MS = 2000;
const IN_REPS = ['Barbell Squat', 'Push-Up', 'Barbell Deadlift'];
const EXERCISES = ['Plank', ...IN_REPS];

/** Workouts, logged in the list of their exercises. */
export const workout: Recording = {
  open: async ({ app }) => {
    const tab = app.getByRole('tab', { name: /^Train/ });
    // A press on the open tab starts a workout.
    if ((await tab.getAttribute('aria-selected')) !== 'true') await tab.click();
    const start = app.getByRole('button', { name: 'Start Full Body' });
    await start
      .or(app.getByRole('button', { name: 'Add exercises' }))
      .first()
      .waitFor();
    if (!(await start.isVisible())) return;
    await start.click();
    await showAs(app, 'list');
  },
  fingers: {
    type: { weight: 40, move: type },
    tick: { weight: 20, move: ({ app, chance }) => tap(app, /^Done, Set/, chance) },
    addSet: { weight: 4, move: ({ app, chance }) => tap(app, /^Add set$/, chance) },
    deleteSet: { weight: 6, move: deleteSet },
    undo: { weight: 6, move: ({ app, chance }) => tap(app, /^Undo$/, chance) },
    addExercise: { weight: 2, move: addExercise },
    swapExercise: { weight: 3, move: (hands) => swapExercise(hands) },
    moveExercise: {
      weight: 2,
      move: (hands) => chooseInMenu(hands, hands.chance.pick(['Move Up', 'Move Down'])),
    },
    removeExercise: { weight: 1, move: removeExercise },
    useFocusView: { weight: 2, move: useFocusView },
    finish: { weight: 1, move: finish },
  },
  read: async ({ app, putAway }) => [...putAway, await app.evaluate(readCards)],
  readServer: ({ server, userId }) =>
    openSyncRows(server.context)
      .readAll(userId, 'workouts')
      .filter((log) => log.workoutType === 'Log')
      .sort((a, b) => String(a.workoutLogStartedAt).localeCompare(String(b.workoutLogStartedAt)))
      .map((log) => (log.workoutData ?? []).map(describeEntry)),
};

async function type({ app, chance }: Hands) {
  const isFound = await tap(app, /, Set \d+$/, chance);
  for (let left = chance.below(5); left >= 0; left -= 1) await app.keyboard.press(chance.pick(KEYS));
  return isFound;
}

/** As the keyboard and screen readers do, which need no swipe. */
async function deleteSet({ app, chance }: Hands) {
  const buttons = app.getByRole('button', { name: /^Delete set/ });
  const count = await buttons.count();
  if (count === 0) return false;
  await buttons.nth(chance.below(count)).focus();
  await app.keyboard.press('Enter');
  return true;
}

async function addExercise({ app, chance }: Hands) {
  await app.keyboard.press('Escape');
  await app.getByRole('button', { name: 'Add exercises' }).click();
  await pickExercise(app, chance.pick(EXERCISES));
  await app.getByRole('button', { name: 'Add 1' }).click();
}

/** Another exercise may have no place for what was logged, unless both are counted. */
export async function swapExercise(hands: Hands, { isCounted = false } = {}) {
  if (!(await chooseInMenu(hands, 'Swap Exercise'))) return false;
  await pickExercise(hands.app, hands.chance.pick(isCounted ? IN_REPS : EXERCISES));
  return true;
}

async function pickExercise(app: Hands['app'], name: string) {
  await app.getByRole('textbox', { name: 'Search exercises' }).fill(name);
  await app.getByText(name, { exact: true }).filter({ visible: true }).first().click();
}

async function removeExercise(hands: Hands) {
  if (!(await chooseInMenu(hands, 'Remove Exercise'))) return false;
  // It asks only about one that holds something.
  const confirm = hands.app.getByRole('button', { name: 'Remove', exact: true });
  await confirm.click({ timeout: SHORTLY_MS }).catch(() => {});
  return true;
}

/** The first exercise has no way up, and a touch may miss a card that is just moving. */
async function chooseInMenu({ app, chance }: Hands, name: string): Promise<boolean> {
  if (!(await tap(app, /^Exercise options$/, chance))) return false;
  const title = app.getByRole('dialog').getByText('Exercise Summary');
  const isOpen = await title.waitFor({ timeout: SHORTLY_MS }).then(
    () => true,
    () => false,
  );
  if (!isOpen) return false;
  const choice = app.getByRole('button', { name });
  const isOffered = await choice.isVisible();
  if (isOffered) await choice.click();
  else await app.keyboard.press('Escape');
  await title.waitFor({ state: 'detached' });
  return isOffered;
}

async function useFocusView({ app, chance }: Hands) {
  await showAs(app, 'focus');
  await tap(app, /^Log set/, chance);
  await app.keyboard.press('5');
  await showAs(app, 'list');
}

export async function showAs(app: Hands['app'], view: 'focus' | 'list') {
  await app.getByRole('button', { name: 'Change the view' }).click();
  await app.getByRole('radio', { name: new RegExp(`^${view}`, 'i') }).click();
  await app.getByRole('button', { name: `Use ${view} view` }).click();
  await app.getByRole('dialog').first().waitFor({ state: 'detached' });
}

async function finish(hands: Hands) {
  const { app, putAway } = hands;
  await app.getByRole('button', { name: 'Finish' }).click();
  const question = app.getByRole('dialog');
  const yes = question.getByRole('button', { name: 'Finish' });
  const no = question.getByRole('button', { name: 'Keep going' });
  await yes.or(no).first().waitFor();
  if (await yes.isVisible()) {
    putAway.push(await app.evaluate(readCards));
    await yes.click();
    await app.getByRole('button', { name: 'Continue', exact: true }).waitFor();
    await app.goBack();
    await app.getByRole('button', { name: 'Start Full Body' }).waitFor();
  } else await no.click();
  await workout.open(hands);
}

interface Shown {
  name: string;
  sets: { isDone: boolean; values: Record<string, string> }[];
}

/** Runs in the page. What was logged is drawn bolder than what is planned. */
async function readCards(): Promise<Shown[]> {
  for (let frame = 0; frame < 2; frame += 1) await new Promise(requestAnimationFrame);
  const cards: Shown[] = [];
  for (const node of document.querySelectorAll<HTMLElement>('[role]')) {
    if (node.offsetParent === null) continue;
    const role = node.getAttribute('role');
    if (role === 'heading' && node.closest('[role=button]')) cards.push({ name: node.innerText, sets: [] });
    const [, field = '', number = 0] = /^(.+), Set (\d+)$/.exec(node.ariaLabel ?? '') ?? [];
    const sets = cards.at(-1)?.sets;
    if (!field || !sets) continue;
    const set = (sets[Number(number) - 1] ??= { isDone: false, values: {} });
    if (role === 'checkbox') set.isDone = node.ariaChecked === 'true';
    const value = document.getElementById(node.getAttribute('aria-describedby') ?? '');
    if (!value?.innerText || Number(getComputedStyle(value).fontWeight) < 600) continue;
    set.values[field] = value.innerText;
  }
  return cards;
}

function describeEntry({ exerciseName = '', exerciseData = [] }: WorkoutDataEntry): Shown {
  const sets = exerciseData.map(({ setCompleted = false, setMeasurements = [] }) => {
    const values = setMeasurements.flatMap(({ measurementCode: code, measurementValue: value }) => {
      const text = toShownText(
        { measurementCode: code, measurementSystem: 'metric' },
        value,
        isWorkMeasurement(code) || GYM_WEIGHT_CODES.has(code),
      );
      return text && code !== 'REST' ? [[getMeasurementDisplayName(code), text]] : [];
    });
    return { isDone: setCompleted, values: Object.fromEntries(values) as Record<string, string> };
  });
  return { name: exerciseName, sets };
}
