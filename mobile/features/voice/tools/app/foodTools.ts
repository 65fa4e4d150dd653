import { isAmbiguousFoodAnswer } from '@corvanta/shared/src/food/food-engine/look-ups/isAmbiguousFoodAnswer';
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { MEAL_SLOTS, type MealSlotKey } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import {
  type FoodAnswer,
  isPartOfFood,
  readFoodAnswer,
} from '@corvanta/shared/src/voice/phrases/food/readFoodAnswer';
import { spokenOtherDay } from '@corvanta/shared/src/voice/phrases/food/otherDay';
import { namedSpokenItems, sayItem } from '@corvanta/shared/src/voice/food/SpokenFoodItem';
import type { UndoJournal } from '@corvanta/shared/src/voice/tools/undoJournal';
import {
  type FoodQuestion,
  type VoiceToolArgs,
  VoiceRefusal,
  type VoiceToolResult,
  type VoiceToolTurn,
} from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { findVoiceTool } from '@corvanta/shared/src/voice/tools/voiceTools.table';
import type { ExecutorDeps, MealTarget } from '../ExecutorDeps';
import type { DescribeOutcome } from '../food/DescribeOutcome';
import { str } from '../readArgs';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MOST_REMEMBERED_RESPONSES = 20;
/** Of the choices of a question. */
const MOST_NAMED = 4;

type Place = 'tray' | 'diary';

const listNames = (names: readonly string[]): Phrase =>
  names.length <= 2 ? phraseFromData(names.join(' + ')) : phrase('{count} foods', { count: names.length });

