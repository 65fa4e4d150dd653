/*
 * Wraps a list row so that a swipe opens a strip of related exercises beneath it. Which row is
 * open is held outside, as one code, so opening a row closes whichever was open before. The row
 * only compares that code with its own and asks for a change. While it is open, the hook below
 * looks the related exercises up, at once or in an idle moment, and hands them to the strip. The
 * strip is drawn straight away, with undefined standing for an answer that hasn't come yet.
 */
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { Exercise, ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { SwipeActionRow } from '#/components/rows/SwipeActionRow';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RelatedStrip } from './RelatedStrip';
import { findRelatedExercises, lookUpWhenIdle } from '../list/relatedExercises';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface SwipeRevealRelatedRowProps {
  exercise: ExerciseListItem;
  /** The code of the list's one open row. */
  openCode: string | null;
  onOpenChange: (openCode: string | null) => void;
  onToggleRelated: (exercise: Exercise) => void;
  /** The related exercises can be picked, rather than only opened. */
  selectable?: boolean | undefined;
  selectedCodes?: readonly string[] | undefined;
  /** In long lists the look-ups wait for an idle moment, one after another. */
  deferRelatedResolution?: boolean | undefined;
  marginBottom?: number | undefined;
  excludeCodes?: readonly string[] | undefined;
  children: ReactNode;
}

/**
 * One shared array, so that rows without codes of their own don't get a new default on each
 * render.
 */
const NONE: readonly string[] = [];

/** A row that, swiped aside, shows what could be done in the exercise's place. */
export function SwipeRevealRelatedRow({
  exercise,
  openCode,
  onOpenChange,
  onToggleRelated,
  selectable = false,
  selectedCodes = NONE,
  deferRelatedResolution = false,
  marginBottom = 0,
  excludeCodes = NONE,
  children,
}: SwipeRevealRelatedRowProps) {
  const { t } = useLocalization();
  const { background, surface } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const code = exercise.exerciseCode ?? null;
  // An exercise without a code must never count as open: its null would otherwise match the null
  // that means no row is open.
  const isOpen = code !== null && openCode === code;
  // A closed row passes null, which keeps the hook from looking anything up.
  const related = useRelatedExercises(isOpen ? exercise : null, excludeCodes, deferRelatedResolution);
  return (
    <View style={{ marginBottom }}>
      <SwipeActionRow
        onSwipeLeft={() => onOpenChange(isOpen ? null : code)}
        contentBackground={background}
        revealLabel={t('Exercises related to {exercise}', { exercise: nameExercise(exercise, t) })}
        renderRevealButton={() => (
          <View style={[styles.reveal, { backgroundColor: surface }]}>
            <Icon name="git-compare-outline" size={20} color="primaryText" />
            <Text variant="tabLabel" color="primaryText">
              {t('Related')}
            </Text>
          </View>
        )}
      >
        {children}
      </SwipeActionRow>
      {isOpen && (
        <Animated.View {...(!reducedMotion && { entering: FadeIn.duration(180) })}>
          <RelatedStrip
            related={related}
            selectedCodes={selectable ? selectedCodes : NONE}
            onPress={onToggleRelated}
          />
        </Animated.View>
      )}
    </View>
  );
}

/** Undefined until it is known. Answers for a row that has closed or changed are dropped. */
function useRelatedExercises(
  exercise: ExerciseListItem | null,
  excludeCodes: readonly string[],
  isDeferred: boolean,
): readonly Exercise[] | undefined {
  // The answer is kept together with the exercise it belongs to, so that a render can tell whether
  // it still fits.
  const [found, setFound] = useState<{ of: ExerciseListItem; related: readonly Exercise[] }>();
  // Joined into a string, the codes are compared by content. A new array with the same codes
  // doesn't start the look-up again.
  const excluded = excludeCodes.join(' ');
  useEffect(() => {
    if (!exercise) return;
    let isWanted = true;
    const lookUp = async () => {
      // A deferred look-up may begin only after the row has closed, and then there is nothing left
      // to ask.
      if (!isWanted) return;
      const related = await findRelatedExercises(exercise, excluded.split(' '));
      if (isWanted) setFound({ of: exercise, related });
    };
    const cancel = isDeferred ? lookUpWhenIdle(lookUp) : undefined;
    if (!isDeferred) void lookUp().catch(reportUnexpected);
    return () => {
      isWanted = false;
      cancel?.();
    };
  }, [excluded, exercise, isDeferred]);
  // Closing makes the exercise null, which matches no answer. Opening the same exercise object
  // again shows the earlier answer at once, while a new look-up runs.
  return found && found.of === exercise ? found.related : undefined;
}

const styles = StyleSheet.create({
  reveal: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
});
