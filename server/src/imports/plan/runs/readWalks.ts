/** A part of a session that one runs and walks in turn. */
export interface Step {
  seconds: number;
  isRun: boolean;
  /** It is done again with the others of its round. */
  isRepeated: boolean;
}

export interface Walks {
  steps: readonly Step[];
  /** "3 x 21 min: 1 min run, 2 min walk" is done on three days. */
  sessions?: number;
  isSpanish: boolean;
  /** "8 x (1 min run, 90 s walk)" is a circuit like any other. */
  isCircuit: boolean;
}

/** "Run 50 m" is a way, and "run 40 m" may be a time. In seconds. */
const LONGEST_IN_SHORT = 3000;
const TOKENS = new RegExp(
  [
    // "Walk 4 run 1 x5"
    String.raw`(?<=(?:run|jog|walk|corr|trot|anda|camin)\p{L}*\s+)(?<last>\d+)\s*(?:min\p{L}*\s*)?[x×]\s*(?<again>\d+)(?!\p{L})`,
    String.raw`(?<before>\d+)\s*(?:[x×]|times|veces|rounds?(?:\s+of)?|rondas?(?:\s+de)?)\s*(?=[\d(])`,
    String.raw`(?:[x×]\s*(?<behind>\d+)|(?<counted>\d+)\s*(?:times|rounds|veces|rondas|vueltas))(?!\p{L})`,
    String.raw`(?<twice>twice|dos\s+veces)(?!\p{L})`,
    String.raw`(?<clock>\d+:\d\d)(?:\s*min\p{L}*)?`,
    String.raw`(?<amount>\d+(?:[.,]\d+)?)[\s-]*(?<unit>min\p{L}*|m(?!\p{L})|['’′]|sec\p{L}*|seg\p{L}*|s(?!\p{L})|["”″])?`,
    String.raw`(?:for|durante)\s+(?:a\s+total\s+of\s+)?(?<total>\d+)\s*(?:min\p{L}*|['’′])`,
    String.raw`(?<turn>altern\p{L}*|intercal\p{L}*|doing|haciendo|(?:of|de)\s+(?=\d))`,
    String.raw`(?<run>run\p{L}*|jog\p{L}*|corr\p{L}*|trot\p{L}*|carrera)`,
    String.raw`(?<walk>walk\p{L}*|anda\p{L}*|camin\p{L}*)`,
    String.raw`(?<sign>[():])`,
    String.raw`(?<word>\p{L}+)`,
  ].join('|'),
  'giu',
);
/** They tell nothing that the order doesn't. */
const FILLING =
  /^(?:then|and|with|between|of|to|finish|end|start|brisk|the|in|first|after|before|do|this|it|that|all|repeat|luego|despu[eé]s|y|con|entre|de|para|acabar|terminar|empezar|r[aá]pido|repite|repetir|warm|up|cool|down|off)$/iu;
const LAST_ONE =
  /\(?\s*(?:no\s+walk(?:ing)?\s+after\s+(?:the\s+)?last(?:\s+(?:one|run))?|sin\s+\p{L}+\s+(?:tras|despu[eé]s\s+de)\s+(?:la\s+|el\s+)?[uú]ltim[oa])\s*\)?/iu;
const BETWEEN = /(?<!\p{L})(?:between|entre)(?!\p{L})/iu;
const MOST_SECONDS = 2 * 60 * 60;
const MOST_STEPS = 100;

