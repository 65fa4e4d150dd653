import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { SecondTapShield } from '#/components/press/SecondTapShield';

/** A screen that others cover. The second of two taps on the way back would meet whatever lies below that button. */
export function Uncovered({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused();
  const [wasCovered, setWasCovered] = useState(false);
  if (!isInFront && !wasCovered) setWasCovered(true);
  return (
    <>
      {children}
      <SecondTapShield isNew={isInFront && wasCovered} />
    </>
  );
}
