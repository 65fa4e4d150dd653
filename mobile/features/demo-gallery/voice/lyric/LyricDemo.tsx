/*
 * Sets the lyric microphone and its sheet into the shared voice stage.
 */
import { useLingering } from '../stage/useLingering';
import { useIsVoiceActive } from '../stage/useVoiceDemo';
import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { LyricMic } from './LyricMic';
import { LyricSheet } from './LyricSheet';

export const LyricDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} renderMic={() => <LyricMic />} overlay={<LyricOverlay />} />
);

function LyricOverlay() {
  const active = useIsVoiceActive();
  // The sheet fades itself out once active is false, and calls onGone when that is done.
  const [isShown, onGone] = useLingering(active);
  return isShown && <LyricSheet active={active} onGone={onGone} />;
}
