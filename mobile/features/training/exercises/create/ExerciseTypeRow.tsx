/*
 * Draws one kind of exercise as a radio button: a picture, its name and a line with what its sets
 * record. The choice is held by the caller, who passes in whether this row is selected and is told
 * when it is pressed. Names and measurements come from shared tables as data and are translated
 * here.
 */
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { ExerciseType } from '@corvanta/shared/src/exercises/exerciseTypes.table';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { measurementLine } from './exerciseForm';

interface ExerciseTypeRowProps {
  type: ExerciseType;
  selected: boolean;
  onPress: () => void;
}

const ICONS: Readonly<Record<ExerciseType['exerciseTypeCode'], IconName>> = {
  WEIGHT_AND_REPS: 'barbell-outline',
  REPS_ONLY: 'repeat-outline',
  WEIGHTED_BODYWEIGHT: 'body-outline',
  ASSISTED_BODYWEIGHT: 'accessibility-outline',
  BAND_AND_REPS: 'infinite-outline',
  HOLD: 'hand-left-outline',
  DURATION: 'timer-outline',
  WEIGHT_AND_DURATION: 'hourglass-outline',
  DISTANCE_AND_DURATION: 'map-outline',
  VIDEO_ONLY: 'videocam-outline',
};

/** A kind of exercise, with what its sets record. */
export function ExerciseTypeRow({ type, selected, onPress }: ExerciseTypeRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  // The row and the picture inside it share one corner radius from the theme.
  const borderRadius = themeShape.radii.md;
  // The selected row and its picture swap their two background colours, so the picture stands out
  // from the row in either state. Both accessibility states are set from the same flag, so that a
  // screen reader can't hear two different answers.
  return (
    <PressableOpacity
      accessibilityRole="radio"
      accessibilityState={{ selected, checked: selected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.row,
        {
          borderRadius,
          borderColor: selected ? colors.primary : colors.borderLight,
          backgroundColor: selected ? colors.surface : colors.card,
        },
      ]}
    >
      <View
        style={[styles.picture, { borderRadius, backgroundColor: selected ? colors.card : colors.surface }]}
      >
        <Icon name={ICONS[type.exerciseTypeCode]} color={selected ? 'primaryText' : 'textSecondary'} />
      </View>
      <View style={styles.texts}>
        <Text variant="label">{t(phraseFromData(type.exerciseTypeName))}</Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {measurementLine(type, t)}
        </Text>
      </View>
      {selected && <Icon name="checkmark-circle" size={24} color="primary" />}
    </PressableOpacity>
  );
}

/**
 * The border is 1 wide whether or not the row is selected. Only its colour changes, so choosing a
 * row doesn't shift its contents. The texts take the free width and give some up when the
 * checkmark appears.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
  },
  picture: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
});
