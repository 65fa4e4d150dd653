import type { PublicProfile } from '../../account/PublicProfile.ts';
import type { DiscoverContentItem } from './DiscoverFeed.ts';

/** What Discover finds for some words. */
export interface DiscoverSearchResults {
  creators?: PublicProfile[];
  programs?: DiscoverContentItem[];
  workouts?: DiscoverContentItem[];
  recipes?: DiscoverContentItem[];
}
