import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';

/** Free text that names the device or service behind a value. A blank one names nothing. */
export type Attribution = string | null | undefined;

const distinctAttributions = (attributions: readonly Attribution[]) => [
  ...new Set(attributions.flatMap((attribution) => attribution?.trim() || [])),
];

/** The credit of one figure of a goal. */
export function figureCredit(includesGarminData: boolean | undefined, attribution: Attribution) {
  const name = attribution?.trim();
  if (name) return phraseFromData(name);
  return includesGarminData ? phrase('Includes Garmin data') : null;
}

/** The credit of values that stand side by side. */
export function mergeAttributions(attributions: readonly Attribution[]): Phrase | null {
  const [name, other] = distinctAttributions(attributions);
  if (!name) return null;
  return other ? phrase('Includes data from Garmin devices') : phraseFromData(name);
}

/** The credit of a figure that was computed from several values. */
export function aggregateAttribution(attributions: readonly Attribution[]): Phrase | null {
  const [name, other] = distinctAttributions(attributions);
  if (!name) return null;
  return other
    ? phrase('Includes data from Garmin devices')
    : phrase('Includes {device} data', { device: name });
}
