import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { SecondTapShield } from '#/components/press/SecondTapShield';

/** Ignores the second tap of a double tap on the back button, which would land on the screen below. */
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
