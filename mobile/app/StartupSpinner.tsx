import { use } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { MobileThemeContext } from '#/components/theme/useMobileTheme';
import { useEarlyColors } from './useEarlyColors';

/** Most starts are over before there is anything to wait for. */
const appearing = FadeIn.delay(400).duration(200);

export function StartupSpinner() {
  const theme = use(MobileThemeContext);
  const { primary } = useEarlyColors();
  return (
    // Until the theme is known, the window shows through in the colour that it had last.
    <View style={[styles.screen, theme && { backgroundColor: theme.colors.background }]}>
      <Animated.View entering={appearing}>
        <ActivityIndicator size="large" color={primary} accessibilityLabel="Corvanta is starting" />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
