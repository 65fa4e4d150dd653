import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { VoiceDemoProductionDock } from './VoiceDemoProductionDock';

/** What people have today, to compare the others with. */
export const CurrentDockDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} overlay={<VoiceDemoProductionDock />} overlayHeight={76} />
);
