import type { OperationTable } from './operation.ts';

/** Squads, friends, leaderboards, the feed and its stories. */
export const socialOperations = {
  getAdminCustomFeedPosts: { call: 'GET /admin/feed-posts', takes: 'params' },
  getAdminCustomFeedPost: { call: 'GET /admin/feed-posts/{customFeedPostId}' },

  getCurrentUserBuddies: {
    call: 'GET /buddies',
    takes: 'params',
    answer: { type: 'PublicProfile[]', from: 'account/PublicProfile' },
  },
  getContactDiscovery: { call: 'GET /buddies/contact-discovery' },
  matchContacts: {
    call: 'POST /buddies/contact-discovery',
    takes: 'data',
    answer: { type: 'ContactMatches', from: 'people/friendSuggestions' },
  },
  removeContactDiscovery: { call: 'DELETE /buddies/contact-discovery' },
  getRecentBuddyViews: { call: 'GET /buddies/recent', takes: 'params' },
  recordBuddyView: { call: 'POST /buddies/recent/{creatorProfileId}' },
  getBuddySuggestions: {
    call: 'GET /buddies/suggestions',
    takes: 'params',
    answer: { type: 'BuddySuggestion[]', from: 'people/friendSuggestions' },
  },
  dismissBuddySuggestion: { call: 'DELETE /buddies/suggestions/{creatorProfileId}' },
  followCreatorProfile: { call: 'POST /buddies/{creatorProfileId}/follow' },
  unfollowCreatorProfile: { call: 'DELETE /buddies/{creatorProfileId}/follow' },
  removeFollower: { call: 'DELETE /buddies/followers/{creatorProfileId}' },
  getWorkoutNotifications: {
    call: 'GET /buddies/{creatorProfileId}/notifications',
    answer: { type: 'WorkoutBell', from: 'people/friendSuggestions' },
  },
  setWorkoutNotifications: { call: 'PUT /buddies/{creatorProfileId}/notifications', takes: 'data' },

  getCreatorProfileFollowers: {
    call: 'GET /creator-profiles/{creatorProfileId}/followers',
    takes: 'params',
    answer: { type: 'PublicProfile[]', from: 'account/PublicProfile' },
  },
  getCreatorProfileFollowing: {
    call: 'GET /creator-profiles/{creatorProfileId}/following',
    takes: 'params',
    answer: { type: 'PublicProfile[]', from: 'account/PublicProfile' },
  },

  getCreatorSquads: {
    call: 'GET /creator-squads',
    answer: { type: 'CreatorSquad[]', from: 'people/squads/CreatorSquad' },
  },
  createCreatorSquad: {
    call: 'POST /creator-squads',
    takes: 'data',
    once: true,
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  getPublicCreatorSquadBySlug: { call: 'GET /creator-squads/by-slug/{slug}' },
  getSharedCreatorSquad: {
    call: 'GET /creator-squads/shared/{shareCode}',
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  joinCreatorSquad: {
    call: 'POST /creator-squads/shared/{shareCode}/join',
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  getCreatorSquadWidgets: {
    call: 'GET /creator-squads/widgets',
    takes: 'params',
    answer: { type: 'SquadWidgetSnapshot[]', from: 'people/squads/squadWidget' },
  },
  getCreatorSquad: {
    call: 'GET /creator-squads/{squadId}',
    takes: 'params',
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  updateCreatorSquad: {
    call: 'PUT /creator-squads/{squadId}',
    takes: 'data',
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  getCreatorSquadGains: { call: 'GET /creator-squads/{squadId}/gains', takes: 'params' },
  addCreatorSquadItem: { call: 'POST /creator-squads/{squadId}/items', takes: 'data' },
  removeCreatorSquadItem: { call: 'DELETE /creator-squads/{squadId}/items/{creatorProfileId}', once: true },
  getPublicCreatorSquad: {
    call: 'GET /creator-squads/{squadId}/public',
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  getSquadSettings: {
    call: 'GET /creator-squads/{squadId}/settings',
    answer: { type: 'SquadSettings', from: 'people/squads/CreatorSquad' },
  },
  updateSquadSettings: {
    call: 'PUT /creator-squads/{squadId}/settings',
    takes: 'data',
    answer: { type: 'SquadSettings', from: 'people/squads/CreatorSquad' },
  },
  getCreatorSquadShareLink: {
    call: 'GET /creator-squads/{squadId}/share',
    answer: { type: 'SquadShareAnswer', from: 'people/squads/CreatorSquad' },
  },

  getFeedIndex: {
    call: 'GET /feed',
    takes: 'params',
    answer: { type: 'FeedItem[]', from: 'people/FeedItem' },
  },
  getFeedComment: { call: 'GET /feed/comments/{commentId}' },
  deleteFeedComment: { call: 'DELETE /feed/comments/{commentId}', once: true },
  generateVaviMagicImages: {
    call: 'POST /feed/magic-images',
    takes: 'data',
    once: true,
    answer: { type: 'MediaAsset[]', from: 'media/MediaAsset' },
  },
  getFeedStories: {
    call: 'GET /feed/stories',
    takes: 'params',
    answer: { type: 'StoryGroup[]', from: 'people/stories/storyGroups' },
  },
  getMyStoryArchive: {
    call: 'GET /feed/stories/archive',
    takes: 'params',
    answer: { type: 'StoryItem[]', from: 'people/stories/storyGroups' },
  },
  getStoryActivity: {
    call: 'GET /feed/stories/{feedItemId}/activity',
    answer: { type: 'StoryViewer[]', from: 'people/stories/storyGroups' },
  },
  setStoryHidden: { call: 'PUT /feed/stories/{feedItemId}/hidden', takes: 'data' },
  recordStoryView: { call: 'POST /feed/stories/{feedItemId}/view' },
  getFeedClaps: {
    call: 'GET /feed/{feedItemId}/claps',
    takes: 'params',
    answer: { type: 'FeedClap[]', from: 'reactions/Claps' },
  },
  getFeedComments: {
    call: 'GET /feed/{feedItemId}/comments',
    takes: 'params',
    answer: { type: 'FeedComment[]', from: 'reactions/FeedComment' },
  },
  createFeedComment: {
    call: 'POST /feed/{feedItemId}/comments',
    takes: 'data',
    once: true,
    answer: { type: 'FeedComment', from: 'reactions/FeedComment' },
  },
  getFeedCommentCount: {
    call: 'GET /feed/{feedItemId}/comments/count',
    answer: { type: 'CommentCount', from: 'reactions/FeedComment' },
  },

  clapFitnessActivity: {
    call: 'POST /fitness-activities/{fitnessActivityId}/clap',
    takes: 'data',
    answer: { type: 'Claps', from: 'reactions/Claps' },
  },

  getBuddyLeaderboard: {
    call: 'GET /leaderboard/buddies',
    takes: 'params',
    answer: { type: 'BuddyStanding[]', from: 'people/BuddyStanding' },
  },
  getSquadLeaderboard: {
    call: 'GET /leaderboard/squads',
    takes: 'params',
    answer: { type: 'SquadStanding[]', from: 'people/squads/CreatorSquad' },
  },

  getMyPartnerInvite: {
    call: 'GET /partner-invites/me',
    answer: { type: 'OwnInvite', from: 'people/friendSuggestions' },
  },
  getPartnerInvite: {
    call: 'GET /partner-invites/{code}',
    answer: { type: 'PublicProfile', from: 'account/PublicProfile' },
  },

  createUserPost: {
    call: 'POST /posts',
    takes: 'data',
    once: true,
    answer: { type: 'UserPost', from: 'people/userPosts' },
  },
  getUserPost: { call: 'GET /posts/{postId}', answer: { type: 'UserPost', from: 'people/userPosts' } },
  deleteUserPost: { call: 'DELETE /posts/{postId}', once: true },
  clapUserPost: {
    call: 'POST /posts/{userPostId}/clap',
    takes: 'data',
    answer: { type: 'Claps', from: 'reactions/Claps' },
  },
} satisfies OperationTable;
