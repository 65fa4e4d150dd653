/** The person's inbox has got something, or lost it. The app reads it again. */
export interface NotificationsEvent {
  type: 'notifications';
}
