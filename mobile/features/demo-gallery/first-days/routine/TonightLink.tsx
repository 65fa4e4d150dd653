import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { StyleSheet } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLoop } from '#/hooks/useLoop';

/** Also the colour of the links that are closed. */
export const LINK_COLOR = '#EF4444';

const BREATH = { duration: 900, easing: Easing.inOut(Easing.quad), returns: true };

interface TonightLinkProps {
  height: number;
  radius: number;
}

/** The link that today still has to close. */
export function TonightLink({ height, radius }: TonightLinkProps) {
  const { card } = useThemeColors();
  const breath = useLoop(BREATH);
  const breathing = useAnimatedStyle(() => ({ opacity: 1 - 0.7 * breath.value }));
  return (
    <Animated.View
      style={[styles.link, { height, borderRadius: radius, backgroundColor: card }, breathing]}
    />
  );
}

const styles = StyleSheet.create({
  link: { flex: 1, borderWidth: 1.5, borderStyle: 'dashed', borderColor: LINK_COLOR },
});
