import { useAuth } from '#/lib/session/useAuth';
import { StoryArchive } from './StoryArchive';

/** The person's own past stories, anew for each person. */
export function StoryArchiveScreen() {
  const user = useAuth().authData?.userInfo;
  const creatorProfileId = user?.creatorProfileId ?? user?.creatorProfile?.creatorProfileId;
  return creatorProfileId && <StoryArchive key={creatorProfileId} creatorProfileId={creatorProfileId} />;
}
