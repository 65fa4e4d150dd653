interface RefreshFeedback {
  selection: () => void;
  success: () => void;
}

/** A refresh handler that is felt at its start and end, and that ignores a second pull while it runs. */
export function createHapticRefresh(feedback: RefreshFeedback) {
  let isRunning = false;
  return async (refresh: () => unknown, notifyOnComplete = true) => {
    if (isRunning) return;
    isRunning = true;
    feedback.selection();
    try {
      await refresh();
      if (notifyOnComplete) feedback.success();
    } finally {
      isRunning = false;
    }
  };
}
