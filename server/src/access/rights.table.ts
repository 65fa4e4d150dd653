import type { Relation } from './relations.table.ts';

/**
 * - see: what its owner shows to this relation, without what only the owner knows
 * - read: everything, private notes included
 * - write: changes it, too
 */
export type Right = 'see' | 'read' | 'write';

/** Who may do what with people's records. What isn't listed is closed. */
export const rights = {
  activities: {
    self: 'write',
    // Also those that the feed doesn't show, as for workouts.
    coach: 'see',
    everybody: 'see',
  },
  /** A conversation belongs to its members alone, whoever began it. */
  chats: {
    chatMember: 'write',
  },
  /** The pictures of people's own bodies on the muscle map. */
  bodyMap: {
    self: 'write',
    friend: 'read',
  },
  bodyMapOfTheYoung: {
    self: 'write',
  },
  bodyScans: {
    self: 'write',
  },
  /** What a coach keeps: clients, forms, invitations. */
  coachingAccount: {
    self: 'write',
  },
  /** What a coach sees and plans of a client, by the operations of coaching alone: they share less than there is. */
  coachedClient: {
    coach: 'write',
  },
  diary: {
    self: 'write',
  },
  /** Whoever owns what a comment stands under may take it away, too. */
  comments: {
    self: 'write',
  },
  dietaryProfile: {
    self: 'write',
  },
  /** Those that people have made, by the codes that stand in their workouts. Nobody else finds them. */
  exercises: {
    self: 'write',
    client: 'read',
    coach: 'read',
    friend: 'read',
  },
  drops: {
    self: 'write',
    closeFriend: 'see',
    friend: 'see',
    follower: 'see',
  },
  /** What people note beside the exercises of a workout that they have done: how a machine is set, and what hurts. */
  exerciseNotes: {
    self: 'write',
    coach: 'read',
  },
  goals: {
    self: 'write',
    goalMember: 'read',
    goalGuest: 'read',
    follower: 'see',
    everybody: 'see',
  },
  mealPlans: {
    self: 'write',
  },
  mediaAssets: {
    self: 'write',
  },
  nutritionTargets: {
    self: 'write',
  },
  pantry: {
    self: 'write',
  },
  posts: {
    self: 'write',
    squadMember: 'see',
    everybody: 'see',
  },
  /** Who may not read them doesn't see the ways that lead through them. */
  privacyZones: {
    self: 'write',
  },
  programs: {
    self: 'write',
    programReader: 'read',
    everybody: 'see',
  },
  /** Writing them anew in the editor, for which a draft is opened as well. */
  programEdits: {
    self: 'write',
    administrator: 'write',
  },
  recipes: {
    self: 'write',
    everybody: 'see',
  },
  routes: {
    self: 'write',
    everybody: 'see',
  },
  segments: {
    self: 'write',
    everybody: 'see',
  },
  shoppingLists: {
    self: 'write',
  },
  /** Its record. Posts, chat and boards are for those who may read it. */
  squads: {
    squadAdmin: 'write',
    squadMember: 'read',
    everybody: 'see',
  },
  /** Where people under age run and ride. */
  waysOfTheYoung: {
    self: 'write',
    friend: 'read',
  },
  weightLog: {
    self: 'write',
  },
  workouts: {
    self: 'write',
    // Finished ones, also those that their feed doesn't show.
    coach: 'see',
    everybody: 'see',
  },
} as const satisfies Record<string, Partial<Record<Relation, Right>>>;

export type Subject = keyof typeof rights;
