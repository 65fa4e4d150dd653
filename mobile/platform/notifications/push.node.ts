export const canReceivePushes: boolean = true;
export const isInSandboxApp = false;
export const isPhysicalDevice = true;
export const pushProjectId: string | undefined = 'test-project';

export const requestPushToken = async (projectId: string): Promise<string> => `token of ${projectId}`;
