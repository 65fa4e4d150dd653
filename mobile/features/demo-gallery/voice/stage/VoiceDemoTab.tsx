/*
 * Draws one mock tab, an icon over its label, with no press handler. The scene decides whether the
 * tab is the active one, and that choice sets both the colour and the icon.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { isActiveTab, type VOICE_DEMO_TABS } from './voiceDemoTabs';
import type { VoiceScene } from './VoiceDemoState';

interface VoiceDemoTabProps {
  tab: (typeof VOICE_DEMO_TABS)[number];
  scene: VoiceScene;
}

export function VoiceDemoTab({ tab: { key, icon, label }, scene }: VoiceDemoTabProps) {
  // An active tab drops “-outline” from its icon name, so “water-outline” would become “water”.
  // The cast hides this from the type checker: the shortened name must exist too.
  const isActive = isActiveTab(key, scene);
  const color = isActive ? 'text' : 'textTertiary';
  return (
    <View style={styles.tab}>
      <Icon name={isActive ? (icon.replace('-outline', '') as IconName) : icon} size={22} color={color} />
      <Text variant="tabLabel" color={color}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1, alignItems: 'center', gap: 3 } });
