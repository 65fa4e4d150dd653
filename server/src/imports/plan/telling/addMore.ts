/*
 * Adds what a line says to the exercises told last, which are changed in place. Sets, loads and
 * the like are joined to the line of an entry, and the whole is read again; plain words become
 * notes, if need be of an exercise further above that they name. With no last exercise the line is
 * kept among the told or the rules instead. The two questions at the end change nothing and only
 * tell whether a line belongs to what stands before it.
 */
import { AIMS } from '../../marks/tags.ts';
import { hasTag, joinLines, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import { IS_BODYWEIGHT } from '../../names/lifts.ts';
import { nameExercise } from '../../names/nameExercise.ts';
import { readTimes } from '../../values/readAmounts.ts';
import { restAtEnd } from '../../work/entries.ts';
import { readWork } from '../../work/readWork.ts';
import { toLadder } from './groupOfLine.ts';
import { inGroup } from './inGroup.ts';
import { readPauses } from './readGroup.ts';
import type { PlanEntry, PlanLine } from '../Told.ts';
import { SETS, place, type Telling } from './Telling.ts';
import { ACTIVITY } from './tellWork.ts';

const BY_MINUTE = /on\s+the\s+min|every\s+min|cada\s+min|(?<!\p{L})emom(?!\p{L})/iu;

export function addMore(now: Telling, line: PlanLine) {
  const hasMore = hasTag(line, ...SETS, 'side', 'rounds');
  const [only] = now.last;
  if (!only) {
    // A mere "Rest 2 min" joins sets told just above in the same paragraph; otherwise it becomes a
    // rule of the plan.
    if (hasMore && !hasTag(line, ...SETS.filter((tag) => tag !== 'rest'))) {
      if (now.told.at(-1)?.is === 'sets' && !line.isApart) now.told.push({ ...place(now), is: 'sets', line });
      else now.rules.lines.push(line);
    } else if (hasMore) now.told.push({ ...place(now), is: 'sets', line });
    else now.told.push({ ...place(now), is: 'note', text: line.text.trim() });
    return;
  }
  // In a superset or circuit the pause belongs to the group, not to one exercise. Sections and
  // warm-ups only hold exercises together, so there it goes on to the entries.
  const held = only.group;
  if (
    held &&
    held.type !== 'SECTION' &&
    held.type !== 'WARMUP' &&
    hasTag(line, 'rest') &&
    !hasTag(line, ...AIMS, 'sets', 'load')
  ) {
    Object.assign(held, readPauses(line, now.reading).pauses);
    return;
  }
  // "Rest 2 min" below "10 x 10 on the minute" comes once.
  const [pause] = listTexts(line, 'rest').flatMap((rest) => readTimes(rest, now.reading));
  if (pause && line.marks.length === 1 && BY_MINUTE.test(only.line.text)) {
    for (const entry of now.last) restAtEnd(entry, pause);
    return;
  }
  // "Swings and squats", and below "10-8-6 of each"
  const ladder = held ? undefined : toLadder(line);
  // The line isn't used up by this: the loop below still joins it to each entry.
  if (ladder && now.last.length > 1)
    for (const entry of now.last) Object.assign(entry, inGroup(entry, ladder));
  // Of several exercises, those done without weight don't take a load that is said of all. A
  // single one does take it, as in weighted pull-ups.
  const isOnlyLoad = now.last.length > 1 && hasTag(line, 'load') && !hasTag(line, ...AIMS);
  for (const entry of hasMore ? now.last : listSaidOf(now, line)) {
    if (
      isOnlyLoad &&
      (IS_BODYWEIGHT.test(entry.exerciseName ?? '') || ACTIVITY.test(entry.exerciseName ?? ''))
    )
      continue;
    if (hasMore) {
      // If nothing can be read from the joined line, the entry stays as it was. Otherwise the new
      // reading is put back into the group that the entry had.
      const [read] = readWork(
        joinLines(entry.line, withoutTags(line, 'number')),
        now.reading,
        now.isExercise,
        entry.group?.rounds,
      );
      if (read) Object.assign(entry, inGroup(read, entry.group));
    } else {
      // Bullet and full stop go, since notes are joined with ". ": "- Belt on." and "Go slow."
      // give "Belt on. Go slow".
      const text = line.text.trim().replaceAll(/^[-•·*]\s*|\.$/g, '');
      const note = { text, marks: [{ tag: 'note' as const, text, start: 0, end: text.length }] };
      entry.line = joinLines(entry.line, note);
      // "Thruster" and below it "Hold the dumbbells at your shoulders"
      const [read] = readWork(entry.line, now.reading, now.isExercise);
      // Only the name is taken from this reading, so the sets read before aren't touched by a
      // note.
      if (read?.exerciseName) entry.exerciseName = read.exerciseName;
      entry.exerciseNotes = [entry.exerciseNotes, text].filter(Boolean).join('. ');
      entry.writtenAs = [entry.writtenAs, text].join(', ');
    }
  }
  // A pause or a load alone leaves the exercises open that still wait for their sets.
  if (hasTag(line, ...AIMS, 'sets')) now.open = [];
}

/** Somebody's foot may be on the bench as well. */
const IS_THING = /^(?:bench|bike|bar|box|step|band|banco|bici|barra|caj[oó]n)e?s?$/iu;

/** "Scale the pull-ups with a band" below air squats is said of the pull-ups. */
function listSaidOf({ last, told, day, weeks }: Telling, { text }: PlanLine): readonly PlanEntry[] {
  // The spaces at both ends let the first and last word match as whole words too. "Scale the
  // pull-ups" becomes " scale the pull ups ", in which "pull up" with an optional s is found
  // behind "the".
  const said = ` ${text.toLowerCase().replaceAll(/[^\p{L}\d]+/gu, ' ')} `;
  const isNamed = ({ line }: PlanEntry) => {
    const [name = ''] = listTexts(line, 'exercise');
    const plain = name
      .toLowerCase()
      .replaceAll(/[^\p{L}\d]+/gu, ' ')
      .trim();
    const words = new RegExp(
      String.raw`\s(?:the|on|for|el|la|los|las|your|tus?)\s${plain.replace(/s$/, '')}e?s?\s`,
      'u',
    );
    // Names of up to three letters, such as "row", are too easily met by chance.
    return plain.length > 3 && !IS_THING.test(plain) && words.test(said);
  };
  const above = told.flatMap((one) =>
    one.is === 'entries' && one.day === day && one.weeks === weeks ? one.entries : [],
  );
  const named = above.filter(isNamed);
  return named.length > 0 ? named : last;
}

/** "Squat 3x5. Belt on for the last one": what names no exercise behind one is said of it. */
export function isAside(now: Telling, line: PlanLine): boolean {
  // "Belt on for the last one" has six words and may be an aside; "Front squat" has two and stays
  // an exercise.
  const [name = ''] = listTexts(line, 'exercise');
  return (
    line.isFurther === true &&
    now.last.length > 0 &&
    !hasTag(line, ...AIMS, 'sets', 'rounds', 'load') &&
    name.split(/\s+/).length > 2 &&
    !now.isExercise(nameExercise(name, { isMeasured: false, isLoaded: false, line: '' }, now.isExercise).name)
  );
}

/** "Rest 3 min between sets" right below the first of several parts is said of it alone. */
export function isOfLast(now: Telling, line: PlanLine, index: number): boolean {
  if (
    line.isApart ||
    now.last.length !== 1 ||
    line.marks.some(({ tag }) => tag !== 'rest' && tag !== 'of') ||
    !hasTag(line, 'rest')
  )
    return false;
  // Counts the work from the start of the paragraph down to this line. With two exercises above,
  // the rest may be meant for both, and with nothing below there are no other parts to tell it
  // from.
  const start = now.units.slice(0, index).findLastIndex(({ isApart }) => isApart);
  const works = now.units.slice(start, index).filter(({ role }) => role === 'work').length;
  return works === 1 && now.units.slice(index + 1).some(({ role }) => role === 'work' || role === 'part');
}
