export type NetworkReport = {
  isConnected?: boolean | undefined;
  isInternetReachable?: boolean | undefined;
};

let firstRead: () => Promise<NetworkReport> = () => Promise.resolve({ isConnected: true });
const listeners = new Set<(report: NetworkReport) => void>();

export const getNetworkReport = (): Promise<NetworkReport> => firstRead();

export function onNetworkReport(listener: (report: NetworkReport) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For tests: what the phone answers when it is asked. */
export function answerNetworkReads(read: () => Promise<NetworkReport>) {
  firstRead = read;
}

/** For tests: a change that the phone announces by itself. */
export function announceNetwork(report: NetworkReport) {
  for (const listener of listeners) listener(report);
}
