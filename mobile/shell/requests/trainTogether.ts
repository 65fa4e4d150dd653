import { createRequests } from '#/lib/stores/createRequests';

export interface TrainTogetherRequest {
  /** "join" for those who look for somebody else's workout. */
  mode?: 'choose' | 'join';
  /** A code that came with a link. */
  code?: string;
}

/** Asks for the sheet in which people invite others to their workout, and join theirs. */
export const trainTogetherRequests = createRequests<TrainTogetherRequest>();
