import { REQUESTED, type StoreAnswer, UNAVAILABLE } from './storeAnswer';

const SETTING = 'corvanta-simulated-store';

const isSimulated = () => localStorage.getItem(SETTING) === 'on';
const ask = (): Promise<StoreAnswer> => Promise.resolve(isSimulated() ? REQUESTED : UNAVAILABLE);

/** A page in a browser came from no store. */
export const isInAppReviewDisabledInRuntime = () => !isSimulated();
export const requestStoreRating = ask;
export const openStoreReviewPage = ask;
