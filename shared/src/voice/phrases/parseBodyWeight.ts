import type { ParseContext } from '../app-state/ParseContext.ts';
import { type LocalParse, N, reading, whole } from './LocalParse.ts';

const WEIGHT = String.raw`(?<weight>${N})\s*(?<unit>lb|kg)?`;
const WHEN = '(?: today| this morning)?';

const SHAPES = [
  whole(
    String.raw`(?:(?:log|record|track|save|enter|add|set) )?(?:(?:my|todays|today s) )?` +
      String.raw`(?:body weight|bodyweight|weight|weigh in|weigh-in)` +
      String.raw`(?: (?:is|was|of|at|as|today|this morning|for today))* ${WEIGHT}`,
  ),
  whole(`(?:i weigh|(?:i )?weighed)(?: in)?(?: at)? ${WEIGHT}${WHEN}`),
  whole(`weigh(?:ed)? in(?: at)? ${WEIGHT}${WHEN}`),
  whole(`(?:the )?scale (?:says|said|reads?) ${WEIGHT}`),
];
/** Without one of these, "weight 100" is what lies on the bar. */
const PERSONAL = /\b(?:my|i|body|bodyweight|todays|today s|scale|weigh in|weigh-in|weighed)\b/;

const CORRECTION = whole(
  `(?:(?:no|sorry|oops|wait|correction|actually) )*(?:(?:that|it|i)(?: am| is| was| should be| should have been| weigh)|` +
    `make (?:that|it)|change (?:that|it) to|actually|sorry|correction|no) ${WEIGHT}`,
);
/** Nobody misreads the scale by more: "actually 25" is about repetitions. */
const LARGEST_MISTAKE = 0.3;

/** "Actually 78.9" right after a weigh-in. */
function parseCorrection(text: string, justWeighed: number): LocalParse[] {
  const { weight, unit } = CORRECTION.exec(text)?.groups ?? {};
  const spoken = Number(weight);
  if (!(Math.abs(spoken - justWeighed) <= justWeighed * LARGEST_MISTAKE)) return [];
  const args = { weight: spoken, ...(unit && { unit }), replaces: true };
  return [reading('body', 'log_body_weight', args, 0.95)];
}

/** A weigh-in. */
export function parseBodyWeight(
  text: string,
  { justWeighed }: Pick<ParseContext, 'justWeighed'> = {},
): LocalParse[] {
  const correction = justWeighed ? parseCorrection(text, justWeighed) : [];
  if (correction.length > 0) return correction;
  const { weight, unit } = SHAPES.map((shape) => shape.exec(text)).find(Boolean)?.groups ?? {};
  const spoken = Number(weight);
  if (!(spoken > 20 && spoken < 1200)) return [];
  const confidence = PERSONAL.test(text) ? 0.93 : 0.4;
  return [reading('body', 'log_body_weight', { weight: spoken, ...(unit && { unit }) }, confidence)];
}
