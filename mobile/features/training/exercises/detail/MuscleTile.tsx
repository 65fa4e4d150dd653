import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { MuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups.table';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { MuscleUsageDots } from '#/components/stats/MuscleUsageDots';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface MuscleTileProps {
  group: MuscleGroup;
  /** Six digits. */
  accentColor: string;
  isPrimary: boolean;
  usage: { relative: number } | undefined;
  isSelected: boolean;
  onPress: () => void;
}

const PICTURE = 72;
const SECONDARY_COLOURS = { 'svg-mg-accent': '#dbeafe', 'svg-mg-outline': '#3b82f6' };

export function MuscleTile({ group, accentColor, isPrimary, usage, isSelected, onPress }: MuscleTileProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const borderRadius = themeShape.radii.md;
  const name = t(phraseFromData(group.muscleGroupName || group.muscleGroupCode, 'muscle'));
  return (
    <PressableOpacity
      accessibilityLabel={`${name}. ${isPrimary ? t('Primary') : t('Secondary')}`}
      accessibilityState={{ selected: isSelected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.tile,
        {
          borderRadius,
          borderColor: isSelected ? `${accentColor}45` : 'transparent',
          backgroundColor: isSelected ? `${accentColor}18` : colors.surface,
        },
      ]}
    >
      <View
        style={[
          styles.picture,
          { borderRadius, borderColor: isSelected ? `${accentColor}55` : 'transparent' },
        ]}
      >
        <MuscleGroupThumbnail
          {...group}
          size={PICTURE}
          varOverrides={isPrimary ? undefined : SECONDARY_COLOURS}
        />
      </View>
      {usage && <MuscleUsageDots relative={usage.relative} accentColor={accentColor} />}
      <Text
        variant="tabLabel"
        align="center"
        numberOfLines={2}
        color={isSelected ? 'text' : 'textSecondary'}
        style={styles.name}
      >
        {name}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
  },
  picture: { borderWidth: 1 },
  name: { textTransform: 'uppercase' },
});
