import { useEffect, useState } from 'react';
import { useCoachingSession } from '../data/useCoachingSession';
import { type CoachInviteRequest, subscribeCoachInvite } from '../links/coachInvites';
import { CoachInviteSheet } from './CoachInviteSheet';

/** Opens the invitation over whatever page asks for it. */
export function CoachInviteHost() {
  const { slug } = useCoachingSession();
  const [isOpen, setOpen] = useState(false);
  const [request, setRequest] = useState<CoachInviteRequest>({});
  useEffect(
    () =>
      subscribeCoachInvite((asked) => {
        setRequest(asked);
        setOpen(true);
      }),
    [],
  );
  return (
    <CoachInviteSheet visible={isOpen} onClose={() => setOpen(false)} slug={slug} email={request.email} />
  );
}
