/*
 * Wraps a control in a view and registers it with the surrounding tour under its step key.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { useTour, type Zone } from './tourContext';

interface TourZoneProps extends Omit<Zone, 'view'> {
  stepKey: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Marks what a step of the screen's tour points at. */
export function TourZone({ stepKey, name, description, demo, isTried, style, children }: TourZoneProps) {
  const view = useRef<ViewInstance>(null);
  const tour = useTour();
  // The function that `register` returns is the cleanup, so changed texts take the old zone back
  // before the new one goes in. Without a tour nothing happens.
  useEffect(
    () => tour?.register(stepKey, { view, name, description, demo, isTried }),
    [demo, description, isTried, name, stepKey, tour],
  );
  return (
    <View ref={view} collapsable={false} style={style}>
      {children}
    </View>
  );
}
