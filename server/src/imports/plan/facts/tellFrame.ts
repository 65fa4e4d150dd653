import type { Weeks } from '../../values/readWeeks.ts';
import { isOpen } from '../Entry.ts';
import type { Head, PlanLine } from '../Fact.ts';
import { type Now, tell, tellWhen } from './Now.ts';
import { readEntries } from './readEntries.ts';

const KIND_OF_RUN = /interval|tempo|series|reps|fartlek/i;

/** Tells what each session begins or ends with. Of "after the pull-ups a dead hang for 20 s" it is the second. */
export function tellFrame(now: Now, line: PlanLine, weeks?: Weeks, said: PlanLine = line, head?: Head) {
  const entries = readEntries(said, now.context);
  const when = tellWhen(line) ?? 'after';
  // "Warm up 10 min before the intervals"
  for (const entry of entries)
    if (KIND_OF_RUN.test(entry.called)) entry.sets = entry.sets.map(({ target }) => ({ target }));
  const first = entries.findIndex((entry) => !isOpen(entry));
  const all = first > 0 ? entries.filter((entry) => !isOpen(entry)) : entries;
  // "Walk 5 minutes before, and stretch after it"
  if (when === 'around' && all.length === 2)
    for (const [index, entry] of all.entries())
      tell(
        now,
        line,
        { weeks, head },
        { is: 'work', entries: [entry], when: index > 0 ? 'after' : 'before' },
      );
  else tell(now, line, { weeks, head }, { is: 'work', entries: all, when });
}