/** Foods, in the open tray or straight into the diary. */
export function createFoodTools(deps: ExecutorDeps, journal: UndoJournal) {
  /** A new one for each conversation. Whatever waited for the one before must not land. */
  let session = Symbol('food');
  let asked: { question: FoodQuestion; others: readonly FoodQuestion[]; place: Place } | null = null;
  const running = new Map<string, Promise<unknown>>();
  let logged: string[] = [];

  const begin = () => ({ session, userId: deps.userId() });

  /** The work of this conversation and person: a late outcome is taken back. */
  async function current(
    work: Promise<DescribeOutcome | undefined>,
    since = begin(),
  ): Promise<DescribeOutcome | undefined> {
    const outcome = await work;
    if (since.session === session && since.userId === deps.userId()) return outcome;
    await outcome?.undo();
    throw new VoiceRefusal(phrase('Food logging was cancelled because the voice session changed.'));
  }

  /** A response logs food once, and its food calls take turns. */
  async function inTurn(turn: VoiceToolTurn | undefined, work: () => Promise<VoiceToolResult>) {
    const id = turn?.responseId;
    if (!id) return work();
    const before = running.get(id) ?? Promise.resolve();
    const result = before.then(() =>
      logged.includes(id) ? { ok: true, message: phrase('Already added') } : work(),
    );
    const settled = result.catch(reportUnexpected);
    running.set(id, settled);
    await settled;
    if (running.get(id) === settled) running.delete(id);
    return result;
  }

  function remember(turn: VoiceToolTurn | undefined) {
    if (turn?.responseId) logged = [...logged, turn.responseId].slice(-MOST_REMEMBERED_RESPONSES);
  }

  /** `unasked` is what other foods of the same meal still leave open. */
  function tell(
    outcome: DescribeOutcome,
    place: Place,
    { day, unasked = [] }: { day?: string | null; unasked?: readonly FoodQuestion[] } = {},
  ): VoiceToolResult {
    const names = listNames(outcome.names);
    const previous = asked;
    const question = outcome.questions[0];
    const [first, ...others] = [...outcome.questions, ...unasked];
    asked = first ? { question: first, others, place } : null;
    const label = toLabel(outcome, place, names, day);
    const began = session;
    journal.push({
      kind: place,
      label: outcome.changed ? phrase('the change to {foods}', { foods: names }) : names,
      async undo() {
        const isUndone = await outcome.undo();
        if (began === session) asked = previous;
        return isUndone;
      },
    });
    if (place === 'diary' && !outcome.pending) deps.follow('diary');
    const isChange = place === 'tray' && outcome.changed;
    return {
      ok: true,
      message: question ? phrase('{label}. {question}', { label, question: question.prompt }) : label,
      ...(outcome.questions.length > 0 && { questions: outcome.questions }),
      ...(!outcome.pending && { receipt: isChange ? 'edit' : 'food' }),
      ...(!outcome.pending && !outcome.changed && { landed: true }),
    };
  }

  async function add(args: VoiceToolArgs, turn?: VoiceToolTurn): Promise<VoiceToolResult> {
    const since = begin();
    const items = namedSpokenItems(args.items);
    if (items.length === 0) return { ok: false, message: phrase('No foods to add.') };
    const named = MEAL_SLOTS.find(({ key }) => key === args.mealSlot)?.key;
    // Phrases bring the person's own words, which say more than a list: "toast with butter" is one food.
    const words = str(args.words) ?? items.map(sayItem).join(' and ');
    const answered = asked && !named && !args.day ? await tellMore(str(turn?.heard) ?? words) : undefined;
    if (answered) {
      remember(turn);
      return answered;
    }
    if (deps.tray.open()) {
      if (named) await deps.tray.execute('set_meal_slot', { mealSlot: named });
      const outcome = await current(addToTray(words, items, named), since);
      remember(turn);
      if (!outcome) throw new VoiceRefusal(phrase('No foods to add.'));
      return tell(outcome, 'tray');
    }
    const day = str(args.day) ?? spokenOtherDay(turn?.heard ?? '');
    const outcome = await current(addToDiary(words, items, toTarget(named, day)), since);
    remember(turn);
    if (!outcome) throw new VoiceRefusal(phrase('No foods to add.'));
    return tell(outcome, 'diary', { day });
  }

  type Items = ReturnType<typeof namedSpokenItems>;

  const addToTray = async (words: string, items: Items, mealSlot: MealSlotKey | undefined) =>
    (await deps.tray.describe(words, 'add')) ?? deps.tray.stage(items, mealSlot);

  /** What the person eats often counts more than what others mean by that name. */
  async function addToDiary(words: string, items: Items, target: MealTarget) {
    const { food } = deps;
    return (
      (await food.logFromRecents(items, target, { byWholeName: true })) ??
      (await food.describe(words, 'add', target)) ??
      (await food.logFromRecents(items, target, { byWholeName: false })) ??
      food.logEstimates(items, target)
    );
  }

  const toTarget = (mealSlot?: MealSlotKey, day?: string | null): MealTarget => ({
    date: day ? addDaysYmd(deps.today(), day === 'tomorrow' ? 1 : -1) : (deps.dayOnScreen() ?? deps.today()),
    mealSlot: mealSlot ?? deps.defaultMealSlot(),
  });

  async function change(args: VoiceToolArgs, turn?: VoiceToolTurn): Promise<VoiceToolResult> {
    const words = str(turn?.heard) ?? str(args.text);
    if (!words) return { ok: false, message: phrase('Say what to change.') };
    if (isAmbiguousFoodAnswer(words)) {
      return { ok: false, message: phrase('Say one amount or choice at a time.') };
    }
    const answered = await answer(words);
    if (answered) {
      remember(turn);
      return answered;
    }
    if (deps.tray.open()) {
      const outcome = await current(deps.tray.describe(words, 'change'));
      const part = outcome ? undefined : await tellMore(words);
      if (part) {
        remember(turn);
        return part;
      }
      if (!outcome) {
        throw new VoiceRefusal(
          phrase('I could not make that change ("{words}"). Tap the food to change it.', { words }),
        );
      }
      remember(turn);
      return tell(outcome, 'tray');
    }
    const outcome = await current(deps.food.describe(words, 'change', toTarget()));
    const part = outcome ? undefined : await tellMore(words);
    if (part) {
      remember(turn);
      return part;
    }
    if (!outcome) {
      throw new VoiceRefusal(phrase('There is no food waiting for an answer. Say the food to log.'));
    }
    remember(turn);
    return tell(outcome, 'diary');
  }

  /** What becomes of an answer to the open question. Nothing when the words are none. */
  async function answer(words: string): Promise<VoiceToolResult | undefined> {
    if (!asked) return undefined;
    const { question } = asked;
    const given = readFoodAnswer(question, words);
    if (!given) return undefined;
    if ('picks' in given && given.picks.length === 0) {
      const choices = phraseFromData((question.answers ?? []).slice(0, MOST_NAMED).join(', '));
      const values = { question: phraseFromData(question.prompt), choices };
      return { ok: false, message: phrase('{question} Say one of these: {choices}', values) };
    }
    return giveAnswer(given);
  }

  /** "Oat milk" says which milk, though the size was asked, and a sandwich takes more fillings than its question names. */
  async function tellMore(words: string): Promise<VoiceToolResult | undefined> {
    if (!asked || !isPartOfFood(words)) return undefined;
    for (const other of asked.others) {
      const given = readFoodAnswer(other, words);
      if (given && 'picks' in given && given.picks.length > 0) return giveAnswer(given, other);
    }
    return giveAnswer({ foods: words });
  }

  async function giveAnswer(
    given: FoodAnswer,
    question = asked?.question,
  ): Promise<VoiceToolResult | undefined> {
    if (!asked || !question) return undefined;
    const { place } = asked;
    const unasked = [asked.question, ...asked.others].filter(({ about }) => about !== question.about);
    const outcome = await current(deps[place === 'tray' ? 'tray' : 'food'].answer(question, given));
    return outcome && tell(outcome, place, { unasked });
  }

  async function runTrayTool(
    name: string,
    args: VoiceToolArgs,
    turn?: VoiceToolTurn,
  ): Promise<VoiceToolResult> {
    if (!deps.tray.open()) {
      const message = phrase('The food tray is not open. Say the food and it goes straight to your diary.');
      return { ok: false, message };
    }
    const { taken, ...result } = await deps.tray.execute(name, args);
    const food = str(args.name);
    if (name === 'remove_food' && !result.ok && food) {
      // "No onions" takes a part out of a dish.
      const outcome = await current(deps.tray.describe(`no ${food}`, 'change'));
      return outcome ? tell(outcome, 'tray') : result;
    }
    if (!result.ok || result.unchanged) return result;
    if (name === 'log_meal') {
      journal.discard('tray');
      remember(turn);
    }
    if (taken) journal.push({ kind: name === 'log_meal' ? 'diary' : 'tray', ...taken });
    const receipt = findVoiceTool(name)?.receipt;
    return { ...result, ...(receipt && { receipt }) };
  }

  return {
    add: (args: VoiceToolArgs, turn?: VoiceToolTurn) => inTurn(turn, () => add(args, turn)),
    change: (args: VoiceToolArgs, turn?: VoiceToolTurn) => inTurn(turn, () => change(args, turn)),
    runTrayTool,
    question: () => asked?.question ?? null,
    reset() {
      session = Symbol('food');
      asked = null;
      logged = [];
      deps.food.forget();
    },
  };
}

function toLabel({ changed, pending }: DescribeOutcome, place: Place, names: Phrase, day?: string | null) {
  if (pending) return phrase('Preparing {names}', { names });
  if (changed) return phrase('Changed {names}', { names });
  if (day === 'yesterday') return phrase('Logged {names} for yesterday', { names });
  if (day === 'tomorrow') return phrase('Logged {names} for tomorrow', { names });
  return place === 'tray' ? phrase('Added {names}', { names }) : phrase('Logged {names}', { names });
}
