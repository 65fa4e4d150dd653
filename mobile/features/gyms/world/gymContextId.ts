/** How a gym is called among the places in which somebody acts. */
export const gymContextId = (gymId: string) => `org-${gymId}`;
