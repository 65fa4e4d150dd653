import { amountText } from '@corvanta/shared/src/units/numberText';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { Ground } from './Ground';
import { PATH, placeAll, viewFriends, type Walker } from './pathRules';
import { usePathGestures } from './usePathGestures';
import { OwnFigure, WalkingFigure } from './WalkingFigure';

interface StepsPathProps {
  ownerId: string;
  isToday: boolean;
  steps: number;
  finish: number;
  friends: readonly Walker[];
  width: number;
  walked: SharedValue<number>;
  phase: SharedValue<number>;
}

export const STEPS_ACCENT = '#ffbf00';
/** Room before the start, and for the flag behind whoever came farthest, as shares of the path. */
const MARGINS = { start: 0.08, end: 0.14 };

/** So much beside what is shown is drawn as well, as a share of it. */
const AROUND = 0.15;

/** The way itself. It can be pinched and thrown, and whoever is on it can be tapped. */
export function StepsPath({
  ownerId,
  isToday,
  steps,
  finish,
  friends,
  width,
  walked,
  phase,
}: StepsPathProps) {
  const { t } = useLocalization();
  const { card } = useThemeColors();
  const placed = useMemo(() => placeAll(friends), [friends]);
  const farthest = Math.max(finish, steps, placed.at(-1)?.steps ?? 0);
  const start = -MARGINS.start * farthest;
  const end = (1 + MARGINS.end) * farthest;
  const pointsPerStep = width / (end - start);
  const left = useSharedValue(start);
  const zoom = useSharedValue(1);
  const [shown, setShown] = useState({ from: start, to: end });
  const [selected, setSelected] = useState<string | null>(null);

  // Friends are drawn anew only once the path has moved or grown by about a tenth of what is shown.
  useAnimatedReaction(
    () => {
      const span = (end - start) / zoom.value;
      return `${Math.round((10 * left.value) / span)} ${Math.round(6 * Math.log2(zoom.value))}`;
    },
    (view, before) => {
      if (view === before) return;
      const span = (end - start) / zoom.value;
      const [from, to] = [left.value - AROUND * span, left.value + (1 + AROUND) * span];
      scheduleOnRN(setShown, { from, to });
    },
    [end, start],
  );
  const { drawn, behind, ahead } = viewFriends(placed, shown.from, shown.to);
  const select = (id: string | null) => {
    if (id) haptics.selection();
    setSelected(id);
  };
  const figure = { height: PATH.walkerHeight, hasFace: false };
  const gesture = usePathGestures({
    bounds: { start, end },
    pointsPerStep,
    left,
    zoom,
    people: isToday ? drawn.map((person) => ({ ...person, ...figure, hasFace: true })) : null,
    walker: { id: ownerId, steps, lane: 0, ...figure },
    walked,
    onSelect: select,
  });
  const place = { left, zoom, pointsPerStep };
  const stepsOf = (person: Walker) =>
    t('{name}: {steps} steps', { name: person.name, steps: amountText(person.steps) });
  const summary = () => {
    if (selected === ownerId) return t('You: {steps} steps', { steps: amountText(steps) });
    const person = placed.find(({ id }) => id === selected);
    if (person) return stepsOf(person);
    if (ahead) {
      const others = ahead.count - 1;
      const { name } = ahead.nearest;
      return others > 0
        ? t('{name} and {others} more are further ahead', { name, others })
        : t('{name} is further ahead', { name });
    }
    if (behind) {
      const others = behind.count - 1;
      const { name } = behind.nearest;
      return others > 0
        ? t('{name} and {others} more are further behind', { name, others })
        : t('{name} is further behind', { name });
    }
    return null; // whoever is on the way is to be seen
  };
  const line = summary();
  return (
    <>
      <GestureDetector gesture={gesture}>
        <View {...readAs(placed.map(stepsOf).join('. '))} style={styles.path}>
          <Ground {...place} walked={walked} color={STEPS_ACCENT} finish={finish} />
          {drawn.map((one) => (
            <WalkingFigure key={one.id} {...place} person={one} isSelected={one.id === selected} />
          ))}
          <OwnFigure {...place} walked={walked} phase={phase} />
        </View>
      </GestureDetector>
      {line && (
        <Text
          variant="caption"
          color="textSecondary"
          numberOfLines={1}
          style={[styles.summary, { backgroundColor: card }]}
        >
          {line}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  path: { height: PATH.height, overflow: 'hidden' },
  // In the sky, which only crowds reach.
  summary: { position: 'absolute', top: 0, alignSelf: 'center', pointerEvents: 'none' },
});
