import { phrase, phraseFromData } from '../../localization/phrase.ts';
import type { FoodEngine } from './FoodEngine.ts';
import type { FoundOnMenu } from './look-ups/findOnMenu.ts';
import {
  brandSlug,
  HOMEMADE,
  menuKey,
  menuPhrase,
  pickParts,
  restaurantsFor,
} from './look-ups/menuPhrase.ts';
import { findSpec } from './session.ts';
import { hashText } from './text/hashText.ts';
import type {
  DescribeLine,
  DescribeMemory,
  DescribeReading,
  DescribeSession,
  EditOp,
  ItemQuestion,
  LineEdits,
  LookupRequest,
  MenuChoice,
  ReadLine,
  RealizedItem,
  ResolvedLookups,
} from './types.ts';

export interface ReadOptions {
  /** What the person usually means. */
  memory?: DescribeMemory;
  /** By item key: where a dish came from. */
  picks?: Readonly<Record<string, string>>;
  /** By family of dishes: where such a dish came from the last time. */
  usualSources?: Readonly<Record<string, string>>;
  /** What searches of menus have found, by `menuKey`. */
  menuChoices?: ReadonlyMap<string, FoundOnMenu>;
}

const KEYS_PER_LINE = 1000;

/**
 * Reads a description from scratch: every line, the edits made on it, and what was looked up. The same lines always give
 * the same reading, so a screen keeps only them and reads again after each change.
 */
export function readDescription(
  lines: readonly DescribeLine[],
  edits: LineEdits,
  resolved: ResolvedLookups,
  engine: FoodEngine,
  options: ReadOptions = {},
): DescribeReading {
  const { memory } = options;
  const before = remembered.get(engine) ?? [];
  const steps: Step[] = [];
  for (const [index, line] of lines.entries()) {
    const input: StepInput = {
      id: line.id,
      text: line.text,
      edits: edits[line.id],
      resolved,
      memory,
      learned: engine.ontology.learned,
    };
    const same = steps.length === 0 || steps.at(-1) === before[index - 1] ? before[index] : undefined;
    steps.push(same && isSame(same.input, input) ? same : readLine(input, steps.at(-1)?.session, engine));
  }
  remembered.set(engine, steps);
  const read = steps.map(({ line }) => line);
  let session = steps.at(-1)?.session ?? engine.newSession();

  const items = engine.realizeAll(session, memory);
  const sources: DescribeReading['sources'] = {};
  const menuQuestions: DescribeReading['menuQuestions'] = {};
  for (const [index, item] of items.entries()) {
    const source = sourceOf(item, session, engine, options);
    const line = read.find(({ itemKeys }) => itemKeys.includes(item.key));
    if (source) sources[item.key] = source.source;
    const menu = source?.menu
      ? answerFromMenu(source.menu, resolved, options)
      : answerFromLookup(item, session, line?.text, resolved, engine);
    if (!menu) continue;
    if (source) session = engine.substitute(session, item.key, menu.choice.food);
    if (source && menu.others) {
      sources[item.key] = { ...source.source, dish: menu.choice.id, dishes: menu.others };
    }
    const spec = findSpec(session.items, item.key)?.spec;
    const shown = source && spec ? engine.realizeOne(spec, session, memory) : item;
    items[index] = menu.choices.length > 1 ? withMenuQuestion(shown, menu.choices) : shown;
    if (menu.choices.length > 1) {
      menuQuestions[item.key] = { requestKey: menu.requestKey, choices: [...menu.choices] };
    }
  }
  return { session, items, lines: read, sources, menuQuestions, ...(session.meal && { meal: session.meal }) };
}

interface StepInput extends DescribeLine {
  edits: readonly EditOp[] | undefined;
  resolved: ResolvedLookups;
  memory: DescribeMemory | undefined;
  learned: number;
}

/** A line that was read, and what the description held after it. */
interface Step {
  input: StepInput;
  session: DescribeSession;
  line: ReadLine;
}

/** The lines above the one that is typed in are read once. */
const remembered = new WeakMap<FoodEngine, readonly Step[]>();

const isSame = (a: StepInput, b: StepInput) =>
  a.id === b.id &&
  a.text === b.text &&
  a.edits === b.edits &&
  a.resolved === b.resolved &&
  a.memory === b.memory &&
  a.learned === b.learned;

