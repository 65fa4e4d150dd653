import { useLocalization } from '#/lib/localization/useLocalization';
import { DiceGameScreen } from './DiceGameScreen';
import { DiceTray } from './tray/DiceTray';

/** The dice on a tray. Devices that can't show the crew have no way to it. */
export function WorkoutDiceScreen({ onJoinCrew }: { onJoinCrew: (() => void) | undefined }) {
  const { t } = useLocalization();
  return (
    <DiceGameScreen
      Board={DiceTray}
      switchButton={
        onJoinCrew && { icon: 'people-outline', label: t('Roll with the crew'), onPress: onJoinCrew }
      }
    />
  );
}
