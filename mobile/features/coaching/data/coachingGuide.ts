import { phrase } from '@corvanta/shared/src/localization/phrase';
import { sitePageAddress } from '#/lib/site/sitePageAddress';

/** The headings of the guide, `content/site/coaching.md`, as its links name them. */
export type CoachingGuideTopic = 'inviting' | 'contacts' | 'library' | 'time-off' | 'what-you-see';

export const COACHING_GUIDE_TITLE = phrase('Coaching guide');

export const coachingGuideLink = (topic: CoachingGuideTopic) => `${sitePageAddress('/coaching')}#${topic}`;
