import { useWindowDimensions } from 'react-native';
import { toCardMetrics } from './cardMetrics';

export function useCardMetrics() {
  const { width, height } = useWindowDimensions();
  return toCardMetrics(width, height);
}
