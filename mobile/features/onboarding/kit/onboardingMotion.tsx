import { createContext, type ReactNode, use, useState } from 'react';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface OnboardingMotion {
  reducedMotion: boolean;
  /** The headings that were written once. Who comes back to one doesn't wait for it again. */
  written: Set<string>;
}

const MotionContext = createContext<OnboardingMotion | null>(null);

/** Lets the headings below share what has been written. */
export function OnboardingMotionProvider({ children }: { children: ReactNode }) {
  const reducedMotion = useReducedMotion();
  const [written] = useState(() => new Set<string>());
  return <MotionContext value={{ reducedMotion, written }}>{children}</MotionContext>;
}

export function useOnboardingMotion(): OnboardingMotion {
  const motion = use(MotionContext);
  if (!motion) throw new Error('useOnboardingMotion needs an <OnboardingMotionProvider> above it.');
  return motion;
}
