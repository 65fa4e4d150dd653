import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AnchoredOverlay } from '../anchored-overlay/AnchoredOverlay';
import { DragDeleteZone } from '../drag-delete/DragDeleteZone';
import { useDragDeleteZone } from '../drag-delete/useDragDeleteZone';
import { GpsSignalBars } from '../help/GpsSignalBars';
import { HelpInfoModal } from '../help/HelpInfoModal';
import type { HelpType } from '../help/helpTopics';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { ListItem } from '../kit/ListItem';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { VideoPlayer } from '../video/VideoPlayer';
import { VideoPoster } from '../video/VideoPoster';
import { filmSample } from './sampleVideo';

function Anchored() {
  const anchor = useRef<ViewInstance>(null);
  const [place, setPlace] = useState<{ top: number; left: number; width: number } | null>(null);
  const open = () =>
    anchor.current?.measureInWindow((left, y, width, height) =>
      setPlace({ left, top: y + height + 8, width }),
    );
  return (
    <View ref={anchor} collapsable={false}>
      <Button title="Open tray" variant="secondary" icon="chevron-down" onPress={open} />
      {place && (
        <AnchoredOverlay anchorStyle={{ position: 'absolute', ...place }} onClose={() => setPlace(null)}>
          <Card padding="py-1" elevated>
            <ListItem icon="nutrition-outline" title="Oats with berries" right="320 kcal" />
            <ListItem icon="cafe-outline" title="Flat white" right="120 kcal" />
          </Card>
        </AnchoredOverlay>
      )}
    </View>
  );
}

function DragToDelete() {
  const { border } = useThemeColors();
  const zone = useDragDeleteZone();
  const [isOver, setOver] = useState(false);
  const [isDeleted, setDeleted] = useState(false);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const move = (pointX: number, pointY: number) => {
    const next = zone.isOverDeleteZone(pointX, pointY);
    if (next === isOver) return;
    setOver(next);
    zone.onDeleteHoverChange(next);
  };
  const drop = () => {
    zone.onDeleteHoverChange(false);
    zone.onDragActiveChange(false);
    setDeleted(isOver);
  };
  const gesture = usePanGesture({
    onActivate: () => scheduleOnRN(zone.onDragActiveChange, true),
    onUpdate: ({ translationX, translationY, absoluteX, absoluteY }) => {
      x.set(translationX);
      y.set(translationY);
      scheduleOnRN(move, absoluteX, absoluteY);
    },
    onDeactivate: () => {
      x.set(withSpring(0));
      y.set(withSpring(0));
      scheduleOnRN(drop);
    },
  });
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }));
  return (
    <View style={[styles.list, { borderColor: border }]}>
      {isDeleted ? (
        <Text color="textSecondary">Deleted</Text>
      ) : (
        <GestureDetector gesture={gesture}>
          <Animated.View style={style}>
            <Card>
              <Text variant="label">Drag this goal</Text>
            </Card>
          </Animated.View>
        </GestureDetector>
      )}
      <DragDeleteZone zone={zone} />
    </View>
  );
}

const TOPICS: HelpType[] = ['weekStreak', 'intervalWorkout', 'gpsSignal'];

function Help() {
  const { textTertiary } = useThemeColors();
  const [type, setType] = useState<HelpType>('weekStreak');
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <View style={styles.row}>
        {[4, 3, 1, 0].map((level) => (
          <GpsSignalBars key={level} level={level} color="#22c55e" mutedColor={`${textTertiary}55`} />
        ))}
      </View>
      {TOPICS.map((topic) => (
        <Button
          key={topic}
          title={topic}
          variant="secondary"
          onPress={() => {
            setType(topic);
            setOpen(true);
          }}
        />
      ))}
      <HelpInfoModal visible={isOpen} onClose={() => setOpen(false)} type={type} />
    </>
  );
}

function Video() {
  const [url, setUrl] = useState<string>();
  useEffect(() => void filmSample().then(setUrl), []);
  return (
    <>
      {url && <VideoPlayer videoUrl={url} autoPlay loop style={styles.video} />}
      {url && <VideoPlayer videoUrl={url} style={styles.video} />}
      <VideoPlayer videoUrl="/missing.mp4" style={styles.video} />
      <View style={styles.row}>
        {url && <VideoPoster uri={url} style={styles.poster} />}
        <VideoPoster uri="/missing.mp4" thumbHash="3OcRJYB4d3h/iIeHeEh3eIhw+j2w" style={styles.poster} />
      </View>
    </>
  );
}

export const OVERLAYS = { Anchored, DragToDelete, Help, Video };

const styles = StyleSheet.create({
  list: { height: 360, padding: spacing.lg, borderWidth: 1, borderRadius: 16 },
  row: { flexDirection: 'row', gap: spacing.lg },
  poster: { flex: 1, height: 220, borderRadius: 16 },
  video: { height: 190, borderRadius: 16 },
});
