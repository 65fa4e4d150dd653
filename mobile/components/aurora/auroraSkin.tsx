import { type ReactNode, createContext, use } from 'react';

const AuroraSkinContext = createContext(false);

/** Turns the cards of its content into glass. */
export const AuroraSkinProvider = ({ children }: { children: ReactNode }) => (
  <AuroraSkinContext value>{children}</AuroraSkinContext>
);

export const useAuroraSkin = () => use(AuroraSkinContext);
