import { Fragment, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { GlassPill } from '../tab-bar/GlassPill';
import { useThemeColors } from '../theme/useMobileTheme';
import { useLatest } from '#/hooks/useLatest';
import { MicButton } from './MicButton';
import { MIC_DOCK_SIZE } from './micMetrics';
import { micParts } from './micParts';
import { useVoicePlacement } from './micPlacement';
import { registerSeat, type SeatFrame, type SeatPriority, useSeatWithMic } from './micSeats';
import { useScreenFocus } from './useScreenFocus';

const HEADER_SIZE = 40;

interface VoiceMicSeatProps {
  /** The tab bar's seat, or one of a screen's own header. */
  priority: SeatPriority;
  /** The seat's screen stays mounted while another one is in front. */
  isShown?: boolean;
}

/** A place for the microphone. Of several in sight one has it, and the others take no room. */
export function VoiceMicSeat({ priority, isShown = true }: VoiceMicSeatProps) {
  const { surface, borderLight } = useThemeColors();
  const view = useRef<ViewInstance>(null);
  const [order, setOrder] = useState<number | null>(null);
  const isInView = useLatest(useScreenFocus());
  useEffect(() => {
    if (!isShown) return undefined;
    const leave = registerSeat(priority, async () => (isInView.current ? measure(view.current) : null));
    setOrder(leave.order);
    return () => {
      leave();
      setOrder(null);
    };
  }, [isInView, isShown, priority]);
  const { Drag = Fragment } = micParts.use();
  const placement = useVoicePlacement();
  const seatWithMic = useSeatWithMic();
  if (placement.kind !== 'seat' || order === null || seatWithMic !== order)
    return <View ref={view} style={styles.free} />;
  return (
    <View ref={view}>
      <Drag>
        {priority === 'chrome' ? (
          <GlassPill radius={MIC_DOCK_SIZE / 2}>
            <MicButton size={MIC_DOCK_SIZE} />
          </GlassPill>
        ) : (
          <View style={[styles.header, { backgroundColor: surface, borderColor: borderLight }]}>
            <MicButton size={HEADER_SIZE - 2} />
          </View>
        )}
      </Drag>
    </View>
  );
}

const measure = (view: ViewInstance | null) =>
  new Promise<SeatFrame | null>((resolve) => {
    if (!view) resolve(null);
    view?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });

const styles = StyleSheet.create({
  free: { alignSelf: 'stretch' },
  header: { borderWidth: 1, borderRadius: HEADER_SIZE / 2 },
});
