import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

interface WorkspaceLabelProps {
  meta: WorkspaceMeta;
  index: number;
  selectedIndex: SharedValue<number>;
}

export function WorkspaceLabel({ meta, index, selectedIndex }: WorkspaceLabelProps) {
  const { t } = useLocalization();
  const shown = useAnimatedStyle(() => ({ opacity: selectedIndex.value === index ? 1 : 0 }), [index]);
  return (
    <Animated.View style={[styles.label, shown]}>
      <WorkspaceCenterIcon meta={meta} size={18} />
      <Text numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1.3} style={styles.name}>
        {t(meta.label)}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  label: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  name: { flexShrink: 1, fontFamily: 'Inter-Bold', fontWeight: '700', letterSpacing: 0.2 },
});
