/** The order and sections in which a person sees the goals. */
export interface GoalLayout {
  goalLayoutId?: string;
  itemsJson?: string;
  updatedAt?: string;
}
