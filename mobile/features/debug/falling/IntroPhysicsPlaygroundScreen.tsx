/*
 * Puts the tile playground under a header on the themed background. It hands the theme colours
 * down, so the playground itself needs no theme hook.
 */
import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { IntroPhysicsPlayground } from './IntroPhysicsPlayground';

export function IntroPhysicsPlaygroundScreen() {
  const colors = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ScreenHeader title="Falling tiles" />
      <IntroPhysicsPlayground colors={colors} />
    </View>
  );
}

/**
 * Filling the screen gives the playground's own flexible layout a height to divide.
 */
const styles = StyleSheet.create({ screen: { flex: 1 } });
