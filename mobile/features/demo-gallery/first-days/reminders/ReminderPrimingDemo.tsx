/*
 * Lets the user choose days and a time before any question about notifications. Two pieces of
 * state, days and minutes, feed everything below them: the summary counts, the preview and the
 * final ReminderAction. The time is formatted once and passed on as text, so the picker, the
 * preview and the result show the same string. The day names are made from the selection just
 * before ReminderAction gets them.
 */
import { type MondayFirst, mondayFirst } from '@corvanta/shared/src/utils/weekday';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Card } from '#/components/kit/Card';
import { ReasonList } from '#/components/rows/ReasonList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import { DemoPage } from '../../kit/DemoPage';
import { formatClock } from '../../kit/formatClock';
import { SummaryStat } from '../../kit/SummaryStat';
import { nameDays } from './dayNames';
import { ReminderAction } from './ReminderAction';
import { ReminderPreview } from './ReminderPreview';
import { StepButton } from './StepButton';

/**
 * Times are minutes since midnight, so the limits are 300 and 1320. Both limits and the starting
 * time are multiples of 15, so each press lands on a limit exactly and the button is then
 * disabled. With a step of 25, going later would pass from 1305 to 1330, beyond the limit.
 */
const STEP = 15;
const EARLIEST = 5 * 60;
const LATEST = 22 * 60;

/** The time comes first. Only then does anybody ask for a permission, and only an imitation does. */
export function ReminderPrimingDemo({ onClose }: { onClose: () => void }) {
  // Two days are chosen at the start, so the summary opens with 2 nudges and 5 quiet days. The two
  // labels turn singular at different counts: "nudge" at 1 chosen day, "quiet day" at 6, since 7 -
  // 6 = 1.
  const [days, setDays] = useState<MondayFirst[]>([mondayFirst(0), mondayFirst(3)]);
  // Starts at 1080, which is 18:00. From there it takes 52 presses to the earliest time and 16 to
  // the latest.
  const [minutes, setMinutes] = useState(18 * 60);
  const time = formatClock(minutes);
  return (
    <DemoPage
      onClose={onClose}
      title="When would a nudge help?"
      lead="One reminder, on your days, at your time. Nothing else."
    >
      <View style={styles.part}>
        <SectionTitle title="Days" />
        <WeekdayPicker selected={days} onChange={setDays} />
      </View>
      <View style={styles.part}>
        <SectionTitle title="Time" detail="Half an hour before you want to begin works for most." />
        <View style={styles.time}>
          <StepButton
            icon="remove"
            label="Earlier"
            disabled={minutes <= EARLIEST}
            onPress={() => setMinutes(minutes - STEP)}
          />
          <LiveRegion style={styles.grow}>
            <Text variant="numberLarge" align="center">
              {time}
            </Text>
          </LiveRegion>
          <StepButton
            icon="add"
            label="Later"
            disabled={minutes >= LATEST}
            onPress={() => setMinutes(minutes + STEP)}
          />
        </View>
      </View>
      <View style={styles.part}>
        <SectionTitle title="Your week" />
        <Card style={styles.week}>
          <SummaryStat
            value={days.length}
            label={days.length === 1 ? 'nudge' : 'nudges'}
            countUpOnMount={false}
          />
          <SummaryStat
            value={7 - days.length}
            label={days.length === 6 ? 'quiet day' : 'quiet days'}
            countUpOnMount={false}
          />
        </Card>
      </View>
      <View style={styles.part}>
        <SectionTitle title="What you will see" />
        <ReminderPreview time={time} />
      </View>
      <View style={styles.part}>
        <SectionTitle title="What you won’t" />
        <ReasonList
          reasons={[
            { icon: 'megaphone-outline', title: 'Offers and news', line: 'They stay in the app.' },
            { icon: 'sad-outline', title: '“We miss you”', line: 'A missed day is a missed day.' },
            {
              icon: 'repeat-outline',
              title: 'A second try',
              line: 'One nudge, then silence until next time.',
            },
          ]}
        />
      </View>
      <View style={styles.part}>
        <SectionTitle title="When it stops helping" />
        <Text color="textSecondary">
          Move it, or switch it off in Settings. A nudge that you swipe away has done its job, too.
        </Text>
      </View>
      <ReminderAction days={nameDays(days)} time={time} onClose={onClose} />
    </DemoPage>
  );
}

/**
 * The grow style gives the time all the width between the two step buttons, so they stay in place
 * while its digits change.
 */
const styles = StyleSheet.create({
  part: { gap: spacing.md },
  week: { flexDirection: 'row' },
  time: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
});
