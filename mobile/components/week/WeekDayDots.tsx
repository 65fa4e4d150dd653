import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { DAY_LETTERS } from '@corvanta/shared/src/localization/weekdayNames';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

export interface WeekDayRecord {
  hasWorkout: boolean;
  /** The streak was kept without one. */
  isFrozen: boolean;
}

const DAYS = DAY_LETTERS.map((letter, day) => ({ letter, day }));

interface WeekDayDotsProps {
  /** By weekday, Sunday first; a missing day had nothing. */
  currentWeekData: readonly (WeekDayRecord | undefined)[];
  /** The weekday of somebody who is elsewhere, 0 on Sunday. */
  todaysWeekday?: number | undefined;
}

/** The days of this week on which somebody trained. */
export function WeekDayDots({ currentWeekData, todaysWeekday }: WeekDayDotsProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const [ownWeekday] = useState(() => new Date().getDay());
  const today = todaysWeekday ?? ownWeekday;
  const weekStart = useWeekStartsOn();
  return (
    <View aria-hidden style={styles.week}>
      {[...DAYS.slice(weekStart), ...DAYS.slice(0, weekStart)].map(({ letter, day }) => {
        const { hasWorkout = false, isFrozen = false } = currentWeekData[day] ?? {};
        const isToday = day === today;
        const isKept = hasWorkout || isFrozen;
        const emptyLine = isToday ? colors.textTertiary : colors.border;
        return (
          <View key={day} style={styles.day}>
            <Text variant={isToday ? 'labelSmall' : 'bodySmall'} color={isToday ? 'text' : 'textTertiary'}>
              {t(letter)}
            </Text>
            <View
              style={[
                styles.square,
                {
                  backgroundColor: hasWorkout
                    ? colors.primaryButton
                    : isFrozen
                      ? colors.info
                      : colors.surface,
                  borderColor: isKept ? colorWithOpacity(colors.shadow, 0.12) : emptyLine,
                },
              ]}
            />
            <View style={[styles.mark, isToday && { backgroundColor: colors.primaryButton }]} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { alignItems: 'center', gap: spacing.xs },
  square: { width: 24, height: 24, borderRadius: 7, borderWidth: 1 },
  mark: { width: 4, height: 4, borderRadius: 2 },
});
