import { expect, test } from 'vitest';
import { createTranslate, findText } from '../localization/phrase.ts';
import { TEXTS } from '../localization/spanish/spanish.table.ts';
import { spokenTime } from './spokenTime.ts';

const t = createTranslate((source, hint) => findText(TEXTS, source, hint));

test.each([
  [45, '45 segundos'],
  [60, '1 minuto'],
  [90, 'un minuto y medio'],
  [150, '2 minutos y medio'],
  [195, '3 minutos y 15 segundos'],
])('%i seconds are said as %s', (seconds, text) => {
  expect(t(spokenTime(seconds))).toBe(text);
});
