/*
 * Draws the progress of a program as rows of day tiles under a line with the percentage and the
 * workouts done. The grid arrives fully computed; this code picks which weeks to show and how each
 * tile looks and is read out. A long program starts collapsed and can be unfolded with a button.
 */
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import {
  getCollapsedProgressWeeks,
  type ProgramGridDay,
  type ProgramProgressGrid as Grid,
} from '@corvanta/shared/src/training/programs/programProgressGrid';
import type { ProgramDayType } from '@corvanta/shared/src/training/workout/Workout';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';

/**
 * Used both for collapsing and for the button. At 4 weeks there is no button, at 5 it appears.
 */
const FEW_WEEKS = 4;

/** A tile for each day, week by week, and how much is done. */
export function ProgramProgressGrid({ grid }: { grid: Grid }) {
  const { t } = useLocalization();
  const [isWhole, setIsWhole] = useState(false);
  // Which weeks remain when collapsed is decided by the shared helper, not by a slice here, so the
  // rows need not begin with week 1.
  const weeks = isWhole ? grid.weeks : getCollapsedProgressWeeks(grid, FEW_WEEKS);
  const { completedWorkouts, totalWorkouts, percent } = grid;
  return (
    <Card>
      <View style={styles.head}>
        <Text variant="h4">{t('{percent}% done', { percent })}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('{done} of {total} workouts', { done: completedWorkouts, total: totalWorkouts })}
        </Text>
      </View>
      {weeks.map(({ weekNumber, days }) => (
        <View key={weekNumber} style={styles.week}>
          <Text variant="caption" color="textTertiary" style={styles.number}>
            {weekNumber}
          </Text>
          <View style={styles.days}>
            {days.map((day) => (
              <Tile key={day.absoluteDay} gridDay={day} />
            ))}
          </View>
        </View>
      ))}
      {grid.weeks.length > FEW_WEEKS && (
        <Button
          title={isWhole ? t('Show fewer weeks') : t('Show all {count} weeks', { count: grid.weeks.length })}
          variant="secondary"
          onPress={() => setIsWhole(!isWhole)}
          style={styles.toggle}
        />
      )}
    </Card>
  );
}

/**
 * The Record type demands a phrase for each status, so a new status in the grid fails to compile
 * until it is named here.
 */
const STATES: Record<ProgramGridDay['status'], Phrase> = {
  completed: phrase('done'),
  skipped: phrase('skipped'),
  current: phrase('next'),
  upcoming: phrase('ahead'),
};
/**
 * Only these two types get a name and, on days without a workout, an icon. Any other type gives
 * undefined below, and the spoken text then leaves the type out.
 */
const TYPES: Partial<Record<ProgramDayType, Phrase>> = {
  Cardio: phrase('Cardio'),
  ActiveRecovery: phrase('Recovery'),
};

/**
 * One mark per tile, first match wins: the tick, the skip sign, the icon of the type, the day
 * number. A plain day of rest matches none and stays empty, even when its status is completed.
 */
function Tile({ gridDay: { dayNumber, isWorkout, dayType, status } }: { gridDay: ProgramGridDay }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const type = TYPES[dayType];
  // A day of rest is never done.
  const isDone = status === 'completed' && (isWorkout || type !== undefined);
  // A completed Cardio day gets the filled button colour although it is no workout. A completed
  // rest day without a named type stays transparent with a light border.
  const fill = isDone ? colors.primaryButton : isWorkout ? colors.surface : 'transparent';
  // The tile shows at most a number or an icon, so the state is put into words for screen readers.
  // For a rest day the status is still spoken, even where no tick is drawn.
  const names = { n: dayNumber, state: t(STATES[status]) };
  // The border has the same width on each tile and only changes colour. A workout that is not
  // current takes its own fill as border, which makes the border vanish without shifting the
  // layout.
  return (
    <View
      {...readAs(type ? t('Day {n}, {type}, {state}', { ...names, type }) : t('Day {n}, {state}', names))}
      style={[
        styles.tile,
        {
          backgroundColor: fill,
          borderRadius: themeShape.radii.sm,
          borderColor: status === 'current' ? colors.primaryButton : isWorkout ? fill : colors.borderLight,
        },
        status === 'skipped' && styles.skipped,
      ]}
    >
      {isDone ? (
        <Icon name="checkmark" size={18} color={colors.onPrimaryButton} />
      ) : status === 'skipped' ? (
        <Icon name="play-skip-forward" size={14} color="textTertiary" />
      ) : type && !isWorkout ? (
        <Icon name={dayType === 'Cardio' ? 'heart-outline' : 'leaf-outline'} size={14} color="textTertiary" />
      ) : isWorkout ? (
        <Text variant="caption" color="textSecondary">
          {dayNumber}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * A tile takes 12.6% plus 0.8% margin on both sides, 14.2% in all. Seven make 99.4% and fit in one
 * row; an eighth day would wrap.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: spacing.sm },
  week: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.sm },
  number: { width: 22 },
  days: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    width: '12.6%',
    margin: '0.8%',
    aspectRatio: 1,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  skipped: { opacity: 0.6 },
  toggle: { marginTop: spacing.md },
});
