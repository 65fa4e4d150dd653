/** The person's inbox has got something, or lost it, or somebody invites them to a goal. The app reads both again. */
export interface NotificationsEvent {
  type: 'notifications';
}
