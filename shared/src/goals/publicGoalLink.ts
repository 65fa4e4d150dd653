import { type Phrase, phrase } from '../localization/phrase.ts';
import type { GoalInstance } from './GoalInstance.ts';

interface Viewer {
  creatorProfileId?: string | null;
  username?: string | null;
}

/** The goal's page on the web, under its owner's name where that is known. */
export function buildPublicGoalUrl(
  goal: Pick<GoalInstance, 'goalInstanceId' | 'ownerCreatorProfileId' | 'ownerProfile'>,
  viewer: Viewer | undefined,
  origin: string,
): string | null {
  const id = goal.goalInstanceId.trim();
  if (!id) return null;
  const isOwn = Boolean(viewer?.creatorProfileId) && viewer?.creatorProfileId === goal.ownerCreatorProfileId;
  const handle = goal.ownerProfile?.userName?.trim() || (isOwn && viewer?.username?.trim()) || '';
  return [origin, 'g', ...[handle, id].filter(Boolean).map(encodeURIComponent)].join('/');
}

export const buildGoalShareMessage = (goal: string, link: string): Phrase =>
  phrase('Track this goal with me: {goal}\n\n{link}', { goal, link });
