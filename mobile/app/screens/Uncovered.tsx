import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, useState } from 'react';
import { SecondTapShield } from '#/components/press/SecondTapShield';

/** Whether somebody has seen the screens below `Uncovered`. A link may open another one above them first. */
export const WasInFrontContext = createContext(true);

/** Ignores the second tap of a double tap on the back button, which would land on the screen below. */
export function Uncovered({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused();
  const [wasInFront, setWasInFront] = useState(isInFront);
  const [wasCovered, setWasCovered] = useState(false);
  if (isInFront && !wasInFront) setWasInFront(true);
  if (!isInFront && !wasCovered) setWasCovered(true);
  return (
    <WasInFrontContext value={wasInFront}>
      {children}
      <SecondTapShield isNew={isInFront && wasCovered} />
    </WasInFrontContext>
  );
}
