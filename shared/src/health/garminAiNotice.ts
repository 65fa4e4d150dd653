/** What has to stand with answers that draw on a watch's records. */
export const GARMIN_AI_NOTICE = 'Insights derived in part from Garmin device-sourced data.';
