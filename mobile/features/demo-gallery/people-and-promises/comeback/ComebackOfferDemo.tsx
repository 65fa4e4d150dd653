import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { DAY_LABELS, DAY_NAMES } from '@corvanta/shared/src/localization/weekdayNames';
import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { addDaysYmd, parseYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { CelebrationOverlayHost } from '#/components/celebrations/CelebrationOverlayHost';
import { findCelebration } from '#/components/celebrations/celebrations';
import { MilestoneIcon } from '#/components/celebrations/MilestoneIcon';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SegmentPips } from '#/features/goals/goal-logging/SegmentPips';
import { ArmDuduDaru } from '#/features/reactions/claps/ArmDuduDaru';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';
import { AccentButton } from '../../kit/AccentButton';
import { DemoGlyph } from '../../kit/DemoGlyph';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { COMEBACK_ACCENT, RESTORE_CELEBRATION_KEY } from './comeback.table';
import { DayPill } from './DayPill';

const CELEBRATION = findCelebration(RESTORE_CELEBRATION_KEY);

const INFO: CelebrationInfo = {
  goalName: 'Coming back',
  streakDays: 1,
  iconKind: 'IONICON',
  iconValue: 'flame',
  accent: COMEBACK_ACCENT,
  headline: 'You are back',
  subline: 'Day one, with a head start',
};

const MOST_DAYS = 3;

/** Two easy days are enough to light the flame again. */
export function ComebackOfferDemo({ onClose }: { onClose: () => void }) {
  const [today] = useState(todayIso);
  const [days, setDays] = useState<readonly string[]>([addDaysYmd(today, 1)]);
  const [minutes, setMinutes] = useState(2);
  const [isCelebrating, setCelebrating] = useState(false);
  const [isBack, setBack] = useState(false);
  const endCelebration = useCallback(() => setCelebrating(false), []);
  const pop = usePop(minutes);
  const flamePop = usePop(days.length);
  const toggle = (day: string) => {
    if (days.includes(day)) setDays(days.filter((other) => other !== day));
    // A fourth day would be too much after a break: it takes the place of the first one.
    else setDays([...days, day].slice(-MOST_DAYS));
  };
  const comeBack = () => {
    haptics.success();
    setBack(true);
    setCelebrating(true);
  };
  return (
    <View style={styles.fill}>
      <DemoPage
        onClose={onClose}
        title="Light it again"
        lead="Your 23 days are not lost: they are what you build on. When do you have a little time?"
        footer={
          isBack ? (
            <>
              <Text align="center" color="textSecondary">
                Welcome back. In this example, nothing was planned.
              </Text>
              <AccentButton quiet label="Done" accent={COMEBACK_ACCENT} onPress={onClose} />
            </>
          ) : days.length > 0 ? (
            <AccentButton
              quiet
              label="That I can do"
              icon="flame"
              accent={COMEBACK_ACCENT}
              onPress={comeBack}
            />
          ) : (
            <Text align="center" color="textSecondary">
              One day is enough.
            </Text>
          )
        }
      >
        <Animated.View style={[styles.flame, flamePop]}>
          <MilestoneIcon info={INFO} size={96} color={COMEBACK_ACCENT} />
        </Animated.View>
        <View role="group" style={styles.days}>
          {[0, 1, 2, 3, 4, 5].map((ahead) => {
            const day = addDaysYmd(today, ahead);
            const date = parseYmd(day);
            const weekday = date.getDay();
            return (
              <DayPill
                key={day}
                day={ahead === 0 ? 'Today' : inEnglish(DAY_LABELS[weekday] ?? DAY_LABELS[0])}
                name={inEnglish(DAY_NAMES[weekday] ?? DAY_NAMES[0])}
                date={date.getDate()}
                isChosen={days.includes(day)}
                onPress={() => toggle(day)}
              />
            );
          })}
        </View>
        <Card style={styles.plan}>
          <View style={styles.row}>
            <DemoGlyph size={36}>
              <ArmDuduDaru size={30} variant="outlined" color="#ffffff" />
            </DemoGlyph>
            <Animated.View aria-live="polite" style={[styles.grow, pop]}>
              <Text variant="h4">
                {days.length} × {5 * minutes} minutes
              </Text>
              <Text variant="bodySmall" color="textSecondary">
                {minutes > 3
                  ? 'Enough for the first week. More can wait.'
                  : 'Short on purpose. You will want more.'}
              </Text>
            </Animated.View>
          </View>
          <SegmentPips
            value={minutes}
            count={5}
            accent={COMEBACK_ACCENT}
            accessibilityLabel="Minutes, in steps of five"
            onSet={(value) => setMinutes(Math.max(1, value))}
          />
        </Card>
        <ExampleNote>An example of somebody who was away for three weeks.</ExampleNote>
      </DemoPage>
      {isCelebrating && <CelebrationOverlayHost entry={CELEBRATION} info={INFO} onDone={endCelebration} />}
    </View>
  );
}

/** Grows for a moment whenever a number changes. */
function usePop(trigger: number) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(1);
  useEffect(() => {
    if (reducedMotion) return;
    scale.set(
      withSequence(
        withTiming(1.08, { duration: 110 }),
        withSpring(1, { mass: 1, damping: 12, stiffness: 220 }),
      ),
    );
  }, [reducedMotion, scale, trigger]);
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  flame: { alignSelf: 'center' },
  days: { flexDirection: 'row', gap: spacing.xs },
  plan: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1, transformOrigin: 'left' },
});
