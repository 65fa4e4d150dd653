/*
 * Sets the sets of a sample week against each muscle's target, one row per muscle. TargetRows
 * spreads the entries of TARGET_ROWS into TargetRow, so the fields of that table must keep the
 * names of the props. The same two numbers feed the dots, the written count and the sentence that
 * is read out.
 */
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { MuscleUsageDots } from '#/components/stats/MuscleUsageDots';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { TARGET_ROWS } from './volumeWeeks.table';

/** What each muscle got in a week, and what it needs. */
export const TargetRows = () => (
  <Panel caption="An example week">
    {TARGET_ROWS.map((row) => (
      <TargetRow key={row.muscleGroupCode} {...row} />
    ))}
  </Panel>
);

interface TargetRowProps {
  muscleGroupCode: string;
  label: string;
  sets: number;
  target: number;
}

/**
 * The dots stop at full while the count goes on: 13 sets of a target of 10 fill them to 1, not
 * 1.3, and the text still says "13 / 10 sets". From the target upwards the count takes the page's
 * ink; 4 of 10 stays in the secondary colour.
 */
function TargetRow({ muscleGroupCode, label, sets, target }: TargetRowProps) {
  const { accent, ink } = usePageAccent();
  return (
    <View {...readAs(`${label}: ${sets} of ${target} sets`)} style={styles.row}>
      <MuscleGroupThumbnail muscleGroupCode={muscleGroupCode} size={36} />
      <Text variant="label" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <MuscleUsageDots relative={clamp(sets / target, 0, 1)} accentColor={accent} />
      <Text
        variant="labelSmall"
        align="right"
        color={sets >= target ? ink : 'textSecondary'}
        style={styles.count}
      >
        {`${sets} / ${target} sets`}
      </Text>
    </View>
  );
}

/**
 * A fixed width and digits of equal width keep the counts in one column, whether they have one
 * digit or two.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
  count: { width: 84, fontVariant: ['tabular-nums'] },
});
