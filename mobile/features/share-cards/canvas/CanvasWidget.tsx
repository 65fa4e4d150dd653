import type { VaviWidgetInstance } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import {
  GUIDE_SNAP_THRESHOLD,
  type GuideTargets,
  snapCenterToGuides,
} from '@corvanta/shared/src/share-cards/smartGuides';
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PressTarget } from '#/components/press/PressTarget';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { isCaption } from '../stickers/isCaption';
import { WidgetContent } from '../widgets/WidgetContent';
import type { CardActions } from './CardEditing';
import { SelectionFrame } from './SelectionFrame';
import type { CanvasMotion } from './useCanvasMotion';

interface CanvasWidgetProps {
  id: string;
  widget: VaviWidgetInstance;
  template: VaviWidgetTemplate;
  /** On-screen points for each unit of the card. */
  scale: number;
  guides: GuideTargets;
  motion: CanvasMotion;
  isSelected: boolean;
  actions: CardActions;
  deleteLine: number;
}

const HOVER_MS = 140;
const tick = () => haptics.selection();

/** A sticker that can be dragged, chosen and thrown away. */
export const CanvasWidget = memo(function CanvasWidget({
  id,
  widget,
  template,
  scale,
  guides,
  motion,
  isSelected,
  actions,
  deleteLine,
}: CanvasWidgetProps) {
  const { t } = useLocalization();
  const { defaultRect } = template;
  const { select, placeWidget, removeWidget, onWrite, onDrag } = actions;
  const { activeId, guideX, guideY } = motion;
  const layoutScale = widget.scale;
  const base = { x: defaultRect.x * scale, y: defaultRect.y * scale };
  const width = defaultRect.width * layoutScale * scale;
  const height = defaultRect.height * layoutScale * scale;
  const [drawnHeight, setDrawnHeight] = useState(0);

  const x = useSharedValue(widget.offsetX * scale);
  const y = useSharedValue(widget.offsetY * scale);
  /** From the finger to the sticker's place. */
  const grip = useSharedValue({ x: 0, y: 0 });
  const hover = useSharedValue(0);
  const isOver = useSharedValue(false);
  /** The click that ends a drag is none. */
  const wasDragged = useRef(false);

  useEffect(() => {
    x.set(widget.offsetX * scale);
    y.set(widget.offsetY * scale);
  }, [scale, widget, x, y]);
  useEffect(() => {
    if (!isSelected) return;
    motion.scale.set(widget.scale);
    motion.rotation.set(widget.rotation);
    activeId.set(id);
    return () => {
      if (activeId.get() === id) activeId.set(null);
    };
  }, [activeId, id, isSelected, motion, widget]);

  const begin = () => {
    wasDragged.current = true;
    select({ kind: 'widget', id });
    onDrag('moving');
  };
  const drop = (isThrownAway: boolean) => {
    onDrag('none');
    if (isThrownAway) {
      haptics.medium();
      removeWidget(id);
      return;
    }
    const { scale: size, rotation } = widget;
    placeWidget(id, { offsetX: x.get() / scale, offsetY: y.get() / scale, scale: size, rotation });
  };

  const pan = usePanGesture({
    maxPointers: 1,
    minDistance: 4,
    // A quick finger is far away before the drag counts as one.
    onBegin: ({ absoluteX, absoluteY }) => {
      'worklet';
      grip.set({ x: x.get() - absoluteX, y: y.get() - absoluteY });
    },
    onActivate: () => {
      'worklet';
      scheduleOnRN(begin);
    },
    onUpdate: ({ absoluteX, absoluteY }) => {
      'worklet';
      const toCenter = { x: base.x + width / 2, y: base.y + height / 2 };
      const snapped = snapCenterToGuides(
        toCenter.x + grip.get().x + absoluteX,
        toCenter.y + grip.get().y + absoluteY,
        guides,
        GUIDE_SNAP_THRESHOLD,
      );
      const { lineX, lineY } = snapped;
      const isNew = (line: number, shown: number) => line !== -1 && line !== shown;
      if (isNew(lineX, guideX.get()) || isNew(lineY, guideY.get())) scheduleOnRN(tick);
      guideX.set(lineX);
      guideY.set(lineY);
      x.set(snapped.cx - toCenter.x);
      y.set(snapped.cy - toCenter.y);
      const isBelow = snapped.cy > deleteLine;
      if (isBelow === isOver.get()) return;
      isOver.set(isBelow);
      hover.set(withTiming(isBelow ? 1 : 0, { duration: HOVER_MS }));
      scheduleOnRN(onDrag, isBelow ? 'over' : 'moving');
    },
    onDeactivate: () => {
      'worklet';
      guideX.set(-1);
      guideY.set(-1);
      const isThrownAway = isOver.get();
      isOver.set(false);
      if (!isThrownAway) hover.set(withTiming(0, { duration: HOVER_MS }));
      scheduleOnRN(drop, isThrownAway);
    },
  });

  const style = useAnimatedStyle(() => {
    const isActive = activeId.value === id;
    const shownScale = isActive ? motion.scale.value : widget.scale;
    const rotation = isActive ? motion.rotation.value : widget.rotation;
    return {
      opacity: 1 - 0.35 * hover.value,
      transform: [
        { translateX: x.value },
        { translateY: y.value },
        { scale: (shownScale / layoutScale) * (1 - 0.4 * hover.value) },
        { rotate: `${rotation}deg` },
      ],
    };
  });

  const press = () => {
    if (wasDragged.current) {
      wasDragged.current = false;
      return;
    }
    if (isSelected && isCaption(template)) onWrite(id);
    else select({ kind: 'widget', id });
  };
  return (
    <Animated.View style={[styles.widget, { left: base.x, top: base.y, width, height }, style]}>
      <GestureDetector gesture={pan}>
        <View>
          <PressTarget
            accessibilityRole="button"
            accessibilityLabel={t(template.name)}
            accessibilityState={{ selected: isSelected }}
            haptic="selection"
            onPressIn={() => {
              wasDragged.current = false;
            }}
            onPress={press}
          >
            <View style={styles.untouched}>
              <WidgetContent
                template={template}
                config={widget.config}
                scale={scale * layoutScale}
                onHeight={setDrawnHeight}
              />
            </View>
          </PressTarget>
        </View>
      </GestureDetector>
      {isSelected && <SelectionFrame spill={Math.max(0, (drawnHeight - height) / 2)} />}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  widget: { position: 'absolute' },
  untouched: { pointerEvents: 'none' },
});
