import { expect, test } from 'vitest';
import { classifyIdentifier, isEmailAddress, normalizeIdentifier } from './contact.ts';

test.each([
  [' Ada@Example.COM ', 'email', 'ada@example.com'],
  ['+44 20 7946 0958', 'phone', '+442079460958'],
  ['0044 20 7946 0958', 'phone', '+442079460958'],
  ['+44 (0)20 7946 0958', 'phone', '+442079460958'],
  ['(202) 555-0123', 'phone', '+12025550123'],
  ['1-202-555-0123', 'phone', '+12025550123'],
  ['020 7946 0958', 'phone', '020 7946 0958'],
  [' Ada_99 ', 'username', 'Ada_99'],
  ['7even.11', 'username', '7even.11'],
])('%s signs in as %s', (identifier, kind, normalized) => {
  expect(classifyIdentifier(identifier)).toBe(kind);
  expect(normalizeIdentifier(identifier)).toBe(normalized);
});

test('a long text costs no time before it is refused as an e-mail address', () => {
  expect(isEmailAddress(`a@${'.'.repeat(300_000)}@`)).toBe(false);
});
