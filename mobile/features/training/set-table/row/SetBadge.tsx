import { getSetTypeColor, getSetTypeLabel } from '@corvanta/shared/src/training/workout/sets/setTypeBadge';
import { readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import { progressionTargetRpe } from '@corvanta/shared/src/training/progression/progressionSets';
import { StyleSheet } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useSetMeasurement } from '#/features/training/active-workout/WorkoutEntries';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getOutcomeColor } from '../outcomeColor';
import { SetIndicator } from '../SetIndicator';
import type { CardFacts, SetRowFacts } from '../setRowFacts';
import { TouchTarget } from '../TouchTarget';

interface SetBadgeProps {
  card: CardFacts;
  setNumber: number;
  name: string;
  facts: SetRowFacts;
  onPress: ((setNumber: number) => void) | undefined;
}

/** The badge at the start of a row; a tap changes what kind of set it is. */
export function SetBadge({ card, setNumber, name, facts, onPress }: SetBadgeProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const effort = useSetMeasurement(card.entryKey, setNumber, 'RPE');
  const label = getSetTypeLabel(facts.setType);
  return (
    <TouchTarget
      accessibilityLabel={t('{set}, change its kind', { set: name })}
      haptic="selection"
      hitSlop={{ top: 8, bottom: 8, left: 8, right: 2 }}
      onPress={onPress && (() => onPress(setNumber))}
      style={styles.badge}
    >
      <SetIndicator
        label={label && t(label)}
        color={label ? getSetTypeColor(facts.setType, colors) : colors.textSecondary}
        setNumber={facts.displaySetNumber}
        setType={facts.setType}
        rpeValue={readNumber(effort?.measurementValue)}
        rpePlaceholder={progressionTargetRpe(effort?.measurementPlaceholder)}
        isDropSub={facts.isDropSub}
        isDone={facts.isCompleted}
        outcomeColor={getOutcomeColor(facts.outcome, colors)}
      />
    </TouchTarget>
  );
}

const styles = StyleSheet.create({ badge: { width: 36, alignItems: 'center', justifyContent: 'center' } });
