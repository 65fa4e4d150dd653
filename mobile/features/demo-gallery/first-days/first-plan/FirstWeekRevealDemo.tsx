/*
 * Lets somebody pick two, three or four training days and shows a ready-made week for that number.
 * The choice is the only state: the week is looked up in a table, and the figures and session
 * cards are worked out from it on each render. Nothing is planned or saved, as the closing answer
 * says.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Card } from '#/components/kit/Card';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoPage } from '../../kit/DemoPage';
import { BUCKET_GROUPS } from '../../kit/mockMuscles';
import { NextStep } from '../../kit/NextStep';
import { SummaryStat } from '../../kit/SummaryStat';
import { FIRST_WEEKS, type FirstSession } from './firstWeeks.table';

/**
 * Taken from the table's keys, so these are strings, not numbers.
 */
type Days = keyof typeof FIRST_WEEKS;

/**
 * Typed by the table's keys, so a choice without a week doesn't compile. A week added to the table
 * still needs its own entry here to be offered.
 */
const CHOICES: { value: Days; label: string }[] = [
  { value: '2', label: '2 days' },
  { value: '3', label: '3 days' },
  { value: '4', label: '4 days' },
];

/** Somebody says how many days they have, and sees a week that they could do. */
export function FirstWeekRevealDemo({ onClose }: { onClose: () => void }) {
  // The control hands back a value that the cast below narrows to a key. This holds as long as its
  // items come from the choices above.
  const [days, setDays] = useState<Days>('3');
  // The number of sessions and the days of rest both come from the length of this list, which is
  // right only while no day has two sessions. For three days that gives 3 sessions and 4 days of
  // rest.
  const week = FIRST_WEEKS[days];
  // Sums one field over the week: three days give 30 + 30 + 25 = 85 minutes, and four give 120.
  // The sum starts at 0, so an empty week would give 0.
  const total = (key: 'minutes' | 'exercises') => week.reduce((sum, session) => sum + session[key], 0);
  return (
    <DemoPage
      onClose={onClose}
      title="Your first week"
      lead="How many days do you have? Fewer is fine: what counts is that you come back."
      footer={
        <NextStep
          label="I can do that"
          answer="Then Monday it is. In this example, nothing was planned."
          onClose={onClose}
        />
      }
    >
      <SegmentedControl items={CHOICES} value={days} onChange={(value) => setDays(value as Days)} />
      <Card style={styles.stats}>
        <SummaryStat value={week.length} label="sessions" />
        <SummaryStat value={total('minutes')} label="minutes" />
        <SummaryStat value={7 - week.length} label="days of rest" />
      </Card>
      <View style={styles.week}>
        {week.map((session, index) => (
          <StaggeredFadeIn key={`${days}-${session.day}`} index={index} perItemDelay={70}>
            <Session session={session} />
          </StaggeredFadeIn>
        ))}
      </View>
    </DemoPage>
  );
}

/**
 * The cards above are keyed by choice and day. Monday is in each of the weeks, and without the
 * choice in the key its card would stay mounted and not fade in again.
 */
function Session({ session: { day, title, minutes, exercises, muscles } }: { session: FirstSession }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <Card style={styles.session}>
      <Text variant="label" color="textSecondary" style={styles.day}>
        {day}
      </Text>
      <View style={styles.grow}>
        <Text variant="h4">{title}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {minutes} min · {exercises} exercises
        </Text>
      </View>
      <View style={styles.muscles}>
        {muscles.map((muscle) => (
          <MuscleGroupThumbnail
            key={muscle}
            {...BUCKET_GROUPS[muscle]}
            size={38}
            borderRadius={themeShape.radii.sm}
            backgroundColor={colors.surface}
          />
        ))}
      </View>
    </Card>
  );
}

/**
 * The day has a fixed width, so the titles line up whatever its letters measure.
 */
const styles = StyleSheet.create({
  stats: { flexDirection: 'row' },
  week: { gap: spacing.md },
  session: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  day: { width: 32 },
  grow: { flex: 1, gap: 2 },
  muscles: { flexDirection: 'row', gap: spacing.xs },
});
