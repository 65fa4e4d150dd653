import { acceptSpoken } from '@corvanta/shared/src/food/food-engine/acceptSpoken';
import { itemToQueueSpec } from '@corvanta/shared/src/food/food-engine/itemToQueueSpec';
import { spokenFoodText } from '@corvanta/shared/src/food/food-engine/spokenFoodText';
import type { DescribeReading, ResolvedLookups } from '@corvanta/shared/src/food/food-engine/types';
import type { FoodAnswer } from '@corvanta/shared/src/voice/phrases/food/readFoodAnswer';
import { spokenQuestions } from '@corvanta/shared/src/voice/food/spokenQuestions';
import type { FoodQuestion } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { answerTold, tellPart } from '#/features/food/describe-food/answerTold';
import { newLine, readTold, type ToldMeal } from '#/features/food/describe-food/describedMeal';
import { lookUpTold } from '#/features/food/describe-food/lookUpTold';
import { getMealMemory } from '#/features/food/food-look-ups/mealMemory';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { getT } from '#/lib/localization/chosenLanguage';
import type { DescribeOutcome } from './DescribeOutcome';
import {
  deleteDiaryLines,
  fingerprintLines,
  type DiaryLine,
  type FoodTarget,
  toDiaryLine,
  writeDiaryLines,
} from './diaryLines';
import { celebrateMealLogged } from '../mealCelebration';

/** The last meal that was told to the diary. An answer or a change is one more line of it, and alters what was written. */
interface SpokenMeal {
  told: ToldMeal;
  target: FoodTarget;
  /** By item key. */
  written: Readonly<Record<string, DiaryLine>>;
}

let last: SpokenMeal | null = null;

/** Another person, or another conversation: "make it a large" means nothing any more. */
export const forgetSpokenMeal = () => void (last = null);

const startMeal = (target: FoodTarget): SpokenMeal => ({
  told: {
    lines: [],
    edits: {},
    resolved: new Map(),
    picks: {},
    memory: getMealMemory(),
    scope: createUuidV4(),
  },
  target,
  written: {},
});

/**
 * Writes described foods into the diary, or changes what was told last. Nothing when the words name no food, or no meal
 * waits to be changed.
 */
export async function describeToDiary(
  heard: string,
  mode: 'add' | 'change',
  target: FoodTarget,
): Promise<DescribeOutcome | undefined> {
  const before = mode === 'add' ? startMeal(target) : last;
  const text = spokenFoodText(heard, mode);
  if (!before || !text || before.target.userId !== target.userId) return undefined;
  const line = newLine(text);
  const told = { ...before.told, lines: [...before.told.lines, line] };
  const previous = readTold(before.told);
  const read = (resolved: ResolvedLookups) => {
    const reading = readTold({ ...told, resolved });
    const accepted = acceptSpoken(reading, line.id, mode, previous);
    return accepted && { reading, accepted, resolved };
  };
  const understood = read(told.resolved) ?? read(await lookUpTold(told));
  if (!understood) return undefined;
  const { accepted, resolved } = understood;
  return writeMeal(before, { ...told, resolved }, accepted, mode);
}

/** Answers what a food of the last meal leaves open. Nothing when it doesn't ask that any more. */
export async function answerInDiary(
  question: FoodQuestion,
  answer: FoodAnswer,
  userId: string,
): Promise<DescribeOutcome | undefined> {
  const before = last?.target.userId === userId ? last : null;
  if (!before) return undefined;
  if ('foods' in answer) {
    const text = tellPart(before.told, question, answer.foods);
    return text === undefined ? undefined : describeToDiary(text, 'change', before.target);
  }
  const answered = answerTold(before.told, question, answer);
  if (!answered) return undefined;
  const changed = readTold(answered.told).items.filter(({ key }) => key === answered.itemKey);
  return writeMeal(before, answered.told, { added: [], changed, removed: [] }, 'change');
}

/** Writes what has changed in a meal. */
async function writeMeal(
  before: SpokenMeal,
  told: ToldMeal,
  accepted: NonNullable<ReturnType<typeof acceptSpoken>>,
  mode: 'add' | 'change',
): Promise<DescribeOutcome> {
  const written = planLines(readTold(told), told.scope, before.written);
  const isSame = (key: string) => written[key] === before.written[key];
  const changed = Object.keys(written).filter((key) => !isSame(key));
  const gone = Object.keys(before.written).filter((key) => !written[key]);
  await writeDiaryLines(
    changed.flatMap((key) => written[key] ?? []),
    before.target,
  );
  await deleteDiaryLines(gone.flatMap((key) => before.written[key] ?? []));
  // An answer or a change is no other meal.
  if (mode === 'add') {
    const lines = changed.flatMap((key) => written[key] ?? []);
    celebrateMealLogged(lines.map(({ spec, delta }) => ({ name: spec.name, quantity: delta })));
  }
  const after: SpokenMeal = { ...before, told, written };
  const altered = changed.flatMap((key) => (before.written[key] && written[key]) ?? []);
  const readAltered = () => fingerprintLines(altered, before.target.date);
  const asWritten = await readAltered();
  last = after;
  const items = [...accepted.added, ...accepted.changed];
  return {
    names: [...items, ...accepted.removed].map(({ label }) => label),
    changed: accepted.changed.length + accepted.removed.length > 0,
    pending: items.some(({ key }) => !written[key]),
    questions: spokenQuestions(items, getT()),
    undo: async () => (await readAltered()) === asWritten && takeBack(before, after, [...changed, ...gone]),
  };
}

/** A line for each food that needs no further answer. Those that stayed the same keep theirs. */
function planLines(
  reading: DescribeReading,
  scope: string,
  before: SpokenMeal['written'],
): SpokenMeal['written'] {
  const lines: Record<string, DiaryLine> = {};
  for (const item of reading.items) {
    const spec = itemToQueueSpec(item, scope, 'VOICE');
    const known = before[item.key];
    if (!spec) continue;
    if (known?.spec.lineKey === spec.lineKey) lines[item.key] = known;
    else lines[item.key] = { ...(known ?? toDiaryLine({ spec, delta: 1 })), spec };
  }
  return lines;
}

async function takeBack(before: SpokenMeal, after: SpokenMeal, keys: readonly string[]): Promise<boolean> {
  const added = keys.flatMap((key) => (before.written[key] ? [] : (after.written[key] ?? [])));
  const altered = keys.flatMap((key) => before.written[key] ?? []);
  if (altered.length > 0) await writeDiaryLines(altered, before.target);
  await deleteDiaryLines(added);
  if (last === after) last = before.told.lines.length > 0 ? before : null;
  return true;
}
