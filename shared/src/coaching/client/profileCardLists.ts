import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import type { ClientBreakdown, ClientListKey } from './clientBreakdown.ts';

/** What may harm somebody comes first. */
export const PROFILE_LIST_ORDER: readonly ClientListKey[] = [
  'injuries',
  'allergens',
  'avoidFoods',
  'diet',
  'fitnessGoals',
];

/** What a client has told, and what they haven't. */
export function profileCardLists(
  { lists }: Pick<ClientBreakdown, 'lists'>,
  { weightHistory }: { weightHistory: readonly unknown[] },
  t: Translate,
): { shared: ClientBreakdown['lists']; notSharedLine: Phrase | null } {
  const missing = [
    ...(weightHistory.length === 0 ? [t('weigh-ins')] : []),
    ...lists.filter(({ items }) => items.length === 0).map(({ label }) => t(label).toLowerCase()),
  ];
  return {
    shared: PROFILE_LIST_ORDER.flatMap((key) =>
      lists.filter((list) => list.key === key && list.items.length > 0),
    ),
    notSharedLine: missing.length > 0 ? phrase('Not shared: {list}.', { list: missing.join(', ') }) : null,
  };
}
