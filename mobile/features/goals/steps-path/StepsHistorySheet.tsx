import { phrase } from '@corvanta/shared/src/localization/phrase';
import { type StepRange, stepStretches } from '@corvanta/shared/src/goals/steps/stepTotals';
import { amountText } from '@corvanta/shared/src/units/numberText';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useShake } from '#/components/feedback/useShake';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { StatBars } from '#/components/stats/StatBars';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { observeLocalDailyActivitiesDetailed } from '#/db/dailyActivities';
import { useLive } from '#/hooks/useLive';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { todayPlaces } from '../today-places/todayPlaces';
import { playStepChime, playStepDud } from './stepSounds';
import { STEPS_ACCENT } from './StepsPath';

const RANGES = [
  { value: 'day', label: phrase('Day') },
  { value: 'week', label: phrase('Week') },
  { value: 'month', label: phrase('Month') },
] as const;

interface StepsHistorySheetProps {
  visible: boolean;
  onClose: () => void;
}

/** How much was walked lately. */
export function StepsHistorySheet(sheet: StepsHistorySheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet {...sheet} title={t('Steps')} deferContent>
      <StepsHistory />
    </BottomSheet>
  );
}

function StepsHistory() {
  const { t, language } = useLocalization();
  const today = useToday();
  const live = useMemo(() => observeLocalDailyActivitiesDetailed(), []);
  const { value: days } = useLive(live);
  const { stepsLiveActivity: LiveActivity } = todayPlaces.use();
  const { animatedStyle, shake } = useShake({ amplitude: 4, haptic: false });
  const [range, setRange] = useState<StepRange>('day');
  const [selected, setSelected] = useState(-1);
  const stretches = useMemo(
    () =>
      stepStretches(
        (days ?? []).map(({ activity }) => activity),
        range,
        today,
      ),
    [days, range, today],
  );
  const nameOf = (from: string) =>
    range === 'month'
      ? calendarDayText(from, language, { month: 'short' })
      : calendarDayText(from, language, { day: 'numeric', month: 'short' });
  const most = Math.max(...stretches.map(({ value }) => value ?? 0), 1);
  const chosen = stretches[selected] ?? stretches.at(-1);
  const steps = amountText(chosen?.value ?? 0);
  return (
    <View style={styles.content}>
      <SegmentedControl
        items={RANGES.map(({ value, label }) => ({ value, label: t(label) }))}
        value={range}
        onChange={(value) => {
          setSelected(-1);
          setRange(RANGES.find((one) => one.value === value)?.value ?? 'day');
        }}
      />
      <View>
        <Text variant="numberLarge">{steps}</Text>
        <Text color="textSecondary">
          {range === 'day'
            ? t('steps on {day}', { day: nameOf(chosen?.from ?? today) })
            : t('steps a day from {day}', { day: nameOf(chosen?.from ?? today) })}
        </Text>
      </View>
      <Animated.View style={animatedStyle}>
        <StatBars
          bars={stretches.map(({ from, value }) => ({
            key: from,
            value,
            color: STEPS_ACCENT,
            label: nameOf(from),
            accessibilityLabel: t('{day}: {steps} steps', { day: nameOf(from), steps: value ?? 0 }),
          }))}
          selected={selected}
          onSelect={(index) => {
            setSelected(index);
            const value = stretches[index]?.value;
            if (index === selected || value === undefined) return;
            if (value !== null) return void playStepChime(value / most);
            void playStepDud();
            shake();
          }}
        />
      </Animated.View>
      {LiveActivity && <LiveActivity />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
