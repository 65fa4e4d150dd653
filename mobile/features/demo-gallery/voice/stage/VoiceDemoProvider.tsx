import { type ReactNode, useEffect, useState } from 'react';
import { createHeardDemo } from './createHeardDemo';
import { VoiceDemoContext } from './useVoiceDemo';
import type { VoiceScene } from './VoiceDemoState';

/** Owns the session of a scene. Another scene needs another provider: give it the scene as its key. */
export function VoiceDemoProvider({ scene, children }: { scene: VoiceScene; children: ReactNode }) {
  const [demo] = useState(() => createHeardDemo(scene));
  useEffect(() => demo.stop, [demo]);
  return <VoiceDemoContext value={demo}>{children}</VoiceDemoContext>;
}
