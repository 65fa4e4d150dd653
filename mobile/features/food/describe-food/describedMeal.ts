import { answerMenuQuestion } from '@corvanta/shared/src/food/food-engine/look-ups/answerMenuQuestion';
import { itemToQueueSpec } from '@corvanta/shared/src/food/food-engine/itemToQueueSpec';
import { lineOfItem } from '@corvanta/shared/src/food/food-engine/pendingRequests';
import type {
  DescribeLine,
  DescribeMemory,
  DescribeReading,
  EditOp,
  LineEdits,
  ResolvedLookups,
} from '@corvanta/shared/src/food/food-engine/types';
import type { LoggedViaEnum } from '@corvanta/shared/src/api/valueSets/loggedViaEnum.generated';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { getFoodEngine, onFoodPack } from '../food-look-ups/getFoodEngine';
import { getMealMemory, learnFromMeal } from '../food-look-ups/mealMemory';
import { menuChoices } from '../food-look-ups/menuChoices';
import { readLines } from '../food-look-ups/readLines';
import { mealQueue } from '../meal-tray/mealQueue';
import { type FollowedFoods, followStaged, stageSpoken } from './stageSpoken';
import { readTypedLines } from './typedLines';

/** A meal as it is told line by line. */
export interface ToldMeal {
  lines: readonly DescribeLine[];
  edits: LineEdits;
  resolved: ResolvedLookups;
  /** By item: where a dish came from, when that was chosen for it. */
  picks: Readonly<Record<string, string>>;
  /** What the person usually meant when they began. What they teach in this meal changes the next one. */
  memory: DescribeMemory;
  /** Keeps the meal's lines in the tray apart from those of others. */
  scope: string;
}

interface DescribedMeal extends ToldMeal {
  /** What the lines mean now. */
  reading: DescribeReading;
  /** The foods that wait in the tray already. They follow every further word. */
  followed: FollowedFoods;
  /** Lines of the tray whose foods the words no longer name. */
  unsaid: readonly string[];
}

export const newLine = (text = ''): DescribeLine => ({ id: createUuidV4(), text });

function startMeal(texts: readonly string[] = []): DescribedMeal {
  const told: ToldMeal = {
    lines: texts.length > 0 ? texts.map((text) => newLine(text)) : [newLine()],
    edits: {},
    resolved: new Map(),
    picks: {},
    memory: getMealMemory(),
    scope: createUuidV4(),
  };
  return { ...told, reading: readTold(told), followed: {}, unsaid: [] };
}

export const readTold = ({ lines, edits, resolved, picks, memory }: ToldMeal): DescribeReading =>
  readLines(lines, edits, resolved, getFoodEngine(), {
    menuChoices: menuChoices.getSnapshot(),
    picks,
    memory,
  });

/** It outlives its screen, so that people can come back and change in words what waits in the tray. */
export const describedMeal = createExternalStore<DescribedMeal>({ initialValue: startMeal() });
onUserChange(() => void describedMeal.set(startMeal()));
const readAgain = () => changeTold((told) => told);
menuChoices.subscribe(readAgain);
chosenLanguage.subscribe(readAgain);
onFoodPack(readAgain);

/** Goes on with the meal while its foods wait in the tray or the app was cut off, and begins a new one otherwise. */
export function openDescribedMeal(text = '') {
  const { followed, lines, edits } = describedMeal.getSnapshot();
  const isInTray = ({ lineKey }: { lineKey: string }) => mealQueue.quantityFor(lineKey) > 0;
  if (!Object.values(followed).some(isInTray)) {
    describedMeal.set(startMeal(text ? [text] : readTypedLines()));
    return;
  }
  // What somebody took out of the tray must not come back with the next food.
  const left: Record<string, readonly EditOp[]> = { ...edits };
  for (const [key, food] of Object.entries(followed)) {
    if (food.suspended || isInTray(food)) continue;
    left[food.lineId] = [...(left[food.lineId] ?? []), { op: 'remove', key }];
  }
  const told = lines.filter((line) => line.text.trim() !== '');
  const isTold = text !== '' && told.at(-1)?.text === text;
  changeTold((meal) => ({ ...meal, edits: left, lines: isTold ? told : [...told, newLine(text)] }));
}

/** Begins a new meal once the foods of this one are logged. One that still waits for an answer keeps it open. */
export function leaveLoggedMeal() {
  const { followed, reading, scope } = describedMeal.getSnapshot();
  const staged = Object.values(followed);
  const isOver =
    staged.length > 0 &&
    staged.every(({ lineKey }) => mealQueue.quantityFor(lineKey) === 0) &&
    reading.items.every((item) => itemToQueueSpec(item, scope, 'VOICE'));
  if (isOver) describedMeal.set(startMeal());
}

/** What is told with a choice or a correction for one of its foods. */
export function editTold(told: ToldMeal, reading: DescribeReading, itemKey: string, op: EditOp): ToldMeal {
  if (op.op === 'slot' && op.slot === 'restaurant-menu') {
    const resolved = answerMenuQuestion(reading, op.foods[0]?.food ?? '', told.resolved, itemKey);
    return resolved ? { ...told, resolved } : told;
  }
  const id = lineOfItem(reading, itemKey);
  return id ? { ...told, edits: { ...told.edits, [id]: [...(told.edits[id] ?? []), op] } } : told;
}

/** Changes what is told, and with it the foods that are in the tray already. */
export function changeTold(change: (told: ToldMeal) => ToldMeal) {
  const meal = describedMeal.getSnapshot();
  const told = change(meal);
  const reading = readTold(told);
  const followed = followStaged(meal.followed, reading, told.scope, getFoodEngine());
  const left = Object.entries(meal.followed).flatMap(([key, { lineKey }]) => (followed[key] ? [] : lineKey));
  const isSaid = (key: string) => Object.values(followed).some(({ lineKey }) => lineKey === key);
  const unsaid = [...meal.unsaid, ...left].filter((key) => mealQueue.quantityFor(key) > 0 && !isSaid(key));
  describedMeal.set({ ...meal, ...told, reading, followed, unsaid });
}

/** Puts what is told into the tray, and takes out what the person has talked themselves out of. */
export function stageMeal(loggedVia: LoggedViaEnum, ctx?: TrayContext, keys?: readonly string[]) {
  const { reading, scope, followed, unsaid } = describedMeal.getSnapshot();
  const items = keys ? reading.items.filter(({ key }) => keys.includes(key)) : reading.items;
  const staged = stageSpoken(items, scope, loggedVia, ctx);
  for (const line of mealQueue.snapshot().items) {
    if (unsaid.includes(line.lineKey)) mealQueue.bump(line, -line.quantity);
  }
  const atStaging = followStaged(followed, reading, scope, getFoodEngine());
  describedMeal.update((meal) => ({ ...meal, followed: atStaging, unsaid: [] }));
  learnFromMeal(reading.session.memory);
  return { staged, atStaging };
}
