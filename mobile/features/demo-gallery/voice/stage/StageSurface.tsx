/*
 * Builds the mock screen of a scene and works out where things lie on it. When the stage is laid
 * out, it and the microphone's seat are measured in the window, and toLayout turns the result into
 * places on the stage. The context hands these to the header, the body, the bars and the overlay,
 * so a design can place itself without measuring anything.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { FoodActionBar } from './scenes/FoodActionBar';
import { RestCapsule } from './scenes/RestCapsule';
import { SCENES } from './scenes/scenes';
import { type VoiceDemoLayout, VoiceDemoLayoutContext } from './useVoiceDemoLayout';
import { VoiceDemoDefaultMic } from './VoiceDemoDefaultMic';
import type { VoiceScene } from './VoiceDemoState';
import { VoiceDemoTabBar } from './VoiceDemoTabBar';
import { FOOD_BAR_HEIGHT, VOICE_DEMO_TAB_BAR_BOTTOM, VOICE_DEMO_TAB_BAR_HEIGHT } from './voiceDemoTabs';

export interface StageParts {
  /** What sits in the microphone's seat. */
  renderMic?: () => ReactNode;
  /** What lies over the whole screen. */
  overlay?: ReactNode;
  /**
   * Not called in the food scene, where FoodActionBar stands at the bottom instead.
   */
  renderTabBar?: () => ReactNode;
  /** How much room the overlay takes above the bottom. The rest countdown stands above it. */
  overlayHeight?: number;
}

interface Frame {
  width: number;
  height: number;
  /**
   * The middle of the seat, counted from the stage's own left and upper edges.
   */
  micX: number;
  micY: number;
}

/**
 * With this frame the layout's height and chromeTop are both 0. An overlay that places itself by
 * them has to wait for a real height, as LedgerOverlay does.
 */
const UNMEASURED: Frame = { width: 0, height: 0, micX: 0, micY: 0 };

/** A screen as the app has it, on a full day, with a design for listening over it. */
export function StageSurface({
  scene,
  renderMic = () => <VoiceDemoDefaultMic />,
  overlay,
  renderTabBar = () => <VoiceDemoTabBar />,
  overlayHeight = 0,
}: StageParts & { scene: VoiceScene }) {
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const stage = useRef<ViewInstance>(null);
  const seat = useRef<ViewInstance>(null);
  const [frame, setFrame] = useState(UNMEASURED);
  // The difference of two places in the window is a place on the stage. A seat 60 wide at x 300,
  // on a stage that begins at 10, has its middle at 300 - 10 + 30 = 320. The seat is square, so
  // its width serves for y too. The calls are nested so that one setFrame gets both results, and
  // if either view is missing the frame stays as it was.
  const measure = () =>
    stage.current?.measureInWindow((left, upper, width, height) =>
      seat.current?.measureInWindow((x, y, size) =>
        setFrame({ width, height, micX: x - left + size / 2, micY: y - upper + size / 2 }),
      ),
    );
  const { Header, Body } = SCENES[scene];
  // Worked out on each render, so a change of scene moves chromeTop without a new measurement.
  const layout = toLayout(scene, frame);
  // Later children lie over earlier ones, so the overlay comes last. The rest capsule stands above
  // the bottom bar and the overlay's room, with a gap.
  return (
    <VoiceDemoLayoutContext value={layout}>
      <View ref={stage} onLayout={measure} style={[styles.stage, { backgroundColor: background }]}>
        <View style={[styles.page, { paddingTop: top + spacing.sm }]}>
          <Header
            seat={
              <View ref={seat} style={styles.seat}>
                {renderMic()}
              </View>
            }
          />
          <Body />
        </View>
        {scene === 'food' ? <FoodActionBar /> : renderTabBar()}
        <RestCapsule bottom={layout.height - layout.chromeTop + overlayHeight + spacing.md} />
        {overlay}
      </View>
    </VoiceDemoLayoutContext>
  );
}

function toLayout(scene: VoiceScene, { width, height, micX, micY }: Frame): VoiceDemoLayout {
  // The room that the bottom bar takes, with the space below the tab bar. On a stage 800 high, a
  // chrome of 90 puts chromeTop at 710.
  const chrome = scene === 'food' ? FOOD_BAR_HEIGHT : VOICE_DEMO_TAB_BAR_BOTTOM + VOICE_DEMO_TAB_BAR_HEIGHT;
  // The seat's side is the one with free room, away from the microphone. On a stage 400 wide with
  // the microphone at 350, that is 'left'.
  return {
    scene,
    width,
    height,
    chromeTop: Math.max(0, height - chrome),
    mic: { x: micX, y: micY, size: MIC_DOCK_SIZE },
    seat: {
      // The food screen's row is a field with round ends.
      left: scene === 'food' ? 2 * spacing.lg : spacing.lg,
      right: width - spacing.lg,
      centerY: micY,
      side: micX < width / 2 ? 'right' : 'left',
    },
  };
}

/**
 * The stage hides its overflow, so that overlays are cut at the round lower corners too.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, overflow: 'hidden', borderBottomLeftRadius: 28, borderBottomRightRadius: 28 },
  page: { flex: 1, paddingHorizontal: spacing.lg, gap: spacing.md },
  seat: { width: MIC_DOCK_SIZE, height: MIC_DOCK_SIZE },
});
