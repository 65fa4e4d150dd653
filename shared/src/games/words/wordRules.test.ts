import { expect, test } from 'vitest';
import { ALPHABET, BLANK, BOARD_SIZE, premiumAt, TILE_DISTRIBUTION, tilePoints } from './wordRules';

test('the board has its premiums where players expect them', () => {
  const rows = Array.from({ length: BOARD_SIZE }, (_row, row) =>
    Array.from({ length: BOARD_SIZE }, (_col, col) => premiumAt(row, col) ?? '.').join(' '),
  );
  expect(rows.slice(0, 8)).toEqual([
    'TW . . DL . . . TW . . . DL . . TW',
    '. DW . . . TL . . . TL . . . DW .',
    '. . DW . . . DL . DL . . . DW . .',
    'DL . . DW . . . DL . . . DW . . DL',
    '. . . . DW . . . . . DW . . . .',
    '. TL . . . TL . . . TL . . . TL .',
    '. . DL . . . DL . DL . . . DL . .',
    'TW . . DL . . . DW . . . DL . . TW',
  ]);
  expect(rows.slice(8)).toEqual(rows.slice(0, 7).toReversed());
  expect([premiumAt(15, 0), premiumAt(0, -1)]).toEqual([null, null]);
});

test('a full bag has 100 tiles, and a blank is worth nothing', () => {
  const bag = [...ALPHABET, BLANK].flatMap((letter) =>
    Array.from({ length: TILE_DISTRIBUTION.get(letter) ?? 0 }, () => tilePoints(letter)),
  );
  expect([bag.length, bag.reduce((sum, points) => sum + points, 0)]).toEqual([100, 187]);
  expect([tilePoints('q'), tilePoints('Q', true), tilePoints(BLANK), tilePoints('7')]).toEqual([10, 0, 0, 0]);
});
