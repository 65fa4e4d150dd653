/*
 * Turns the "next week" of a rule into "every week" when the rule also has a step and says that it
 * goes on. The mark keeps its place in the text and changes only its tag and words.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';

const AND_SO_ON =
  /(?<!\p{L})(?:and\s+so\s+on|y\s+as[ií](?:\s+(?:sucesivamente|hasta|cada|tod[oa]s)|(?=\s*(?:[,.;)]|$))))(?!\p{L})/iu;
const NEXT = /(?<!\p{L})(?:next|following|pr[oó]xima|siguiente|que\s+viene)(?!\p{L})/iu;

/** "2.5 kg more next week, and so on" goes up every week. */
export const carryOn = (line: PlanLine): PlanLine =>
  line.role === 'rule' && hasTag(line, 'step') && AND_SO_ON.test(line.text)
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag === 'week' && NEXT.test(mark.text) ? { ...mark, tag: 'often', text: 'every week' } : mark,
        ),
      }
    : line;
