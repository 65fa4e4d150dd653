import type { CelebrationInfo } from '@corvanta/shared/src/training/streaks/CelebrationInfo';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { onBackButton, onBrowserBack } from '#/platform/back-button/backButton';
import { PressTarget } from '../press/PressTarget';
import type { CelebrationEntry } from './CelebrationEntry';

const LONGEST_MS = 12_000;

interface CelebrationOverlayHostProps {
  entry: CelebrationEntry;
  info: CelebrationInfo;
  /** Takes the celebration away. It may be called more than once, and must stay the same function. */
  onDone: () => void;
  /** Above the effect, and pressed as usual. */
  children?: ReactNode;
}

/** Plays one celebration over the screen that it stands in. The first tap only ends it. */
export function CelebrationOverlayHost({ entry, info, onDone, children }: CelebrationOverlayHostProps) {
  const { t } = useLocalization();
  const reducedMotion = useReducedMotion();
  const { headline } = info;
  useEffect(() => announce(headline), [headline]);
  useEffect(() => {
    const timer = setTimeout(onDone, LONGEST_MS);
    return () => clearTimeout(timer);
  }, [onDone]);
  useEffect(() => {
    const ends = [
      onBackButton(() => {
        onDone();
        return true;
      }),
      onBrowserBack(onDone),
      // Timers stand still while the app is away, and then all fire at once.
      onAppPhaseChange((phase) => phase !== 'active' && onDone()),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [onDone]);
  const Effect = entry.component;
  return (
    <View style={styles.host}>
      <PressTarget
        accessibilityLabel={t('Skip celebration')}
        haptic="none"
        onPress={onDone}
        style={StyleSheet.absoluteFill}
      />
      <View aria-hidden style={styles.effect}>
        {/* An effect reads once how much may move. */}
        <Effect key={String(reducedMotion)} info={info} onDone={onDone} reducedMotion={reducedMotion} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { ...StyleSheet.absoluteFill, zIndex: 30, overflow: 'hidden' },
  effect: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
