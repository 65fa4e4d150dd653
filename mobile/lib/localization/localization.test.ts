import { expect, test, vi } from 'vitest';
import { LOCALES, isLocale } from './locales';
import { isPoofModeActive, poofify, setPoofModeActive, subscribePoofMode } from './poofMode';
import { translate } from './translate';
import { TRANSLATIONS } from './translations.table';

test('only the exact codes are locales', () => {
  expect([...LOCALES, 'en', 'es-ES', 'en-us', null].filter(isLocale)).toEqual(LOCALES);
});

test('a text without a translation stays English', () => {
  expect(translate('Password', 'es-MX')).toBe('Contraseña');
  expect(translate('A text nobody has translated', 'es-MX')).toBe('A text nobody has translated');
  expect(translate('Password', 'en-US')).toBe('Password');
});

test('translations keep every placeholder, for their callers fill them', () => {
  const placeholders = (text: string) => (text.match(/\{+\w+\}+/g) ?? []).toSorted();
  for (const table of Object.values(TRANSLATIONS)) {
    for (const [source, text] of table) expect(placeholders(text)).toEqual(placeholders(source));
  }
});

test.each([
  ['Go lift heavy things', 'am poor pooor poooor'],
  [' a\tcat  🐈 ', ' I\tasf  am '],
  [' \n ', ' \n '],
])('%j poofs to %j', (text, expected) => {
  expect(poofify(text)).toBe(expected);
});

test('the joke mode tells its listeners of changes only', () => {
  const listener = vi.fn<() => void>();
  const stop = subscribePoofMode(listener);
  setPoofModeActive(false);
  setPoofModeActive(true);
  expect(isPoofModeActive()).toBe(true);
  stop();
  setPoofModeActive(false);
  expect(listener).toHaveBeenCalledOnce();
});
