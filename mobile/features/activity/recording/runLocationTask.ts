/** The phone hands over positions under this name. */
export const RUN_LOCATION_TASK = 'cv-run-location';
