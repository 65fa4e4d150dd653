import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { MealLine, TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { MEAL_SLOTS, mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { stem } from '@corvanta/shared/src/text/foodWords';
import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import { nameWords } from '@corvanta/shared/src/voice/phrases/nameWords';
import {
  toFailure,
  type VoiceToolArgs,
  VoiceRefusal,
  type VoiceToolResult,
} from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import type { UndoEntry } from '@corvanta/shared/src/voice/tools/undoJournal';
import { deleteDiaryEntry } from '#/features/food/diary/deleteDiaryEntry';
import { commitMealQueue } from '#/features/food/meal-tray/commitMealQueue';
import { type FoodVoiceBridge, getGptFoodBridge } from '#/features/food/meal-tray/foodVoiceBridge';
import { mealQueue } from '#/features/food/meal-tray/mealQueue';
import { buildGptFoodSnapshot } from '../app-state/buildGptFoodSnapshot';
import { num, str } from './readArgs';

/** The line of that number or name. "Oat milk" is found by "milk", and "rice" is not in "licorice". */
export function resolveTrayLine(lines: readonly MealLine[], item?: number, name = ''): MealLine | undefined {
  const numbered = item && lines[item - 1];
  if (numbered) return numbered;
  const spoken = nameWords(stem(name));
  if (spoken.length === 0) return undefined;
  const text = (words: readonly string[]) => ` ${words.join(' ')} `;
  const isWithin = (a: readonly string[], b: readonly string[]) => text(b).includes(text(a));
  const named = lines.map((line) => ({ line, words: nameWords(stem(line.name)) }));
  return (
    named.find(({ words }) => text(words) === text(spoken)) ??
    named.find(({ words }) => isWithin(spoken, words) || isWithin(words, spoken))
  )?.line;
}

export interface TrayToolResult extends VoiceToolResult {
  taken?: Pick<UndoEntry, 'label' | 'undo'>;
}

type TrayTool = (args: VoiceToolArgs, bridge: FoodVoiceBridge) => Promise<TrayToolResult> | TrayToolResult;

const putBack = (lines: readonly MealLine[], ctx?: TrayContext) => {
  for (const line of lines) mealQueue.bump(line, line.quantity, ctx);
};

const removeFood: TrayTool = ({ item, name }) => {
  const line = resolveTrayLine(mealQueue.snapshot().items, num(item), str(name));
  if (!line) throw new VoiceRefusal(phrase('That food is not in the tray.'));
  mealQueue.remove(line.id);
  const message = phrase('Removed {name}', { name: line.name });
  return { ok: true, message, taken: { label: message, undo: async () => (putBack([line]), true) } };
};

const setMealSlot: TrayTool = ({ mealSlot }, { ctx, setSlot }) => {
  const slot = MEAL_SLOTS.find(({ key }) => key === mealSlot);
  if (!slot) throw new VoiceRefusal(phrase('Unknown meal.'));
  const message = phrase('Logging to {meal}', { meal: slot.label });
  setSlot(slot.key);
  mealQueue.setContext({ ...ctx, mealSlot: slot.key });
  if (ctx.mealSlot === slot.key) return { ok: true, message, unchanged: true };
  const undo = async () => {
    const { ctx: now } = mealQueue.snapshot();
    if (now?.mealSlot !== slot.key) return false;
    mealQueue.setContext({ ...now, mealSlot: ctx.mealSlot });
    return true;
  };
  return { ok: true, message, taken: { label: message, undo } };
};

/** As they stand within a sentence. */
const MEALS: Readonly<Record<string, Phrase>> = {
  BREAKFAST: phrase('breakfast'),
  LUNCH: phrase('lunch'),
  DINNER: phrase('dinner'),
  SNACK: phrase('snack'),
};

const logMeal: TrayTool = async (_args, { ctx, creatorProfileId, userId }) => {
  const { items, ctx: chosen } = mealQueue.snapshot();
  if (items.length === 0) throw new VoiceRefusal(phrase('The tray is empty.'));
  try {
    await commitMealQueue(creatorProfileId, userId);
  } catch {
    throw new VoiceRefusal(phrase('Could not write the diary. The tray is still staged.'));
  }
  const context = chosen ?? ctx;
  const meal = MEALS[context.mealSlot] ?? mealSlotLabel(context.mealSlot);
  const message = phrase('Logged your {meal}', { meal });
  const undo = async () => {
    for (const { id } of items) await deleteDiaryEntry({ diaryEntryId: id });
    putBack(items, context);
    return true;
  };
  return { ok: true, message, taken: { label: message, undo } };
};

const tools: Readonly<Record<string, TrayTool>> = {
  remove_food: removeFood,
  set_meal_slot: setMealSlot,
  log_meal: logMeal,
  get_tray_state: () => ({ ok: true, message: phrase('Tray state') }),
};

/** Carries out a tool on the food tray that is open. */
export async function executeGptFoodTool(name: string, args: VoiceToolArgs): Promise<TrayToolResult> {
  const bridge = getGptFoodBridge();
  if (!bridge) return { ok: false, message: phrase('Food logging is not open right now.') };
  const tool = ownValue(tools, name);
  if (!tool) return { ok: false, message: phrase('Unknown tool: {name}', { name }) };
  try {
    const result = await tool(args, bridge);
    return { ...result, state: buildGptFoodSnapshot(getGptFoodBridge()?.ctx ?? bridge.ctx) };
  } catch (error) {
    return { ...toFailure(error, phrase('That did not work.')), state: buildGptFoodSnapshot(bridge.ctx) };
  }
}
