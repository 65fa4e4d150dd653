import { expect, test } from 'vitest';
import { columnWidths } from './columnWidths';
import { NO_RAIL } from './duoTypes';
import { railOfWindow, resolveDuoLayout } from './resolveDuoLayout';

const NO_INSETS = { left: 0, right: 0 };

const layoutOf = (width: number, height: number) =>
  resolveDuoLayout({ width, height, rail: railOfWindow(width, NO_INSETS) });

test.each([
  ['a phone', 390, 844, { twoColumn: false, railTabBar: false, railTabsLead: false }],
  ['a small phone on its side', 667, 375, { twoColumn: false, railTabBar: true, railTabsLead: true }],
  ['a phone on its side', 844, 390, { twoColumn: true, railTabBar: true, railTabsLead: true }],
  ['a tablet', 1200, 800, { twoColumn: true, railTabBar: true, railTabsLead: false }],
] as const)('lays out %s', (_name, width, height, expected) => {
  expect(layoutOf(width, height)).toMatchObject(expected);
});

test('the rail keeps clear of a camera in the window’s side', () => {
  expect(railOfWindow(844, { left: 40, right: 0 })).toEqual({
    ...railOfWindow(844, NO_INSETS),
    side: 'right',
  });
  expect(railOfWindow(390, NO_INSETS)).toBe(NO_RAIL);
});

test('columns split at a fold, and side by side without one', () => {
  const fold = { left: 500, width: 20 };
  expect(columnWidths(true, 1000, [fold], 0)).toEqual({ first: 500, second: 480, secondInset: 20 });
  expect(columnWidths(true, 1000, [{ left: 40, width: 20 }], 8)).toEqual({
    first: 420,
    second: 572,
    secondInset: 8,
  });
  expect(columnWidths(true, 0, [], 0).first).toBe('50%');
  expect(columnWidths(false, 390, [fold], 0)).toEqual({ first: 390, second: 390, secondInset: 0 });
});
