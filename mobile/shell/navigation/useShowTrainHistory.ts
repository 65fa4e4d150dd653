import { setTrainSection } from './trainSection';
import { useRootStackNavigation } from './useRootStackNavigation';

/** Leaves everything above the main tabs, for the list of past workouts. Nothing stays to go back to. */
export function useShowTrainHistory() {
  const navigation = useRootStackNavigation();
  return () => {
    setTrainSection('history');
    navigation.popTo('MainTabs', { screen: 'WorkoutTab' });
  };
}
