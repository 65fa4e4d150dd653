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

/** A weigh-in. */
export function parseBodyWeight(text: string): LocalParse[] {
  const { weight, unit } = SHAPES.map((shape) => shape.exec(text)).find(Boolean)?.groups ?? {};
  const spoken = Number(weight);
  if (!(spoken > 20 && spoken < 1200)) return [];
  const confidence = PERSONAL.test(text) ? 0.93 : 0.4;
  return [reading('body', 'log_body_weight', { weight: spoken, ...(unit && { unit }) }, confidence)];
}
