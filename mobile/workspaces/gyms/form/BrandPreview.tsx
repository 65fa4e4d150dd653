import { cleanMonogram } from '@corvanta/shared/src/gyms/orgFields';
import { isHex, onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { gymGround } from '#/features/gyms/marks/gymGround';
import { GymMark } from '#/features/gyms/marks/GymMark';
import { useLocalization } from '#/lib/localization/useLocalization';

interface BrandPreviewProps {
  name: string;
  line: string;
  accent: string;
  monogram: string;
  logo: string;
}

/** How members will see the gym. */
export function BrandPreview({ name, line, accent, monogram, logo }: BrandPreviewProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const ground = isHex(accent) ? accent : colors.surface;
  const ink = isHex(accent) ? onAccentFor(accent) : colors.text;
  return (
    <LinearGradient
      {...gymGround({ brandAccent: ground, brandOnAccent: ink })}
      style={[styles.card, { borderColor: colors.borderLight, borderRadius: themeShape.radii.lg }]}
    >
      <GymMark
        accent={ink}
        onAccent={ground}
        monogram={cleanMonogram(monogram) || '?'}
        markUrl={logo}
        size={56}
      />
      <View style={styles.texts}>
        <Text variant="h3" color={ink} numberOfLines={2}>
          {name.trim() || t('Your gym')}
        </Text>
        <Text variant="bodySmall" color={ink} numberOfLines={1} style={styles.line}>
          {line}
        </Text>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    minHeight: 112,
    padding: spacing.lg,
    borderWidth: 1,
  },
  texts: { flex: 1, gap: 2 },
  line: { opacity: 0.85 },
});
