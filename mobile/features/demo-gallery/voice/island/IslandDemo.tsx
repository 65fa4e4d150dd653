/*
 * Puts the island's seat and its overlay into the shared voice demo stage.
 */
import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { IslandOverlay } from './IslandOverlay';
import { IslandSeat } from './IslandSeat';

export const IslandDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} renderMic={() => <IslandSeat />} overlay={<IslandOverlay />} />
);
