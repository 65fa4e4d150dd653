import { discoverGoalInstances } from '@corvanta/shared/src/api/client/discoverGoalInstances.generated';
import { useOnReturn } from '#/hooks/useOnReturn';
import { discoverGoalInstancesQueryKey } from '#/lib/api/hooks/useDiscoverGoalInstances.generated';
import { usePages } from '#/lib/api/usePages';

const PAGE_SIZE = 20;

/** Other people's goals that take one more, as far as somebody has asked. The server tells those last that they keep already. */
export function useOpenGoals() {
  const {
    pages: { data, mutate },
    loadMore,
  } = usePages(
    (page) => discoverGoalInstancesQueryKey({ page, pageSize: PAGE_SIZE }),
    ([, query]) => discoverGoalInstances(query),
  );
  useOnReturn(mutate); // from where one was joined
  const goals = new Map(data?.flatMap((page) => page.data).map((goal) => [goal.goalInstanceId, goal]));
  const last = data?.at(-1);
  return {
    goals: [...goals.values()].filter(({ isMember }) => !isMember),
    loadMore: last?.pagination?.hasNext && !last.data.some(({ isMember }) => isMember) ? loadMore : undefined,
    refresh: () => void mutate(),
  };
}
