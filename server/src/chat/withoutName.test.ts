import { expect, it } from 'vitest';
import { withoutName } from './withoutName.ts';

it.each([
  ['Ann left', 'Somebody left'],
  ['Anna added Bea, Ann and Ann Smith', 'Anna added Bea, Somebody and Ann Smith'],
  ['Ann named the group “Ann and Bea”', 'Somebody named the group “Ann and Bea”'],
  ['Mary Ann removed Ann', 'Mary Ann removed Somebody'],
])('"%s" without Ann', (line, rest) => {
  expect(withoutName(line, 'Ann')).toBe(rest);
});
