/*
 * Lists two screens about training with others as read-only gallery entries. They share one group
 * string but take separate accents, so inviting and following keep their own colours. The
 * components are stored as references, and nothing is rendered here.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { ACCENT_FRIENDS, ACCENT_INVITE } from './friends/accents';
import { FriendsAlreadyHereDemo } from './friends/FriendsAlreadyHereDemo';
import { GymBuddyInviteDemo } from './friends/GymBuddyInviteDemo';

const group = 'Finding your people';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a08-gym-buddy-invite',
    title: 'Gym buddy invite',
    subtitle: 'Invite someone to train with you',
    icon: 'person-add-outline',
    accent: ACCENT_INVITE,
    group,
    component: GymBuddyInviteDemo,
  },
  {
    id: 'a08-friends-already-here',
    title: 'Friends already here',
    subtitle: 'Preview finding and following friends',
    icon: 'people-outline',
    accent: ACCENT_FRIENDS,
    group,
    component: FriendsAlreadyHereDemo,
  },
];
