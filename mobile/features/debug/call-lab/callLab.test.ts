/*
 * Checks the parts of the call lab that need no timers or dock: the timeline, the landing of logs,
 * the recap and the messages left in the thread. Small made-up logs feed the cases on landing and
 * recaps, and the last test runs over the real scripts.
 */
import { describe, expect, test } from 'vitest';
import { buildCallTimeline } from './buildCallTimeline';
import type { CallTurn, LabLog } from './CallScript';
import { CALL_SCRIPTS } from './callScripts.table';
import { landLog, newestUndoable, recapFor } from './landedLogs';
import { messagesAfterCall } from './labThread';

const water: LabLog = { text: 'Water · 250 ml', kind: 'water', line: 'Water' };
const rest: LabLog = { text: 'Rest · 2:00', kind: 'timer', line: 'Rest' };
const food = (label: string, calories: number, kind: LabLog['kind'] = 'food'): LabLog => ({
  text: label,
  kind,
  line: label,
  foods: [{ label, calories, proteinG: 1, carbsG: 2, fatG: 3 }],
});

const captions = (turn: CallTurn) =>
  buildCallTimeline({ turns: [turn] }).filter((event) => event.type === 'caption');

test('words are heard one after another, and the answer too, unless it tells of a failure', () => {
  // A single spoken word gives two captions: the word as it is heard, then the whole line,
  // settled.
  const [first, settled, ...answer] = captions({ you: 'Hello', ziv: 'Good morning' });
  expect([first?.settled, settled?.settled]).toEqual([false, true]);
  // The bound for five letters is 245 ms; the settling gap of 350 ms comes on top.
  expect((settled?.at ?? 0) - (first?.at ?? 0)).toBeGreaterThanOrEqual(95 + 30 * 5);
  expect(answer.map(({ text, settled: isWhole }) => [text, isWhole])).toEqual([
    ['Good', false],
    ['Good morning', true],
  ]);
  // The first two captions are the person's, so the slice leaves Ziv's.
  const failed = captions({ you: 'Hello', ziv: 'I lost you', trouble: true }).slice(2);
  expect(failed).toMatchObject([{ text: 'I lost you', kind: 'error', settled: true }]);
});

test('a correction takes the place of what was noted last, and a timer leaves nothing to undo', () => {
  const eggs = landLog([water], food('Eggs', 155));
  const corrected = landLog(eggs, food('Three eggs', 233, 'edit'));
  // The edit brings its own line but takes over the kind of the log it replaces.
  expect(corrected).toMatchObject([water, { line: 'Three eggs', kind: 'food' }]);
  // Tests identity, not equality: a timer must hand back the very same array.
  expect(landLog(corrected, rest)).toBe(corrected);
  expect(newestUndoable(corrected)?.line).toBe('Three eggs');
});

test('the recap adds up what was eaten, and lists the rest', () => {
  const recap = recapFor({ id: 'x', recap: 'Done.' }, [water, food('Eggs', 155), food('Toast', 81)]);
  expect(recap?.text).toBe('Done.\n\n- Water');
  // 155 + 81 = 236 kcal, and two foods with 1 g of protein each give 2.
  expect(recap?.cards).toMatchObject([
    { id: 'lab-food-x', macros: { calories: 236, dayCalories: 236, proteinG: 2 }, rows: [{}, {}] },
  ]);
  expect(recapFor({ id: 'x', recap: 'Done.' }, [])).toBeNull();
});

describe('what a call leaves in the thread', () => {
  const script = { id: 'x', title: 'X', recap: 'Done.', turns: [] };
  // 61.9 seconds are floored to 61, hence 1:01, and 750 are 12 × 60 + 30.
  test.each([
    [{ answered: true, seconds: 61.9, landed: [] }, ['Call with Ziv · 1:01']],
    [{ answered: true, seconds: 750, landed: [water] }, ['Call with Ziv · 12:30', 'Done.\n\n- Water']],
    [{ answered: false, seconds: 0, landed: [] }, []],
  ])('%o', (call, texts) => {
    const messages = messagesAfterCall({ script, ...call });
    // The summary carries systemText and no text, the recap the reverse, so one expression reads
    // both.
    expect(messages.map(({ text, systemText }) => text ?? systemText)).toEqual(texts);
  });
});

test('receipts and recaps of the written calls tell the calories of their foods', () => {
  const logs = CALL_SCRIPTS.flatMap(({ turns }) => turns.flatMap((turn) => turn.logs ?? []));
  // Logs without foods add up to 0 and pass; the others must name their sum.
  const wrong = logs.filter(({ text, foods = [] }) => {
    const calories = foods.reduce((sum, food) => sum + food.calories, 0);
    return calories > 0 && !text.includes(`${calories} kcal`);
  });
  expect(wrong).toEqual([]);
});
