/** Whether the device only tells the position while people see the app. */
export const isFollowedOnlyWhileShown: boolean = false;
