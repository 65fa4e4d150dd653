import { StatRow, type StatRowProps } from '#/features/debug/kit/StatRow';

/** One of many figures below each other. */
export const Figure = (row: Omit<StatRowProps, 'look'>) => <StatRow {...row} look="capitals" />;
