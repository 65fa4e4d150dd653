import type { WebSocket } from '@fastify/websocket';
import type { LiveEvent, LiveRequest } from '@corvanta/shared/src/LiveEvent';

/** The connected devices of all people. */
export interface Live {
  /** Tells all connected devices of a person. Whoever isn't connected asks when they are back. */
  tell: (userId: string, event: LiveEvent) => void;
  /** Registers who deals with an event that devices send. Its fields are unchecked; the person is who sent it. */
  hear: (type: LiveRequest['type'], listener: Hearing) => void;
  isConnected: (userId: string) => boolean;
  /** Calls the listener when somebody's first device connects and when their last one is gone. */
  onPresence: (listener: (userId: string, isConnected: boolean) => void) => void;
  /** Ends the connections that were made in a session, or all of a person. */
  end: (which: { sessionId: string } | { userId: string }) => void;
  /** Has another connection of a person end with theirs. */
  endAlso: (socket: WebSocket, caller: { sessionId: string | null; userId: string }) => void;
}

export type Hearing = (userId: string, event: Record<string, unknown>) => void;
