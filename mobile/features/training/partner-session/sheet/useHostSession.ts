import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { partnerSessionState, partnerStore } from '../partnerSessionState';
import { createSession, leaveSession } from '../sessionEngine';
import { useStorePartners } from '../storeHooks';
import { mintSessionCode } from './sessionCodes';

const NEW_CODE_MS = 30_000;

/** Hosts the open workout while `isHosting`, with a code that changes now and then. */
export function useHostSession(isHosting: boolean) {
  const [code, setCode] = useState<string | null>(null);
  const [unreachable, setUnreachable] = useState(false);
  const partners = useStorePartners(partnerStore).filter(({ status }) => status !== 'left');
  const hasPartners = useLatest(partners.length > 0);
  const isReleased = useRef(false);
  const stop = useRef(() => {});

  useEffect(() => {
    if (!isHosting) return undefined;
    isReleased.current = false;
    let isOver = false;
    let ownId: string | undefined;
    let timer: ReturnType<typeof setInterval> | undefined;
    const endMinting = () => {
      isOver = true;
      clearInterval(timer);
      setCode(null);
      setUnreachable(false);
    };
    /** Nobody has come, and nobody was invited. */
    const leaveUnused = () => {
      const { session } = partnerSessionState.getSnapshot();
      if (ownId && session?.sessionId === ownId && !isReleased.current && !hasPartners.current)
        leaveSession();
    };
    const mint = (sessionId: string) =>
      mintSessionCode(sessionId).then(
        (answer) => {
          if (isOver) return;
          setCode(answer.code ?? null);
          setUnreachable(false);
        },
        () => {
          if (!isOver) setUnreachable(true);
        },
      );
    const host = async () => {
      const { session, standbySessionId } = partnerSessionState.getSnapshot();
      const known = session?.role === 'creator' ? session.sessionId : standbySessionId;
      ownId = known ? undefined : await createSession();
      const sessionId = known ?? ownId;
      if (!sessionId) return;
      if (isOver) return leaveUnused(); // the sheet was closed meanwhile
      void mint(sessionId);
      timer = setInterval(() => void mint(sessionId), NEW_CODE_MS);
    };
    stop.current = endMinting;
    void host();
    return () => {
      endMinting();
      leaveUnused();
    };
  }, [hasPartners, isHosting]);

  /** Keeps the session after the hosting: somebody may come later. */
  const release = useCallback(() => {
    isReleased.current = true;
    stop.current();
  }, []);
  return { code, unreachable, partners, release };
}
