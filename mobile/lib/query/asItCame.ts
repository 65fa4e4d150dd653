/** For answers that only another question changes: they stay on screen until it has one. */
export const AS_IT_CAME = { revalidateOnFocus: false, shouldRetryOnError: false, keepPreviousData: true };
