/** Something has changed in a gym that concerns the person: a visit, a booking, a class. The app reads the gym again. */
export interface GymEvent {
  type: 'gym';
  orgId: string;
}
