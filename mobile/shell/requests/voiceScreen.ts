import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** What the voice assistant is told of the screen in front. */
export interface VoiceScreen {
  /** How far above the bottom edge the screen's own controls end. */
  dockBottom?: number | undefined;
}

type Describe = () => VoiceScreen;

const current = createExternalStore<{ describe: Describe } | null>({ initialValue: null });

/** The screen in front, for the voice assistant. It hears of every change. */
export const voiceScreen = {
  describe: () => current.getSnapshot()?.describe(),
  subscribe: current.subscribe,
};

/** Makes this screen the current one. Returns a function that undoes it. */
export function registerVoiceScreen(describe: Describe): () => void {
  const screen = { describe };
  current.set(screen);
  return () => void current.update((shown) => (shown?.describe === describe ? null : shown));
}

/** Says that the current screen's description has changed. */
export const voiceScreenChanged = () => void current.update((shown) => shown && { ...shown });

/** Tells the voice assistant of the calling screen while it is in front. */
export function useVoiceScreen(screen: VoiceScreen, isEnabled = true) {
  const latest = useLatest(screen);
  const isActive = useIsFocused() && isEnabled;
  useEffect(() => (isActive ? registerVoiceScreen(() => latest.current) : undefined), [isActive, latest]);
  const { dockBottom } = screen;
  useEffect(() => {
    if (isActive) voiceScreenChanged();
  }, [dockBottom, isActive]);
}
