export const deviceModel: string | undefined = 'Test device';
export const osVersion: string | undefined = undefined;
