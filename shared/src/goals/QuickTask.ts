/** Something to do once. */
export interface QuickTask {
  quickTaskId?: string;
  title?: string;
  /** Calendar days, YYYY-MM-DD. */
  deadline?: string | null;
  createdAt?: string;
  /** ISO 8601 text, null while the task is open. */
  completedAt?: string | null;
  completedDay?: string | null;
  updatedAt?: string;
}

export const isTaskCompleted = ({ completedAt }: QuickTask) => Boolean(completedAt);
