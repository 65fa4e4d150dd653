import { LocationAccuracy } from 'expo-location';
import type { LocationOptions } from './locationOptions';

export const toPhoneOptions = ({ accuracy, distanceIntervalM, timeIntervalMs }: LocationOptions) => ({
  accuracy: accuracy === 'high' ? LocationAccuracy.High : LocationAccuracy.BestForNavigation,
  distanceInterval: distanceIntervalM,
  timeInterval: timeIntervalMs,
});
