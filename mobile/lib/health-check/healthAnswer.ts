import { sitePageAddress } from '#/lib/site/sitePageAddress';

/** The server's answer about its own state. Other servers of ours write the names with a capital letter. */
export type HealthAnswer = Record<string, unknown>;

export const getMinimumAppVersion = (answer: HealthAnswer) => readText(answer, 'minimumAppVersion');

export const getAppUpdateUrl = (answer: HealthAnswer) =>
  readText(answer, 'appUpdateUrl') ?? sitePageAddress('/download');

/** The state of the server's exercise catalogue, passed on unchanged. The app's catalogue compares itself with it. */
export const getExerciseCacheMetadata = (answer: HealthAnswer) => readField(answer, 'exerciseCache');

function readText(answer: HealthAnswer, name: string): string | undefined {
  const value = readField(answer, name);
  return typeof value === 'string' && value ? value : undefined;
}

const readField = (answer: HealthAnswer, name: string) =>
  answer[name] ?? answer[name.charAt(0).toUpperCase() + name.slice(1)] ?? undefined;
