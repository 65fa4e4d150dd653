import { limitSlotTransform } from '@corvanta/shared/src/share-cards/collages/slotPicture';
import type { VaviSlotTransform } from '@corvanta/shared/src/share-cards/VaviDocument';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

interface Size {
  width: number;
  height: number;
}

interface MovableInSlotProps {
  /** All lengths are in the card's units. */
  transform: VaviSlotTransform;
  /** The picture as it just covers its slot. */
  cover: Size;
  slot: Size;
  /** On-screen points for each of them. */
  scale: number;
  /** Null while the picture stays where it is. */
  onMove: ((transform: VaviSlotTransform) => void) | null;
  children: ReactNode;
}

/** A photo or clip in its slot. It can be moved with one finger and enlarged with two, and always covers the slot. */
export function MovableInSlot({ transform, cover, slot, scale, onMove, children }: MovableInSlotProps) {
  // Another frame or a smaller picture could leave a strip free.
  const held = limitSlotTransform(transform, cover, slot);
  const shown = useSharedValue(held);
  const scaleBefore = useSharedValue(1);
  const isMovable = onMove !== null;
  useEffect(
    () => shown.set({ scale: held.scale, x: held.x, y: held.y }),
    [held.scale, held.x, held.y, shown],
  );

  const finish = () => {
    'worklet';
    if (onMove) scheduleOnRN(onMove, shown.get());
  };
  // Both may run at once, so each changes what the other has made.
  const pan = usePanGesture({
    enabled: isMovable,
    minDistance: 2,
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      const now = shown.get();
      const moved = { ...now, x: now.x + changeX / scale, y: now.y + changeY / scale };
      shown.set(limitSlotTransform(moved, cover, slot));
    },
    onDeactivate: finish,
  });
  const pinch = usePinchGesture({
    enabled: isMovable,
    onActivate: () => {
      'worklet';
      scaleBefore.set(shown.get().scale);
    },
    onUpdate: (event) => {
      'worklet';
      const enlarged = { ...shown.get(), scale: scaleBefore.get() * event.scale };
      shown.set(limitSlotTransform(enlarged, cover, slot));
    },
    onDeactivate: finish,
  });
  const gesture = useSimultaneousGestures(pan, pinch);
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateX: shown.value.x * scale },
      { translateY: shown.value.y * scale },
      { scale: shown.value.scale },
    ],
  }));
  const picture = (
    <View style={[StyleSheet.absoluteFill, !isMovable && styles.untouched]}>
      <Animated.View
        style={[
          styles.picture,
          {
            left: ((slot.width - cover.width) / 2) * scale,
            top: ((slot.height - cover.height) / 2) * scale,
            width: cover.width * scale,
            height: cover.height * scale,
          },
          style,
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
  return <GestureDetector gesture={gesture}>{picture}</GestureDetector>;
}

const styles = StyleSheet.create({
  picture: { position: 'absolute' },
  untouched: { pointerEvents: 'none' },
});
