let count = 0;

/** Counts a sheet, or a dialog, for as long as it covers the app. Returns the function that ends it. */
export function countSheet(): () => void {
  count += 1;
  return () => {
    count -= 1;
  };
}

export const isAnySheetOpen = () => count > 0;
