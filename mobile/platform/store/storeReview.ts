import { applicationId } from 'expo-application';
import { isAvailableAsync, requestReview } from 'expo-store-review';
import { isDevelopmentBuild } from '../app-info/appInfo';
import { openLink } from '../links/links';
import { REQUESTED, type StoreAnswer, UNAVAILABLE } from './storeAnswer';

/** Only an app that came from the store can be rated in it. */
export const isInAppReviewDisabledInRuntime = () => isDevelopmentBuild;

/** Asks for a rating over the app. The system decides whether it shows anything. */
export async function requestStoreRating(): Promise<StoreAnswer> {
  try {
    if (!(await isAvailableAsync())) return UNAVAILABLE;
    await requestReview();
    return REQUESTED;
  } catch {
    return UNAVAILABLE;
  }
}

/** Opens the app's page in the store, where a review can be written. */
export async function openStoreReviewPage(): Promise<StoreAnswer> {
  try {
    await openLink(`market://details?id=${applicationId}&showAllReviews=true`);
    return REQUESTED;
  } catch {
    return UNAVAILABLE;
  }
}
