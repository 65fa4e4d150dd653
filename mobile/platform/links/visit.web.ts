const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];

export const isFreshVisit = visit?.type === 'navigate';

export const openedPath = location.pathname;
