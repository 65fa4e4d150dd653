import { StyleSheet, View } from 'react-native';
import { useThemeShape } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface PosterTypeBadgeProps {
  label: string;
  tone?: 'light' | 'dark';
}

/** Tells on a poster what it stands for. It reads on any picture. */
export function PosterTypeBadge({ label, tone = 'light' }: PosterTypeBadgeProps) {
  const { radii } = useThemeShape();
  const { ink, ...ground } = TONES[tone];
  return (
    <View style={[styles.badge, ground, { borderRadius: radii.sm }]}>
      <Text variant="tabLabel" align="center" color={ink} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const TONES = {
  light: { backgroundColor: 'rgba(255,255,255,0.96)', borderColor: 'rgba(0,0,0,0.06)', ink: '#000000' },
  dark: { backgroundColor: 'rgba(0,0,0,0.55)', borderColor: 'rgba(255,255,255,0.18)', ink: '#ffffff' },
} as const;

const styles = StyleSheet.create({
  badge: {
    minHeight: 22,
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderWidth: 1,
  },
  label: { fontSize: 10, lineHeight: 12, fontWeight: '700', letterSpacing: 0.6, textTransform: 'uppercase' },
});
