import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { AIMS, type MarkedLine, type Role, type Tag } from '../marks/tags.ts';
import { cutLine, hasTag, joinLines, withoutTags } from '../marks/MarkedLine.ts';
import { tellRemarks } from '../marks/noteRemarks.ts';
import { readWeeks } from './heads.ts';
import { isAdvice, isSmallTalk, leavesOpen } from './isAdvice.ts';
import type { PlanLine } from './Told.ts';

/** What may ask for something else than the words beside it. */
const ASKS: ReadonlySet<Tag> = new Set([
  ...AIMS,
  'sets',
  'load',
  'rest',
  'effort',
  'tempo',
  'rounds',
  'step',
]);
const BETWEEN_CLAUSES = /[,;.:]|(?<!\p{L})(?:and|then|but|y|luego|pero)(?!\p{L})/iu;

/** Where "RPE 8 on everything" ends, and "last set of the curls to failure" begins. */
function partClauses({ text, marks }: MarkedLine): number[] {
  const starts: number[] = [];
  let isAsked = false;
  for (const [index, { tag, start }] of marks.entries()) {
    const gap = text.slice(marks[index - 1]?.end, start);
    if (isAsked && BETWEEN_CLAUSES.test(gap)) {
      starts.push(start - gap.length + gap.search(BETWEEN_CLAUSES));
      isAsked = false;
    }
    isAsked ||= ASKS.has(tag);
  }
  return starts;
}

const SAYS: ReadonlySet<Role> = new Set(['rule', 'more', 'part', 'talk']);
/** How long the plan goes on and how often somebody trains can be seen in it. */
const FRAMES: ReadonlySet<Tag> = new Set(['often', 'best', 'week', 'same']);
/** "2 min rest" means nothing away from the line above it. */
const LEAST_WORDS = 3;
const isLong = (text: string) => text.trim().split(/\s+/).length >= LEAST_WORDS;

/** "Do it for 6 weeks and go up when you get all the reps" and "3 sets of abs, your choice" */
const saysMore = (line: MarkedLine): boolean =>
  tellRemarks(withoutTags(line, 'note')).some(
    (said) => /\s/.test(said) && leavesOpen(said) && !isSmallTalk(said),
  );

function isSaid(line: MarkedLine): boolean {
  const { role, text, marks } = line;
  if (!SAYS.has(role) || isSmallTalk(text)) return false;
  if (marks.length === 0) return isAdvice(text);
  if (role === 'more' || role === 'part') return isLong(text) && hasTag(line, ...ASKS);
  return (
    marks.some(({ tag }) => !FRAMES.has(tag)) ||
    tellRemarks(withoutTags(line, 'note')).some((said) => isLong(said) && isAdvice(said))
  );
}

/** All that is done, and not what is noted of it. */
const tellSets = ({ programWeeks }: CanonicalProgram): string =>
  JSON.stringify(
    programWeeks.map(({ workoutProgramDays }) =>
      workoutProgramDays?.map(({ workoutData }) =>
        workoutData?.map(({ exerciseNotes: _notes, writtenAs: _written, ...entry }) => entry),
      ),
    ),
  );

const plain = (text: string) => text.replaceAll(/[^\p{L}\d]+/gu, ' ').trim();

/** Whether all of it stands where people see it while they train. */
function isNear({ text }: MarkedLine, { programWeeks }: CanonicalProgram): boolean {
  const said = plain(text);
  return programWeeks.some(
    ({ weekContent, workoutProgramDays }) =>
      plain(weekContent ?? '').includes(said) ||
      workoutProgramDays?.some(
        ({ workoutDescription, workoutData }) =>
          plain(workoutDescription ?? '').includes(said) ||
          workoutData?.some(({ exerciseNotes }) => plain(exerciseNotes ?? '').includes(said)),
      ),
  );
}

const COUNTS: ReadonlySet<Tag> = new Set([
  ...AIMS,
  'week',
  'often',
  'sets',
  'load',
  'effort',
  'rounds',
  'exercise',
]);

/** The first half of "weeks 1-2 10 reps, weeks 3-4 8 reps" says once more what stands above. */
const isAsWritten = ({ marks }: MarkedLine): boolean =>
  marks.every(({ tag }) => COUNTS.has(tag)) &&
  marks.some(({ tag, text }) => tag === 'week' && readWeeks(text)?.(0).includes(1));

/** How much is read again, in letters. What nobody tried in a long plan stays as it was written. */
const MOST_READ = 1_300_000;

/** What is said, stands nowhere, and without which the sets would be the same. */
export function findUnheard(
  text: string,
  lines: readonly PlanLine[],
  read: (text: string, lines: readonly PlanLine[]) => CanonicalProgram,
): PlanLine[] {
  const program = read(text, lines);
  const sets = tellSets(program);
  let left = MOST_READ;
  const isSame = (line: PlanLine, others: readonly PlanLine[], said = '') => {
    left -= text.length + sets.length;
    if (left < 0) return true;
    const further = lines.flatMap((one, index) =>
      one.text !== line.text
        ? { ...one, isApart: one.isApart || (!said && line.isApart && lines[index - 1] === line) }
        : others,
    );
    return tellSets(read(text.replaceAll(line.text.trim(), said), further)) === sets;
  };
  const isUnheard = (line: PlanLine) => {
    if (saysMore(line) || isSame(line, [])) return true;
    const starts = partClauses(line);
    return (
      starts.length > 0 &&
      [0, ...starts].some((start, index) => {
        const end = starts[index] ?? line.text.length;
        if (isAsWritten(cutLine(line, start, end))) return false;
        const rest = joinLines(cutLine(line, 0, start), cutLine(line, end));
        return isSame(line, [rest], rest.text);
      })
    );
  };
  return lines.filter((line) => isSaid(line) && !isNear(line, program) && isUnheard(line));
}
