/*
 * Lays the mock tabs in a row on their floating ground and passes each the current scene, from
 * which it works out whether it is active. The whole bar is hidden from screen readers, since its
 * tabs can't be used.
 */
import { StyleSheet, View } from 'react-native';
import { TabBarGround } from './TabBarGround';
import { useVoiceDemoLayout } from './useVoiceDemoLayout';
import { VoiceDemoTab } from './VoiceDemoTab';
import { VOICE_DEMO_TABS } from './voiceDemoTabs';

/** The tabs at the bottom of the mock screen. They lead nowhere. */
export function VoiceDemoTabBar() {
  const { scene } = useVoiceDemoLayout();
  return (
    <TabBarGround aria-hidden>
      <View style={styles.tabs}>
        {VOICE_DEMO_TABS.map((tab) => (
          <VoiceDemoTab key={tab.key} tab={tab} scene={scene} />
        ))}
      </View>
    </TabBarGround>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
});
