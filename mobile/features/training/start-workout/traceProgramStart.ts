import { reporter } from '#/lib/reporting/reporter';

/** Names one start request in all its traces. */
export const newProgramStartTraceId = () => Math.random().toString(36).slice(2, 10);

/** Steps of a start, kept for the report in case a later one fails. */
export function traceProgramStart(message: string, data: Record<string, unknown>) {
  console.info('[ProgramStart]', message, { ...data });
  reporter.addBreadcrumb({ category: 'program-start', level: 'info', message, data });
}
