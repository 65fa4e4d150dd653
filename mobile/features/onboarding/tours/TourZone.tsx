import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { useTour } from './tourContext';

interface TourZoneProps {
  stepKey: string;
  name: string;
  description: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Marks what a step of the screen's tour points at. */
export function TourZone({ stepKey, name, description, style, children }: TourZoneProps) {
  const view = useRef<ViewInstance>(null);
  const tour = useTour();
  useEffect(() => tour?.register(stepKey, { view, name, description }), [description, name, stepKey, tour]);
  return (
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  );
}