const secondsOf = (groups: Readonly<Record<string, string | undefined>>): number => {
  const { clock, amount = '', unit = 'min' } = groups;
  const [minutes = 0, seconds = 0] = clock?.split(':').map(Number) ?? [];
  if (clock) return minutes * 60 + seconds;
  return Math.round(Number(amount.replace(',', '.')) * (/^(?:s|["”″])/i.test(unit) ? 1 : 60));
};

/** "5 min walk, then 8 x (1 min run / 90 sec walk), 5 min walk". Undefined for what says anything else. */
export function readWalks(written: string): Walks | undefined {
  const text = written.replace(LAST_ONE, ' ');
  const steps: Step[] = [];
  let [seconds, isRun, whole, sessions, start]: [
    number | undefined,
    boolean | undefined,
    number | undefined,
    number | undefined,
    number,
  ] = [undefined, undefined, undefined, undefined, 0];
  // "6 x" stands before a round, within brackets or without.
  let round: { times: number; from: number; isOpen: boolean } | undefined;
  let isEndless = false;
  const repeat = (from: number, times: number) => {
    // Nobody runs and walks a hundred times in turn.
    isEndless ||= (steps.length - from) * times > MOST_STEPS;
    if (isEndless) return;
    const again = steps.splice(from).map((step) => ({ ...step, isRepeated: true }));
    for (let time = 0; time < times; time += 1) steps.push(...again.map((step) => ({ ...step })));
    start = steps.length;
  };
  const endRound = () => {
    if (round && steps.length > round.from) repeat(round.from, round.times);
    round = undefined;
  };
  let held: number | undefined;
  for (const { groups = {} } of text.matchAll(TOKENS)) {
    const { last, again, before, behind, counted, twice, total, turn, run, walk, sign, word } = groups;
    const times = Number(behind ?? counted ?? (twice ? 2 : 0));
    if (last) {
      if (isRun === undefined) return undefined;
      steps.push({ seconds: Number(last) * 60, isRun, isRepeated: false });
      isRun = undefined;
      repeat(held ?? start, Number(again));
    } else if (before) {
      endRound();
      round = { times: Number(before), from: steps.length, isOpen: false };
    } else if (times) {
      const first = steps.findIndex((step, index) => index >= start && step.isRun);
      const from = held ?? first;
      if (from < 0) return undefined;
      repeat(from, times);
      held = undefined;
    } else if ((sign === '(' || sign === ':') && seconds !== undefined && steps.length === 0) {
      // "3 x 20 min (run 4 / walk 1)"
      [whole, sessions, round, seconds] = [seconds, round?.times, undefined, undefined];
    } else if (turn) {
      // "20 min alternating 1 min run, 1 min walk"
      if (seconds !== undefined && steps.length === 0) [whole, seconds] = [seconds, undefined];
    } else if (total && isRun === undefined) {
      // "Run 1 min, walk 2 min for 21 min"
      const from = held ?? steps.findIndex((step, index) => index >= start && step.isRun);
      const sum = from < 0 ? 0 : steps.slice(from).reduce((all, step) => all + step.seconds, 0);
      if (seconds !== undefined || sum === 0 || (Number(total) * 60) % sum > 0) return undefined;
      repeat(from, (Number(total) * 60) / sum);
    } else if (sign === '(') {
      if (round && steps.length === round.from) round.isOpen = true;
      held = steps.length;
    } else if (sign === ')') {
      if (round) {
        endRound();
        held = undefined;
      }
    } else if (run ?? walk) {
      // "2 min walk" and "walk 2 min"
      if (isRun !== undefined && seconds === undefined) return undefined;
      isRun = run !== undefined;
    } else if (groups['amount'] ?? groups['clock'] ?? total) {
      if (seconds !== undefined) return undefined;
      seconds = total ? Number(total) * 60 : secondsOf(groups);
      // "Run 100 m, walk 100 m"
      if (/^m$/i.test(groups['unit'] ?? '') && seconds >= LONGEST_IN_SHORT) return undefined;
    } else if (sign !== ':' && !FILLING.test(word ?? '')) return undefined;
    if (seconds === undefined || isRun === undefined) continue;
    if (seconds > MOST_SECONDS) return undefined;
    // "6 x 2 min run, 2 min walk, 5 min walk"
    if (round && !round.isOpen && steps.length > round.from && (isRun || steps.length > round.from + 1))
      endRound();
    steps.push({ seconds, isRun, isRepeated: false });
    [seconds, isRun] = [undefined, undefined];
  }
  endRound();
  if (seconds !== undefined || isRun !== undefined) return undefined;
  const isMixed = steps.some((step) => step.isRun) && steps.some((step) => !step.isRun);
  if (!isMixed) return undefined;
  const isCircuit = !whole && text === written && !BETWEEN.test(text) && isPair(steps);
  if (whole) {
    const sum = steps.reduce((all, step) => all + step.seconds, 0);
    if (sum === 0 || whole % sum > 0) return undefined;
    repeat(0, whole / sum);
  }
  if (isEndless) return undefined;
  if (text !== written || BETWEEN.test(text)) dropLastWalk(steps);
  return { steps, isCircuit, ...(sessions && { sessions }), isSpanish: /corr|trot|anda|camin/i.test(text) };
}

/** Whether the same run and walk are done over and over. */
const isPair = (steps: readonly Step[]): boolean =>
  steps.length > 2 &&
  steps.every(
    ({ isRepeated, isRun, seconds }, index) =>
      isRepeated && isRun === (index % 2 === 0) && seconds === steps[index % 2]?.seconds,
  );

/** "3 x 5 min run with 3 min walk between" ends with a run. */
function dropLastWalk(steps: Step[]) {
  const last = steps.findLastIndex(({ isRepeated }) => isRepeated);
  if (last >= 0 && !steps[last]?.isRun) steps.splice(last, 1);
}
