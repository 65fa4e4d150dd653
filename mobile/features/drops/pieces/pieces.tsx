import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

export function Hairline() {
  const { borderLight } = useThemeColors();
  return <View style={[styles.hairline, { backgroundColor: borderLight }]} />;
}

interface TextActionProps {
  label: string;
  onPress: () => void;
  accent?: string | undefined;
  tone?: 'accent' | 'destructive' | 'muted';
  disabled?: boolean;
}

export function TextAction({ label, onPress, accent, tone = 'accent', disabled = false }: TextActionProps) {
  const colors = useThemeColors();
  const color = { accent: accent ?? colors.text, destructive: colors.error, muted: colors.textSecondary }[
    tone
  ];
  return (
    <PressableOpacity hitSlop={8} disabled={disabled} onPress={onPress} style={disabled && styles.disabled}>
      <Text variant="label" color={color}>
        {label}
      </Text>
    </PressableOpacity>
  );
}

const SEGMENTS = [1, 2, 3, 4, 5];

/** How good it was, as five short lines. */
export function RatingMeter({
  rating,
  width = 54,
  height = 3,
}: {
  rating: number;
  width?: number;
  height?: number;
}) {
  const { t } = useLocalization();
  const { text, borderLight } = useThemeColors();
  const filled = Math.min(5, Math.max(0, Math.round(rating)));
  return (
    <View {...drawingOf(t('Rated {count} of 5', { count: filled }))} style={styles.meter}>
      {SEGMENTS.map((segment) => (
        <View
          key={segment}
          style={{
            width: (width - 8) / 5,
            height,
            borderRadius: height,
            backgroundColor: segment <= filled ? text : borderLight,
          }}
        />
      ))}
    </View>
  );
}

interface MetaLineProps {
  parts: readonly (string | null | undefined | false)[];
  style?: StyleProp<TextStyle>;
}

/** Small facts in one line. */
export function MetaLine({ parts, style }: MetaLineProps) {
  const shown = parts.filter(Boolean);
  if (shown.length === 0) return null;
  return (
    <Text variant="bodySmall" color="textTertiary" numberOfLines={1} style={style}>
      {shown.join('  ·  ')}
    </Text>
  );
}

const styles = StyleSheet.create({
  hairline: { height: StyleSheet.hairlineWidth, alignSelf: 'stretch' },
  disabled: { opacity: 0.4 },
  meter: { flexDirection: 'row', gap: 2, alignItems: 'center', paddingVertical: spacing.xs },
});
