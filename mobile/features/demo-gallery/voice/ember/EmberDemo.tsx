/*
 * Puts the ember microphone and its line of words into the shared voice demo stage.
 */
import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { EmberLine } from './EmberLine';
import { EmberMic } from './EmberMic';

export const EmberDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} renderMic={() => <EmberMic />} overlay={<EmberLine />} />
);
