/*
 * Draws the floating bar behind the mock tabs, absolutely placed by the shared tab bar measures.
 * Other view props, children among them, pass straight through to the view, while `style` is left
 * out of the type and set last, so callers can't move or restyle the bar.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import {
  VOICE_DEMO_TAB_BAR_BOTTOM,
  VOICE_DEMO_TAB_BAR_HEIGHT,
  VOICE_DEMO_TAB_BAR_MARGIN,
} from './voiceDemoTabs';

/** What the mock tabs stand on. */
export function TabBarGround(view: Omit<ViewProps, 'style'>) {
  const { colors, isDark } = useMobileTheme();
  return (
    <View
      {...view}
      style={[
        styles.bar,
        { backgroundColor: colors.card, borderColor: colors.borderLight },
        raisedShadow(colors.shadow, isDark),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: VOICE_DEMO_TAB_BAR_BOTTOM,
    left: VOICE_DEMO_TAB_BAR_MARGIN,
    right: VOICE_DEMO_TAB_BAR_MARGIN,
    height: VOICE_DEMO_TAB_BAR_HEIGHT,
    borderRadius: VOICE_DEMO_TAB_BAR_HEIGHT / 2,
    borderWidth: 1,
  },
});
