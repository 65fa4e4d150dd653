/*
 * Lays a ledger card over the shared voice stage while a session is active, and tells the stage
 * how much room the card can take.
 */
import { spacing } from '#/components/type/tokens';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { LedgerCard } from './LedgerCard';

const GAP = spacing.sm;
/** With all of its rows. */
const TALLEST = 190;

export const LedgerDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} overlay={<LedgerOverlay />} overlayHeight={TALLEST + GAP} />
);

function LedgerOverlay() {
  const { state, starts } = useVoiceDemo();
  const { height, chromeTop } = useVoiceDemoLayout();
  // A new count of starts mounts a fresh card. The height is 0 until the stage is measured.
  return state.active && height > 0 && <LedgerCard key={starts} bottom={height - chromeTop + GAP} />;
}
