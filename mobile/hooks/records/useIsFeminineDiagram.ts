import { useAuth } from '#/lib/session/useAuth';
import { useUserGender } from './useUserGender';

/** Which of the two figures the person's body map shows. Their profile tells it where they said nothing else. */
export function useIsFeminineDiagram(): boolean {
  const gender = useUserGender();
  const { creatorProfile } = useAuth().authData?.userInfo ?? {};
  return gender === null ? creatorProfile?.isFeminine === true : gender !== 'Male';
}
