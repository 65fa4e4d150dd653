import appleHealth from './apple-health.webp';
import healthConnect from './health-connect.webp';

export const HEALTH_LOGO = healthConnect;

/** The picture of the platform that an activity came from. */
export const healthLogoFor = (source: string | null | undefined): number =>
  source === 'HEALTHKIT' ? appleHealth : HEALTH_LOGO;
