import { phrase } from '@corvanta/shared/src/localization/phrase';
import { PEOPLE } from './people.table';

/** Through whose eyes people look around: the owner of three gyms, who trains in two of them. */
export const DEMO_ACCOUNT = {
  name: PEOPLE.robin,
  username: 'robin.calder',
  label: phrase('Personal Athlete'),
  staffOf: [
    { gymId: 'iron', role: 'OWNER' },
    { gymId: 'apex', role: 'OWNER' },
    { gymId: 'bigbox', role: 'OWNER' },
  ],
  memberships: [
    {
      gymId: 'iron',
      tierId: 'iron-unlimited',
      since: '2023-03-06',
      homeDoorId: 'iron-main',
      visits30d: 14,
      renews: '2026-11-06',
      card: 'Visa ending in 0424',
    },
    {
      gymId: 'apex',
      tierId: 'apex-unlimited',
      since: '2024-01-15',
      homeDoorId: 'apex-main',
      visits30d: 9,
      renews: '2026-11-15',
      card: 'Visa ending in 0424',
    },
  ],
  prs: [
    { lift: 'Back squat', lb: 385, date: '2026-09-30', gymId: 'iron' },
    { lift: 'Bench press', lb: 265, date: '2026-08-12', gymId: 'iron' },
    { lift: 'Deadlift', lb: 455, date: '2026-10-19', gymId: 'iron' },
  ],
  belt: {
    gymId: 'apex',
    belt: 'blue',
    stripes: 3,
    matHours: 212,
    nextStripeAt: 240,
    promotedOn: '2026-05-23',
    promotedById: 'rafael',
  },
} as const;
