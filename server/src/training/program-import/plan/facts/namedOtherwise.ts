import { anyOf } from '@corvanta/shared/src/text/anyOf';
import type { Mark } from '../../marks/tags.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { PlanLine } from '../Fact.ts';

const APART_FROM = anyOf`
  as\s+well\s+as|on\s+top\s+of|besides|in\s+addition\s+to|apart\s+from|except|nothing
  excepto|salvo|adem[aá]s\s+de|aparte\s+de
`;
const FREE = String.raw`(?:rest|descans\p{L}+|days?\s+off|libre)(?:\s+(?:days?|is|are|es|son))*`;
const BESIDES = new RegExp(
  anyOf`
    (?<!\p{L})${APART_FROM}(?!\p{L})[^,.;]*$
    (?<!\p{L})(?:not|never|no|${FREE})\s+(?:(?:on|the|los|el|every|each)\s+)*$
  `,
  'iu',
);
const OCCUPIED =
  /(?<!\p{L})(?:match|game|race|gala|class|partido|clase)(?:\s+(?:days?|nights?))?\s+(?:is|are|es)\s+(?:on\s+)?(?:an?\s+)?$/iu;

/** Whether a day is kept free: "as well as our Wednesday class", "not on Friday", "rest on Sunday" and "match day is Saturday". */
export const isTaken = ({ text }: Pick<PlanLine, 'text'>, { tag, start }: Mark): boolean =>
  tag === 'day' && (BESIDES.test(text.slice(0, start)) || OCCUPIED.test(text.slice(0, start)));

/** "Legs today since you missed Tuesday" and "twice before I see you on Monday" */
const IS_PAST = new RegExp(
  String.raw`(?<!\p{L})${anyOf`
    before(?=\s*$)|(?:before|until|till|by)\s+(?:I\s+see|we|our|your|the\s+next|next)
    since|missed|last|yesterday|spoke|talked|discussed|agreed|met|saw|said|did|was|were|had
    hablamos|vimos|faltaste|desde
  `}(?!\p{L})[^,.;:]*$`,
  'iu',
);
/** "If it goes well we'll do more on Friday" */
const IS_PERHAPS = /^\W*(?:if|when|si|cuando)(?!\p{L})/iu;

/** Whether a sentence names a day on which nothing of the plan need be done. */
export const isInPassing = ({ text }: Pick<PlanLine, 'text'>, { tag, start, text: day }: Mark): boolean =>
  tag === 'day' &&
  (IS_PAST.test(text.slice(0, start)) || (IS_PERHAPS.test(text) && readWeekdays(day).length === 1));
