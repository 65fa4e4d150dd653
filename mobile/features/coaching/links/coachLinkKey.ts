export const COACH_LINK_KEY = 'pending-coach-link';
