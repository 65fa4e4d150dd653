import { getCalendars } from 'expo-localization';

const readTimeZone = () => getCalendars()[0]?.timeZone;
const atStart = readTimeZone();

/** The engine's dates keep the time zone in which the app has begun, also after a flight. */
export const isInOldTimeZone = () => readTimeZone() !== atStart;
