import { hasTag, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { tellOften } from './tellOften.ts';
import { tellPart } from './tellPart.ts';
import { tellChange } from './tellSaid.ts';
import { tellWeek } from './tellWeek.ts';
import { tellWork } from './tellWork.ts';

/** "Squat cycle, based on your 150" tells what its percentages are of. */
const BASED = /(?<!\p{L})(?:based\s+(?:on|off)|basad[oa]\s+en)(?!\p{L})\D*\d/iu;

/** Names the plan, and reads what its title says besides. */
export function tellTitle(now: Now, line: PlanLine) {
  const title = readTitle(line);
  if (title) now.titles.push(title);
  tellOften(now, line, {});
  if (hasTag(line, 'week')) tellWeek(now, withoutTags(line, 'title'));
  // "Gym twice a week: leg press, rows"
  else if (listTexts(line, 'exercise').length > 1 && !hasTag(line, 'best', 'load')) tellWork(now, line);
  else if (BASED.test(line.text)) tell(now, line, {}, { is: 'note' });
  // "Saturday, 20 min AMRAP" above what is done
  else if (hasTag(line, 'clock', 'rounds', 'turn')) tellPart(now, line);
  // "Kettlebell workout, 16 kg, 60 s rest"
  else if (hasTag(line, 'rest', 'load', 'best')) tellChange(now, withoutTags(line, 'title'), {}, line);
}

/** "Push (chest focus)" */
const KIND = /^\s*\(\p{L}+(?:\s+\p{L}+)?\)(?=\W*$)/u;
/** "Garage workout for tomorrow" */
const LEADS_ON = /\s+(?:for|from|on|para|de|del)$/iu;

function readTitle({ text, marks }: PlanLine): string | undefined {
  const [first, ...others] = marks.filter(({ tag }) => tag === 'title');
  if (!first) return undefined;
  // "Sarah's 3 day split"
  const last = others.findLast(
    ({ start }) =>
      marks
        .filter((mark) => mark.start >= first.end && mark.end <= start)
        .every(({ tag }) => tag === 'often' || tag === 'title') &&
      !/[^\p{L}\d\s'’]/u.test(text.slice(first.end, start)),
  );
  // "4-week beginner plan"
  const length = marks.find(
    ({ tag, end }) => tag === 'often' && end <= first.start && !text.slice(end, first.start).trim(),
  );
  const { end } = last ?? first;
  const [kind = ''] = KIND.exec(text.slice(end)) ?? [];
  return text.slice((length ?? first).start, end).replace(LEADS_ON, '') + kind;
}
