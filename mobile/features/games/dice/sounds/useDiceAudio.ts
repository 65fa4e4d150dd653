import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { usePersistentState } from '#/lib/stores/usePersistentState';
import { announce } from '#/platform/accessibility/accessibility';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { DICE_DEFAULT_AUDIO, diceAudioMode, nextDiceAudioMode } from './diceAudioModes';
import { setDiceMusic, unloadDiceMusic } from './diceMusic';

/** What the person wants to hear, and the music while the screen wants it and the app shows. */
export function useDiceAudio(wantsMusic: boolean, onChange: () => void) {
  const { t } = useLocalization();
  const {
    value: id,
    setValue,
    hasLoaded,
  } = usePersistentState<string>('workoutDice.audio.v1', DICE_DEFAULT_AUDIO);
  const mode = diceAudioMode(id);
  const isWanted = wantsMusic && hasLoaded && mode.music;
  const latest = useLatest(isWanted);
  useEffect(() => setDiceMusic(isWanted && getAppPhase() === 'active'), [isWanted]);
  useEffect(() => {
    const stop = onAppPhaseChange((phase) =>
      setDiceMusic(latest.current && phase === 'active', phase !== 'active'),
    );
    return () => {
      stop();
      unloadDiceMusic();
    };
  }, [latest]);
  return {
    mode,
    cycle: () => {
      const next = nextDiceAudioMode(id);
      haptics.selection();
      setValue(next.id);
      onChange();
      announce(t(next.label));
    },
  };
}
