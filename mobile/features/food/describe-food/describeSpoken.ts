import { acceptSpoken } from '@corvanta/shared/src/food/food-engine/acceptSpoken';
import { isAmbiguousFoodAnswer } from '@corvanta/shared/src/food/food-engine/look-ups/isAmbiguousFoodAnswer';
import { spokenFoodText } from '@corvanta/shared/src/food/food-engine/spokenFoodText';
import type { ResolvedLookups } from '@corvanta/shared/src/food/food-engine/types';
import { spokenQuestions } from '@corvanta/shared/src/voice/food/spokenQuestions';
import type { FoodAnswer } from '@corvanta/shared/src/voice/phrases/food/readFoodAnswer';
import type { FoodQuestion } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { getT } from '#/lib/localization/chosenLanguage';
import { lookupSpokenFood } from '../food-look-ups/lookupSpokenFood';
import { pendingRequests } from '../food-look-ups/readLines';
import type { SpokenChange } from '../meal-tray/foodVoiceBridge';
import { answerTold, tellPart } from './answerTold';
import {
  changeTold,
  describedMeal,
  leaveLoggedMeal,
  newLine,
  readTold,
  stageMeal,
  type ToldMeal,
} from './describedMeal';
import { undoStaged } from './stageSpoken';

type Mode = 'add' | 'change';

interface Listening {
  ctx: () => TrayContext | undefined;
  isOnline: () => boolean;
  /** Whether the screen with the description is still there. */
  isShown: () => boolean;
}

/**
 * Adds spoken foods to the described meal and the tray, or changes what is there. Foods that the phone doesn't know are
 * looked up first. Nothing when the words name none, or when the meal changed meanwhile.
 */
export async function describeSpoken(
  heard: string,
  mode: Mode,
  listening: Listening,
): Promise<SpokenChange | undefined> {
  if (isAmbiguousFoodAnswer(heard)) throw new Error('Say one amount or choice at a time.');
  const text = spokenFoodText(heard, mode);
  if (!text) return undefined;
  leaveLoggedMeal();
  const known = take(text, mode, describedMeal.getSnapshot().resolved, listening.ctx());
  if (known) return known;
  const resolved = listening.isOnline() ? await lookUp(text, listening) : undefined;
  return resolved && take(text, mode, resolved, listening.ctx());
}

/** Answers what a food of the described meal leaves open. Nothing when it doesn't ask that any more. */
export function answerSpoken(
  question: FoodQuestion,
  answer: FoodAnswer,
  ctx: TrayContext | undefined,
): SpokenChange | undefined {
  const before = describedMeal.getSnapshot();
  if ('foods' in answer) {
    const text = tellPart(before, question, answer.foods);
    return text === undefined ? undefined : take(text, 'change', before.resolved, ctx);
  }
  const answered = answerTold(before, question, answer);
  if (!answered) return undefined;
  const { told, itemKey } = answered;
  changeTold(() => told);
  // What is in the tray has followed. A food that had to wait for the answer joins it.
  const { staged, atStaging } = stageMeal('VOICE', ctx, before.followed[itemKey] ? [] : [itemKey]);
  const items = describedMeal.getSnapshot().reading.items.filter(({ key }) => key === itemKey);
  return {
    names: items.map(({ label }) => label),
    changed: true,
    questions: spokenQuestions(items, getT()),
    undo: () => {
      undoStaged(staged, atStaging, describedMeal.getSnapshot().followed);
      changeTold((now) => ({
        ...now,
        edits: now.edits === told.edits ? before.edits : now.edits,
        resolved: now.resolved === told.resolved ? before.resolved : now.resolved,
      }));
    },
  };
}

/** The look-ups of the meal with those that the words need; nothing when there are none, or they come too late. */
async function lookUp(text: string, { ctx, isShown }: Listening): Promise<ResolvedLookups | undefined> {
  const before = describedMeal.getSnapshot();
  const meal = ctx();
  const { told } = withLine(before, text);
  const reading = readTold(told);
  if (reading.items.some(({ qty }) => !(qty.amount > 0))) throw new Error('An amount must be above zero.');
  const open = pendingRequests(reading, told.lines, before.resolved);
  if (open.length === 0) return undefined;
  const resolved = new Map(before.resolved);
  for (const { key, request } of open) {
    const found = await lookupSpokenFood(request);
    if (found) resolved.set(key, found);
  }
  const now = describedMeal.getSnapshot();
  const isSameMeal =
    before.lines === now.lines && before.edits === now.edits && before.resolved === now.resolved;
  return isShown() && isSameMeal && isSameContext(meal, ctx()) ? resolved : undefined;
}

const isSameContext = (a: TrayContext | undefined, b: TrayContext | undefined) =>
  a?.mealSlot === b?.mealSlot && a?.date === b?.date && a?.loggedAt === b?.loggedAt;

function take(
  text: string,
  mode: Mode,
  resolved: ResolvedLookups,
  ctx: TrayContext | undefined,
): SpokenChange | undefined {
  const before = describedMeal.getSnapshot();
  const { told, lineId } = withLine({ ...before, resolved }, text);
  const accepted = acceptSpoken(readTold(told), lineId, mode, before.reading);
  if (!accepted) return undefined;
  changeTold(() => told);
  const { added, changed, removed } = accepted;
  // Another food in a line's place doesn't follow by itself.
  const changedInTray = [...changed, ...removed].map(({ key }) => key).filter((key) => before.followed[key]);
  const { staged, atStaging } = stageMeal('VOICE', ctx, [...added.map(({ key }) => key), ...changedInTray]);
  const items = [...added, ...changed];
  return {
    names: [...items, ...removed].map(({ label }) => label),
    changed: changed.length + removed.length > 0,
    questions: spokenQuestions(items, getT()),
    undo: () => {
      undoStaged(staged, atStaging, describedMeal.getSnapshot().followed);
      changeTold((now) => {
        const lines = now.lines.filter(({ id }) => id !== lineId);
        return { ...now, lines: lines.length > 0 ? lines : [newLine()] };
      });
      stageMeal('VOICE', ctx, changedInTray);
    },
  };
}

/** The meal with one line more. An empty last line takes the words. */
function withLine(told: ToldMeal, text: string): { told: ToldMeal; lineId: string } {
  const last = told.lines.at(-1);
  const line = last?.text.trim() === '' ? { ...last, text } : newLine(text);
  const others = told.lines.filter(({ id }) => id !== line.id);
  return { told: { ...told, lines: [...others, line] }, lineId: line.id };
}
