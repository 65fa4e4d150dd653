import { createContext, use } from 'react';
import { useStorePart } from '#/hooks/useStorePart';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { HeardDemo } from './createHeardDemo';
import type { VoiceSession } from './voiceSession';

export const VoiceDemoContext = createContext<HeardDemo | null>(null);

/** The session that the stage plays. */
export function useVoiceDemo() {
  const { session, ...controls } = useVoiceControls();
  return { ...controls, ...useExternalStore(session) };
}

/** What the session is steered by, and its levels. The caller is never drawn again for them. */
export function useVoiceControls(): HeardDemo {
  const demo = use(VoiceDemoContext);
  if (!demo) throw new Error('useVoiceDemo must be used inside VoiceDemoStage');
  return demo;
}

/** A part of the session, for whatever need not be drawn again with each word. */
export const useVoicePart = <Part>(select: (session: VoiceSession) => Part): Part =>
  useStorePart(useVoiceControls().session, select);

export const useIsVoiceActive = () => useVoicePart(({ state }) => state.active);
