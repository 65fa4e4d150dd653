import { nameExercise } from '@corvanta/shared/src/training/exercises/exerciseDisplayName';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { SelectionRing } from '#/components/kit/SelectionRing';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExercisePicture } from '../list/ExercisePicture';

interface RelatedStripProps {
  /** Undefined while it is being looked up. */
  related: readonly Exercise[] | undefined;
  selectedCodes: readonly string[];
  onPress: (exercise: Exercise) => void;
}

const WIDTH = 96;
const HEIGHT = 60;
const RADIUS = 12;

/** Related exercises side by side. */
export function RelatedStrip({ related, selectedCodes, onPress }: RelatedStripProps) {
  const { t } = useLocalization();
  const { surface, primaryButton, onPrimaryButton } = useThemeColors();
  if (related?.length === 0) {
    return (
      <Text variant="bodySmall" color="textSecondary" style={styles.none}>
        {t('Nothing related yet.')}
      </Text>
    );
  }
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {related?.map((exercise) => {
        const isSelected = selectedCodes.includes(exercise.exerciseCode);
        return (
          <PressableOpacity
            key={exercise.exerciseCode}
            accessibilityRole="button"
            accessibilityState={{ selected: isSelected }}
            haptic="selection"
            onPress={() => onPress(exercise)}
            style={styles.card}
          >
            <View style={[styles.picture, { backgroundColor: surface }]}>
              <ExercisePicture exercise={exercise} />
              {isSelected && <SelectionRing radius={RADIUS} />}
              {isSelected && (
                <View style={[styles.badge, { backgroundColor: primaryButton }]}>
                  <Icon name="checkmark" size={12} color={onPrimaryButton} />
                </View>
              )}
            </View>
            <Text variant="caption" numberOfLines={2}>
              {nameExercise(exercise, t)}
            </Text>
          </PressableOpacity>
        );
      }) ??
        [0, 1, 2].map((index) => <Bone key={index} width={WIDTH} height={HEIGHT} borderRadius={RADIUS} />)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: {
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
    paddingBottom: spacing.md,
  },
  none: { paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  card: { width: WIDTH, gap: spacing.sm },
  picture: {
    width: WIDTH,
    height: HEIGHT,
    borderRadius: RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
