import type { SquadTile, TileFrame, GridMetrics } from '@corvanta/shared/src/people/squads/squadTiles';
import { type WidgetTapRegion, widgetTapRegion } from '@corvanta/shared/src/people/squads/squadWidget';
import { memo, useEffect, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewInstance } from 'react-native';
import { GestureDetector, type PanGestureActiveEvent, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { TouchHold } from '#/platform/touch/TouchHold';
import { SquadArt } from '../art/SquadArt';
import { useSquadVisuals } from '../art/squadVisuals';
import { useSquadInbox } from '../data/squadInbox';
import type { KnownSquad } from '../data/squadQueries';
import { getSquadSnapshot, useSquadSnapshot } from '../data/squadSnapshots';
import { useLiveTopPhoto } from '../data/useLiveTopPhoto';
import { WidgetContent } from '../widgets/WidgetContent';
import { ActiveDot, WidgetBadge, WidgetSurface } from '../widgets/widgetParts';
import { useWidgetDescription } from '../widgets/useWidgetDescription';
import { noteTileOrigin, type TileOrigin } from '../zoom/tileOrigin';
import { proposeDrop, type SquadDragState } from './squadDrag';

/** What tiles tell their grid. It stays the same object. */
export interface TileHandlers {
  onOpen: (squadId: string, region: WidgetTapRegion) => void;
  onMenu: (squadId: string) => void;
  onDragStart: () => void;
  onPropose: (squadId: string, index: number) => void;
  onAutoScroll: (direction: number) => void;
  onDrop: (squadId: string) => void;
  registerTile: (squadId: string, view: ViewInstance | null) => void;
}

interface SquadWidgetTileProps {
  tile: SquadTile;
  frame: TileFrame;
  metrics: GridMetrics;
  index: number;
  squad: KnownSquad;
  gains: number;
  isEditing: boolean;
  /** Grows with each drop, so that a tile goes home even when its place is the old one. */
  settleTick: number;
  drag: SquadDragState;
  handlers: TileHandlers;
}

const HOLD_MS = 160;
const MOVE = { mass: 1, damping: 26, stiffness: 300 };
const LIFT = { duration: 160 };
const WIGGLE_MS = 130;

/** A squad among others, as an icon or a widget. */
export const SquadWidgetTile = memo(function SquadWidgetTile(props: SquadWidgetTileProps) {
  const { tile, frame, metrics, index, squad, gains, isEditing, settleTick, drag, handlers } = props;
  const { width, height } = frame;
  const { id, size } = tile;
  const x = useSharedValue(frame.x);
  const y = useSharedValue(frame.y);
  const lift = useSharedValue(0);
  const wiggle = useWiggle(isEditing, size === 'icon' ? 1.6 : 0.6, index);
  useEffect(() => {
    x.set(withSpring(frame.x, MOVE));
    y.set(withSpring(frame.y, MOVE));
  }, [frame.x, frame.y, settleTick, x, y]);

  const style = useAnimatedStyle(() => {
    const isDragged = drag.key.value === id;
    const scrolled = drag.scroll.value - drag.scroll0.value;
    return {
      zIndex: isDragged || lift.value > 0.01 ? 50 : 1,
      shadowOpacity: 0.28 * lift.value,
      transform: [
        { translateX: isDragged ? drag.startX.value + drag.tx.value : x.value },
        { translateY: isDragged ? drag.startY.value + drag.ty.value + scrolled : y.value },
        { rotate: `${isDragged ? 0 : wiggle.value}deg` },
        { scale: 1 + 0.06 * lift.value },
      ],
    };
  });

  // The gesture needs `touchAction` itself, because its detector loses it with every draw.
  const settings = {
    enabled: isEditing,
    touchAction: 'manipulation',
    activateAfterLongPress: HOLD_MS,
    onActivate: (event: PanGestureActiveEvent) => {
      'worklet';
      drag.startX.set(frame.x);
      drag.startY.set(frame.y);
      drag.touchX.set(event.x - event.translationX);
      drag.touchY.set(event.y - event.translationY);
      drag.tx.set(0);
      drag.ty.set(0);
      drag.scroll0.set(drag.scroll.value);
      drag.index.set(index);
      drag.proposed.set(index);
      drag.key.set(id);
      lift.set(withTiming(1, LIFT));
      scheduleOnRN(handlers.onDragStart);
    },
    onUpdate: ({ translationX, translationY, absoluteY }: PanGestureActiveEvent) => {
      'worklet';
      if (drag.key.value !== id) return;
      drag.tx.set(translationX);
      drag.ty.set(translationY);
      const target = proposeDrop(drag);
      if (target >= 0) scheduleOnRN(handlers.onPropose, id, target);
      const direction = absoluteY < drag.viewTop.value ? -1 : absoluteY > drag.viewBottom.value ? 1 : 0;
      if (direction === drag.autoDir.value) return;
      drag.autoDir.set(direction);
      scheduleOnRN(handlers.onAutoScroll, direction);
    },
    onDeactivate: () => {
      'worklet';
      if (drag.key.value !== id) return;
      x.set(drag.startX.value + drag.tx.value);
      y.set(drag.startY.value + drag.ty.value + drag.scroll.value - drag.scroll0.value);
      drag.key.set('');
      lift.set(withTiming(0, LIFT));
      if (drag.autoDir.value !== 0) {
        drag.autoDir.set(0);
        scheduleOnRN(handlers.onAutoScroll, 0);
      }
      scheduleOnRN(handlers.onDrop, id);
    },
  };
  const gesture = usePanGesture(settings);

  return (
    <Animated.View style={[styles.tile, { width, height }, style]}>
      <GestureDetector gesture={gesture}>
        <TouchHold style={StyleSheet.absoluteFill}>
          <TileFace {...{ tile, width, height, metrics, squad, gains, isEditing, handlers }} />
        </TouchHold>
      </GestureDetector>
    </Animated.View>
  );
});

function useWiggle(isOn: boolean, degrees: number, index: number) {
  const reducedMotion = useReducedMotion();
  const angle = useSharedValue(0);
  useEffect(() => {
    if (!isOn || reducedMotion) return;
    const turn = { duration: WIGGLE_MS + (index % 3) * 12, easing: Easing.inOut(Easing.quad) };
    const side = index % 2 === 0 ? degrees : -degrees;
    angle.set(withRepeat(withSequence(withTiming(side, turn), withTiming(-side, turn)), -1, true));
    return () => {
      cancelAnimation(angle);
      angle.set(withTiming(0, turn));
    };
  }, [angle, degrees, index, isOn, reducedMotion]);
  return angle;
}

type TileFaceProps = Pick<
  SquadWidgetTileProps,
  'tile' | 'metrics' | 'squad' | 'gains' | 'isEditing' | 'handlers'
> &
  Pick<TileFrame, 'width' | 'height'>;

/** What a tile shows stays as it is while others make it move. */
const TileFace = memo(function TileFace({ tile, width, height, ...props }: TileFaceProps) {
  const { metrics, squad, gains, isEditing, handlers } = props;
  const { t } = useLocalization();
  const { id, size } = tile;
  const visuals = useSquadVisuals(squad);
  const view = useRef<ViewInstance>(null);
  const { unreadCount } = useSquadInbox(id);
  const { snapshot } = useSquadSnapshot(id);
  const description = useWidgetDescription(useLiveTopPhoto(snapshot), snapshot);
  const label = [visuals.name, unreadCount > 0 && t('{count} unread', { count: unreadCount }), description]
    .filter(Boolean)
    .join(', ');

  const originOf = (left: number, top: number): TileOrigin => {
    const [color] = visuals.bannerColors;
    const { iconSize, iconTop, iconRadius, widgetRadius } = metrics;
    if (size !== 'icon') return { x: left, y: top, width, height, radius: widgetRadius, color };
    const side = { width: iconSize, height: iconSize };
    return { x: left + (width - iconSize) / 2, y: top + iconTop, ...side, radius: iconRadius, color };
  };
  const press = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    if (isEditing) return handlers.onMenu(id);
    view.current?.measureInWindow((left, top) => {
      const [x, y] = [pageX - left, pageY - top];
      // The keyboard presses nothing in particular.
      const isInside = x >= 0 && y >= 0 && x <= width && y <= height;
      const entry = getSquadSnapshot(id);
      noteTileOrigin(id, originOf(left, top));
      const tap = { size, width, height, x, y, squad, entry, now: Date.now() };
      handlers.onOpen(id, isInside ? widgetTapRegion(tap) : 'body');
    });
  };

  return (
    <View
      ref={(mounted: ViewInstance | null) => {
        view.current = mounted;
        handlers.registerTile(id, mounted);
      }}
      collapsable={false}
      style={StyleSheet.absoluteFill}
    >
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={isEditing ? t('Opens its menu') : undefined}
        onPress={press}
        delayLongPress={380}
        {...(!isEditing && { onLongPress: () => handlers.onMenu(id) })}
        scaleTo={0.97}
        style={StyleSheet.absoluteFill}
      >
        {size === 'icon' ? (
          <View style={[styles.icon, { paddingTop: metrics.iconTop }]}>
            <View>
              <SquadArt visuals={visuals} size={metrics.iconSize} radius={metrics.iconRadius} />
              <View style={styles.badge}>
                <WidgetBadge count={unreadCount} />
              </View>
            </View>
            <View style={styles.label}>
              {(snapshot?.trainedTodayCount ?? 0) > 0 && <ActiveDot />}
              <Text variant="caption" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
                {visuals.name}
              </Text>
            </View>
          </View>
        ) : (
          <WidgetSurface width={width} height={height} radius={metrics.widgetRadius}>
            <WidgetContent size={size} active squad={squad} gains={gains} width={width} height={height} />
          </WidgetSurface>
        )}
      </PressableScale>
    </View>
  );
});

const styles = StyleSheet.create({
  tile: {
    position: 'absolute',
    left: 0,
    top: 0,
    shadowColor: '#000000',
    shadowRadius: 16,
    shadowOffset: { width: 0, height: 8 },
  },
  icon: { alignItems: 'center', gap: 5 },
  badge: { position: 'absolute', top: -7, right: -7 },
  label: { maxWidth: '94%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
});
