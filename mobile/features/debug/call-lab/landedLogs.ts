import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import type { CallScript, LabLog } from './CallScript';

/** These change nothing that is kept. */
const PASSING: ReadonlySet<ReceiptKind> = new Set(['timer', 'navigate', 'workout', 'undo']);

/** Only what is kept lands. A correction takes the place of what was noted last. */
export function landLog(landed: readonly LabLog[], log: LabLog): readonly LabLog[] {
  if (PASSING.has(log.kind)) return landed;
  const corrected = log.kind === 'edit' ? newestUndoable(landed) : undefined;
  return corrected
    ? landed.map((one) => (one === corrected ? { ...log, kind: corrected.kind } : one))
    : [...landed, log];
}

export const loggedCount = (landed: readonly LabLog[]) => landed.length;

export const newestUndoable = (landed: readonly LabLog[]) => landed.at(-1);

/** Whether the receipt of such a change offers to take it back. */
export const isUndoable = (kind: ReceiptKind) => !PASSING.has(kind);

/** What a day's food is held against. */
const DAY_GOAL_KCAL = 2200;

/** What Ziv writes once a call is over, or null when nothing of it is left. */
export function recapFor(
  script: Pick<CallScript, 'id' | 'recap'>,
  landed: readonly LabLog[],
): { text: string; cards: ChatCard[] } | null {
  if (landed.length === 0) return null;
  const foods = landed.flatMap((log) => log.foods ?? []);
  const sum = (field: 'calories' | 'proteinG' | 'carbsG' | 'fatG') =>
    foods.reduce((total, food) => total + food[field], 0);
  const meal: ChatCard = {
    id: `lab-food-${script.id}`,
    type: 'foodLog',
    title: 'Breakfast',
    rows: foods.map(({ label, calories }) => ({ label, value: `${calories} kcal` })),
    macros: {
      calories: sum('calories'),
      proteinG: sum('proteinG'),
      carbsG: sum('carbsG'),
      fatG: sum('fatG'),
      dayCalories: sum('calories'),
      dayCalorieGoal: DAY_GOAL_KCAL,
    },
  };
  const lines = landed.filter(({ foods: eaten, card }) => !eaten && !card).map(({ line }) => `- ${line}`);
  return {
    text: lines.length > 0 ? `${script.recap}\n\n${lines.join('\n')}` : script.recap,
    cards: [...(foods.length > 0 ? [meal] : []), ...landed.flatMap(({ card }) => card ?? [])],
  };
}
