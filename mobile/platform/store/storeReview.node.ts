import { REQUESTED, type StoreAnswer } from './storeAnswer';

export const isInAppReviewDisabledInRuntime = () => false;
export const requestStoreRating = (): Promise<StoreAnswer> => Promise.resolve(REQUESTED);
export const openStoreReviewPage = requestStoreRating;
