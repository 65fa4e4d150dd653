import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WindowButton } from './WindowButton';

interface MinimizeButtonProps {
  onPress: (() => void) | undefined;
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function MinimizeButton(props: MinimizeButtonProps) {
  const { t } = useLocalization();
  return <WindowButton label={t('Minimise')} hint={t('Shows what lies behind the window')} {...props} />;
}
