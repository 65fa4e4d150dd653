import { type Phrase, phrase } from '../localization/phrase.ts';

/** The records worth telling, the most telling one first. */
const SHOWN = ['FASTEST_AVG_PACE', 'LONGEST_DISTANCE', 'BIGGEST_CLIMB'] as const;
type ShownRecord = (typeof SHOWN)[number];

export const shownRecords = (touched: readonly string[] | null | undefined): ShownRecord[] =>
  SHOWN.filter((record) => touched?.includes(record));

/** "Longest run". */
export function recordPhrase(record: ShownRecord, sportLabel: string): Phrase {
  const sport = sportLabel.toLowerCase();
  switch (record) {
    case 'FASTEST_AVG_PACE':
      return phrase('Fastest {{sport}}', { sport });
    case 'LONGEST_DISTANCE':
      return phrase('Longest {{sport}}', { sport });
    case 'BIGGEST_CLIMB':
      return phrase('Biggest climb');
  }
}
