import { useEffect, useState } from 'react';
import { DEFAULT_COLOR_THEME, SECRET_THEMES } from '#/components/theme/themeCatalogue';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { completedWorkoutPlaces } from '#/features/training/completed-workout/completedWorkoutPlaces';
import { hiddenModes } from '#/features/training/workout-generator/hiddenModes';
import { FIESTA_SCRIPTS } from './fiesta/fiestaScripts.table';
import { SecretModeFiesta } from './fiesta/SecretModeFiesta';
import { getEasterEggModeFromGenerateResult, getRawEasterEggModeFromGenerateResult } from './generateAnswers';
import { SchwiftyLanguageBridge } from './SchwiftyLanguageBridge';
import { isSecretMode, type SecretMode, turnOnSecretMode, useSecretModes } from './secretModes';

/** Lets a secret word, described as a workout, open a hidden mode, and celebrates it. */
export function HiddenModesHost() {
  const [celebrated, setCelebrated] = useState<SecretMode | null>(null);
  useEffect(
    () =>
      hiddenModes.fill({
        readRawMode: getRawEasterEggModeFromGenerateResult,
        readMode: getEasterEggModeFromGenerateResult,
        activate: (mode) => {
          if (!isSecretMode(mode)) return;
          turnOnSecretMode(mode);
          setCelebrated(mode);
        },
      }),
    [],
  );
  useBorrowedThemes();
  const {
    secretModeEnabled: secret,
    tesmaraModeEnabled: tesmara,
    schwiftyModeEnabled: schwifty,
  } = useSecretModes();
  useEffect(
    () => completedWorkoutPlaces.fill({ hiddenModes: { secret, tesmara, schwifty } }),
    [schwifty, secret, tesmara],
  );
  return (
    <>
      <SchwiftyLanguageBridge />
      {celebrated && (
        <SecretModeFiesta script={FIESTA_SCRIPTS[celebrated]} onEnd={() => setCelebrated(null)} />
      )}
    </>
  );
}

/** A hidden theme goes with its mode, also when somebody signs in who never found it. */
function useBorrowedThemes() {
  const { colorTheme, setColorTheme } = useMobileTheme();
  const { hasLoaded, isOn } = useSecretModes();
  const mode = SECRET_THEMES.find(({ id }) => id === colorTheme)?.unlockedBy;
  const isBorrowed = hasLoaded && mode !== undefined && !isOn(mode);
  useEffect(() => {
    if (isBorrowed) setColorTheme(DEFAULT_COLOR_THEME);
  }, [isBorrowed, setColorTheme]);
}
