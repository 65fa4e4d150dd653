import { type CountryCode, getExampleNumber } from 'libphonenumber-js/min';
import examples from 'libphonenumber-js/examples.mobile.json' with { type: 'json' };
import { expect, test } from 'vitest';
import { classifyIdentifier, isEmailAddress, normalizeIdentifier, toInternationalPhone } from './contact.ts';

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

test('a phone number is read as people write it at home, in each region of the world', () => {
  const misread = (Object.keys(examples) as CountryCode[]).filter((region) => {
    const example = getExampleNumber(region, examples);
    return toInternationalPhone(example?.formatNational() ?? '', region) !== example?.number;
  });
  // Argentines write something into the middle of their mobile numbers, and two islands have numbers of four digits.
  expect(misread).toEqual(['AR', 'TA', 'TK']);
});

test.each([
  ['55 1234 5678', 'MX', '+525512345678'],
  ['98765 43210', 'IN', '+919876543210'],
  ['52 55 1234 5678', 'MX', '+525512345678'],
  ['(55) 99912-3456', 'BR', '+5555999123456'],
  ['55 11 3456-7890', 'BR', '+551134567890'],
  ['+1 202 555 0123', 'MX', '+12025550123'],
  ['(202) 555-0123', 'US', '+12025550123'],
  ['(202) 555-0123', null, '+12025550123'],
  ['1234', 'MX', null],
])('%s in %s is %s', (typed, region, phone) => {
  expect(toInternationalPhone(typed, region)).toBe(phone);
});

test('a long text costs no time before it is refused as an e-mail address', () => {
  expect(isEmailAddress(`a@${'.'.repeat(300_000)}@`)).toBe(false);
});
