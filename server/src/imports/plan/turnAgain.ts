import { hasTag, joinLines, onlyTags, withoutTags } from '../marks/MarkedLine.ts';
import { AIMS } from '../marks/tags.ts';
import type { PlanLine } from './Told.ts';

const SAME =
  /(?<!\p{L})(?:same\s+(?:idea|again|way|thing|deal)|igual|lo\s+mismo|de\s+la\s+misma\s+forma)\W*$/iu;

/** "Squat 3x8, press-ups 3x8, back to back with 60 s between rounds" and on a later day "deadlift 3x8, rows 3x10, same idea" */
export function turnAgain(lines: readonly PlanLine[]): readonly PlanLine[] {
  return lines.map((line, index) => {
    const exercises = line.marks.filter(({ tag }) => tag === 'exercise');
    const isSame =
      ['work', 'day'].includes(line.role) &&
      exercises.length > 1 &&
      hasTag(line, ...AIMS) &&
      !hasTag(line, 'turn', 'day') &&
      SAME.test(line.text);
    const before = isSame
      ? lines.slice(0, index).findLast((one) => hasTag(one, 'turn') && hasTag(one, 'exercise'))
      : undefined;
    return before
      ? { ...joinLines(withoutTags(line, 'same'), onlyTags(before, 'turn', 'rest', 'of')), role: 'work' }
      : line;
  });
}
