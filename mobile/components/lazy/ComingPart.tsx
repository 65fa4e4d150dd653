import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useIsLate } from '#/hooks/useIsLate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { LoadingSpinner } from '../feedback/LoadingSpinner';

interface ComingPartProps {
  minHeight?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Fills a page while its code is fetched. */
export function ComingPart(props: ComingPartProps) {
  const { t } = useLocalization();
  const text = useIsLate() ? t('Corvanta is on its way') : undefined;
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
  return <LoadingSpinner {...props} text={text} />;
}
