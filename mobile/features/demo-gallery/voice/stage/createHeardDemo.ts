import { makeMutable } from 'react-native-reanimated';
import { silentLevels } from '#/features/voice/dock/Conversation';
import { pushLevel } from '#/features/voice/dock/levelRing';
import { createVoiceDemo } from './createVoiceDemo';
import type { VoiceScene } from './VoiceDemoState';

export type HeardDemo = ReturnType<typeof createHeardDemo>;

/** A session whose levels go to the drawings on the UI thread, without drawing a screen again. */
export function createHeardDemo(scene: VoiceScene) {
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
