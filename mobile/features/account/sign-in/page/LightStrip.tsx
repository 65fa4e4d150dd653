import { useState } from 'react';
import { View } from 'react-native';
import type { AuroraController } from '#/components/aurora/auroraController';
import type { LightPose } from '#/components/aurora/auroraPlans';
import { LightBar, LightBarHint } from '#/components/aurora/LightBar';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { NO_TAPS } from '#/utils/quickTaps';
import { recordLoginDebugTap } from './loginDebugTap';

interface LightStripProps {
  controller: AuroraController;
  themeHome: LightPose;
  screenWidth: number;
  screenHeight: number;
  onCutLights: () => void;
  /** Somebody tapped for the page's particulars. */
  onDebug: () => void;
}

/** Colours the app. */
export function LightStrip({ onDebug, ...bar }: LightStripProps) {
  const { t } = useLocalization();
  const { setColorTheme } = useMobileTheme();
  const [taps, setTaps] = useState(NO_TAPS);
  const press = (colorTheme: string) => {
    setColorTheme(colorTheme);
    const { state, shouldOpen } = recordLoginDebugTap(taps, colorTheme, Date.now());
    setTaps(state);
    if (shouldOpen) onDebug();
  };
  return (
    <View>
      <LightBar {...bar} onThemePress={press} />
      <LightBarHint text={t('Tap a light to recolour the app, or drag one out of the strip.')} />
    </View>
  );
}
