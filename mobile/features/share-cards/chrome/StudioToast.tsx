import { StyleSheet } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { STUDIO } from './studioColors';
import { StudioText } from './StudioText';
import type { StudioToastState } from './useStudioToast';

/** Says above the dock what has just happened. */
export function StudioToast({ toast }: { toast: StudioToastState | null }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <LiveRegion style={[styles.place, { bottom: Math.max(bottom, 12) + 64 }]}>
      {toast && (
        <Animated.View
          key={toast.id}
          entering={FadeInDown.duration(180)}
          exiting={FadeOutDown.duration(160)}
          style={styles.toast}
        >
          {toast.icon && <Icon name={toast.icon} size={18} color={STUDIO.activeText} />}
          <StudioText color={STUDIO.activeText}>{toast.message}</StudioText>
        </Animated.View>
      )}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.lg,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderRadius: borderRadius.full,
    backgroundColor: STUDIO.active,
  },
});
