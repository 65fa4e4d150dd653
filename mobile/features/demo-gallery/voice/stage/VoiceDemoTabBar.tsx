import { StyleSheet, View } from 'react-native';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useVoiceDemoLayout } from './useVoiceDemoLayout';
import { VoiceDemoTab } from './VoiceDemoTab';
import {
  VOICE_DEMO_TAB_BAR_BOTTOM,
  VOICE_DEMO_TAB_BAR_HEIGHT,
  VOICE_DEMO_TAB_BAR_MARGIN,
  VOICE_DEMO_TABS,
} from './voiceDemoTabs';

/** The tabs at the bottom of the mock screen. They lead nowhere. */
export function VoiceDemoTabBar() {
  const { colors, isDark } = useMobileTheme();
  const { scene } = useVoiceDemoLayout();
  return (
    <View
      aria-hidden
      style={[
        styles.bar,
        { backgroundColor: colors.card, borderColor: colors.borderLight },
        raisedShadow(colors.shadow, isDark),
      ]}
    >
      {VOICE_DEMO_TABS.map((tab) => (
        <VoiceDemoTab key={tab.key} tab={tab} scene={scene} />
      ))}
    </View>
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
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
  },
});
