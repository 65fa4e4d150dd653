import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SelectPop } from './SelectPop';
import { useCardSurface } from './useCardSurface';

interface PictureCardProps {
  picture: ReactNode;
  label: string;
  detail?: string | undefined;
  selected: boolean;
  /** A radio is one of several, a checkbox one of any number. */
  role?: 'radio' | 'checkbox' | undefined;
  /** The picture goes to the card's edges. */
  isFull?: boolean | undefined;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An answer with a large picture. */
export function PictureCard({
  picture,
  label,
  detail,
  selected,
  role = 'radio',
  isFull = false,
  onPress,
  style,
}: PictureCardProps) {
  const { primary } = useThemeColors();
  const surface = useCardSurface(selected, primary);
  return (
    <PressableScale
      accessibilityRole={role}
      accessibilityState={{ checked: selected }}
      accessibilityLabel={detail ? `${label}. ${detail}` : label}
      haptic="selection"
      scaleTo={0.97}
      onPress={onPress}
      style={[surface.style, styles.card, style]}
    >
      <View aria-hidden style={!isFull && styles.picture}>
        {picture}
      </View>
      <View style={[styles.texts, isFull && styles.below]}>
        <Text variant="label" align={isFull ? 'left' : 'center'}>
          {label}
        </Text>
        {detail ? (
          <Text variant="bodySmall" color="textSecondary" align={isFull ? 'left' : 'center'}>
            {detail}
          </Text>
        ) : null}
      </View>
      {selected && (
        <View style={styles.tick}>
          <SelectPop selected accent={primary} />
        </View>
      )}
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  picture: { alignItems: 'center', paddingTop: spacing.md },
  texts: { gap: 2, paddingHorizontal: spacing.sm, paddingTop: spacing.sm, paddingBottom: spacing.md },
  below: { paddingHorizontal: spacing.lg, paddingTop: spacing.md },
  tick: { position: 'absolute', top: spacing.sm, right: spacing.sm },
});
