/*
 * Lets a reader swap the bench press in a session of three and see the row change at once. Two
 * pieces of state drive it: the chosen alternative and the place whose equipment filters the
 * cards. They are independent, so changing the place hides cards but leaves the swap standing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Chip } from '#/components/inputs/Chip';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { exercisePicture } from '../../kit/pictures';
import { Panel } from '../../page-kit/Panel';
import { AlternativeCard } from './AlternativeCard';
import { ALTERNATIVES, alternativesFor, PLACES } from './alternatives.table';
import { BENCH_PRESS } from './benchPress.table';

/**
 * Codes serve as React keys and as picture names, so they must differ. The middle row takes its
 * code from BENCH_PRESS, since the swap finds its row by that code.
 */
const SESSION = [
  { code: 'BARBELL.SQUAT', name: 'Barbell Squat' },
  { code: BENCH_PRESS.code, name: BENCH_PRESS.name },
  { code: 'BARBELL.ROW', name: 'Barbell Row' },
];

/**
 * Kept outside the component, so that the animation builders are made once and not at each render.
 */
const MOTION = {
  entering: FadeIn.duration(220),
  exiting: FadeOut.duration(140),
  layout: LinearTransition.duration(240),
};

/** A session in which one exercise can be swapped. It belongs to nobody. */
export function SwapTrial() {
  const reducedMotion = useReducedMotion();
  // Null means that nothing is swapped yet. Choosing another card replaces the id, and no handler
  // here sets it back to null.
  const [chosenId, setChosenId] = useState<string | null>(null);
  // Holds the very object from PLACES, because the chips below compare by identity. A copy with
  // the same label would leave all of them unchecked.
  const [place, setPlace] = useState<(typeof PLACES)[number]>(PLACES[0]);
  // Looked up in the whole table and not in the filtered one. Choose the machine press, then
  // "Nothing": its card goes, but the session still shows it.
  const chosen = ALTERNATIVES.find(({ id }) => id === chosenId);
  return (
    <>
      <Panel caption="Your session: 3 sets of 8 each">
        {SESSION.map(({ code, name }) => {
          // Undefined for the other two rows, which then fall back to their own code and name.
          const swapped = code === BENCH_PRESS.code ? chosen : undefined;
          return (
            <View key={code} style={styles.exercise}>
              <ExerciseThumbnail
                uri={exercisePicture(swapped?.id ?? code)}
                muscleGroupCode="CHEST"
                size={44}
              />
              <LiveRegion style={styles.texts}>
                <Text variant="label">{swapped?.name ?? name}</Text>
                {swapped && (
                  <Text variant="caption" color="textTertiary">
                    {`In place of ${name}`}
                  </Text>
                )}
              </LiveRegion>
            </View>
          );
        })}
      </Panel>
      <View accessibilityRole="radiogroup" accessibilityLabel="What you have" style={styles.places}>
        {PLACES.map((one) => (
          <Chip
            key={one.label}
            label={one.label}
            active={one === place}
            accessibilityRole="radio"
            accessibilityState={{ checked: one === place }}
            onPress={() => setPlace(one)}
          />
        ))}
      </View>
      <View style={styles.alternatives}>
        {alternativesFor(place.equipment).map((alternative) => (
          <Animated.View key={alternative.id} {...(!reducedMotion && MOTION)}>
            <AlternativeCard
              alternative={alternative}
              isChosen={alternative.id === chosenId}
              onChoose={() => setChosenId(alternative.id)}
            />
          </Animated.View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  exercise: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  alternatives: { gap: spacing.sm },
});
