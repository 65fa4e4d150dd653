import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** A fact that the phone doesn't report is left out. */
export type NetworkReport = {
  isConnected?: boolean | undefined;
  isInternetReachable?: boolean | undefined;
};

export const getNetworkReport = (): Promise<NetworkReport> => getNetworkStateAsync();

/** Returns the function that stops listening. */
export function onNetworkReport(listener: (report: NetworkReport) => void): () => void {
  const subscription = addNetworkStateListener(listener);
  return () => subscription.remove();
}
