import { createContext, use } from 'react';
import type { AuroraController } from './auroraController';

interface AuroraShellContextValue {
  controller: AuroraController;
  screenWidth: number;
  screenHeight: number;
  reduceMotion: boolean;
  /** Puts the lights out for a moment. */
  cutLights: () => void;
}

export const AuroraShellContext = createContext<AuroraShellContextValue | null>(null);

export const useAuroraShellOptional = () => use(AuroraShellContext);

export function useAuroraShell() {
  const shell = useAuroraShellOptional();
  if (!shell) throw new Error('useAuroraShell must be used inside an AuroraShell');
  return shell;
}
