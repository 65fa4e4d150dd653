import { ActivityHistory } from './ActivityHistory';
import { useHistory } from './useHistory';
import { useOpenHistoryEntry } from './useOpenHistoryEntry';

/** The history in a column of its own. Each entry opens its screen. */
export const HistorySection = () => <ActivityHistory history={useHistory()} onOpen={useOpenHistoryEntry()} />;
