/*
 * Centres a sign of waiting, with a text below it if one is given, on the theme's background. The
 * theme's own glyph is used where the theme has one and motion isn't reduced; otherwise it is the
 * platform's indicator. Both carry the same label for screen readers.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { PortalSpinnerGlyph } from './PortalSpinnerGlyph';

interface LoadingSpinnerProps {
  text?: string | undefined;
  size?: 'small' | 'large' | undefined;
  minHeight?: number | undefined;
  /**
   * Applied last, so it can override the minimum height and the background.
   */
  style?: StyleProp<ViewStyle>;
}

/** Fills the space it is given while a screen waits. A wait that ends at once never shows it. */
export function LoadingSpinner({ text, size = 'large', minHeight = 260, style }: LoadingSpinnerProps) {
  const { t } = useLocalization();
  const { colors, themeChrome } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  // The delay holds the fade back: a sign that is gone within 120 ms was never seen, and the text
  // starts 100 ms after it. With reduced motion there is no entering animation, so both are there
  // from the start.
  const fadeIn = (delay: number) => (reducedMotion ? {} : { entering: FadeIn.delay(delay).duration(220) });
  return (
    <View style={[styles.fill, { minHeight, backgroundColor: colors.background }, style]}>
      <Animated.View {...fadeIn(120)}>
        {themeChrome && !reducedMotion ? (
          <PortalSpinnerGlyph spinner={themeChrome.spinner} size={size} />
        ) : (
          <ActivityIndicator accessibilityLabel={t('Loading')} size={size} color={colors.primary} />
        )}
      </Animated.View>
      {text ? (
        <Animated.View {...fadeIn(220)} style={styles.text}>
          <Text color="textSecondary" align="center">
            {text}
          </Text>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing['2xl'],
  },
  text: { marginTop: spacing.md },
});
