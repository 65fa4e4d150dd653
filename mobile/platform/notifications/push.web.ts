export const canReceivePushes: boolean = false;
export const isInSandboxApp = false;
export const isPhysicalDevice = true;
export const pushProjectId: string | undefined = undefined;

export const requestPushToken = (_projectId: string): Promise<string> =>
  Promise.reject(new Error('Browsers have no push token.'));
