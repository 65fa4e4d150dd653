import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { MAX_CONTACT_IMPORT_ROWS, parseCoachingContactCsv } from './contactCsv.ts';

const HEADINGS = 'First Name,Last Name,Email,Phone,Assigned Trainer,Notes';

function timeToRead(): number {
  const rows = Array.from(
    { length: MAX_CONTACT_IMPORT_ROWS },
    (_none, place) => `Ana,"Lopez, ${place}",ana.${place}@mail.example,555 0100,Cara,"Likes ""early"" hours"`,
  );
  const text = [HEADINGS, ...rows].join('\n');
  const started = performance.now();
  parseCoachingContactCsv(text);
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  { name: '1,000 contacts are read, in ms', atMost: 50, run: () => Promise.resolve(timeToRead()) },
];
