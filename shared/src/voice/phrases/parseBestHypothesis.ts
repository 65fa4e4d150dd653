import type { ParseContext } from '../app-state/ParseContext.ts';
import type { VoiceToolCall } from '../tools/VoiceToolCall.ts';
import { COMPOUND_FOODS } from '../../text/spoken/compoundFoods.table.ts';
import { extractOtherDay } from './food/otherDay.ts';
import { type KnowsFood, parseFood } from './food/parseFood.ts';
import { parseTray } from './food/parseTray.ts';
import { joinWords, partWords } from '../../text/spoken/joinWords.ts';
import { type LocalParse, LOCAL_PARSE_THRESHOLD } from './LocalParse.ts';
import { isOnlyTalk, withoutManners } from './manners.ts';
import { normalizeSpoken } from '../../text/spoken/normalizeSpoken.ts';
import { parseBodyWeight } from './parseBodyWeight.ts';
import { parseControl } from './parseControl.ts';
import { parseGoal } from './parseGoal.ts';
import { parseNavigation } from './parseNavigation.ts';
import { parseStart } from './parseStart.ts';
import { parseWater } from './parseWater.ts';
import { parseWorkout } from './parseWorkout.ts';
import { readBesideWater } from './readBesideWater.ts';

export interface UnderstoodPhrase {
  /** The person asks what can be said. */
  help: boolean;
  /** What to do, in this order. Empty when nothing was understood. */
  calls: VoiceToolCall[];
}

/** Each later guess of the recogniser has to be this much surer. */
const GUESS_COST = 0.05;

/**
 * Understands a sentence without the speech model. `hypotheses` are the recogniser's guesses, best first. The surest
 * reading counts, and of equals the one that comes first.
 */
export function parseBestHypothesis(
  hypotheses: readonly string[],
  context: ParseContext,
  knowsFood?: KnowsFood,
): UnderstoodPhrase {
  let best: { found: LocalParse; confidence: number } | null = null;
  for (const [guess, heard] of hypotheses.entries()) {
    for (const found of parseSentence(heard, context, knowsFood)) {
      const confidence = found.confidence - guess * GUESS_COST;
      if (found.confidence >= LOCAL_PARSE_THRESHOLD && confidence > (best?.confidence ?? 0)) {
        best = { found, confidence };
      }
    }
  }
  const calls = best?.found.calls ?? [];
  return { help: best !== null && calls.length === 0, calls };
}

function parseSentence(heard: string, context: ParseContext, knowsFood?: KnowsFood): LocalParse[] {
  const said = normalizeSpoken(heard);
  const texts = [...new Set([said, withoutManners(said)])].filter(Boolean);
  // A comma parts foods. Other parsers read sentences without any.
  const meal = withoutManners(normalizeSpoken(heard.replace(/,(?!\d)/g, ' and ')));
  const found = [
    ...texts.flatMap((text) => [
      ...parseControl(text, context),
      ...parseNavigation(text),
      ...parseStart(text, context),
      ...parseWorkout(text, context),
      ...parseWater(text),
      ...parseBodyWeight(text, context),
      ...parseGoal(text, context),
      ...parseTray(text, context),
    ]),
    ...(meal ? parseFood(meal, context, knowsFood) : []),
  ];
  const beside = meal ? parseBesideWater(meal, context, knowsFood) : [];
  return [...found, ...beside].filter((one) => !isOnlyTalk(said, one));
}

const SEPARATOR = /(?: (?:and|plus|then|also))+(?= )/;
/** "Soup with a glass of water" is two things, "oatmeal with water" one. */
const WITH_WATER = / with (?=(?:an?|another|half|some|\d[\d.]*|a couple of|a few) (?:\S+ ){0,4}water\b)/;

/** Water in a list. It is surer than a reading that takes one of them alone. */
function parseBesideWater(meal: string, context: ParseContext, knowsFood?: KnowsFood): LocalParse[] {
  if (!/\bwater\b/.test(meal)) return [];
  const { text, day } = extractOtherDay(meal);
  const pieces = joinWords(text, COMPOUND_FOODS)
    .split(SEPARATOR)
    .flatMap((piece) => piece.split(WITH_WATER))
    .map(partWords)
    .filter(Boolean);
  const calls = readBesideWater(pieces, {
    readWater: (piece) => parseWater(piece)[0]?.calls[0],
    readOthers: (others) => parseBestHypothesis([others.join(' and ')], context, knowsFood).calls,
    day,
  });
  if (!calls || calls.length === 0) return [];
  // "My water bottle, 750 ml" is one thing.
  const isBeside = calls.some(({ name }) => name !== 'log_water');
  return [{ calls, confidence: isBeside ? 0.96 : 0.85, domain: 'water' }];
}
