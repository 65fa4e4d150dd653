import { createListeners } from '@corvanta/shared/src/utils/createListeners';

export type NetworkReport = {
  isConnected?: boolean | undefined;
  isInternetReachable?: boolean | undefined;
};

let firstRead: () => Promise<NetworkReport> = () => Promise.resolve({ isConnected: true });
const reports = createListeners<[report: NetworkReport]>();

export const getNetworkReport = (): Promise<NetworkReport> => firstRead();

export const onNetworkReport = reports.add;

/** For tests: what the phone answers when it is asked. */
export function answerNetworkReads(read: () => Promise<NetworkReport>) {
  firstRead = read;
}

/** For tests: a change that the phone announces by itself. */
export const announceNetwork = (report: NetworkReport) => void reports.tell(report);
