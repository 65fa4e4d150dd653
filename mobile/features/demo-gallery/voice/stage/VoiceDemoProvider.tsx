import { type ReactNode, useEffect, useState } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { silentLevels } from '#/features/voice/dock/Conversation';
import { pushLevel } from '#/features/voice/dock/levelRing';
import { createVoiceDemo } from './createVoiceDemo';
import { VoiceDemoContext } from './useVoiceDemo';
import type { VoiceScene } from './VoiceDemoState';

/** Owns the session of a scene. Another scene needs another provider: give it the scene as its key. */
export function VoiceDemoProvider({ scene, children }: { scene: VoiceScene; children: ReactNode }) {
  const [demo] = useState(() => createHeardDemo(scene));
  useEffect(() => demo.stop, [demo]);
  return <VoiceDemoContext value={demo}>{children}</VoiceDemoContext>;
}

export type HeardDemo = ReturnType<typeof createHeardDemo>;

/** The levels go to the drawings on the UI thread, without drawing a screen again. */
function createHeardDemo(scene: VoiceScene) {
  const levels = makeMutable(silentLevels());
  const level = makeMutable(0);
  const demo = createVoiceDemo(scene, {
    hear(heard) {
      levels.set(pushLevel(levels.get(), heard));
      level.set(heard);
    },
    silence() {
      levels.set(silentLevels());
      level.set(0);
    },
  });
  return { ...demo, levels, level };
}
