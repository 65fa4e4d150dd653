import type { ExplosionConfig } from '@corvanta/shared/src/utils/bursts/explosion';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { covered } from '#/platform/accessibility/covered';
import { PressTarget } from '../press/PressTarget';
import { useExplosion } from './EmojiExplosionProvider';

const LAB: Partial<ExplosionConfig> = {
  emojis: ['🧪', '✨'],
  maxCount: 7,
  emojiSize: 27,
  speed: [6, 13],
  spread: 1.2 * Math.PI,
  lifetime: 2200,
  hapticStyle: 'light',
};

interface SampleActionsBurstProps {
  /** The workout is made up: nobody can cheer or answer it. */
  enabled: boolean;
  children: ReactNode;
}

/** Lies around the buttons of a workout. Those of a sample only say that it is one. */
export function SampleActionsBurst({ enabled, children }: SampleActionsBurstProps) {
  const { t } = useLocalization();
  const { explode } = useExplosion();
  if (!enabled) return children;
  return (
    <PressTarget
      accessibilityLabel={t('Sample training log')}
      onPress={({ nativeEvent: { pageX, pageY } }) => explode({ ...LAB, origin: [pageX, pageY] })}
    >
      <View {...covered(true)} style={{ pointerEvents: 'none' }}>
        {children}
      </View>
    </PressTarget>
  );
}
