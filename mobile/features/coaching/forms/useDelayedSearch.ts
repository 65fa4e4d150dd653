import { useState } from 'react';
import { useDebounce } from '#/hooks/useDebounce';

const TYPING_MS = 250;

/** What is typed into a search, and what is asked for once the typing has paused. */
export function useDelayedSearch() {
  const [typed, setTyped] = useState('');
  return { typed, setTyped, search: useDebounce(typed, TYPING_MS).trim() };
}
