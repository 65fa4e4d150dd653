import {
  type MergedScan,
  mergeScanResults,
  type ReviewItem,
  toPantryItems,
  toReviewItem,
} from '@corvanta/shared/src/food/meals/mergeScanResults';
import { useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useSWRConfig } from 'swr';
import { getPantryQueryKey } from '#/lib/api/hooks/useGetPantry.generated';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedImage } from '#/platform/images/pickedImage';
import { scanImagePayload } from '../../food-scan/scanImagePayload';
import { analyzePantryPhoto, applyPantryScanItems } from '../pantryStore';

const isAnswered = <Value>(result: PromiseSettledResult<Value>) => result.status === 'fulfilled';

/** Has photos of a kitchen read, and what they show checked and stored. */
export function usePantryScan() {
  const { t } = useLocalization();
  const { mutate } = useSWRConfig();
  const [isReading, setReading] = useState(false);
  const { guard, isBusy: isApplying } = useSubmitGuard();
  const [scan, setScan] = useState<MergedScan | null>(null);
  const [items, setItems] = useState<readonly ReviewItem[]>([]);
  const [error, setError] = useState<string | null>(null);

  const readPhoto = async (photo: PickedImage, userHint: string | null) => {
    const { uri, mimeType } = photo;
    const image = await scanImagePayload({ uri, ...(mimeType && { mimeType }) });
    const result = await analyzePantryPhoto({ ...image, userHint });
    if (!result) throw new Error(t('No scan result was returned.'));
    return result;
  };

  const analyze = async (photos: readonly PickedImage[], hint: string) => {
    if (photos.length === 0 || isReading) return;
    setReading(true);
    setError(null);
    try {
      const results = await Promise.allSettled(photos.map((photo) => readPhoto(photo, hint.trim() || null)));
      const answered = results.filter(isAnswered).map(({ value }) => value);
      const failed = results.find((result) => result.status === 'rejected');
      if (failed && answered.length === 0) throw failed.reason;
      const merged = mergeScanResults(answered, results.length - answered.length);
      setScan(merged);
      setItems(merged.items.map(toReviewItem));
    } catch (failure) {
      setError(getErrorMessage(failure, t('Could not scan those photos.')));
    } finally {
      setReading(false);
    }
  };

  /** Resolves to what has changed, or to null when nothing was to be stored. */
  const apply = () =>
    guard(async () => {
      const checked = toPantryItems(items);
      if (checked.length === 0) return null;
      const refill = await applyPantryScanItems(checked);
      if (!refill) throw new Error(t('The pantry update was not returned.'));
      void mutate(getPantryQueryKey('me'));
      return refill;
    });

  const changeItem = (item: ReviewItem, change: Partial<ReviewItem>) =>
    setItems(items.map((one) => (one === item ? { ...one, ...change } : one)));

  return {
    isReading,
    isApplying,
    scan,
    items,
    error,
    analyze,
    apply,
    changeItem,
    startAnew: () => setScan(null),
  };
}
