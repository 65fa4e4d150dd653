export const hasNativeHeader: boolean = false;
