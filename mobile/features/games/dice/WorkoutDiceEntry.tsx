import { WorkoutDiceScreen } from './WorkoutDiceScreen';

export const WorkoutDiceEntry = () => <WorkoutDiceScreen />;
