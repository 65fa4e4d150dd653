import { useLocalization } from '#/lib/localization/useLocalization';
import { DiceGameScreen } from '../DiceGameScreen';
import { CrewArena } from './CrewArena';

/** The dice among people who do along what they say. */
export function WorkoutDiceCrewScreen({ onLeaveCrew }: { onLeaveCrew: () => void }) {
  const { t } = useLocalization();
  return (
    <DiceGameScreen
      Board={CrewArena}
      switchButton={{ icon: 'person-outline', label: t('Roll alone'), onPress: onLeaveCrew }}
    />
  );
}
