import { createContext, use } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { HeardDemo } from './createHeardDemo';

export const VoiceDemoContext = createContext<HeardDemo | null>(null);

/** The session that the stage plays. `levels` and `level` reach drawings without drawing a screen again. */
export function useVoiceDemo() {
  const demo = use(VoiceDemoContext);
  if (!demo) throw new Error('useVoiceDemo must be used inside VoiceDemoStage');
  const { state, history, starts } = useExternalStore(demo.session);
  const { levels, level, start, stop, toggle, undo } = demo;
  return { state, history, starts, levels, level, start, stop, toggle, undo };
}
