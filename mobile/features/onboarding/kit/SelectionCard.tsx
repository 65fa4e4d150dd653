import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { NotoIcon } from '#/components/emoji/NotoIcon';
import { SelectPop } from './SelectPop';
import { useCardSurface } from './useCardSurface';

interface SelectionCardProps {
  /** The name of its emoji. */
  glyph?: string | undefined;
  /** In place of an emoji. */
  picture?: ReactNode;
  label: string;
  detail?: string | undefined;
  selected: boolean;
  /** A radio is one of several, a checkbox one of any number. */
  role?: 'radio' | 'checkbox' | undefined;
  onPress: () => void;
  children?: ReactNode;
}

/** An answer to choose. */
export function SelectionCard({
  glyph,
  picture,
  label,
  detail,
  selected,
  role = 'radio',
  onPress,
  children,
}: SelectionCardProps) {
  const { primary } = useThemeColors();
  const surface = useCardSurface(selected, primary);
  return (
    <PressableScale
      accessibilityRole={role}
      accessibilityState={{ checked: selected }}
      haptic="selection"
      onPress={onPress}
      style={[styles.card, surface.style]}
    >
      {picture}
      {glyph && <NotoIcon name={glyph} size={34} />}
      <View style={styles.texts}>
        <Text variant="h4" role="none">
          {label}
        </Text>
        {detail ? (
          <Text variant="bodySmall" color="textSecondary">
            {detail}
          </Text>
        ) : null}
        {children}
      </View>
      <SelectPop selected={selected} accent={primary} />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  texts: { flex: 1, gap: 2 },
});
