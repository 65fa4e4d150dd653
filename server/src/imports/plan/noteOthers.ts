/*
 * Deals with remarks about "the rest" of the exercises beside rules that name some of them.
 * partOthers cuts such a remark off its rule, isOfOthers recognises a line that is nothing but the
 * remark, and noteOthers writes the remarks into the notes of the exercises that don't grow.
 */
import { cutLine, hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { joinNotes } from '../work/entries.ts';
import { listMeant } from './createCheck.ts';
import type { Growth } from './grow.ts';
import type { PlanWeek } from './PlanDay.ts';
import type { PlanLine } from './Told.ts';

const REST =
  /^\W*(?:(?:and|y)\s+)?(?:the\s+(?:rest|others?)|everything\s+else|all\s+(?:the\s+)?others?|lo\s+dem[aá]s|(?:el\s+)?resto|(?:los|las)\s+dem[aá]s)(?!\p{L})/iu;
const isOpen = ({ tag, text }: Mark) =>
  tag === 'note' || (tag === 'often' && !/\d\s*(?:x|days|d[ií]as)/i.test(text));

/** "+2.5 kg on squats, the rest when you can" says two things. */
export function partOthers(line: PlanLine): PlanLine[] {
  // The remark must follow another mark and a comma, full stop or semicolon, with only open marks
  // behind it. One with a count, such as "3x" or "2 days", is a plan of its own and prevents the
  // cut.
  const at = line.marks.findIndex(({ tag, text }) => tag === 'of' && REST.test(text));
  const { start = 0 } = line.marks[at] ?? {};
  const isApart = /[,.;]\s*(?:(?:and|y)\s+)?$/iu.test(line.text.slice(0, start));
  const behind = line.marks.slice(at + 1);
  return line.role === 'rule' && at > 0 && isApart && behind.length > 0 && behind.every(isOpen)
    ? [cutLine(line, 0, start), { ...cutLine(line, start), isApart: false, isFurther: true }]
    : [line];
}

/** "The rest when you can" */
export const isOfOthers = ({ role, marks: [first, ...others] }: PlanLine): boolean =>
  role === 'rule' &&
  first?.tag === 'of' &&
  REST.test(first.text) &&
  others.length > 0 &&
  others.every(isOpen);

/** Beside exercises that grow, the others keep what is said of them as it was written. */
export function noteOthers(
  weeks: readonly PlanWeek[],
  lines: readonly PlanLine[],
  growing: readonly Growth[],
): boolean {
  const named = growing.flatMap(({ called }) => called);
  if (lines.length === 0 || named.length === 0) return false;
  // The set holds the entry objects themselves, so it has to be filled before the loop below puts
  // changed copies in their place.
  const grown = new Set(listMeant(weeks, named).map(({ day, index }) => day.entries[index]));
  for (const day of weeks.flatMap(({ days }) => days))
    day.entries = day.entries.map((entry) =>
      grown.has(entry) || !hasTag(entry.line, 'exercise')
        ? entry
        : {
            ...entry,
            exerciseNotes:
              lines.reduce<string | null | undefined>(
                (notes, { text }) => joinNotes(notes, text.trim().replace(/\.$/, '')),
                entry.exerciseNotes,
              ) ?? null,
          },
    );
  // False above means that no entry was touched, for want of remarks or of named exercises.
  return true;
}
