/** Whether the store took a request. What the person does there, it never tells. */
export interface StoreAnswer {
  status: 'requested' | 'unavailable';
}

export const REQUESTED: StoreAnswer = { status: 'requested' };
export const UNAVAILABLE: StoreAnswer = { status: 'unavailable' };
