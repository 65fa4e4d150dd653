import type { StickerOverlay } from '@corvanta/shared/src/chat/ChatRecords';
import { getSticker } from '@corvanta/shared/src/chat/getSticker';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Emoji } from '#/components/emoji/Emoji';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TAP_DISTANCE } from '#/platform/touch/tapDistance';
import { useStickerManipulation } from './StickerManipulation';

type Patch = Partial<Pick<StickerOverlay, 'x' | 'y' | 'scale' | 'rotation'>>;

interface PlacedStickerProps {
  overlay: StickerOverlay;
  /** The size of the message that it lies on. */
  width: number;
  height: number;
  editable: boolean;
  onCommit: (patch: Patch) => void;
  onRemove: () => void;
}

const SIZE = 46;
const SETTLE = { mass: 1, damping: 22, stiffness: 240 };
/** How far over a message's edges a sticker may hang, as a share of its size. */
const OVERHANG = 0.25;

/** One sticker. Whoever placed it can drag it, and touch it to turn, scale or remove it. */
export function PlacedSticker({ overlay, width, height, editable, onCommit, onRemove }: PlacedStickerProps) {
  const { t } = useLocalization();
  const { card, text } = useThemeColors();
  const shared = useStickerManipulation();
  const [isPicked, setPicked] = useState(false);
  const x = useSharedValue(overlay.x * width);
  const y = useSharedValue(overlay.y * height);
  const scale = useSharedValue(overlay.scale);
  const rotation = useSharedValue(overlay.rotation);
  const lift = useSharedValue(0);
  const start = useSharedValue({ x: 0, y: 0 });

  useEffect(() => {
    x.set(withSpring(overlay.x * width, SETTLE));
    y.set(withSpring(overlay.y * height, SETTLE));
    scale.set(withSpring(overlay.scale, SETTLE));
    rotation.set(withSpring(overlay.rotation, SETTLE));
  }, [height, overlay.rotation, overlay.scale, overlay.x, overlay.y, rotation, scale, width, x, y]);

  const raise = (isUp: boolean) => {
    setPicked(isUp);
    lift.set(withTiming(isUp ? 1 : 0, { duration: 140 }));
  };
  /** From here on two fingers anywhere belong to this sticker, until it or another one is touched. */
  const pick = (isUp: boolean) => {
    haptics.selection();
    raise(isUp);
    if (!shared) return;
    if (isUp) {
      shared.scale.set(scale.get());
      shared.rotation.set(rotation.get());
      shared.activeId.set(overlay.id);
      shared.handled.tell(overlay.id);
    } else if (shared.activeId.get() === overlay.id) shared.activeId.set(null);
  };
  const keepShape = () => {
    if (!shared) return;
    const changed = { scale: shared.scale.get(), rotation: shared.rotation.get() };
    if (changed.scale === overlay.scale && changed.rotation === overlay.rotation) return;
    scale.set(changed.scale);
    rotation.set(changed.rotation);
    onCommit(changed);
  };
  useEffect(() => {
    if (!isPicked) return undefined;
    return shared?.handled.add((stickerId) => (stickerId === overlay.id ? keepShape() : raise(false)));
  });
  const drop = () => {
    const share = (value: number, size: number) => Math.min(1 + OVERHANG, Math.max(-OVERHANG, value / size));
    onCommit({ x: share(x.get(), width), y: share(y.get(), height) });
  };

  const pan = usePanGesture({
    enabled: editable,
    onActivate: () => {
      start.set({ x: x.get(), y: y.get() });
      lift.set(withTiming(1, { duration: 140 }));
    },
    onUpdate: ({ translationX, translationY }) => {
      x.set(start.get().x + translationX);
      y.set(start.get().y + translationY);
    },
    onDeactivate: () => {
      if (!isPicked) lift.set(withTiming(0, { duration: 140 }));
      scheduleOnRN(drop);
    },
  });
  const tap = useTapGesture({
    enabled: editable,
    maxDistance: TAP_DISTANCE,
    onActivate: () => scheduleOnRN(pick, !isPicked),
  });
  const gesture = useSimultaneousGestures(pan, tap);

  const style = useAnimatedStyle(() => {
    const isActive = shared?.activeId.value === overlay.id;
    const shownScale = isActive ? shared.scale.value : scale.value;
    const turned = isActive ? shared.rotation.value : rotation.value;
    return {
      zIndex: 30 + Math.round(40 * lift.value),
      transform: [
        { translateX: x.value - SIZE / 2 },
        { translateY: y.value - SIZE / 2 },
        { scale: shownScale * (1 + 0.12 * lift.value) },
        { rotate: `${turned}rad` },
      ],
    };
  });

  const glyph = getSticker(overlay.stickerId)?.glyph ?? '⭐';
  return (
    <Animated.View style={[styles.sticker, { pointerEvents: editable ? 'auto' : 'none' }, style]}>
      <GestureDetector gesture={gesture}>
        <View
          role={editable ? 'button' : 'img'}
          accessibilityLabel={editable ? t('Your sticker {sticker}', { sticker: glyph }) : glyph}
        >
          <Emoji emoji={glyph} size={SIZE} />
        </View>
      </GestureDetector>
      {isPicked && (
        <IconHitboxButton
          accessibilityLabel={t('Remove the sticker')}
          hitSlop={8}
          onPress={() => {
            pick(false);
            onRemove();
          }}
          style={[styles.remove, { backgroundColor: card }]}
        >
          <Icon name="close" size={12} color={text} />
        </IconHitboxButton>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sticker: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    borderRadius: 10,
  },
});