function readLine(input: StepInput, above: DescribeSession | undefined, engine: FoodEngine): Step {
  const { id, text, edits = [], resolved, memory } = input;
  const before = above ?? engine.newSession();
  const known = new Set(before.items.map(({ key }) => key));
  // A line's items keep their keys when another line changes, and with them the edits and their places in the tray.
  const seq = (hashText(id) % 1_000_000) * KEYS_PER_LINE;
  const told = engine.read(text, { ...before, seq }, memory);
  // Looked-up foods first: the amounts that a person sets afterwards stay.
  let session = substituteLookups(told.session, [...told.added, ...told.edited], text, resolved, engine);
  for (const edit of edits) session = engine.edit(session, edit, memory);
  const line: ReadLine = {
    id,
    text,
    itemKeys: session.items.map(({ key }) => key).filter((key) => !known.has(key)),
    editedKeys: told.edited,
    mode: told.mode,
    highlights: told.highlights,
    unresolved: told.unresolved,
  };
  return { input, session, line };
}

function substituteLookups(
  session: DescribeSession,
  keys: readonly string[],
  text: string,
  resolved: ResolvedLookups,
  engine: FoodEngine,
) {
  return keys.reduce((now, key) => {
    const spec = now.items.find((item) => item.key === key);
    const request = spec && engine.requestFor(spec, text);
    const found = request && resolved.get(engine.requestKey(request));
    return found ? engine.substitute(now, key, found) : now;
  }, session);
}

interface MenuAnswer {
  requestKey: string;
  choice: MenuChoice;
  choices: readonly MenuChoice[];
  /** The menu's dishes of the kind, when nobody is asked for one. */
  others?: readonly MenuChoice[];
}

/** Where a dish can have come from, and what its restaurant calls it. */
function sourceOf(
  item: RealizedItem,
  session: DescribeSession,
  engine: FoodEngine,
  { picks = {}, usualSources = {} }: ReadOptions,
) {
  const restaurants = restaurantsFor(item.food ?? '', engine);
  const spec = session.items.find(({ key }) => key === item.key);
  if (restaurants.length === 0 || !spec) return undefined;
  const family = engine.ontology.family(item.food ?? '');
  const named = item.brand === undefined ? undefined : brandSlug(item.brand, engine);
  const isServed = (pick: string | null | undefined) =>
    restaurants.some(({ slug }) => slug === pickParts(pick ?? undefined).slug);
  const wanted = picks[item.key] ?? named ?? usualSources[family];
  const pick = wanted && isServed(wanted) ? wanted : HOMEMADE;
  const source = { family, pick, restaurants };
  const { slug = HOMEMADE, item: dish } = pickParts(pick);
  if (slug === HOMEMADE) return { source };
  const said = menuPhrase(item, spec, engine);
  return { source: { ...source, menuPhrase: said }, menu: { slug, dish, phrase: said } };
}

function answerFromMenu(
  { slug, dish, phrase: said }: { slug: string; dish: string | undefined; phrase: string },
  resolved: ResolvedLookups,
  { menuChoices }: ReadOptions,
): MenuAnswer | undefined {
  const requestKey = menuKey(slug, said);
  const { found, choices = [] } = menuChoices?.get(requestKey) ?? {};
  const answered = resolved.get(requestKey)?.node.id;
  const byId = (wanted: string | undefined) => choices.find(({ food }) => food.node.id === wanted);
  const choice = byId(answered) ?? choices.find(({ id }) => id === dish) ?? byId(found?.node.id);
  // One dish that fits best needs no question.
  const isOpen = found?.menuChoices !== undefined || answered !== undefined;
  return choice && { requestKey, choice, ...(isOpen ? { choices } : { choices: [], others: choices }) };
}

/** A look-up on a menu that found several dishes alike. */
function answerFromLookup(
  item: RealizedItem,
  session: DescribeSession,
  text: string | undefined,
  resolved: ResolvedLookups,
  engine: FoodEngine,
): MenuAnswer | undefined {
  const spec = session.items.find(({ key }) => key === item.key);
  const request: LookupRequest | undefined = spec?.brand ? engine.requestFor(spec, text) : undefined;
  if (!request) return undefined;
  const requestKey = engine.requestKey(request);
  const found = resolved.get(requestKey);
  const choices = found?.menuChoices ?? [];
  const choice = choices.find(({ food }) => food.node.id === found?.node.id);
  return choice && { requestKey, choice, choices };
}

function withMenuQuestion(item: RealizedItem, choices: readonly MenuChoice[]): RealizedItem {
  const question: ItemQuestion = {
    id: `${item.key}|restaurant-menu`,
    itemKey: item.key,
    kind: 'food',
    slot: 'restaurant-menu',
    prompt: phrase('Which one was it?'),
    options: choices.map(({ name, food }) => ({ value: food.node.id, label: phraseFromData(name) })),
    ...(item.food !== undefined && { value: item.food }),
    blocking: false,
  };
  return { ...item, questions: [question, ...item.questions] };
}
