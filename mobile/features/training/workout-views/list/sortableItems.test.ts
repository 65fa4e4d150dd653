import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { listWorkoutGroups } from '../groups/workoutGroups';
import { areRowPropsEqual } from './areRowPropsEqual';
import { describeRows, toSortableItems } from './sortableItems';
import type { SortableRowProps } from './rowProps';

const entry = (entryKey: string, exerciseGroupId: number | null = null) => ({ entryKey, exerciseGroupId });
const entries = [entry('solo'), entry('a', 1), entry('b', 1), entry('c', 2), entry('d', 2), entry('last')];
const items = toSortableItems(entries);

function rowsOf(folded: string[] = []) {
  const groups = listWorkoutGroups(entries, ['red'], inEnglish);
  return describeRows(items, {
    groupOf: (key) => groups.find((group) => group.entryKeys.includes(key)),
    isCollapsed: (key) => folded.includes(key),
  });
}

test('cards are linked by a press where it makes or widens one group', () => {
  const linked = [...rowsOf()].filter(([, meta]) => meta.canShowLinkButton).map(([key]) => key);
  expect(linked).toEqual(['a', 'last']);
});

test('a group has a first and a last card, and is folded when all of its cards are', () => {
  const rows = rowsOf(['a', 'b', 'c']);
  expect(rows.get('a')?.context).toMatchObject({
    isFirstInGroup: true,
    isLastInGroup: false,
    isCollapsed: true,
  });
  expect(rows.get('b')?.context).toMatchObject({ isFirstInGroup: false, isLastInGroup: true });
  expect(rows.get('c')?.context).toMatchObject({ isFirstInGroup: true, isCollapsed: false });
  expect(rows.get('solo')?.context.isGrouped).toBe(false);
});

test('a row is drawn again for what it shows, not for a neighbour that only looks different', () => {
  const [item = { id: '', exercise: {} }] = items.slice(1);
  const meta = rowsOf().get('a');
  if (!meta) throw new Error('The row is missing.');
  const props = { item, meta, isLastItem: false } as SortableRowProps;
  const prevItem = { id: 'solo', exercise: { exerciseName: 'Renamed' } };
  const isSame = (change: Partial<SortableRowProps>) => areRowPropsEqual(props, { ...props, ...change });
  expect(isSame({ item: { ...item }, meta: { ...meta, prevItem, context: { ...meta.context } } })).toBe(true);
  expect(isSame({ meta: { ...meta, index: 9 } })).toBe(false);
  expect(isSame({ meta: { ...meta, context: { ...meta.context, isCollapsed: true } } })).toBe(false);
  expect(isSame({ isLastItem: true })).toBe(false);
});
