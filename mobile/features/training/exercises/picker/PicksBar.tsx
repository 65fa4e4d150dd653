import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { Button } from '#/components/kit/Button';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toCode } from './picks';

interface PicksBarProps {
  picks: readonly ExerciseListItem[];
  doneLabel: string;
  onRemove: (exercise: ExerciseListItem) => void;
  onDone: () => void;
}

/** What is picked so far, to look over and to hand back. */
export function PicksBar({ picks, doneLabel, onRemove, onDone }: PicksBarProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const rowWidth = useRef(0);
  /** The newest pick comes into view. */
  const follow = (width: number) => {
    if (width > rowWidth.current) row.current?.scrollToEnd({ animated: !reducedMotion });
    rowWidth.current = width;
  };
  return (
    <Animated.View {...(!reducedMotion && { entering: FadeInDown.duration(160) })} style={styles.bar}>
      <ScrollView
        ref={row}
        horizontal
        onContentSizeChange={follow}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.picks}
      >
        {picks.map((pick) => {
          const name = nameExercise(pick, t);
          return (
            <ThemedPillButton
              key={toCode(pick)}
              accessibilityLabel={t('Remove {exercise}', { exercise: name })}
              haptic="selection"
              onPress={() => onRemove(pick)}
              contentClassName="gap-1"
              style={[styles.pick, { backgroundColor: surface }]}
            >
              <Text variant="label" numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <Icon name="close" size={14} color="textSecondary" />
            </ThemedPillButton>
          );
        })}
      </ScrollView>
      <View>
        <Button title={doneLabel} haptic="light" onPress={onDone} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingRight: spacing.lg,
    paddingTop: spacing.md,
  },
  picks: { alignItems: 'center', gap: spacing.sm, paddingLeft: spacing.lg },
  pick: { minHeight: 36, justifyContent: 'center', paddingHorizontal: spacing.md },
  name: { maxWidth: 150 },
});
