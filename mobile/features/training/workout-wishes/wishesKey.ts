/** Under this name, each person's wishes lie on the device. */
export const WISHES_KEY = 'cv-workout-wishes';
