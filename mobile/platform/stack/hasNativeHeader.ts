/** Whether a screen can ask for the header that the phone's system draws. */
export const hasNativeHeader: boolean = true;
