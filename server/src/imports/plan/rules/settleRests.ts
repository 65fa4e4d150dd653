import { cutLine, hasTag, listTexts, onlyTags } from '../../marks/MarkedLine.ts';
import type { Mark, MarkedLine, Tag } from '../../marks/tags.ts';
import { OTHERS } from '../createCheck.ts';
import { readTimes } from '../../values/readAmounts.ts';

const AT_LEAST = { pick: (low: number) => low };
const NONE = /^\W*(?:no|none|zero|0|without|sin|nada|straight)(?!\p{L})/iu;
/** "As long as you need" and "a bit longer" */
const isVague = ({ tag, text }: Mark) =>
  tag === 'rest' && readTimes(text, AT_LEAST).length === 0 && !NONE.test(text);

const NAMES: ReadonlySet<Tag> = new Set(['exercise', 'of', 'note']);
/** Whether all that a line tells of rests is "a bit longer on squats", which stays beside these. */
export const hasVagueRest = (line: MarkedLine): boolean => {
  const [rest, ...others] = line.marks.filter(({ tag }) => !NAMES.has(tag));
  const isNamed = line.marks.some(
    ({ tag, text }) => tag === 'exercise' || (tag === 'of' && !OTHERS.test(text)),
  );
  return rest !== undefined && others.length === 0 && isVague(rest) && isNamed;
};

const OTHERWISE = /(?<!\p{L})(?:otherwise|else|elsewhere|the\s+rest|others?|resto|dem[aá]s)(?!\p{L})/iu;

/** Of "as long as you need on squats, 90 s on the others" and "a minute, a bit longer on squats" one can be timed. */
export function settleRests<Line extends MarkedLine>(line: Line): Line[] {
  const [first, second, ...others] = line.marks.filter(({ tag }) => tag === 'rest');
  if (!first || !second || others.length > 0 || isVague(first) === isVague(second)) return [line];
  const [gap = '', sign = ''] = /([,;]\s*)[^,;]*$/.exec(line.text.slice(first.end, second.start)) ?? [];
  const cut = second.start - gap.length;
  const [ahead, behind] = [cutLine(line, 0, cut), cutLine(line, cut + sign.length)];
  if (isVague(second)) return [ahead, behind];
  const [open] = listTexts(ahead, 'exercise');
  if (open && OTHERWISE.test(behind.text))
    return [
      ahead,
      {
        ...behind,
        marks: [
          ...onlyTags(behind, 'rest').marks,
          { tag: 'of', text: `everything but ${open}`, start: behind.text.length, end: behind.text.length },
        ],
      },
    ];
  // "As long as you need on the big lifts, 3 min is normal"
  const isNamed = hasTag(behind, 'exercise', 'of');
  return isNamed ? [ahead, behind] : [{ ...line, marks: line.marks.filter((mark) => mark !== first) }];
}

const OF_DAYS: ReadonlySet<string> = new Set(['rest', 'day', 'of', 'title', 'often', 'note']);
const OTHER_DAYS =
  /(?<!\p{L})(?:the\s+)?other\s+(?:days?|sessions?)|(?:(?:los|las)\s+)?(?:dem[aá]s|otr[oa]s)(?:\s+(?:d[ií]as|sesiones))?(?!\p{L})/iu;
const AND = /\s*(?:,|&|\/|\s(?:and|y)\s)\s*/iu;

/** "Rest 2 min on Mondays, 90 s the other days" is said of days as other rests are of exercises. */
export function nameRestDays<Line extends MarkedLine>(line: Line): Line {
  const isOfDays =
    line.role === 'rule' &&
    hasTag(line, 'rest') &&
    (hasTag(line, 'day', 'title') || OTHER_DAYS.test(line.text)) &&
    line.marks.every(({ tag }) => OF_DAYS.has(tag)) &&
    line.marks.some(({ tag, text }) => tag === 'rest' && readTimes(text, AT_LEAST).length > 0);
  if (!isOfDays) return line;
  const marks = line.marks.flatMap((mark): Mark[] => {
    if (mark.tag === 'often') return [];
    if (OTHER_DAYS.test(mark.text)) return [{ ...mark, tag: 'of', text: 'the others' }];
    return ['day', 'title'].includes(mark.tag)
      ? mark.text.split(AND).map((text) => ({ ...mark, tag: 'of', text }))
      : [mark];
  });
  return { ...line, marks };
}
