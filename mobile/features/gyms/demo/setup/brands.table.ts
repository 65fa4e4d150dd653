import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { GymBrand } from './setupDraft';

/** A chain that doesn't exist, whose website fills in the answers. */
export const LANTERN: GymBrand = {
  domain: 'lantern-fitness.example',
  name: 'Lantern Fitness',
  city: 'Port Alder',
  primary: '#FACC15',
  accent: '#171717',
  wordmark: 'LANTERN',
  tagline: 'Always a light on.',
  tiers: [
    { id: 'glow', name: phrase('Glow'), priceUsd: 15, per: phrase('a month') },
    { id: 'bright', name: phrase('Bright'), priceUsd: 25, per: phrase('a month') },
  ],
  doors: ['Turnstiles', 'Studio'],
};
