/** Trademarks are written as their owner wants them. */
export const GARMIN_CONNECT_NAME = 'Garmin Connect™';
export const BODY_BATTERY_NAME = 'Body Battery™';

/** How data of its devices is credited. */
export const GARMIN_CREDIT = 'Garmin';

/** Its id among the providers of wearables. */
export const GARMIN_PROVIDER_ID = 'garmin';
