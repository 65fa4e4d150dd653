import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { WorkspaceConfig, WorkspaceTab } from '../workspace-shell/workspaceConfig';

interface CenterButtonProps {
  config: WorkspaceConfig;
  tab: WorkspaceTab;
  selected: boolean;
  /** The glyph's colour on the accent. */
  ink: string;
  onPress: () => void;
}

/** The workspace's own glyph on its accent: where the workspace begins. */
export function CenterButton({ config, tab, selected, ink, onPress }: CenterButtonProps) {
  const { t } = useLocalization();
  const { accent, centerIcon: Glyph } = config;
  return (
    <View style={styles.slot}>
      <PressableScale
        accessibilityRole="tab"
        accessibilityLabel={t(tab.label)}
        accessibilityState={{ selected }}
        haptic="none"
        onPress={onPress}
        scaleTo={0.92}
        style={[
          styles.button,
          { backgroundColor: accent, boxShadow: `0 4px 12px ${colorWithOpacity(accent, 0.4)}` },
        ]}
      >
        <Glyph size={28} color={ink} />
      </PressableScale>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { flex: 1, minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  button: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
});
