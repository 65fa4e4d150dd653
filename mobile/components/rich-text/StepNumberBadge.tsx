import { StyleSheet, Text, View } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';

interface StepNumberBadgeProps {
  label: string;
  colors: ThemeColors;
}

export const StepNumberBadge = ({ label, colors }: StepNumberBadgeProps) => (
  <View style={[styles.badge, { backgroundColor: colors.primaryButton }]}>
    <Text style={[styles.label, { color: colors.onPrimaryButton }]} maxFontSizeMultiplier={1.2}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    width: 24,
    height: 24,
    borderRadius: 12,
    marginTop: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontFamily: 'Inter-Bold', fontSize: 12, lineHeight: 14, fontWeight: '800' },
});
