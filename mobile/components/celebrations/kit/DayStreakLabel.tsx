import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { toFontFamily } from '#/platform/fonts/toFontFamily';

interface DayStreakLabelProps {
  color: string;
  style?: StyleProp<TextStyle>;
}

/** Says what the number above it counts. */
export function DayStreakLabel({ color, style }: DayStreakLabelProps) {
  const { t } = useLocalization();
  return (
    <Text allowFontScaling={false} style={[styles.label, { color }, style]}>
      {t('day streak')}
    </Text>
  );
}

const styles = StyleSheet.create({
  label: {
    fontFamily: toFontFamily('Inter-Bold'),
    fontWeight: '700',
    fontSize: 18,
    lineHeight: 24,
    letterSpacing: 0.4,
    textAlign: 'center',
  },
});
