import type { ScreenRoutes } from '../screens/route';

export const peopleScreens = {
  CreatorProfile: {
    path: 'creator/:creatorProfileId',
    load: async () => (await import('#/features/people/profile/CreatorProfileScreen')).CreatorProfileScreen,
  },
  Connections: {
    path: 'creator/:creatorProfileId/:side',
    load: async () => (await import('#/features/people/friends/ConnectionsScreen')).ConnectionsScreen,
  },
  EditProfile: {
    path: 'profile/edit',
    load: async () => (await import('#/features/people/profile-editor/EditProfileScreen')).EditProfileScreen,
  },
  ManageProfileLinks: {
    path: 'profile/links',
    load: async () =>
      (await import('#/features/people/profile-links/manager/ManageProfileLinksScreen'))
        .ManageProfileLinksScreen,
  },
  ProfileContentPage: {
    path: 'pages/:linkId',
    load: async () =>
      (await import('#/features/people/profile-links/ProfileContentPageScreen')).ProfileContentPageScreen,
  },
  FindFriends: {
    path: 'find-friends',
    load: async () => (await import('#/features/people/friends/FindFriendsScreen')).FindFriendsScreen,
  },
  PostComposer: {
    path: 'new-post',
    load: async () => (await import('#/features/people/post-composer/PostComposerScreen')).PostComposerScreen,
  },
  Squad: {
    path: 'squad/:squadId',
    load: async () => (await import('#/features/people/squads/SquadScreen')).SquadScreen,
  },
  SharedSquad: {
    path: 'squads/:shareCode',
    load: async () => (await import('#/features/people/squads/SharedSquadScreen')).SharedSquadScreen,
  },
  SquadEditor: {
    path: 'squad-editor',
    load: async () => (await import('#/features/people/squads/SquadEditorScreen')).SquadEditorScreen,
  },
  UserPost: {
    path: 'post/:userPostId',
    load: async () => (await import('#/features/people/shared-post/UserPostScreen')).UserPostScreen,
  },
  StoryArchive: {
    path: 'story-archive',
    load: async () =>
      (await import('#/features/people/stories/archive/StoryArchiveScreen')).StoryArchiveScreen,
  },
  Invitation: {
    path: 'invite/:inviteCode',
    load: async () => (await import('#/features/people/invitation/InvitationScreen')).InvitationScreen,
  },
} satisfies ScreenRoutes;
