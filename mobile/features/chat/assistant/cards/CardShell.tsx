import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors, useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

/** As wide as all cards of the assistant. */
export const CARD_WIDTH = 272;

interface CardShellProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Leads to the screen that the card is about. */
  onPress?: (() => void) | undefined;
  accessibilityLabel?: string | undefined;
}

/** The frame of the assistant's cards. */
export function CardShell({ children, style, onPress, accessibilityLabel }: CardShellProps) {
  const { background, border } = useThemeColors();
  const { radii } = useThemeShape();
  const look = [
    styles.card,
    { borderRadius: radii.lg, borderColor: border, backgroundColor: background },
    style,
  ];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <PressableScale
      // It may hold a button, which no button may.
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={look}
    >
      {children}
    </PressableScale>
  );
}

/** What a card is about, in small capitals. */
export const OverlineHeader = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.overline}>
    <Icon name={icon} size={12} color="textTertiary" />
    <Text variant="labelSmall" color="textTertiary" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    maxWidth: '100%',
    borderWidth: 1,
    paddingHorizontal: 14,
    paddingVertical: 12,
    gap: 8,
  },
  overline: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1, fontSize: 10.5, fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase' },
});
