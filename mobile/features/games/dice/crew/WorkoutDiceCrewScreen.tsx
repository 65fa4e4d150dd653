import { useLocalization } from '#/lib/localization/useLocalization';
import { DiceGameScreen } from '../DiceGameScreen';
import { CrewArena } from './CrewArena';

interface WorkoutDiceCrewScreenProps {
  /** The crew stands around the tray. */
  onReady: () => void;
  onLeaveCrew: () => void;
}

/** The dice among people who do along what they say. */
export function WorkoutDiceCrewScreen({ onReady, onLeaveCrew }: WorkoutDiceCrewScreenProps) {
  const { t } = useLocalization();
  return (
    <DiceGameScreen
      Board={CrewArena}
      onReady={onReady}
      switchButton={{ icon: 'person-outline', label: t('Roll alone'), onPress: onLeaveCrew }}
    />
  );
}
