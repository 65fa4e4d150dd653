import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { WorkspaceLabel } from './WorkspaceLabel';

interface WordmarkStampProps {
  metas: readonly WorkspaceMeta[];
  prom: SharedValue<number>;
  /** The workspace that the gesture points at. */
  selectedIndex: SharedValue<number>;
  place: ViewStyle;
}

/** Names the workspace that a gesture leads to. */
export function WordmarkStamp({ metas, prom, selectedIndex, place }: WordmarkStampProps) {
  const { card, borderLight } = useThemeColors();
  const motion = useAnimatedStyle(() => ({
    opacity: prom.value,
    transform: [{ translateY: 10 * (1 - prom.value) }, { scale: 0.94 + 0.06 * prom.value }],
  }));
  return (
    <View aria-hidden style={[styles.place, place]}>
      <Animated.View
        style={[
          styles.capsule,
          { backgroundColor: colorWithOpacity(card, 0.96), borderColor: borderLight },
          motion,
        ]}
      >
        {metas.map((meta, index) => (
          <WorkspaceLabel key={meta.key} meta={meta} index={index} selectedIndex={selectedIndex} />
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center', pointerEvents: 'none' },
  capsule: {
    width: 168,
    maxWidth: '90%',
    height: 44,
    borderRadius: 22,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 3px 8px rgba(0,0,0,0.18)',
    elevation: 4,
  },
});
