/*
 * Shows the rows it is given as one card each, or a note when there are none. It reads nothing
 * itself: the rows arrive already chosen and ordered, and each card turns one row into short lines
 * of text. A search that misses an exercise can be checked here, since the names and codes appear
 * as they are stored.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { DeviceFigures } from '#/db/readDeviceFigures';
import { EmptyNote } from '#/features/debug/kit/EmptyNote';
import { sayTime } from './syncTexts';

/**
 * Taken from the reader's own return type, so a column dropped there fails to compile here.
 */
type Row = DeviceFigures['exercises']['recent'][number];

/** The exercises that were changed last, with all that the device searches them by. */
export const RecentExercises = ({ rows }: { rows: readonly Row[] }) =>
  rows.length === 0 ? (
    <EmptyNote text="No rows in the local DB yet." />
  ) : (
    <View style={styles.list}>
      {rows.map((row) => (
        <RecentExercise key={row.id} row={row} />
      ))}
    </View>
  );

function RecentExercise({ row }: { row: Row }) {
  // Each label is also the React key of its line, so labels must differ. A null or empty list
  // still gets a line, such as “tags: ∅”, which keeps missing codes visible.
  const codes = [
    ['muscles', row.muscleCodes],
    ['muscleGroups', row.muscleGroupCodes],
    ['equipment', row.equipmentCodes],
    ['equipmentGroups', row.equipmentGroupCodes],
    ['tags', row.tagCodes],
  ] as const;
  const owner = row.ownerUserId && ` · owner=${row.ownerUserId}`;
  return (
    <Card>
      <Text variant="label" numberOfLines={1}>
        {row.exerciseName}
      </Text>
      <Text
        variant="caption"
        color="textSecondary"
      >{`${row.exerciseCode} · ${row.publishedStatus}${owner}`}</Text>
      <Text
        variant="caption"
        numberOfLines={2}
        style={styles.mono}
      >{`names: ${row.searchNames || '∅'}`}</Text>
      {codes.map(([name, found]) => (
        <Text
          key={name}
          variant="caption"
          numberOfLines={1}
          style={styles.mono}
        >{`${name}: ${found || '∅'}`}</Text>
      ))}
      <Text variant="caption" color="textTertiary">{`updatedAt: ${sayTime(row.updatedAt)}`}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  mono: { fontFamily: 'monospace' },
});
