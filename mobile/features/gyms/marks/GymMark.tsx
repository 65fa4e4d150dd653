import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';

interface GymMarkProps {
  accent: string;
  onAccent: string;
  monogram: string;
  markUrl?: string | null | undefined;
  size?: number | undefined;
}

/** A gym's logo, or its letters on its colour. Its name stands beside it. */
export function GymMark({ accent, onAccent, monogram, markUrl, size = 44 }: GymMarkProps) {
  const { borderLight } = useThemeColors();
  const square = { width: size, height: size, borderRadius: Math.round(size * 0.28) };
  if (markUrl) {
    return (
      <Image
        aria-hidden
        source={markUrl}
        contentFit="contain"
        style={[square, styles.logo, { borderColor: borderLight }]}
      />
    );
  }
  return (
    <View aria-hidden style={[square, styles.letters, { backgroundColor: accent, borderColor: borderLight }]}>
      {monogram ? (
        <Text
          variant="button"
          allowFontScaling={false}
          color={onAccent}
          style={[styles.monogram, { fontSize: Math.round(size * 0.38), lineHeight: Math.round(size * 0.5) }]}
        >
          {monogram}
        </Text>
      ) : (
        <Icon name="barbell" size={Math.round(size * 0.5)} color={onAccent} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { backgroundColor: '#ffffff', borderWidth: 1 },
  letters: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  monogram: { fontWeight: '800', letterSpacing: -0.5 },
});
