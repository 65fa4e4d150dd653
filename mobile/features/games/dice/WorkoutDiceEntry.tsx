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
  /** The choice is kept once the crew has come. Some devices can't show it. */
  const [isJoining, setJoining] = useState(false);
  if (!hasLoaded) return <View style={styles.screen} />;
  if ((isWithCrew || isJoining) && !isWeak) {
    const leave = () => {
      setJoining(false);
      setValue(false);
    };
    return <CrewScreen onReady={() => setValue(true)} onLeaveCrew={leave} />;
  }
  return <WorkoutDiceScreen onJoinCrew={isWeak ? undefined : () => setJoining(true)} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
