import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { usePersistentState } from '#/lib/stores/usePersistentState';
import { isLowEndDevice } from '#/platform/device-info/isLowEndDevice';
import { WorkoutDiceScreen } from './WorkoutDiceScreen';

const CrewScreen = createLazyPart(
  async () => (await import('./crew/WorkoutDiceCrewScreen')).WorkoutDiceCrewScreen,
  () => <ComingPart />,
);

/** The dice as they were played last: alone, or with the crew. */
export function WorkoutDiceEntry() {
  const { value: isWithCrew, setValue, hasLoaded } = usePersistentState('workoutDice.crew.v1', false);
  const [isWeak] = useState(isLowEndDevice);
  if (!hasLoaded) return <View style={styles.screen} />;
  if (isWithCrew && !isWeak) return <CrewScreen onLeaveCrew={() => setValue(false)} />;
  return <WorkoutDiceScreen onJoinCrew={isWeak ? undefined : () => setValue(true)} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
