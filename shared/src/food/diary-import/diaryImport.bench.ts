import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { addDaysYmd } from '../../utils/localDay.ts';
import { parseDiary } from './parseExport.ts';
import { readDiaryTable } from './readDiaryTable.ts';

const ROWS = 20_000;

/** Five years of ten foods a day, with the columns of an app that tells sixty nutrients. */
function writeExport(): string {
  const nutrients = Array.from({ length: 55 }, (_, place) => `Nutrient ${place} (mg)`);
  const headers = [
    'Day',
    'Time',
    'Group',
    'Food Name',
    'Amount',
    'Energy (kcal)',
    'Protein (g)',
    ...nutrients,
  ];
  const values = nutrients.map((_, place) => (place * 1.37).toFixed(2));
  const rows = Array.from({ length: ROWS }, (_, row) =>
    [
      addDaysYmd('2019-01-01', Math.floor(row / 10)),
      '12:30',
      'Lunch',
      `"Food, ${row}"`,
      '150.00 g',
      row % 900,
      12.5,
      ...values,
    ].join(','),
  );
  return [headers.join(','), ...rows].join('\n');
}

function timeOfExport(): number {
  const text = writeExport();
  const started = performance.now();
  const count = parseDiary(readDiaryTable(text))?.entries.length;
  if (count !== ROWS) throw new Error(`Only ${count} rows were read.`);
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  {
    name: 'a food diary of 20,000 rows from another app, in ms',
    atMost: 1000,
    run: () => Promise.resolve(timeOfExport()),
  },
];
