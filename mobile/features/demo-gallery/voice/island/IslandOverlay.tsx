/*
 * Mounts the island from the session's activity and the measured stage, and passes it the callback
 * for when it is back in its seat.
 */
import { useLingering } from '../stage/useLingering';
import { useIsVoiceActive } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import { IslandBody } from './IslandBody';
import { islandGeometry } from './islandGeometry';

export function IslandOverlay() {
  const [isOpen, onClosed] = useLingering(useIsVoiceActive());
  const geometry = islandGeometry(useVoiceDemoLayout());
  return isOpen && geometry && <IslandBody geometry={geometry} onClosed={onClosed} />;
}
