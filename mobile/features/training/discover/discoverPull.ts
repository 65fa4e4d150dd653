import { createListeners } from '@corvanta/shared/src/utils/createListeners';

/** Whether the picks are pulled open on the Train tab. */
let isOpen = false;
const closeRequests = createListeners();

export const isDiscoverPullOpen = () => isOpen;

export const setDiscoverPullOpen = (next: boolean) => {
  isOpen = next;
};

export const requestDiscoverPullClose = () => void closeRequests.tell();
export const subscribeDiscoverPullClose = closeRequests.add;
