import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootStackParams } from './rootStackParams';

/** What the calling screen was opened with. Name its route: `useRootRouteParams<'WorkoutDetail'>()`. */
export const useRootRouteParams = <Name extends keyof RootStackParams>(): RootStackParams[Name] =>
  useRoute<RouteProp<RootStackParams, Name>>().params as RootStackParams[Name];
