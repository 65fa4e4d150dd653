import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { MuscleUsageDots } from '#/components/stats/MuscleUsageDots';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { recoveryAfter, STATE_COLORS } from './legDay.table';

const DAYS = [
  { days: 0, label: 'Right after' },
  { days: 2, label: '2 days later' },
  { days: 4, label: '4 days later' },
];

/** The muscles after a hard leg day, day by day. */
export function PickerMock() {
  const { accent } = usePageAccent();
  const { textTertiary } = useThemeColors();
  const [days, setDays] = useState(0);
  return (
    <>
      <View accessibilityRole="radiogroup" accessibilityLabel="Time since leg day" style={styles.pills}>
        {DAYS.map((one) => (
          <GroupPill
            key={one.days}
            label={one.label}
            color={accent}
            selected={one.days === days}
            onPress={() => setDays(one.days)}
          />
        ))}
      </View>
      <Panel>
        {recoveryAfter(days).map(({ status, title, items }) => (
          <View key={status} style={styles.section}>
            <View style={styles.head}>
              <View style={[styles.square, { backgroundColor: STATE_COLORS[status] }]} />
              <Text variant="label">{inEnglish(title)}</Text>
            </View>
            {items.map(({ muscleGroupCode, shortName, recoveryPercentage }) => (
              <View
                key={muscleGroupCode}
                {...readAs(`${shortName}: ${recoveryPercentage}% recovered`)}
                style={styles.row}
              >
                <Text style={styles.name}>{shortName}</Text>
                <MuscleUsageDots
                  relative={recoveryPercentage / 100}
                  accentColor={status === 'recovered' ? textTertiary : STATE_COLORS[status]}
                />
                <Text variant="labelSmall" color="textSecondary" align="right" style={styles.percent}>
                  {`${recoveryPercentage}%`}
                </Text>
              </View>
            ))}
          </View>
        ))}
      </Panel>
    </>
  );
}

interface GroupPillProps {
  label: string;
  color: string;
  selected: boolean;
  onPress: () => void;
}

function GroupPill({ label, color, selected, onPress }: GroupPillProps) {
  const { card, border, borderLight } = useThemeColors();
  return (
    <PressableScale
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: selected }}
      haptic="none"
      onPress={onPress}
      style={[
        styles.pill,
        {
          backgroundColor: card,
          borderColor: selected ? color : borderLight,
          borderWidth: selected ? 1.5 : 1,
        },
      ]}
    >
      <View style={[styles.dot, { backgroundColor: selected ? color : border }]} />
      <Text variant="labelSmall" color={selected ? 'text' : 'textSecondary'}>
        {label}
      </Text>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 999,
    paddingHorizontal: 14,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  section: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  square: { width: 10, height: 10, borderRadius: 3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
  percent: { width: 44, fontVariant: ['tabular-nums'] },
});
