import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { Ground } from './Ground';
import { PATH, personAt, placeAll, viewFriends, type Walker } from './pathRules';
import { useStepPathSeen } from './seenSteps';
import { usePathGestures } from './usePathGestures';
import { useWalk } from './useWalk';
import { OwnFigure, WalkingFigure } from './WalkingFigure';

interface StepsPathCardProps {
  /** Whose steps they are. */
  ownerId: string | null;
  day: string;
  isToday: boolean;
  steps: number;
  friends: readonly Walker[];
  onOpenHistory: () => void;
}

export const STEPS_ACCENT = '#ffbf00';
const FINISH = 10_000;
/** Room before the start and behind the farthest person, as a share of the path. */
const MARGIN = 0.08;

/** A day's steps as a walk, with the friends who are on their way, too. */
export function StepsPathCard({ steps, friends, onOpenHistory, ...walk }: StepsPathCardProps) {
  const { t } = useLocalization();
  const [width, onLayout] = useShownWidth();
  const left = Math.max(0, FINISH - steps);
  return (
    <Card style={styles.card}>
      <PressableOpacity
        accessibilityLabel={t('{steps} steps', { steps: steps.toLocaleString() })}
        accessibilityHint={t('Shows the steps of other days')}
        onPress={onOpenHistory}
        style={styles.head}
      >
        <Text variant="numberLarge">{steps.toLocaleString()}</Text>
        <Text color="textSecondary" style={styles.goal}>
          {left > 0
            ? t('steps · {left} to the flag', { left: left.toLocaleString() })
            : t('steps · flag reached')}
        </Text>
        <Icon name="stats-chart-outline" size={18} color="textTertiary" />
      </PressableOpacity>
      <View onLayout={onLayout} style={styles.window}>
        {width > 0 && <Path {...walk} steps={steps} friends={friends} width={width} />}
      </View>
    </Card>
  );
}

type PathProps = Omit<StepsPathCardProps, 'onOpenHistory'> & { width: number };

function Path({ ownerId, day, isToday, steps, friends, width }: PathProps) {
  const { t } = useLocalization();
  const seen = useStepPathSeen(ownerId, day);
  const { walked, phase } = useWalk(steps, isToday, seen);
  const placed = useMemo(() => placeAll(friends), [friends]);
  const farthest = Math.max(FINISH, steps, placed.at(-1)?.steps ?? 0);
  const start = -MARGIN * farthest;
  const end = (1 + MARGIN) * farthest;
  const pointsPerStep = width / (end - start);
  const left = useSharedValue(start);
  const zoom = useSharedValue(1);
  const [shown, setShown] = useState({ from: start, to: end });
  const [selected, setSelected] = useState<string | null>(null);

  // Friends are drawn anew only once the path has moved by a tenth of what is shown.
  useAnimatedReaction(
    () => {
      const span = (end - start) / zoom.value;
      return { from: Math.round((10 * left.value) / span) * (span / 10), span };
    },
    (view, before) => {
      if (view.from !== before?.from || view.span !== before.span) {
        scheduleOnRN(setShown, { from: view.from - view.span / 10, to: view.from + 1.1 * view.span });
      }
    },
    [end, start],
  );
  const { drawn, behind, ahead } = viewFriends(placed, shown.from, shown.to);
  const select = (x: number, y: number) => {
    const own = {
      id: ownerId ?? '',
      steps: walked.get(),
      lane: 0,
      height: PATH.walkerHeight,
      hasFace: false,
    };
    const others = drawn.map((person) => ({ ...person, height: PATH.walkerHeight, hasFace: true }));
    const view = { left: left.get(), zoom: zoom.get(), pointsPerStep };
    const id = personAt([...others, own], x, y, view, PATH.touchSlop);
    if (id) haptics.selection();
    setSelected(id);
  };
  const gesture = usePathGestures({ bounds: { start, end }, pointsPerStep, left, zoom, onTap: select });
  const person = placed.find(({ id }) => id === selected);
  const place = { left, zoom, pointsPerStep };
  const line = person
    ? t('{name}: {steps} steps', { name: person.name, steps: person.steps.toLocaleString() })
    : ahead
      ? t('{name} is further ahead', { name: ahead.nearest.name })
      : behind
        ? t('{name} is further behind', { name: behind.nearest.name })
        : null;
  return (
    <>
      <GestureDetector gesture={gesture}>
        <View
          accessible
          accessibilityLabel={placed
            .map(({ name, steps: theirs }) =>
              t('{name}: {steps} steps', { name, steps: theirs.toLocaleString() }),
            )
            .join('. ')}
          style={styles.path}
        >
          <Ground {...place} walked={walked} color={STEPS_ACCENT} finish={FINISH} />
          {drawn.map((one) => (
            <WalkingFigure key={one.id} {...place} person={one} isSelected={one.id === selected} />
          ))}
          <OwnFigure {...place} walked={walked} phase={phase} color={STEPS_ACCENT} />
        </View>
      </GestureDetector>
      {line && (
        <Text variant="bodySmall" color="textSecondary" align="center">
          {line}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  goal: { flex: 1 },
  window: { minHeight: PATH.height },
  path: { height: PATH.height, overflow: 'hidden' },
});
