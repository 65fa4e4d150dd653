import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MAP_CHROME } from './mapChrome';

interface GlassChipProps {
  /** Stands before the text. */
  leading: ReactNode;
  text: string;
  trailing?: ReactNode;
  accessibilityLabel: string;
  onPress: () => void;
}

/** A button with a text over the map. */
export const GlassChip = ({ leading, text, trailing, accessibilityLabel, onPress }: GlassChipProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    onPress={onPress}
    style={styles.chip}
  >
    {leading}
    <Text variant="labelSmall" color={MAP_CHROME.ink}>
      {text}
    </Text>
    {trailing}
  </PressableScale>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    height: 44,
    paddingHorizontal: spacing.md,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: MAP_CHROME.glassBorder,
    backgroundColor: MAP_CHROME.glass,
  },
});
