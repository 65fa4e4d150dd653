import { type Action, addListener, initial, setItems } from 'expo-quick-actions';
import type { QuickAction } from './quickAction';

export const setQuickActions = (actions: readonly QuickAction[]): Promise<void> => setItems([...actions]);

let opening = initial;

/** Reports the action that started the app, then each later one. Returns a function that stops it. */
export function onQuickAction(listener: (id: string) => void): () => void {
  const take = ({ id }: Action) => listener(id);
  if (opening) take(opening);
  opening = undefined;
  const subscription = addListener(take);
  return () => subscription.remove();
}
