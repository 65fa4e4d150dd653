import { type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { GlassRevealBackdrop } from '#/components/glass/GlassRevealBackdrop';

const STARTS_AT = 6;
const DISTANCE = 26;

/** The glass behind a title bar, which appears as content scrolls under it. */
export function WorkspaceGlassReveal({ scrollY }: { scrollY: SharedValue<number> }) {
  const progress = useDerivedValue(() => Math.min(1, Math.max(0, (scrollY.value - STARTS_AT) / DISTANCE)));
  return <GlassRevealBackdrop progress={progress} />;
}
