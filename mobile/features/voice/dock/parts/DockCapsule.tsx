import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { GlassPill } from '#/components/tab-bar/GlassPill';
import { spacing } from '#/components/type/tokens';
import { useConversation } from '../Conversation';
import type { DockStatus } from '../dockState';
import { useErrorShake } from './useErrorShake';

export const CAPSULE_HEIGHT = 64;

/** Holds what is seen of a conversation while people go on with something else. */
export function DockCapsule({ status, children }: { status: DockStatus; children: ReactNode }) {
  const { Place } = useConversation();
  const shaking = useErrorShake(status);
  return (
    <Place>
      <Animated.View
        entering={FadeInDown.duration(200)}
        exiting={FadeOutDown.duration(160)}
        style={styles.column}
      >
        <Animated.View style={shaking}>
          <GlassPill radius={CAPSULE_HEIGHT / 2} style={styles.capsule}>
            {children}
          </GlassPill>
        </Animated.View>
      </Animated.View>
    </Place>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 520 },
  capsule: {
    minHeight: CAPSULE_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    padding: spacing.sm,
  },
});
