/*
 * Plays the stage with the string dock as its overlay, and passes on the dock's height plus a
 * small gap.
 */
import { spacing } from '#/components/type/tokens';
import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { STRUNG_HEIGHT, StrungDock } from './StrungDock';

export const StrungDockDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} overlay={<StrungDock />} overlayHeight={STRUNG_HEIGHT + spacing.sm} />
);
