import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { type MondayFirst, mondayFirst } from '@corvanta/shared/src/utils/weekday';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { Card } from '#/components/kit/Card';
import { StreakBadge } from '#/components/kit/StreakBadge';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import { reachDate, shortDate, STREAK_TARGETS } from './streak';

/** Somebody chooses their days, and sees when each small goal would be reached. */
export function StreakSeedDemo({ onClose }: { onClose: () => void }) {
  const [start] = useState(todayIso);
  const [days, setDays] = useState<MondayFirst[]>([mondayFirst(0), mondayFirst(3)]);
  return (
    <DemoPage
      onClose={onClose}
      title="One day is enough to begin"
      lead="Which days suit you? Days of rest never break a streak."
      footer={
        <NextStep
          label="Plant the first day"
          disabled={days.length === 0}
          answer="The first one is the hardest. In this example, no streak has begun."
          onClose={onClose}
        />
      }
    >
      <WeekdayPicker selected={days} onChange={setDays} />
      <Card>
        {STREAK_TARGETS.map(({ target, label, note }, index) => {
          const date = reachDate(target, start, days.length);
          return (
            <StaggeredFadeIn key={target} index={index} perItemDelay={70}>
              {index > 0 && <Separator />}
              <View style={styles.row}>
                <StreakBadge count={target} size={55} />
                <View style={styles.grow}>
                  <Text variant="label">{label}</Text>
                  <Text variant="bodySmall" color="textSecondary">
                    {note}
                  </Text>
                </View>
                <Text variant="label" color={date ? 'textSecondary' : 'textTertiary'}>
                  {date ? shortDate(date) : 'Pick days'}
                </Text>
              </View>
            </StaggeredFadeIn>
          );
        })}
      </Card>
    </DemoPage>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 78, flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  grow: { flex: 1, gap: 2 },
});
