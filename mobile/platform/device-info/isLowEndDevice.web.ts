/** Some browsers tell the memory in gigabytes, rounded, and never more than 8. */
const { hardwareConcurrency, deviceMemory = 4 }: Navigator & { deviceMemory?: number } = navigator;

const answer = hardwareConcurrency < 2 || deviceMemory < 2;

/** Whether effects should be thinned out here. Never changes while the app runs. */
export const isLowEndDevice = () => answer;
