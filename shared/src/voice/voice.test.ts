import { expect, test } from 'vitest';
import { exerciseNameFile } from './exerciseNameFile.ts';
import { classifyTtsVoiceGender, pickTtsVoiceForGender } from './systemVoices.ts';

test.each([
  [' bench press (db) ', 'BENCH-PRESS-DB-name.m4a'],
  ['BARBELL.SQUAT', 'BARBELL.SQUAT-name.m4a'],
  ['crew\\row', 'CREW-ROW-name.m4a'],
  ['a/../../secrets', null],
  ['..', null],
  [' / ', null],
])('the name of "%s" is stored as %s', (code, file) => {
  expect(exerciseNameFile(code)).toBe(file);
});

test.each([
  ['en-us-x-iom-local', '', 'male'],
  ['7', 'Female Voice', 'female'],
  ['com.apple.voice.Samantha', 'Samantha', 'female'],
  ['en-us-x-tpf-network', '', 'female'],
  ['de-de', 'Hans', null],
])('the voice "%s" %s sounds %s', (identifier, name, gender) => {
  expect(classifyTtsVoiceGender({ identifier, name })).toBe(gender);
});

test('the best English voice of a kind is picked', () => {
  const voice = (identifier: string, quality = 'Default', language = 'en-US') => ({
    identifier,
    name: '',
    quality,
    language,
  });
  const voices = [
    voice('male-german', 'Enhanced', 'de-DE'),
    voice('male-local-enhanced'),
    voice('male-premium', 'Enhanced'),
  ];
  expect(pickTtsVoiceForGender(voices, 'male')).toBe('male-premium');
  expect(pickTtsVoiceForGender(voices, 'female')).toBeNull();
  expect(pickTtsVoiceForGender(voices.slice(0, 1), 'male')).toBe('male-german');
});
